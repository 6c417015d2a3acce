/*
 * Draws the entry form for a new card as a fully controlled set of fields. Every edit builds a new
 * card from the one in the props, through the enter functions or a spread, and passes it to
 * onChangeCardData. The owner has to store it and pass it back, or the fields keep showing the old
 * values. The error texts travel inside the card too, next to the values they belong to.
 */
import { Keyboard, View } from 'react-native';
import { Colors } from '../../../../core/common/styleTokens';
import { CvnTextField } from '../../../../ui/inputs/CvnTextField';
import { TickBox } from '../../../../ui/inputs/TickBox';
import { CvnText } from '../../../../ui/text/CvnText';
import {
  type CardRules,
  type CreditCardData,
  enterExpiry,
  enterNumber,
  enterSecurityCode,
  formatCardNumber,
  formatTypedExpiry,
  getNumberFieldLength,
} from '../../logic/cardEntry';
import { getPaymentLabel } from '../../logic/getCheckoutLabel';
import { CreditCardFormStyleFactory } from './CreditCardFormStyleFactory';

interface CreditCardFormProps {
  /** With the marks to show; each stays until its field is edited. */
  card: CreditCardData;
  /**
   * Handed to enterNumber with each edit of the number. The group in it also decides whether the
   * hint beside the security code is marked as important.
   */
  rules: CardRules;
  /**
   * Shown below the fields when present; a missing or empty one leaves no gap.
   */
  countryMessage?: string;
  /**
   * Receives the whole card and not just the changed field, so the owner can replace what it
   * holds.
   */
  onChangeCardData: (card: CreditCardData) => void;
  /** Explains the security code. */
  hintAction: () => void;
}

/** The fields of a new card. It keeps nothing itself and never talks to the server. */
export function CreditCardForm(props: CreditCardFormProps) {
  const { card, rules, countryMessage, onChangeCardData: change } = props;
  const table = CreditCardFormStyleFactory.getStyle();
  // Shared by the box and the text beside it, so that pressing either has the same effect. It
  // flips SaveCard and copies the rest, errors included.
  const toggleSaveCard = () => change({ ...card, SaveCard: !card.SaveCard });
  return (
    <View style={table.styles}>
      <CvnTextField
        title={getPaymentLabel('CardNumber')}
        keyboardType="numeric"
        maxLength={getNumberFieldLength(card)}
        errorMsg={card.errorCardNumber}
        textInputProps={{
          value: formatCardNumber(card),
          // The field shows the formatted number, so the text arriving here contains whatever
          // formatCardNumber put in, and enterNumber has to deal with it. The length limit is
          // taken from the card again on each render, so it can change while the user types.
          onChangeText: (text) => change(enterNumber(card, text, rules)),
          autoComplete: 'cc-number',
          showExtraRightImage: true,
          extraImage: card.Logo ? { uri: card.Logo } : undefined,
          extraImageStyle: table.logo,
        }}
      />
      <View style={table.row}>
        <CvnTextField
          title={getPaymentLabel('ExpiryDate')}
          keyboardType="numeric"
          maxLength={5}
          showDeleteButton={false}
          errorMsg={card.errorExpiryDate}
          inputBlockStyle={table.expiry}
          textInputProps={{
            value: formatTypedExpiry(card),
            // As with the number, the text is the formatted one. The limit of five characters
            // applies to that form, with anything formatTypedExpiry adds counted in.
            onChangeText: (text) => change(enterExpiry(card, text)),
            autoComplete: 'cc-exp',
            placeholder: getPaymentLabel('CardMonthYearPlaceholder'),
            placeholderTextColor: Colors.lightGrey.color,
          }}
        />
        <CvnTextField
          title={getPaymentLabel('SecurityCode')}
          keyboardType="numeric"
          maxLength={4}
          showDeleteButton={false}
          showHintButton
          isHintImportant={Boolean(rules.group.GroupInfoMessage)}
          hintAction={() => {
            // The keyboard goes first; otherwise it could stay open over the explanation about to
            // appear.
            Keyboard.dismiss();
            props.hintAction();
          }}
          errorMsg={card.errorCVC}
          inputBlockStyle={table.code}
          textInputProps={{
            value: card.CVC,
            // The field admits up to four characters whatever the card's brand, so a stricter
            // length can't be left to maxLength.
            onChangeText: (text) => change(enterSecurityCode(card, text)),
            secureTextEntry: true,
            // Or a browser would offer to keep it as a password.
            autoComplete: 'cc-csc',
          }}
        />
      </View>
      <CvnTextField
        title={getPaymentLabel('CardholderName')}
        autoCapitalize="words"
        errorMsg={card.errorCardholderName}
        textInputProps={{
          value: card.CardName,
          autoComplete: 'cc-name',
          // The name is kept as typed, with no enter function in between, so its error has to be
          // cleared here by hand. Errors of other fields stay as they are.
          onChangeText: (CardName) => change({ ...card, CardName, errorCardholderName: '' }),
        }}
      />
      {countryMessage ? <CvnText style={table.note}>{countryMessage}</CvnText> : null}
      <View style={table.save}>
        <TickBox
          isTicked={card.SaveCard}
          label={getPaymentLabel('SaveCard')}
          onPress={toggleSaveCard}
        />
        <CvnText style={table.text} onPress={toggleSaveCard}>
          {getPaymentLabel('SaveCard')}
        </CvnText>
      </View>
      <CvnText style={table.note}>{getPaymentLabel('SaveCardInfo')}</CvnText>
    </View>
  );
}
