/*
 * Words the price band and the commission of one row of the content. Amounts pass through
 * readAmount, whose empty string for a missing or zero amount steers the choice between the
 * wordings.
 */
import { getNumber } from '../../../core/common/getNumber';
import { GridLayout } from '../../../core/common/GridLayout';
import type { WhiteGloveCommission } from '../../../core/common/types/SellLanding';
import { decorateNumber } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';

const readAmount = (amount: unknown) =>
  getNumber(amount) > 0 ? decorateNumber(getNumber(amount), false, true) : '';

/** The content gives the band "below X" as a minimum of X alone, and "above X" as a maximum. */
export function describePriceBand({ min_price, max_price }: WhiteGloveCommission): string {
  // Both ends become text or an empty string here, so the tests below ask whether an end is given.
  const [min, max] = [min_price, max_price].map(readAmount);
  if (min && max) {
    return `${LabelStore.getLabelWithKey('salesChangePriceScreen-tableTitleSellingPrice')}:${GridLayout.isTablet ? '\n' : ' '}${min} - ${max}`;
  }
  if (min) {
    return `${LabelStore.getLabelWithKey('WhiteGloveScreen-SellingPriceBelow')} ${min}`;
  }
  // With neither end given, the result is the empty string.
  return max && `${LabelStore.getLabelWithKey('WhiteGloveScreen-SellingPriceAbove')} ${max}`;
}

export function describeCommission({
  commission,
  commission_percentage: percentage,
}: WhiteGloveCommission): string {
  // An amount goes before a percentage: commission 0 with percentage 30 reads as 30%, while
  // commission 90 hides any percentage.
  const share = readAmount(commission) || (getNumber(percentage) > 0 ? `${percentage}%` : '');
  return share && `${LabelStore.getLabelWithKey('WhiteGloveScreen-OurCommission')} ${share}`;
}
