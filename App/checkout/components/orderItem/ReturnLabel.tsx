/*
 * Turns the return state of an order line into the text that the shopper reads about it. The state
 * comes from getReturnState, which weighs the line and the optional shipment; here it only selects
 * labels and, for a requested return, whether the details can be pressed.
 */
import type { OrderLineItem, Shipment } from '../../../core/common/types/Order';
import { formatDateStringForReturn } from '../../../core/utils/dates';
import { labelsOf } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getReturnState } from '../../logic/lineRules';
import { OrderItemStyleFactory } from '../OrderItemStyleFactory';

interface ReturnLabelProps {
  line: OrderLineItem;
  shipment?: Pick<Shipment, 'Status'>;
  onViewDetails?: () => void;
}

const getLabel = labelsOf('OrderDetailScreen-');

export function ReturnLabel({ line, shipment, onViewDetails }: ReturnLabelProps) {
  const table = OrderItemStyleFactory.getStyle().returnLabel;
  // Built ahead of the switch because the 'requested' case uses the same text twice, once inside a
  // touch surface and once bare.
  const details = <CvnText style={[table.styles, table.link]}>{getLabel('ViewDetails')}</CvnText>;
  switch (getReturnState(line, shipment)) {
    // The press is wrapped in an arrow function, so onViewDetails gets no event as an argument.
    case 'requested':
      return (
        <>
          <CvnText style={table.styles}>{getLabel('YouHaveRequestedAReturn')}</CvnText>
          {onViewDetails ? (
            <TouchSurface onPress={() => onViewDetails()} role="link">
              {details}
            </TouchSurface>
          ) : (
            // In the list of orders the press belongs to the card, which leads to the details.
            details
          )}
        </>
      );
    case 'notReturnable':
      return <CvnText style={table.styles}>{getLabel('ThisItemIsNotReturnable')}</CvnText>;
    case 'returnable':
      return (
        <CvnText style={table.styles}>
          {getLabel('ReturnableUntil')} {formatDateStringForReturn(line.BuyerProtectionEndDate)}
        </CvnText>
      );
    // Any other state leaves no text and takes no space.
    default:
      return null;
  }
}
