/*
 * Interprets status codes, payments and items of orders for the rest of the order pages. Each
 * status rule is a function over a fixed list of codes, and the label colour is found by asking
 * these rules in turn. The rules about items first flatten boutiques and shipments into one list.
 */
import { getEntries } from '../../core/common/getEntries';
import { Colors } from '../../core/common/styleTokens';
import type { Order, OrderBoutique, OrderPayment } from '../../core/common/types/Order';
import { isPreOrderProduct, isVoucherOnlyBoutique } from '../../core/utils/productRules';

type Status = string | undefined;

/**
 * Builds a rule that matches exactly and minds case. An undefined status fits none of the lists
 * below.
 */
function isOneOf(...codes: Status[]) {
  return (status: Status) => codes.includes(status);
}

function getItems(boutique: OrderBoutique) {
  return getEntries(boutique.Shipments).flatMap((shipment) => getEntries(shipment.Items));
}

/** What the status codes of orders and payments mean. Shoppers see `DisplayStatus`, never a code. */
export const OrderStatusHelper = {
  isPaymentPending: isOneOf('PaymentPending', 'FraudPending', 'PaymentPartiallyTaken'),
  isPaymentPartiallyTaken: isOneOf('PaymentPartiallyTaken'),
  isPaymentFailed: isOneOf('PaymentFailed'),
  isPaymentCancelled: isOneOf('PaymentCancelled'),
  isPaymentTaken: isOneOf('PaymentTaken', 'Shipped', 'Delivered'),
  isPaymentRefunded: isOneOf('RefundApproved'),
  isReturnPending: isOneOf('ReturnPending'),
  isPartiallyDelivered: isOneOf('PartiallyDelivered'),
  isOnDelivery: isOneOf('OnDelivery'),

  /** Red for everything that isn't known to be done or under way. */
  getPaymentStatusLabelColor(status: Status): string {
    // Reached by name, not through `this`, so the method also works when passed on its own, as in
    // `statuses.map(...)`.
    const rules = OrderStatusHelper;
    const done = [rules.isPaymentTaken, rules.isPaymentRefunded, rules.isOnDelivery];
    // "PaymentPartiallyTaken" counts as pending, so an order paid in part is orange, not green.
    const underWay = [rules.isPaymentPending, rules.isReturnPending, rules.isPartiallyDelivered];
    if (done.some((holds) => holds(status))) {
      return Colors.green.color;
    }
    return underWay.some((holds) => holds(status)) ? Colors.orange.color : Colors.red.color;
  },

  isOfflineBankTransferReceived(payment: OrderPayment | undefined): boolean {
    return payment?.PaymentType === 'OfflineBankTransfer' && !!payment.OfflinePaymentReceived;
  },

  hasValidPaymentInstruction(order: Order): boolean {
    // Checks merely that there is some text; whether it can be parsed is left to the reader of the
    // remarks.
    const remarks = order.PaymentInstructions?.Remarks;
    return typeof remarks === 'string' && remarks !== '';
  },

  /** Also true without any item: there is nothing to ship. */
  isGiftVoucherOnly(boutiques: OrderBoutique[] | undefined): boolean {
    // All boutiques are judged as one list, so a single other item anywhere makes the answer
    // false.
    return isVoucherOnlyBoutique(getEntries(boutiques).flatMap(getItems));
  },

  isContainPreOrderProduct(boutique: OrderBoutique): boolean {
    // Group C is tested first and is enough, even for a pre-owned item that `isPreOrderProduct`
    // would turn down.
    return getItems(boutique).some((item) => item.ProductGroup === 'C' || isPreOrderProduct(item));
  },
};
