import type { ProductListItem } from '../../core/common/types/Product';

/** One entry of the refine bar. */
export interface RefineTerm {
  /** The facet's key, or "Sort by". */
  name: string;
  displayName: string;
  /** What is selected, as text; null when nothing is. */
  value: string | null;
}

/** What a product list shows: all pages so far, and the latest page's terms and totals. */
export interface ListViewData {
  products: ProductListItem[];
  terms: RefineTerm[];
  totalItems: number;
  totalPages: number;
}
