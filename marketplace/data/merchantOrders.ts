/*
 * Finds the boutique behind an order line, with 800 for lines without a product, and derives each
 * boutique's own order number.
 */
import type { Order, OrderLine } from '../state';
import { getProduct } from './products';

/** Who sells the e-gift cards. */
export const VOUCHER_BOUTIQUE = 800;

export function getBoutiqueId(line: OrderLine): number {
  return getProduct(line.productId)?.boutique.id ?? VOUCHER_BOUTIQUE;
}

/**
 * Order "A1" at boutique 800 becomes "A1-800".
 */
export function getMerchantOrderId(order: Order, boutiqueId: number): string {
  return `${order.id}-${boutiqueId}`;
}
