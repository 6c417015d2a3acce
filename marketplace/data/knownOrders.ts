import type { AddressEntry, Order, OrderStatus } from '../state';
import { PRODUCTS, type Product } from './products';
import { DAY } from './time';

interface Seed {
  daysAgo: number;
  status: OrderStatus;
  products: Product[];
  payment?: Order['payment'];
}

function findProducts(categoryId: number, from: number, count: number): Product[] {
  return PRODUCTS.filter(
    ({ category, isPreOwned, isClearance, price }) =>
      category.id === categoryId && !isPreOwned && !isClearance && price > 1000,
  ).slice(from, from + count);
}

const CARD = { type: 'CreditCard', description: 'Visa ending in 1111' };

/** Past orders in every state that the order screens know. */
export function buildKnownOrders(address: AddressEntry, idOffset: number): Order[] {
  const seeds: Seed[] = [
    { daysAgo: 1, status: 'PaymentTaken', products: findProducts(10, 12, 2) },
    { daysAgo: 4, status: 'OnDelivery', products: findProducts(11, 3, 1) },
    {
      daysAgo: 2,
      status: 'PaymentPending',
      products: findProducts(13, 2, 1),
      payment: { type: 'OfflineBankTransfer', description: 'Bank transfer' },
    },
    { daysAgo: 9, status: 'Delivered', products: findProducts(10, 30, 2) },
    { daysAgo: 48, status: 'Delivered', products: findProducts(10, 44, 1) },
    { daysAgo: 75, status: 'PaymentCancelled', products: findProducts(14, 1, 1) },
    { daysAgo: 410, status: 'Delivered', products: findProducts(10, 60, 1) },
  ];
  return seeds.map(({ daysAgo, status, products, payment }, index) => {
    const total = products.reduce((sum, { price }) => sum + price, 0);
    return {
      id: `CV${100231 + idOffset + index * 37}`,
      createdAt: Date.now() - daysAgo * DAY,
      locale: 'sg',
      status,
      itemTotal: total,
      shippingTotal: 0,
      guaranteeTotal: 0,
      earnedCredits: Math.floor(total * 0.01),
      creditsUsed: 0,
      creditsHeld: 0,
      discounts: [],
      grandTotal: total,
      shippingAddress: address,
      billingAddress: address,
      phone: '+65 81234567',
      payment: payment ?? CARD,
      deliveries: [],
      lines: products.map((product, line) => ({
        id: 40_000 + idOffset + index * 10 + line,
        productId: product.id,
        variantId: product.variants[0]!.id,
        quantity: 1,
        listAmount: product.retail,
        saleAmount: product.price,
      })),
    };
  });
}
