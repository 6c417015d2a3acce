/*
 * Pins how amounts become price text: thousands are grouped, cents are cut unless asked for, and
 * the currency code comes in front. That code is shared state which decorateNumber reads at call
 * time, so it is set before each test.
 */
import { setCurrencyCode } from '../common/AppConstants';
import {
  decorateNumber,
  decorateNumberWithoutCurrency,
  getSymbolFromCurrency,
  isCannotSellOrRetailOneLine,
  numberWithCommas,
} from './money';

beforeEach(() => setCurrencyCode('SGD'));

test.each([
  [1234567, '1,234,567'],
  [-1234, '-1,234'],
  [123, '123'],
  [1234.5678, '1,234.5678'],
  ['from 1234 to 123456.789', 'from 1,234 to 123,456.789'],
])('numberWithCommas(%j)', (value, text) => {
  expect(numberWithCommas(value)).toBe(text);
});

test('prices in the shop currency', () => {
  expect(decorateNumber(1234567.89)).toBe('SGD 1,234,567');
  expect(decorateNumber('1234.99')).toBe('SGD 1,234');
  expect(decorateNumber(1234567.89, true)).toBe('SGD 1,234,567.89');
  expect(decorateNumber(1234567.89, false, true)).toBe('$ 1,234,567');
  // Truncation turns 5e-14 into 0 before it could be printed with its exponent.
  for (const nothing of [undefined, null, '', 'free', 0, 5e-14]) {
    expect(decorateNumber(nothing)).toBe('SGD 0');
  }
  expect(decorateNumber('free', true)).toBe('SGD 0');
  expect(decorateNumberWithoutCurrency(-3000.7)).toBe('-3,000');

  expect(getSymbolFromCurrency('jpy')).toBe('¥');
  expect(getSymbolFromCurrency('hkd')).toBe('hkd');
  expect(getSymbolFromCurrency(undefined)).toBeUndefined();
});

// "SGD 12,345" has 10 characters. A width of 175 fits (175 - 23) / 16 = 9.5 of them, and 200 fits
// about 11.
test('long prices need lines of their own in a narrow card', () => {
  const product = { Price: 100, StrikethroughPrice: 12345 };
  expect(isCannotSellOrRetailOneLine(175, product)).toBe(true);
  expect(isCannotSellOrRetailOneLine(200, product)).toBe(false);
});
