import { QUESTIONS } from '../../checkout/payment/requests/settleOrder';
import { OrderService } from '../../core/api/OrderService';
import { getEntries } from '../../core/common/getEntries';
import { keepTrying } from '../../core/common/keepTrying';
import type { LaybyPaymentForm } from '../../core/common/types/Checkout';
import type { Identifier } from '../../core/common/types/Identifier';
import type { Order } from '../../core/common/types/Order';
import { areSameTerms, asShown } from '../../core/store/asShown';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppThunk } from '../../core/store/types';

/** What each instalment that is left takes, if it can be paid now, wherever it stands in the list. */
const readDue = ({ LaybyPayments }: Order) =>
  getEntries(LaybyPayments)
    .filter(({ Status }) => Status !== 'Paid' && Status !== 'Pending')
    .map(({ Status, Amount }) => Status === 'New' && Amount?.Amount)
    .sort();

/** The server chooses the instalment that is due: only the one that the order shows may be paid. */
export function payInstalment(
  orderId: Identifier,
  shown: Order,
): AppThunk<Promise<LaybyPaymentForm>> {
  const load: AppThunk<Promise<Order>> = async (dispatch) =>
    (await dispatch(OrderActions.ActionCreator.fetchOrderDetail(orderId))).data;
  return asShown(
    { shown, load, readTerms: readDue },
    CheckoutActions.ActionCreator.postLaybyCheckout({ orderId }),
  );
}

/**
 * Loads the order after an instalment. The provider's word may reach the server after the shopper: as
 * long as PAY would take the same instalment again, the order is asked for once more.
 */
export function fetchPaidOrder(orderId: Identifier, before: Order) {
  const isAsBefore = (order: Order) => areSameTerms(readDue(order), readDue(before));
  let asked = 0;
  return OrderActions.ActionCreator.fetchOrderDetail(orderId, async (input) => {
    const { answer } = await keepTrying(async () => {
      const answer = OrderService.loadOrder(input);
      asked += 1;
      if (asked < QUESTIONS && (await answer.then(isAsBefore, () => false))) {
        throw new Error('Nobody knows yet');
      }
      return { answer };
    });
    return answer;
  });
}
