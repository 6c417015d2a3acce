/*
 * Decides what appears beneath the selected way of paying and draws most of it. GroupContent tests
 * the kind of group in a fixed order and picks a saved card's details, the instalment pickers, the
 * card form, the Pace widget, nothing, or a list of methods. What the user does goes to the
 * handlers, and the new choice and marks return through the props.
 */
import { Image, View } from 'react-native';
import { PaymentGroupType } from '../../../../core/common/AppConstants';
import { getCountry } from '../../../../core/store/StoreAccessors';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { RadioMark } from '../../../../ui/inputs/RadioMark';
import { PickerField } from '../../../../ui/pickers/PickerField';
import { CvnText } from '../../../../ui/text/CvnText';
import { EMPTY_CARD } from '../../logic/cardEntry';
import { formatExpiry } from '../../logic/cardTypes';
import { getPaymentLabel } from '../../logic/getCheckoutLabel';
import {
  getHelpText,
  getMethodName,
  getTenureName,
  isAdyenGroup,
  isIpp,
  isSavedCard,
  isStripeGroup,
  type PaymentOption,
} from '../../logic/paymentChoice';
import type { CheckoutPageProps } from '../CheckoutPageProps';
import { Mark } from '../sectionParts';
import { CreditCardForm } from './CreditCardForm';
import { PaceWidget } from './PaceWidget';
import { PaymentGroupViewStyleFactory } from './PaymentGroupViewStyleFactory';

export type GroupProps = CheckoutPageProps & { group: PaymentOption };

/**
 * One mark drives two things: the coloured background and the alert text. The mark doesn't say
 * which card it means, so this must be drawn for the chosen card alone.
 */
function SavedCard({ group, marks, handlers }: GroupProps) {
  const { savedCard, text } = PaymentGroupViewStyleFactory.getStyle();
  return (
    <View style={[savedCard.styles, Boolean(marks.savedCard) && savedCard._invalid]}>
      <CvnText style={text}>{`${getPaymentLabel('CardExpiry')} ${formatExpiry(group)}`}</CvnText>
      {marks.savedCard ? (
        <CvnText style={savedCard.expired} role="alert">
          {marks.savedCard}
        </CvnText>
      ) : null}
      <TouchSurface onPress={() => handlers.removeCard(group)} hitSlop={10} role="button">
        <CvnText style={savedCard.remove}>{getPaymentLabel('RemoveCard')}</CvnText>
      </TouchSurface>
    </View>
  );
}

/**
 * The bank comes before the tenure: until a bank is chosen the second picker gets no press handler
 * and so can't open. Each picker shows a prompt while its value is missing, and has its own mark
 * below.
 */
function Instalments({ choice, marks, profileCountry, handlers }: GroupProps) {
  const table = PaymentGroupViewStyleFactory.getStyle();
  const { selectedIppBank: bank, selectedIppTenure: tenure } = choice;
  // Uses the country of the profile, whereas Methods uses that of the store. Without a bank there
  // is no help text to look up.
  const help = bank && getHelpText(bank, profileCountry);
  return (
    <View style={table.instalments}>
      <PickerField
        hint={bank ? getMethodName(bank) : getPaymentLabel('SelectBank')}
        isError={Boolean(marks.ippBank)}
        onPress={handlers.pickBank}
      />
      <Mark text={marks.ippBank} />
      <PickerField
        hint={
          tenure
            ? getTenureName(tenure, getPaymentLabel('months'))
            : getPaymentLabel('SelectInstallmentDuration')
        }
        isError={Boolean(marks.ippTenure)}
        onPress={bank && handlers.pickTenure}
      />
      <Mark text={marks.ippTenure} />
      {help ? <CvnText style={table.helpBox}>{help}</CvnText> : null}
    </View>
  );
}

/**
 * A radio list matched by Code, so two methods with the same code would both appear chosen. A
 * group without methods draws nothing. From the second row on, a line separates a row from the one
 * above.
 */
function Methods({ group, choice, handlers }: GroupProps) {
  const table = PaymentGroupViewStyleFactory.getStyle().method;
  return group.PaymentMethods?.map((method, index) => {
    const isChosen = choice.selectedMethod?.Code === method.Code;
    // The country is lower-cased for the lookup: 'AU' becomes 'au'.
    const help = getHelpText(method, getCountry().toLowerCase());
    return (
      <TouchSurface
        key={index}
        style={[table.styles, index > 0 && table._later]}
        onPress={() => handlers.changeChoice({ selectedMethod: method })}
        role="radio"
        aria-checked={isChosen}
      >
        <View style={table.row}>
          <RadioMark isChosen={isChosen} style={table.tick} />
          <CvnText style={[table.name, isChosen && table._chosen]} numberOfLines={1}>
            {getMethodName(method)}
          </CvnText>
          {method.Icons?.map((uri) => (
            <Image key={uri} source={{ uri }} style={table.icon} resizeMode="contain" />
          ))}
        </View>
        {help ? <CvnText style={table.help}>{help}</CvnText> : null}
      </TouchSurface>
    );
  });
}

/** What the chosen way of paying has to ask or to tell. */
export function GroupContent(props: GroupProps) {
  const { group, checkout, choice, marks, handlers } = props;
  // Tested before the others, so a stored card gets its expiry and remove link whatever the later
  // tests would make of it.
  if (isSavedCard(group)) {
    return <SavedCard {...props} />;
  }
  if (isIpp(group)) {
    return <Instalments {...props} />;
  }
  // The marks are spread last so that their error texts override those in the card data; the other
  // way round, old errors would hide new ones. Before anything is typed there is no card data, and
  // EMPTY_CARD gives the fields their starting values. The rules are the checkout's fields with
  // this group added.
  if (isAdyenGroup(group)) {
    return (
      <CreditCardForm
        card={{ ...(choice.creditCardData ?? EMPTY_CARD), ...marks.creditCard }}
        rules={{ ...checkout, group }}
        countryMessage={checkout.CountryCheckoutMessage}
        onChangeCardData={handlers.changeCard}
        hintAction={handlers.showSecurityCodeInfo}
      />
    );
  }
  // A disabled Pace group shows no widget, and a checkout without totals passes 0.
  if (group.Type === PaymentGroupType.pace) {
    return group.Enabled ? (
      <PaceWidget total={checkout.Totals?.Total ?? 0} onMoreInfo={handlers.showPaceInfo} />
    ) : null;
  }
  // A Stripe group adds nothing here; what remains is a group whose methods are listed.
  return isStripeGroup(group) ? null : <Methods {...props} />;
}
