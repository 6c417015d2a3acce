import { getEntries } from '../../core/common/getEntries';
import type { LaybyPaymentForm } from '../../core/common/types/Checkout';
import type { Identifier } from '../../core/common/types/Identifier';
import type { Order } from '../../core/common/types/Order';
import { asShown } from '../../core/store/asShown';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppThunk } from '../../core/store/types';

/** The server chooses the instalment that is due: only the one that the order shows may be paid. */
export function payInstalment(
  orderId: Identifier,
  shown: Order,
): AppThunk<Promise<LaybyPaymentForm>> {
  const load: AppThunk<Promise<Order>> = async (dispatch) =>
    (await dispatch(OrderActions.ActionCreator.fetchOrderDetail(orderId))).data;
  const readTerms = ({ LaybyPayments }: Order) =>
    getEntries(LaybyPayments).map(({ Status, Amount }) => Status === 'New' && Amount?.Amount);
  return asShown(
    { shown, load, readTerms },
    CheckoutActions.ActionCreator.postLaybyCheckout({ orderId }),
  );
}
