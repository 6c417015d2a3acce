/*
 * Reports taps on buttons and banners. A handler takes the entry from `extraProps` where it needs
 * one, pushes a "buttonClicked" record to the tag manager, and in most cases follows with
 * trackAction for an outcome and an attribution event. The helpers at the top hold what handlers
 * share: the record's shape, the home page rows and the campaign buttons. The base page name, such
 * as "/sg", begins each page name.
 */
import type { AnalyticsHandler, AnalyticsHandlers } from './AnalyticsManager';
import { ANALYTICS_EVENTS, ANALYTICS_PAGE, type AnalyticsPayload } from './analyticsEvents';
import type { EventRecord } from './Gtm';
import { need } from './need';
import { OS_OUTCOME } from './osOutcome';
import { pushToGtm, trackAction } from './outputs';

interface CallToAction {
  /** Counted from 0. */
  index: number;
  mobileLink?: string;
  title?: string;
  pageType?: string;
  destination?: string;
}

/**
 * The cast checks nothing: which of the optional fields are filled depends on the sender of the
 * event.
 */
const getCta = (payload: AnalyticsPayload) => need(payload.extraProps) as CallToAction;

/**
 * `ctaType` comes after the spread, so no entry in `fields` can replace it.
 */
function pushButtonClicked(ctaType: string, fields: EventRecord): void {
  pushToGtm({ event: 'buttonClicked', ...fields, ctaType });
}

/** An entry of a row on the home page; its position is told from 1. */
function pushHomeEntry(ctaType: string, entry: CallToAction, base: string): void {
  // The page name is the base alone, as these rows sit on the home page. Index 0 is told as 1.
  pushButtonClicked(ctaType, {
    pageType: entry.pageType,
    pageName: base,
    ctaDestination: entry.mobileLink,
    ctaTitle: entry.title,
    ctaIndex: entry.index + 1,
  });
}

/**
 * Makes a handler that never reads its payload, so these events can be sent without one. Under
 * "/sg" the page name is "/sg/game".
 */
const campaignButton =
  (ctaType: string, outcome: string, attributionEvent: string): AnalyticsHandler =>
  (_payload, base) => {
    pushButtonClicked(ctaType, {
      pageType: ANALYTICS_PAGE.CAMPAIGN.TYPE,
      pageName: base + '/game',
    });
    trackAction(outcome, attributionEvent);
  };

/**
 * Keyed by the `destination` that the sender gives. The order inside each pair matters, because it
 * is spread into trackAction's first two parameters.
 */
const SELL_DESTINATIONS: Record<string, [outcome: string, attributionEvent: string]> = {
  SC: [OS_OUTCOME.SELL_CATALOG, 'af_sell_sellcatalog'],
  WG: [OS_OUTCOME.SELL_WHITEGLOVE, 'af_sell_whiteglove'],
  SB: [OS_OUTCOME.SELL_BACK, 'af_sell_sellback'],
  'SC-Listing': [OS_OUTCOME.SELL_CATALOG_FROM_LANDING, 'af_sell_sellcatalog_startselling'],
  'WG-Brands': [OS_OUTCOME.SELL_SUBMISSION_START_WHITEGLOVE, 'af_sell_whiteglove_startselling'],
};

/** Buttons and banners that lead somewhere. */
export const ctaHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.CTA_HOME_HERO_BANNER](payload, base) {
    const banner = getCta(payload);
    pushHomeEntry('heroBanner', banner, base);
    trackAction(OS_OUTCOME.HOME_HEROBANNER, 'af_campaign_herobanner', {
      af_destination_path: banner.mobileLink,
      af_hero_banner_text: banner.title,
    });
  },

  [ANALYTICS_EVENTS.CTA_HOME_CIRCLE_MENU](payload, base) {
    const entry = getCta(payload);
    // The position becomes part of the outcome's and the event's names: index 2 gives
    // "af_home_circle_menu_3". pushHomeEntry adds its own 1, so it must get the entry with its
    // index unchanged.
    const position = entry.index + 1;
    pushHomeEntry('circleMenu', entry, base);
    trackAction(`${OS_OUTCOME.HOME_MENU_CATEGORY}_${position}`, `af_home_circle_menu_${position}`, {
      af_destination_path: entry.mobileLink,
      af_circle_menu_text: entry.title,
    });
  },

  [ANALYTICS_EVENTS.CTA_HOME_FLOATING_BUTTON](payload, base) {
    const { mobileLink, pageType } = getCta(payload);
    pushButtonClicked('floatingIcon', { pageType, pageName: base, ctaDestination: mobileLink });
    trackAction(OS_OUTCOME.HOME_MENU_FLOATING, 'af_home_float_icon', {
      af_destination_path: mobileLink,
    });
  },

  [ANALYTICS_EVENTS.CTA_SB_PROMO_LINER](payload, base) {
    // The page type comes from the sender and goes to both services, while the page name is fixed
    // to the sell-back page.
    const { pageType } = getCta(payload);
    pushButtonClicked('sbPromoLiner', { pageType, pageName: base + '/sell/sellback' });
    trackAction(OS_OUTCOME.SELL_BACK_PROMO, 'af_sb_promo_liner', { af_page_type: pageType });
  },

  [ANALYTICS_EVENTS.CTA_GAME_PLAY]: campaignButton(
    'gamePlay',
    OS_OUTCOME.GAME_INFO,
    'af_game_playnow',
  ),
  [ANALYTICS_EVENTS.CTA_GAME_START]: campaignButton(
    'gameStart',
    OS_OUTCOME.GAME_START,
    'af_game_start',
  ),
  [ANALYTICS_EVENTS.CTA_CAMPAIGN_SIGNIN]: campaignButton(
    'campaignSignIn',
    OS_OUTCOME.CAMPAIGN_SIGNIN,
    'af_campaign_signin',
  ),
  [ANALYTICS_EVENTS.CTA_CAMPAIGN_SIGNUP]: campaignButton(
    'campaignSignUp',
    OS_OUTCOME.CAMPAIGN_SIGNUP,
    'af_campaign_register',
  ),

  [ANALYTICS_EVENTS.CTA_MKT_STATIC_WEB](payload, base) {
    // This tap goes to the tag manager only; no outcome or attribution event follows.
    const { mobileLink, title } = getCta(payload);
    pushButtonClicked('mktStaticWeb', {
      pageType: ANALYTICS_PAGE.MARKETING.TYPE,
      pageName: base + '/mkt-app',
      ctaDestination: mobileLink,
      ctaTitle: title,
    });
  },

  [ANALYTICS_EVENTS.CTA_SELL_SERVICES](payload, base) {
    // The default keeps the text "undefined" out of the page name: without a link it is just the
    // base.
    const { mobileLink = '', destination } = getCta(payload);
    pushButtonClicked('sellServices', {
      pageType: ANALYTICS_PAGE.SELL.TYPE,
      pageName: base + mobileLink,
      ctaDestination: destination,
    });
    // A destination that isn't in the table gives undefined at run time, whatever the declared
    // type says. The click has already been pushed, so only the outcome and the attribution event
    // are skipped.
    const deed = SELL_DESTINATIONS[destination ?? ''];
    if (deed) {
      trackAction(...deed);
    }
  },
};
