/*
 * Checks what `OrderItem` puts on the screen, and calls the two rules `getLineCredits` and
 * `getReturnState` directly with plain records. The screen tests render a line and look for texts
 * and buttons by their labels. They need a shopper store first, since the sell-back offer depends
 * on its country.
 */
import { render, screen } from '@testing-library/react-native';
import type { OrderLineItem } from '../../core/common/types/Order';
import { getLineCredits, getReturnState } from '../logic/lineRules';
import { createShopperStore, isShown, press } from '../shopper.testing';
import { OrderItem } from './OrderItem';

const LINE = { Designer: 'Vane', Title: 'Coat', ListAmount: 900, SaleAmount: 700.5 };

// The arrow hands its result back to Jest, which waits for it if it is a promise. A fresh store
// also undoes the `CountryId: 2` of a test below.
beforeEach(() => createShopperStore());

test.each([
  [{}, 'You pay SGD 700.5'],
  [{ SaleAmountExcludingCredits: 750 }, 'You pay SGD 750'],
  [{ SaleAmount: 900 }, undefined],
  [{ SaleAmount: 0 }, undefined],
])('the price to pay of %j', (changes, text) => {
  render(<OrderItem item={{ ...LINE, ...changes }} />);
  // Where no text is expected, the pattern makes sure that no "You pay" of any amount is left.
  expect(isShown(text ?? /You pay/)).toBe(text !== undefined);
});

test('discounts go by their description and rebates by their code, both behind a tap', async () => {
  // The spaces around both values must be gone from the texts expected below.
  const both = [{ Code: ' TEN ', Description: ' Ten off ', Amount: 10 }];
  const item = { ...LINE, Discounts: both, RebateDiscounts: both, DiscountTotal: 10 };
  render(<OrderItem item={item} isFromCart={false} />);
  expect(isShown(/Ten off|TEN/)).toBe(false);
  await press('You saved SGD 10');
  await press(/You earned/);
  expect(['Ten off: -SGD 10', 'TEN:'].filter(isShown)).toHaveLength(2);
});

test('discounts that do not apply show at once, as texts or as records', () => {
  const NotApplicableDiscounts = ['Not on sale items', { Description: 'Members only' }];
  render(<OrderItem item={{ ...LINE, NotApplicableDiscounts }} />);
  expect(['Not on sale items', 'Members only', /You save/].map(isShown)).toEqual([
    true,
    true,
    false,
  ]);
});

test.each([
  [{ CreditsAttached: 0, CreditsApplied: 0 }, false, 0],
  [{ CreditsAttached: 30, CreditsApplied: 20 }, false, 30],
  [{}, true, undefined],
  [{ NoCredits: true }, false, undefined],
  [{ NoCredits: true }, true, 'notApplicable'],
  [{ Designer: undefined, CreditsApplied: 5 }, false, 'notApplicable'],
])('the credits of %j, ticked: %s', (changes, isChecked, credits) => {
  // Credits attached win over those applied, 30 over 20, and a 0 is kept as a number instead of
  // being dropped.
  expect(getLineCredits({ ...LINE, ...changes }, isChecked)).toBe(credits);
});

test.each([
  [{ ReturnInfo: {}, Returnable: true }, 'Delivered', 'requested'],
  [{ Returnable: false }, 'OnDelivery', 'notReturnable'],
  [{ Returnable: false }, 'Packed', undefined],
  [{ Returnable: false, SellbackInfo: { CanBeSoldBack: true } }, 'Delivered', undefined],
  [{}, 'Delivered', undefined],
])('the return of %j in a shipment that is %s', (line, Status, state) => {
  // An empty `ReturnInfo` is enough for 'requested', and a piece that can be sold back isn't
  // called 'notReturnable'.
  expect(getReturnState(line, { Status })).toBe(state);
});

describe('selling back', () => {
  const OFFER = { CanBeSoldBack: true, CreditAmount: 400, CreditExpiryDate: '1 May' };
  const draw = (line: OrderLineItem) => render(<OrderItem item={line} enableSellBack />);

  test.each([
    ['Delivered', false],
    [undefined, false],
    ['Shipped', true],
  ])('with the status %s the button is disabled: %s', (Status, disabled) => {
    draw({ Status, SellbackInfo: OFFER });
    // A missing status counts like 'Delivered' here: only 'Shipped' disables the button.
    expect(screen.getByRole('button', { name: /SELL BACK/, disabled })).toBeTruthy();
    expect(isShown('Expires on 1 May')).toBe(true);
  });

  test('the next amount takes the place of the expiry', () => {
    draw({ SellbackInfo: { ...OFFER, NextCreditActiveDate: '2 June', NextCreditAmount: 1200 } });
    expect(['After 2 June', '1,200', /Expires/].map(isShown)).toEqual([true, true, false]);
  });

  test('nothing is offered in a country where we buy nothing back', async () => {
    await createShopperStore({ CountryId: 2 });
    draw({ SellbackInfo: OFFER });
    expect(isShown(/SELL BACK|Expires/)).toBe(false);
  });
});

test('a favourite goes into the bag in its saved size only', async () => {
  // Variant ids run 10, 11, 12 beside S, M, L, and only the last is out of stock.
  const item = {
    Id: 1,
    isHasSizeSelection: true,
    variantsDescription: ['S', 'M', 'L'],
    Variants: [true, true, false].map((InStock, index) => ({
      VariantId: 10 + index,
      Availability: [{ InStock }],
    })),
    onPressAddVariant: jest.fn(),
  };
  // The pattern wants the size as a whole word at the start, so S doesn't match a label that
  // starts with SOLD.
  const pick = (size: string) => press(new RegExp(`^${size}\\b`), 'radio');
  render(<OrderItem isWishList item={item} variantIndex={-1} />);
  // With the index -1 no size is saved, so there is nothing to add yet.
  expect(screen.getByRole('button', { name: 'ADD TO BAG' })).toBeDisabled();
  await pick('L');
  expect(screen.getByRole('button', { name: 'SOLD OUT' })).toBeDisabled();
  await pick('S');
  await press('UPDATE');
  expect(item.onPressAddVariant).toHaveBeenCalledWith(1, 10);

  // Saving is the parent's part: the new `variantIndex` plays the saved S, and Cancel goes back to
  // it from M.
  screen.rerender(<OrderItem isWishList item={item} variantIndex={0} />);
  await pick('M');
  await press('Cancel');
  expect(screen.getByRole('button', { name: 'ADD TO BAG' })).toBeEnabled();
});
