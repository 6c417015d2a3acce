/*
 * Shows what a piece is worth when sold back, with an explanation, an offer of the extra guarantee
 * and a card for each coupon on show. The inputs are normalised first, then the title, the two
 * texts and the cards are built as separate elements, and at the end `mode` decides where in the
 * folding bar the texts go. Which coupon is selected comes in with the data, and a press on a card
 * goes out through `onSelectCoupon`; nothing about the choice is stored here.
 */
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { getNumber } from '../../core/common/getNumber';
import { getText } from '../../core/common/getText';
import type { SellbackInsuranceOption } from '../../core/common/types/Basket';
import { numberWithCommas } from '../../core/utils/money';
import { generateDynamicValue } from '../../core/utils/texts';
import { LabelStore } from '../../localisation/LabelStore';
import { ToggleBar } from '../../ui/folding/ToggleBar';
import { CvnText } from '../../ui/text/CvnText';
import { generateCouponPeriod } from '../logic/generateCouponPeriod';
import { getProductLabel } from '../logic/getProductLabel';
import { SellBackGuaranteeCoupon } from './SellBackGuaranteeCoupon';
import { SellBackGuaranteeStyleFactory } from './SellBackGuaranteeStyleFactory';

const GREEN_DOLLAR = require('../../res/images/dollar-green.png');
const RED_DOLLAR = require('../../res/images/dollar-red.png');
const PLUS = require('../../res/images/icon-plus-small.png');

/** Collapsed, `Simple` keeps only its title; `Default` hides only the coupons. */
export const DisplayMode = { Default: 0, Simple: 1 } as const;

interface SellBackGuaranteeInfoProps {
  mode?: number;
  /** What we pay for the piece now. */
  price?: number | null;
  /** What we pay from `fullPriceEffectiveDate` on, a date that the server has worded. */
  nextPrice?: number | null;
  fullPriceEffectiveDate?: string | null;
  /** The periods of the extra guarantee. */
  coupons?: readonly SellbackInsuranceOption[] | null;
  /**
   * Lets the title show the price even if `isSBGProduct` is false. The texts below the title don't
   * depend on it.
   */
  isCouponApplied?: boolean;
  /** The extra guarantee can be had for the piece. */
  isEligible?: boolean;
  /** The piece has the guarantee without any coupon. */
  isSBGProduct?: boolean;
  isShowReadMore?: boolean;
  isHideDescAtStart?: boolean;
  isDisabledShowHideDesc?: boolean;
  /**
   * Passed on to the cards, which then take no press and show no tick.
   */
  isDisableCoupon?: boolean;
  /**
   * Leaves out the cards without `Selected`; if none is selected, no card is shown.
   */
  isShowSelectedCouponOnly?: boolean;
  onPressReadMore?: () => void;
  onSelectCoupon?: (coupon: SellbackInsuranceOption) => void;
  /**
   * Placed after the panel's own styles, so an entry here wins where both set the same key.
   */
  styleToogleable?: { containerContent?: StyleProp<ViewStyle>; icon?: StyleProp<ViewStyle> };
}

