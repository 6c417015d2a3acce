/*
 * Maps an in-app path or web address to the route that shows it. Tracking parameters are removed
 * first, then the cleaned path is bundled with its joined form, the options and a title function
 * into a Link. The first entry of RULES that matches builds the route from that Link, and a path
 * that none matches becomes a 'genericLink'. Sell paths take a second step: RULES gives their
 * title, SELL_SCREENS their screen, after a check of the country. Nothing is kept between calls.
 */
import type { SaleEvent } from '../../core/common/types/Listing';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import { readReturn } from '../../core/utils/links';
import { LabelStore } from '../../localisation/LabelStore';
import type { RouteProps } from './RouteProps';
import { translatePathTitle } from './translatePathTitle';

export interface MapOptions {
  /** The title to show; it wins over the titles that paths give by themselves. */
  displayName?: string;
  /** The event record behind an event's link. */
  extraProps?: SaleEvent;
  /**
   * Passed on for '/sell' alone; the other routes leave it out.
   */
  isInitialScreen?: boolean;
  /** When given, sell paths open only where selling is offered. */
  countryIsoCode?: string;
}

/** What a rule knows of the path it maps. */
interface Link {
  /**
   * The path after removeTracking, not as the caller gave it.
   */
  path: string;
  /** The path with its first "?" as "&": the form in which listings carry their query. */
  joined: string;
  options: MapOptions;
  /**
   * Puts options.displayName before the given default and translates the result.
   */
  title: (byDefault: string) => string;
}

interface Rule {
  /**
   * Gets the options as well, because an event's link is told apart by its record and not by its
   * path.
   */
  matches: (path: string, options: MapOptions) => boolean;
  route: (link: Link) => RouteProps;
}

const NEWEST_FIRST = { sortBy: 'Created', sortDesc: true };
const WEB_ADDRESS = /^https?:\/\//i;
/** The storefront's page for a new password, whose address comes by e-mail. */
const RESET_PAGE = /^https?:[^?]+\/resetpassword\/?\?/i;
/** Where a payment's provider leads back to, whatever became of the payment. */
const RETURN_PAGE = /^[^?]*\/checkout\/thankyou/;
/**
 * Compared with the whole cleaned path. A listing with a filter, such as '/men?colour=red', is
 * therefore not matched here and ends as a 'genericLink'.
 */
const LISTING_PATHS = [
  '/preowned',
  '/newarrivals',
  '/allproducts',
  '/men',
  '/women',
  '/sale',
  '/indemand',
  '/newin',
];

/**
 * Cuts at "&" as well as "?", since links also come in the joined form: '/men&f:Color=2' gives
 * '/men'.
 */
const withoutQuery = (path: string) => path.split(/[?&]/)[0];

/** Whatever a link carries besides, such as the marks of an advertisement. */
const is = (text: string) => (path: string) => withoutQuery(path) === text;
/**
 * Compares plain text, not whole segments: '/account/sell' also matches '/account/sellback'. The
 * longer prefix therefore has to stand first in the tables below.
 */
const begins = (text: string) => (path: string) => path.startsWith(text);
const contains = (text: string) => (path: string) => path.includes(text);

/**
 * "/new-in?x=1" and "/new-in&x=1" give "NEW IN"; a text without a slash, or a web address, gives
 * nothing.
 */
function buildPathTitle(path: string): string {
  return (path.split('/')[1] ?? '').replaceAll('-', ' ').split(/[?&]/)[0].toUpperCase();
}

function withTitle(defaultTitle: string, route: RouteProps) {
  // The title and url are set after the spread, so they replace any that the given route brings.
  return ({ path, title }: Link): RouteProps => ({
    ...route,
    customTitle: title(defaultTitle),
    // The menu finds its current entry by it.
    url: withoutQuery(path),
  });
}

function buildBoutiqueRoute({ path, joined }: Link): RouteProps {
  // For '/boutique/a?x=1' this is 'a?x=1': the name becomes 'a' and the url '/boutique/a&x=1'.
  const boutique = path.slice(path.lastIndexOf('boutique/') + 'boutique/'.length);
  const isMailingLink = path.includes('&amp') && path.includes('utm_source=responsys');
  // Without a "?" the path is used as it is. A mailing link with "&amp" in it loses its whole
  // query; any other query is kept in the joined form.
  const url = !boutique.includes('?') ? path : isMailingLink ? path.split('?')[0] : joined;
  return {
    name: 'boutiqueDetail',
    boutiqueName: boutique.split('?')[0],
    boutiqueUrl: url,
    urlBoutiqueNewest: url,
    fetchOptions: { path: url, ...NEWEST_FIRST },
  };
}

