/*
 * Defines the actions that load a return and download its two documents, by giving `requestAction`
 * the service call and the action types for success and failure. The two document actions share
 * one builder, because they differ just in their types and service function.
 */
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import { requestAction } from '../../../core/store/requestAction';
import { ReturnService, type DocumentRequest } from './ReturnService';

const ActionType = {
  GET_RETURN_DETAIL_SUCCESS: 'GET_RETURN_DETAIL_SUCCESS',
  GET_RETURN_DETAIL_FAIL: 'GET_RETURN_DETAIL_FAIL',
  GET_RETURN_AIRWAYBILL_SUCCESS: 'GET_RETURN_AIRWAYBILL_SUCCESS',
  GET_RETURN_AIRWAYBILL_FAIL: 'GET_RETURN_AIRWAYBILL_FAIL',
  GET_RETURN_INVOICE_SUCCESS: 'GET_RETURN_INVOICE_SUCCESS',
  GET_RETURN_INVOICE_FAIL: 'GET_RETURN_INVOICE_FAIL',
} as const;

/** A document's success action carries the file's `path` in place of `data`. */
function documentAction(
  success: string,
  failure: string,
  download: (request: DocumentRequest) => Promise<string>,
) {
  // Three of the four arguments are strings, so the compiler won't notice if a caller swaps the
  // title, folder and file name.
  return (id: Identifier, fileTitle: string, filePath: string, filename: string) =>
    requestAction({
      success,
      failure,
      // Wrapped in a function, so creating the action doesn't yet start the download.
      call: () => download({ id, fileTitle, filePath, filename }),
      successFields: (path) => ({ path, data: undefined }),
      // What the caller gets from dispatching: `ReturnDocuments` reads `path` from it to open the
      // file. `getText` makes it a string.
      result: ({ type, path }) => ({ type, path: getText(path) }),
    });
}

const ActionCreator = {
  getReturnDetail: (id: Identifier) =>
    requestAction({
      success: ActionType.GET_RETURN_DETAIL_SUCCESS,
      failure: ActionType.GET_RETURN_DETAIL_FAIL,
      call: () => ReturnService.loadReturn({ id }),
    }),

  getReturnAirwayBill: documentAction(
    ActionType.GET_RETURN_AIRWAYBILL_SUCCESS,
    ActionType.GET_RETURN_AIRWAYBILL_FAIL,
    ReturnService.getReturnAirwayBill,
  ),

  getReturnInvoice: documentAction(
    ActionType.GET_RETURN_INVOICE_SUCCESS,
    ActionType.GET_RETURN_INVOICE_FAIL,
    ReturnService.getReturnInvoice,
  ),
};

/** No slice keeps what these bring: it is the caller's. */
export const ReturnActions = { ActionType, ActionCreator };
