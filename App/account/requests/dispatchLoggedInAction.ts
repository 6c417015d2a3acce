import { inBackground } from '../../core/common/inBackground';
import { AuthStatus } from '../../core/store/AuthStatus';
import { CartActions } from '../../core/store/CartActions';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../../core/store/ProfileActions';
import type { AfterLoginStep } from '../../core/store/profileSteps';
import { SellBackActions } from '../../core/store/SellBackActions';
import { WishlistActions } from '../../core/store/WishlistActions';

/** How every sign-in ends: the member's profile first, then what hangs on it. */
export const dispatchLoggedInAction: AfterLoginStep = async (dispatch, profileLoadStep) => {
  const profile = await dispatch(ProfileActions.ActionCreator.loadProfile(profileLoadStep));
  // For a guest the requests below would be refused, and each would ask for a sign-in anew.
  if (AuthStatus.isAuthenticated(profile)) {
    inBackground(dispatch(WishlistActions.ActionCreator.loadWishList()));
    inBackground(dispatch(SellBackActions.ActionCreator.getSellBackPromotion()));
    await dispatch(CartActions.ActionCreator.listCheckoutItems());
  }
  return profile;
};

/** The last two arguments of every action that signs in. */
export const SIGN_IN_STEPS = [dispatchLoggedInAction, dispatchLoadProfileAction] as const;
