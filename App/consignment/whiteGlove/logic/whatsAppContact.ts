/*
 * Finds the WhatsApp number of the white-glove team for the current country, as text to show and
 * as a link that starts a chat. A number comes from the caller or else from the content, and null
 * means there is none to show.
 */
import { getText } from '../../../core/common/getText';
import { getCountry, getCountryObj } from '../../../core/store/StoreAccessors';
import { getWhatsAppUrl } from '../../../core/utils/links';
import { formatPhoneNumber } from '../../../core/utils/validation';
import { LabelStore } from '../../../localisation/LabelStore';
import { getWhiteGloveContent } from './whiteGloveContent';

export interface WhatsAppContact {
  shownNumber: string;
  /** None in countries where we open no chats. */
  url: string | null;
}

const SERVED_FROM_SINGAPORE = ['MY', 'HK', 'ID'];

/**
 * Splits into fours when that comes out even: 91234567 becomes "9123 4567", while the nine digits
 * of 491570006 stay together. The lookahead prevents a space at the end.
 */
function groupDigits(number: string): string {
  return number.length % 4 === 0 ? number.replace(/(.{4})(?=.)/g, '$1 ') : number;
}

/** The team's chat for the current country; `override` is a number that the content gives. */
export function findWhatsAppContact(messageKey: string, override?: string): WhatsAppContact | null {
  const country = getCountry();
  // An override brings a contact even to a country whose own entry is empty, such as Taiwan.
  const number = getText(override) || getWhiteGloveContent().whatapps[country];
  if (!number) {
    return null;
  }
  // The empty string makes these countries fall through to 65 below, as their entry is Singapore's
  // number. An override there gets 65 as well: 8000 in Malaysia becomes 658000.
  const ownCode = SERVED_FROM_SINGAPORE.includes(country)
    ? ''
    : getCountryObj()?.TelephoneCountryCode;
  const dialCode = ownCode || '65';
  // The spaces are for reading; the link gets the plain digits.
  return {
    shownNumber: formatPhoneNumber(dialCode, groupDigits(number)),
    url: getWhatsAppUrl(country, `${dialCode}${number}`, LabelStore.getLabelWithKey(messageKey)),
  };
}
