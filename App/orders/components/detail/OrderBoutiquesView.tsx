/*
 * Lays out what was bought, one section per boutique: a header first, then a block for each of its
 * shipments. The shipment rules take the order's status together with the boutique and return
 * ready-made views, which are spread into the blocks as props, so this code decides nothing about
 * captions or returns itself. The order and its handlers are passed down unchanged for the buttons
 * further in.
 */
import { View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Order, OrderBoutique } from '../../../core/common/types/Order';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { buildShipmentViews, getBoutiqueEstimate } from '../../logic/shipmentRules';
import type { OrderHandlers } from '../OrderDetailActions';
import { DeliveryLine } from './DeliveryLine';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';
import { ShipmentBlock } from './ShipmentBlock';

interface OrderBoutiquesViewProps {
  order: Order;
  handlers: OrderHandlers;
}

/**
 * A wish that is missing or empty gives null, so its label never stands alone without a value
 * beneath it.
 */
function DeliveryWish({ name, wish }: { name: string; wish?: string }) {
  const { note, text } = OrderDetailStyleFactory.getStyle();
  return getText(wish) === '' ? null : (
    <View>
      <CvnText style={note}>{`${getDetailLabel(name)}:`}</CvnText>
      <CvnText style={text}>{wish}</CvnText>
    </View>
  );
}

/**
 * The message button appears only for boutiques with messaging enabled, and hands the handler that
 * boutique's id so the contact goes to the right one.
 */
function BoutiqueHeader(props: OrderBoutiquesViewProps & { boutique: OrderBoutique }) {
  const { order, boutique, handlers } = props;
  const table = OrderDetailStyleFactory.getStyle().boutique;
  // An empty string means there is no estimate to show at this level, and the delivery line is
  // then left out.
  const estimate = getBoutiqueEstimate(order.Status, boutique);
  return (
    <View style={table.header}>
      <View style={table.titleRow}>
        <CvnText style={table.name}>{getText(boutique.BoutiqueName).toUpperCase()}</CvnText>
        {Boolean(boutique.IsMessagingEnabled) && (
          <CvnCtaButton
            smallStyle
            buttonStyle={table.message}
            buttonText={getDetailLabel('MESSAGE')}
            clickLockTime={0}
            onPress={() => handlers.onPressContactButton(boutique.BoutiqueId)}
          />
        )}
      </View>
      {estimate !== '' && <DeliveryLine name="estimatedDelivery" day={estimate} />}
      <DeliveryWish name="PreferredDeliveryTime" wish={boutique.DeliveryTime} />
      <DeliveryWish name="SpecialInstructions" wish={boutique.DeliveryInstructions} />
    </View>
  );
}

/** What was bought, by boutique and by parcel. */
export function OrderBoutiquesView({ order, handlers }: OrderBoutiquesViewProps) {
  // Boutiques and their shipment views are keyed by position, which holds as long as the lists
  // aren't reordered while on screen.
  return getEntries(order.Boutiques).map((boutique, index) => (
    <View key={index} style={OrderDetailStyleFactory.getStyle().boutique.styles}>
      <BoutiqueHeader order={order} boutique={boutique} handlers={handlers} />
      {buildShipmentViews(order.Status, boutique).map((view, position) => (
        <ShipmentBlock key={position} {...view} order={order} handlers={handlers} />
      ))}
    </View>
  ));
}
