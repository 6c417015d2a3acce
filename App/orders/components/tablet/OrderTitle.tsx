/*
 * Writes an order's number and creation date as two texts, for the list row and the detail header
 * alike. It returns a fragment, so spacing and alignment come from the container, which has to set
 * its own gap.
 */
import { getText } from '../../../core/common/getText';
import type { OrderSummary } from '../../../core/common/types/Order';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { OrderScreenStyleFactory } from './OrderScreenStyleFactory';

/** Number and date. Tablets show the number as the server writes it. */
export function OrderTitle({ order }: { order: OrderSummary }) {
  const table = OrderScreenStyleFactory.getStyle();
  const label = LabelStore.getLabelWithKey('OrderScreen-OrderDate');
  return (
    <>
      <CvnText style={table.number}>{`#${getText(order.Id)}`}</CvnText>
      <CvnText style={table.note}>{`${label}: ${formatDateString(order.CreatedAt)}`}</CvnText>
    </>
  );
}
