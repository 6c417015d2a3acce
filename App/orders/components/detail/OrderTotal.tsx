/*
 * Shows the order's grand total as a foldable row whose detail, the price summary with the
 * discounts, opens above the title. The caller can set whether it is open through isOpen. Credits
 * earned appear under the title only when there are some: Boolean turns a total of 0 into false,
 * so no stray 0 is rendered.
 */
import { CreditsEarnedView } from '../../../checkout/components/CreditsEarnedView';
import { PriceSummary } from '../../../checkout/components/PriceSummary';
import type { Order } from '../../../core/common/types/Order';
import { decorateNumber } from '../../../core/utils/money';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';

/** The sum, which unfolds upwards into how it came about. */
export function OrderTotal({ order, isOpen }: { order: Order; isOpen?: boolean }) {
  const { total } = OrderDetailStyleFactory.getStyle();
  return (
    <ToggleItem
      title={getDetailLabel('Total')}
      secondTitle={decorateNumber(order.GrandTotal, true)}
      openToggle={isOpen}
      detailAboveTitle
      detail={<PriceSummary order={order} discounts={order.Discounts} />}
      detailViewStyle={total.summary}
      titleFooterComponent={
        Boolean(order.EarnedCreditsTotal) && (
          <CreditsEarnedView rebatesTotal={order.EarnedCreditsTotal} styles={total.credits} />
        )
      }
    />
  );
}
