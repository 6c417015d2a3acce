import { ANALYTICS_EVENTS } from '../../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../../core/analytics/AnalyticsManager';
import type { RootState } from '../../../core/store/types';
import type { CheckoutStep } from '../logic/checkoutSteps';

/** The first two events go by the step's number, so a review of gift cards sends two. */
export function reportStep(
  index: number,
  step: CheckoutStep,
  { checkout: cart, profile }: Pick<RootState, 'checkout' | 'profile'>,
): void {
  const opening = [ANALYTICS_EVENTS.CHECKOUT, ANALYTICS_EVENTS.PAYMENT_INFO][index];
  if (opening) {
    AnalyticsManager.send(opening, { cart, profile });
  }
  if (step === 'Review') {
    AnalyticsManager.send(ANALYTICS_EVENTS.REVIEW_ORDER, { cart, profile });
  }
}
