/*
 * Pins the limits of page turning and of the size arrows with tables of numbers.
 */
import { canTurnPage } from './canTurnPage';
import { getArrowTarget } from './getArrowTarget';

// At scale 2 the limit is 0.15 * 400 * 1 = 60, and exactly 60 is not enough.
test.each([
  [-20, 1, 0, true],
  [-20, 2, -60, false],
  [-20, 2, -61, true],
  [20, 2, -200, false],
  [20, 2, 61, true],
])('a drag of %d at scale %d, moved by %d, turns the page: %s', (travel, scale, moved, turns) => {
  expect(canTurnPage(travel, { scale, translationX: moved, width: 400 })).toBe(turns);
});

// From 100, 46 is less than one slot, so 0; from 180, 234 is capped at 500 - 300 = 200.
test.each([
  [-1, 20, 0],
  [-1, 100, 0],
  [-1, 130, 76],
  [1, 0, 54],
  [1, 180, 200],
] as const)('arrow %d moves the sizes from %d to %d', (direction, offset, target) => {
  const row = { offset, visibleWidth: 300, buttonsWidth: 500, slot: 54 };
  expect(getArrowTarget(direction, row)).toBe(target);
});
