/*
 * Turns stored orders into the answers that the clients read, as a short summary or in full. Both
 * ways first convert the amounts into the shop's money, then build the lines; the full answer also
 * groups the lines by boutique, with one shipment for each. A line's status, its right of return
 * and its parcel all follow from the order's status together with the boutique that sends it.
 * Lay-by schedules are worked out here as well, and payInstalment is the one function that changes
 * a stored order.
 */
import type {
  Order as OrderAnswer,
  OrderBoutique,
  OrderLineItem,
  OrderSummary,
  Shipment,
} from '../../App/core/common/types/Order';
import type { Site } from '../site';
import type { Account, Order, OrderLine, OrderStatus } from '../state';
import { buildAddress } from './addressView';
import { findDenomination } from './basketView';
import { convertBalance, SHOPS, type Shop } from './countries';
import { getBoutiqueId, getMerchantOrderId, VOUCHER_BOUTIQUE } from './merchantOrders';
import { getDeliveryTime, getReturnEnd } from './orderTimes';
import { LAYBY_PAYMENTS } from './paymentGroups';
import { FULL_PRICE_DAYS, getDelivery } from './productPromises';
import { buildProductImage } from './productRows';
import { getProduct, type Product } from './products';
import { findSaleOf } from './sellBackView';
import { DAY, writeDay } from './time';
import { buildVoucherImage } from './vouchers';

/**
 * The Record type demands a text for every OrderStatus, so a new status doesn't compile until it
 * has one.
 */
const STATUS_TEXTS: Record<OrderStatus, string> = {
  PaymentTaken: 'Payment received',
  PaymentPending: 'Awaiting payment',
  PaymentFailed: 'Payment failed',
  PaymentCancelled: 'Cancelled',
  PaymentPartiallyTaken: 'Paid in part',
  FraudPending: 'Being checked',
  Shipped: 'Shipped',
  OnDelivery: 'On its way',
  PartiallyDelivered: 'Partly delivered',
  Delivered: 'Delivered',
  ReturnPending: 'Return requested',
  RefundApproved: 'Refunded',
};

/**
 * For these buildOrder shows 0 earned credits, whatever amount the order has stored.
 */
const EARNING_NOTHING: OrderStatus[] = ['PaymentFailed', 'PaymentCancelled', 'RefundApproved'];

function formatTime(time: number): string {
  return new Date(time).toISOString();
}

/** Each boutique sends one parcel. Of an order that is partly delivered, the first has arrived. */
export function getParcelStatus(order: Order, boutiqueId: number) {
  // Shipped and OnDelivery mean the same for a parcel. A requested or finished return still counts
  // as delivered, since the pieces did arrive.
  switch (order.status) {
    case 'Shipped':
    case 'OnDelivery':
      return 'OnDelivery';
    case 'PartiallyDelivered':
      // "First" means the boutique of the order's first line, so the sequence of the lines decides
      // which parcel has arrived.
      return boutiqueId === getBoutiqueId(order.lines[0]!) ? 'Delivered' : 'PendingShipment';
    case 'Delivered':
    case 'ReturnPending':
    case 'RefundApproved':
      return 'Delivered';
    // All payment states end here, failed and cancelled ones included: nothing has been sent.
    default:
      return 'PendingShipment';
  }
}

/**
 * Gift cards have no product and so can't be returned, nor can clearance pieces or lines already
 * returned or sold back. The parcel must have arrived, and the window closes 17 days after the
 * order: 3 for delivery and 14 for returning. The line may be one of the copies that convertOrder
 * makes, so match it by its id and not by identity.
 */
export function canReturn(account: Account, order: Order, line: OrderLine): boolean {
  const product = getProduct(line.productId);
  return (
    product != null &&
    !product.isClearance &&
    !line.returnId &&
    !findSaleOf(account, line) &&
    getParcelStatus(order, product.boutique.id) === 'Delivered' &&
    Date.now() < getReturnEnd(order)
  );
}

