/*
 * Checks the wishlist slice through adds, size changes, removals, loads and a restore from
 * storage. Items are held in data as the server sends them, while viewData.ids holds their ids as
 * texts for the hearts. Requests refused with 401 go to the pending queue, which is shared by all
 * tests and therefore emptied before each one.
 */
import { AnalyticsManager } from '../analytics/AnalyticsManager';
import type { WishlistItem } from '../common/types/Wishlist';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply } from '../testing/fakeServer';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { PendingActionQueue } from './PendingActionQueue';
import { PersistAction } from './PersistAction';
import type { AppThunk } from './types';
import { WishlistActions } from './WishlistActions';

const { ActionCreator } = WishlistActions;
const refused = reply(401, { Errors: [] });

/** A store whose wishlist has been loaded. */
async function loadItems(items: WishlistItem[]) {
  const store = createTestStore();
  fakeServer({ 'GET sg/wishlist/items': items });
  await store.dispatch(ActionCreator.loadWishList());
  return store;
}

beforeEach(() => PendingActionQueue.clean());
afterEach(() => jest.restoreAllMocks());

test('hearts follow adds, changes of size and removals, whatever form the ids have', async () => {
  const store = await loadItems([{ Id: 1 }, { Id: 2 }]);
  const getIds = () => store.getState().wishlist.viewData.ids;
  expect(getIds()).toEqual(['1', '2']);

  fakeServer({
    'PUT sg/wishlist/item': { Resource: { Id: 2, Title: 'moved' } },
    'PUT sg/wishlist/variant': { Resource: { Id: 1, VariantId: 38 } },
    'DELETE sg/wishlist/item/2': reply(204),
  });
  // Item 2 is in the list already, so adding it again must not double it: the server's copy
  // replaces the old one and moves to the front.
  const answer = await store.dispatch(ActionCreator.addToWishList('2'));
  expect(answer.Resource).toEqual({ Id: 2, Title: 'moved' });
  expect(store.getState().wishlist.data).toEqual([{ Id: 2, Title: 'moved' }, { Id: 1 }]);
  expect(getIds()).toEqual(['2', '1']);

  await store.dispatch(ActionCreator.addVariant('1', 38));
  // A change of size replaces the item where it stands, here at index 1.
  expect(store.getState().wishlist.data?.[1]).toEqual({ Id: 1, VariantId: 38 });

  await store.dispatch(ActionCreator.removeFromWishList('2'));
  // The remaining item still has its VariantId 38; toMatchObject accepts fields that are not named
  // here.
  expect(store.getState().wishlist).toMatchObject({
    data: [{ Id: 1 }],
    viewData: { ids: ['1'] },
    ongoingItems: [],
    isLoading: false,
  });
});

// These bodies arrive with status 200 but are not lists. Taking one for an empty list would wipe
// the user's hearts.
test.each([{}, null, 7, { Message: 'Maintenance' }])(
  'an answer of %j is no empty list: the load fails and the hearts stay',
  async (answer) => {
    const store = await loadItems([{ Id: 1 }]);
    fakeServer({ 'GET sg/wishlist/items': reply(200, answer) });
    await expect(store.dispatch(ActionCreator.loadWishList())).rejects.toEqual({ status: 200 });
    expect(store.getState().wishlist.viewData.ids).toEqual(['1']);

    // A 204 has no body and does count as an empty list.
    fakeServer({ 'GET sg/wishlist/items': reply(204) });
    await store.dispatch(ActionCreator.loadWishList());
    expect(store.getState().wishlist.viewData.ids).toEqual([]);
  },
);

test('the first favourite is there before the list has been loaded', async () => {
  const store = createTestStore();
  fakeServer({ 'PUT sg/wishlist/item': { Resource: { Id: 5 } } });
  // Not awaited at first, so that the state can be read while the request is still running.
  const adding = store.dispatch(ActionCreator.addToWishList('5'));
  expect(store.getState().wishlist).toMatchObject({ ongoingItems: ['5'], isLoading: true });
  await adding;
  expect(store.getState().wishlist).toMatchObject({ data: [{ Id: 5 }], viewData: { ids: ['5'] } });
});

