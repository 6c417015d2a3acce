import { inBackground } from '../../core/common/inBackground';
import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import { OrderActions, type OrderState } from '../../core/store/OrderActions';
import type { AppThunk } from '../../core/store/types';

/** The store has one order for all tabs: another order is as good as none. */
export function getOwnDetail(
  orderDetail: OrderState['orderDetail'],
  orderId: Identifier | undefined,
): OrderState['orderDetail'] | undefined {
  return orderId !== undefined && isSameId(orderDetail.orderId, orderId) ? orderDetail : undefined;
}

/** Loads the order again when another one has taken its place in the store. */
export function reclaimDetail(orderId: Identifier | undefined): AppThunk<void> {
  return (dispatch, getState) => {
    if (orderId !== undefined && !getOwnDetail(getState().order.orderDetail, orderId)) {
      inBackground(dispatch(OrderActions.ActionCreator.fetchOrderDetail(orderId)));
    }
  };
}
