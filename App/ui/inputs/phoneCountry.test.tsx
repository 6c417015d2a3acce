/*
 * Checks how a phone number is matched to its country, from the plain split through a form's
 * starting values to the drawn field and its picker. One country list serves the whole file, and
 * its order matters wherever two countries share a code.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CountryFlags } from '../../core/store/CountryFlags';
import { CvnPhoneNumber } from './CvnPhoneNumber';
import {
  extractPhoneToCode,
  generatePhoneNumberView,
  getPreloadPhoneCountry,
} from './phoneCountry';

/**
 * Canada stands before the United States, so code 1 resolves to CA. The last entry has an empty
 * code, which must match no number, not even "+0", although Number('') is 0.
 */
const countries = [
  ['Canada', 'CA', '1'],
  ['United States', 'US', '1'],
  ['Singapore', 'SG', '65'],
  ['Hong Kong', 'HK', '852'],
  ['Bahrain', 'BH', '973'],
  ['Without a code', 'XX', ''],
].map(([name, isoCode, telephoneCountryCode]) => ({
  name,
  isoCode,
  telephoneCountryCode,
  telephoneDisplay: `+${telephoneCountryCode} ${name}`,
}));

// For "+85291234567" the prefixes 8 and 85 match nothing and 852 gives HK. Only the first space is
// dropped, so "(+65) 8123 4567" keeps the one inside the number. Without a plus or a known code
// the text comes back whole.
test.each([
  ['+6581234567', 'SG', '81234567'],
  ['(+65) 8123 4567', 'SG', '8123 4567'],
  ['+85291234567', 'HK', '91234567'],
  ['+12025550123', 'CA', '2025550123'],
  ['+4915112345', undefined, '+4915112345'],
  ['+0', undefined, '+0'],
  ['6581234567', undefined, '6581234567'],
  ['', undefined, ''],
])('splits %p', (phone, isoCode, realPhone) => {
  const split = extractPhoneToCode(phone, countries);
  expect([split.countrySelected?.isoCode, split.realPhone]).toEqual([isoCode, realPhone]);
});

// The rows follow the order of precedence: the number's own code, the saved code, the profile's
// country, then Singapore. A saved code that no country has, such as 49, is kept with an empty
// isoCode.
test.each([
  ['+85291234567', '65', 'Singapore', { isoCode: 'HK', telpCountry: 852, realPhone: '91234567' }],
  ['81234567', '65', 'Bahrain', { isoCode: 'SG', telpCountry: 65, realPhone: '81234567' }],
  ['15112345', '49', 'Bahrain', { isoCode: '', telpCountry: 49, realPhone: '15112345' }],
  ['+4915112345', '', 'Bahrain', { isoCode: 'BH', telpCountry: 973, realPhone: '+4915112345' }],
  [undefined, undefined, 'Atlantis', { isoCode: 'SG', telpCountry: 65, realPhone: '' }],
])('starts a form with %p and %p from %p', (phone, savedCode, countryName, phoneCountry) => {
  expect(getPreloadPhoneCountry(phone, countryName, countries, savedCode)).toEqual(phoneCountry);
});

describe('the phone field of a form', () => {
  // The profile's country is fixed to Hong Kong, so HK shows up only where neither the form nor
  // the number names a country.
  const build = (value: string, isoCode = '', telpCode = '') =>
    generatePhoneNumberView(
      { data: { value, title: 'Phone' }, isoCode, telpCode },
      { countryData: countries.map((country) => country.telephoneDisplay), onSelect: jest.fn() },
      countries,
      'Hong Kong',
    );

  // Once the form has a country, the number isn't split: with US chosen, "+6581234567" stays whole
  // beside +1.
  test.each([
    ["the number's country", ['+6581234567'], '+65', '81234567', 'SG'],
    ["the profile's country", ['81234567'], '+852', '81234567', 'HK'],
    ["the form's country", ['+6581234567', 'US', '1'], '+1', '+6581234567', 'US'],
    ['a country without flag', ['81234567', 'BH', '973'], '+973', '81234567', 'BH'],
  ])('shows %s', (_name, [value, isoCode, telpCode], code, number, flag) => {
    render(build(value, isoCode, telpCode).textField);
    expect(screen.getByText(code)).toBeTruthy();
    expect(screen.getByLabelText('Phone').props.value).toBe(number);
    const images = screen.UNSAFE_root.findAllByType('Image' as never);
    const image = CountryFlags.getFlagImage(flag);
    expect(images.filter(({ props }) => props.source === image)).toHaveLength(image ? 1 : 0);
    // The field draws one image besides the flag, so a country without a flag leaves just that
    // one.
    expect(images).toHaveLength(image ? 2 : 1);
  });

  it('opens no picker for a single country', () => {
    const { picker, textField } = generatePhoneNumberView(
      { data: { value: '' } },
      { countryData: ['+65'], onSelect: jest.fn() },
      countries.slice(2, 3),
    );
    render(textField);
    // No picker is mounted, so its ref is empty and the press must pass without an error.
    fireEvent.press(screen.getByRole('button'));
    expect(picker.getElement()).toBeNull();
  });
});

// Two messages name the phone field and the later one wins. For "email" the error holds none, so
// errorMsg shows instead.
it('shows the last message about its field, else the one given', () => {
  const error = {
    Errors: ['Too short', 'Not a number'].map((Message) => ({ Code: '', Field: 'phone', Message })),
  };
  const field = { dataTextInput: { value: '' }, errorMsg: 'Missing', error };
  const { rerender } = render(<CvnPhoneNumber {...field} fieldName="phone" />);
  expect(screen.getByText('Not a number')).toBeTruthy();
  expect(screen.queryByText('Too short')).toBeNull();
  rerender(<CvnPhoneNumber {...field} fieldName="email" />);
  expect(screen.getByText('Missing')).toBeTruthy();
});