test('the removed item is reported before it leaves the list', async () => {
  const store = await loadItems([{ Id: 1, Title: 'Bag' }]);
  const send = jest.spyOn(AnalyticsManager, 'send');
  const order: string[] = [];
  // The listener notes the ids at the moment of the event. Had the item left the list first, the
  // order would be empty.
  const subscription = GlobalAppEmitter.addListener(GlobalAppEvent.WISHLISTCHANGE, () =>
    order.push(...store.getState().wishlist.viewData.ids),
  );
  fakeServer({ 'DELETE sg/wishlist/item/1': reply(204) });
  await store.dispatch(ActionCreator.removeFromWishList('1'));
  subscription.remove();
  expect(order).toEqual(['1']);
  // The call passed only the id '1', so the title must come from the item in the list, which is
  // why the report precedes the removal.
  expect(send).toHaveBeenCalledWith('REMOVE_WISHLIST', { wishlist: { Id: 1, Title: 'Bag' } });
});

test('what a guest chose is made again after the sign-in, size included and once', async () => {
  const store = createTestStore();
  fakeServer({
    'PUT sg/wishlist/item': refused,
    'PUT sg/wishlist/variant': refused,
    'DELETE sg/wishlist/item/7': refused,
    'GET sg/wishlist/items': refused,
  });
  const fail = (thunk: AppThunk) =>
    expect(store.dispatch(thunk)).rejects.toMatchObject({ status: 401 });
  // Five refused calls leave three entries in the queue: the repeated add counts once, and the
  // load is not queued.
  await fail(ActionCreator.addToWishList('7', 38));
  await fail(ActionCreator.addToWishList('7', 38));
  await fail(ActionCreator.addVariant('7', 40));
  await fail(ActionCreator.removeFromWishList('7'));
  await fail(ActionCreator.loadWishList());
  expect(store.getState().wishlist).toMatchObject({
    ongoingItems: [],
    isLoading: false,
    error: { status: 401 },
  });

  const requests = fakeServer({
    'PUT sg/wishlist/item': {},
    'PUT sg/wishlist/variant': {},
    'DELETE sg/wishlist/item/7': reply(204),
  });
  // Replays the queue by hand: action(args) builds the thunk again from the stored arguments. The
  // requests must keep the order of the user's choices, with size 38 before 40 and the removal
  // last.
  for (const { action, args } of PendingActionQueue.get()) {
    await store.dispatch(action(args));
  }
  expect(requests.map(({ method, body }) => [method, body])).toEqual([
    ['PUT', { ProductId: '7', VariantId: 38 }],
    ['PUT', { ProductId: '7', VariantId: 40 }],
    ['DELETE', undefined],
  ]);
});

test('another failure is stored but not queued', async () => {
  const store = await loadItems([{ Id: 1 }]);
  fakeServer({ 'PUT sg/wishlist/item': reply(400, { Errors: [] }) });
  await expect(store.dispatch(ActionCreator.addToWishList('7'))).rejects.toBeDefined();
  // A sign-in would not cure a 400, so there is nothing to repeat later.
  expect(PendingActionQueue.get()).toEqual([]);
  expect(store.getState().wishlist).toMatchObject({
    viewData: { ids: ['1'] },
    error: { status: 400 },
  });
});

test('a restored list has no marks of requests that died with the app', () => {
  const store = createTestStore();
  const viewData = { ids: ['1'] };
  // No request survives a restart to clear these marks, so a restored item 1 would stay busy for
  // good.
  const stale = { isLoading: true, isFetching: true, ongoingItems: ['1'], error: { status: 500 } };
  const wishlist = { data: [{ Id: 1 }], viewData, ...stale };
  store.dispatch({ type: PersistAction.RESTORE, data: { wishlist } });
  expect(store.getState().wishlist).toEqual({
    data: [{ Id: 1 }],
    viewData,
    isLoading: false,
    isFetching: false,
    ongoingItems: [],
  });
});
