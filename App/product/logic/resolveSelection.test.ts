/*
 * Runs the preselection of a page over sample products, bags and wishlists, then checks when a raw
 * product yields view data. A table row names just the inputs that differ; they are spread over a
 * common base, resolved and compared with toMatchObject, so a field that a row leaves out is not
 * checked. Sizes and bag lines meet by variant id, which both samples build as "v" and the label.
 */
import type { ProductVariant } from '../../core/common/types/Product';
import { buildProductViewData, buildVoucherViewData } from './buildProductViewData';
import { type PageSelection, resolveSelection, type SelectionInputs } from './resolveSelection';
import { buildBasket, buildProduct, buildSize, VOUCHER } from './samples.testing';

/**
 * The builder answers null for a product that lacks its lists; buildProduct fills them, which is
 * why the assertion holds.
 */
const read = (variants: ProductVariant[]) => buildProductViewData(buildProduct(variants))!;
/**
 * Two sizes can be bought and one is sold out, so the page has no single candidate to choose by
 * itself.
 */
const SIZES = read([buildSize('S', 2), buildSize('M', 2), buildSize('L', 0)]);
/**
 * Spread last by buildSize, so it overrides both flags while the units stay: S has 4 pieces and
 * still doesn't count as buyable.
 */
const ELSEWHERE = { AvailableOnMobile: false, InStock: false };

/** The product's id comes from a link, as a text; the server's is a number. */
const page = { productId: '5', variantIndex: -1, isCartEditMode: false, isVoucher: false };

// The price shows where a selection came from: 800 is the size's own, 1000 the product's.
test.each<[string, Partial<SelectionInputs>, Partial<PageSelection>]>([
  ['of several sizes none', {}, { variantIndex: -1, price: 1000, quantity: 0 }],
  [
    'the only size on mobile, with its event',
    { viewData: read([buildSize('S', 4, ELSEWHERE), buildSize('M', 2), buildSize('L', 0)]) },
    { variantIndex: 1, price: 800, quantity: 1, eventId: 77, isUpdate: false },
  ],
  ['none for a size in the bag alone', { basket: buildBasket({ M: 1 }) }, { variantIndex: -1 }],
  [
    "the first size in the bag rather than the route's",
    { basket: buildBasket({ M: 1, S: 2 }), variantId: 'vM' },
    { variantIndex: 0, quantity: 2, eventId: 77, isUpdate: true },
  ],
  [
    'no more than is in stock',
    { basket: buildBasket({ M: 3 }), variantId: 'vM' },
    { variantIndex: 1, quantity: 2 },
  ],
  [
    "a sold-out size of the bag at the product's price",
    { basket: buildBasket({ L: 1 }), variantId: 'vL' },
    { variantIndex: 2, quantity: 0, price: 1000 },
  ],
  [
    "nothing for another product's line",
    { basket: buildBasket({ M: 1 }, 6), variantId: 'vM' },
    { inCartVariants: null },
  ],
  [
    'the edited line',
    { basket: buildBasket({ S: 1, M: 2 }), variantId: 'vM', isCartEditMode: true },
    { variantIndex: 1, quantity: 2 },
  ],
  [
    'none when the edited line has gone',
    { basket: buildBasket({ S: 1 }), variantId: 'vM', isCartEditMode: true },
    { variantIndex: -1, isUpdate: true },
  ],
  [
    "the wishlist's size, without its event",
    { wishlist: [{ Id: 5, Variants: [{ VariantId: 'vS' }, { VariantId: 'vM', Selected: true }] }] },
    { variantIndex: 1, price: 800, quantity: 1, eventId: null },
  ],
  [
    "the route's size before the wishlist's",
    { wishlist: [{ Id: 5, VariantId: 'vM' }], variantId: 'vS' },
    { variantIndex: 0 },
  ],
  [
    'the first position when it is asked for',
    { variantIndex: 0 },
    { variantIndex: 0, quantity: 1 },
  ],
])('a product preselects %s', (_, inputs, expected) => {
  // Without a second argument the requested index is the row's variantIndex, or -1 from the base.
  expect(resolveSelection({ ...page, viewData: SIZES, ...inputs })).toMatchObject(expected);
});

// The values 100, 200 and 500 stand at positions 0 to 2, and each amount is also its product's id,
// so position 2 must give product 500.
test.each<[string, number | undefined, Partial<SelectionInputs>, Partial<PageSelection>]>([
  ['its first value', undefined, {}, { variantIndex: 0, price: 100, productId: 100, quantity: 1 }],
  ['the tapped value, though values are described', 2, {}, { variantIndex: 2, productId: 500 }],
  [
    'a value that is in the bag',
    1,
    { basket: buildBasket({ 200: 3 }, 200) },
    { variantIndex: 1, quantity: 3, isUpdate: true, eventId: null },
  ],
  [
    'a value beside one in the bag',
    2,
    { basket: buildBasket({ 100: 1 }, 100) },
    { isUpdate: false },
  ],
])('the e-gift card selects %s', (_, index, inputs, expected) => {
  const voucher = {
    ...page,
    productId: '',
    isVoucher: true,
    viewData: buildVoucherViewData(VOUCHER)!,
  };
  // An undefined index falls back to the base's -1, and the card still has to land on its first
  // value.
  expect(resolveSelection({ ...voucher, ...inputs }, index)).toMatchObject(expected);
});

test('a product is only as available as it says, and needs its lists', () => {
  const sizes = [buildSize('S', 2)];
  // The 2 units of the size don't outweigh the product's own InStock.
  expect(buildProductViewData(buildProduct(sizes, { InStock: false }))?.isAvailable).toBe(false);
  // The changes are spread last, so an explicit undefined takes the list away.
  expect(buildProductViewData(buildProduct(sizes, { Attributes: undefined }))).toBeNull();
  expect(buildProductViewData(buildProduct([{ VariantId: 1 }]))).toBeNull();
});
