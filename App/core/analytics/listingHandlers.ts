/*
 * Reports pages and lists with several products: listings, boutiques, designers, events, searches,
 * and products that came into view or were tapped. The page handlers read the payload, push a page
 * view with the first three product ids, and for listings and searches also tell the push and
 * attribution services. The two list handlers are made by a shared factory and first read the
 * saved bag from the device, so their event goes out after the handler has returned.
 */
import { DeviceStore } from '../platform/DeviceStore';
import { AnalyticsDataHelper } from './AnalyticsDataHelper';
import type { AnalyticsHandler, AnalyticsHandlers } from './AnalyticsManager';
import {
  ANALYTICS_EVENTS,
  type AnalyticsCart,
  type AnalyticsPayload,
  type AnalyticsProductList,
  type AnalyticsResults,
} from './analyticsEvents';
import { AppsFlyer } from './AppsFlyer';
import { Gtm } from './Gtm';
import { need } from './need';
import { OS } from './OS';
import { OS_OUTCOME } from './osOutcome';
import {
  afterReading,
  getBagSkus,
  getListingPageInfo,
  pushEcommerceEvent,
  pushPageView,
} from './outputs';

/** Shorter search texts are still being typed. */
const MIN_KEYWORD_LENGTH = 3;

/**
 * The first three ids travel as one comma-joined text. Without results the text is empty, but the
 * field is still present in the page view.
 */
function getFirstProducts(payload: AnalyticsPayload): { first3_product_id: string } {
  const results = payload.product as AnalyticsResults | undefined;
  return { first3_product_id: AnalyticsDataHelper.getFirst3Products(results) };
}

/** The bag's saved copy also keeps the currency in which it was filled. */
type SavedBag = AnalyticsCart['data'] & { currency?: string };

/** Products of a list that came into view or were tapped; `getTitle` reads the list's title. */
function reportProductList(
  eventName: string,
  getTitle: (payload: AnalyticsPayload) => unknown,
): AnalyticsHandler {
  return (payload) => {
    // The product list is checked before the device is read, so a missing one fails at once, in
    // the handler's own call. Errors in the step below come later and go to the fault report
    // instead.
    const { productList } = need(payload.product) as AnalyticsProductList;
    afterReading(DeviceStore.loadCart(), (saved) => {
      // Nothing may be saved yet. The SKUs are then an empty text and the currency falls back to
      // the default of pushEcommerceEvent, so the event is still sent.
      const bag = saved as SavedBag | null | undefined;
      pushEcommerceEvent(
        eventName,
        { productList },
        {
          [Gtm.kFIRConstant.kFIRParameterItemList]: getTitle(payload),
          cart_productSkus: getBagSkus({ data: bag }),
        },
        bag?.currency,
      );
    });
  };
}

/** Pages and lists that show several products. */
export const listingHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.PRODUCT_LISTING](payload, base) {
    // Listings outside the known paths give no page info and are skipped for all three services.
    // The path "/men" gives the type "men" and the base followed by "/men" as the name.
    const page = getListingPageInfo(need(payload.fetchOptions), base);
    if (!page) {
      return;
    }
    const results = payload.product as AnalyticsResults | undefined;
    // The page view takes the first three ids as text, while the attribution event below takes the
    // ids of the whole page as a list.
    pushPageView(page.pageType, page.pageName, getFirstProducts(payload));
    OS.trackOutcome(OS_OUTCOME.PRODUCT_LIST_VIEW);
    AppsFlyer.trackEvent('af_list_view', {
      af_content_list: page.pageName,
      af_content_type: page.pageType,
      af_content_id: AnalyticsDataHelper.getFirst3Products(results, true).arr_product_id,
    });
  },

  [ANALYTICS_EVENTS.BOUTIQUE_DETAIL](payload) {
    // A missing address becomes an empty page name, but a missing summary ends the event.
    const { Id, Name, Url = '' } = need(payload.boutiqueSummary);
    const merchant = { id: Id, name: Name };
    pushPageView('boutique', Url, { merchant, ...getFirstProducts(payload) });
  },

  [ANALYTICS_EVENTS.DESIGNER](payload, base) {
    // The slash is added here, so a brandUrl of "some-brand" is reported as the base followed by
    // "/some-brand".
    pushPageView('brand', `${base}/${need(payload.brandUrl)}`, getFirstProducts(payload));
  },

  [ANALYTICS_EVENTS.EVENT_DETAIL](payload) {
    const { Id, Title, Url = '', StartsAt, EndsAt } = need(payload.event);
    const cvnEvent = {
      id: Id,
      name: Title,
      startDate: AnalyticsDataHelper.formatAnalyticsDateString(StartsAt),
      startTime: AnalyticsDataHelper.formatAnalyticsTimeString(StartsAt),
      endDate: AnalyticsDataHelper.formatAnalyticsDateString(EndsAt),
      endTime: AnalyticsDataHelper.formatAnalyticsTimeString(EndsAt),
    };
    pushPageView('event', Url, { cvnEvent, ...getFirstProducts(payload) });
  },

  [ANALYTICS_EVENTS.SEARCH_DONE](payload, base) {
    const searchKeyword = need(payload.searchKeyword);
    // An empty keyword is not null, so it passes the check above and is stopped here. "ab" is not
    // reported, "abc" is.
    if (searchKeyword.length < MIN_KEYWORD_LENGTH) {
      return;
    }
    // The path goes between base and "/search": with "/men" the name ends in "/men/search", and
    // without a path just in "/search".
    const { path = '' } = (payload.extraProps ?? {}) as { path?: string };
    const pageName = `${base}${path}/search`;
    pushPageView('search', pageName, { searchKeyword, ...getFirstProducts(payload) });
    OS.trackOutcome(OS_OUTCOME.PRODUCT_SEARCH);
    AppsFlyer.trackEvent('af_search', { af_search_string: searchKeyword });
  },

  [ANALYTICS_EVENTS.PRODUCT_IMPRESSION]: reportProductList(
    Gtm.kFIRConstant.kFIREventViewSearchResults,
    (payload) => payload.extraProps,
  ),

  [ANALYTICS_EVENTS.PRODUCT_SELECTION]: reportProductList(
    Gtm.kFIRConstant.kFIREventSelectContent,
    (payload) => (payload.extraProps as { title?: string } | undefined)?.title,
  ),
};
