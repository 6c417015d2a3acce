/*
 * Builds the store actions that fetch the designer directory and the top designers, pairing a
 * success and a failure type with the service call for `requestAction` to make.
 */
import { requestAction } from '../../../core/store/requestAction';
import { DesignerService } from './DesignerService';

const ActionType = {
  FETCH_DESIGNERS_SUCCESS: 'FETCH_DESIGNERS_SUCCESS',
  FETCH_DESIGNERS_FAIL: 'FETCH_DESIGNERS_FAIL',
  FETCH_TOP_DESIGNERS_SUCCESS: 'FETCH_TOP_DESIGNERS_SUCCESS',
  FETCH_TOP_DESIGNERS_FAIL: 'FETCH_TOP_DESIGNERS_FAIL',
} as const;

const ActionCreator = {
  fetchDesigners: () =>
    requestAction({
      success: ActionType.FETCH_DESIGNERS_SUCCESS,
      failure: ActionType.FETCH_DESIGNERS_FAIL,
      // The wrapper passes no arguments on, so the service's defaults for category and gender
      // hold.
      call: () => DesignerService.listDesigners(),
    }),

  fetchTopDesigners: () =>
    requestAction({
      success: ActionType.FETCH_TOP_DESIGNERS_SUCCESS,
      failure: ActionType.FETCH_TOP_DESIGNERS_FAIL,
      call: () => DesignerService.listTopDesigners(),
    }),
};

export const DesignerActions = { ActionType, ActionCreator };
