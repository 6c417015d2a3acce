/*
 * Reports what shoppers do with one product: viewing, adding to or removing from the bag or the
 * favourites, and sharing. Handlers build a product record and push it to the tag manager at once.
 * Viewing, adding to the bag, removing from it and adding a favourite then read the currency from
 * the device, and what needs it follows in a later step. That step reuses the record built at the
 * start, so a failed read loses the later events but not the first push.
 */
import { ProductDetailMode } from '../common/ProductDetailMode';
import type { BasketItem } from '../common/types/Basket';
import type { Product } from '../common/types/Product';
import type { Profile } from '../common/types/Profile';
import { AnalyticsDataHelper } from './AnalyticsDataHelper';
import type { AnalyticsHandlers } from './AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsPayload } from './analyticsEvents';
import { Gtm, type EventRecord } from './Gtm';
import { need } from './need';
import { OS_OUTCOME } from './osOutcome';
import {
  afterCurrency,
  getBagSkus,
  pushEcommerceEvent,
  pushPageView,
  pushToGtm,
  trackAction,
} from './outputs';
import type { ProductRecord } from './productRecord';

function pushProductEvent(
  name: string,
  product: ProductRecord,
  payload: AnalyticsPayload,
  currency: string,
): void {
  // The bag is read from the payload when this runs, which for its callers is after the currency
  // has arrived.
  const cart_productSkus = getBagSkus(payload.cart);
  pushEcommerceEvent(name, { product }, { cart_productSkus }, currency);
}

/** In the sell-back catalogue "/sg/some-bag-123" is reported as "/sg/sell/some-bag-123". */
function getProductPageName(url: string, payload: AnalyticsPayload): string {
  if (payload.screenMode !== ProductDetailMode.PD_MODE_SB_CATALOG) {
    return url;
  }
  const profile = (payload.profile as { data?: Profile | null } | null | undefined)?.data;
  // The country decides the shop part and the locale stands in when there is none. A country of
  // "sg" gives "/sg/", whose 4 characters mark where "sell/" is inserted.
  const shop = `/${profile?.CountryIsoCode || profile?.Locale}/`;
  return url.toLowerCase().includes(shop)
    ? url.slice(0, shop.length) + 'sell/' + url.slice(shop.length)
    : url;
}

/**
 * A full product and a bag line are both handed over as `cart`, so that the record takes the form
 * of a bag line, with a quantity when the source has one.
 */
function buildBagLineRecord(payload: AnalyticsPayload): ProductRecord {
  const line = need(payload.product) as Product | BasketItem;
  return need(AnalyticsDataHelper.getProductObject({ cart: line }));
}

/**
 * Records of bag lines and favourites carry no English category, so their own category is used for
 * them. An empty English category is not replaced, because the fallback applies to null and
 * undefined.
 */
function buildAttribution(record: ProductRecord, currency: string): EventRecord {
  return {
    af_price: record.price,
    af_content_type: record.categoryEn ?? record.category,
    af_content_id: record.id,
    af_currency: currency,
    af_content: record.name,
  };
}

/** What shoppers do with one product. */
export const productHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.PRODUCT_DETAIL](payload) {
    const product = need(payload.product) as Product;
    const record = need(AnalyticsDataHelper.getProductObject({ product }));
    const pageName = getProductPageName(product.Url ?? '', payload);
    // Pushed before the currency is read, since the page view doesn't need it.
    pushPageView('product', pageName, { product: record });

    afterCurrency((currency) => {
      pushProductEvent(Gtm.kFIRConstant.kFIREventViewItem, record, payload, currency);
      // The spread must come first: the English category then replaces the one with the fallback,
      // even when it is undefined.
      const attribution = {
        ...buildAttribution(record, currency),
        af_content_type: record.categoryEn,
      };
      const { PD_MODE_PDP, PD_MODE_VOUCHER } = ProductDetailMode;
      // Any mode other than these two, a missing one included, is reported as the sell catalogue,
      // and there the price is the sell-back price instead of the selling price.
      if (payload.screenMode === PD_MODE_PDP || payload.screenMode === PD_MODE_VOUCHER) {
        trackAction(OS_OUTCOME.PRODUCT_DETAIL, 'af_content_view', attribution);
      } else {
        trackAction(OS_OUTCOME.PRODUCT_DETAIL_CATALOG, 'af_sellcatalog_pdp', {
          ...attribution,
          af_price: record.sellbackCatalogPrice,
        });
      }
    });
  },

  [ANALYTICS_EVENTS.ADD_CART](payload) {
    const record = buildBagLineRecord(payload);
    pushToGtm({ event: 'addToCart', product: record });
    afterCurrency((currency) => {
      pushProductEvent(Gtm.kFIRConstant.kFIREventAddToCart, record, payload, currency);
      trackAction(OS_OUTCOME.PRODUCT_ADDTO_CART, 'af_add_to_cart', {
        ...buildAttribution(record, currency),
        af_quantity: record.quantity,
      });
    });
  },

  [ANALYTICS_EVENTS.REMOVE_CART](payload) {
    const record = buildBagLineRecord(payload);
    pushToGtm({ event: 'removeFromCart', product: record });
    // Removing from the bag is reported to the tag manager and the SDK; it has no outcome and no
    // attribution event.
    afterCurrency((currency) =>
      pushProductEvent(Gtm.kFIRConstant.kFIREventRemoveFromCart, record, payload, currency),
    );
  },

  [ANALYTICS_EVENTS.ADD_WISHLIST]({ wishlist }) {
    // Adding needs its product: without a favourite this throws before anything is pushed, in
    // contrast to the removal below.
    const record = need(AnalyticsDataHelper.getProductObject({ wishlist }));
    pushToGtm({ event: 'addToFav', product: record });
    afterCurrency((currency) =>
      trackAction(
        OS_OUTCOME.PRODUCT_ADDTO_WISHLIST,
        'af_add_to_wishlist',
        buildAttribution(record, currency),
      ),
    );
  },

  /** The favourite may be gone from the list already; the removal is reported all the same. */
  [ANALYTICS_EVENTS.REMOVE_WISHLIST]({ wishlist }) {
    const product = AnalyticsDataHelper.getProductObject({ wishlist });
    pushToGtm({ event: 'removeFromFav', product });
  },

  [ANALYTICS_EVENTS.PRODUCT_DETAIL_SHARE](payload) {
    const url = (need(payload.product) as Product).Url;
    // When the sender names no channel, the system's share sheet is assumed. No price is reported,
    // so nothing here waits for the currency.
    const channel = payload.extraProps ?? 'sharesheet';
    pushToGtm({ event: 'shareProduct', product: { url }, channel });
    trackAction(OS_OUTCOME.PRODUCT_SHARE, 'af_share', { af_description: url });
  },
};
