import { LabelStore } from '../../localisation/LabelStore';

/** A text of the product page and its sheets, by the rest of its key. */
export function getProductLabel(name: string): string {
  return LabelStore.getLabelWithKey('productDetailScreen-' + name);
}
