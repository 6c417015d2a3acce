/*
 * Offers the action that asks for recently sold products and reports its start, success and
 * failure under three types of its own.
 */
import { BrowseService } from '../../../core/api/BrowseService';
import type { FetchOptions } from '../../../core/common/types/Listing';
import { requestAction } from '../../../core/store/requestAction';

const ActionType = {
  LOADING_PRODUCTRSLIST: 'LOADING_PRODUCTRSLIST',
  LOAD_PRODUCTRSLIST_DONE: 'LOAD_PRODUCTRSLIST_DONE',
  LOAD_PRODUCTRSLIST_ERROR: 'LOAD_PRODUCTRSLIST_ERROR',
} as const;

function loadProductRecentlySold(options: FetchOptions) {
  return requestAction({
    started: ActionType.LOADING_PRODUCTRSLIST,
    success: ActionType.LOAD_PRODUCTRSLIST_DONE,
    failure: ActionType.LOAD_PRODUCTRSLIST_ERROR,
    // Passed as a function, so the request starts when requestAction calls it and not while its
    // arguments are put together.
    call: () => BrowseService.loadProductRecentlySold(options),
    failureFields: { ids: [] },
  });
}

export const RecentlySoldActions = { ActionType, ActionCreator: { loadProductRecentlySold } };
