/*
 * Joins the store's host and the product's `Url` as they are, adding no slash between them.
 */
import type { Product } from '../../core/common/types/Product';
import { getBaseUrl } from '../../core/store/StoreAccessors';
import { getHostNameWithProtocol } from '../../core/utils/links';

/** The product's page in the storefront. */
export function buildProductLink({ Url = '' }: Product): string {
  return getHostNameWithProtocol(getBaseUrl()) + Url;
}
