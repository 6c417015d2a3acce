/*
 * Renders the option cards and a `PickerDelegate` and checks what a shopper would find on the
 * screen. The cards are tested for the text fields they show and for the address warning. The
 * delegate is tested for starting afresh when its source changes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { DropOffOptionView } from './DropOffOptionView';
import { PickerDelegate } from './PickerDelegate';
import { PickUpOptionView } from './PickUpOptionView';
import { SendInOption } from './SendInOption';

jest.useFakeTimers();

/**
 * `filter` keeps this order, so the expected lists below must follow it too.
 */
const FIELDS = ['Full Name', 'Contact Number', 'Email Address', 'Remarks'];
/**
 * Does nothing: its presence is what makes a field appear.
 */
const edit = () => undefined;

test.each([
  ['a drop-off', <DropOffOptionView key="" selected />, []],
  [
    'a drop-off that asks for more',
    <DropOffOptionView key="" selected enableContactNumber enableSpecialInstruction />,
    ['Contact Number', 'Remarks'],
  ],
  ['a pick-up', <PickUpOptionView key="" selected />, ['Remarks']],
  ['a folded pick-up', <PickUpOptionView key="" isDateError />, []],
  [
    'a send-in that listens to the number',
    <SendInOption key="" selected contactName="Ada" onEditContactNumber={edit} />,
    ['Contact Number'],
  ],
])('the card of %s has its own text fields', (_name, card, fields) => {
  render(card);
  expect(FIELDS.filter((name) => screen.queryByLabelText(name))).toEqual(fields);
});

// Both cards get the same address, so only the kind of card can make the difference.
test("only the shopper's own address is called invalid, never the place to bring the goods to", () => {
  const address = { Line1: '5 Battery Walk', ContactNumber: { Number: '6123 4567' } };
  const warning = 'This is an invalid address';
  render(<DropOffOptionView selected address={address} />);
  expect(screen.getByText('5 Battery Walk')).toBeTruthy();
  expect(screen.queryByText(warning)).toBeNull();
  render(<PickUpOptionView selected pickUpAddress={address} />);
  expect(screen.getByText(warning)).toBeTruthy();
});

test("a picker starts on the source's choice again when its values have changed", () => {
  // The source reads these variables at each call, so assigning them later changes what the
  // delegate sees.
  let [values, selected] = [['Monday', 'Friday'], 'Friday'];
  const onValueSelected = jest.fn();
  const delegate = new PickerDelegate({
    getValues: () => values,
    getSelectedValue: () => selected,
    onValueSelected,
  });
  render(<View>{delegate.renderPicker()}</View>);
  // "Friday" stays in the list but moves from index 1 to 0, and the choice becomes "Saturday".
  [values, selected] = [['Friday', 'Saturday'], 'Saturday'];
  screen.rerender(<View>{delegate.renderPicker()}</View>);

  // Opening and its timers come before the press on DONE.
  act(() => delegate.showPicker());
  act(() => jest.runAllTimers());
  fireEvent.press(screen.getByText('DONE'));
  // Nothing was scrolled, so DONE reports the starting choice; a picker kept from the first
  // drawing would still stand on "Friday".
  expect(onValueSelected).toHaveBeenCalledWith('Saturday', 1);
});
