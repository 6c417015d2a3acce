/*
 * Makes the action that sends a message through the conversation service and names the outcomes
 * for the store. On the way it turns a boutique's id into the form the request needs.
 */
import type { Identifier } from '../../../core/common/types/Identifier';
import { changeAction } from '../../../core/store/change';
import { ConversationService, type ConversationType } from './ConversationService';

const ActionType = {
  SEND_MESSAGE_SUCCESS: 'SEND_MESSAGE_SUCCESS',
  SEND_MESSAGE_FAIL: 'SEND_MESSAGE_FAIL',
} as const;

const ActionCreator = {
  sendMessage: (type: ConversationType | undefined, id: Identifier | undefined, message: string) =>
    changeAction({
      success: ActionType.SEND_MESSAGE_SUCCESS,
      failure: ActionType.SEND_MESSAGE_FAIL,
      // Only "Other" gets the prefix, so 42 becomes "merchants/42"; callers pass the bare id. An
      // undefined type goes on as it is and gets its default in the service.
      call: () =>
        ConversationService.contact({
          type,
          id: type === 'Other' ? `merchants/${id}` : id,
          message,
        }),
    }),
};

export const ConversationActions = { ActionType, ActionCreator };
