/*
 * Follows what happens to requests, stored data and queued changes when the user changes while
 * something is under way: at a sign-out, at a sign-in, when a token has expired, and at the start
 * of the app. `startAs` puts the device and a fake server into a known state, and its `hold` keeps
 * one answer back until the user has changed. The tests then look at the store, the device, the
 * tokens on the requests sent and the events emitted. Device storage, the session, the queue and
 * `events` are shared by all tests, so a test begins with `startAs`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { ApiClient } from '../api/ApiClient';
import { BrowseService } from '../api/BrowseService';
import { isAbandoned, Session } from '../api/Session';
import { UserService } from '../api/UserService';
import { Deferred } from '../common/Deferred';
import type { Profile } from '../common/types/Profile';
import { DeviceStore } from '../platform/DeviceStore';
import { keyValueStorage } from '../platform/keyValueStorage';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply, type SentRequest } from '../testing/fakeServer';
import { CartActions } from './CartActions';
import { dispatchLoadProfileAction as step } from './dispatchLoadProfileAction';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { PendingActionQueue } from './PendingActionQueue';
import { createPersistor } from './Persistor';
import { ProfileActions } from './ProfileActions';
import type { AppThunk } from './types';
import { UserActions } from './UserActions';
import { WishlistActions } from './WishlistActions';

const { loadProfile, loadProfileNotificationsUnread } = ProfileActions.ActionCreator;
const { login, logout, setPassword, setPasswordForMobile } = UserActions.ActionCreator;
const { addToWishList, loadWishList, removeFromWishList } = WishlistActions.ActionCreator;
const { addCart, loadCart } = CartActions.ActionCreator;

const guest = { Locale: 'sg', ApiToken: 'G', AuthenticationStatus: 'Anonymous' };
const member = { Locale: 'sg', ApiToken: 'M', AuthenticationStatus: 'Authenticated' };
const refused = reply(401, {});

const isMember = ({ headers }: SentRequest) => headers.Authorization === 'Bearer M';
/**
 * An answer chosen when the request arrives, by the token it carries. Whatever lacks the member's
 * token counts as the guest's.
 */
const byUser = (forMember: unknown, forGuest: unknown) => (request: SentRequest) =>
  isMember(request) ? forMember : forGuest;
/**
 * A timer runs after the promise callbacks that are already due, so an action gets as far as its
 * next held answer.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
/**
 * The whole sign-in with its real profile load, not a shortcut: 'POST sg/token' gives the token M,
 * and the profile is then asked for with it.
 */
const signIn = () => login('ann', 'secret', (dispatch) => dispatch(loadProfile(step)), step);

let events: string[] = [];
// The listeners are added once for the file and read the variable `events` anew at each event, so
// a test may replace the array.
Object.values(GlobalAppEvent).forEach((event) =>
  GlobalAppEmitter.addListener(event, () => events.push(event)),
);

async function startAs(user: Profile, ownAnswers: Record<string, unknown> = {}) {
  await DeviceStore.saveUser(user);
  // What an earlier test has stored for the state and the bag would otherwise be restored into
  // this one.
  await AsyncStorage.multiRemove(['root', 'saved-cart-data']);
  ApiClient.setAPIToken({ token: user.ApiToken });
  ApiClient.setProfileLocale(undefined);
  PendingActionQueue.clean();
  events = [];
  // A test's own answers come last and so replace the usual ones with the same key.
  const answers: Record<string, unknown> = {
    'POST sg/token': { access_token: 'M' },
    'GET sg/profile': byUser(member, guest),
    'GET sg/configuration?platform=MBL&locale=sg': { Countries: [{ Id: 1 }] },
    ...ownAnswers,
  };
  const requests = fakeServer(answers);

  /** The next such request waits for the `Deferred`; later ones are answered as before. */
  function hold(key: string) {
    // `hold` changes the very object that the fake server was given, so it works after the server
    // has been set up.
    const late = new Deferred<unknown>();
    const usual = answers[key];
    answers[key] = () => {
      // The usual answer is put back as soon as the held request arrives, not when it is answered,
      // so a repeated request gets through while the first still waits.
      answers[key] = usual;
      return late.promise;
    };
    return late;
  }
  return { ...createTestStore(), requests, hold };
}

