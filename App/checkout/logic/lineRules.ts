import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { isSameId } from '../../core/common/isSameId';
import type { BasketItem, Discount, LineItem } from '../../core/common/types/Basket';
import type { OrderLineItem, Shipment } from '../../core/common/types/Order';
import { isPreOrderProduct } from '../../core/utils/productRules';

/** A line of the bag or the checkout under the names that order lines use. */
export function buildOrderLine(line: BasketItem): Omit<OrderLineItem, 'Tracking'> {
  const variant = getEntries(line.Variants).find(({ VariantId }) =>
    isSameId(VariantId, line.VariantId),
  );
  return {
    ...line,
    Title: line.ProductTitle,
    Quantity: line.QuantityInBasket,
    Variant: getText(variant?.Description),
    ListAmount: line.Price,
    SaleAmount: line.PayablePrice,
  };
}

/** Pre-orders arrive later than the rest, so they stand apart, with an estimate of their own. */
export function splitPreOrders(lines: BasketItem[]) {
  return {
    ordinary: lines.filter((line) => !isPreOrderProduct(line)),
    preOrders: lines.filter(isPreOrderProduct),
  };
}

export function getDesignerName({ Designer }: Pick<LineItem, 'Designer'>): string {
  return getText(typeof Designer === 'object' ? Designer?.Name : Designer);
}

export function isOnSale({ ListAmount, SaleAmount }: OrderLineItem): boolean {
  return Boolean(ListAmount && SaleAmount) && ListAmount !== SaleAmount;
}

export function getDiscountName(discount: Discount | string): string {
  return typeof discount === 'string'
    ? discount
    : (getText(discount.Description) || getText(discount.Code)).trim();
}

/** Unlike discounts, rebates go by their code. */
export function getRebateName({ Code, Description }: Discount): string {
  return (getText(Code) || getText(Description)).trim();
}

/** The credits spent on a line; undefined where there is nothing to say about them. */
export function getLineCredits(
  line: LineItem,
  isCreditsChecked = false,
): number | 'notApplicable' | undefined {
  // Gift cards are the only goods without a designer.
  const isGiftCard = line.IsVoucherItem || !line.Designer;
  const amount = line.CreditsAttached || line.CreditsApplied;
  const hasAmount = typeof amount === 'number' && amount >= 0;
  if (isGiftCard || (line.NoCredits && (hasAmount || isCreditsChecked))) {
    return 'notApplicable';
  }
  return hasAmount ? amount : undefined;
}

/** "Not returnable" is said only once the piece is on its way, and not if we would buy it back. */
export function getReturnState(
  line: OrderLineItem,
  shipment?: Pick<Shipment, 'Status'>,
): 'requested' | 'notReturnable' | 'returnable' | undefined {
  if (line.ReturnInfo) {
    return 'requested';
  }
  if (line.Returnable === false) {
    const isSent = shipment?.Status === 'OnDelivery' || shipment?.Status === 'Delivered';
    return isSent && !line.SellbackInfo?.CanBeSoldBack ? 'notReturnable' : undefined;
  }
  return line.Returnable === true ? 'returnable' : undefined;
}
