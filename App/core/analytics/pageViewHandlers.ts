/*
 * Maps events to page views, mostly through a small factory that binds a fixed path and page type
 * and appends the path to the base name given at call time. The handlers written out below build
 * their page name from the payload, or push an event of their own instead of a page view. No
 * handler here waits for a device read or keeps any state.
 */
import type { AnalyticsHandler, AnalyticsHandlers } from './AnalyticsManager';
import { ANALYTICS_EVENTS, ANALYTICS_PAGE } from './analyticsEvents';
import { need } from './need';
import { pushPageView, pushToGtm } from './outputs';

/** A page of a fixed address below the base page name. */
const pageView =
  (path: string, pageType = ''): AnalyticsHandler =>
  (_payload, base) =>
    pushPageView(pageType, base + path);

/** Reports that a page was seen, and nothing more. */
export const pageViewHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.HOME]: pageView(''),
  [ANALYTICS_EVENTS.BOUTIQUE_LISTING]: pageView('/boutiques'),
  [ANALYTICS_EVENTS.DESIGNER_LISTING]: pageView('/designers'),
  [ANALYTICS_EVENTS.EVENT_LISTING]: pageView('/events'),
  [ANALYTICS_EVENTS.SEARCH]: pageView('/search', 'search'),
  [ANALYTICS_EVENTS.IMAGE_SEARCH]: pageView('/image-search', 'search'),
  [ANALYTICS_EVENTS.IMAGE_SEARCH_CAMERA]: pageView('/image-camera', 'search'),
  [ANALYTICS_EVENTS.WISHLIST_LISTING]: pageView('/wishlist'),
  [ANALYTICS_EVENTS.RECENTLYSOLD_LISTING]: pageView('/sell/recentlysold'),
  [ANALYTICS_EVENTS.ORDER_FAILED]: pageView('/checkout/paymenterror'),
  [ANALYTICS_EVENTS.SELL]: pageView('/sell'),
  [ANALYTICS_EVENTS.SELL_BACK]: pageView('/sell/sellback'),
  [ANALYTICS_EVENTS.SELL_BACK_REQUEST]: pageView('/sell/sellback/collection'),
  [ANALYTICS_EVENTS.SELL_BACK_INFO]: pageView('/sell/sellback/info'),
  [ANALYTICS_EVENTS.SELL_BACK_CONDITION]: pageView('/sell/calculator'),
  [ANALYTICS_EVENTS.SELL_WHITEGLOVE]: pageView('/sell/white-glove'),
  [ANALYTICS_EVENTS.SELL_CATALOG_LANDING]: pageView('/sell/sell-catalog'),
  [ANALYTICS_EVENTS.SELL_CATALOG]: pageView('/sell/catalog'),
  [ANALYTICS_EVENTS.LOYALTY]: pageView('/loyalty'),
  [ANALYTICS_EVENTS.ME]: pageView('/account/me'),
  [ANALYTICS_EVENTS.ORDER_LISTING]: pageView('/account/orders'),
  [ANALYTICS_EVENTS.CTA_NOTIFICATION_VIEW_ALL]: pageView('/notifications', 'notifications'),

  // Here extraProps is itself the campaign's id, not an object around it. An id of 0 would pass,
  // since just null and undefined end the event.
  [ANALYTICS_EVENTS.CAMPAIGN](payload, base) {
    const campaignId = need(payload.extraProps);
    pushPageView(ANALYTICS_PAGE.CAMPAIGN.TYPE, `${base}/campaign/${campaignId}`);
  },

  // An order page can't be named without its id, so a missing one throws and no page view is
  // pushed.
  [ANALYTICS_EVENTS.ORDER_DETAIL](payload, base) {
    pushPageView('', `${base}/account/orders/${need(payload.orderId)}`);
  },

  [ANALYTICS_EVENTS.WEB_LINK]({ shortUri }, base) {
    if (shortUri) {
      // A link that begins with "http" is reported as it stands; any other is taken as a path
      // below the base, so "/about" becomes the base followed by "/about". The base adds no slash
      // of its own.
      pushPageView('', shortUri.startsWith('http') ? shortUri : base + shortUri);
    }
  },

  [ANALYTICS_EVENTS.MARKETING]({ shortUri }, base) {
    // Without a shortUri the event is dropped silently, unlike the handlers that call need and
    // throw.
    if (shortUri) {
      pushPageView('', `${base}/mkt/${shortUri}`);
    }
  },

  [ANALYTICS_EVENTS.SELL_WHITEGLOVE_FORM_COMPLETE](_payload, base) {
    const pageName = base + '/sell/white-glove/thankyou';
    // This goes out under its own event name, so it does not count as a page view although it
    // carries a page name.
    pushToGtm({ event: 'whiteGloveSubmit', pageType: '', pageName });
  },

  [ANALYTICS_EVENTS.OPEN_DEEPLINK]({ shortUri }) {
    if (shortUri) {
      // The link is passed on exactly as it came in, without the base.
      pushToGtm({ event: 'openDeeplink', pageName: shortUri });
    }
  },
};
