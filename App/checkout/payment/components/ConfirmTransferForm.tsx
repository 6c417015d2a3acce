/*
 * Asks a buyer for the reference and the initials of a bank transfer, or merely shows them once
 * the payment is processed. One list of fields drives both views and the check for blanks. A press
 * on the button notes which fields are blank, and the entries go to the caller only if there are
 * none.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { CvnText } from '../../../ui/text/CvnText';
import { PaymentRemarksStyleFactory } from './PaymentRemarksStyleFactory';

export interface TransferReference {
  referenceNumber: string;
  payerInitial: string;
}

export interface ConfirmTransferProps {
  /** The order's first payment. */
  payment?: {
    OfflinePaymentProcessed?: boolean;
    OfflinePaymentReceived?: boolean;
    BankReferenceNumber?: string | null;
    PayerInitial?: string | null;
  };
  onConfirmTransferPress: (reference: TransferReference) => void;
}

/**
 * `as const` keeps the names as literal types, so they can index the entries below. The order is
 * that on the screen.
 */
const FIELDS = [
  ['referenceNumber', 'OrderDetailScreen-BANK_TRANSFER_REFERENCE_NUMBER'],
  ['payerInitial', 'OrderDetailScreen-PAYER_INITIAL'],
] as const;

/** Where the buyer tells by which reference a transfer can be found. */
export function ConfirmTransferForm({ payment, onConfirmTransferPress }: ConfirmTransferProps) {
  const known = {
    referenceNumber: getText(payment?.BankReferenceNumber),
    payerInitial: getText(payment?.PayerInitial),
  };
  // Takes the known values on the first render only. A payment that changes later shows in the
  // processed view, but not in the inputs.
  const [typed, setTyped] = useState(known);
  const [missing, setMissing] = useState<(keyof TransferReference)[]>([]);
  const table = PaymentRemarksStyleFactory.getStyle();

  // Must stay below the hooks, which have to run in the same order on each render. The view
  // prefers the payment's own values and falls back on what was typed.
  if (payment?.OfflinePaymentProcessed) {
    return (
      <>
        <CvnText style={table.text}>
          {LabelStore.getLabelWithKey('OrderDetailScreen-processTransferHint')}
        </CvnText>
        {FIELDS.map(([name, title]) => (
          <View key={name} style={table.transfer.value}>
            <CvnText style={table.bold}>{LabelStore.getLabelWithKey(title)}</CvnText>
            <CvnText style={table.text}>{known[name] || typed[name]}</CvnText>
          </View>
        ))}
      </>
    );
  }

  const confirm = () => {
    // Spaces alone count as blank: with ' ' and 'AB', `missing` becomes `['referenceNumber']` and
    // nothing is sent.
    const empty = FIELDS.map(([name]) => name).filter((name) => typed[name].trim() === '');
    setMissing(empty);
    if (empty.length === 0) {
      // The texts go out as typed; trimming serves the check only.
      onConfirmTransferPress(typed);
    }
  };
  // Once received, the fields are locked and the button is gone, though the entries remain
  // visible.
  const isOpen = !payment?.OfflinePaymentReceived;
  // Shown under a field only while it is both noted as missing and still blank, so typing removes
  // it without another press.
  const required = LabelStore.getLabelWithKey('OrderDetailScreen-THIS_FIELD_IS_REQUIRED');
  return (
    <>
      <CvnText style={table.text}>
        {LabelStore.getLabelWithKey('OrderDetailScreen-confirmTransferHint')}
      </CvnText>
      <View style={table.transfer.fields}>
        {FIELDS.map(([name, title]) => (
          <CvnTextField
            key={name}
            title={LabelStore.getLabelWithKey(title)}
            showDeleteButtonEvenBlur
            errorMsg={missing.includes(name) && !typed[name].trim() ? required : ''}
            textInputProps={{
              value: typed[name],
              editable: isOpen,
              // Builds on the latest state, so a change to one field can't undo one to the other.
              onChangeText: (text) => setTyped((before) => ({ ...before, [name]: text })),
            }}
          />
        ))}
      </View>
      {isOpen && (
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonText={LabelStore.getLabelWithKey('OrderDetailScreen-CONFIRM_TRANSFER')}
          buttonStyle={table.transfer.button}
          onPress={confirm}
        />
      )}
    </>
  );
}
