/*
 * Turns what is typed into the form for a new card into the next `CreditCardData`, with a mark for
 * each field found wrong. The `enter` functions never alter the card they are given: they return a
 * copy, or the same card when an expiry is too long. `checkCard` then goes over the whole card,
 * using the brand that `enterNumber` left in `CardSelected`. Nothing is remembered between calls,
 * so the caller must pass each result into the next one.
 */
import { keepDigits } from '../../../core/common/keepDigits';
import type { Checkout, PaymentGroup, PaymentMethod } from '../../../core/common/types/Checkout';
import {
  type CardType,
  findCardType,
  getLargestLength,
  isCardExpired,
  isNumberOfType,
} from './cardTypes';
import { getPaymentLabel } from './getCheckoutLabel';

/** What is wrong with each field of a new card. */
export interface CardMarks {
  /**
   * Empty or undefined means that nothing is wrong, here and in the other marks.
   */
  errorCardNumber?: string;
  errorExpiryDate?: string;
  errorCVC?: string;
  errorCardholderName?: string;
}

/** A new card as it is being typed. It lives in the screen's state and nowhere else. */
export interface CreditCardData extends CardMarks {
  CardId: 'new';
  BinNumber: string;
  CardNumber: string;
  CardLastFourDigits: string;
  /** The last brand recognised that the group offers. */
  CardSelected?: CardType;
  CardName: string;
  CVC: string;
  ExpiryMonth: string;
  /**
   * Holds `20` plus the typed digits, so it is complete at four characters and already `20` when
   * only the month is there.
   */
  ExpiryYear: string;
  SaveCard: boolean;
  Logo?: string;
}

/** Which cards are taken. */
export interface CardRules extends Pick<
  Checkout,
  'RestrictedBinNumbers' | 'RestrictedPaymentMethods' | 'AllowedPaymentsMessage'
> {
  group: PaymentGroup;
}

export const EMPTY_CARD: CreditCardData = {
  CardId: 'new',
  BinNumber: '',
  CardNumber: '',
  CardLastFourDigits: '',
  CardName: '',
  CVC: '',
  ExpiryMonth: '',
  ExpiryYear: '',
  SaveCard: false,
};

export const NO_CARD_MARKS: CardMarks = {
  errorCardNumber: '',
  errorExpiryDate: '',
  errorCVC: '',
  errorCardholderName: '',
};

const BIN_LENGTH = 6;

export const formatCardNumber = ({ CardNumber }: CreditCardData): string =>
  CardNumber.replace(/(\d{4})(?=\d)/g, '$1 ');

export const formatTypedExpiry = ({ ExpiryMonth, ExpiryYear }: CreditCardData): string =>
  [ExpiryMonth, ExpiryYear.slice(2)].filter(Boolean).join('/');

/** With the blanks between the groups. No limit before the brand is known. */
export function getNumberFieldLength({ CardSelected }: CreditCardData): number | undefined {
  // Sixteen digits make four groups with three blanks between them: 16 + 4 - 1 = 19. Fifteen give
  // 18.
  const digits = CardSelected && getLargestLength(CardSelected);
  return digits && digits + Math.ceil(digits / 4) - 1;
}

/**
 * Of several enabled methods with the brand's code and the group's provider, the last one wins.
 */
export function findCardMethod(group: PaymentGroup, type?: CardType): PaymentMethod | undefined {
  return group.PaymentMethods?.findLast(
    ({ Code, Provider, Enabled }) =>
      type && Enabled && Code === type.code && Provider === group.Provider,
  );
}

/** A list of first digits, where there is one, overrules the list of brands. */
function checkRestrictions(bin: string, type: CardType, rules: CardRules): string {
  const { RestrictedBinNumbers: bins = [], RestrictedPaymentMethods: brands = [] } = rules;
  const isAllowed =
    bins.length > 0 ? bins.includes(bin) : brands.length === 0 || brands.includes(type.code);
  return isAllowed ? '' : rules.AllowedPaymentsMessage || getPaymentLabel('CardNotSupported');
}

