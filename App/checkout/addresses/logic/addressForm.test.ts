/*
 * Checks the pure functions behind the address form: filling it from a saved address, changing its
 * country, finding the first gap and dropping errors that were answered. All cases share the two
 * countries below, whose differences decide the results.
 */
import { buildAddressForm, changeCountry, dropMended, findMissingValue } from './addressForm';

const AUSTRALIA = {
  CountryId: 5,
  StateRequired: true,
  PostCodeRequired: true,
  States: [{ Name: 'VIC', DisplayName: 'Victoria' }],
};
/**
 * Asks for no postcode and has a state without a shown name. It stands first in `RULES`, which
 * makes it the country used when an id matches none.
 */
const MALAYSIA = { CountryId: 2, StateRequired: true, States: [{ Name: 'Johor' }] };
const RULES = {
  shippingCountries: [MALAYSIA, AUSTRALIA],
  phoneCountries: [
    { name: 'Malaysia', isoCode: 'MY', telephoneCountryCode: '60' },
    { name: 'Australia', isoCode: 'AU', telephoneCountryCode: '61' },
  ],
  profileCountryName: 'Malaysia',
};

test("a state is looked up in its own country's list, and leaves with that country", () => {
  const form = buildAddressForm({ CountryId: 5, StateOrCounty: 'Victoria' }, RULES);
  expect(form).toMatchObject({ stateOrCounty: 'VIC', stateOrCountryDisplayed: 'Victoria' });
  const moveTo = (country: typeof MALAYSIA) => ({
    ...form,
    ...changeCountry(form, country, RULES.shippingCountries),
  });
  expect(moveTo(AUSTRALIA).stateOrCounty).toBe('VIC');
  // 'VIC' isn't among Malaysia's states, so the lookup adds nothing and the cleared state remains.
  expect(moveTo(MALAYSIA)).toMatchObject({ countryId: 2, stateOrCounty: undefined });
});

test.each([
  [undefined, 'MY', '60'],
  [{}, 'MY', '60'],
  [{ CountryIsoCode: 'AU' }, 'AU', '61'],
  [{ CountryIsoCode: 'MY', ContactNumber: { CountryCode: '61' } }, 'AU', '61'],
  [{ ContactNumber: { CountryCode: '44', CountryIsoCode: 'GB' } }, 'GB', '44'],
])('the telephone country of %j', (address, countryIsoCode, phoneCountryCode) => {
  // The number's own data goes before the address: code 61 without an ISO code finds AU although
  // the address says MY. GB isn't in the list, yet it is kept, because a code was stored with it.
  expect(buildAddressForm(address, RULES)).toMatchObject({ countryIsoCode, phoneCountryCode });
});

test.each([
  [{}, AUSTRALIA, 'address.Name', 'address.Name'],
  [{ name: 'Ann' }, AUSTRALIA, 'address.Line1', 'address.Line1'],
  [{ name: 'Ann', line1: '1' }, AUSTRALIA, 'address.PostalCode', 'address.PostalCode'],
  [{ name: 'Ann', line1: '1' }, MALAYSIA, 'address.PhoneNumber', 'address.ContactNumber'],
  [{ name: 'Ann', line1: '1', phoneNumber: '8' }, MALAYSIA, undefined, undefined],
])('what %j lacks first', (values, country, field, input) => {
  const missing = findMissingValue({ countryIsoCode: 'MY', ...values }, country);
  // The field named in the error and the input to scroll to are compared separately, as they
  // differ for the telephone number.
  expect([missing?.error.Errors?.[0].Field, missing?.input]).toEqual([field, input]);
});

test('what was said against a field goes with what stood there', () => {
  const [name, line] = ['address.Name', 'address.Line1'].map((Field) => ({
    Code: 'Validation',
    Field,
    Message: 'Required',
  }));
  const refusal = { status: 400, Errors: [name, line] };
  // With nothing mended the very same object comes back, hence `toBe`. An error without a list of
  // fields, like the 502 below, also passes through.
  expect(dropMended(refusal, { line2: 'x' })).toBe(refusal);
  expect(dropMended(refusal, { name: 'Ann' })).toEqual({ status: 400, Errors: [line] });
  expect(dropMended({ Errors: [name] }, { name: 'Ann' })).toBeUndefined();
  expect(dropMended({ status: 502 }, { name: 'Ann' })).toEqual({ status: 502 });
});
