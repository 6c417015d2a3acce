/*
 * Heads the order detail with the order's number, its date and its status pill. The id is
 * upper-cased for display only, so 'ab12' reads as '#AB12' while the order keeps its own spelling.
 * The number is selectable, which lets the customer copy it.
 */
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { Order } from '../../../core/common/types/Order';
import { formatDateString } from '../../../core/utils/dates';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderStatusPill } from '../OrderStatusPill';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';

export function OrderHeader({ order }: { order: Order }) {
  const { header, note } = OrderDetailStyleFactory.getStyle();
  return (
    <View style={header.styles}>
      <View style={header.titles}>
        <CvnText style={header.number} selectable>
          {`#${getText(order.Id).toUpperCase()}`}
        </CvnText>
        <CvnText style={note}>
          {`${getDetailLabel('OrderDate')}: ${formatDateString(order.CreatedAt)}`}
        </CvnText>
      </View>
      <OrderStatusPill order={order} />
    </View>
  );
}