function buildSearchRoute({ path, joined, options }: Link): RouteProps {
  // The rule also lets the shortened '/searc' through, so the marker's length must follow what the
  // path really contains.
  const marker = path.includes('/search') ? '/search' : '/searc';
  const rest = path.slice(path.lastIndexOf(marker) + marker.length);
  // '/search?q=tote' leaves '?q=tote', and the part after the first "=" is 'tote'. It does not go
  // through title, so what was searched for is never translated.
  const text = rest.includes('=') ? rest.slice(rest.indexOf('=') + 1) : rest;
  return {
    name: 'searchResult',
    searchBoxDisplayText: options.displayName || text,
    fetchOptions: { path: joined },
  };
}

/** The page key is the first segment after "/mkt/". */
function buildMarketingRoute({ path, options }: Link): RouteProps {
  // The longer marker takes the slash with it; otherwise the first piece of '/spring/more' would
  // be empty instead of 'spring'. A bare '/mkt' gives an empty key.
  const marker = path.includes('/mkt/') ? '/mkt/' : '/mkt';
  const rest = path.slice(path.indexOf(marker) + marker.length);
  return {
    name: 'marketingStaticScreen',
    needShowBack: true,
    title: options.displayName,
    url: rest.split('/')[0],
  };
}

/** "/game/speeddeals/<token>" is an invitation: the token travels with the game's id. */
function buildGameRoute({ path }: Link): RouteProps<'gameHome'> {
  // The query goes first, because a slash inside it would otherwise be read as the start of a
  // token.
  const [withoutQuery] = path.split(/[?&]/);
  // '/game/speeddeals/T1?x=2' gives the id 'speeddeals' and the token 'T1'. Without a token, info
  // holds the id alone.
  const [id, token] = (withoutQuery.split('/game/')[1] ?? '').split('/');
  return { name: 'gameHome', type: '', info: token ? { id, token } : { id } };
}

/**
 * Searched from the top like RULES, so '/sell/white-glove-brands' has to precede
 * '/sell/white-glove', and '/account/sellback' has to precede '/account/sell'.
 */
const SELL_SCREENS: [(path: string) => boolean, (link: Link) => RouteProps][] = [
  [
    is('/sell'),
    ({ joined, options }) => ({
      name: 'sellbackCatalogListing',
      fetchOptions: { path: joined },
      isInitialScreen: options.isInitialScreen,
    }),
  ],
  [begins('/sell/white-glove-brands'), () => ({ name: 'brandAccept' })],
  [begins('/sell/white-glove'), () => ({ name: 'whiteGlove' })],
  [begins('/sell/sellback'), () => ({ name: 'sellBackInfo' })],
  [
    begins('/sell/catalog'),
    () => ({ name: 'sellbackCatalogListing', fetchOptions: { path: '/sell' } }),
  ],
  [begins('/sell/sell-catalog'), () => ({ name: 'sellCatalogLandingScreen' })],
  [begins('/sell-services'), () => ({ name: 'sellLanding', needShowBack: true })],
  [begins('/account/sellback'), () => ({ name: 'sellBack' })],
  [begins('/account/sell'), () => ({ name: 'salesList' })],
];

/** Selling isn't offered everywhere; a link to it from a menu then ends on the error page. */
function buildSellRoute(defaultTitle: string) {
  return (link: Link): RouteProps => {
    const { path, options } = link;
    const country = options.countryIsoCode;
    // One of the two flags is enough to let the link through. Without a country nothing is
    // checked.
    if (country && !FeatureFlags.isShowSellBack(country) && !FeatureFlags.isShowSellTab(country)) {
      return { name: 'genericLink', url: '', title: '', isGenericError: true };
    }
    // Each sell rule in RULES has its row in SELL_SCREENS. A rule added there without a row would
    // end on the generic page.
    const build = SELL_SCREENS.find(([matches]) => matches(path))?.[1] ?? buildGenericRoute;
    return withTitle(defaultTitle, build(link))(link);
  };
}

/**
 * No payment's page is waiting for it any more: so the result asks how the order stands, or else the
 * member finds it among their orders.
 */
function buildReturnRoute({ path }: Link): RouteProps {
  const { orderId, transactionId, isDeclined } = readReturn(path);
  // The order's id decides: with one, even a cancelled payment leads to 'paymentResult', with
  // isDeclined set in the evidence.
  return orderId
    ? {
        name: 'paymentResult',
        paymentResult: { orderId },
        evidence: { transactionNumber: transactionId, isDeclined },
      }
    : { name: 'orderListing', url: '/account/orders' };
}

