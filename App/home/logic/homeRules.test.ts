/*
 * Checks the small pure rules behind the home screen: how titles, links and change lists are
 * split, how marketing pages are found, how banner words and colours become styles, and which
 * shortcuts and event cards appear. The functions are called directly, without rendering. The one
 * state shared between tests is GridLayout.isTablet, which is put back after each of them.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { LabelStore } from '../../localisation/LabelStore';
import { buildCircleMenu } from './buildCircleMenu';
import {
  buildFeaturedEventCards,
  getMoreEventsMargin,
} from '../../catalogue/logic/featuredEventCards';
import { findMarketingPage } from './findMarketingPage';
import {
  getPhoneButtonColors,
  getPhoneTextColor,
  mapButtonBackgroundBorder,
  mapFontAttributes,
} from './heroBannerStyle';
import { readVerificationToken } from './readVerificationToken';
import { splitChanges } from './splitChanges';
import { splitNotificationTitle } from './splitNotificationTitle';

// The tablet test below sets this flag on a shared object; without the reset it would leak into
// tests that run later and expect a phone.
afterEach(() => {
  GridLayout.isTablet = false;
});

// The separator is a colon with a space, and it must occur exactly once. "Order: 12: shipped"
// splits into three parts and "Order:shipped" into one, so neither gets a bold part.
test.each([
  ['Order: shipped today', 'Order: ', 'shipped today'],
  ['Shipped today', '', 'Shipped today'],
  ['Order: 12: shipped', '', 'Order: 12: shipped'],
  ['Order:shipped', '', 'Order:shipped'],
])('the notification "%s" begins with a bold "%s"', (title, bold, regular) => {
  expect(splitNotificationTitle(title)).toEqual({ bold, regular });
});

// The token must be the first parameter of the query and ends at the next "&". In the third case
// another parameter stands before it, so the result is null.
test.each([
  ['/verifyEmail/?verifyEmailToken=a1', 'a1'],
  ['/verifyEmail/?verifyEmailToken=a1&utm_source=mail', 'a1'],
  ['/verifyEmail/?utm_source=mail&verifyEmailToken=a1', null],
  ['/verifyEmail/', null],
])('%s holds the token %s', (url, token) => {
  expect(readVerificationToken(url)).toBe(token);
});

// The closing ";" makes split return an empty third part, which must not become a line.
test('the changes of an update are lines', () => {
  expect(splitChanges('Faster search;New sizes;')).toEqual(['Faster search', 'New sizes']);
  expect(splitChanges('Faster search')).toEqual(['Faster search']);
});

// toBe compares identity, so the very item of the list must come back and not a copy. 'icons-men'
// must not match the shorter 'icons' before it, and 'ICONS' shows that case counts.
test('a marketing page is found by its exact path, or is the first one', () => {
  const items = [{ Url: 'icons' }, { Url: 'icons-men' }];
  expect(findMarketingPage(items, 'icons-men')).toBe(items[1]);
  expect(findMarketingPage(items, 'ICONS')).toBeUndefined();
  expect(findMarketingPage(items, '')).toBe(items[0]);
  expect(findMarketingPage(undefined, 'icons')).toBeUndefined();
});

// A missing colour is treated like white type. The last colour is neither missing nor white and
// passes through as written.
test('on white, white type and buttons turn black, however the content writes their colour', () => {
  expect(['#ffffff', '#FFFFFF', undefined, '#987a52'].map(getPhoneTextColor)).toEqual([
    'rgb(0,0,0)',
    'rgb(0,0,0)',
    'rgb(0,0,0)',
    '#987a52',
  ]);
  // White in capitals must be recognised too. The fill comes back as hex and the text as rgb,
  // since the function uses two notations for its replacements.
  expect(getPhoneButtonColors('#FFFFFF', '#000000')).toEqual({
    fill: '#000000',
    text: 'rgb(255,255,255)',
  });
  expect(getPhoneButtonColors('#987a52', '#eeeeee')).toEqual({ fill: '#987a52', text: '#eeeeee' });
});

test('banner buttons are filled, outlined or bare', () => {
  expect(mapButtonBackgroundBorder('outline', '#111111', '#222222')).toMatchObject({
    backgroundColor: 'transparent',
    borderColor: '#222222',
  });
  // The given colour has no effect on a bare button.
  expect(mapButtonBackgroundBorder('text', '#111111')).toMatchObject({ borderWidth: 0 });
  expect(mapButtonBackgroundBorder(undefined, undefined)).toMatchObject({
    backgroundColor: 'rgb(0,0,0)',
  });
  // Underline and strike share textDecorationLine, so strike, the later one, is what remains.
  expect(mapFontAttributes(['bold', 'underline', 'strike'])).toEqual({
    fontWeight: 'bold',
    textDecorationLine: 'line-through',
  });
});

describe('the circle menu', () => {
  // An empty list leads to the built-in shortcuts, so the links depend on the country alone.
  const getLinks = (country: string) => buildCircleMenu([], country).map(({ link }) => link);

  test.each([
    ['SG', ['/mkt-app/mfl', '/preorder', '/preowned']],
    ['ID', ['/indemand', '/preorder', '/preowned']],
    ['US', ['/indemand', '/boutique/corvane-outlet', '/preowned']],
    ['CN', ['/indemand', '/boutique/corvane-outlet']],
    ['', ['/in', '/boutique/corvane-outlet', '/preowned']],
  ])('ends in "%s" with %s', (country, links) => {
    // The first three links do not vary, so the comparison starts at the fourth. CN has two left
    // there, the other countries three.
    expect(getLinks(country).slice(3)).toEqual(links);
  });

  test('shows at most six shortcuts of the content', () => {
    // Seven entries are one more than the limit, so the last must be dropped and the order of the
    // rest kept.
    const menus = Array.from({ length: 7 }, (_, index) => ({ Title: `Circle ${index}` }));
    expect(buildCircleMenu(menus, 'SG').map(({ title }) => title)).toEqual(
      menus.slice(0, 6).map(({ Title }) => Title),
    );
  });

  test('names its own shortcuts in the current language', () => {
    expect(buildCircleMenu(undefined, 'SG')[0].title).toBe(
      LabelStore.getLabelWithKey('mainMenu-Women'),
    );
  });
});

describe('featured events', () => {
  test('a phone shows large and small cards; the last one only peeks until there are more', () => {
    // The expected sizes follow from the window of 375: 335 is 40 less, 435.5 is 1.3 times 335,
    // and 201 is 0.6 times 335.
    const cards = buildFeaturedEventCards(12, false, 375);
    expect(cards).toHaveLength(5);
    expect(cards[0]).toMatchObject({ width: 335, imageHeight: 435.5, visibleHeight: 435.5 });
    expect(cards[2]).toMatchObject({ model: 2, imageHeight: 201, isPeeking: false });
    expect(cards[4]).toMatchObject({ visibleHeight: 100.5, isPeeking: true });
    expect(getMoreEventsMargin(cards)).toBeCloseTo(-20.5);
    // With the second argument true, the same twelve events give ten cards instead of five.
    expect(buildFeaturedEventCards(12, true, 375)).toHaveLength(10);
    // Three events are fewer than the five cards of the first case, and still the last one peeks.
    expect(buildFeaturedEventCards(3, false, 375).map(({ isPeeking }) => isPeeking)).toEqual([
      false,
      false,
      true,
    ]);
  });

  test('a tablet puts large cards side by side and small ones on rows of their own', () => {
    // Set after the imports have run, so it works just for code that reads the flag when called.
    // Styles that copy it at load would not notice.
    GridLayout.isTablet = true;
    const cards = buildFeaturedEventCards(12, false, 768);
    // Two large cards of 354 leave 20 of the 728 between them, and 728 is the window's 768 less
    // 40.
    expect(cards.map(({ width }) => width)).toEqual([354, 354, 728, 354, 354, 728]);
    // Compared loosely because the products of decimal fractions are not exact: 334.88 is 0.46
    // times 728, and 145.6 is 0.2 times 728.
    expect(cards[2].imageHeight).toBeCloseTo(334.88);
    expect(cards[5].visibleHeight).toBeCloseTo(145.6);
  });
});
