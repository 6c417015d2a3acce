/*
 * Lists the unpaid orders of a basket and cancels one on request, showing one of three boxes
 * according to a single step in the state. A listing leads to "list" or "none". A successful
 * cancellation passes through "listLeaving", when no box is open, and reaches "cancelled" once the
 * list reports that it has gone. A failed one closes the list and then tells the owner.
 */
import { Component } from 'react';
import { getEntries } from '../../../../core/common/getEntries';
import type { ApiError } from '../../../../core/common/types/ApiError';
import type { Identifier } from '../../../../core/common/types/Identifier';
import type { PendingOrder } from '../../../../core/common/types/Order';
import { followUp } from '../../../../core/store/followUp';
import { OrderActions } from '../../../../core/store/OrderActions';
import type { AppDispatch } from '../../../../core/store/types';
import { refreshBag } from '../../../requests/refreshBag';
import type { WrapWithIndicator } from '../../logic/WrapWithIndicator';
import { IncompleteOrderModal, NoIncompleteOrdersModal, OrderCancelledModal } from './orderModals';

const { listPendingOrders, abandonOrder } = OrderActions.ActionCreator;

interface IncompleteOrdersProps {
  basketId?: Identifier;
  dispatch: AppDispatch;
  wrapWithIndicator: WrapWithIndicator;
  onFailure: (error: ApiError) => void;
}

interface IncompleteOrdersState {
  pendingOrders: PendingOrder[];
  /** At "listLeaving" an order is cancelled, which is told once the list has gone. */
  step: 'closed' | 'list' | 'none' | 'listLeaving' | 'cancelled';
}

/** An order that was placed but not paid holds its credits until it is cancelled here. */
export class IncompleteOrders extends Component<IncompleteOrdersProps, IncompleteOrdersState> {
  override state: IncompleteOrdersState = { pendingOrders: [], step: 'closed' };

  /**
   * The way in for the owner; without a basket id it does nothing and no box opens.
   */
  _listPendingOrders = () => {
    const { basketId, dispatch, wrapWithIndicator } = this.props;
    if (basketId) {
      void wrapWithIndicator(
        () => dispatch(listPendingOrders(basketId)),
        ({ data }) => {
          // The step is set together with the orders, so the list never opens on the orders of an
          // earlier request.
          const pendingOrders = getEntries(data?.PendingOrders);
          this.setState({ pendingOrders, step: pendingOrders.length > 0 ? 'list' : 'none' });
        },
      );
    }
  };

  private _cancelPendingOrder = ({ OrderId = '' }: PendingOrder) => {
    const { dispatch, wrapWithIndicator, onFailure } = this.props;
    // The list can still be pressed while it slides away.
    if (this.state.step === 'list') {
      void wrapWithIndicator(
        () => dispatch(abandonOrder(OrderId)),
        () => {
          // The bag is fetched again because the cancellation changes it on the server; the steps
          // of the boxes don't wait for the result.
          void dispatch(followUp(refreshBag()));
          this.setState({ step: 'listLeaving' });
        },
        (error) => this.setState({ step: 'closed' }, () => onFailure(error)),
      );
    }
  };

  /**
   * The list reports its departure after a press on the cross too. The step is "closed" by then,
   * and returning null leaves the state as it is, so no cancellation is announced.
   */
  private tellCancellation = () =>
    this.setState(({ step }) => (step === 'listLeaving' ? { step: 'cancelled' } : null));

  private close = () => this.setState({ step: 'closed' });

  override render() {
    const { pendingOrders, step } = this.state;
    return (
      <>
        <IncompleteOrderModal
          isOpen={step === 'list'}
          orders={pendingOrders}
          cancelPendingOrder={this._cancelPendingOrder}
          onClosed={this.close}
          onGone={this.tellCancellation}
        />
        <OrderCancelledModal isOpen={step === 'cancelled'} onClosed={this.close} />
        <NoIncompleteOrdersModal isOpen={step === 'none'} onClosed={this.close} />
      </>
    );
  }
}
