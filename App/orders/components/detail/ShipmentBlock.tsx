/*
 * Draws one shipment of an order: a header with its caption, delivery date and buttons, then its
 * items, each voucher with a button to open the gift card. What the header shows is settled first,
 * from the shipment and from the caption, estimate and return button state that come with the
 * view. Presses go out through the shared handlers, which get the shipment or item they concern.
 */
import { View } from 'react-native';
import { OrderItem } from '../../../checkout/components/OrderItem';
import { getEntries } from '../../../core/common/getEntries';
import { Colors } from '../../../core/common/styleTokens';
import type { Order, OrderLineItem } from '../../../core/common/types/Order';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { StatusPill } from '../../../ui/states/StatusPill';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderStatusHelper } from '../../logic/OrderStatusHelper';
import { nameShipmentStatus, type ShipmentView } from '../../logic/shipmentRules';
import type { OrderHandlers } from '../OrderDetailActions';
import { DeliveryLine } from './DeliveryLine';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';

interface ShipmentBlockProps extends ShipmentView {
  order: Order;
  handlers: OrderHandlers;
}

/**
 * The caption is either the word 'waiting' or what follows the shipment label. A caption of 2
 * reads 'Shipment 2' with a green pill, while 'waiting' gives the bracketed text with an orange
 * one.
 */
function Caption({ caption, shipment }: ShipmentView) {
  const table = OrderDetailStyleFactory.getStyle();
  const isWaiting = caption === 'waiting';
  return (
    <View style={table.shipment.caption}>
      <CvnText style={table.bold}>
        {isWaiting
          ? `(${getDetailLabel('WaitingToBeShipped')})`
          : `${getDetailLabel('Shipment')} ${caption}`}
      </CvnText>
      <StatusPill
        text={nameShipmentStatus(shipment)}
        color={isWaiting ? Colors.orange.color : Colors.green.color}
      />
    </View>
  );
}

/**
 * The first match wins, so the order of the checks matters. A voucher shipment has no delivery
 * line at all, even with dates set; a delivered date beats a collected one; and the estimate is
 * used only when neither date is there. A shipment collected on Monday and delivered on Wednesday
 * thus shows Wednesday alone.
 */
function getDeliveryLine({ shipment, estimatedDelivery }: ShipmentView) {
  if (shipment.IsVoucherShipment) {
    return undefined;
  }
  if (shipment.DeliveredOn) {
    return { name: 'Delivered', day: formatDateString(shipment.DeliveredOn) };
  }
  if (shipment.CollectedOn) {
    return { name: 'Collected', day: formatDateString(shipment.CollectedOn) };
  }
  // An empty estimate counts as none, so the label isn't shown without a day.
  return estimatedDelivery ? { name: 'estimatedDelivery', day: estimatedDelivery } : undefined;
}

function Header(props: ShipmentBlockProps) {
  const { order, shipment, caption, returnButton, handlers } = props;
  const table = OrderDetailStyleFactory.getStyle();
  const deliveryLine = getDeliveryLine(props);
  // The return button has three outcomes: 'hidden' leaves it out, 'disabled' shows it greyed and
  // unpressable, and any other value makes it active.
  const isReturnDisabled = returnButton === 'disabled';
  const hasButtons = Boolean(shipment.CanTrackShipment) || returnButton !== 'hidden';
  // With no caption, date or button the header would be an empty padded strip with a border, so
  // nothing is drawn. The items below still appear.
  if (!caption && !deliveryLine && !hasButtons) {
    return null;
  }
  return (
    <View style={table.shipment.header}>
      {caption !== undefined && <Caption {...props} />}
      {deliveryLine && <DeliveryLine {...deliveryLine} />}
      {hasButtons && (
        <View style={table.shipment.buttons}>
          {Boolean(shipment.CanTrackShipment) && (
            <CvnCtaButton
              type={CvnCtaButton.type.black}
              smallStyle
              buttonStyle={table.shipment.button}
              buttonText={LabelStore.getLabelWithKey('TrackOrderScreen-TrackShipment')}
              onPress={() => handlers.onTrackOrder(shipment)}
            />
          )}
          {returnButton !== 'hidden' && (
            <CvnCtaButton
              smallStyle
              buttonDisabled={isReturnDisabled}
              buttonStyle={[table.shipment.button, isReturnDisabled && table.disabledButton]}
              buttonTextStyle={isReturnDisabled && table.disabledText}
              buttonText={getDetailLabel('RETURN_ITEMS')}
              onPress={() => handlers.onReturnItemPress(order, shipment)}
            />
          )}
        </View>
      )}
    </View>
  );
}

/** The cards are issued once the order is paid. */
function GiftCardButton({ order, item, handlers }: ShipmentBlockProps & { item: OrderLineItem }) {
  const table = OrderDetailStyleFactory.getStyle();
  // Until the payment is taken the button stays visible but disabled, and a note below it explains
  // the wait.
  const isWaiting = !OrderStatusHelper.isPaymentTaken(order.Status);
  // The card's page is given the item, its list amount and the order date along with the order id,
  // which becomes an empty string when the order has none.
  const open = () =>
    handlers.navigator.go({
      name: 'giftCardDetail',
      orderId: order.Id ?? '',
      item,
      listAmount: item.ListAmount,
      orderDate: order.CreatedAt,
    });
  return (
    <>
      <View style={table.shipment.buttons}>
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          smallStyle
          buttonDisabled={isWaiting}
          buttonStyle={[table.shipment.button, isWaiting && table.disabledButton]}
          buttonTextStyle={isWaiting && table.disabledText}
          buttonText={getDetailLabel('viewGiftCard')}
          onPress={open}
        />
      </View>
      {isWaiting && <CvnText style={table.note}>{getDetailLabel('viewGiftCardDesc')}</CvnText>}
    </>
  );
}

/** One parcel: where it is, what can be done about it, and what it holds. */
export function ShipmentBlock(props: ShipmentBlockProps) {
  // Each item is copied with the image handler added, so the order's own data stays unchanged; the
  // return detail handler gets the original item, without that addition.
  const { shipment, handlers } = props;
  return (
    <>
      <Header {...props} />
      {getEntries(shipment.Items).map((item, index) => (
        <View key={index} style={OrderDetailStyleFactory.getStyle().shipment.item}>
          <OrderItem
            item={{ ...item, onProductImagePress: handlers.onProductImagePress }}
            shipment={shipment}
            isFromCart={false}
            enableSellBack
            navigator={handlers.navigator}
            onViewReturnDetail={() => handlers.onViewReturnDetail(item)}
          />
          {Boolean(item.IsVoucherItem) && <GiftCardButton {...props} item={item} />}
        </View>
      ))}
    </>
  );
}
