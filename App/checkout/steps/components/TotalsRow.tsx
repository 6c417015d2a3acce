/*
 * Shows the total as a folding row whose detail, the price breakdown, sits above the title. A
 * fixed row can't be toggled and stays as isOpen sets it.
 */
import type { Checkout } from '../../../core/common/types/Checkout';
import { decorateNumber } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CheckoutReviewParts } from '../../components/CheckoutReviewParts';
import { CreditsEarnedView } from '../../components/CreditsEarnedView';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';

interface TotalsRowProps {
  checkout: Checkout;
  /** At first. */
  isOpen: boolean;
  isFixed?: boolean;
}

/** What is to be paid; opened, how it comes about. */
export function TotalsRow({ checkout, isOpen, isFixed }: TotalsRowProps) {
  // The folding paddings come later in the style arrays and win: a foldable row's detail gets 20
  // on the right, a fixed one keeps 15.
  const { totals } = CheckoutStyleFactory.getStyle();
  // Missing or 0 leaves the footer out. The ternary matters, since && would hand the number 0
  // itself on as the footer.
  const earned = checkout.Totals?.EarnedCreditsTotal;
  return (
    <ToggleItem
      title={LabelStore.getLabelWithKey('cartScreen-total')}
      secondTitle={decorateNumber(checkout.Totals?.Total, true)}
      detail={<CheckoutReviewParts.PriceDetail checkout={checkout} />}
      detailViewStyle={[totals.detail, !isFixed && totals._folding.detail]}
      detailAboveTitle
      openToggle={isOpen}
      disallowToggle={isFixed}
      titleFooterComponent={
        earned ? (
          <CreditsEarnedView
            rebatesTotal={earned}
            styles={[totals.credits, !isFixed && totals._folding.credits]}
          />
        ) : null
      }
    />
  );
}
