/*
 * Holds the mapping from paths to routes in a table: a path, the fields its route must have and,
 * where needed, the options given with it. The rows run against the real rules, so they also guard
 * the order of those rules. A second group repeats a few paths with Japanese labels to see which
 * titles are translated.
 */
import { ENGLISH_TABLE, LabelStore } from '../../localisation/LabelStore';
import japanese from '../../localisation/tables/ja.json';
import { mapUrlToScreenProps, type MapOptions } from './mapUrlToScreenProps';

/**
 * What a listing asks for when its newest products come first.
 */
const newest = (path: string) => ({ path, sortBy: 'Created', sortDesc: true });
/**
 * The error page that a sell link ends on when its country offers no selling.
 */
const error = { name: 'genericLink', url: '', title: '', isGenericError: true };

/**
 * Neighbouring rows often differ in one detail that changes the rule. '/men' with nothing but
 * tracking is still the listing, while '/men?colour=red' falls through to 'genericLink' with its
 * query joined by "&". '/events/summer' leads to 'eventDetail' with an event record and to
 * 'eventListing' without one. In '/game/speeddeals?utm_source=a/b' the slash belongs to the query
 * and must not yield a token.
 */
const cases: [string, object, MapOptions?][] = [
  [
    '/men',
    { name: 'productListing', customTitle: 'MEN', url: '/men', fetchOptions: newest('/men') },
  ],
  ['/men?utm_campaign=a&utm_source=b', { name: 'productListing', customTitle: 'MEN' }],
  ['/men?colour=red', { name: 'genericLink', url: '/men&colour=red', title: 'MEN' }],
  ['/men&f:Color=2', { name: 'genericLink', url: '/men&f:Color=2', title: 'MEN' }],
  ['/sale', { name: 'productListing', fetchOptions: { path: '/sale' } }],
  ['/allproducts', { customTitle: 'All Products' }, { displayName: 'All Products' }],
  [
    '/preorder',
    { name: 'genericLink', title: 'PREORDER', url: '/preorder', fetchOptions: newest('/preorder') },
  ],
  [
    '/boutique/corvane-outlet',
    {
      name: 'boutiqueDetail',
      boutiqueName: 'corvane-outlet',
      boutiqueUrl: '/boutique/corvane-outlet',
    },
  ],
  ['/boutique/a?x=1', { boutiqueName: 'a', boutiqueUrl: '/boutique/a&x=1' }],
  ['/events', { name: 'eventListing', customTitle: 'EVENTS' }],
  ['/events?fbclid=x', { name: 'eventListing', customTitle: 'EVENTS', url: '/events' }],
  ['/boutiques?utm_campaign=a&gclid=x', { name: 'boutiqueListing', url: '/boutiques' }],
  ['/designers&utm_campaign=a', { name: 'designer', url: '/designers' }],
  ['/events/summer', { name: 'eventListing', eventId: 'summer', isFromDeeplink: true }],
  ['/events/summer', { name: 'eventDetail', event: { Id: 1 } }, { extraProps: { Id: 1 } }],
  [
    '/search?q=tote',
    {
      name: 'searchResult',
      searchBoxDisplayText: 'tote',
      fetchOptions: { path: '/search&q=tote' },
    },
  ],
  ['/productId/123?utm_campaign=a&utm_source=b', { name: 'productDetail', productId: '123' }],
  ['/productId/123?utm_source=b', { productId: '123' }],
  [
    '/sell',
    { name: 'sellbackCatalogListing', customTitle: 'SELL', fetchOptions: { path: '/sell' } },
  ],
  [
    '/sell?f:Color=2&gclid=x',
    { name: 'sellbackCatalogListing', fetchOptions: { path: '/sell&f:Color=2&gclid=x' } },
  ],
  ['/sell/white-glove-brands', { name: 'brandAccept' }],
  ['/sell/white-glove', { name: 'whiteGlove', customTitle: 'WHITE GLOVE' }],
  ['/sell/white-glove', error, { countryIsoCode: 'ID' }],
  ['/sell/sellback', { name: 'sellBackInfo' }, { countryIsoCode: 'SG' }],
  ['/sell-services', { name: 'sellLanding', needShowBack: true }],
  ['/account/sellback', { name: 'sellBack' }],
  ['/account/sell', { name: 'salesList', customTitle: 'WHITE GLOVE' }],
  [
    '/checkout/thankyou?orderId=CV%2D1&transactionId=T1&status=success',
    {
      name: 'paymentResult',
      paymentResult: { orderId: 'CV-1' },
      evidence: { transactionNumber: 'T1', isDeclined: false },
    },
  ],
  ['/checkout/thankyou?orderId=1&status=cancelled', { evidence: { isDeclined: true } }],
  ['/web/sg/checkout/thankyou', { name: 'orderListing' }],
  ['/checkout', { name: 'cart', isFromDeeplink: true, nextDestination: 'checkout' }],
  ['/giftcard', { name: 'productDetail', isVoucher: true, productId: '' }],
  ['/mkt/spring/more', { name: 'marketingStaticScreen', url: 'spring', needShowBack: true }],
  ['/mkt', { name: 'marketingStaticScreen', url: '' }],
  ['/mkt-app/spring', { name: 'marketingWebScreen', shortUri: '/mkt-app/spring' }],
  ['/game/speeddeals/T1?x=2', { name: 'gameHome', info: { id: 'speeddeals', token: 'T1' } }],
  ['/game/speeddeals?utm_source=a/b', { name: 'gameHome', info: { id: 'speeddeals' } }],
  ['/game/speeddeals&utm_source=a', { name: 'gameHome', info: { id: 'speeddeals' } }],
  ['/recently-sold', { name: 'recentlySoldListScreen', customTitle: 'RECENTLY SOLD' }],
  ['/verifyEmail/?verifyEmailToken=t', { name: 'home', isFromDeeplink: true }],
  ['/web/example.com/a', { name: 'browseScreen', uri: 'https://example.com/a' }],
  [
    '/privacy-policy',
    { name: 'browseScreen', title: 'Privacy Policy', shortUri: '/privacy-policy' },
  ],
  ['HTTPS://example.com', { name: 'browseScreen', uri: 'HTTPS://example.com' }],
  ['/designer-bags/not/newarrivals', { name: 'genericLink', title: 'DESIGNER BAGS' }],
];

