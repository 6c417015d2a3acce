import { inBackground } from '../../core/common/inBackground';
import { AuthStatus } from '../../core/store/AuthStatus';
import { CartActions } from '../../core/store/CartActions';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { followUp } from '../../core/store/followUp';
import { ProfileActions } from '../../core/store/ProfileActions';
import type { AfterLoginStep } from '../../core/store/profileSteps';
import { SellBackActions } from '../../core/store/SellBackActions';
import type { AppThunk } from '../../core/store/types';
import { WishlistActions } from '../../core/store/WishlistActions';

/** A checkout that a guest has begun goes on with the member's addresses, credits and prices. */
function renewCheckout(): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) =>
    getState().checkout.data && dispatch(CheckoutActions.ActionCreator.fetchCheckout());
}

/**
 * How every sign-in ends: the member's profile first, then what hangs on it. Whoever has a profile is
 * signed in, whatever becomes of the rest.
 */
export const dispatchLoggedInAction: AfterLoginStep = async (dispatch, profileLoadStep) => {
  const profile = await dispatch(ProfileActions.ActionCreator.loadProfile(profileLoadStep));
  // For a guest the requests below would be refused, and each would ask for a sign-in anew.
  if (AuthStatus.isAuthenticated(profile)) {
    inBackground(dispatch(WishlistActions.ActionCreator.loadWishList()));
    inBackground(dispatch(SellBackActions.ActionCreator.getSellBackPromotion()));
    inBackground(dispatch(followUp(CartActions.ActionCreator.listCheckoutItems())));
    inBackground(dispatch(followUp(renewCheckout())));
  }
  return profile;
};

/** The last two arguments of every action that signs in. */
export const SIGN_IN_STEPS = [dispatchLoggedInAction, dispatchLoadProfileAction] as const;
