import type { PendingCharge } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import { DeviceStore } from '../platform/DeviceStore';
import { AuthStatus } from './AuthStatus';
import type { AppThunk, RootState } from './types';

/** For so long a charge that nobody knows the end of keeps its pieces from being paid for again. */
const HOLD_MS = 60 * 60 * 1000;

/** Orders whose payment has begun since the app was started, or since the last member left. */
const begun = new Set<Identifier>();

/** Empty for a guest. */
export function getMemberId({ profile: { data } }: RootState): string {
  return (AuthStatus.isAuthenticated(data) && (data?.ExternalId || data?.Email)) || '';
}

/**
 * The charges that the app has the card processor make for the present member. Each stays on the
 * device until somebody knows how it ended: the system may end the app while the member is in the
 * bank's, and nothing else would tell the server that it was paid.
 */
export const PendingCharges = {
  keep:
    (charge: PendingCharge): AppThunk<Promise<unknown>> =>
    (_dispatch, getState) => {
      begun.add(charge.orderId);
      const record = { ...charge, chargedAt: Date.now() };
      return DeviceStore.saveCharge(getMemberId(getState()), record);
    },

  /** Without those that lack an id: the server would take the question for a new order. */
  find: (): AppThunk<Promise<PendingCharge[]>> => async (_dispatch, getState) => {
    const memberId = getMemberId(getState());
    const charges = memberId && (await DeviceStore.loadCharges(memberId));
    return (charges || []).filter(({ orderId, intentId }) => orderId && intentId);
  },

  /**
   * The latest that was cut off with the app, each once, for the caller to follow; the page of any
   * other may still be at work.
   */
  findCutOff: (): AppThunk<Promise<PendingCharge | undefined>> => async (dispatch) => {
    const charges = await dispatch(PendingCharges.find());
    const charge = charges.filter(({ orderId }) => !begun.has(orderId)).at(-1);
    if (charge) {
      begun.add(charge.orderId);
    }
    return charge;
  },

  /**
   * Whether its pieces have to wait. A time that is missing, or that lies ahead because the clock was
   * put back, says nothing: the hour then begins anew.
   */
  isHolding:
    ({ chargedAt = Infinity, ...charge }: PendingCharge): AppThunk<boolean> =>
    (dispatch) => {
      const age = Date.now() - chargedAt;
      if (age < 0) {
        void dispatch(PendingCharges.keep(charge));
      }
      return age < HOLD_MS;
    },

  /** The member has left, and with them the pages of their payments. */
  cutOff: (): void => begun.clear(),

  forget:
    (orderId: Identifier): AppThunk<Promise<unknown>> =>
    (_dispatch, getState) =>
      DeviceStore.forgetCharge(getMemberId(getState()), orderId),
};
