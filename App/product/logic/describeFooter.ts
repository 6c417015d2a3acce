import { isSameId } from '../../core/common/isSameId';
import type { WishlistItem } from '../../core/common/types/Wishlist';
import type { ProductViewData } from './buildProductViewData';
import { getProductLabel } from './getProductLabel';
import { NO_INDEX } from './ProductDetailBehavior';
import { findWishlistItem, getWishlistSize, type PageSelection } from './resolveSelection';

interface FooterFacts {
  viewData: ProductViewData;
  selection: PageSelection;
  wishlist?: readonly WishlistItem[];
  isVoucher: boolean;
  /** The product's sale event is for VIP members, and the shopper is none. */
  isVipOnly: boolean;
}

/** The size that the heart acts on, and whether a press would change the wishlist's size. */
function describeHeart({ viewData, selection, wishlist }: FooterFacts) {
  const { productId, variantIndex } = selection;
  const variantId = viewData.variants[variantIndex]?.VariantId;
  if (!viewData.isEnableVariantsSelector) {
    return { variantId, isUpdateWishList: false };
  }
  const keptSize = getWishlistSize(wishlist, productId);
  return variantIndex === NO_INDEX
    ? { variantId: keptSize, isUpdateWishList: !findWishlistItem(wishlist, productId)?.VariantId }
    : { variantId, isUpdateWishList: !keptSize || !isSameId(keptSize, variantId) };
}

/** Which buttons stand under the page, and what they read. */
export function describeFooter(facts: FooterFacts) {
  const { viewData, selection, isVoucher, isVipOnly } = facts;
  const { isAvailable, isEnableVariantsSelector, AllowNegotiations, IsPrivateViewable } = viewData;
  const isSizeSoldOut =
    isEnableVariantsSelector && selection.variantIndex !== NO_INDEX && selection.quantity <= 0;
  const addLabel = isVipOnly ? 'cartModal-vipAccessOnly' : 'cartModal-addToBag';
  return {
    ...describeHeart(facts),
    productId: selection.productId,
    cartBtnText: getProductLabel(selection.isUpdate ? 'update' : addLabel),
    enableCartBtn: isVoucher || (isAvailable && !isSizeSoldOut),
    enableOfferBtn: !isVoucher && Boolean(AllowNegotiations) && isAvailable,
    enablePrivateViewingBtn: Boolean(IsPrivateViewable),
  };
}
