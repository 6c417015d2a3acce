/*
 * Checks the keyboard arithmetic on plain numbers, with nothing rendered.
 */
import { getOverlap, getScrollBackOffset, isCovered } from './keyboardScroll';

const frame = (py: number, height: number) => ({ x: 0, y: 0, width: 375, px: 0, py, height });

// At top 318 the overlap is 300 - (667 - 318 - 45) = -4, above the limit of -5; at 317 it is
// exactly -5 and no longer counts.
test.each([
  [350, 45, true],
  [318, 45, true],
  [317, 45, false],
])('a field at %i is covered by a keyboard of 300 or not', (top, height, covered) => {
  expect(isCovered(getOverlap(frame(top, height), 667, 300))).toBe(covered);
});

// First row: 500 - (30 + 50) = 420.
test.each([
  ['undoes a scroll that reached past the end', 500, 900, true, 30, 420],
  ['never scrolls above the top', 60, 500, true, 30, 0],
  ['goes back to the end', 500, 900, false, null, 340],
  ['bears what the navigation bar hides', 390, 900, false, null, null],
  ['stays in the middle', 100, 900, true, 30, null],
  ['shows short content from its top', 20, 300, false, null, 0],
])('%s', (_name, offset, contentHeight, isAdjusted, lastOverlap, expected) => {
  const container = frame(64, 560);
  const position = { container, offset, contentHeight, isAdjusted, lastOverlap };
  expect(getScrollBackOffset(position)).toBe(expected);
});
