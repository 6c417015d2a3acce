/*
 * Supplies the building blocks of the checkout review: a bag line, the price breakdown, a policy
 * to agree to and a section header. They are exported as one object and don't call each other.
 * None of them holds state; ticks, errors and presses belong to the caller.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { BasketItem } from '../../core/common/types/Basket';
import type { Checkout } from '../../core/common/types/Checkout';
import { LabelStore } from '../../localisation/LabelStore';
import type { Failure } from '../../ui/boxes/failureMessages';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { ErrorMessage } from '../../ui/inputs/ErrorMessage';
import { TickBox } from '../../ui/inputs/TickBox';
import { CvnText } from '../../ui/text/CvnText';
import { buildOrderLine } from '../logic/lineRules';
import { OrderItem } from './OrderItem';
import { PriceSummary } from './PriceSummary';
import { ShoppingBagStyleFactory } from './ShoppingBagStyleFactory';

interface ItemProps {
  item: BasketItem;
  isCreditsChecked?: boolean;
  /** The line that the caller draws above the box, which keeps its distance. */
  estimatedDelivery?: ReactNode;
}

/**
 * The line is converted by buildOrderLine into the form OrderItem takes. The estimate isn't drawn
 * here; its presence only selects the style for an item standing below one.
 */
function Item({ item, isCreditsChecked, estimatedDelivery }: ItemProps) {
  const table = ShoppingBagStyleFactory.getStyle().reviewItem;
  return (
    <View style={[table.styles, estimatedDelivery ? table._belowEstimate : null]}>
      <OrderItem item={buildOrderLine(item)} isCreditsChecked={isCreditsChecked} isFromCheckout />
    </View>
  );
}

/**
 * Passes the checkout's totals and discounts on, and turns off the row for credits of zero.
 */
function PriceDetail({ checkout }: { checkout: Checkout }) {
  return (
    <PriceSummary order={checkout.Totals} discounts={checkout.Discounts} isShowZeroCredit={false} />
  );
}

/**
 * The caller holds the tick: a press is only reported, and isSelected must change for the box to
 * follow.
 */
interface PolicyViewProps {
  isSelected?: boolean;
  onPress: () => void;
  text: string;
  /** Follows the text without a blank. */
  linkText?: string;
  onPressLink?: () => void;
  error?: Failure;
}

/**
 * The tick box is labelled with text and link together, so a screen reader gets the whole
 * sentence. The link is nested in the text but handles its own press, so opening the policy
 * doesn't also toggle the tick. Any blank between the two has to be part of one of the strings.
 */
function PolicyView({
  isSelected,
  onPress,
  text,
  linkText = '',
  onPressLink,
  error,
}: PolicyViewProps) {
  const table = ShoppingBagStyleFactory.getStyle().policy;
  return (
    <View>
      <View style={table.styles}>
        <TickBox isTicked={isSelected} label={text + linkText} onPress={onPress} />
        <CvnText style={table.text} onPress={() => onPress()}>
          {text}
          {linkText ? (
            <CvnText style={table.link} onPress={() => onPressLink?.()} role="link">
              {linkText}
            </CvnText>
          ) : null}
        </CvnText>
      </View>
      <ErrorMessage error={error} containerStyle={table.error} />
    </View>
  );
}

/**
 * The link for changing a section appears only when a handler is given, so a section that can't be
 * changed simply leaves it out. The handler is called without the press event.
 */
function Header({ title, onChangePress }: { title: string; onChangePress?: () => void }) {
  const table = ShoppingBagStyleFactory.getStyle().sectionHeader;
  return (
    <View style={table.styles}>
      <CvnText style={table.title} role="heading">
        {title}
      </CvnText>
      {onChangePress && (
        <TouchSurface onPress={() => onChangePress()} hitSlop={12} role="button">
          <CvnText style={table.link}>
            {LabelStore.getLabelWithKey('checkoutScreen-change')}
          </CvnText>
        </TouchSurface>
      )}
    </View>
  );
}

export const CheckoutReviewParts = { Item, PriceDetail, PolicyView, Header };
