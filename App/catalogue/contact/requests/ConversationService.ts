/*
 * Posts a message to the conversations endpoint, turning the caller's input into the capitalised
 * field names of the request.
 */
import { post } from '../../../core/api/request';
import type { Identifier } from '../../../core/common/types/Identifier';

/** What a message is about; "Other" is a boutique. */
export type ConversationType = 'Product' | 'Other' | 'Order';

interface ConversationRequest {
  Type: ConversationType;
  ReferenceId?: Identifier;
  Message: string;
}

interface ContactInput {
  type?: ConversationType;
  id?: Identifier;
  message: string;
}

export const ConversationService = {
  // The default steps in for an undefined type only, so a caller that names none writes about a
  // product.
  contact({ type = 'Product', id, message }: ContactInput) {
    const request: ConversationRequest = { Type: type, ReferenceId: id, Message: message };
    return post<unknown>('conversations', request);
  },
};
