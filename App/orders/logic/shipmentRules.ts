import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { OrderBoutique, Shipment } from '../../core/common/types/Order';
import { OrderStatusHelper } from './OrderStatusHelper';

const { isPaymentPending, isPaymentFailed, isPaymentCancelled, isPaymentTaken } = OrderStatusHelper;

export interface ShipmentView {
  shipment: Shipment;
  /** Its number among the boutique's shipments that have left; none while nothing is to be sent. */
  caption?: number | 'waiting';
  /** Empty where no day can be promised. */
  estimatedDelivery: string;
  returnButton: 'hidden' | 'disabled' | 'enabled';
}

/** Orders come with their status in words, parcels with a code alone: "PendingShipment". */
export function nameShipmentStatus({ Status }: Shipment): string {
  return getText(Status).replace(/([a-z])([A-Z])/g, '$1 $2');
}

/** Nothing travels for an order that isn't paid yet, or never will be. */
function isUnpaid(status: string | undefined): boolean {
  return isPaymentPending(status) || isPaymentFailed(status) || isPaymentCancelled(status);
}

/** Greyed where a return may yet become possible. */
function getReturnButton(shipment: Shipment): ShipmentView['returnButton'] {
  if (shipment.CanReturnItems) {
    return 'enabled';
  }
  const isSent = shipment.Status === 'OnDelivery' || shipment.Status === 'Delivered';
  return isSent || shipment.IsVoucherShipment ? 'hidden' : 'disabled';
}

/** Nobody knows when a pre-order arrives, and the boutique's other items may wait for it. */
function getEstimate(boutique: OrderBoutique, shipment: Shipment | undefined): string {
  const isUnknown = OrderStatusHelper.isContainPreOrderProduct(boutique);
  return isUnknown ? '' : getText(shipment?.EstimatedDelivery);
}

/** Until the order is paid there is one estimate for the whole boutique. */
export function getBoutiqueEstimate(status: string | undefined, boutique: OrderBoutique): string {
  return isPaymentPending(status) ? getEstimate(boutique, getEntries(boutique.Shipments)[0]) : '';
}

export function buildShipmentViews(
  status: string | undefined,
  boutique: OrderBoutique,
): ShipmentView[] {
  let count = 0;
  const getCaption = ({ IsVoucherShipment, Status }: Shipment) => {
    if (IsVoucherShipment || isUnpaid(status)) {
      return undefined;
    }
    return getText(Status).includes('Pending') ? 'waiting' : ++count;
  };
  return getEntries(boutique.Shipments).map((shipment) => ({
    shipment,
    caption: getCaption(shipment),
    estimatedDelivery: isPaymentTaken(status) ? getEstimate(boutique, shipment) : '',
    returnButton: isUnpaid(status) ? 'hidden' : getReturnButton(shipment),
  }));
}