describe('over a sign-out', () => {
  test.each<[string, AppThunk<Promise<unknown>>, unknown]>([
    ['GET sg/profile', loadProfileNotificationsUnread(step), member],
    ['GET sg/wishlist/items', loadWishList(), [{ Id: 7 }]],
    ['PUT sg/wishlist/item', addToWishList('7'), refused],
    ['GET sg/basket', loadCart(), { ItemCount: 2 }],
    ['POST sg/profile/setpassword', setPassword('old', 'new'), { Resource: 'M' }],
  ])('%s fails at once, and its answer changes nothing', async (key, action, answer) => {
    const { dispatch, getState, hold, requests, store } = await startAs(member);
    const persistor = createPersistor({ dispatch, getState, subscribe: store.subscribe });
    // Restoring replaces parts of the state, so it has to be over before the action starts.
    await persistor.whenRestored;
    const late = hold(key);
    // The outcome is true if the action was abandoned, and the action's own result if it
    // succeeded.
    const outcome = dispatch(action).catch(isAbandoned);

    await dispatch(logout());
    // The held answer is still out, so it is the sign-out itself that ended the action.
    expect(await outcome).toBe(true);
    await dispatch(loadProfile(step));
    const state = getState();
    // No mark such as `isFetching` or `isSettingPassword` may stay true, or a page would wait for
    // a request that nobody finishes. The labels are left out of the check.
    expect(JSON.stringify({ ...state, label: null })).not.toMatch(/"is\w+ing\w*":true/);
    expect(state.cart.data).toBeUndefined();
    // The reducer gives its initial state as the same object each time, so `toBe` proves a full
    // reset and not merely a similar list.
    expect(state.wishlist).toBe(WishlistActions.Reducer(undefined, { type: '' }));

    late.resolve(answer);
    await settle();
    // The same object as before, so the late answer has not changed the store in any field.
    expect(getState()).toBe(state);
    expect(await DeviceStore.loadUser()).toMatchObject(guest);
    expect(await DeviceStore.loadCart()).toBeNull();
    // The events and the queue are checked as one list: the late 401 of the heart must neither ask
    // for a sign-in nor leave an entry to be replayed for the next user.
    expect([...events, ...PendingActionQueue.get()]).toEqual(['MEMBER_LEFT']);
    await dispatch(loadProfile(step));
    // The first request is the held one, made as the member; none after it may carry that token.
    expect(requests.slice(1).some(isMember)).toBe(false);
  });

  test.each([
    ['GET sg/profile', member],
    ['GET sg/configuration?platform=MBL&locale=sg', { Countries: [{ Id: 1 }] }],
  ])('a profile load that waits for %s ends with the guest', async (key, answer) => {
    const { dispatch, getState, hold } = await startAs(member);
    const late = hold(key);
    const loading = dispatch(loadProfile(step));
    // Gives the load time to reach the held request. In the second row the profile has come by
    // then and the load waits for the configuration.
    await settle();
    await dispatch(logout());
    late.resolve(answer);

    // Unlike the actions above, a profile load doesn't fail at the sign-out: its caller gets the
    // profile of whoever is there now.
    expect(await loading).toMatchObject(guest);
    expect(getState().profile).toMatchObject({ isFetching: false, data: guest });
    expect(await DeviceStore.loadUser()).toMatchObject(guest);
    expect(events).toEqual(['MEMBER_LEFT']);
  });

  test('a product, which anybody may see, still comes', async () => {
    const { dispatch, hold } = await startAs(member);
    const late = hold('GET sg/product/7');
    const product = BrowseService.loadProduct({ id: 7 });
    await dispatch(logout());
    late.resolve({ Id: 7 });
    expect(await product).toMatchObject({ Id: 7 });
  });

  test('the token goes even if the record stays', async () => {
    await startAs(member);
    // Only the next removal fails, and `saveUser` still resolves: the record is left on the
    // device, but without its token.
    jest.spyOn(keyValueStorage, 'removeItem').mockRejectedValueOnce(new Error('locked'));
    await DeviceStore.saveUser(null);
    expect(await DeviceStore.loadUser()).toEqual({ ...member, ApiToken: undefined });
  });
});