function buildWebRoute({ path, options }: Link): RouteProps {
  return { name: 'browseScreen', uri: path, title: options.displayName };
}

function buildGenericRoute({ path, joined, title }: Link): RouteProps {
  // '/events-x/summer' is titled 'SUMMER' from its second segment; '/events-x' has none and falls
  // back to 'EVENTS X'.
  const afterEvents = path.startsWith('/events')
    ? buildPathTitle(path.slice('/events'.length))
    : '';
  return {
    name: 'genericLink',
    url: joined,
    title: title(afterEvents || buildPathTitle(path)),
  };
}

/** The first rule that matches gives the route. Their order is what tells similar paths apart. */
const RULES: Rule[] = [
  { matches: (path) => RETURN_PAGE.test(path), route: buildReturnRoute },
  { matches: contains('boutique/'), route: buildBoutiqueRoute },
  {
    // Without an event record the same path goes on to the later 'events/' rule and opens the
    // listing.
    matches: (path, options) => path.includes('events/') && Boolean(options.extraProps),
    route: ({ path, options }) => ({
      name: 'eventDetail',
      event: options.extraProps as SaleEvent,
      fetchOptions: { path, ...NEWEST_FIRST },
    }),
  },
  {
    // removeTracking has already run, so '/men?utm_campaign=a' arrives here as '/men'.
    matches: (path) => LISTING_PATHS.includes(path),
    route: ({ path, title }) => ({
      name: 'productListing',
      customTitle: title(buildPathTitle(path)),
      url: path,
      // The sale keeps the order in which the merchandisers arranged it.
      fetchOptions: path === '/sale' ? { path } : { path, ...NEWEST_FIRST },
    }),
  },
  {
    matches: begins('/preorder'),
    route: ({ path, joined, title }) => ({
      name: 'genericLink',
      url: joined,
      fetchOptions: { path: joined, ...NEWEST_FIRST },
      title: title(buildPathTitle(path)),
    }),
  },
  { matches: is('/sell'), route: buildSellRoute('SELL') },
  { matches: is('/events'), route: withTitle('EVENTS', { name: 'eventListing' }) },
  { matches: is('/boutiques'), route: withTitle('BOUTIQUES', { name: 'boutiqueListing' }) },
  { matches: is('/designers'), route: withTitle('DESIGNERS', { name: 'designer' }) },
  { matches: contains('/searc'), route: buildSearchRoute },
  {
    matches: contains('/productId/'),
    // Takes what lies between the marker and the query: '/productId/123?utm_source=b' gives '123'.
    route: ({ path }) => ({
      name: 'productDetail',
      productId: path.slice(path.indexOf('/productId/') + '/productId/'.length).split('?')[0],
    }),
  },
  { matches: begins('/sell/white-glove-brands'), route: buildSellRoute('BRANDS') },
  { matches: begins('/sell/white-glove'), route: buildSellRoute('WHITE GLOVE') },
  { matches: begins('/sell/sellback'), route: buildSellRoute('SELL BACK') },
  { matches: begins('/sell/catalog'), route: buildSellRoute('SELL CATALOG') },
  { matches: begins('/sell/sell-catalog'), route: buildSellRoute('SELL CATALOG') },
  { matches: begins('/sell-services'), route: buildSellRoute('SELL SERVICES') },
  { matches: begins('/loyalty'), route: withTitle('LOYALTY', { name: 'loyalty' }) },
  { matches: begins('/cart'), route: withTitle('SHOPPING BAG', { name: 'cart' }) },
  {
    matches: begins('/checkout'),
    route: withTitle('SHOPPING BAG', {
      name: 'cart',
      isFromDeeplink: true,
      nextDestination: 'checkout',
    }),
  },
  {
    matches: begins('/account/wishlist'),
    route: withTitle('WISHLIST', { name: 'wishProductListing' }),
  },
  { matches: begins('/account/orders'), route: withTitle('ORDERS', { name: 'orderListing' }) },
  { matches: begins('/account/sellback'), route: buildSellRoute('SELL BACK') },
  { matches: begins('/account/sell'), route: buildSellRoute('WHITE GLOVE') },
  {
    matches: begins('/account/profile'),
    route: withTitle('EDIT PROFILE', { name: 'profileDetail' }),
  },
  { matches: begins('/account/credits'), route: withTitle('CREDITS', { name: 'credit' }) },
  {
    matches: begins('/account/notification'),
    route: withTitle('NOTIFICATION', { name: 'notificationList' }),
  },
  {
    matches: begins('/giftcard'),
    route: withTitle('E-GIFT CARD', { name: 'productDetail', isVoucher: true, productId: '' }),
  },
  {
    matches: contains('/mkt-app/'),
    // Has to stand before the '/mkt' rule, whose prefix fits '/mkt-app/spring' too. A full web
    // address goes into uri, an in-app path into shortUri.
    route: ({ path, options }) => ({
      name: 'marketingWebScreen',
      title: options.displayName,
      ...(WEB_ADDRESS.test(path) ? { uri: path } : { shortUri: path }),
    }),
  },
  { matches: begins('/mkt'), route: buildMarketingRoute },
  { matches: (path) => /^\/game\/(speeddeals|SpeedDeals)/.test(path), route: buildGameRoute },
  {
    matches: begins('/recently-sold'),
    route: withTitle('RECENTLY SOLD', { name: 'recentlySoldListScreen' }),
  },
  {
    matches: begins('/verifyEmail'),
    // The url keeps its query, and with it the verifyEmailToken.
    route: ({ path }) => ({ name: 'home', url: path, isFromDeeplink: true }),
  },
  {
    matches: contains('events/'),
    route: ({ joined }) => ({
      name: 'eventListing',
      url: joined,
      eventId: joined.slice(joined.lastIndexOf('/') + 1),
      isFromDeeplink: true,
    }),
  },
  {
    matches: begins('/web/'),
    route: ({ path }) => ({ name: 'browseScreen', uri: 'https://' + path.split('/web/')[1] }),
  },
  {
    matches: begins('/privacy-policy'),
    // The label is read when a link is mapped, not when the table is built, so it follows a change
    // of language.
    route: ({ title }) => ({
      name: 'browseScreen',
      title: title(LabelStore.getLabelWithKey('profileScreen-privacyPolicy')),
      shortUri: '/privacy-policy',
    }),
  },
  {
    // Has to precede the rule for web addresses, which matches this page as well but gives it no
    // title of its own.
    matches: (path) => RESET_PAGE.test(path),
    route: ({ path, title }) => ({
      name: 'browseScreen',
      title: title(LabelStore.getLabelWithKey('forgotPasswordScreen-resetPassword')),
      uri: path,
    }),
  },
  { matches: (path) => WEB_ADDRESS.test(path), route: buildWebRoute },
];

