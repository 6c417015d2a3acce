/*
 * Shows one unpaid order as a card with its number, date, total and reserved credits, and a button
 * to cancel it.
 */
import { View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import type { PendingOrder } from '../../../../core/common/types/Order';
import { formatDateString } from '../../../../core/utils/dates';
import { decorateNumber } from '../../../../core/utils/money';
import { labelsOf } from '../../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../../ui/text/CvnText';
import { InfoModalStyleFactory } from '../InfoModalStyleFactory';

interface PendingOrderCardProps {
  order: PendingOrder;
  /**
   * Takes no order, so the parent has to bind the right one for each card.
   */
  cancelPendingOrder: () => void;
}

const getLabel = labelsOf('cartScreen-');

export function PendingOrderCard({ order, cancelPendingOrder }: PendingOrderCardProps) {
  // Called without a window width, which is fine because only the constant orders part is read.
  const table = InfoModalStyleFactory.getStyle().orders;
  // Puts a translated caption and its value into one text, so that they wrap together as a line;
  // name is a label key after "cartScreen-", and the value must already be formatted.
  const renderFact = (name: string, value: string) => (
    <CvnText style={table.caption}>
      {getLabel(name)}: <CvnText style={table.value}>{value}</CvnText>
    </CvnText>
  );
  return (
    <View style={table.card}>
      <CvnText style={table.number}>#{getText(order.OrderId)}</CvnText>
      {renderFact('OrderDate', formatDateString(order.OrderDate))}
      {renderFact('OrderTotal', decorateNumber(order.OrderTotal))}
      {renderFact('ReservedCredits', decorateNumber(order.CreditsUsed))}
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonText={getLabel('CancelOrder')}
        buttonStyle={table.button}
        onPress={cancelPendingOrder}
      />
    </View>
  );
}