describe('over a sign-in', () => {
  test.each([
    ['GET sg/basket', loadCart()],
    ['POST sg/basket', addCart(7, 1, 1)],
  ])("the guest's %s ends with the member's bag", async (key, action) => {
    const { dispatch, getState, hold, requests } = await startAs(guest, {
      'GET sg/basket': byUser({ ItemCount: 3 }, { ItemCount: 1 }),
    });
    const late = hold(key);
    const outcome = dispatch(action);
    await dispatch(signIn());
    late.resolve({ ItemCount: 1 });

    // The held answer says 1 and the member's bag holds 3, so the caller has been given the bag
    // that was loaded after the sign-in.
    expect((await outcome).data.ItemCount).toBe(3);
    expect(getState().cart).toMatchObject({ isFetching: false, itemCount: 3 });
    // The guest's POST must not be sent again with the member's token, which would put the product
    // into the member's bag.
    expect(requests.filter(isMember).every(({ method }) => method === 'GET')).toBe(true);
  });

  test("the guest's profile doesn't take the member's place", async () => {
    const { dispatch, hold } = await startAs(guest);
    const late = hold('GET sg/profile');
    const loading = dispatch(loadProfile(step));
    await settle();
    await dispatch(signIn());
    late.resolve(guest);
    // The guest's answer arrives last, yet the load gives the member's profile and leaves that one
    // on the device.
    expect(await loading).toMatchObject(member);
    expect(await DeviceStore.loadUser()).toMatchObject(member);
  });

  test('a heart that is refused late waits for the next press, without a second sign-in', async () => {
    const key = 'PUT sg/wishlist/item';
    const { dispatch, getState, hold, requests } = await startAs(guest, {
      [key]: byUser({}, refused),
    });
    const late = hold(key);
    const adding = dispatch(addToWishList('7'));
    await dispatch(signIn());
    late.resolve(refused);
    await expect(adding).rejects.toMatchObject({ isSignInOffered: true });
    expect(getState().wishlist).toMatchObject({ viewData: { ids: [] }, ongoingItems: [] });
    // The member's token would have been accepted, so a single PUT shows that the heart was not
    // replayed.
    expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
    expect(events).toEqual([]);
  });

  test('the last size chosen is replayed, and an older list does not wipe the heart', async () => {
    const { dispatch, getState, hold, requests } = await startAs(guest, {
      'PUT sg/wishlist/item': byUser({ Resource: { Id: 7 } }, refused),
      'GET sg/wishlist/items': [{ Id: 7 }, { Id: 1 }],
    });
    await dispatch(addToWishList('7')).catch(() => undefined);
    // Both refusals queue product 7; the later entry, with size 38, takes the place of the first.
    await dispatch(addToWishList('7', 38)).catch(() => undefined);
    const late = hold('GET sg/wishlist/items');
    const afterLogin = async () => {
      // This replaces the profile load of a real sign-in, so it has to tell the session itself
      // that a member is there.
      Session.identify(true);
      // The list is asked for before the queue is replayed and held until the replayed add is
      // done. Its answer [1] is then out of date, so `fetchItems` asks again and gets [7, 1].
      void dispatch(loadWishList());
      return member;
    };
    await dispatch(login('ann', 'secret', afterLogin, step));
    await settle();
    late.resolve([{ Id: 1 }]);
    await settle();

    // The requests with a body leave out the loads of the list.
    const replayed = requests.filter((request) => isMember(request) && request.body);
    expect(replayed.map(({ body }) => body)).toEqual([{ ProductId: '7', VariantId: 38 }]);
    expect(getState().wishlist.viewData.ids).toEqual(['7', '1']);
  });

  test('a token that the profile refuses fails the sign-in and keeps the queue', async () => {
    const { dispatch, getState } = await startAs(guest, {
      'GET sg/profile': byUser(refused, guest),
    });
    PendingActionQueue.push({ actionType: 'ADDING', action: addToWishList, args: '7' });
    await expect(dispatch(signIn())).rejects.toEqual({ status: 401 });
    expect(getState().user.error).toEqual({ status: 401 });
    // The queued heart must survive a failed sign-in, so that the next one can still replay it.
    expect(PendingActionQueue.get()).toHaveLength(1);
    expect(await DeviceStore.getLoginLoginMethod()).toBeFalsy();
    expect(events).toEqual([]);
  });

  const phone = { CountryCode: '65', Number: '81234567' };
  // The new token belongs to the number whose password was replaced. A guest and a member with
  // another number keep their own; the member with that number would be left with an old token
  // otherwise.
  test.each([
    ['a guest', guest, 'G'],
    ['the member', { ...member, PhoneNumber: phone }, 'new'],
    ['another member', { ...member, PhoneNumber: { ...phone, Number: '9' } }, 'M'],
  ])('after a forgotten password is replaced, %s remains who they were', async (_, user, token) => {
    const { dispatch, requests } = await startAs(user, {
      'POST sg/profile/setpassword': { Resource: 'new' },
      'GET sg/basket': { ItemCount: 1 },
    });
    await dispatch(setPasswordForMobile('better', '65', '81234567', '1234'));
    expect(await DeviceStore.loadUser()).toEqual({ ...user, ApiToken: token });
    // The stored token and the one on requests are kept apart, so a request has to show which is
    // used.
    await dispatch(loadCart());
    expect(requests.at(-1)?.headers.Authorization).toBe('Bearer ' + token);
  });
});

