/*
 * Sends analytics events through AnalyticsManager and checks what reaches the tag manager, the
 * attribution service and the push service. Importing `startAnalytics` registers the handlers once
 * for the whole file. The calls that leave the app are then replaced by recorders that append to
 * the shared `outputs`; `report` empties that list, sends one event and hands back what arrived,
 * in order. The expected values depend on the payload and also on what was stored before it: the
 * user's currency, the saved bag and the cart's time stamp.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { ProductDetailMode } from '../common/ProductDetailMode';
import { Attribution } from '../platform/attribution';
import { DeviceStore, DeviceStoreKey } from '../platform/DeviceStore';
import { PushNotifications } from '../platform/pushNotifications';
import { CorvaneCrashlytics, setCrashReportUser } from '../platform/reporting';
import { FirebaseTagManagerModule } from '../platform/tagManager';
import { AnalyticsManager } from './AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsEvent, type AnalyticsPayload } from './analyticsEvents';
import './startAnalytics';

// The rest of the module stays real, so that the last test can spy on CorvaneCrashlytics itself.
// Jest lifts this call above the imports, which is how the handlers get the mock too.
jest.mock('../platform/reporting', () => ({
  ...jest.requireActual('../platform/reporting'),
  setCrashReportUser: jest.fn(),
}));

/** What left the app, in order: [service, name, values]. */
let outputs: unknown[][];

/**
 * Functions among the arguments are left out, since a callback can't be compared by value: ('x',
 * 5, callback) is noted as [service, 'x', 5]. The replaced method returns undefined and calls no
 * callback.
 */
function record(service: string) {
  return (name: unknown, ...values: unknown[]) => {
    outputs.push([service, name, ...values.filter((value) => typeof value !== 'function')]);
  };
}

// Storage is emptied before the user is saved, so that nothing of an earlier test remains but the
// currency does. It is saved as 'sgd', whereas the events below are expected to say 'SGD'.
beforeEach(async () => {
  outputs = [];
  jest.spyOn(FirebaseTagManagerModule, 'push').mockImplementation(record('push'));
  jest.spyOn(FirebaseTagManagerModule, 'setUserProperty').mockImplementation(record('property'));
  jest.spyOn(Attribution, 'trackEvent').mockImplementation(record('attribution'));
  jest.spyOn(Attribution, 'setCustomerUserId').mockImplementation(record('attribution user'));
  jest.spyOn(PushNotifications, 'sendOutcome').mockImplementation(record('outcome'));
  // Shares its label with sendOutcome: an outcome with a value shows as a third element, one
  // without ends after the name.
  jest.spyOn(PushNotifications, 'sendOutcomeWithValue').mockImplementation(record('outcome'));
  jest.spyOn(PushNotifications, 'setExternalUserId').mockImplementation(record('push user'));
  // Not made with `record`, which would add an undefined name; toEqual tells ['no push user',
  // undefined] from ['no push user'].
  jest
    .spyOn(PushNotifications, 'removeExternalUserId')
    .mockImplementation(() => outputs.push(['no push user']));
  jest.spyOn(PushNotifications, 'sendTags').mockImplementation(record('tags'));
  jest.spyOn(PushNotifications, 'deleteTag').mockImplementation(record('delete tag'));
  await AsyncStorage.clear();
  await DeviceStore.saveUser({ CurrencyIsoCode: 'sgd' });
  // The reason why the page names below begin with '/sg'.
  AnalyticsManager.setBasePageName('sg');
});

/**
 * Assigns a new array instead of emptying the old one, so a result that a test still holds isn't
 * changed by the next event. The recorders look up `outputs` at the time of the call and thus
 * write to the new one.
 */
async function report(event: AnalyticsEvent, payload?: AnalyticsPayload): Promise<unknown[][]> {
  outputs = [];
  AnalyticsManager.send(event, payload);
  // `send` isn't awaited, and part of the outputs follows only after stored values have been read.
  // Whatever takes longer than this wait is missing when the caller compares.
  await new Promise((resolve) => setTimeout(resolve, 20));
  return outputs;
}

/**
 * The two category names differ on purpose: 'Bags (en)' in an expected value shows which of them
 * was taken.
 */
const Tracking = { ParentCategory: 'Bags', ParentCategoryEn: 'Bags (en)', Designer: 'Aurelle' };

/**
 * The slash in 'A/7' makes encoding visible: some events carry it as it is, the purchase as
 * 'A%2F7'.
 */
