/*
 * Checks when the tablet summary floats and when it docks, with heights that put the edge cases
 * one unit apart.
 */
import { isFloatingAt } from './summaryDocking';

/** With their gaps: lines of 1012 beside a stack of 600, which meet from an offset of 400 on. */
const HEIGHTS = { lines: 1000, summary: 388, redeem: 88, addGiftCard: 88 };

// Room is enough from 612 on, the stack of 600 plus one gap of 12. A wishlist of 100 adds 133 with
// its own gap, which makes 745 and is too much for 700.
test.each([
  ['beside the lines', 400, 500, false, undefined, true],
  ['past them, too high for the window', 401, 611, true, undefined, false],
  ['past them, with room', 401, 612, true, undefined, true],
  ['past them, with room but for the wishlist', 401, 700, true, 100, false],
  ['past them, docked before', 401, 900, false, undefined, false],
])('%s', (_name, offset, room, wasFloating, wishlist, floats) => {
  expect(isFloatingAt(offset, { ...HEIGHTS, wishlist }, room, wasFloating)).toBe(floats);
});

// Lines of 212 beside 600 give a dock offset of -388, so at 0 the earlier docked state stands, and
// -1 floats by the rule for negative offsets.
test('beside few lines only a pull past the top floats the stack again', () => {
  const heights = { ...HEIGHTS, lines: 200 };
  expect([0, -1].map((offset) => isFloatingAt(offset, heights, 500, false))).toEqual([false, true]);
});
