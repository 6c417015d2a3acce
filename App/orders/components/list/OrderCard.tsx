/*
 * Shows one order in the list as a card: a header with number and date, the items with their
 * pictures, and a footer with total and status. Pressing the card or its header calls onPress with
 * the whole order, while a picture goes to its own handler with the product's id. Each item is
 * copied before the extra fields are added, so the order passed on is the one that came in.
 */
import { Image, View } from 'react-native';
import { OrderItem } from '../../../checkout/components/OrderItem';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { OrderSummary } from '../../../core/common/types/Order';
import { formatDateString } from '../../../core/utils/dates';
import { decorateNumber } from '../../../core/utils/money';
import { labelsOf } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { OrderStatusPill } from '../OrderStatusPill';
import { OrderStyleFactory } from './OrderStyleFactory';

const ARROW = require('../../../res/images/arrow-small-right.png');

const getLabel = labelsOf('orderListingScreen-');

interface OrderCardProps {
  order: OrderSummary;
  onPress: (order: OrderSummary) => void;
  /**
   * The second argument tells vouchers from ordinary products; it is optional, so a handler must
   * cope without it.
   */
  onProductImagePress: (productId: Identifier, isVoucher?: boolean) => void;
}

/**
 * IsVoucherItem is worked out from the parent category on each line: an item whose parent has the
 * UrlName 'gift-vouchers' gets true, and one with another parent, or with no category at all, gets
 * false. It is set after the item is spread, so it replaces any value already there.
 */
export function OrderCard({ order, onPress, onProductImagePress }: OrderCardProps) {
  const { card, arrow } = OrderStyleFactory.getStyle();
  // The card and its header share this one function, so a tap on either opens the same order.
  const open = () => onPress(order);
  return (
    // The pictures are buttons of their own, so for screen readers the header stands for the card.
    <TouchSurface style={card.styles} onPress={open} accessible={false} tabIndex={-1}>
      <TouchSurface style={card.header} onPress={open} role="button">
        <View style={card.titles}>
          <CvnText style={card.number}>{`#${getText(order.Id).toUpperCase()}`}</CvnText>
          <CvnText style={card.date}>
            {`${getLabel('orderDate')}: ${formatDateString(order.CreatedAt)}`}
          </CvnText>
        </View>
        <Image source={ARROW} style={arrow} resizeMode="contain" />
      </TouchSurface>
      <View style={card.items}>
        {getEntries(order.Items).map((item, index) => (
          <OrderItem
            key={index}
            item={{
              ...item,
              onProductImagePress,
              // The list's lines carry no flag of their own.
              IsVoucherItem: item.Category?.Parent?.UrlName === 'gift-vouchers',
            }}
            isFromCart={false}
            isFromListing
            showDiscounts={false}
            showRebates={false}
            imageStyle={card.image}
          />
        ))}
      </View>
      <View style={card.footer}>
        <CvnText style={card.total}>
          {`${getLabel('Total')}: ${decorateNumber(order.OrderTotal, true)}`}
        </CvnText>
        <OrderStatusPill order={order} />
      </View>
    </TouchSurface>
  );
}
