import type { Order, SellBackSale } from '../state';
import { getProduct } from './products';
import { DAY } from './time';

/** What was sold back earlier: one piece is paid, for the other the marketplace offers less. */
export function buildKnownSales(orders: Order[]): SellBackSale[] {
  const lines = orders
    .filter(({ status }) => status === 'Delivered')
    .slice(1)
    .flatMap((order) => order.lines);
  return lines.flatMap((line, index) => {
    const product = getProduct(line.productId);
    if (!product?.sellBackPrice) {
      return [];
    }
    const isOffer = index === 0;
    return {
      id: 30_001 + index,
      type: 'Sellback' as const,
      statusCode: isOffer ? 'st_sell_back_pending_price_change' : 'st_paid',
      sellbackId: String(line.id),
      productId: product.id,
      variant: product.variants.find(({ id }) => id === line.variantId)?.size ?? '',
      credit: Math.round(product.sellBackPrice * (isOffer ? 0.85 : 1)),
      originalCredit: product.sellBackPrice,
      createdAt: Date.now() - (5 + index * 30) * DAY,
      shipment: {
        Type: 'drop_off',
        Address: 'Corvane Client Care, 12 Larkhill Arcade, Level 4, Singapore 104111',
        ContactNumber: '+65 81234567',
        Date: new Date(Date.now() - (4 + index * 30) * DAY).toISOString().slice(0, 10),
        Time: '1pm - 4pm',
      },
    };
  });
}
