import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import type { PaymentRemarks } from '../logic/parsePaymentRemarks';
import { ConfirmTransferForm, type ConfirmTransferProps } from './ConfirmTransferForm';
import { PaymentRemarksStyleFactory } from './PaymentRemarksStyleFactory';

interface PaymentRemarksViewProps {
  /** From `parsePaymentRemarks`. */
  remarks?: PaymentRemarks | null;
  grandTotal?: number;
  paymentType?: string;
  /** Without them the buyer is told where a transfer can be confirmed. */
  confirmTransferProps?: ConfirmTransferProps;
  /** Stands below while the money is still awaited. */
  note?: ReactNode;
}

function BankAccount({ remarks, grandTotal }: PaymentRemarksViewProps) {
  const bank = remarks?.DisplayInfo?.BankTransferInfo;
  if (!bank) {
    return null;
  }
  const table = PaymentRemarksStyleFactory.getStyle();
  // The titles are the same in every language, and the amount is plain, as banks' forms take it.
  const rows = [
    ['Payment Due', grandTotal],
    ['Bank Name', bank.BankName],
    ['Account No.', bank.AccountNo],
  ];
  return (
    <View style={table.bank.styles}>
      <CvnText style={table.bold}>{bank.Title}</CvnText>
      {rows.map(([title, value]) => (
        <View key={title} style={table.bank.row}>
          <CvnText style={table.bank.title}>{title}</CvnText>
          <CvnText style={table.text}>:</CvnText>
          <CvnText style={table.bank.value} selectable>
            {getText(value)}
          </CvnText>
        </View>
      ))}
    </View>
  );
}

/** How to pay an order that is still to be paid, on the payment result and in the order's detail. */
export function PaymentRemarksView(props: PaymentRemarksViewProps) {
  const { remarks, paymentType, confirmTransferProps, note } = props;
  if (!remarks?.DisplayInfo) {
    return null;
  }
  const table = PaymentRemarksStyleFactory.getStyle();
  const isProcessed = confirmTransferProps?.payment?.OfflinePaymentProcessed;
  const isReceived = confirmTransferProps?.payment?.OfflinePaymentReceived;
  return (
    <View>
      {!isProcessed && (
        <>
          <CvnText style={table.text}>{remarks.DisplayInfo.Instructions}</CvnText>
          <BankAccount {...props} />
        </>
      )}
      {paymentType === 'OfflineBankTransfer' && (
        <View style={!isProcessed && table.transfer.styles}>
          {confirmTransferProps ? (
            <ConfirmTransferForm {...confirmTransferProps} />
          ) : (
            <CvnText style={table.text}>
              {LabelStore.getLabelWithKey('PaymentResultScreen-confirmTransferHint')}
            </CvnText>
          )}
        </View>
      )}
      {note && !isProcessed && !isReceived ? <View style={table.note}>{note}</View> : null}
    </View>
  );
}
