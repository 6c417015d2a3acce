/*
 * Checks that `payAsShown` runs the payment only if the checkout it fetches matches the one on the
 * page in what the shopper could see. Each row gives the server's next checkout and whether paying
 * goes ahead.
 */
import type { Address } from '../../core/common/types/Address';
import type { Checkout } from '../../core/common/types/Checkout';
import { fakeServer } from '../../core/testing/fakeServer';
import { createShopperStore } from '../shopper.testing';
import { readSavedWay } from '../steps/logic/paymentChoice';
import { payAsShown } from './payAsShown';

const HOME = { Id: 1, Name: 'Clara', Line1: '18 Nassim Crescent', ContactNumber: { Number: '8' } };
const OFFICE = { ...HOME, Id: 2, Line1: '5 Battery Walk' };
const LINE = { VariantId: 'v1', QuantityInBasket: 1 };
/**
 * The far expiry year keeps the card valid whenever the test runs.
 */
const VISA = { Id: 'c1', IsSelected: true, ExpiryYear: '2999', ExpiryMonth: '1' };

/**
 * The first address is marked as both shipping and billing, so the order of the list decides where
 * the parcel goes: `[OFFICE, HOME]` ships to the office.
 */
const build = (Totals: object, addresses: Address[], lines: object[], cards: object[]) =>
  ({
    Totals,
    SavedAddresses: addresses.map((address, index) => ({
      ...address,
      ShippingAddress: index === 0,
      BillingAddress: index === 0,
    })),
    Boutiques: [{ Items: lines }],
    SavedCards: cards,
  }) as Checkout;

const TOTALS = { Total: 4200, CreditsApplied: 0 };
const SHOWN = build(TOTALS, [HOME], [LINE], [VISA]);

// Rows with `true` differ in number format, ids, an extra field or the card's selection; rows with
// `false` change the total, address, quantity or card.
test.each<[string, Checkout, boolean]>([
  ['as it was', SHOWN, true],
  ['with texts for numbers', build({ Total: '4200' }, [HOME], [LINE], [VISA]), true],
  [
    'with other ids, and fields that nobody sees',
    build(TOTALS, [{ ...HOME, Id: 7, ...{ LastUsedAt: 'now' } }], [{ ...LINE, Id: 7 }], [VISA]),
    true,
  ],
  ['naming no card', build(TOTALS, [HOME], [LINE], [{ ...VISA, IsSelected: false }]), true],
  ['dearer', build({ ...TOTALS, Total: 4700 }, [HOME], [LINE], [VISA]), false],
  ['going elsewhere', build(TOTALS, [OFFICE, HOME], [LINE], [VISA]), false],
  ['with two of the piece', build(TOTALS, [HOME], [LINE, LINE], [VISA]), false],
  ['charging another card', build(TOTALS, [HOME], [LINE], [{ ...VISA, Id: 'c2' }]), false],
])('what the page shows is paid for when the server gives it %s: %#', async (_name, next, pays) => {
  const { dispatch } = await createShopperStore();
  fakeServer({ 'GET sg/checkout': next });
  const commit = jest.fn(async () => 'paid');
  // Holds the result of `commit`, or `changed` if the call was rejected.
  const failure = await dispatch(payAsShown(SHOWN, commit, readSavedWay)).catch(() => 'changed');
  expect(failure).toBe(pays ? 'paid' : 'changed');
  // Also proves that nothing was paid before the rejection.
  expect(commit).toHaveBeenCalledTimes(pays ? 1 : 0);
});