const line = {
  ProductId: 7,
  MerchantProductId: 'A/7',
  ProductTitle: 'Tote',
  Price: 100,
  QuantityInBasket: 1,
  CategoryPath: ['Women'],
  Designer: { Name: 'Aurelle' },
  Tracking,
};
const cart = { data: { ItemCount: 1, Boutiques: [{ Items: [line] }] } };
/**
 * The address already holds the shop, and the expected page name is '/sg/tote-7', not
 * '/sg/sg/tote-7'.
 */
const product = { Id: 7, Title: 'Tote', Url: '/sg/tote-7', Price: 100, Tracking };
/**
 * Two ids are enough for `first3_product_id`: joined with a comma and encoded, they give '1%2C2'.
 */
const results = { Products: [{ Id: 1 }, { Id: 2 }] };

// An empty list of outputs means that the event must stay silent: a web link without an address, a
// search for 'ba', the listings of '/allproducts' and '/designers/aurelle', a share without a
// product. Web links keep a full address but get '/sg' before a path. The circle menu's index
// counts from 0 in the payload and from 1 in the outputs, so 0 becomes `os_home_circle_menu_1`.
test.each<[AnalyticsEvent, AnalyticsPayload, unknown[][]]>([
  [
    ANALYTICS_EVENTS.HOME,
    {},
    [['push', 'pageView', { event: 'pageView', pageType: '', pageName: '/sg' }]],
  ],
  [
    ANALYTICS_EVENTS.WEB_LINK,
    { shortUri: 'https://shop.example/a' },
    [['push', 'pageView', { event: 'pageView', pageType: '', pageName: 'https://shop.example/a' }]],
  ],
  [
    ANALYTICS_EVENTS.WEB_LINK,
    { shortUri: '/sale' },
    [['push', 'pageView', { event: 'pageView', pageType: '', pageName: '/sg/sale' }]],
  ],
  [ANALYTICS_EVENTS.WEB_LINK, {}, []],
  [ANALYTICS_EVENTS.SEARCH_DONE, { searchKeyword: 'ba' }, []],
  [
    ANALYTICS_EVENTS.SEARCH_DONE,
    { searchKeyword: 'bag', product: results, extraProps: { path: '/women' } },
    [
      [
        'push',
        'pageView',
        {
          event: 'pageView',
          pageType: 'search',
          pageName: '/sg/women/search',
          searchKeyword: 'bag',
          first3_product_id: '1%2C2',
        },
      ],
      ['outcome', 'os_search'],
      ['attribution', 'af_search', { af_search_string: 'bag' }],
    ],
  ],
  [ANALYTICS_EVENTS.PRODUCT_LISTING, { fetchOptions: { path: '/allproducts', query: 'x' } }, []],
  [ANALYTICS_EVENTS.PRODUCT_LISTING, { fetchOptions: { path: '/designers/aurelle' } }, []],
  [
    ANALYTICS_EVENTS.PRODUCT_LISTING,
    { fetchOptions: { path: '/women', query: 'x' }, product: results },
    [
      [
        'push',
        'pageView',
        {
          event: 'pageView',
          pageType: 'women',
          pageName: '/sg/women',
          first3_product_id: '1%2C2',
        },
      ],
      ['outcome', 'os_list_view'],
      [
        'attribution',
        'af_list_view',
        { af_content_list: '/sg/women', af_content_type: 'women', af_content_id: [1, 2] },
      ],
    ],
  ],
  [
    ANALYTICS_EVENTS.CTA_HOME_CIRCLE_MENU,
    { extraProps: { index: 0, mobileLink: '/bags', title: 'Bags', pageType: 'home' } },
    [
      [
        'push',
        'buttonClicked',
        {
          event: 'buttonClicked',
          ctaType: 'circleMenu',
          ctaIndex: 1,
          ctaDestination: '/bags',
          ctaTitle: 'Bags',
          pageType: 'home',
          pageName: '/sg',
        },
      ],
      ['outcome', 'os_home_circle_menu_1'],
      [
        'attribution',
        'af_home_circle_menu_1',
        { af_destination_path: '/bags', af_circle_menu_text: 'Bags' },
      ],
    ],
  ],
  [ANALYTICS_EVENTS.PRODUCT_DETAIL_SHARE, {}, []],
  [ANALYTICS_EVENTS.CTA_ADD_TO_BAG, { product }, []],
])('%s %j', async (event, payload, expected) => {
  // Order and number count, so one output too many fails as well. A key whose value is undefined
  // would go unnoticed, as toEqual skips those.
  expect(await report(event, payload)).toEqual(expected);
});

