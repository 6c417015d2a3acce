/*
 * Checks the form logic from start to submission: the numbers and method a new form begins with,
 * the order in which missing fields are reported, and the shipment sent for each way of
 * collection. The quotes are built through readQuote, so its reading of the answer is exercised
 * too. The cases start from one filled form and change only what they are about.
 */
import type { Address } from '../../../core/common/types/Address';
import type { SellBackShipmentType } from '../../../core/common/types/SellBack';
import { readQuote } from './Quote';
import {
  buildSubmission,
  createRequestForm,
  findMissingField,
  type RequestForm,
} from './RequestForm';

const PHONE = { isoCode: 'SG', telpCountry: '65', number: '81110000' };
/**
 * Its code 61 differs from the profile's 65, which lets the cases tell the address's number from
 * the profile's.
 */
const SYDNEY = { Id: 4, ContactNumber: { CountryCode: '61', Number: '412345678' } };
/**
 * Tue is the second day offered, so an id ending in Tue shows that the day was looked up and not
 * just the first one taken.
 */
const SLOT = { date: 'Tue', time: 'Noon' };

function buildQuote(
  DefaultAddress: Address | null,
  types: SellBackShipmentType[] = ['drop_off', 'pick_up', 'send_in'],
) {
  // Each composite id spells out its type and day, such as 'pick_up Tue', because Noon occurs on
  // both days and in each type.
  return readQuote({
    DefaultAddress,
    Items: [{ SellbackId: 7 }],
    Shipping: types.map((ShipmentType) => ({
      ShipmentType,
      CollectionDates: ['Mon', 'Tue'].map((Date) => ({
        Date,
        Times: [{ Time: 'Noon', CompositeId: `${ShipmentType} ${Date}` }],
      })),
    })),
  });
}

/**
 * Complete except for the method, which stays null because all three ways are offered; a case has
 * to name one.
 */
const fill = (changes: Partial<RequestForm>): RequestForm => ({
  ...createRequestForm(buildQuote(SYDNEY), PHONE),
  slots: { drop_off: SLOT, pick_up: SLOT },
  isAgreed: true,
  ...changes,
});

// Code 65 matches the profile, so the address's number is used. Code 61 does not match, and a null
// address has no code, so both fall back to the profile's number.
test.each<[Address | null, string]>([
  [{ ContactNumber: { CountryCode: '65', Number: '92220000' } }, '92220000'],
  [SYDNEY, PHONE.number],
  [null, PHONE.number],
])('with the default address %j the drop-off number is %s', (address, number) => {
  expect(createRequestForm(buildQuote(address), PHONE).dropOffNumber).toBe(number);
});

test('only sending in chooses itself, when nothing else is offered', () => {
  const getMethod = (...types: SellBackShipmentType[]) =>
    createRequestForm(buildQuote(null, types), PHONE).method;
  expect(getMethod('send_in')).toBe('send_in');
  expect(getMethod('drop_off')).toBeNull();
  // With a second way on offer, sending in is no longer preselected.
  expect(getMethod('pick_up', 'send_in')).toBeNull();
});

/**
 * Drop-off has a day but no time, and pick-up has neither, which gives the two different slot
 * results below.
 */
const open = { drop_off: { date: 'Mon', time: null }, pick_up: { date: null, time: null } };

// Several cases lack more than one thing and so fix the order: the method comes before the terms,
// and the address before the pick-up date. Sending in ignores empty slots.
test.each<[Partial<RequestForm>, string | null]>([
  [{ isAgreed: false }, 'method'],
  [{ method: 'drop_off', slots: open }, 'drop_off-time'],
  [{ method: 'drop_off', dropOffNumber: '' }, null],
  [{ method: 'pick_up', slots: open, pickUpAddress: { IsAddressValid: false } }, 'address'],
  [{ method: 'pick_up', slots: open }, 'pick_up-date'],
  [{ method: 'send_in', sendInNumber: '' }, 'sendInNumber'],
  [{ method: 'send_in', slots: open, isAgreed: false }, 'terms'],
])('%j stops at %s', (changes, field) => {
  expect(findMissingField(fill(changes))).toBe(field);
});

// prettier-ignore
test.each<[Partial<RequestForm>, object]>([
  [{ method: 'drop_off', dropOffNumber: '' }, { addressId: null, dateTimeCompositeId: 'drop_off Tue', phoneNumber: '+65 ' }],
  [{ method: 'pick_up' }, { addressId: 4, dateTimeCompositeId: 'pick_up Tue', phoneNumber: '+61 412345678' }],
  [{ method: 'pick_up', pickUpAddress: { Id: 5 } }, { addressId: 5, dateTimeCompositeId: 'pick_up Tue', phoneNumber: '+65 81110000' }],
  [{ method: 'send_in', countryTelephone: { isoCode: 'MY', telpCountry: '60' } }, { phoneNumber: '+60 81110000' }],
])('%j is sent with %j', (changes, shipment) => {
  // The pick-up address with Id 5 has no contact number, so the profile's phone is sent in its
  // place. Changing the dialling country affects the send-in number, giving '+60 81110000'.
  expect(buildSubmission(fill(changes), buildQuote(SYDNEY), PHONE)).toEqual({
    shipmentType: changes.method,
    instructions: '',
    sellbackIds: [7],
    ...shipment,
  });
});
