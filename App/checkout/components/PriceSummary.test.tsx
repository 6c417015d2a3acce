/*
 * Checks which rows `PriceSummary` draws, and in what order, by joining the texts on the screen
 * into one string for each set of props.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { createShopperStore } from '../shopper.testing';
import { PriceSummary } from './PriceSummary';

const FREE = { ItemTotal: 5200, ShippingTotal: 0 };
/**
 * A hidden discount with a code: outside the bag its row shows, while in the bag the row goes but
 * the code still keeps "Have a coupon?" away.
 */
const HIDDEN = [{ Code: 'STAFF', Amount: 9.5, IsHidden: true }];

beforeAll(() => createShopperStore());

test.each<[ComponentProps<typeof PriceSummary>, string]>([
  [{ order: { ItemTotal: 5200 } }, 'Shipping|SGD 0'],
  [{ order: { ...FREE, CreditsApplied: 0 } }, 'Credits|-0|Shipping|FREE'],
  [{ order: { ...FREE, CreditsApplied: 0 }, isShowZeroCredit: false }, 'Shipping|FREE'],
  [{ order: { ...FREE, Credits: { Total: 0 } } }, 'Shipping|FREE'],
  [{ order: { ...FREE, Credits: { Total: 1200 } } }, 'Credits|-1,200|Shipping|FREE'],
  [
    {
      order: { ItemTotal: 5200, ShippingTotal: 30, SellbackInsuranceTotal: 0, InsuranceTotal: 45 },
    },
    'Sell Back Guarantee+|SGD 45|Shipping|SGD 30',
  ],
  [{ order: FREE, discounts: HIDDEN }, 'STAFF|-SGD 9.5|Shipping|FREE'],
  [
    { order: FREE, discounts: HIDDEN, isFromCart: true, shouldDisplayHaveACoupon: true },
    'Shipping|FREE',
  ],
  [{ order: FREE, shouldDisplayHaveACoupon: true }, 'Shipping|FREE|Have a coupon?'],
])('the rows from the subtotal on of %j', (props, rows) => {
  render(<PriceSummary {...props} />);
  // The pattern matches any non-empty text, so an extra, missing or misplaced row changes the
  // joined string.
  const texts = screen.getAllByText(/./).map((text) => String(text.props.children));
  expect(texts.join('|')).toBe('SUBTOTAL|SGD 5,200|' + rows);
});
