/*
 * Combines store actions into the steps the bag screen needs: loading, removing a line, keeping it
 * as a favourite and changing the coupon. Each step is a thunk whose promise tells the caller how
 * it went, and failures of the main request are passed on, not swallowed. State is read again
 * after a request where the answer may have been overtaken. Keeping a favourite doesn't remove the
 * line; the caller does that with a second step.
 */
import { ANALYTICS_EVENTS } from '../../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../../core/analytics/AnalyticsManager';
import { inBackground } from '../../../core/common/inBackground';
import { isSameId } from '../../../core/common/isSameId';
import { readError } from '../../../core/common/readError';
import type { Basket, BasketItem } from '../../../core/common/types/Basket';
import type { VoucherProduct } from '../../../core/common/types/Product';
import { AuthStatus } from '../../../core/store/AuthStatus';
import { CartActions } from '../../../core/store/CartActions';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import { followUp } from '../../../core/store/followUp';
import { ProductActions } from '../../../core/store/ProductActions';
import { ProfileActions } from '../../../core/store/ProfileActions';
import type { AppThunk } from '../../../core/store/types';
import { WishlistActions } from '../../../core/store/WishlistActions';
import { refreshBag } from '../../requests/refreshBag';

const { loadCart, removeFromCart } = CartActions.ActionCreator;
const { applyDiscount, removeDiscount } = CheckoutActions.ActionCreator;
const { updateCredits } = ProfileActions.ActionCreator;
const { loadWishList, addToWishList, addVariant } = WishlistActions.ActionCreator;

/** The bag and what is offered beside it. Fails only once both requests have ended. */
function load(): AppThunk<Promise<{ basket: Basket; giftCard?: VoucherProduct }>> {
  return async (dispatch, getState) => {
    const { profile } = getState();
    const requests = [
      dispatch(loadCart(true, { profile })),
      profile.currentCountry?.GiftVouchersEnabled
        ? dispatch(ProductActions.ActionCreator.loadVouchers())
        : Promise.resolve(undefined),
    ] as const;
    // Promise.all alone would reject at the first failure with the other request still running.
    // Waiting for both first means the next line either unpacks two results or throws at once.
    await Promise.allSettled(requests);
    const [{ data: loaded }, giftCard] = await Promise.all(requests);

    // The bag may have been changed while the gift card was on its way.
    const { cart, wishlist, profile: current } = getState();
    // The store's bag is the newer one; the loaded answer only stands in when the store holds
    // none.
    const basket = cart.data ?? loaded;
    dispatch(updateCredits(basket.AvailableCredits));
    // Guests are skipped, and so is a member whose wishlist is already in the store. The request
    // runs in the background, so the bag doesn't wait for it.
    if (AuthStatus.isAuthenticated(current.data) && !wishlist.data) {
      inBackground(dispatch(loadWishList()));
    }
    return { basket, giftCard };
  };
}

/** A refused coupon may have pushed out the one before it, so the bag is refreshed either way. */
function changeCoupon(change: AppThunk<Promise<unknown>>): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(change);
    } catch (error) {
      // Not awaited, so the caller gets the coupon's own error right away instead of after the
      // refresh.
      inBackground(dispatch(refreshBag()));
      throw error;
    }
    // After a success the refresh is awaited, so the caller goes on only when it has ended.
    await dispatch(followUp(refreshBag()));
  };
}

function removeLine(line: BasketItem): AppThunk<Promise<Basket>> {
  return async (dispatch, getState) => {
    const { cart, profile } = getState();
    // Sent before the removal, so the reported cart is the one that still holds the line. The
    // event goes out even if the removal then fails.
    AnalyticsManager.send(ANALYTICS_EVENTS.REMOVE_CART, { product: line, cart, profile });
    return (await dispatch(removeFromCart(line.Id ?? '', profile))).data;
  };
}

/** Ends well only when the favourites hold the line's piece in its size, so that it may go. */
function keepAsFavourite(line: BasketItem): AppThunk<Promise<'added' | 'heldAlready'>> {
  return async (dispatch, getState) => {
    const { ProductId = '', VariantId } = line;
    const { wishlist, profile } = getState();
    // Matched by product alone: a favourite in another size takes the variant path below, not a
    // second entry.
    const favourite = wishlist.data?.find(({ Id }) => isSameId(Id, ProductId));
    if (!favourite) {
      const { Resource } = await dispatch(addToWishList(ProductId, VariantId));
      AnalyticsManager.send(ANALYTICS_EVENTS.ADD_WISHLIST, { wishlist: Resource, profile });
      return 'added';
    }
    try {
      await dispatch(addVariant(ProductId, VariantId ?? ''));
      return 'added';
    } catch (error) {
      // The profile is read afresh because the session may have ended during the request. A 401 or
      // a lost sign-in must not pass for a piece that is already held.
      const isMember =
        AuthStatus.isAuthenticated(getState().profile.data) && readError(error).status !== 401;
      // With size A kept and size A in the line, the failed update changes nothing that matters
      // and the line may go. With size B in the line the error is thrown on, and the line stays in
      // the bag.
      if (isMember && isSameId(favourite.VariantId, VariantId)) {
        return 'heldAlready';
      }
      throw error;
    }
  };
}

/** The bag's steps that take more than one action of a slice. */
export const BagActions = {
  load,
  removeLine,
  keepAsFavourite,
  applyCoupon: (code: string | null) => changeCoupon(applyDiscount(code)),
  removeCoupon: () => changeCoupon(removeDiscount()),
};
