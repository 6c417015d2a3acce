/*
 * Draws one period of the guarantee as a card that can be ticked: the period and cost on top, the
 * protected value below. It keeps no state of its own; `data.Selected` decides how it looks, and a
 * press hands the whole option to `onSelectCoupon`, so the parent must pass changed data for the
 * tick to move. Two helpers prepare the cost and the wording, and both cope with missing amounts.
 */
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import type { SellbackInsuranceOption } from '../../core/common/types/Basket';
import { decorateNumber } from '../../core/utils/money';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { generateCouponPeriod } from '../logic/generateCouponPeriod';
import { getProductLabel } from '../logic/getProductLabel';
import { SellBackGuaranteeStyleFactory } from './SellBackGuaranteeStyleFactory';

const GREEN_DOLLAR = require('../../res/images/dollar-green.png');
const GOLD_TICK = require('../../res/images/icon-tick-circle-gold.png');
/**
 * Counted in characters, separators included: '1,200' has 5 and is still short.
 */
const SHORT_SAVING = 5;

interface SellBackGuaranteeCouponProps {
  data: SellbackInsuranceOption;
  /** For a coupon that names no saving of its own. */
  saving?: number;
  isDisabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onSelectCoupon?: (coupon: SellbackInsuranceOption) => void;
}

/**
 * A missing or zero amount gives an empty text instead of a price of nothing. 'SGD' with 60
 * becomes 'SGD 60'; without a currency, the formatting is left to `decorateNumber`.
 */
function buildCost(cost: SellbackInsuranceOption['Cost']): string {
  if (!cost?.Amount) {
    return '';
  }
  return cost.Currency
    ? `${getText(cost.Currency)} ${getText(cost.Amount)}`
    : decorateNumber(cost.Amount);
}

/** The words after the saving, broken where the card's width and the saving's length ask for it. */
function buildBenefitLines(saving: unknown): string[] {
  const from = LabelStore.getLabelWithKey('cartScreen-fromSellBackGuarantee');
  const valueLoss = LabelStore.getLabelWithKey('cartScreen-valueLoss');
  // A single line means that the caller's `secondLine` is undefined, and its row isn't drawn.
  if (GridLayout.isTablet) {
    return [`${from} ${valueLoss}`];
  }
  // The first entry shares a row with the saving, so a long saving leaves it only the shorter
  // 'from' label and moves the guarantee's name to the second line. '1,200' takes the first form,
  // '12,000' with its 6 characters the second, as does a saving that isn't a string.
  return typeof saving === 'string' && saving.length <= SHORT_SAVING
    ? [from, valueLoss]
    : [getProductLabel('priceModal-from'), `${getProductLabel('sellBackGuarantee')} ${valueLoss}`];
}

/** One period of the extra guarantee, with its price and the value that it protects. */
export function SellBackGuaranteeCoupon({
  data,
  saving,
  isDisabled,
  containerStyle,
  onSelectCoupon,
}: SellBackGuaranteeCouponProps) {
  const { coupon } = SellBackGuaranteeStyleFactory.getStyle();
  // `||` lets a zero or empty amount fall back to `saving` as well. If that is missing too, the
  // figure is left out, but the words around it stay.
  const shownSaving = data.Savings?.Amount || saving;
  const [firstLine, secondLine] = buildBenefitLines(shownSaving);
  // The tick stands outside the card's view, because the card cuts off what overflows and the tick
  // reaches past its right edge. A disabled coupon loses the tick but keeps the border of a
  // selected one. Without both period and cost, only the empty frame is drawn. `Selected` may be
  // undefined, so it is turned into a real boolean for `aria-checked`.
  return (
    <TouchSurface
      style={containerStyle}
      disabled={isDisabled}
      onPress={() => onSelectCoupon?.(data)}
      role="checkbox"
      aria-checked={Boolean(data.Selected)}
    >
      <View style={[coupon.card, data.Selected && coupon._selected]}>
        {data.Period || data.Cost ? (
          <>
            <View style={coupon.header}>
              <CvnText style={coupon.period}>{generateCouponPeriod(data.Period)}</CvnText>
              <CvnText style={coupon.cost}>{buildCost(data.Cost)}</CvnText>
            </View>
            <View style={coupon.benefit}>
              <View style={coupon.benefitRow}>
                <CvnText style={coupon.saving}>
                  {LabelStore.getLabelWithKey('cartScreen-protect')}{' '}
                </CvnText>
                <Image source={GREEN_DOLLAR} style={coupon.dollar} />
                {shownSaving ? (
                  <CvnText style={coupon.saving}> {getText(shownSaving)}</CvnText>
                ) : null}
                <CvnText style={coupon.note}> {firstLine}</CvnText>
              </View>
              {secondLine ? <CvnText style={coupon.note}>{secondLine}</CvnText> : null}
            </View>
          </>
        ) : null}
      </View>
      {data.Selected && !isDisabled ? <Image source={GOLD_TICK} style={coupon.tick} /> : null}
    </TouchSurface>
  );
}
