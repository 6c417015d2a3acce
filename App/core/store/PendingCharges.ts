import type { PendingCharge } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import { DeviceStore } from '../platform/DeviceStore';
import { AuthStatus } from './AuthStatus';
import type { AppThunk, RootState } from './types';

type FoundCharge = PendingCharge | null | undefined;

/** Orders whose payment has begun since the app was started, or since the last member left. */
const begun = new Set<Identifier>();

/** Empty for a guest. */
export function getMemberId({ profile: { data } }: RootState): string {
  return (AuthStatus.isAuthenticated(data) && (data?.ExternalId || data?.Email)) || '';
}

/**
 * The charge that the app has the card processor make for the present member. It stays on the device
 * until somebody knows how it ended: the system may end the app while the member is in the bank's,
 * and nothing else would tell the server that it was paid.
 */
export const PendingCharges = {
  keep:
    (charge: PendingCharge): AppThunk<Promise<unknown>> =>
    (_dispatch, getState) => {
      begun.add(charge.orderId);
      return DeviceStore.saveCharge(getMemberId(getState()), charge);
    },

  find: (): AppThunk<Promise<FoundCharge>> => async (_dispatch, getState) => {
    const memberId = getMemberId(getState());
    return memberId ? DeviceStore.loadCharge(memberId) : null;
  },

  /** One that was cut off with the app; the page of any other may still be at work. */
  findCutOff: (): AppThunk<Promise<FoundCharge>> => async (dispatch) => {
    const charge = await dispatch(PendingCharges.find());
    return charge && begun.has(charge.orderId) ? null : charge;
  },

  /** The member has left, and with them the pages of their payments. */
  cutOff: (): void => begun.clear(),

  forget:
    (orderId: Identifier): AppThunk<Promise<unknown>> =>
    (_dispatch, getState) =>
      DeviceStore.forgetCharge(getMemberId(getState()), orderId),
};
