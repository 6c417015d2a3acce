/*
 * Sums up the chosen way of paying, in a form that depends on the device. Phones get a read-only
 * summary with a change handler for the 'Payment' step; tablets get links that start the
 * selection, together with the payment mark and anchor. In both, Choice does the drawing: a card
 * appears with logo, masked number and expiry, while other choices become the lines that describe
 * collects.
 */
import { Image, View } from 'react-native';
import { PaymentProviderName } from '../../../../core/common/AppConstants';
import { getEntries } from '../../../../core/common/getEntries';
import { getText } from '../../../../core/common/getText';
import { GridLayout } from '../../../../core/common/GridLayout';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatExpiry, maskCardNumber } from '../../logic/cardTypes';
import { getCheckoutLabel, getPaymentLabel } from '../../logic/getCheckoutLabel';
import {
  getTenureName,
  isAdyenGroup,
  isChoiceComplete,
  isSavedCard,
  type PaymentChoice,
} from '../../logic/paymentChoice';
import { isPaymentRequired } from '../../logic/readCheckout';
import { type CheckoutPageProps, getChangeHandler } from '../CheckoutPageProps';
import { CheckoutStyleFactory } from '../CheckoutStyleFactory';
import { GoldLink, Mark, Section } from '../sectionParts';

/**
 * Gives one line for each part that has been picked, in the order group, method, bank, tenure.
 * Parts not picked come out empty and are filtered away, so a choice of just a group and a PayPal
 * method gives two lines and no blank ones.
 */
function describe(choice: PaymentChoice): string[] {
  const { selectedMethod: method, selectedIppBank: bank, selectedIppTenure: tenure } = choice;
  // Becomes a suffix to the bank's name, in brackets, and stays out for banks that are not online.
  const approval = bank?.IsOnline ? ` (${getCheckoutLabel('InstantApproval')})` : '';
  return [
    choice.selectedGroup?.Name,
    // Which brand a new Stripe card is of isn't known yet.
    method?.Provider === PaymentProviderName.stripe ? '' : method?.Name,
    bank && bank.Name + approval,
    tenure && getTenureName(tenure),
  ]
    .map(getText)
    .filter(Boolean);
}

function Choice({ choice }: { choice: PaymentChoice }) {
  const table = CheckoutStyleFactory.getStyle();
  const { selectedGroup: group } = choice;
  // A saved card is an option that carries its own card data, so the group itself is used. For an
  // Adyen group the data is what was typed into the form, which may not exist yet; then, as for
  // the remaining groups, card is falsy and the plain lines are drawn.
  const card = isSavedCard(group) ? group : isAdyenGroup(group) && choice.creditCardData;
  if (!card) {
    return (
      <View>
        {describe(choice).map((line, index) => (
          <CvnText key={index} style={table.text}>
            {line}
          </CvnText>
        ))}
      </View>
    );
  }
  // The card's own logo wins, then the first icon of its group. With neither, the image is left
  // out, as it would have no address to load.
  const logo = getText(card.Logo) || getText(getEntries(group?.Icons)[0]);
  return (
    <View style={table.entry}>
      <View style={table.chosenCard.styles}>
        {logo ? (
          <Image source={{ uri: logo }} style={table.chosenCard.logo} resizeMode="contain" />
        ) : null}
        <CvnText style={table.text}>{maskCardNumber(card)}</CvnText>
      </View>
      <CvnText style={table.note}>
        {`${getPaymentLabel('CardExpiry')} ${formatExpiry(card)}`}
      </CvnText>
    </View>
  );
}

/** How the order will be paid. On tablets it is also the way to the choice. */
export function ChosenPaymentSection(props: CheckoutPageProps) {
  const { checkout, choice, marks, anchors, handlers } = props;
  const table = CheckoutStyleFactory.getStyle();
  // An order with nothing to pay has no payment part, and on tablets anchors.payment is then
  // unattached.
  if (!isPaymentRequired(checkout)) {
    return null;
  }
  // The phone form shows whatever has been chosen so far, without testing whether it is complete,
  // and leaves out the mark and the anchor.
  if (!GridLayout.isTablet) {
    return (
      <Section
        title={getCheckoutLabel('paymentMethods')}
        onChangePress={getChangeHandler(props, 'Payment')}
      >
        <View style={table.block}>
          <Choice choice={choice} />
        </View>
      </Section>
    );
  }
  // On tablets a half-made choice counts as none: the summary and the change link appear once the
  // choice is complete, and until then a single link invites the user to select. Both links call
  // the same handler.
  const isChosen = isChoiceComplete(choice);
  return (
    <Section ref={anchors.payment} title={getCheckoutLabel('tabletTitlePayment')}>
      <View style={table.block}>
        <View style={table.spread}>
          <CvnText style={table.bold}>{getCheckoutLabel('PaymentMethod')}</CvnText>
          {isChosen && (
            <GoldLink text={getCheckoutLabel('change')} onPress={handlers.startSelecting} />
          )}
        </View>
        {isChosen ? (
          <Choice choice={choice} />
        ) : (
          <GoldLink
            text={getCheckoutLabel('SelectPaymentMethod')}
            onPress={handlers.startSelecting}
          />
        )}
        <Mark text={marks.paymentMethod} />
      </View>
    </Section>
  );
}
