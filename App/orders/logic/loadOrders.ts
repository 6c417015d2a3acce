import { getEntries } from '../../core/common/getEntries';
import type { ApiError } from '../../core/common/types/ApiError';
import type { OrderSummary } from '../../core/common/types/Order';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppDispatch } from '../../core/store/types';
import { getUntoldFailure } from '../../ui/boxes/failureMessages';

export interface OrdersOfYear {
  orders: OrderSummary[];
  hasFailed?: boolean;
  /** For the message box: without it a failure would pass for a year without orders. */
  error?: ApiError;
}

/** The caller keeps the list: the store has one for all tabs, which may show different years. */
export async function loadOrders(dispatch: AppDispatch, year: number): Promise<OrdersOfYear> {
  try {
    const { data } = await dispatch(OrderActions.ActionCreator.fetchOrders(year));
    return { orders: getEntries(data.Orders) };
  } catch (reason) {
    return { orders: [], hasFailed: true, error: getUntoldFailure(reason) };
  }
}
