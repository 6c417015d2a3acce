import type { Checkout } from '../../core/common/types/Checkout';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { followUp } from '../../core/store/followUp';
import { inPlace } from '../../core/store/inPlace';
import type { AppThunk } from '../../core/store/types';

/** After an order that wasn't paid: it may hold the credits, and then there is more left to pay. */
export const reloadCheckout = (): AppThunk<Promise<Checkout | undefined>> =>
  followUp(inPlace(CheckoutActions.ActionCreator.fetchCheckout()));