describe('a member whose token has expired', () => {
  // Differing `ExternalId` values make these two different members; the token A2 is the one that
  // Ann's new sign-in brings.
  const ann = { ...member, ApiToken: 'A2', ExternalId: '1', FirstName: 'Ann' };
  const bob = { ...member, ApiToken: 'B', ExternalId: '2', FirstName: 'Bob' };

  /** The server knows Ann's old token no longer; her password brings her a new one. */
  async function expire(next: typeof ann) {
    let isExpired = false;
    // The token route refuses a request that still carries a token, so the sign-in has to be sent
    // without the expired one.
    const app = await startAs(ann, {
      'POST sg/token': ({ headers }: SentRequest) =>
        headers.Authorization ? refused : { access_token: next.ApiToken },
      'GET sg/profile': ({ headers: { Authorization } }: SentRequest) =>
        Authorization === 'Bearer ' + next.ApiToken && isExpired
          ? next
          : isExpired
            ? refused
            : { ...ann, ApiToken: 'A1' },
      'DELETE sg/wishlist/item/7': ({ headers: { Authorization } }: SentRequest) =>
        Authorization === 'Bearer A1' ? refused : {},
    });
    // The profile brings the token A1, which replaces the saved A2 and is the one that expires.
    await app.dispatch(loadProfile(step));
    isExpired = true;
    app.dispatch({ type: WishlistActions.ActionType.LOAD_WISHLIST_DONE, data: [{ Id: 7 }] });
    await DeviceStore.saveSellToUs({ ProductId: 1, Condition: 'Mint', isSelected: true });
    // The refused removal asks for a sign-in and stays in the queue, which the tests below replay,
    // drop or clean away.
    await app.dispatch(removeFromWishList('7')).catch(() => undefined);
    expect(events).toEqual(['NEEDLOGIN']);
    events = [];
    return app;
  }
  const getRemovals = (requests: SentRequest[]) =>
    requests.filter(({ method }) => method === 'DELETE').map((sent) => sent.headers.Authorization);

  test('who signs in again goes on where they were', async () => {
    const { dispatch, getState, requests } = await expire(ann);
    await dispatch(signIn());
    await settle();
    // The removal is replayed with the new token, and the only event is the change of the list:
    // the same member coming back is no change of user.
    expect(getRemovals(requests)).toEqual(['Bearer A1', 'Bearer A2']);
    expect(getState().wishlist.data).toEqual([]);
    expect(await DeviceStore.getSellToUs()).toContain('Mint');
    expect(events).toEqual(['WISHLISTCHANGE']);
  });

  test('leaves nothing to another one who signs in', async () => {
    const { dispatch, getState, requests } = await expire(bob);
    await dispatch(signIn());
    await settle();
    // Ann's queued removal must not touch Bob's wishlist, so nothing is sent with his token.
    expect(getRemovals(requests)).toEqual(['Bearer A1']);
    expect(events).toEqual(['MEMBER_LEFT']);
    expect(getState().wishlist.viewData.ids).toEqual([]);
    expect(getState().profile).toMatchObject({ isFetching: false, data: bob });
    expect(await DeviceStore.getSellToUs()).toBeNull();
    expect(await DeviceStore.getLoginLoginMethod()).toBe('email');
  });

  test('confirms an address all the same: its link is proof enough', async () => {
    const { requests } = await startAs(member, {
      'POST sg/profile/verifyemail': byUser(refused, { Resource: { IsEmailVerified: true } }),
    });
    Session.identify(true);
    const { Resource } = await UserService.doEmailVerification('a1');
    expect(Resource?.IsEmailVerified).toBe(true);
    // The link is tried with the member's token first and, once that is refused, without any; no
    // sign-in is asked for.
    expect(requests.map(({ headers }) => headers.Authorization)).toEqual(['Bearer M', '']);
    expect(events).toEqual([]);
  });

  test.each([ann, bob])('whose change is refused late has it made for nobody: %j', async (next) => {
    const { dispatch, hold, requests } = await expire(next);
    // Drops the removal that `expire` left behind, so that just the one made below is counted.
    PendingActionQueue.clean();
    const lateRefusal = hold('DELETE sg/wishlist/item/7');
    const lateProfile = hold('GET sg/profile');
    const removing = dispatch(removeFromWishList('7')).catch((error: unknown) => error);
    const signingIn = dispatch(signIn());
    await settle();
    lateRefusal.resolve(refused);
    expect(await removing).toMatchObject({ isSignInOffered: true });
    // The late refusal can queue the removal too. With the queue emptied, any further DELETE would
    // come from the failed action itself.
    PendingActionQueue.clean();
    lateProfile.resolve(next);
    await signingIn;
    expect(getRemovals(requests)).toEqual(['Bearer A1', 'Bearer A1']);
  });

  test.each([
    [ann, ['Bearer A1', 'Bearer A2']],
    [bob, ['Bearer A1']],
  ])('whose page asks for a change during the sign-in of %j', async (next, removals) => {
    const { dispatch, hold, requests } = await expire(next);
    PendingActionQueue.clean();
    const lateProfile = hold('GET sg/profile');
    const signingIn = dispatch(signIn());
    // By now the new token is there but not yet whose it is, since the profile is held back.
    await settle();
    const removing = dispatch(removeFromWishList('7')).catch(isAbandoned);
    await settle();
    lateProfile.resolve(next);
    await signingIn;
    // Ann's removal has waited for the profile and goes out with A2. Bob's sign-in abandons it, as
    // it was asked for on the page of another member.
    expect((await removing) === true).toBe(next === bob);
    expect(getRemovals(requests)).toEqual(removals);
  });

  test.each([{ AuthenticationStatus: 'Anonymous' }, bob])(
    'is gone as soon as any profile is %j',
    async (user) => {
      const { dispatch, getState } = await startAs(ann, { 'GET sg/profile': ann });
      await dispatch(loadProfile(step));
      dispatch({ type: WishlistActions.ActionType.LOAD_WISHLIST_DONE, data: [{ Id: 7 }] });
      fakeServer({
        'GET sg/profile': { Locale: 'sg', ...user },
        'GET sg/configuration?platform=MBL&locale=sg': { Countries: [{ Id: 1 }] },
      });
      // This load is no sign-in, but its profile shows that somebody else is there, and that is
      // enough to clear the member's data.
      await dispatch(loadProfileNotificationsUnread(step));
      expect(events).toEqual(['MEMBER_LEFT']);
      expect(getState().wishlist.viewData.ids).toEqual([]);
      expect(JSON.stringify([getState().profile, await DeviceStore.loadUser()])).not.toContain(
        'Ann',
      );
    },
  );
});

