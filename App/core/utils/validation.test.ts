/*
 * Pins what passes as a form entry, as an e-mail address and as a phone number used for a user
 * name.
 */
import { clientValidation, isEmailValid, splitPhoneNumber } from './validation';

test.each([
  ['mia.tan@shop.sg', true],
  ['mia@[10.0.0.1]', true],
  ['"mia tan"@shop.example', true],
  ['mia@shop', false],
  ['mia..tan@shop.sg', false],
  ['mia@shop.s', false],
  ['mia tan@shop.sg', false],
  [' mia@shop.sg', false],
  ['', false],
  [undefined, false],
])('e-mail address %j: %s', (text, isValid) => {
  expect(isEmailValid(text)).toBe(isValid);
});

// An entry without an error to show passes whatever it holds. An empty string fails, but an empty
// list is truthy and fails only when the entry is mandatory. The key for the e-mail format
// replaces these checks with the address pattern.
test('form entries', () => {
  const error = { Code: 'Validation', Field: 'name', Message: 'Please fill in' };
  expect(clientValidation({ key: 'name', data: '' })).toBe(true);
  expect(clientValidation({ key: 'name', data: '', error })).toBe(false);
  expect(clientValidation({ key: 'name', data: 'Mia', error })).toBe(true);
  expect(clientValidation({ key: 'photos', data: [], error })).toBe(true);
  expect(clientValidation({ key: 'photos', data: [], error, Mandatory: true })).toBe(false);
  expect(clientValidation({ key: 'profile.email.format', data: 'mia', error })).toBe(false);
});

test('user names that are phone numbers', () => {
  expect(splitPhoneNumber('+65 81234567')).toEqual({ telpCountry: '65', mobileNumber: '81234567' });
  expect(splitPhoneNumber('mia@shop.sg')).toBeNull();
});
