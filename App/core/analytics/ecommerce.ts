/*
 * Turns a bag, a single product or a product list into records keyed by the analytics SDK's own
 * parameter names, and an order into its order-level parameters. The item builder takes the first
 * source that is given, in the order cart, product, dynamicYield, productList, and maps it to one
 * record per item. Both functions read just their arguments and the names in Gtm.kFIRConstant, and
 * they keep no state between calls.
 */
import type { PaymentResult } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import type { OrderRecord } from './AnalyticsDataHelper';
import type { AnalyticsCart, AnalyticsProductList } from './analyticsEvents';
import { Gtm } from './Gtm';
import type { ListRecord } from './listRecord';
import { need } from './need';
import { getDesignerName, type ProductRecord } from './productRecord';

interface EcommerceItemSource {
  cart?: AnalyticsCart | null;
  paymentResult?: PaymentResult;
  product?: ProductRecord;
  dynamicYield?: {
    item: {
      Id?: Identifier;
      Title?: string;
      Category?: string;
      Designer?: { Name?: string };
      Price?: number;
      Index?: number;
    };
  }[];
  productList?: AnalyticsProductList['productList'];
}

type EcommerceItem = Record<string, unknown>;

/** Parameters of the analytics SDK, one record for each item. */
export function setEnhancedEcommerceProduct(source: EcommerceItemSource): EcommerceItem[] {
  const names = Gtm.kFIRConstant;
  const buildItem = (
    id: unknown,
    name: unknown,
    category: unknown,
    brand: unknown,
    price: unknown,
  ): EcommerceItem => ({
    [names.kFIRParameterItemID]: id,
    [names.kFIRParameterItemName]: name,
    [names.kFIRParameterItemCategory]: category,
    [names.kFIRParameterItemBrand]: brand,
    [names.kFIRParameterPrice]: price,
  });

  const { cart, paymentResult, product, dynamicYield, productList } = source;
  if (cart) {
    // A cart without its boutiques throws here, which ends the event, while a boutique without
    // Items merely adds no records. The order_time key appears when the payment result has a
    // boutique at the same position.
    return need(cart.data?.Boutiques).flatMap((boutique, position) => {
      // An order's boutiques come in the order of the bag's.
      const delivery = paymentResult?.Boutiques?.[position];
      return (boutique.Items ?? []).map((line) => ({
        ...buildItem(
          line.ProductId,
          line.ProductTitle,
          line.CategoryPath?.[0] ?? '',
          getDesignerName(line.Designer) ?? '',
          line.Price,
        ),
        [names.kFIRParameterQuantity]: line.QuantityInBasket,
        ...(delivery && { order_time: delivery.DeliveryTime ?? '' }),
      }));
    });
  }
  if (product) {
    const { id, name, category, brand, price, quantity } = product;
    // A missing or zero quantity spreads nothing, so the record then has no quantity key at all.
    return [
      {
        ...buildItem(id, name, category, brand ?? '', price),
        ...(quantity && { [names.kFIRParameterQuantity]: quantity }),
      },
    ];
  }
  if (dynamicYield) {
    // Positions count from 1: the first item without an Index gets 0 + 1 = 1, while a given Index
    // of 0 is kept. An item without a Designer throws, and then no item of the list is returned.
    return dynamicYield.map(({ item }, position) => ({
      ...buildItem(item.Id, item.Title, item.Category, need(item.Designer).Name, item.Price),
      [names.kFIRParameterIndex]: item.Index ?? position + 1,
    }));
  }
  return (productList ?? []).map(({ item }, position) => {
    const { ParentCategory, Designer } = need(item.Tracking);
    return {
      ...buildItem(item.Id, item.Title, ParentCategory, Designer, item.Price),
      [names.kFIRParameterIndex]: item.Index ?? position + 1,
    };
  });
}

export function setEnhancedEcommerceOrder({
  order,
  list,
  duration,
}: {
  order?: Partial<OrderRecord>;
  list: ListRecord;
  duration: number;
}): Record<string, unknown> | undefined {
  // Without an order there are no parameters to give, so the caller must expect undefined. Credit
  // and coupon are left out when they are empty, and a credit of 0 or below counts as none.
  if (!order) {
    return undefined;
  }
  const names = Gtm.kFIRConstant;
  return {
    [names.kFIRParameterTransactionID]: order.id,
    [names.kFIRParameterValue]: order.value,
    [names.kFIRParameterShipping]: order.shipping,
    cart_productSkus: list.product_sku,
    order_checkoutDuration: duration,
    ...(order.credit && order.credit > 0 && { order_credit: order.credit }),
    ...(order.couponCode && { [names.kFIRParameterCoupon]: order.couponCode }),
  };
}
