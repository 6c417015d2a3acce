/*
 * Checks the collection days that the form offers and the way it reads a stored phone number.
 * Months count from zero in Date, so both fixed days lie in March 2024.
 */
import { buildCollectionDates, readPhone } from './requestForm';

const MONDAY = new Date(2024, 2, 4);
const THURSDAY = new Date(2024, 2, 7);

// Two working days after Thursday is Saturday in Singapore but Monday in Malaysia. Blocking 6
// March moves the first day on and shortens the list from 37 to 36; the broken JSON must not
// throw.
test.each([
  ['SG', MONDAY, null, 'Wed, 6 Mar 2024', 37],
  ['SG', MONDAY, '{"dates":["2024/03/06"]}', 'Thu, 7 Mar 2024', 36],
  ['SG', THURSDAY, '{', 'Sat, 9 Mar 2024', 38],
  ['MY', MONDAY, '', 'Wed, 6 Mar 2024', 31],
  ['MY', THURSDAY, null, 'Mon, 11 Mar 2024', 31],
])('collection dates, case %#', (country, today, blocked, first, count) => {
  const dates = buildCollectionDates(country, today, blocked);
  expect([dates[0], dates.length]).toEqual([first, count]);
});

const COUNTRIES = [
  { name: 'Singapore', isoCode: 'SG', telephoneCountryCode: '65' },
  { name: 'Malaysia', isoCode: 'MY', telephoneCountryCode: '60' },
];

// The third case has fields that contradict the number: its own +60 must win over the 65 beside
// it.
test.each([
  [{ Number: '123456', CountryCode: '60', CountryIsoCode: 'MY' }, 'MY', 60],
  [{ Number: '+60123456', CountryCode: '60', CountryIsoCode: 'MY' }, 'MY', 60],
  [{ Number: '+60 123456', CountryCode: '65', CountryIsoCode: 'SG' }, 'MY', 60],
  [{ Number: '123456', CountryCode: '60' }, 'MY', 60],
  [{ Number: '123-456' }, 'SG', 65],
])('the stored number %j gets one dial code', (PhoneNumber, isoCode, telpCountry) => {
  expect(readPhone({ PhoneNumber }, COUNTRIES)).toEqual({
    contactNumber: '123456',
    phoneCountry: { isoCode, telpCountry },
  });
});
