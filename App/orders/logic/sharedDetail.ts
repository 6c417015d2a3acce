import { inBackground } from '../../core/common/inBackground';
import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import { OrderActions, type OrderState } from '../../core/store/OrderActions';
import type { AppThunk } from '../../core/store/types';
import type { OwnRoute } from '../../shell/stack/OwnRoute';

/** The store has one order for all tabs: another order is as good as none. */
export function getOwnDetail(
  orderDetail: OrderState['orderDetail'],
  orderId: Identifier | undefined,
): OrderState['orderDetail'] | undefined {
  return orderId !== undefined && isSameId(orderDetail.orderId, orderId) ? orderDetail : undefined;
}

/**
 * Loads the order again when another one has taken its place in the store, or when it was forgotten
 * there. Not beneath a payment, which may be changing it; the shell counts the page as in front.
 */
export function reclaimDetail(ownRoute: OwnRoute, orderId?: Identifier): AppThunk<void> {
  return (dispatch, getState) => {
    const isLost = !getOwnDetail(getState().order.orderDetail, orderId);
    if (orderId !== undefined && isLost && ownRoute.isOnTop()) {
      inBackground(dispatch(OrderActions.ActionCreator.fetchOrderDetail(orderId)));
    }
  };
}
