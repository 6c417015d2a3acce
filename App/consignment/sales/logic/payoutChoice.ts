/*
 * Turns the back office's payment options into one credit option and a list of others, and checks
 * the seller's choice among them. The screen's entries go through checkPayout, which returns
 * either a payout ready to send or the name of the first gap, so a caller tells them apart by
 * whether the result is a string.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { isSameId } from '../../../core/common/isSameId';
import type { LatestPaymentDetails, PaymentOption } from '../../../core/common/types/SellRequest';

const CREDIT_OPTION_ID = 15;
const IDENTITY_COUNTRIES = ['SG', 'MY'];

export interface PayoutOption {
  name: string;
  /** What the seller is to write over. */
  template: string;
  amount: string;
  remarks: string;
}

export interface PayoutOptions {
  credit?: PayoutOption;
  others: PayoutOption[];
}

export interface PayoutEntries {
  group?: 'credit' | 'other';
  /**
   * Counts within the others alone; the credit option takes no place in that list.
   */
  otherIndex: number;
  information: string;
  identityNumber: string;
}

export interface Payout {
  mode: string;
  information: string;
  identityNumber: string;
}

export type PayoutGap = 'group' | 'identity' | 'information';

/**
 * The case of the code doesn't matter: "sg" needs a number just as "SG" does, while an undefined
 * code needs none.
 */
export function needsIdentityNumber(countryCode: string | undefined): boolean {
  return IDENTITY_COUNTRIES.includes(countryCode?.toUpperCase() ?? '');
}

export function readPayoutOptions(list: PaymentOption[] | undefined): PayoutOptions {
  const options: PayoutOptions = { others: [] };
  for (const entry of getEntries(list)) {
    const option = {
      name: getText(entry.name),
      template: getText(entry.description),
      amount: getText(entry.payment_amount),
      remarks: getText(entry.remarks),
    };
    // Should several entries carry this id, the last one replaces those before it. All the rest
    // keep their order, on which otherIndex relies.
    if (isSameId(entry.id, CREDIT_OPTION_ID)) {
      options.credit = option;
    } else {
      options.others.push(option);
    }
  }
  return options;
}

export function hasOptions({ credit, others }: PayoutOptions): boolean {
  return credit !== undefined || others.length > 0;
}

/** What the seller gave last time for this option, else its template. */
export function suggestInformation(option: PayoutOption, last: LatestPaymentDetails): string {
  return option.name === last.payment_mode ? getText(last.payment_information) : option.template;
}

/** The payout to send, or the first thing that it lacks. */
export function checkPayout(
  { credit, others }: PayoutOptions,
  { group, otherIndex, information, identityNumber }: PayoutEntries,
  countryCode: string | undefined,
): Payout | PayoutGap {
  // An index outside the list gives undefined, which is then reported as a missing group rather
  // than read as an option.
  const option = group === 'credit' ? credit : others[otherIndex];
  if (!group || !option) {
    return 'group';
  }
  // A number of spaces alone counts as missing, but one that passes is sent just as it was typed.
  if (needsIdentityNumber(countryCode) && !identityNumber.trim()) {
    return 'identity';
  }
  if (group === 'credit') {
    // Credit needs no account details, so whatever stands in the information field is left out and
    // a dash is sent.
    return { mode: option.name, information: '-', identityNumber };
  }
  // The template is only a form to write over: left exactly as it was, it counts as not filled in.
  const isFilledIn = information.trim() !== '' && information !== option.template;
  return isFilledIn ? { mode: option.name, information, identityNumber } : 'information';
}
