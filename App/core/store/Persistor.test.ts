/*
 * Runs the persistor with the real root reducer over AsyncStorage. Each start() acts as a launch
 * of the app: a fresh store whose record has been restored before the test goes on, so a second
 * start reads what the first one wrote.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { legacy_createStore as createStore } from 'redux';
import { createTestStore } from '../testing/createTestStore';
import { forgetMember } from './forgetMember';
import { createPersistor } from './Persistor';
import { RootReducer } from './RootReducer';
import { WishlistActions } from './WishlistActions';

const { ActionType } = WishlistActions;
const items = [{ Id: 7 }, { Id: 8 }];

async function start() {
  const store = createStore(RootReducer);
  const persistor = createPersistor(store);
  await persistor.whenRestored;
  return { store, persistor };
}

/**
 * Waits longer than the persistor's 100 ms write delay, so a scheduled write has run.
 */
const written = () => new Promise((resolve) => setTimeout(resolve, 150));

test('the wishlist outlives a restart, its busy marks and the other slices do not', async () => {
  const { store } = await start();
  store.dispatch({ type: ActionType.LOAD_WISHLIST_DONE, data: items });
  store.dispatch({ type: ActionType.REMOVING_WISHLIST, itemId: '7' });
  expect(store.getState().wishlist).toMatchObject({ isLoading: true, ongoingItems: ['7'] });
  await written();

  const { store: next, persistor } = await start();
  expect(persistor.isRestored()).toBe(true);
  expect(next.getState().wishlist).toMatchObject({
    data: items,
    viewData: { ids: ['7', '8'] },
    isLoading: false,
    isFetching: false,
    ongoingItems: [],
  });

  // A change just before the sign-out may not bring the record back.
  next.dispatch({ type: ActionType.REMOVING_WISHLIST, itemId: '8' });
  // The sign-out goes through a different store: the persistor hears of it through the global
  // emitter, and has to cancel the write that is still waiting.
  createTestStore().dispatch(forgetMember());
  await written();
  expect(await AsyncStorage.getItem('root')).toBeNull();
});

test.each([
  '{"wish',
  '{"wishlist":{"data":{},"viewData":{}}}',
  '{"wishlist":{"data":7,"viewData":{"ids":7}}}',
])('a damaged record is no record: %s', async (text) => {
  await AsyncStorage.setItem('root', text);
  const { store } = await start();
  // An unknown action on an undefined state gives the wishlist's initial state to compare with.
  expect(store.getState().wishlist).toEqual(WishlistActions.Reducer(undefined, { type: '' }));
});
