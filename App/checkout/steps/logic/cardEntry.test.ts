/*
 * Checks the entry of a new card field by field and then as a whole, against a group that has one
 * brand switched off. The entry tests start from `EMPTY_CARD`. The clock is passed in as `NOW`, so
 * the expiry rows don't depend on the day the tests run.
 */
import {
  type CardRules,
  checkCard,
  EMPTY_CARD,
  enterExpiry,
  enterNumber,
  enterSecurityCode,
  formatCardNumber,
  formatTypedExpiry,
  getNumberFieldLength,
  NO_CARD_MARKS,
} from './cardEntry';
import { maskCardNumber } from './cardTypes';

/**
 * Months count from 0, so this is the last minute of December: a card of that month must still
 * pass.
 */
const NOW = new Date(2026, 11, 31, 23, 59);
const INVALID = 'Card number is invalid.';
const group = {
  Provider: 'Adyen',
  PaymentMethods: ['visa', 'mc', 'amex', 'jcb'].map((Code) => ({
    Code,
    Provider: 'Adyen',
    Enabled: Code !== 'jcb',
  })),
};
const rules: CardRules = { group, AllowedPaymentsMessage: 'Ours only' };

// Five digits bring no verdict yet. Twenty are too many for a 16-digit brand, so the number falls
// back to the empty one before it, while the brand's limit of 19 characters holds. The last three
// rows show that a list of first digits decides alone where there is one.
it.each<[string, Partial<CardRules>, string, string, number?]>([
  ['41111', {}, '4111 1', ''],
  ['4111-1111 1111 1111', {}, '4111 1111 1111 1111', '', 19],
  ['378282246310005', {}, '3782 8224 6310 005', '', 18],
  ['999999', {}, '9999 99', INVALID],
  ['353011', {}, '3530 11', 'Card not supported'],
  ['55555555555544441234', {}, '', INVALID, 19],
  [
    '411111',
    { RestrictedBinNumbers: ['422222'], RestrictedPaymentMethods: ['visa'] },
    '4111 11',
    'Ours only',
    19,
  ],
  [
    '411111',
    { RestrictedBinNumbers: ['411111'], RestrictedPaymentMethods: ['mc'] },
    '4111 11',
    '',
    19,
  ],
  [
    '411111',
    { RestrictedPaymentMethods: ['mc'], AllowedPaymentsMessage: '' },
    '4111 11',
    'Card not supported',
    19,
  ],
])('takes the number %s under %j', (text, limits, shown, mark, length = undefined) => {
  const card = enterNumber(EMPTY_CARD, text, { ...rules, ...limits });
  expect([formatCardNumber(card), card.errorCardNumber, getNumberFieldLength(card)]).toEqual([
    shown,
    mark,
    length,
  ]);
});

it.each([
  ['122', '12/2', true],
  ['1226', '12/26', true],
  ['1126', '11/26', false],
  ['13/30', '13/30', false],
  ['0030', '00/30', false],
])('takes the expiry %s on the last day of 2026', (text, shown, isUnmarked) => {
  const card = enterExpiry(EMPTY_CARD, text, NOW);
  expect([formatTypedExpiry(card), !card.errorExpiryDate]).toEqual([shown, isUnmarked]);
});

it.each(['12a', '1e3', ' 1'])('refuses the code "%s"', (text) => {
  expect(enterSecurityCode(EMPTY_CARD, text)).toMatchObject({
    CVC: '',
    errorCVC: expect.stringContaining('Please'),
  });
});

it.each<[string, string, Partial<CardRules>, string[]]>([
  ['4222222222222', '1230', {}, []],
  ['4111111111111112', '1230', {}, [INVALID]],
  ['378282246310005', '1230', {}, ['Please enter Security Code']],
  [
    '4111111111111111',
    '1330',
    { RestrictedBinNumbers: ['422222'] },
    ['Ours only', 'Expiry Date Is Invalid'],
  ],
])("checks %s %s when the form's own marks are gone", (number, expiry, limits, marks) => {
  // `NO_CARD_MARKS` wipes what the entry found, so the expected marks must come from `checkCard`.
  // The number ending in 2 has a check sum of 31, not a multiple of ten; the code 737 is one digit
  // short for amex.
  const typed = enterExpiry(enterNumber(EMPTY_CARD, number, rules), expiry, NOW);
  const card = { ...typed, ...NO_CARD_MARKS, CVC: '737', CardName: 'Clara' };
  expect(Object.values(checkCard(card, { ...rules, ...limits }, NOW)).filter(Boolean)).toEqual(
    marks,
  );
});

// Fifteen digits leave a last group of three, and fourteen one of two; without first digits four
// are shown.
it.each([
  ['411111', '1234'],
  ['378282', '234'],
  ['360000', '34'],
  [undefined, '1234'],
])('ends a card that begins with %s as the card itself does', (BinNumber, end) => {
  expect(maskCardNumber({ BinNumber, CardLastFourDigits: '1234' })).toBe(` •••• •••• •••• ${end} `);
});
