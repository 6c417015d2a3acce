/*
 * Reshapes a wishlist entry into a line of goods: the price becomes `ListAmount`, and each size's
 * stock and selection move into an `Availability` list. The saved size is looked up by id and
 * passed on as a position.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { isSameId } from '../../../core/common/isSameId';
import type { WishlistItem } from '../../../core/common/types/Wishlist';
import type { WishlistLineItem } from '../../components/orderItem/WishlistLine';

/** A favourite as the line of goods reads it. The store's entry stays as it is. */
export function buildWishlistLine(entry: WishlistItem): WishlistLineItem {
  const { Id = '', VariantId, Designer, Title, ImageUrl, Quantity, Price } = entry;
  const sizes = getEntries(entry.Variants);
  const variantsDescription = sizes.map(({ Description }) => getText(Description));
  // With sizes 71 and 72, a saved 72 gives 1. No saved size, or one no longer listed, gives -1 and
  // leaves `VariantSelected` undefined.
  const saved = VariantId ? sizes.findIndex((size) => isSameId(size.VariantId, VariantId)) : -1;
  return {
    Id,
    VariantId,
    Designer,
    Title,
    ImageUrl,
    Quantity,
    ListAmount: Price,
    Variants: sizes.map(({ Selected, InStock, ...size }) => ({
      ...size,
      Availability: [{ Selected, InStock }],
    })),
    variantsDescription,
    isHasSizeSelection: sizes.length > 1,
    VariantSelected:
      saved < 0 ? undefined : { Description: variantsDescription[saved], SelectedIndex: saved },
  };
}
