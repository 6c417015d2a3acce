import { getEntries } from '../../core/common/getEntries';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Identifier } from '../../core/common/types/Identifier';
import type { OrderSummary } from '../../core/common/types/Order';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppThunk } from '../../core/store/types';
import { getUntoldFailure } from '../../ui/boxes/failureMessages';

export interface OrdersOfYear {
  orders: OrderSummary[];
  hasFailed?: boolean;
  /** For the message box: without it a failure would pass for a year without orders. */
  error?: ApiError;
  /** The last order that had been made when the list was asked for. */
  latestOrderId?: Identifier;
}

/** The caller keeps the list: the store has one for all tabs, which may show different years. */
export function loadOrders(year: number): AppThunk<Promise<OrdersOfYear>> {
  return async (dispatch, getState) => {
    const { latestOrderId } = getState().order;
    try {
      const { data } = await dispatch(OrderActions.ActionCreator.fetchOrders(year));
      return { orders: getEntries(data.Orders), latestOrderId };
    } catch (reason) {
      return { orders: [], hasFailed: true, error: getUntoldFailure(reason) };
    }
  };
}

/** Whether a page that comes to the front again has to load its list again. */
export function isOutdated(list?: OrdersOfYear): AppThunk<boolean> {
  return (_dispatch, getState) =>
    list !== undefined && (list.hasFailed || list.latestOrderId !== getState().order.latestOrderId);
}
