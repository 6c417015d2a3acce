/*
 * Draws a boutique's part of the order: a box with its header, and the lines that go inside. The
 * lines are split into pieces in stock and pre-orders, and each group is drawn under its own
 * delivery estimate. BoutiqueBox takes its content as children, so the caller decides what stands
 * with the lines.
 */
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import type { BasketItem } from '../../../core/common/types/Basket';
import type { CheckoutBoutique } from '../../../core/common/types/Checkout';
import { isVoucherOnlyBoutique } from '../../../core/utils/productRules';
import { CvnText } from '../../../ui/text/CvnText';
import { CheckoutBoutiqueHeader } from '../../components/CheckoutBoutiqueHeader';
import { CheckoutReviewParts } from '../../components/CheckoutReviewParts';
import { LineGuarantee } from '../../components/LineGuarantee';
import { getEstimateText } from '../../logic/getEstimateText';
import { splitPreOrders } from '../../logic/lineRules';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';

/**
 * Passed through BoutiqueLines unchanged and the same for each line of the boutique.
 */
interface LineOptions {
  isCreditsChecked?: boolean;
  isGuaranteeFolded: boolean;
}

/** The guarantee was chosen in the bag; here it is only shown. */
function Guarantee({ item, isFolded }: { item: BasketItem; isFolded: boolean }) {
  // An amount of 0 counts as no coupon. Then the icon shrinks from 10 to 0 and the description
  // can't be unfolded; with an amount, both are there.
  const isCouponApplied = Boolean(item.SellbackInsurance?.Amount);
  const iconSize = isCouponApplied ? 10 : 0;
  return (
    <LineGuarantee
      line={item}
      isHideDescAtStart={isFolded}
      isDisabledShowHideDesc={!isCouponApplied}
      isDisableCoupon
      isShowSelectedCouponOnly
      styleToogleable={{ icon: { width: iconSize, height: iconSize } }}
    />
  );
}

/** Pieces that are sent together, under the time that they will take. */
function Lines({ items, ...options }: LineOptions & { items: BasketItem[] }) {
  const table = CheckoutStyleFactory.getStyle();
  const isVoucherOnly = isVoucherOnlyBoutique(items);
  // The first piece speaks for the whole group, so `items` must not be empty; BoutiqueLines sees
  // to that. A group of vouchers alone gets no estimate.
  const text = isVoucherOnly ? '' : getEstimateText(items[0]);
  const estimate = text ? <CvnText style={table.note}>{text}</CvnText> : null;
  return (
    <View style={table.boutique.lines}>
      {items.map((item, index) => (
        <View key={index} style={isVoucherOnly ? table.boutique.voucherLine : table.boutique.line}>
          {index === 0 && estimate}
          <CheckoutReviewParts.Item
            item={item}
            isCreditsChecked={options.isCreditsChecked}
            estimatedDelivery={index === 0 && estimate}
          />
          <Guarantee item={item} isFolded={options.isGuaranteeFolded} />
        </View>
      ))}
    </View>
  );
}

/** A boutique's lines: those in stock first, then the pre-orders. Typing doesn't redraw them. */
export const BoutiqueLines = memo(function BoutiqueLines(
  props: LineOptions & { boutique: CheckoutBoutique },
) {
  // A boutique without Items draws nothing. With two pieces in stock and one pre-order there are
  // two groups, and the second gets the extra style because something stands above it. The memo
  // compares props by identity, so it spares a redraw only while the same boutique object is
  // passed.
  const { ordinary, preOrders } = splitPreOrders(props.boutique.Items ?? []);
  return (
    <>
      {ordinary.length > 0 && <Lines {...props} items={ordinary} />}
      {preOrders.length > 0 && (
        <View style={ordinary.length > 0 && CheckoutStyleFactory.getStyle().boutique.preOrders}>
          <Lines {...props} items={preOrders} />
        </View>
      )}
    </>
  );
});

export function BoutiqueBox(props: { boutique: CheckoutBoutique; children: ReactNode }) {
  return (
    <View style={CheckoutStyleFactory.getStyle().boutique.styles}>
      <CheckoutBoutiqueHeader boutique={props.boutique} />
      {props.children}
    </View>
  );
}