// Rows without a third element run with empty options, so no country is given and sell paths are
// not held back.
test.each(cases)('%s leads to %p', (path, route, options = {}) => {
  // toMatchObject compares just the fields that a row names, in nested objects too; further fields
  // of the route do not fail the case.
  expect(mapUrlToScreenProps(path, options)).toMatchObject(route);
});

// Null is the answer for no path at all; an unknown path still gets a 'genericLink'.
test('an empty path leads nowhere', () => {
  expect([mapUrlToScreenProps(''), mapUrlToScreenProps(null)]).toEqual([null, null]);
});

describe('in another language', () => {
  // The labels are shared state of LabelStore, so the group sets them before its cases and puts
  // English back afterwards; otherwise tests that run later would read Japanese titles.
  beforeAll(() => LabelStore.setLabel(japanese, 'ja'));
  afterAll(() => LabelStore.setLabel(ENGLISH_TABLE, 'en'));

  // A title derived from the path is translated: '/men?colour=red' gives 'MEN' and then 'メンズ'. The
  // search text is what the member typed, so 'SALE' stays as it is although it could be read as a
  // title. A displayName takes the place of the default title.
  test.each([
    ['/newin', {}, { customTitle: '新着' }],
    ['/sell/white-glove-brands', {}, { customTitle: 'ブランド' }],
    ['/men?colour=red', {}, { title: 'メンズ' }],
    ['/search?q=SALE', {}, { searchBoxDisplayText: 'SALE' }],
    ['/boutiques', { displayName: 'Our Boutiques' }, { customTitle: 'Our Boutiques' }],
  ])('%s has a title that is read there, unless its link brings one', (path, options, route) => {
    expect(mapUrlToScreenProps(path, options)).toMatchObject(route);
  });
});
