/*
 * Shows how an order is paid: status, method, any tenure plan, layby instalments, bank transfer
 * details and billing address. Method and plan are read from the first payment alone, and the
 * transfer part looks at that same one. The billing address falls back to the shipping address
 * when the order has none.
 */
import { View } from 'react-native';
import { AddressView } from '../../../checkout/components/AddressView';
import { ImportantNotice } from '../../../checkout/payment/components/ImportantNotice';
import { PaymentRemarksView } from '../../../checkout/payment/components/PaymentRemarksView';
import { parsePaymentRemarks } from '../../../checkout/payment/logic/parsePaymentRemarks';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Order } from '../../../core/common/types/Order';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderStatusHelper } from '../../logic/OrderStatusHelper';
import type { OrderHandlers } from '../OrderDetailActions';
import { OrderStatusPill } from '../OrderStatusPill';
import { LaybyPaymentList } from './LaybyPaymentList';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';
import { OrderFact } from './OrderFact';

interface OrderPaymentSectionProps extends Pick<
  OrderHandlers,
  'onConfirmTransferFunc' | 'onLaybyPaymentFunc'
> {
  order: Order;
}

/** How to transfer the money while it is awaited; for a cancelled order, only when that ended. */
function BankTransfer({ order, onConfirmTransferFunc }: OrderPaymentSectionProps) {
  const { block } = OrderDetailStyleFactory.getStyle();
  // An order without payments leaves this undefined, so the uses further down have to allow for
  // that.
  const payment = getEntries(order.Payments).at(0);
  // The remarks are parsed only when the order has a valid payment instruction; null stands for
  // having nothing to show, and the expiry notice depends on it too.
  const remarks = OrderStatusHelper.hasValidPaymentInstruction(order)
    ? parsePaymentRemarks(order.PaymentInstructions?.Remarks)
    : null;
  const expiry = remarks?.DisplayInfo?.Expiry;
  const notice = expiry ? <ImportantNotice text={expiry} /> : null;
  // This has to come before the checks below: a cancelled order shows at most the expiry notice,
  // never the instructions for paying. With no expiry text the notice is null, and so is the
  // result.
  if (OrderStatusHelper.isPaymentCancelled(order.Status)) {
    return notice && <View style={block}>{notice}</View>;
  }
  // Once the transfer has been received the instructions go away, as they do when there were no
  // remarks to begin with.
  if (!remarks || OrderStatusHelper.isOfflineBankTransferReceived(payment)) {
    return null;
  }
  return (
    <View style={block}>
      <PaymentRemarksView
        remarks={remarks}
        grandTotal={order.GrandTotal}
        paymentType={payment?.PaymentType}
        confirmTransferProps={{ payment, onConfirmTransferPress: onConfirmTransferFunc }}
        note={notice}
      />
    </View>
  );
}

export function OrderPaymentSection(props: OrderPaymentSectionProps) {
  const { order, onLaybyPaymentFunc } = props;
  const { text, bold } = OrderDetailStyleFactory.getStyle();
  // The empty object lets the destructuring work for an order without payments; both values are
  // then undefined, and the plan's row is left out.
  const { Description, TenurePlan } = getEntries(order.Payments).at(0) ?? {};
  return (
    <>
      <OrderFact name="PaymentStatus">
        <OrderStatusPill order={order} />
      </OrderFact>
      <OrderFact name="PaymentMethod">
        <CvnText style={bold}>{getText(Description)}</CvnText>
      </OrderFact>
      {Boolean(TenurePlan) && (
        <OrderFact name="TenurePlan">
          <CvnText style={text}>{`${getText(TenurePlan)} ${getDetailLabel('Months')}`}</CvnText>
        </OrderFact>
      )}
      <LaybyPaymentList laybyPayments={order.LaybyPayments} onPayButtonPress={onLaybyPaymentFunc} />
      <BankTransfer {...props} />
      <OrderFact name="BillingAddress">
        <AddressView address={order.BillingAddress ?? order.ShippingAddress} />
      </OrderFact>
    </>
  );
}