/** Tells at what value we buy a piece back, and offers the coupons that secure this value. */
export function SellBackGuaranteeInfo({
  mode = DisplayMode.Default,
  price: givenPrice,
  nextPrice,
  fullPriceEffectiveDate,
  coupons,
  isCouponApplied,
  isEligible = true,
  isSBGProduct = true,
  isShowReadMore = true,
  isHideDescAtStart = true,
  isDisabledShowHideDesc,
  isDisableCoupon,
  isShowSelectedCouponOnly,
  onPressReadMore,
  onSelectCoupon,
  styleToogleable,
}: SellBackGuaranteeInfoProps) {
  const table = SellBackGuaranteeStyleFactory.getStyle();
  const price = getNumber(givenPrice);
  // A price alone isn't enough: 1200 for a piece outside the guarantee gives false, and so does a
  // guaranteed piece with a price of 0. Without a value, `valueInfo` is dropped and `extraInfo`
  // uses its other wording.
  const hasValue = price > 0 && isSBGProduct;
  const options = getEntries(coupons);
  const name = getProductLabel('sellBackGuarantee');
  const isSimple = mode === DisplayMode.Simple;

  // The amount is the price if the piece has the guarantee or a coupon is applied, otherwise 0. So
  // 1200 reads '0' for a piece outside the guarantee until a coupon turns it into '1,200'.
  const title = (
    <View style={table.row}>
      <CvnText style={table.title}>{name}:</CvnText>
      <Image source={GREEN_DOLLAR} style={table.dollar} />
      <CvnText style={table.amount}>
        {numberWithCommas(isSBGProduct || isCouponApplied ? price : 0)}
      </CvnText>
    </View>
  );

  // Used in two places, of which at most one shows it: `valueInfo` takes it when the piece isn't
  // eligible, `extraInfo` exists only when it is. Keep these conditions opposed, or the link
  // appears twice or not at all. With `isShowReadMore` off this is `false`, which React draws as
  // nothing.
  const readMore = isShowReadMore && (
    <CvnText onPress={onPressReadMore} role="link">
      {' '}
      <CvnText style={table.link}>{LabelStore.getLabelWithKey('SellBackScreen-readMore')}</CvnText>
      {' >'}
    </CvnText>
  );

  // The sentence about the later price needs both the date and the price; a `nextPrice` of null or
  // 0 leaves only the general sentence.
  const valueInfo = hasValue && (
    <View style={table.paragraph}>
      {fullPriceEffectiveDate && nextPrice ? (
        <View style={table.row}>
          <CvnText style={[table.sentence, table.drop]}>
            {getProductLabel('sellBack-after')}{' '}
            <CvnText style={table.italic}>{getText(fullPriceEffectiveDate)}</CvnText>
          </CvnText>
          <Image source={RED_DOLLAR} style={table.dollar} />
          <CvnText style={[table.sentence, table.drop, table.bold]}>
            {numberWithCommas(getText(nextPrice))}
          </CvnText>
        </View>
      ) : null}
      <CvnText style={table.sentence}>
        {getProductLabel('sellBack-guarantee')} {!isEligible && readMore}
      </CvnText>
    </View>
  );

  // Taken from the last option in the order given, not from the longest: twelve months followed by
  // six names six. For an empty list `at(-1)` is undefined, and the default label stands in
  // whenever no period text comes back.
  const period =
    generateCouponPeriod(options.at(-1)?.Period) ??
    getProductLabel('sellBack-extraGuaranteeDefaultCoverage');
  // The period is filled only into the wording for a piece with a value; the other wording is used
  // as it stands.
  const extraInfo = isEligible && (
    <View style={table.paragraph}>
      <CvnText style={table.sentence}>
        {hasValue
          ? generateDynamicValue(getProductLabel('sellBack-extraGuarantee'), [period])
          : getProductLabel('sellBack-extraGuaranteeNonSBG')}
      </CvnText>
      <View style={table.row}>
        <CvnText style={[table.sentence, table.bold]}>{name}</CvnText>
        <Image source={PLUS} style={table.plus} />
        <CvnText style={table.sentence}>.{readMore}</CvnText>
      </View>
    </View>
  );

  // The key is the position after filtering, so a card may be reused for another coupon when the
  // filter changes. That works because the card keeps no state. The price is handed over as the
  // saving only for a piece outside the guarantee, and a coupon's own saving still comes first.
  const cards = options
    .filter(({ Selected }) => Selected || !isShowSelectedCouponOnly)
    .map((coupon, index) => (
      <SellBackGuaranteeCoupon
        key={index}
        data={coupon}
        saving={isSBGProduct ? undefined : price}
        isDisabled={isDisableCoupon}
        containerStyle={table.coupon.spacing}
        onSelectCoupon={onSelectCoupon}
      />
    ));

  // Each text is placed once: in the title for `Default`, where it stays visible, or in the
  // folding part for `Simple`. The cards are in the folding part in both modes.
  return (
    <ToggleBar
      isOpen={isHideDescAtStart}
      disabled={isDisabledShowHideDesc}
      hasPressableTitle={!isSimple && isShowReadMore}
      containerContentStyle={[table.section, styleToogleable?.containerContent]}
      touchableStyle={table.header.band}
      headerStyle={table.header.styles}
      titleContainerStyle={table.header.content}
      iconStyle={[table.header.arrow, styleToogleable?.icon]}
      titleComponent={
        <>
          {title}
          {!isSimple && valueInfo}
          {!isSimple && extraInfo}
        </>
      }
      footerDetailComponent={
        <View style={table.details}>
          {isSimple && valueInfo}
          {isSimple && extraInfo}
          {cards}
        </View>
      }
    />
  );
}
