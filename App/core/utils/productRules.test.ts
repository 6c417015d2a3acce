/*
 * Pins the edges of the product rules: which classification counts, and where limits and missing
 * values fall.
 */
import { isHasUSExtraPolicy, isInWishlist, isPreOrderProduct } from './productRules';

test('pre-orders are never pre-owned', () => {
  expect(isPreOrderProduct({ StockClassification: 'preorder' })).toBe(true);
  // An empty stock classification gives way to the general one, while "sale" in the next case is a
  // value and wins.
  expect(isPreOrderProduct({ StockClassification: '', Classification: 'preorder' })).toBe(true);
  expect(isPreOrderProduct({ StockClassification: 'sale', Classification: 'preorder' })).toBe(
    false,
  );
  expect(isPreOrderProduct({ StockClassification: 'preorder', IsPreOwned: true })).toBe(false);
  expect(isPreOrderProduct(undefined)).toBe(false);
});

test('the limits of the other rules', () => {
  expect(isHasUSExtraPolicy('US', 2500)).toBe(false);
  expect(isHasUSExtraPolicy('US', 2500.01)).toBe(true);
  expect(isInWishlist([{ Id: 7 }], '7')).toBe(true);
  expect(isInWishlist(undefined, 7)).toBe(false);
});
