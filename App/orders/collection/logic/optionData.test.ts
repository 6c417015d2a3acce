/*
 * Checks the order in which the option objects look at their fields, and which field and warnings
 * come out of `validation`. Stand-alone objects take the place of drawn fields, so nothing is
 * rendered. Several tests call `validation` repeatedly on one object, because warnings left from
 * an earlier call affect the next.
 */
import { View } from 'react-native';
import { DropOffOptionData } from './DropOffOptionData';
import { PICKER_DEFAULT_VALUES } from './pickerDefaultValues';
import { PickUpOptionData } from './PickUpOptionData';
import { SendInOptionData } from './SendInOptionData';
import { Types } from './Types';

/**
 * `Object.create` throws on undefined, hence the null where `View` has no prototype.
 */
const createField = (): View => Object.create(View.prototype ?? null);
/**
 * Each is an object of its own, as `toBe` compares identity.
 */
const [date, time, address, number, name, email] = Array.from({ length: 6 }, createField);

test('a drop-off stops at its date, then at its time, and lowers no warning', () => {
  const option = new DropOffOptionData({ type: Types.dropOff });
  option.setDatePickerRef(date);
  option.setTimePickerRef(time);
  expect(option.validation()).toBe(date);
  expect([option.getDatePickerWarning(), option.getTimePickerWarning()]).toEqual([true, false]);

  option.setSelectedDate('Mon, 6 Jan');
  // A date is chosen now, but the warning still up from the first call is enough to stop here.
  expect(option.validation()).toBe(date);
  option.setDatePickerWarning(false);
  expect(option.validation()).toBe(time);

  option.setSelectedTime('10:00');
  expect(option.validation()).toBeUndefined();
  // The time's old warning, unlike the date's, doesn't stop the option from passing.
  expect(option.getTimePickerWarning()).toBe(true);

  option.setSelectedDate(PICKER_DEFAULT_VALUES.DATE);
  expect(option.validation()).toBe(date);
});

test('a pick-up needs an address first; a number only where a card shows it', () => {
  const option = new PickUpOptionData({ type: Types.pickUp, contactNumber: '' });
  option.setPickUpAddressRef(address);
  expect(option.validation()).toBe(address);
  // The address is checked before the appointment, so the date hasn't been looked at yet.
  expect(option.getDatePickerWarning()).toBe(false);

  option.setPickUpAddress({ Id: 1 });
  option.setSelectedDate('Mon, 6 Jan');
  option.setSelectedTime('10:00');
  // The number is empty, but without a ref there is no field to return; only the warning shows it.
  expect(option.validation()).toBeUndefined();
  expect(option.getContactNumberWarning()).toBe(true);
  option.setContactNumberRef(number);
  expect(option.validation()).toBe(number);
});

test.each([
  [{}, name],
  [{ contactName: ' ' }, number],
  [{ contactName: 'Ada', contactNumber: '1' }, email],
  [{ contactName: 'Ada', contactNumber: '1', emailMandatory: false }, undefined],
  [{ contactName: 'Ada', contactNumber: '1', contactEmail: 'a' }, undefined],
])('a send-in of %j stops at its first empty field', (entries, field) => {
  // `entries` adds to the type, and what a case leaves out stays undefined.
  const option = new SendInOptionData({ type: Types.sendIn, ...entries });
  option.setContactNameRef(name);
  option.setContactNumberRef(number);
  option.setContactEmailRef(email);
  expect(option.validation()).toBe(field);
});
