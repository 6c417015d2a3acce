/*
 * Reports the way from the bag to the paid order. Each handler flattens the bag with
 * AnalyticsDataHelper and pushes the page view first; what needs a currency follows inside
 * afterCurrency. The three steps before the confirmation share one factory and differ only in
 * number, path and deed. The finished order adds revenue, spent credit and the time since the
 * bag's stored timestamp.
 */
import { DeviceStore, DeviceStoreKey } from '../platform/DeviceStore';
import { AnalyticsDataHelper } from './AnalyticsDataHelper';
import type { AnalyticsHandler, AnalyticsHandlers } from './AnalyticsManager';
import { ANALYTICS_EVENTS } from './analyticsEvents';
import { AppsFlyer } from './AppsFlyer';
import { Gtm, type EventRecord } from './Gtm';
import type { ListRecord } from './listRecord';
import { need } from './need';
import { OS } from './OS';
import { OS_OUTCOME } from './osOutcome';
import {
  afterCurrency,
  afterReading,
  getBagSkus,
  pushEcommerceEvent,
  pushPageView,
  trackAction,
} from './outputs';

/**
 * Reads the `arr_` lists, so the record must come from getListProduct with `true` as its second
 * argument; for an empty record these fields are undefined.
 */
function buildAttribution(list: ListRecord, currency: string): EventRecord {
  return {
    af_price: list.arr_product_price,
    af_content_type: list.arr_product_category,
    af_content_id: list.arr_product_id,
    af_content: list.arr_product_name,
    af_quantity: list.arr_product_qty,
    af_currency: currency,
  };
}

interface CheckoutStep {
  number: number;
  path: string;
  /** Outcome and attribution event; such steps also push the bag's lines one by one. */
  deed?: [outcome: string, attributionEvent: string];
}

/**
 * Builds the handler once, when the table is created; the bag and the base page name arrive with
 * each event. Step 1 under "/sg" is reported as "/sg/checkout".
 */
function reportCheckoutStep({ number, path, deed }: CheckoutStep): AnalyticsHandler {
  return ({ cart }, base) => {
    // The lists are asked for only when there is a deed, as buildAttribution is what needs them.
    const list = AnalyticsDataHelper.getListProduct({ cart }, Boolean(deed));
    pushPageView('', base + path, { list });
    afterCurrency((currency) => {
      const names = Gtm.kFIRConstant;
      pushEcommerceEvent(
        names.kFIREventBeginCheckout,
        { cart: need(cart) },
        { [names.kFIRParameterCheckoutStep]: number, cart_productSkus: getBagSkus(cart) },
        currency,
      );
      // The pair fills trackAction's first two parameters, and the attribution record becomes the
      // third.
      if (deed) {
        trackAction(...deed, buildAttribution(list, currency));
      }
    });
  };
}

/** The way from the bag to the confirmed order. */
export const checkoutHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.CART]({ cart }, base) {
    // Only an exact 0 counts as empty here. With an unknown count the bag is still walked, which
    // gives an empty record if it has no boutiques.
    const isEmpty = cart?.data?.ItemCount === 0;
    const list = isEmpty ? {} : AnalyticsDataHelper.getListProduct({ cart });
    pushPageView('', base + '/cart', { list });
  },

  [ANALYTICS_EVENTS.CHECKOUT]: reportCheckoutStep({
    number: 1,
    path: '/checkout',
    deed: [OS_OUTCOME.CHECKOUT, 'af_initiated_checkout'],
  }),

  [ANALYTICS_EVENTS.PAYMENT_INFO]: reportCheckoutStep({
    number: 2,
    path: '/checkout/payment_info',
  }),

  [ANALYTICS_EVENTS.REVIEW_ORDER]: reportCheckoutStep({
    number: 3,
    path: '/checkout/review',
    deed: [OS_OUTCOME.CHECKOUT_ADD_PAYMENT, 'af_add_payment_info'],
  }),

  [ANALYTICS_EVENTS.ORDER_COMPLETE]({ cart, paymentResult }, base) {
    // Here an unknown count means no items, unlike on the bag page.
    const hasItems = (cart?.data?.ItemCount ?? 0) > 0;
    const list = hasItems ? AnalyticsDataHelper.getListProduct({ cart }, true) : {};
    const order = AnalyticsDataHelper.setOrderObject(paymentResult);
    pushPageView('', base + '/checkout/thankyou', { order, list });

    afterCurrency((currency) => {
      // Only the e-commerce event needs the stored timestamp, so the calls after this block don't
      // sit inside its callback.
      afterReading(DeviceStore.getTimestamp(DeviceStoreKey.ShoppingCartTimestamp), (bagSeenAt) => {
        // Milliseconds since the stored moment: 61000 now and 1000 stored give 60000. Without a
        // stored moment the duration is 0.
        const duration = bagSeenAt ? Date.now() - Number(bagSeenAt) : 0;
        pushEcommerceEvent(
          Gtm.kFIRConstant.kFIREventEcommercePurchase,
          { cart: need(cart), paymentResult },
          AnalyticsDataHelper.setEnhancedEcommerceOrder({ order, list, duration }),
          currency,
        );
      });

      // Built once because the credit event below repeats the whole purchase and adds its own
      // amount.
      const purchase = {
        // Revenue is reported in one currency, whichever the order was paid in.
        ...buildAttribution(list, 'SGD'),
        af_order_id: order.id,
        af_revenue: order.sgdValue,
        af_receipt_id: order.id,
      };
      // Without a payment result `sgdValue` is undefined, and OS.trackOutcome then sends the
      // outcome without a value.
      OS.trackOutcome(OS_OUTCOME.CHECKOUT_FINALIZE, order.sgdValue);
      AppsFlyer.trackEvent('af_purchase', purchase);
      // False for an empty order record too, since undefined is never greater than 0.
      if (order.credit > 0) {
        trackAction(OS_OUTCOME.CHECKOUT_USE_CREDIT, 'af_spent_credits', {
          ...purchase,
          af_credit: order.credit,
        });
      }
    });
  },
};
