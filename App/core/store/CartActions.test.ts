/*
 * Checks the bag's actions against a fake server: what an added line sends, in which order the
 * actions, the device's copy and the analytics event follow, and which bag the state holds
 * afterwards. createStoreWithCopies writes the mocked side effects into the store's own list of
 * actions, so that one list shows the whole order. Each test starts with the locale my and the
 * token T1, and the mocks are restored after it.
 */
import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ApiClient } from '../api/ApiClient';
import type { AppThunk } from './types';
import { DeviceStore } from '../platform/DeviceStore';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply } from '../testing/fakeServer';
import { CartActions } from './CartActions';

const { addCart, updateCart, removeFromCart, loadCart, listCheckoutItems } =
  CartActions.ActionCreator;

/**
 * The actions don't read Unread; finding it in the state shows that the bag is passed on whole.
 */
const basket = { Id: 5, ItemCount: 2, Boutiques: [], Unread: 'kept' };
const profile = {
  currentCountry: { Id: 1, IsoCode: 'MY', CurrencyIsoCode: 'MYR' },
};

/** The store's actions and the writes of the device's copy, in the order in which they came. */
function createStoreWithCopies() {
  const store = createTestStore();
  // The entry is pushed during the call itself, since an async function runs at once up to its
  // first await; the list thus shows the order of the calls.
  jest.spyOn(DeviceStore, 'saveCart').mockImplementation(async (data) => {
    store.actions.push({ type: 'the copy', data });
  });
  jest.spyOn(AnalyticsManager, 'send').mockImplementation((event) => {
    store.actions.push({ type: 'event ' + event });
  });
  return store;
}

beforeEach(() => {
  ApiClient.setProfileLocale('my');
  ApiClient.setAPIToken({ token: 'T1' });
});

afterEach(() => jest.restoreAllMocks());

test('adding to the bag sends the whole line and takes over the whole new bag', async () => {
  const requests = fakeServer({ 'POST my/basket': basket });
  const store = createStoreWithCopies();
  const action = await store.dispatch(addCart(7, 9, 2, undefined, profile));

  expect(requests).toMatchObject([
    {
      headers: { Authorization: 'Bearer T1', tz: '-480' },
      body: { ProductId: 7, VariantId: 9, Quantity: 2, EventId: null },
    },
  ]);
  expect(store.getTypes()).toEqual([
    'ADDING_CART',
    'the copy',
    'SET_CART_BADGE_COUNT',
    'ADD_CART_SUCCESS',
  ]);
  // Index 1 is the copy, whose currency comes from the profile's country, not from the bag.
  expect(store.actions[1].data).toMatchObject({ ...basket, currency: 'MYR' });
  expect(action.data).toMatchObject(basket);
  expect(store.getState().cart).toMatchObject({
    isFetching: false,
    isUpdating: false,
    itemCount: 2,
    data: basket,
  });
});

/**
 * The thunks are just built here and run when a test dispatches them. A change writes the copy
 * before the badge, a load the badge before the copy, and the checkout writes no copy.
 */
const changes: [string, AppThunk, string, string[]][] = [
  [
    'an update',
    updateCart('a/b', 9, 1),
    'PUT my/basket/a%2Fb',
    ['UPDATING_CART', 'the copy', 'SET_CART_BADGE_COUNT', 'UPDATE_CART_SUCCESS'],
  ],
  [
    'a removal',
    removeFromCart(3),
    'DELETE my/basket/3',
    ['REMOVING_CART', 'the copy', 'SET_CART_BADGE_COUNT', 'REMOVING_CART_SUCCESS'],
  ],
  [
    'a load',
    loadCart(true, { profile }),
    'GET my/basket',
    ['LOADING_CARTS', 'SET_CART_BADGE_COUNT', 'the copy', 'event CART', 'LOAD_CARTS_SUCCESS'],
  ],
  [
    'a refresh from the checkout',
    listCheckoutItems(),
    'GET my/checkout',
    ['LOADING_CARTS', 'SET_CART_BADGE_COUNT', 'LOAD_CARTS_SUCCESS'],
  ],
];

test.each(changes)('the steps of %s', async (_name, action, request, types) => {
  fakeServer({ [request]: basket });
  const store = createStoreWithCopies();
  await store.dispatch(action);
  expect(store.getTypes()).toEqual(types);
  expect(store.getState().cart).toMatchObject({ isFetching: false, itemCount: 2, data: basket });
});

test('a refused change keeps the bag, a failed load does not', async () => {
  const refusal = { Errors: [{ Code: 'BSK-1', Message: 'Sold' }], status: 400 };
  fakeServer({ 'GET my/basket': basket, 'POST my/basket': reply(400, refusal) });
  const store = createStoreWithCopies();
  await store.dispatch(loadCart());
  await expect(store.dispatch(addCart(7, 9, 1))).rejects.toEqual(refusal);
  expect(store.getState().cart).toMatchObject({
    isFetching: false,
    isUpdating: false,
    data: basket,
    error: refusal,
  });

  // This load is sent after the held bag was taken over, so no newer bag can stand in for its
  // failure and the state is emptied.
  fakeServer({ 'GET my/basket': reply(400, refusal) });
  await expect(store.dispatch(loadCart())).rejects.toEqual(refusal);
  expect(store.getState().cart.data).toBeNull();
});
