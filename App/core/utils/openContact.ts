/*
 * Turns a contact type and a contact into a link and hands it to goToExternalLink. Country and
 * message text are read at the time of the call.
 */
import { LabelStore } from '../../localisation/LabelStore';
import { settings } from '../platform/settings';
import { getCountry } from '../store/StoreAccessors';
import { getWhatsAppUrl, goToExternalLink } from './links';

/** Reaches the customer care: "WhatsApp" or "Line" in any case; another type dials the number. */
export async function openContact(contactType: string, contact: string): Promise<void> {
  const kind = contactType.toLowerCase();
  if (kind === 'whatsapp') {
    const message = LabelStore.getLabelWithKey('sellCatalogLandingScreen-whatsappMsg');
    const url = getWhatsAppUrl(getCountry(), contact, message, true);
    // Without an address nothing is opened, and the caller isn't told.
    if (url) {
      await goToExternalLink(url);
    }
  } else if (kind === 'line') {
    const { lineProfileUrl, lineWebUrl } = settings.chat;
    // The web address is tried only after the profile gave false, and it doesn't carry the
    // contact.
    if (!(await goToExternalLink(lineProfileUrl + contact))) {
      await goToExternalLink(lineWebUrl);
    }
  } else {
    await goToExternalLink('tel:' + contact);
  }
}
