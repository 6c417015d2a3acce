/*
 * Pins the text helpers, above all how a voucher code is regrouped while it is typed and how
 * placeholders are filled from the left.
 */
import {
  decodeLumenTitleOrDescriptionFromLinebreak,
  generateDynamicValue,
  generateVoucherCode,
  padWithZero,
  regExpEscape,
} from './texts';

// "ABCDEFGHIJ" has no dash yet, so one follows each full group. "ABCDE-FGHIJ-" splits into 3 parts
// for 2 groups, so its last character goes instead.
test.each([
  ['ABCDE', 'ABCDE'],
  ['AB-CD', 'AB-CD'],
  ['AB-CDE', 'ABCDE'],
  ['ABCDEF', 'ABCDE-F'],
  ['ABCDEFGHIJ', 'ABCDE-FGHIJ-'],
  // Typing after a full group, and deleting back over its "-".
  ['ABCDE-FGHIJ-', 'ABCDE-FGHIJ'],
  ['ABCDE-FGHIJ-K', 'ABCDE-FGHIJ-K'],
  ['ABCDEFGHIJKLMNO', 'ABCDE-FGHIJ-KLMNO'],
  ['ABCDEFGHIJKLMNOP', 'ABCDE-FGHIJ-KLMNOP'],
])('voucher code %s is shown as %s', (typed, shown) => {
  expect(generateVoucherCode(typed)).toBe(shown);
});

// Surplus values are ignored, and "$&" must come out as given, not as a replacement pattern for
// the matched text.
test.each<[string, (string | number)[], string]>([
  ['Sale: [*]% off', [20], 'Sale: 20% off'],
  ['[*] of [*]', [3], '3 of [*]'],
  ['[*]', [1, 2], '1'],
  ['[*]', ['$&'], '$&'],
])('placeholders of %j', (text, values, filled) => {
  expect(generateDynamicValue(text, values)).toBe(filled);
});

test('small text helpers', () => {
  expect(padWithZero(7, 2)).toBe('07');
  expect(padWithZero(123, 2)).toBe('123');
  expect(decodeLumenTitleOrDescriptionFromLinebreak('a\\nb\\nc')).toBe('a\nb\nc');
  const awkward = 'a-b/c\\^$*+?.()|[]{}';
  expect(new RegExp(`^${regExpEscape(awkward)}$`).test(awkward)).toBe(true);
});
