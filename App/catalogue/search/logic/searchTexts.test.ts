/*
 * Checks how a link's text is decoded for display and how a name is cut at its matches, including
 * stray percent signs and characters special to regular expressions.
 */
import { decodeDisplayText, splitAtMatches } from './searchTexts';

test.each([
  [undefined, ''],
  ['red%20bag', 'red bag'],
  ['%E2%9C%93', '✓'],
  ['100%', '100'],
  ['50%off%20bags', '50off bags'],
  ['%E2', '%E2'],
])('%s is shown as "%s"', (text, shown) => {
  expect(decodeDisplayText(text)).toBe(shown);
});

test.each([
  ['Bag in a BAG', 'bag', ['', 'Bag', ' in a ', 'BAG', '']],
  ['A+B (new)', '+b (', ['A', '+B (', 'new)']],
  ['Totes', undefined, ['Totes']],
])('%s is split at %s', (name, text, pieces) => {
  expect(splitAtMatches(name, text)).toEqual(pieces);
});
