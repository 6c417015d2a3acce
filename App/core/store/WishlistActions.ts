import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../analytics/analyticsEvents';
import { WishlistService } from '../api/WishlistService';
import { getEntries } from '../common/getEntries';
import { isSameId } from '../common/isSameId';
import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';
import type { Identifier } from '../common/types/Identifier';
import type { WishlistChangeResult, WishlistItem } from '../common/types/Wishlist';
import { changeAction } from './change';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { PendingActionQueue } from './PendingActionQueue';
import { PersistAction } from './PersistAction';
import { requestAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

export interface WishlistState {
  /** The whole list is loading. */
  isFetching: boolean;
  /** An add, a change of size or a removal is running: the latest start or finish counts. */
  isLoading: boolean;
  /** In the server's order, later adds first; absent until the first load. */
  data?: WishlistItem[];
  /** Product ids as texts, so that a card tells by one look-up how to draw its heart. */
  viewData: { ids: string[] };
  /** Products with a change in flight. */
  ongoingItems: Identifier[];
  error?: ApiError;
}

const initialState: WishlistState = {
  isFetching: false,
  isLoading: false,
  viewData: { ids: [] },
  ongoingItems: [],
};

const ActionType = {
  LOADING_WISHLIST: 'LOADING_WISHLIST',
  LOAD_WISHLIST_DONE: 'LOAD_WISHLIST_DONE',
  LOAD_WISHLIST_ERROR: 'LOAD_WISHLIST_ERROR',
  ADDING_WISHLIST: 'ADDING_WISHLIST',
  ADDING_VARIANT: 'ADDING_VARIANT',
  ADDING_WISHLIST_DONE: 'ADDING_WISHLIST_DONE',
  ADDING_VARIANT_DONE: 'ADDING_VARIANT_DONE',
  REMOVING_WISHLIST: 'REMOVING_WISHLIST',
  REMOVING_WISHLIST_DONE: 'REMOVING_WISHLIST_DONE',
  ADD_TO_WISHLIST_ERROR: 'ADD_TO_WISHLIST_ERROR',
  ADDING_VARIANT_ERROR: 'ADDING_VARIANT_ERROR',
  REMOVE_FROM_WISHLIST_ERROR: 'REMOVE_FROM_WISHLIST_ERROR',
} as const;

/** An answer without the product would draw an empty card at every start once it was stored. */
function isItem(item?: WishlistItem | null): item is WishlistItem {
  return item?.Id != null;
}

function findItem(items: WishlistItem[] | undefined, productId: Identifier) {
  return items?.find(({ Id }) => isSameId(Id, productId));
}

/**
 * The hearts of guests: the change is made again after the sign-in. The product id alone tells
 * entries apart, so `action` itself remembers the size.
 */
function queueForSignIn(
  actionType: string,
  productId: Identifier,
  action: (id: Identifier) => AppThunk,
) {
  return (error: unknown) => {
    if (readError(error).status === 401) {
      PendingActionQueue.push({ actionType, action, args: productId });
    }
  };
}

let changesMade = 0;

async function countChange<Answer>(change: Promise<Answer>): Promise<Answer> {
  const answer = await change;
  changesMade += 1;
  return answer;
}

/** A list that a change has overtaken would undo it, as with the heart replayed after a sign-in. */
async function fetchItems(): Promise<WishlistItem[]> {
  const changesBefore = changesMade;
  const items = await WishlistService.getAllProducts();
  return changesBefore === changesMade ? items : fetchItems();
}

function loadWishList() {
  return requestAction({
    started: ActionType.LOADING_WISHLIST,
    success: ActionType.LOAD_WISHLIST_DONE,
    failure: ActionType.LOAD_WISHLIST_ERROR,
    call: fetchItems,
    result: ({ data }) => data,
  });
}

/** Gives the server's answer: callers report its `Resource` to analytics with their own page. */
function addToWishList(
  productId: Identifier,
  variantId: Identifier | null = null,
): AppThunk<Promise<WishlistChangeResult>> {
  return changeAction({
    started: { type: ActionType.ADDING_WISHLIST, itemId: productId },
    success: ActionType.ADDING_WISHLIST_DONE,
    failure: ActionType.ADD_TO_WISHLIST_ERROR,
    call: () => countChange(WishlistService.addProduct({ id: productId, variantId })),
    successFields: () => ({ itemId: productId }),
    failureFields: { itemId: productId },
    onError: queueForSignIn(ActionType.ADDING_WISHLIST, productId, (id) =>
      addToWishList(id, variantId),
    ),
    result: ({ data }) => {
      GlobalAppEmitter.emit(GlobalAppEvent.WISHLISTCHANGE);
      return data;
    },
  });
}

function addVariant(productId: Identifier, variantId: Identifier): AppThunk<Promise<void>> {
  return changeAction({
    started: { type: ActionType.ADDING_VARIANT, itemId: productId, variantId },
    success: ActionType.ADDING_VARIANT_DONE,
    failure: ActionType.ADDING_VARIANT_ERROR,
    call: () => countChange(WishlistService.addVariant({ id: productId, variantId })),
    onAnswer: ({ Resource }) =>
      AnalyticsManager.send(ANALYTICS_EVENTS.ADD_VARIANT, { variant: Resource }),
    successFields: () => ({ itemId: productId }),
    failureFields: { itemId: productId },
    onError: queueForSignIn(ActionType.ADDING_VARIANT, productId, (id) =>
      addVariant(id, variantId),
    ),
    result: () => GlobalAppEmitter.emit(GlobalAppEvent.WISHLISTCHANGE),
  });
}

function removeFromWishList(productId: Identifier): AppThunk<Promise<AppAction>> {
  return changeAction<unknown, AppAction>({
    started: { type: ActionType.REMOVING_WISHLIST, itemId: productId },
    success: ActionType.REMOVING_WISHLIST_DONE,
    failure: ActionType.REMOVE_FROM_WISHLIST_ERROR,
    call: () => countChange(WishlistService.removeProduct({ id: productId })),
    onAnswer: (_answer, _dispatch, getState) => {
      GlobalAppEmitter.emit(GlobalAppEvent.WISHLISTCHANGE);
      // Before the done action, which takes the item out of the list.
      const wishlist = findItem(getState().wishlist.data, productId);
      AnalyticsManager.send(ANALYTICS_EVENTS.REMOVE_WISHLIST, { wishlist });
    },
    successFields: () => ({ itemId: productId }),
    failureFields: { itemId: productId },
    onError: queueForSignIn(ActionType.REMOVING_WISHLIST, productId, removeFromWishList),
  });
}

const readIds = (items: WishlistItem[]) => items.map(({ Id }) => String(Id));

function withoutFirst<Entry>(entries: Entry[], matches: (entry: Entry) => boolean): Entry[] {
  const index = entries.findIndex(matches);
  return index < 0 ? entries : entries.filter((_, position) => position !== index);
}

/** The state once the change of a product has ended, well or not. */
function finishChange(state: WishlistState, productId: Identifier, error?: ApiError) {
  return {
    ...state,
    ongoingItems: state.ongoingItems.filter((id) => !isSameId(id, productId)),
    isLoading: false,
    error,
  };
}

function reduceAdded(state: WishlistState, productId: Identifier, item?: WishlistItem | null) {
  const others = withoutFirst(state.data ?? [], ({ Id }) => isSameId(Id, productId));
  const data = isItem(item) ? [item, ...others] : others;
  const ids = withoutFirst(readIds(data), (id) => isSameId(id, productId));
  return {
    ...finishChange(state, productId),
    data,
    viewData: { ids: [String(productId), ...ids] },
  };
}

function reduceVariant(state: WishlistState, productId: Identifier, item?: WishlistItem | null) {
  const items = state.data ?? [];
  const old = findItem(items, productId);
  const data = isItem(item) && old ? items.map((entry) => (entry === old ? item : entry)) : items;
  return { ...finishChange(state, productId), data };
}

function reduceRemoved(state: WishlistState, productId: Identifier) {
  const data = withoutFirst(state.data ?? [], ({ Id }) => isSameId(Id, productId));
  const ids = withoutFirst(readIds(data), (id) => isSameId(id, productId));
  return { ...finishChange(state, productId), data, viewData: { ids } };
}

function reduceLoaded(state: WishlistState, items: WishlistItem[] = []) {
  const data = items.filter(isItem);
  return {
    ...state,
    isFetching: false,
    data,
    viewData: { ids: readIds(data) },
    error: undefined,
  };
}

/**
 * Requests ended with the process that stored the state, so their marks are left behind. So are
 * damaged lists, which would break every page with a heart, at every start.
 */
function restoreState(stored?: Partial<WishlistState>): WishlistState {
  const { data, viewData } = stored ?? {};
  return {
    ...initialState,
    data: Array.isArray(data) ? data.filter(isItem) : undefined,
    viewData: { ids: getEntries(viewData?.ids) },
  };
}

function Reducer(state: WishlistState = initialState, action: AppAction): WishlistState {
  const productId = action.itemId as Identifier;
  const error = action.error;
  switch (action.type) {
    case ActionType.LOADING_WISHLIST:
      return { ...state, isFetching: true };
    case ActionType.LOAD_WISHLIST_DONE:
      return reduceLoaded(state, action.data as WishlistItem[] | undefined);
    case ActionType.LOAD_WISHLIST_ERROR:
      return { ...state, isFetching: false, error };
    case ActionType.ADDING_WISHLIST:
    case ActionType.ADDING_VARIANT:
    case ActionType.REMOVING_WISHLIST: {
      const isOngoing = state.ongoingItems.some((id) => isSameId(id, productId));
      const ongoingItems = isOngoing ? state.ongoingItems : [...state.ongoingItems, productId];
      return { ...state, ongoingItems, isLoading: true };
    }
    case ActionType.ADDING_WISHLIST_DONE:
      return reduceAdded(state, productId, (action.data as WishlistChangeResult)?.Resource);
    case ActionType.ADDING_VARIANT_DONE:
      return reduceVariant(state, productId, (action.data as WishlistChangeResult)?.Resource);
    case ActionType.REMOVING_WISHLIST_DONE:
      return reduceRemoved(state, productId);
    case ActionType.ADD_TO_WISHLIST_ERROR:
    case ActionType.ADDING_VARIANT_ERROR:
    case ActionType.REMOVE_FROM_WISHLIST_ERROR:
      return finishChange(state, productId, error);
    case PersistAction.RESTORE:
      return restoreState((action.data as { wishlist?: WishlistState } | undefined)?.wishlist);
    default:
      return state;
  }
}

export const WishlistActions = {
  ActionType,
  ActionCreator: { loadWishList, addToWishList, addVariant, removeFromWishList },
  Reducer,
};