/** An order keeps the money that it was paid in; other shops show it in their own. */
export function convertOrder(order: Order, { country }: Shop): Order {
  // Both rates share one base, so their quotient leads from the order's money to the shop's. With
  // rates of 3 here and 1.5 there, 100 becomes 200. The order's locale must be a key of SHOPS.
  const rate = country.rate / SHOPS.get(order.locale)!.country.rate;
  // Each amount is rounded by itself, so converted parts needn't add up to the converted total: at
  // a rate of 0.5, two lines of 101 become 51 each, but their total of 202 becomes 101.
  const convert = (amount: number) => Math.round(amount * rate);
  // A new object, so the stored order keeps its amounts. The copy also keeps the order's locale,
  // which means that converting it a second time would apply the rate twice.
  return {
    ...order,
    itemTotal: convert(order.itemTotal),
    shippingTotal: convert(order.shippingTotal),
    guaranteeTotal: convert(order.guaranteeTotal),
    earnedCredits: convert(order.earnedCredits),
    creditsUsed: convert(order.creditsUsed),
    grandTotal: convert(order.grandTotal),
    discounts: order.discounts.map((one) => ({ ...one, Amount: convert(one.Amount) })),
    lines: order.lines.map((line) => ({
      ...line,
      listAmount: convert(line.listAmount),
      saleAmount: convert(line.saleAmount),
      discount: convert(line.discount),
      creditsUsed: convert(line.creditsUsed),
    })),
  };
}

/**
 * Gives the sell-back offer of a line: the full credit at first, then nine tenths of it once
 * FULL_PRICE_DAYS have passed since the order. A price of 1000 becomes 900 before it is converted
 * to the shop's money. Guarantee and credit both end 365 days after the order.
 */
function buildSellBackInfo(account: Account, order: Order, line: OrderLine, site: Site) {
  const product = getProduct(line.productId);
  const { buysBack } = site.shop.country;
  // No offer without a product, in countries that don't buy back, or at a price of 0. The whole
  // order must be Delivered; a partly delivered one has no offers yet.
  if (!product || !buysBack || product.sellBackPrice === 0 || order.status !== 'Delivered') {
    return null;
  }
  // A piece already sold back keeps its offer, now with the sale's id and marked as no longer
  // sellable, so that the page can lead to the sale.
  const sale = findSaleOf(account, line);
  return {
    CanBeSoldBack: !sale && !line.returnId,
    ...(sale && { Id: sale.id }),
    SellbackId: line.id,
    CreditAmount: convertBalance(product.sellBackPrice, site.shop),
    NextCreditActiveDate: writeDay(order.createdAt + FULL_PRICE_DAYS * DAY),
    NextCreditAmount: convertBalance(product.sellBackPrice * 0.9, site.shop),
    SellbackGuaranteeExpiresOn: formatTime(order.createdAt + 365 * DAY),
    CreditExpiryDate: formatTime(order.createdAt + 365 * DAY),
  };
}

function describe(line: OrderLine, product: Product | undefined, site: Site) {
  const denomination = findDenomination(line.productId);
  // A product goes before a gift card. An id that is neither gets empty texts instead of an error,
  // so an old order can still be shown.
  if (product || !denomination) {
    return {
      Title: product?.title ?? '',
      Designer: { Name: product?.designer.name ?? '' },
      ImageUrl: product ? buildProductImage(product, site.origin) : '',
      Category: { Parent: { UrlName: product?.category.slug ?? '' } },
    };
  }
  return {
    Title: 'Corvane E-Gift Card',
    Designer: { Name: 'Corvane' },
    ImageUrl: buildVoucherImage(denomination, site),
    Category: { Parent: { UrlName: 'gift-vouchers' } },
  };
}

/**
 * Expects an order that convertOrder has already converted, and passes its amounts on as they are.
 * A discounted line borrows the details of the order's first discount but carries its own amount.
 */
export function buildOrderLine(
  account: Account,
  order: Order,
  line: OrderLine,
  site: Site,
): OrderLineItem {
  const product = getProduct(line.productId);
  const hasArrived = getParcelStatus(order, getBoutiqueId(line)) === 'Delivered';
  const ownStatus = hasArrived ? 'Delivered' : 'PaymentTaken';
  // Only a partly delivered order lets its lines differ: those of the arrived parcel say
  // "Delivered", the others "Payment received". In all other cases the line repeats the order's
  // status.
  const status = order.status === 'PartiallyDelivered' ? ownStatus : order.status;
  return {
    Id: line.id,
    ProductId: line.productId,
    VariantId: line.variantId,
    MerchantProductId: `CV-${getBoutiqueId(line)}-${line.productId}`,
    ...describe(line, product, site),
    Quantity: line.quantity,
    Variant: product?.variants.find(({ id }) => id === line.variantId)?.size ?? '',
    ListAmount: line.listAmount,
    SaleAmount: line.saleAmount,
    SaleAmountExcludingCredits: line.saleAmount,
    Discounts: line.discount > 0 ? [{ ...order.discounts[0], Amount: line.discount }] : [],
    DiscountTotal: line.discount,
    ...(line.creditsUsed > 0 && { CreditsApplied: line.creditsUsed }),
    IsVoucherItem: line.vouchers != null,
    IsPreOwned: product?.isPreOwned ?? false,
    StockClassification: product?.isPreOrder ? 'preorder' : 'Normal',
    ProductGroup: product?.isPreOrder ? 'C' : 'A',
    Status: status,
    DisplayStatus: STATUS_TEXTS[status],
    Returnable: canReturn(account, order, line),
    BuyerProtectionEndDate: formatTime(getReturnEnd(order)),
    ReturnInfo: line.returnId ? { ReturnId: line.returnId } : null,
    SellbackInfo: buildSellBackInfo(account, order, line, site),
  };
}