export function enterNumber(card: CreditCardData, text: string, rules: CardRules): CreditCardData {
  const digits = keepDigits(text);
  const typed = { ...card, CardNumber: digits, Logo: undefined, errorCardNumber: '' };
  // Too short for a verdict: the brand and first digits found earlier stay as they were.
  if (digits.length < BIN_LENGTH) {
    return typed;
  }
  const invalid = getPaymentLabel('CardNumberInvalid');
  const type = findCardType(digits);
  if (!type) {
    return { ...typed, CardSelected: undefined, errorCardNumber: invalid };
  }
  const method = findCardMethod(rules.group, type);
  if (!method) {
    return { ...typed, errorCardNumber: getPaymentLabel('CardNotSupported') };
  }
  const known = { ...typed, CardSelected: type, BinNumber: digits.slice(0, BIN_LENGTH) };
  // A digit too many, such as a seventeenth for visa, is dropped by putting the previous number
  // back.
  if (digits.length > getLargestLength(type)) {
    return { ...known, CardNumber: card.CardNumber, errorCardNumber: invalid };
  }
  return {
    ...known,
    Logo: method.Icons?.[0],
    CardLastFourDigits: digits.slice(-4),
    errorCardNumber: checkRestrictions(known.BinNumber, type, rules),
  };
}

function checkExpiry(card: CreditCardData, now?: Date): string {
  const month = Number(card.ExpiryMonth);
  // The range is tested too because `Date` would roll month 13 over into the next year and could
  // find it unexpired.
  const isValid = month >= 1 && month <= 12 && !isCardExpired(card, now);
  return isValid ? '' : getPaymentLabel('ExpiryDateIsInvalid');
}

export function enterExpiry(card: CreditCardData, text: string, now?: Date): CreditCardData {
  const digits = keepDigits(text);
  if (digits.length > 4) {
    return card;
  }
  // `122` becomes month `12` and year `202`, and is judged only at the fourth digit. Without
  // digits the year is emptied as well, so that no `20` stays behind.
  const typed = {
    ...card,
    ExpiryMonth: digits.slice(0, 2),
    ExpiryYear: digits && '20' + digits.slice(2),
  };
  return { ...typed, errorExpiryDate: digits.length === 4 ? checkExpiry(typed, now) : '' };
}

/**
 * One character that isn't a digit empties the whole field, instead of being filtered out.
 */
export function enterSecurityCode(card: CreditCardData, text: string): CreditCardData {
  return /^\d*$/.test(text)
    ? { ...card, CVC: text, errorCVC: '' }
    : { ...card, CVC: '', errorCVC: getPaymentLabel('PleaseEnterSecurityCode') };
}

function checkNumber({ CardNumber, CardSelected }: CreditCardData, rules: CardRules): string {
  if (!CardNumber) {
    return getPaymentLabel('PleaseEnterCardNumber');
  }
  // `CardSelected` can outlast the digits it was found for, so the number is tested against its
  // lengths, prefixes and check digit.
  return CardSelected && isNumberOfType(CardNumber, CardSelected)
    ? checkRestrictions(CardNumber.slice(0, BIN_LENGTH), CardSelected, rules)
    : getPaymentLabel('CardNumberInvalid');
}

/** Tests everything itself: the form's own marks go when another way of paying is looked at. */
export function checkCard(card: CreditCardData, rules: CardRules, now?: Date): CardMarks {
  const hasExpiry = card.ExpiryMonth !== '' && card.ExpiryYear.length === 4;
  // Three digits are enough for brands other than amex, and while no brand is known.
  const hasCode = card.CVC.length >= (card.CardSelected?.code === 'amex' ? 4 : 3);
  // An existing mark on the number is kept, since it can tell of input that was dropped and no
  // longer shows in `CardNumber`.
  return {
    errorCardNumber: card.errorCardNumber || checkNumber(card, rules),
    errorExpiryDate: hasExpiry ? checkExpiry(card, now) : getPaymentLabel('PleaseEnterExpiryData'),
    errorCVC: hasCode ? '' : getPaymentLabel('PleaseEnterSecurityCode'),
    errorCardholderName: card.CardName.trim() ? '' : getPaymentLabel('PleaseEnterCardholderName'),
  };
}
