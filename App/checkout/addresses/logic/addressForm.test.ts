import { buildAddressForm, changeCountry, findMissingValue } from './addressForm';

const AUSTRALIA = {
  CountryId: 5,
  StateRequired: true,
  PostCodeRequired: true,
  States: [{ Name: 'VIC', DisplayName: 'Victoria' }],
};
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
  expect(moveTo(MALAYSIA)).toMatchObject({ countryId: 2, stateOrCounty: undefined });
});

test.each([
  [undefined, 'MY', '60'],
  [{}, 'MY', '60'],
  [{ CountryIsoCode: 'AU' }, 'AU', '61'],
  [{ CountryIsoCode: 'MY', ContactNumber: { CountryCode: '61' } }, 'AU', '61'],
  [{ ContactNumber: { CountryCode: '44', CountryIsoCode: 'GB' } }, 'GB', '44'],
])('the telephone country of %j', (address, countryIsoCode, phoneCountryCode) => {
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
  expect([missing?.error.Errors?.[0].Field, missing?.input]).toEqual([field, input]);
});