function buildShipment(
  account: Account,
  order: Order,
  boutiqueId: number,
  lines: OrderLine[],
  site: Site,
): Shipment {
  const status = getParcelStatus(order, boutiqueId);
  const isSent = status !== 'PendingShipment';
  const isVoucher = boutiqueId === VOUCHER_BOUTIQUE;
  // Lines without a product, such as gift cards, drop out here, so they add no delivery days.
  const products = lines.flatMap(({ productId }) => getProduct(productId) ?? []);
  // The slowest piece sets the time for the whole parcel. The 0 matters when there are no
  // products, because Math.max of nothing is -Infinity.
  const days = Math.max(0, ...products.map((product) => getDelivery(product).days));
  // Gift cards count as delivered from the start and are never tracked. The estimate is at least a
  // day from now: an order placed ten days ago with five days of delivery says tomorrow, not a day
  // gone by. The tracking number leaves out the first two characters of the order's id.
  return {
    ShipmentId: `${order.id}-${boutiqueId}-1`,
    MerchantOrderId: getMerchantOrderId(order, boutiqueId),
    Status: isVoucher ? 'Delivered' : status,
    CanReturnItems: lines.some((line) => canReturn(account, order, line)),
    CanTrackShipment: !isVoucher && isSent,
    IsVoucherShipment: isVoucher,
    ...(status === 'Delivered' && { DeliveredOn: formatTime(getDeliveryTime(order)) }),
    EstimatedDelivery: writeDay(Math.max(order.createdAt + days * DAY, Date.now() + DAY)),
    Courier: 'Swift Courier',
    TrackingId: isSent ? `SW${order.id.slice(2)}${boutiqueId}` : '',
    Items: lines.map((line) => buildOrderLine(account, order, line, site)),
  };
}

function buildOrderBoutiques(account: Account, order: Order, site: Site): OrderBoutique[] {
  // A Set keeps the sequence of insertion, so boutiques appear in the order of their first lines.
  const ids = [...new Set(order.lines.map(getBoutiqueId))];
  return ids.map((boutiqueId) => {
    const lines = order.lines.filter((line) => getBoutiqueId(line) === boutiqueId);
    // Each id comes from a line, so there is a first one. Without a product the boutique is
    // undefined, and the fallbacks below present the shop itself as the sender.
    const boutique = getProduct(lines[0]!.productId)?.boutique;
    const delivery = order.deliveries.find((entry) => entry.boutiqueId === boutiqueId);
    return {
      Id: getMerchantOrderId(order, boutiqueId),
      BoutiqueId: boutiqueId,
      BoutiqueName: boutique?.name ?? 'Corvane',
      IsMessagingEnabled: boutique?.isMessagingEnabled ?? false,
      DeliveryTime: delivery?.time ?? '',
      DeliveryInstructions: delivery?.instructions ?? '',
      Shipments: [buildShipment(account, order, boutiqueId, lines, site)],
    };
  });
}

/** How to pay by bank transfer; the clients read it as JSON text. */
export function buildPaymentInstructions(order: Order) {
  // This is the method's type as the payment groups define it, not the type of its group, which is
  // "BankTransfer".
  if (order.payment.type !== 'OfflineBankTransfer') {
    return null;
  }
  return {
    Remarks: JSON.stringify({
      DisplayInfo: {
        Instructions: `Please transfer the amount with ${order.id} as reference.`,
        BankTransferInfo: {
          Title: 'Corvane Pte Ltd',
          BankName: 'Merlion Bank',
          AccountNo: '012-345678-9',
        },
        Expiry: 'We keep your pieces for 48 hours.',
      },
    }),
  };
}

/** The last one takes what the rounding of the others has left. */
function getInstalment({ grandTotal }: Order, index: number): number {
  // A total of 1000 gives 333, 333 and 334; one of 200 gives 67, 67 and 66. The sum is always
  // exactly the total.
  const share = Math.round(grandTotal / LAYBY_PAYMENTS);
  return index < LAYBY_PAYMENTS - 1 ? share : grandTotal - share * (LAYBY_PAYMENTS - 1);
}

