/*
 * Creates the Redux store with its middleware, then hands it to the accessors and to the
 * persistor.
 */
import {
  applyMiddleware,
  legacy_createStore as createStore,
  type Store as ReduxStore,
} from 'redux';
import { thunk } from 'redux-thunk';
import { ErrorMiddleware } from './ErrorMiddleware';
import { createPersistor } from './Persistor';
import { RootReducer } from './RootReducer';
import { bindStore } from './StoreAccessors';
import type { AppAction, AppDispatch, RootState } from './types';

/** Asynchronous actions run first; only what they dispatch passes the error middleware. */
export const Store = createStore(
  RootReducer,
  applyMiddleware(thunk, ErrorMiddleware),
) as unknown as Omit<ReduxStore<RootState, AppAction>, 'dispatch'> & { dispatch: AppDispatch };

// Before this call the accessors have no state to read and give their empty answers, so it
// precedes the persistor.
bindStore(Store);

export const Persistor = createPersistor(Store);
