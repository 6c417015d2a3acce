/*
 * Checks what the shopper has entered in each step before the checkout goes on. Every check
 * returns a Verdict: the marks to be shown, and the one section to scroll to, which is missing
 * when nothing is wrong. checkPayment builds on checkChoice, which in turn gets its marks from
 * markChoice, and then adds the billing address. Nothing is stored here, so a check can be
 * repeated at any time.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import type { Checkout } from '../../../core/common/types/Checkout';
import { isAddressValid, isStateRequired } from '../../../core/store/StoreAccessors';
import { type CardMarks, checkCard, EMPTY_CARD } from './cardEntry';
import { isCardExpired } from './cardTypes';
import type { ContactDetails } from './contactDetails';
import { getCheckoutLabel, getPaymentLabel } from './getCheckoutLabel';
import {
  isAdyenGroup,
  isChoiceComplete,
  isIpp,
  isLayby,
  isSavedCard,
  type PaymentChoice,
} from './paymentChoice';
import { getBillingAddress, getShippingAddress, isPaymentRequired } from './readCheckout';

/** The red lines of the page. Each check gives all that are to be shown after it. */
export interface Marks {
  /**
   * An empty text means the same as a missing field: no red line.
   */
  emailAddress?: string;
  identityNumber?: string;
  shippingAddress?: string;
  billingAddress?: string;
  paymentMethod?: string;
  ippBank?: string;
  ippTenure?: string;
  savedCard?: string;
  creditCard?: CardMarks;
  corvanePolicyConfirm?: string;
  laybyPolicyConfirm?: string;
  USExtraPolicyConfirm?: string;
}

export type Section =
  'email' | 'identity' | 'shipping' | 'payment' | 'chosenGroup' | 'billing' | 'policies';

export interface Verdict {
  marks: Marks;
  /** The section to bring into view; none when the step may go on. */
  faulty?: Section;
  /** How far below the section's top the fault lies. */
  offset?: number;
}

/**
 * These names are also parts of keys: checkPolicies puts 'PolicyConfirm' after them to get both
 * the field of Marks and the label's name.
 */
export type Policy = 'corvane' | 'layby' | 'USExtra';

/** About the middle of a group's fields, the last of which must be seen too. */
const GROUP_FIELDS_OFFSET = 200;

const getError = (name: string) => getCheckoutLabel('error-' + name);

const getNoPaymentMark = (): string =>
  getError(GridLayout.isTablet ? 'paymentMethodTablet' : 'paymentMethod');

/** What is wrong with the address by now: it may be mended on another page. */
export function checkShippingAddress(checkout: Checkout): string {
  // A missing address is passed to isAddressValid too, for its description of the error, so the
  // line below has to ask for the address as well as the status.
  const address = getShippingAddress(checkout);
  const { status, errorDescription } = isAddressValid(address);
  if (address && status) {
    return '';
  }
  // A state known to be wrong has its own text; otherwise the validator's description is used, and
  // the general request to select an address if that is empty.
  return address?.IsStateValid === false
    ? getError('inputOrSelectState')
    : errorDescription || getError('selectAddress');
}

export function checkShipping(
  checkout: Checkout,
  { emailAddress, isEmailLinked, identityNumber }: ContactDetails,
  isIdentityRequired: boolean,
): Verdict {
  // Where an address is required, typing it isn't enough: it must be linked too. The mark tells
  // the two cases apart, 'emailAddress' for an empty field and 'emailAddressButton' for an address
  // not yet linked.
  const needsEmail = checkout.EmailAddressRequired && !(emailAddress && isEmailLinked);
  const marks = {
    shippingAddress: checkShippingAddress(checkout),
    emailAddress: needsEmail ? getError(emailAddress ? 'emailAddressButton' : 'emailAddress') : '',
    identityNumber: isIdentityRequired && !identityNumber.trim() ? getError('identityNumber') : '',
  };
  // All marks are shown at once, but only one section can be scrolled to: shipping goes before
  // e-mail, and e-mail before identity.
  if (marks.shippingAddress) {
    return { marks, faulty: 'shipping' };
  }
  if (marks.emailAddress) {
    return { marks, faulty: 'email' };
  }
  return { marks, faulty: marks.identityNumber ? 'identity' : undefined };
}