test('a product page: push first, the rest once the currency is known', async () => {
  // This profile names a country but no currency, so the 'SGD' below has to come from elsewhere.
  const payload = { product, cart, profile: { data: { CountryIsoCode: 'sg' } } };
  const shop = await report(ANALYTICS_EVENTS.PRODUCT_DETAIL, {
    ...payload,
    screenMode: ProductDetailMode.PD_MODE_PDP,
  });
  expect(shop).toEqual([
    ['push', 'pageView', expect.objectContaining({ pageName: '/sg/tote-7', product_id: 7 })],
    [
      'push',
      'view_item',
      {
        items: [expect.objectContaining({ item_id: 7, price: 100 })],
        currency: 'SGD',
        cart_productSkus: 'A/7',
      },
    ],
    ['outcome', 'os_content_view'],
    [
      'attribution',
      'af_content_view',
      {
        af_price: 100,
        af_content_type: 'Bags (en)',
        af_content_id: 7,
        af_currency: 'SGD',
        af_content: 'Tote',
      },
    ],
  ]);

  // The same payload in another mode: 'sell' comes in after the shop, and the outcome gets another
  // name. It sits at index 2, behind the two pushes.
  const catalogue = await report(ANALYTICS_EVENTS.PRODUCT_DETAIL, {
    ...payload,
    screenMode: ProductDetailMode.PD_MODE_SB_CATALOG,
  });
  expect(catalogue[0][2]).toMatchObject({ pageName: '/sg/sell/tote-7' });
  expect(catalogue[2]).toEqual(['outcome', 'os_sellcatalog_pdp']);
});

test('bag and checkout', async () => {
  // An empty bag is still a page view, but nothing else is sent.
  expect(await report(ANALYTICS_EVENTS.CART, { cart: { data: { ItemCount: 0 } } })).toEqual([
    ['push', 'pageView', { event: 'pageView', pageType: '', pageName: '/sg/cart' }],
  ]);

  const checkout = await report(ANALYTICS_EVENTS.CHECKOUT, { cart });
  // The same id takes two forms: the text '7' for the tag manager, the list [7] for attribution.
  // The 0 at the end of `list_arr_product_price_0` is the item's position.
  expect(checkout).toEqual([
    [
      'push',
      'pageView',
      expect.objectContaining({ list_product_id: '7', list_arr_product_price_0: 100 }),
    ],
    [
      'push',
      'begin_checkout',
      expect.objectContaining({ checkout_step: 1, cart_productSkus: 'A/7', currency: 'SGD' }),
    ],
    ['outcome', 'os_initiated_checkout'],
    ['attribution', 'af_initiated_checkout', expect.objectContaining({ af_content_id: [7] })],
  ]);
});

test('a paid order, with and without credits', async () => {
  // One minute back, in milliseconds. Time can only be added until the order is reported, hence
  // the lower bound of 60000 at the end instead of an exact value.
  await DeviceStore.setTimestamp(DeviceStoreKey.ShoppingCartTimestamp, Date.now() - 60000);
  const paymentResult = {
    Id: 99,
    CreatedAt: '2021-03-04T14:05:09',
    GrandTotal: 85,
    SgdOrderTotal: 85,
    Credits: { Total: 15 },
    Boutiques: [{ DeliveryTime: '3 days' }],
  };
  const paid = await report(ANALYTICS_EVENTS.ORDER_COMPLETE, { cart, paymentResult });
  // Compares names alone to fix the order; the indexes used below rely on it.
  expect(paid.map(([service, name]) => [service, name])).toEqual([
    ['push', 'pageView'],
    ['outcome', 'os_purchase'],
    ['attribution', 'af_purchase'],
    ['outcome', 'os_spent_credits'],
    ['attribution', 'af_spent_credits'],
    ['push', 'ecommerce_purchase'],
  ]);
  expect(paid[1]).toEqual(['outcome', 'os_purchase', 85]);
  expect(paid[4][2]).toMatchObject({ af_credit: 15, af_revenue: 85, af_currency: 'SGD' });
  const purchase = paid[5][2] as { items: unknown[]; order_checkoutDuration: number };
  // Unlike at the start of checkout, the SKUs are encoded here.
  expect(purchase).toMatchObject({
    transaction_id: 99,
    order_credit: 15,
    cart_productSkus: 'A%2F7',
  });
  // The delivery time is given per boutique in the payment result and ends up on the item.
  expect(purchase.items).toEqual([expect.objectContaining({ order_time: '3 days' })]);
  expect(purchase.order_checkoutDuration).toBeGreaterThanOrEqual(60000);

  // Two cases in one. GrandTotal stays 85 while SgdOrderTotal drops to 0, so an outcome without a
  // value shows that the latter is what counts.
  const withoutCredits = await report(ANALYTICS_EVENTS.ORDER_COMPLETE, {
    cart,
    paymentResult: { ...paymentResult, Credits: undefined, SgdOrderTotal: 0 },
  });
  const names = withoutCredits.map(([, name]) => name);
  expect(names).not.toContain('os_spent_credits');
  expect(withoutCredits[1]).toEqual(['outcome', 'os_purchase']);
});

