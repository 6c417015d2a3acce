import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../analytics/analyticsEvents';
import { Session } from '../api/Session';
import { DeviceStore, DeviceStoreKey } from '../platform/DeviceStore';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { PendingActionQueue } from './PendingActionQueue';
import { PendingCharges } from './PendingCharges';
import type { AppThunk } from './types';
import { ActionType } from './userActionTypes';

/**
 * The member has left: by a sign-out, because the server knows them no longer, or because another
 * member has signed in over them. Nothing of theirs is shown to, or sent as, anybody else. Their
 * requests are abandoned, the store and the shell start anew with what belongs to no one, and
 * nobody else has to know of it.
 */
export function forgetMember(): AppThunk<void> {
  return (dispatch) => {
    AnalyticsManager.send(ANALYTICS_EVENTS.SIGN_OUT);
    Session.end();
    PendingActionQueue.clean();
    PendingCharges.cutOff();
    void DeviceStore.removeItem(DeviceStoreKey.SellToUsProductData);
    void DeviceStore.saveCart(null);
    dispatch({ type: ActionType.LOGOUT });
    GlobalAppEmitter.emit(GlobalAppEvent.MEMBER_LEFT);
  };
}
