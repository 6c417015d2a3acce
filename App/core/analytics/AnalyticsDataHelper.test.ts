/*
 * Pins the flat records that AnalyticsDataHelper makes out of small hand-made users, orders, bags
 * and products. The calls go straight to the helper with no mocks, so the list and product
 * functions it re-exports are exercised along with its own. Several inputs are deliberately
 * awkward (a stray space, an empty gender, a line without tracking), because those cases decide
 * what the services are told.
 */
import { AnalyticsDataHelper } from './AnalyticsDataHelper';

const Tracking = { ParentCategory: 'Bags', Category: 'Totes', Gender: 'F', Designer: 'Aurelle' };

/**
 * Each argument is one boutique, wrapped in the shape that the handlers pass on as `cart`.
 */
const bagOf = (...boutiques: object[]) => ({ cart: { data: { Boutiques: boutiques } } });

test('e-mail digests: as stored for MD5, cleaned for SHA-256', () => {
  const user = AnalyticsDataHelper.setUserObject({ Email: ' Mia@Example.com' });
  expect(user).toMatchObject({
    identifier: 0,
    email: ' Mia@Example.com',
    emailMd5: 'fd58721601c98c5a9bd2fc2a38f97af7',
    emailSha256: '99857fe111df1f77228c50bacc8acf00afc1516d7c38fe9089f02a1e7e0d512d',
  });
  // Without an address the digests stay empty; a digest of the empty text would look like a real
  // one.
  expect(AnalyticsDataHelper.setUserObject({})).toMatchObject({
    email: '',
    emailMd5: '',
    emailSha256: '',
  });
});

test('an order takes its coupon from the second discount and its time from a 12-hour clock', () => {
  // With no offset, dayjs reads this as local time, so the expected texts hold in any time zone.
  const CreatedAt = '2021-03-04T14:05:09';
  const campaign = { Code: 'CAMPAIGN', Amount: 5 };
  const order = { CreatedAt, GrandTotal: 2.5, Discounts: [campaign] };
  expect(AnalyticsDataHelper.setOrderObject(order)).toMatchObject({
    date: '2021-03-04',
    time: '02:05:09',
    couponCode: '',
    couponValue: '',
    credit: 0,
    valueCents: 250,
  });
  const withCoupon = { ...order, Discounts: [campaign, { Code: 'HELLO', Amount: 20 }] };
  expect(AnalyticsDataHelper.setOrderObject(withCoupon)).toMatchObject({
    couponCode: 'HELLO',
    couponValue: 20,
  });
});

test('the bag as lists', () => {
  const line = {
    ProductId: 1,
    MerchantProductId: 'A,1',
    Price: 100,
    QuantityInBasket: 1,
    Tracking,
  };
  // An empty gender on the first line shows that the joined text is then "F", not "%2CF".
  const noGender = { ...line, Tracking: { ...Tracking, Gender: '' } };
  const second = { ...line, ProductId: 2, Price: 250 };
  const list = AnalyticsDataHelper.getListProduct(
    bagOf({ Items: [noGender] }, { Items: [second] }),
    true,
  );
  expect(list).toMatchObject({
    product_id: '1%2C2',
    product_price: '100%2C250',
    // No comma after an empty beginning.
    product_gender: 'F',
    arr_product_price: [100, 250],
  });

  // Forty prices of three digits with 39 commas make 159 characters even before encoding, so a
  // length of 100 proves the cut.
  const many = Array.from({ length: 40 }, () => second);
  expect(AnalyticsDataHelper.getListProduct(bagOf({ Items: many })).product_price).toHaveLength(
    100,
  );

  // A voucher line has no tracking: the texts keep what came before it, the lists go.
  const cut = AnalyticsDataHelper.getListProduct(bagOf({ Items: [line, {}, second] }), true);
  // The third line's id 2 is missing too: the walk ends at the untracked line and doesn't resume
  // after it.
  expect(cut.product_id).toBe('1');
  expect(cut).not.toHaveProperty('arr_product_id');
  // No cart, no boutiques, a boutique without items and a bag with only an untracked line all give
  // a bare record.
  for (const empty of [{}, bagOf(), bagOf({}), bagOf({ Items: [{}] })]) {
    expect(AnalyticsDataHelper.getListProduct(empty, true)).toEqual({});
  }
});

test('first products and the widget list', () => {
  const results = { Products: [{ Id: 1 }, { Id: 2 }, { Id: 3 }, { Id: 4 }] };
  // The text stops at three ids, while the list asked for with `true` holds all four.
  expect(AnalyticsDataHelper.getFirst3Products(results)).toBe('1%2C2%2C3');
  expect(AnalyticsDataHelper.getFirst3Products(results, true).arr_product_id).toEqual([1, 2, 3, 4]);
  expect(AnalyticsDataHelper.getFirst3Products()).toBe('');

  // Index 1 picks the second product, whose line price of 90 is divided by its quantity of 2,
  // giving 45.
  const list = { arr_product_id: [1, 2], arr_product_qty: [1, 2], arr_product_price: [50, 90] };
  expect(AnalyticsDataHelper.getListProductForDY(list, null, 1)).toEqual([
    { productId: 2, quantity: 2, itemPrice: 45 },
  ]);
});

test('the forms of a product', () => {
  // Both ids are present and differ, so the expectations show which one each form reads: `Id` for
  // a product, `ProductId` for a bag line.
  const source = {
    Id: 5,
    ProductId: 6,
    Title: ' Café bag ',
    Designer: { Name: 'Aurelle' },
    ImageUrl: 'http://img.example/a/b/bag.jpg;width=10',
    Variants: [{ Description: 'M' }],
    Tracking,
  };
  expect(AnalyticsDataHelper.getProductObject({ product: source })).toMatchObject({
    id: 5,
    name: 'Café bag',
    nameEncoded: 'Caf%C3%A9%20bag',
    brand: 'Aurelle',
    variantName: 'M',
    imageDomain: 'https://img.example/',
    imagePath: 'a/b/',
    imageFile: 'bag.jpg',
  });
  expect(AnalyticsDataHelper.getProductObject({ wishlist: source })?.variantName).toBe('');
  expect(AnalyticsDataHelper.getProductObject({ cart: source })).toMatchObject({
    id: 6,
    category: 'Bags',
  });
  // An empty `ProductTitle` counts as missing, so the name falls back to `Title`.
  const untitled = { ...source, ProductTitle: '' };
  expect(AnalyticsDataHelper.getProductObject({ cart: untitled })?.name).toBe('Café bag');
  expect(AnalyticsDataHelper.getProductObject({ order: source })).not.toHaveProperty('gender');
  expect(AnalyticsDataHelper.getProductObject({})).toBeUndefined();
});
