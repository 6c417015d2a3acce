/*
 * Lists the totals of a bag, a checkout or an order as rows of a label and an amount, with a link
 * to enter a coupon at the end. `PriceSummary` chooses the rows and formats the figures,
 * `getCredits` settles whether there is a credits row, and `PriceLine` lays out a single row.
 * Presses on the coupon's row and on the link both go to `onDiscountClicked`.
 */
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import type { BasketTotals, Discount } from '../../core/common/types/Basket';
import type { Order } from '../../core/common/types/Order';
import { decorateNumber, decorateNumberWithoutCurrency } from '../../core/utils/money';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { getDiscountName } from '../logic/lineRules';
import { ShoppingBagStyleFactory } from './ShoppingBagStyleFactory';

const TICKED = require('../../res/images/icon-checkbox-normal.png');

/** The totals of a bag or a checkout, or an order itself. */
type Totals = BasketTotals & Pick<Order, 'Credits'>;

interface PriceSummaryProps {
  order?: Totals | null;
  discounts?: Discount[] | null;
  /** The bag's coupon, whose row can be pressed. */
  currentAppliedDiscount?: Discount;
  onDiscountClicked?: () => void;
  shouldDisplayHaveACoupon?: boolean;
  isFromCart?: boolean;
  isShowZeroCredit?: boolean;
  shippingHelp?: ReactNode;
  /** In place of the credits row. */
  children?: ReactNode;
}

/**
 * Undefined means no credits row. A numeric `CreditsApplied` decides alone, even when it is 0:
 * with the flag it gives 0 and the row reads "-0", without the flag the row goes. `Credits.Total`
 * is read only when `CreditsApplied` isn't a number, and a 0 there gives no row whatever the flag
 * says.
 */
function getCredits({ CreditsApplied, Credits }: Totals, isShowZeroCredit: boolean) {
  if (typeof CreditsApplied === 'number') {
    return CreditsApplied !== 0 || isShowZeroCredit ? CreditsApplied : undefined;
  }
  return Credits?.Total || undefined;
}

/** The rows of money from the subtotal to shipping. Every figure is the server's. */
export function PriceSummary({
  order,
  discounts,
  currentAppliedDiscount,
  onDiscountClicked,
  shouldDisplayHaveACoupon,
  isFromCart = false,
  isShowZeroCredit = true,
  shippingHelp,
  children,
}: PriceSummaryProps) {
  const { couponLink } = ShoppingBagStyleFactory.getStyle();
  // Without an order the subtotal and shipping rows still appear. Shipping reads as free only when
  // its total is exactly 0, so an undefined total is formatted as an amount instead.
  const totals = order ?? {};
  // Used only when `children` is null or undefined; `false` as children leaves the place empty.
  const credits = getCredits(totals, isShowZeroCredit);
  // `||` also passes over a 0, so 0 and 45 give 45, while two zeros fail the `> 0` check below and
  // draw no row.
  const guarantee = totals.SellbackInsuranceTotal || totals.InsuranceTotal;
  // Kept unfiltered because the coupon link looks at hidden discounts too: one with a code removes
  // the link even in the bag, where its own row is left out.
  const allDiscounts = getEntries(discounts);

  const renderDiscount = (discount: Discount, index: number) => {
    const isCoupon = currentAppliedDiscount && currentAppliedDiscount.Code === discount.Code;
    // The key is set here and on the wrapper below, because either of them can be the element that
    // `map` returns.
    const line = (
      <PriceLine
        key={index}
        label={getDiscountName(discount)}
        amount={`-${decorateNumber(discount.Amount, true)}`}
        isDiscount
        isUnderlined={isCoupon}
      />
    );
    return isCoupon ? (
      <TouchSurface key={index} onPress={() => onDiscountClicked?.()} role="button">
        {line}
      </TouchSurface>
    ) : (
      line
    );
  };

  return (
    <View>
      <PriceLine
        label={LabelStore.getLabelWithKey('cartScreen-subTotal')}
        amount={decorateNumber(totals.ItemTotal, true)}
        isFirst
      />
      {children ??
        (credits !== undefined && (
          <PriceLine
            label={LabelStore.getLabelWithKey('cartScreen-creditsApplied')}
            amount={`-${decorateNumberWithoutCurrency(credits)}`}
          />
        ))}
      {allDiscounts.filter(({ IsHidden }) => !(isFromCart && IsHidden)).map(renderDiscount)}
      {Number(guarantee) > 0 && (
        <PriceLine
          label={`${LabelStore.getLabelWithKey('productDetailScreen-sellBackGuarantee')}+`}
          amount={decorateNumber(guarantee, true)}
        />
      )}
      <PriceLine
        label={LabelStore.getLabelWithKey('cartScreen-shipping')}
        help={shippingHelp}
        amount={
          totals.ShippingTotal === 0
            ? LabelStore.getLabelWithKey('cartScreen-freeShipping')
            : decorateNumber(totals.ShippingTotal, true)
        }
      />
      {shouldDisplayHaveACoupon && !allDiscounts.some(({ Code }) => Code) && (
        <TouchSurface style={couponLink.styles} onPress={() => onDiscountClicked?.()} role="button">
          <CvnText style={couponLink.text}>
            {LabelStore.getLabelWithKey('cartScreen-HaveACoupon')}
          </CvnText>
        </TouchSurface>
      )}
    </View>
  );
}

interface PriceLineProps {
  label: string;
  amount: string;
  help?: ReactNode;
  isFirst?: boolean;
  isDiscount?: boolean;
  isUnderlined?: boolean;
}

/**
 * The gap grows to push the amount to the right edge, and a long label shrinks and is cut to one
 * line, so the amount keeps its room.
 */
function PriceLine({ label, amount, help, isFirst, isDiscount, isUnderlined }: PriceLineProps) {
  const table = ShoppingBagStyleFactory.getStyle().priceLine;
  const text = [table.text.styles, isFirst && table.text._first];
  return (
    <View style={[table.styles, isFirst && table._first]}>
      {isDiscount && <Image source={TICKED} style={table.icon} />}
      <CvnText
        style={[text, table.label.styles, isUnderlined && table.label._underlined]}
        numberOfLines={1}
      >
        {label}
      </CvnText>
      {help}
      <View style={table.gap} />
      <CvnText style={text}>{amount}</CvnText>
    </View>
  );
}