test('products in view carry the saved bag and its currency', async () => {
  // HKD differs from the user's currency, which proves that the bag's own goes first. The payload
  // has no cart, so 'A/7' can only come from the saved one.
  await DeviceStore.saveCart({ ...cart.data, currency: 'HKD' } as never);
  const item = { Id: 3, Title: 'Clutch', Price: 50, Tracking };
  const payload = { product: { productList: [{ item }] }, extraProps: 'New in' };
  // The item has no Designer of its own: its brand is taken from Tracking. The first position is
  // 1, not 0.
  expect(await report(ANALYTICS_EVENTS.PRODUCT_IMPRESSION, payload)).toEqual([
    [
      'push',
      'view_search_results',
      {
        items: [expect.objectContaining({ item_id: 3, item_brand: 'Aurelle', index: 1 })],
        item_list: 'New in',
        cart_productSkus: 'A/7',
        currency: 'HKD',
      },
    ],
  ]);
});

test('who the user is: told at sign-in, withdrawn at sign-out', async () => {
  const profile = {
    ExternalId: 'U1',
    Email: 'mia@example.com',
    DateOfBirth: '1990-03-05T00:00:00',
    CountryIsoCode: 'sg',
    CurrencyIsoCode: 'SGD',
    SignInMethod: 'email',
  };
  const signIn = await report(ANALYTICS_EVENTS.SIGN_IN, { profile });
  // Folds the properties into an object, since their order doesn't matter here; of two values
  // under one name the later would stay.
  const properties = Object.fromEntries(
    signIn.filter(([service]) => service === 'property').map(([, name, value]) => [name, value]),
  );
  expect(properties).toMatchObject({ identifier: 'U1', currencyCode: 'SGD', memberGender: '' });
  // Cut in two parts, 36 and 28 characters: together the 64 of a SHA-256 digest in hexadecimal.
  expect(properties.emailSha256_1).toHaveLength(36);
  expect(properties.emailSha256_2).toHaveLength(28);
  // Everything but the properties, in exact order. Of the date of birth, the tags carry just the
  // month: '1990-03-05' becomes 'March'.
  expect(signIn.filter(([service]) => service !== 'property')).toEqual([
    [
      'push',
      'signIn',
      { event: 'signIn', user_signInMethod: 'email', user_signInStatus: 'logged in' },
    ],
    ['push user', 'U1'],
    ['tags', expect.objectContaining({ countryCode: 'sg', currencyCode: 'SGD' })],
    ['tags', { birthMonth: 'March' }],
    ['outcome', 'os_login'],
    ['attribution', 'af_login', { af_login_method: 'email' }],
    ['attribution user', 'U1'],
  ]);
  // Crash reports get the id, with dashes where the other two values would go.
  expect(setCrashReportUser).toHaveBeenLastCalledWith('U1', '-', '-');

  // With the very same profile, signing up removes the birth month where signing in sets it.
  const signUp = await report(ANALYTICS_EVENTS.SIGN_UP, { profile });
  expect(signUp).toContainEqual(['delete tag', 'birthMonth']);

  // The real method still runs, as no implementation is given. Set up after the sign-in, the spy
  // sees nothing of the calls before.
  const crashLogUser = jest.spyOn(CorvaneCrashlytics, 'setUserId');
  const signOut = await report(ANALYTICS_EVENTS.SIGN_OUT);
  // Withdrawn values differ by property: 0 for the identifier, an empty text for the email, while
  // `segmentABC` isn't touched at all.
  expect(signOut).toContainEqual(['property', 'identifier', 0]);
  expect(signOut).toContainEqual(['property', 'email', '']);
  expect(signOut.map(([, name]) => name)).not.toContain('segmentABC');
  expect(signOut.slice(-2)).toEqual([['no push user'], ['delete tag', 'birthMonth']]);
  expect(setCrashReportUser).toHaveBeenLastCalledWith();
  expect(crashLogUser).toHaveBeenLastCalledWith('');
});
