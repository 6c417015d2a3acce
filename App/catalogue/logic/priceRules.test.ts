/*
 * Checks when the current and the former price may share a line, and from when on a product counts
 * as reduced. The currency is set once before the first case, so all of them run under the same
 * one.
 */
import { setCurrencyCode } from '../../core/common/AppConstants';
import type { ProductListItem } from '../../core/common/types/Product';
import { isReduced, isSideBySide } from './priceRules';

beforeAll(() => setCurrencyCode('SGD'));

// A cell 175 wide has room for 9 characters in each half.
test.each<[ProductListItem, boolean]>([
  [{ Price: 1250, StrikethroughPrice: 1500 }, true],
  [{ Price: 12500, StrikethroughPrice: 15000 }, false],
  [{ Price: 9900, StrikethroughPrice: 10500 }, false],
  [{ Price: 1250, StrikethroughPrice: 0 }, false],
  [{ Price: 1250 }, false],
  [{ Price: 1250, StrikethroughPrice: 1500, IsFromPrice: true }, false],
])('the prices of %j share a line: %s', (product, expected) => {
  expect(isSideBySide(175, product)).toBe(expected);
});

// The limit itself counts: 40 is reduced, 39 is not. Clearance needs no discount, and a product
// with neither field is treated as having a discount of 0.
test.each<[ProductListItem, boolean]>([
  [{ Discount: 39 }, false],
  [{ Discount: 40 }, true],
  [{ StockClassification: 'Clearance' }, true],
  [{}, false],
])('%j counts as reduced: %s', (product, expected) => {
  expect(isReduced(product)).toBe(expected);
});