/**
 * Null means that nothing is wrong. Typed and saved cards are handled before isChoiceComplete is
 * asked, because that one is content with any card data and with an expired saved card.
 */
function markChoice(choice: PaymentChoice, checkout: Checkout): Marks | null {
  const { selectedGroup: group, selectedIppBank, selectedIppTenure, creditCardData } = choice;
  if (group && isAdyenGroup(group)) {
    // If nothing has been typed yet, EMPTY_CARD is checked in its place, so the marks come from
    // the same rules.
    const creditCard = checkCard(creditCardData ?? EMPTY_CARD, { ...checkout, group });
    return Object.values(creditCard).some(Boolean) ? { creditCard } : null;
  }
  if (group && isSavedCard(group)) {
    return isCardExpired(group) ? { savedCard: getPaymentLabel('CardExpired') } : null;
  }
  if (isChoiceComplete(choice)) {
    return null;
  }
  // With no group at all isIpp is false, so the shopper is asked for a payment method.
  return isIpp(group)
    ? {
        ippBank: selectedIppBank ? '' : getError('ippBank'),
        ippTenure: selectedIppTenure ? '' : getError('ippTenure'),
      }
    : { paymentMethod: getNoPaymentMark() };
}

export function checkChoice(choice: PaymentChoice, checkout: Checkout): Verdict {
  const marks = markChoice(choice, checkout);
  if (!marks) {
    return { marks: {} };
  }
  return marks.paymentMethod
    ? { marks, faulty: 'payment' }
    : { marks, faulty: 'chosenGroup', offset: GROUP_FIELDS_OFFSET };
}

/**
 * Only an explicit false counts as a fault; a flag that the server left out passes. A wrong state
 * matters only where isStateRequired says so.
 */
export function checkBillingAddress(checkout: Checkout): string {
  const address = getBillingAddress(checkout);
  if (!address) {
    return getError('selectAddress');
  }
  const lacksState = address.IsStateValid === false && isStateRequired();
  return address.IsAddressValid === false || lacksState ? getError('inputOrSelectState') : '';
}

/**
 * With a total of 0 the choice isn't checked, but the billing address still is. A missing total
 * counts as payment required.
 */
export function checkPayment(choice: PaymentChoice, checkout: Checkout): Verdict {
  const verdict: Verdict = isPaymentRequired(checkout)
    ? checkChoice(choice, checkout)
    : { marks: {} };
  const billingAddress = checkBillingAddress(checkout);
  if (GridLayout.isTablet && verdict.faulty) {
    // The fields that are at fault are folded away.
    const marks = { ...verdict.marks, paymentMethod: getNoPaymentMark(), billingAddress };
    return { marks, faulty: 'payment' };
  }
  // A fault in the payment keeps its section and offset; billing is scrolled to only if the
  // payment is in order.
  return {
    ...verdict,
    marks: { ...verdict.marks, billingAddress },
    faulty: verdict.faulty ?? (billingAddress ? 'billing' : undefined),
  };
}

/** The terms of a lay-by take the place of the returns policy. */
export function checkPolicies(
  ticked: readonly Policy[],
  choice: PaymentChoice,
  hasUSNotice: boolean,
): Verdict {
  // Exactly one of these two is needed. With ['layby'] ticked, another way of paying chosen and
  // the US notice shown, both 'corvane' and 'USExtra' are missing.
  const needed: Policy[] = [isLayby(choice) ? 'layby' : 'corvane'];
  const missing = needed
    .concat(hasUSNotice ? ['USExtra'] : [])
    .filter((policy) => !ticked.includes(policy));
  const marks: Marks = {};
  for (const policy of missing) {
    marks[`${policy}PolicyConfirm`] = getError(`${policy}PolicyConfirm`);
  }
  return { marks, faulty: missing.length > 0 ? 'policies' : undefined };
}
