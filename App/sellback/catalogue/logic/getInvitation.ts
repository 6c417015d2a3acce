/*
 * Turns the ProductListing part of the sell back message into plain texts. Without that part the
 * answer is null, which callers have to allow for.
 */
import { getText } from '../../../core/common/getText';
import { getSellBackCatalogMessage } from '../../../core/store/StoreAccessors';
import { getWeChatContact } from '../../../core/utils/links';

export interface Invitation {
  text2: string;
  contactType: string;
  contact: string;
  weChat: { Value: string }[];
}

/** What the configuration says to those who don't find their item in the catalogue. */
export function getInvitation(): Invitation | null {
  const message = getSellBackCatalogMessage()?.ProductListing;
  if (!message) {
    return null;
  }
  // The empty list lets the map below run when there are no contacts, so weChat is an array in
  // either case.
  const weChat = getWeChatContact(message.Contacts) ?? [];
  return {
    text2: getText(message.Text2),
    contactType: getText(message.ContactType),
    contact: getText(message.ContactValue),
    weChat: weChat.map(({ Value }) => ({ Value: getText(Value) })),
  };
}
