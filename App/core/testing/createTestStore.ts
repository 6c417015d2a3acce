/*
 * Wraps the root reducer so that an action is logged before it is reduced; thunks run in the
 * middleware, so only records that get through it show up.
 */
import { applyMiddleware, legacy_createStore as createStore, type Reducer } from 'redux';
import { thunk } from 'redux-thunk';
import { ErrorMiddleware } from '../store/ErrorMiddleware';
import { RootReducer } from '../store/RootReducer';
import type { AppAction, AppDispatch, RootState } from '../store/types';

/** The app's store without persistence; `actions` holds what has reached the reducers. */
export function createTestStore() {
  const actions: AppAction[] = [];
  const reducer: Reducer = (state, action) => {
    actions.push(action as AppAction);
    return RootReducer(state, action as AppAction);
  };
  const store = createStore(reducer, applyMiddleware(thunk, ErrorMiddleware));
  // Drops the init action that redux itself dispatches, in place because the reducer keeps pushing
  // to this array.
  actions.length = 0;
  return {
    store,
    actions,
    dispatch: store.dispatch as AppDispatch,
    getState: store.getState as () => RootState,
    getTypes: () => actions.map(({ type }) => type),
  };
}