describe('a member without an id of their own', () => {
  const ann = { ...member, Email: 'ann@corvane.test', PhoneNumber: { Number: '81234567' } };

  // Without an id the e-mail address decides, and just at a sign-in: a plain load with a new
  // address is the member's own edit. The phone number is the same in all rows and doesn't keep
  // them the same person.
  test.each<[string, Profile, boolean, string[]]>([
    ['saves another e-mail address', { ...ann, Email: 'lee@corvane.test' }, false, []],
    ['signs in again', ann, true, []],
    ['gives way to one with another address', { ...ann, Email: 'bob' }, true, ['MEMBER_LEFT']],
    ['gives way to one without any', { ...ann, Email: undefined }, true, ['MEMBER_LEFT']],
  ])('%s', async (_case, next, signsIn, expected) => {
    // The route reads this variable at each request, so the server's answer changes when the test
    // assigns the next profile.
    let profile: Profile = ann;
    const { dispatch } = await startAs(ann, { 'GET sg/profile': () => profile });
    await dispatch(loadProfile(step));
    profile = next;
    await (signsIn ? dispatch(signIn()) : dispatch(loadProfile(step)));
    expect(events).toEqual(expected);
  });
});

describe('at the start', () => {
  test.each([
    ['has expired', 'M'],
    ["can't be a header", 'M\nM'],
  ])('a member whose token %s leaves nothing to the guest', async (_case, ApiToken) => {
    const { dispatch, getState, requests } = await startAs(
      { ...member, ApiToken },
      { 'GET sg/profile': byUser(refused, guest) },
    );
    dispatch({ type: WishlistActions.ActionType.LOAD_WISHLIST_DONE, data: [{ Id: 7 }] });
    await DeviceStore.saveSellToUs({ ProductId: 1, Condition: 'Mint', isSelected: true });
    await DeviceStore.setLoginMethod('email');

    // The refusal isn't passed on to the caller: the load goes on without the token and gives the
    // guest.
    expect(await dispatch(loadProfile(step))).toMatchObject(guest);
    // A line break is not allowed in a header value, so such a token must not be sent as it was
    // stored.
    expect(requests[0].headers.Authorization).not.toContain('\n');
    expect(getState().wishlist.viewData.ids).toEqual([]);
    expect(await DeviceStore.getSellToUs()).toBeNull();
    expect(await DeviceStore.getLoginLoginMethod()).toBeFalsy();
  });

  test('a refused token is gone even if the visitor fails to load', async () => {
    const { dispatch } = await startAs(member, { 'GET sg/profile': byUser(refused, reply(503)) });
    // The caller gets the failure of the second try, 503, and not the 401 that came first.
    await expect(dispatch(loadProfile(step))).rejects.toEqual({ status: 503 });
    expect((await DeviceStore.loadUser())?.ApiToken).toBeUndefined();
  });

  test.each([
    ['zz', ['zz/profile', 'sg/profile']],
    ['../../evil', ['sg/profile']],
  ])('the saved locale %s locks nobody out', async (Locale, paths) => {
    const { dispatch, requests } = await startAs({ ...member, Locale });
    await dispatch(loadProfile(step));
    // The unknown locale zz is tried once before sg, while a text with path signs never becomes
    // part of a path. The last request is left out, as it is no profile load.
    expect(requests.slice(0, -1).map(({ path }) => path)).toEqual(paths);
    expect(await DeviceStore.loadUser()).toMatchObject(member);
  });
});
