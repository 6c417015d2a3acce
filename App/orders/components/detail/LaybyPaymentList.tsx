/*
 * Lists a layby order's instalments, each as a row with its number, amount and date on one side
 * and its state on the other. The list numbers the payments by position, and each row hands its
 * props on whole to the part that picks a pay button, a tick or a grey box. The press handler is
 * shared by the rows and takes no arguments, so it isn't told which instalment was tapped.
 */
import { Image, View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import type { LaybyPayment } from '../../../core/common/types/Order';
import { formatDateString } from '../../../core/utils/dates';
import { decorateNumber } from '../../../core/utils/money';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';

const TICK = require('../../../res/images/icon-tick-black.png');

interface SingleLaybyPaymentProps {
  /** From 1. */
  instalment: number;
  laybyPayment: LaybyPayment;
  onPayButtonPress: () => void;
}

/**
 * Only 'New' can be paid here and only 'Paid' gets the tick. Any other status falls through to the
 * grey box, where 'Pending' reads as processing and the rest, a missing status included, as on
 * hold.
 */
function InstalmentState({ laybyPayment: { Status }, onPayButtonPress }: SingleLaybyPaymentProps) {
  const table = OrderDetailStyleFactory.getStyle().instalment;
  if (Status === 'New') {
    return (
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        smallStyle
        buttonStyle={table.box}
        buttonText={getDetailLabel('PAY')}
        onPress={onPayButtonPress}
      />
    );
  }
  return Status === 'Paid' ? (
    <View style={table.box}>
      <Image source={TICK} style={table.tick} resizeMode="contain" />
      <CvnText style={[table.state, table._paid]}>{getDetailLabel('PAID')}</CvnText>
    </View>
  ) : (
    <View style={[table.box, table._idle]}>
      <CvnText style={table.state}>
        {getDetailLabel(Status === 'Pending' ? 'PROCESSING' : 'HOLD')}
      </CvnText>
    </View>
  );
}

function SingleLaybyPayment(props: SingleLaybyPaymentProps) {
  // The status decides which date counts: PaidAt once it is 'Paid', PaymentDueAt in every other
  // case, so a 'Pending' instalment still shows its due date.
  const { Amount, Status, PaidAt, PaymentDueAt } = props.laybyPayment;
  const { instalment, bold, note } = OrderDetailStyleFactory.getStyle();
  return (
    <View style={instalment.styles}>
      <View style={instalment.texts}>
        <CvnText style={bold}>
          {`${getDetailLabel('Instalment')} ${props.instalment}: ${decorateNumber(Amount?.Amount)}`}
        </CvnText>
        <CvnText style={note}>
          {Status === 'Paid'
            ? `${getDetailLabel('Paid_on')} ${formatDateString(PaidAt)}`
            : `${getDetailLabel('Due_by')} ${formatDateString(PaymentDueAt)}`}
        </CvnText>
      </View>
      <InstalmentState {...props} />
    </View>
  );
}

export function LaybyPaymentList(props: {
  laybyPayments?: LaybyPayment[];
  onPayButtonPress: () => void;
}) {
  // The number shown is the place in the array plus one, so the entry at index 0 is instalment 1;
  // the payments must arrive in the order they should be read.
  return getEntries(props.laybyPayments).map((payment, index) => (
    <SingleLaybyPayment
      key={index}
      instalment={index + 1}
      laybyPayment={payment}
      onPayButtonPress={props.onPayButtonPress}
    />
  ));
}
