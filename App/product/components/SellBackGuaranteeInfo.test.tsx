/*
 * Renders the guarantee panel and checks, through its visible texts and roles, what folding hides
 * and when the price counts as the value.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DisplayMode, SellBackGuaranteeInfo } from './SellBackGuaranteeInfo';

/**
 * The order matters: the panel names the period of the last entry, here 6 months, although the
 * first is longer. Only the last is selected, which the second test relies on.
 */
const COUPONS = [
  { Period: 'TwelveMonths', Cost: { Currency: 'SGD', Amount: 60 } },
  { Period: 'SixMonths', Cost: { Currency: 'SGD', Amount: 36 }, Selected: true },
];

test('collapsed, the default form hides only its coupons; the last one names the period', () => {
  const onSelectCoupon = jest.fn();
  render(<SellBackGuaranteeInfo price={1200} coupons={COUPONS} onSelectCoupon={onSelectCoupon} />);
  expect(screen.getByText('Secure this value for up to 6 Months with')).toBeTruthy();
  expect(screen.queryByText('SGD 60')).toBeNull();

  // The amount is part of the title, so a press on it has to reach the toggle; only after that can
  // the coupon's cost be found and pressed.
  fireEvent.press(screen.getByText('1,200'));
  fireEvent.press(screen.getByText('SGD 60'));
  expect(onSelectCoupon).toHaveBeenCalledWith(COUPONS[0]);
});

test('a piece outside the guarantee has a value only through a coupon', () => {
  const props = { mode: DisplayMode.Simple, price: 1200, isSBGProduct: false };
  render(<SellBackGuaranteeInfo {...props} isHideDescAtStart={false} />);
  expect(screen.getByText('0')).toBeTruthy();
  expect(screen.getByText('Secure a sell back value for this item with')).toBeTruthy();

  // The applied coupon turns the 0 into the full price, and of the two coupons only the selected
  // one is left as a checkbox.
  screen.rerender(
    <SellBackGuaranteeInfo {...props} isCouponApplied coupons={COUPONS} isShowSelectedCouponOnly />,
  );
  expect(screen.getByText('1,200')).toBeTruthy();
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
});
