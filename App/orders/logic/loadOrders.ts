import { isAbandoned, Session } from '../../core/api/Session';
import { getEntries } from '../../core/common/getEntries';
import type { ApiError } from '../../core/common/types/ApiError';
import type { OrderSummary } from '../../core/common/types/Order';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppDispatch } from '../../core/store/types';
import { getUntoldFailure } from './untoldFailure';

export interface OrdersOfYear {
  orders: OrderSummary[];
  /** For the message box: without it a failure would pass for a year without orders. */
  error?: ApiError;
  /** The list wasn't given to whoever had this session. */
  refusedSession?: number;
}

/** The caller keeps the list: the store has one for all tabs, which may show different years. */
export async function loadOrders(dispatch: AppDispatch, year: number): Promise<OrdersOfYear> {
  try {
    const { data } = await dispatch(OrderActions.ActionCreator.fetchOrders(year));
    return { orders: getEntries(data.Orders) };
  } catch (reason) {
    const failure = reason as ApiError;
    if (failure.status === 401 || isAbandoned(failure)) {
      return { orders: [], refusedSession: Session.getCount() };
    }
    return { orders: [], error: getUntoldFailure(failure) };
  }
}

/** Somebody has signed in since the list was refused. Who comes back without that is left in peace. */
export function isLoadDue(list: OrdersOfYear | undefined): boolean {
  return list?.refusedSession !== undefined && list.refusedSession !== Session.getCount();
}
