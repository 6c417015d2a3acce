import { getText } from '../../core/common/getText';
import { LabelStore } from '../../localisation/LabelStore';

const MONTHS = new Map([
  ['SixMonths', 6],
  ['TwelveMonths', 12],
]);

/** "SixMonths" reads "6 Months"; a period that we don't know is shown as the server names it. */
export function generateCouponPeriod(period?: string | null): string | undefined {
  const name = getText(period);
  const months = MONTHS.get(name);
  if (!months) {
    return name || undefined;
  }
  const unit = LabelStore.getLabelWithKey('checkoutScreen-paymentGroup-months');
  return `${months} ${unit.charAt(0).toUpperCase()}${unit.slice(1)}`;
}
