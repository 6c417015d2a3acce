import type { PendingCharge } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import { DeviceStore } from '../platform/DeviceStore';
import { findTabLocks, holdTabLock } from '../platform/tabLocks';
import { AuthStatus } from './AuthStatus';
import type { AppThunk, RootState } from './types';

/** For so long a charge that nobody knows the end of keeps its pieces from being paid for again. */
const HOLD_MS = 60 * 60 * 1000;

/**
 * Orders whose payment has begun since the app was started, or since the last member left, and whose
 * end isn't known. Each comes with what tells the browser's other tabs that this one is no longer at
 * work on it.
 */
const begun = new Map<Identifier, () => void>();

const nameLock = (orderId: Identifier) => 'charge-' + orderId;

function begin(orderId: Identifier) {
  if (!begun.has(orderId)) {
    begun.set(orderId, holdTabLock(nameLock(orderId)));
  }
}

/** Empty for a guest. */
export function getMemberId({ profile: { data } }: RootState): string {
  return (AuthStatus.isAuthenticated(data) && (data?.ExternalId || data?.Email)) || '';
}

const save =
  (charge: PendingCharge): AppThunk<Promise<unknown>> =>
  (_dispatch, getState) =>
    DeviceStore.saveCharge(getMemberId(getState()), { ...charge, chargedAt: Date.now() });

/**
 * The charges that the app has the card processor make for the present member. Each stays on the
 * device until somebody knows how it ended: the system may end the app while the member is in the
 * bank's, and nothing else would tell the server that it was paid.
 */
export const PendingCharges = {
  keep:
    (charge: PendingCharge): AppThunk<Promise<unknown>> =>
    (dispatch) => {
      begin(charge.orderId);
      return dispatch(save(charge));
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
    const locks = await findTabLocks();
    const charge = charges
      .filter(({ orderId }) => !begun.has(orderId) && !locks.includes(nameLock(orderId)))
      .at(-1);
    if (charge) {
      begin(charge.orderId);
    }
    return charge;
  },

  /** Another tab is at work on it: to ask the server about it now would cancel its order. */
  isElsewhere: async (orderId: Identifier): Promise<boolean> =>
    !begun.has(orderId) && (await findTabLocks()).includes(nameLock(orderId)),

  /**
   * Whether its pieces have to wait. A time that is missing, or that lies ahead because the clock was
   * put back, says nothing: the hour then begins anew.
   */
  isHolding:
    ({ chargedAt = Infinity, ...charge }: PendingCharge): AppThunk<boolean> =>
    (dispatch) => {
      const age = Date.now() - chargedAt;
      if (age < 0) {
        void dispatch(save(charge));
      }
      return age < HOLD_MS;
    },

  /** The member has left, and with them the pages of their payments. */
  cutOff(): void {
    begun.forEach((end) => end());
    begun.clear();
  },

  /** A second try may have the same id, and begins anew. */
  forget:
    (orderId: Identifier): AppThunk<Promise<void>> =>
    async (_dispatch, getState) => {
      await DeviceStore.forgetCharge(getMemberId(getState()), orderId);
      begun.get(orderId)?.();
      begun.delete(orderId);
    },
};