/** What the shopper pays next. */
export function getAmountDue(order: Order): number {
  // The number of instalments paid is also the index of the next one, as they count from 0. After
  // two payments, index 2 asks for the last.
  return order.payment.type === 'layby'
    ? getInstalment(order, order.instalmentsPaid ?? 0)
    : order.grandTotal;
}

function buildInstalments(order: Order): OrderAnswer['LaybyPayments'] {
  // Only a lay-by order carries this count; 0 is a valid value, hence the test for null instead of
  // falsiness.
  if (order.instalmentsPaid == null) {
    return [];
  }
  // Due on the day of the order, after 30 days and after 60. With one paid, the statuses read
  // Paid, New, OnHold.
  return Array.from({ length: LAYBY_PAYMENTS }, (_, index) => {
    const isPaid = index < order.instalmentsPaid!;
    const isNext = index === order.instalmentsPaid;
    const dueAt = order.createdAt + index * 30 * DAY;
    return {
      Amount: { Amount: getInstalment(order, index) },
      Status: isPaid ? 'Paid' : isNext ? 'New' : 'OnHold',
      // Some pay before they have to.
      ...(isPaid && { PaidAt: formatTime(Math.min(dueAt, Date.now())) }),
      PaymentDueAt: formatTime(dueAt),
    };
  });
}

/** Once only: its page may have stood open while another device paid the same instalment. */
export function payInstalment(order: Order, paidBefore = order.instalmentsPaid) {
  // The caller passes the count that its page showed. If two pages both saw 1, the first payment
  // makes it 2, and the second finds 1 against 2 and does nothing. An order without a count leaves
  // here too. Pass the stored order, since a change to a converted copy would be lost.
  if (paidBefore === undefined || paidBefore !== order.instalmentsPaid) {
    return;
  }
  order.instalmentsPaid = paidBefore + 1;
  // The last instalment moves the order on to PaymentTaken, like one paid in full.
  if (order.instalmentsPaid === LAYBY_PAYMENTS) {
    order.status = 'PaymentTaken';
  }
}

export function buildOrderSummary(account: Account, paid: Order, site: Site): OrderSummary {
  const order = convertOrder(paid, site.shop);
  return {
    Id: order.id,
    CreatedAt: formatTime(order.createdAt),
    OrderTotal: order.grandTotal,
    Status: order.status,
    DisplayStatus: STATUS_TEXTS[order.status],
    Items: order.lines.map((line) => buildOrderLine(account, order, line, site)),
  };
}

export function buildOrder(account: Account, paid: Order, site: Site): OrderAnswer {
  // From here on only the converted order is used, so the lines, instalments and totals are in one
  // currency.
  const order = convertOrder(paid, site.shop);
  const { payment, transfer } = order;
  // A bank transfer counts as processed once the shopper has given its details, but as received
  // only when the order has left PaymentPending.
  return {
    Id: order.id,
    CreatedAt: formatTime(order.createdAt),
    Status: order.status,
    DisplayStatus: STATUS_TEXTS[order.status],
    ItemCount: order.lines.reduce((sum, { quantity }) => sum + quantity, 0),
    GrandTotal: order.grandTotal,
    ItemTotal: order.itemTotal,
    ShippingTotal: order.shippingTotal,
    SellbackInsuranceTotal: order.guaranteeTotal,
    InsuranceTotal: 0,
    Credits: { Total: order.creditsUsed },
    EarnedCreditsTotal: EARNING_NOTHING.includes(order.status) ? 0 : order.earnedCredits,
    Discounts: order.discounts,
    ...(order.shippingAddress && { ShippingAddress: buildAddress(order.shippingAddress) }),
    ...(order.billingAddress && { BillingAddress: buildAddress(order.billingAddress) }),
    PhoneNumber: order.phone,
    Payments: [
      {
        PaymentType: payment.type,
        Description: payment.description,
        ...(payment.tenure && { TenurePlan: payment.tenure }),
        BankReferenceNumber: transfer?.reference ?? '',
        PayerInitial: transfer?.initial ?? '',
        OfflinePaymentReceived: order.status !== 'PaymentPending',
        OfflinePaymentProcessed: transfer != null || order.status !== 'PaymentPending',
      },
    ],
    PaymentInstructions: buildPaymentInstructions(order),
    LaybyPayments: buildInstalments(order),
    Boutiques: buildOrderBoutiques(account, order, site),
  };
}
