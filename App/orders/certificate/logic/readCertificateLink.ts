/*
 * Turns scanned text into the four ids the certificate route needs.
 */
import type { CertificateIds } from '../../routes';

/**
 * Four keywords, each with its value.
 */
const SEGMENT_COUNT = 8;

/**
 * Reads "…/account/orders/1001/merchant/MO-1001-1/product/555/item/9", with its pairs in any order.
 * Null for every other text.
 */
export function readCertificateLink(text: string): CertificateIds | null {
  const parts = text.split('/account/');
  const segments = parts.length === 2 ? parts[1].split('/') : [];
  if (segments.length !== SEGMENT_COUNT) {
    return null;
  }
  // A missing keyword has index -1, and adding 1 would wrongly pick segment 0, hence the includes
  // check.
  const [orderId, orderMerchantId, productId, itemId] = [
    'orders',
    'merchant',
    'product',
    'item',
  ].map((keyword) => (segments.includes(keyword) ? segments[segments.indexOf(keyword) + 1] : ''));
  return orderId && orderMerchantId && productId && itemId
    ? { orderId, orderMerchantId, productId, itemId }
    : null;
}
