/*
 * Lists the ways of paying that getPaymentOptions finds in the checkout, under a shared error
 * message, with an optional note on allowed payments below. Each option is passed the full page
 * props along with its group, so presses inside it go straight to the page's handlers. Tablets add
 * two buttons that end the selection by dropping or saving it; phones get none here.
 */
import { View } from 'react-native';
import { GridLayout } from '../../../../core/common/GridLayout';
import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import { ErrorMessage } from '../../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../../ui/text/CvnText';
import { getCheckoutLabel } from '../../logic/getCheckoutLabel';
import { getPaymentOptions } from '../../logic/paymentChoice';
import { isPaymentRequired } from '../../logic/readCheckout';
import type { CheckoutPageProps } from '../CheckoutPageProps';
import { CheckoutStyleFactory } from '../CheckoutStyleFactory';
import { Section } from '../sectionParts';
import { PaymentGroupView } from './PaymentGroupView';

/** The ways of paying to choose from, saved cards first. */
export function PaymentSection(props: CheckoutPageProps) {
  const { checkout, marks, anchors, handlers } = props;
  // Without a payment to make there is no list, and anchors.payment isn't attached either.
  if (!isPaymentRequired(checkout)) {
    return null;
  }
  const table = CheckoutStyleFactory.getStyle();
  const { isTablet } = GridLayout;
  // The keys join position and name because names can repeat, as with two saved cards of one
  // brand. An option that changes position is therefore mounted anew. The error message stands
  // outside the anchored block, above it.
  return (
    <Section title={getCheckoutLabel(isTablet ? 'tabletTitlePayment' : 'paymentMethods')}>
      <ErrorMessage error={marks.paymentMethod} containerStyle={table.groupsMark} />
      <View ref={anchors.payment} style={table.groups}>
        {getPaymentOptions(checkout).map((group, index) => (
          <PaymentGroupView key={`${index} ${group.Name}`} {...props} group={group} />
        ))}
        {checkout.AllowedPaymentsMessage ? (
          <View style={table.allowedPayments}>
            <CvnText style={table.note}>{checkout.AllowedPaymentsMessage}</CvnText>
          </View>
        ) : null}
      </View>
      {isTablet && (
        <View style={table.buttons.styles}>
          <CvnCtaButton
            buttonText={getCheckoutLabel('Cancel')}
            buttonStyle={table.buttons.button}
            onPress={handlers.cancelSelecting}
          />
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            buttonText={getCheckoutLabel('Save')}
            buttonStyle={table.buttons.button}
            onPress={handlers.saveSelection}
          />
        </View>
      )}
    </Section>
  );
}
