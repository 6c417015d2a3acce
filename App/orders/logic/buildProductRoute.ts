/*
 * Builds the route to a product's page, flagged as opened from an order; `isVoucher` stays
 * undefined when omitted.
 */
import type { Identifier } from '../../core/common/types/Identifier';
import type { RouteProps } from '../../shell/routes/RouteProps';

/** The page of something that was bought. */
export function buildProductRoute(productId: Identifier, isVoucher?: boolean): RouteProps {
  return {
    name: 'productDetail',
    productId,
    isVoucher,
    isFromOrder: true,
    isMustGoBackAfterOpenCart: true,
  };
}
