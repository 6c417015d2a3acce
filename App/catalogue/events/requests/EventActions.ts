/*
 * Builds the store action that loads the sale events, giving `requestAction` the service call and
 * its two outcome types.
 */
import { requestAction } from '../../../core/store/requestAction';
import { EventService } from './EventService';

const ActionType = {
  LIST_EVENTS_SUCCESS: 'LIST_EVENTS_SUCCESS',
  LIST_EVENTS_FAIL: 'LIST_EVENTS_FAIL',
} as const;

function listEvents() {
  return requestAction({
    success: ActionType.LIST_EVENTS_SUCCESS,
    failure: ActionType.LIST_EVENTS_FAIL,
    // Called without an argument, so the service's default platform holds.
    call: () => EventService.listEvents(),
  });
}

export const EventActions = { ActionType, ActionCreator: { listEvents } };
