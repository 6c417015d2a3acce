/*
 * Keeps the address book's part of the store: the loaded list, and the progress and outcome of
 * adding, editing and removing. Each creator hands a service call and its three action types to a
 * shared helper, and the reducer turns those types into state. A load and the three changes have
 * separate places in the state, so one can run or fail without touching another's flags. Changes
 * leave the list as it was until it is loaded again.
 */
import { AddressBookService } from '../api/AddressBookService';
import type { Address, AddressInput } from '../common/types/Address';
import type { ApiError } from '../common/types/ApiError';
import type { Identifier } from '../common/types/Identifier';
import { changeAction } from './change';
import { requestAction } from './requestAction';
import type { AppAction } from './types';

/**
 * Both are absent before a first change and while one runs; afterwards the reducer sets `data` or
 * `error`, not both.
 */
interface Outcome<Data = unknown> {
  data?: Data;
  error?: ApiError;
}

export interface AddressBookState {
  isFetching: boolean;
  /** Absent while a load runs. */
  data?: Address[];
  /**
   * Belongs to loading the list alone; a failed change keeps its error in its own entry.
   */
  error?: ApiError;
  addAddress: { isAdding: boolean } & Outcome<{ Resource?: Address }>;
  removeAddress: { isRemoving: boolean } & Outcome;
  editAddress: { isEditing: boolean } & Outcome;
}

/**
 * Serves both as the start state and as what clearing returns to, so the two can't drift apart.
 */
const idleChanges = {
  addAddress: { isAdding: false },
  removeAddress: { isRemoving: false },
  editAddress: { isEditing: false },
};

const initialState: AddressBookState = { isFetching: false, ...idleChanges };

const ActionType = {
  ADDRESSBOOK_FETCHING: 'ADDRESSBOOK_FETCHING',
  ADDRESSBOOK_FETCH_SUCCESS: 'ADDRESSBOOK_FETCH_SUCCESS',
  ADDRESSBOOK_FETCH_FAILURE: 'ADDRESSBOOK_FETCH_FAILURE',
  ADDRESSBOOK_ADDING: 'ADDRESSBOOK_ADDING',
  ADDRESSBOOK_ADD_SUCCESS: 'ADDRESSBOOK_ADD_SUCCESS',
  ADDRESSBOOK_ADD_FAILURE: 'ADDRESSBOOK_ADD_FAILURE',
  ADDRESSBOOK_REMOVING: 'ADDRESSBOOK_REMOVING',
  ADDRESSBOOK_REMOVE_SUCCESS: 'ADDRESSBOOK_REMOVE_SUCCESS',
  ADDRESSBOOK_REMOVE_FAILURE: 'ADDRESSBOOK_REMOVE_FAILURE',
  ADDRESSBOOK_EDITING: 'ADDRESSBOOK_EDITING',
  ADDRESSBOOK_EDIT_SUCCESS: 'ADDRESSBOOK_EDIT_SUCCESS',
  ADDRESSBOOK_EDIT_FAILURE: 'ADDRESSBOOK_EDIT_FAILURE',
  ADDRESSBOOK_CLEAR_ACTIONS: 'ADDRESSBOOK_CLEAR_ACTIONS',
} as const;

/** No change reloads the list: the screens do, once they have used the answer. */
const ActionCreator = {
  // The list is emptied as soon as this starts, so screens must cope with absent `data` on every
  // reload, not just the first.
  listAddresses: () =>
    requestAction({
      started: ActionType.ADDRESSBOOK_FETCHING,
      success: ActionType.ADDRESSBOOK_FETCH_SUCCESS,
      failure: ActionType.ADDRESSBOOK_FETCH_FAILURE,
      call: () => AddressBookService.listAddresses(),
    }),

  addAddress: (input: AddressInput) =>
    changeAction({
      started: ActionType.ADDRESSBOOK_ADDING,
      success: ActionType.ADDRESSBOOK_ADD_SUCCESS,
      failure: ActionType.ADDRESSBOOK_ADD_FAILURE,
      call: () => AddressBookService.addAddress(input),
    }),

  // Unlike adding, this needs the `id` of an existing address next to its fields.
  editAddress: (input: AddressInput & { id: Identifier }) =>
    changeAction({
      started: ActionType.ADDRESSBOOK_EDITING,
      success: ActionType.ADDRESSBOOK_EDIT_SUCCESS,
      failure: ActionType.ADDRESSBOOK_EDIT_FAILURE,
      call: () => AddressBookService.updateAddress(input),
    }),

  removeAddress: (id: Identifier) =>
    changeAction({
      started: ActionType.ADDRESSBOOK_REMOVING,
      success: ActionType.ADDRESSBOOK_REMOVE_SUCCESS,
      failure: ActionType.ADDRESSBOOK_REMOVE_FAILURE,
      call: () => AddressBookService.removeAddress({ id }),
    }),

  // Forgets the outcomes of changes, so that a screen opened later doesn't take an old success or
  // error for its own.
  clearActions: () => ({ type: ActionType.ADDRESSBOOK_CLEAR_ACTIONS }),
};

function Reducer(state: AddressBookState = initialState, action: AppAction): AddressBookState {
  // Actions carry `data` untyped; the casts below trust that each success type comes with the
  // answer of its own service call.
  const { data } = action;
  const error = action.error;
  switch (action.type) {
    case ActionType.ADDRESSBOOK_FETCHING:
      // Drops the old list and error together. A load that then fails therefore leaves no list,
      // only the error.
      return { ...state, isFetching: true, data: undefined, error: undefined };
    case ActionType.ADDRESSBOOK_FETCH_SUCCESS:
      // Doesn't touch `error`, relying on the fetching action to have removed the earlier one.
      return { ...state, isFetching: false, data: data as Address[] };
    case ActionType.ADDRESSBOOK_FETCH_FAILURE:
      return { ...state, isFetching: false, error };
    case ActionType.ADDRESSBOOK_ADDING:
      // A whole new entry instead of a merge, so the outcome of the previous try disappears when
      // the next one starts.
      return { ...state, addAddress: { isAdding: true } };
    case ActionType.ADDRESSBOOK_ADD_SUCCESS:
      return { ...state, addAddress: { isAdding: false, data: data as { Resource?: Address } } };
    case ActionType.ADDRESSBOOK_ADD_FAILURE:
      return { ...state, addAddress: { isAdding: false, error } };
    case ActionType.ADDRESSBOOK_REMOVING:
      return { ...state, removeAddress: { isRemoving: true } };
    case ActionType.ADDRESSBOOK_REMOVE_SUCCESS:
      return { ...state, removeAddress: { isRemoving: false, data } };
    case ActionType.ADDRESSBOOK_REMOVE_FAILURE:
      return { ...state, removeAddress: { isRemoving: false, error } };
    case ActionType.ADDRESSBOOK_EDITING:
      return { ...state, editAddress: { isEditing: true } };
    case ActionType.ADDRESSBOOK_EDIT_SUCCESS:
      return { ...state, editAddress: { isEditing: false, data } };
    case ActionType.ADDRESSBOOK_EDIT_FAILURE:
      return { ...state, editAddress: { isEditing: false, error } };
    case ActionType.ADDRESSBOOK_CLEAR_ACTIONS:
      // The list and `isFetching` stay. A change that is still running isn't stopped: its success
      // or failure fills its entry again when it arrives.
      return { ...state, ...idleChanges };
    default:
      // Returns the same object for foreign actions, so comparing by reference shows that nothing
      // changed.
      return state;
  }
}

export const AddressBookActions = { ActionType, ActionCreator, Reducer };
