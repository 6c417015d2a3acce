/*
 * Shows three dialogs about pending orders, each a thin layer over the shared InfoModal. One lists
 * the orders in a scrolling column of cards with a cancel action, and the other two are plain
 * notices with a picture. The caller's opening and closing props go through to InfoModal
 * unchanged, so no dialog keeps state of its own.
 */
import { ScrollView } from 'react-native';
import type { PendingOrder } from '../../../../core/common/types/Order';
import { InfoModal, type OpenAndClose } from '../InfoModal';
import { InfoModalStyleFactory } from '../InfoModalStyleFactory';
import { PendingOrderCard } from './PendingOrderCard';

const CANCELLED = require('../../../../res/images/offer-submitted.png');
const DOLLAR = require('../../../../res/images/dollar-black-modal.png');

interface IncompleteOrderModalProps extends OpenAndClose {
  orders: PendingOrder[];
  cancelPendingOrder: (order: PendingOrder) => void;
  /**
   * The component doesn't pick this out, so it reaches InfoModal with the remaining props.
   */
  onGone: () => void;
}

/**
 * Each card gets a callback already bound to its order, so the card needn't pass the order back.
 * The style for several orders applies from the second one on.
 */
export function IncompleteOrderModal({
  orders,
  cancelPendingOrder,
  ...modal
}: IncompleteOrderModalProps) {
  const table = InfoModalStyleFactory.getStyle().orders;
  return (
    <InfoModal
      {...modal}
      title="AreYouMissingYourCredits"
      text="IncompleteOrderHint"
      tabletWidth={400}
    >
      <ScrollView
        style={[table.styles, orders.length > 1 && table._several]}
        contentContainerStyle={table.content}
      >
        {orders.map((order, index) => (
          <PendingOrderCard
            key={index}
            order={order}
            cancelPendingOrder={() => cancelPendingOrder(order)}
          />
        ))}
      </ScrollView>
    </InfoModal>
  );
}

export function OrderCancelledModal(props: OpenAndClose) {
  return (
    <InfoModal
      {...props}
      image={CANCELLED}
      title="OrderCancellation"
      text="YourOrderHasBeenCancelled"
    />
  );
}

export function NoIncompleteOrdersModal(props: OpenAndClose) {
  return (
    <InfoModal
      {...props}
      image={DOLLAR}
      title="CREDITS"
      text="BeRewardedWithOurNewSpendAndRebate"
      hint={{ title: 'LookingForYourCredits', text: 'CheckBackHere' }}
    />
  );
}
