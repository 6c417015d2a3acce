import { labelsOf } from '../../localisation/LabelStore';

/** A text of the product page and its sheets, by the rest of its key. */
export const getProductLabel = labelsOf('productDetailScreen-');

/** "Only 1 left!" */
export function getLastPieceLabel(): string {
  return `${getProductLabel('only')} 1 ${getProductLabel('leftStock')}`;
}