function removeParameter(path: string, name: string): string {
  const [base, query] = path.split('?');
  if (query === undefined) {
    return path;
  }
  // The name is compared together with its "=", so removing 'sd' leaves 'sdk=1' alone. Splitting
  // at ";" also parts queries whose "&" was written as "&amp;".
  const kept = query.split(/[&;]/).filter((part) => !part.startsWith(name + '='));
  // With no parameter left the "?" goes too; '/men?' would not equal any listing path.
  return kept.length > 0 ? base + '?' + kept.join('&') : base;
}

/** Tracking parameters would keep a link from matching its rule. */
function removeTracking(path: string): string {
  // A link that carries its parameters after "&" alone is left as it is; the rules made with "is"
  // ignore them anyway.
  if (!path.includes('?')) {
    return path;
  }
  const remove = (text: string, names: string[]) => names.reduce(removeParameter, text);
  let cleaned = path;
  if (cleaned.includes('ampExternalOpen')) {
    cleaned = remove(cleaned, ['ampExternalOpen', 'ampAction']);
  }
  // The utm parameters are removed just when utm_campaign is among them:
  // '/productId/123?utm_source=b' keeps its query.
  if (cleaned.includes('utm_campaign')) {
    cleaned = remove(cleaned, [
      'utm_campaign',
      'utm_medium',
      'utm_source',
      'utm_term',
      'utm_content',
    ]);
  }
  // Finding 'sd' somewhere in the path merely starts the removal; parameters with exactly these
  // three names are taken out.
  return path.includes('sd') ? remove(cleaned, ['sd', 'si', 'st']) : cleaned;
}

/** The one mapping from an in-app path or web address to a route; null for an empty path. */
export function mapUrlToScreenProps(
  path: string | null | undefined,
  options: MapOptions = {},
): RouteProps | null {
  if (!path) {
    return null;
  }
  const cleaned = removeTracking(path);
  const link: Link = {
    path: cleaned,
    joined: cleaned.replace('?', '&'),
    options,
    // An empty displayName counts as none, so the default title is used.
    title: (byDefault) => translatePathTitle(options.displayName || byDefault),
  };
  // When no rule matches, buildGenericRoute takes over, so a path that isn't empty does not end in
  // null.
  const rule = RULES.find(({ matches }) => matches(cleaned, options));
  return (rule?.route ?? buildGenericRoute)(link);
}
