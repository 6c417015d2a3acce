/*
 * Checks the body that is posted for a message: the id 42 becomes "merchants/42" for the type
 * "Other" and stays the bare number 42 for an "Order".
 */
import { createTestStore } from '../../../core/testing/createTestStore';
import { fakeServer } from '../../../core/testing/fakeServer';
import { ConversationActions } from './ConversationActions';

test.each([
  ['Other', 'merchants/42'],
  ['Order', 42],
] as const)('a message of type %s refers to %s', async (Type, ReferenceId) => {
  const requests = fakeServer({ 'POST sg/conversations': {} });
  await createTestStore().dispatch(ConversationActions.ActionCreator.sendMessage(Type, 42, 'Hi'));
  expect(requests[0].body).toEqual({ Type, ReferenceId, Message: 'Hi' });
});
