/*
 * Turns the payment choice made at checkout into the store actions that pass it on. The branches
 * are tried in order and the first match wins: a saved card, a bank with a tenure, a new Adyen
 * card, then whatever isn't Stripe's. Only the Adyen branch needs the card's entries, which are
 * enciphered before anything is dispatched.
 */
import { PaymentProviderName } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import { encryptCard } from '../../../core/platform/cardEncryption';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import type { AppThunk } from '../../../core/store/types';
import { getCardDataGenerationTime } from '../../../core/utils/dates';
import type { CreditCardData } from '../logic/cardEntry';
import {
  getCardProvider,
  isAdyenGroup,
  isSavedCard,
  isStripeGroup,
  type PaymentChoice,
} from '../logic/paymentChoice';

const { setPaymentCard, setPaymentMethod, setTenurePlan } = CheckoutActions.ActionCreator;

/** Number and code leave the device inside `CardEncrypted` only. */
async function buildCardRecord(card: CreditCardData) {
  const { CardId, CardLastFourDigits, CardName, ExpiryMonth, ExpiryYear, SaveCard } = card;
  const CardEncrypted = await encryptCard({
    number: card.CardNumber,
    cvc: card.CVC,
    holderName: CardName,
    expiryMonth: ExpiryMonth,
    expiryYear: ExpiryYear,
    generationtime: getCardDataGenerationTime(),
  });
  // A falsy result of encryptCard is handed on as it is, so the caller's one check covers both a
  // card that wasn't entered and one that couldn't be enciphered.
  return (
    CardEncrypted && {
      CardId,
      CardBinNumber: card.BinNumber,
      CardLastFourDigits,
      CardName,
      ExpiryMonth,
      ExpiryYear,
      SaveCard,
      PaymentMethodId: card.CardSelected?.code,
      CardEncrypted,
    }
  );
}

/** Tells the server a choice that has passed its checks. False: the card can't be enciphered. */
export function savePaymentChoice(choice: PaymentChoice): AppThunk<Promise<boolean>> {
  const { selectedGroup: group, selectedMethod, selectedIppBank, selectedIppTenure } = choice;
  return async (dispatch) => {
    if (group && isSavedCard(group)) {
      const { Id, BinNumber, PaymentMethodId } = group;
      const card = { CardId: getText(Id), CardBinNumber: BinNumber, PaymentMethodId };
      await dispatch(setPaymentCard(card, getCardProvider(group)));
    } else if (selectedIppBank && selectedIppTenure) {
      // The plan is dispatched only after the bank's method has gone through; a rejection here
      // skips it. A tenure without a plan goes as 0.
      await dispatch(setPaymentMethod(getText(selectedIppBank.Code)));
      await dispatch(setTenurePlan(selectedIppTenure.TenurePlan ?? 0));
    } else if (isAdyenGroup(group)) {
      const card = choice.creditCardData && (await buildCardRecord(choice.creditCardData));
      if (!card) {
        return false;
      }
      await dispatch(setPaymentCard(card, PaymentProviderName.adyen));
    } else if (!isStripeGroup(group)) {
      await dispatch(setPaymentMethod(getText(selectedMethod?.Code)));
    }
    // A Stripe group arrives here with nothing dispatched and still counts as a success.
    return true;
  };
}
