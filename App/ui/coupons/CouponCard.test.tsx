/*
 * Presses the title of a card in its different states, and checks both what `onSelect` gets and
 * what a screen reader is told.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CouponCard } from './CouponCard';

test.each([
  ['normal', {}, 'ten', false],
  ['locked', { isLocked: true }, undefined, false],
  ['selected', { isSelected: true }, 'ten', true],
  ['selected, though locked', { isSelected: true, isLocked: true }, 'ten', true],
])('a %s coupon', (_state, flags, selection, isChecked) => {
  const onSelect = jest.fn();
  render(<CouponCard data="ten" description="Valid" onSelect={onSelect} {...flags} />);
  fireEvent.press(screen.getByText('ten'));
  // No selection expected means no call at all, not a call with undefined.
  expect(onSelect.mock.calls).toEqual(selection ? [[selection]] : []);
  expect(screen.getByRole('checkbox')).toHaveProp('accessibilityState', {
    checked: isChecked,
    disabled: !selection,
  });
});
