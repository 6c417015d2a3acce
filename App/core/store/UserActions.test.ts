/*
 * Checks signing in, up and out and the changes of credentials against a fake server whose answers
 * are keyed by method and path. The tests dispatch the thunks, then compare the requests sent, the
 * action types recorded, the user slice and what the device store holds. The pending queue and the
 * API token live outside the Redux store, so both are reset before each test.
 */
import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ApiClient } from '../api/ApiClient';
import { DeviceStore, DeviceStoreKey } from '../platform/DeviceStore';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply, unreadableReply } from '../testing/fakeServer';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { PendingActionQueue } from './PendingActionQueue';
import { UserActions } from './UserActions';

const { login, appleLogin, signUp, logout, setPassword, emailExists, linkEmail, resetPassword } =
  UserActions.ActionCreator;

/**
 * Passed through the sign-in as it is; the first test checks that the after-login function
 * receives this same object.
 */
const profileLoadStep = jest.fn();
const token = { access_token: 'T', token_type: 'bearer' };
const member = { AuthenticationStatus: 'Authenticated' };
const refusal = { Errors: [{ Code: 'TOK-1', Message: 'Wrong password' }] };

/** Adds actions to the queue that write to `steps` when they run, and fail. */
function queueActions(steps: string[], ...names: string[]): void {
  names.forEach((name) =>
    PendingActionQueue.push({
      actionType: 'ADDING',
      args: name,
      action: (args: string) => async () => {
        steps.push(args);
        // Failing on purpose: the next queued action must still run, and the sign-in itself must
        // still succeed.
        throw new Error('not again');
      },
    }),
  );
}

beforeEach(() => {
  PendingActionQueue.clean();
  ApiClient.clearAPIToken();
});

test('a sign-in runs the after-login step, then what had waited for it', async () => {
  const requests = fakeServer({ 'POST sg/token': token });
  const steps: string[] = [];
  queueActions(steps, 'first', 'second');
  const store = createTestStore();
  const afterLogin = jest.fn(async (_dispatch, step) => {
    // Saves the action types dispatched so far as one text, which shows that LOGGEDIN is already
    // in the store when the after-login step starts.
    steps.push(store.getTypes().join());
    expect(step).toBe(profileLoadStep);
    return member;
  });

  await store.dispatch(login('ann@corvane.example', 'secret', afterLogin, profileLoadStep));

  expect(requests[0].body).toEqual({
    grant_type: 'password',
    username: 'ann@corvane.example',
    password: 'secret',
  });
  expect(steps).toEqual(['LOGGINGIN,LOGGEDIN', 'first', 'second']);
  // Both actions failed, yet neither is kept for another try.
  expect(PendingActionQueue.get()).toEqual([]);
  expect(store.getState().user).toMatchObject({ isFetching: false, data: token });
  expect(await DeviceStore.getLoginLoginMethod()).toBe('email');
});

// The last two cases come with status 200 and still have to fail, because no usable token arrived.
// Their error holds only the status, while a refusal also carries the server's errors.
test.each([
  ['refused', reply(401, refusal), { ...refusal, status: 401 }],
  ['answered with a page', unreadableReply, { status: 200 }],
  ['answered without a token', { token_type: 'bearer' }, { status: 200 }],
])('a sign-in that is %s fails and keeps the queue', async (_case, answer, error) => {
  // A 401 from the token request is about the password just entered, so it must not raise
  // NEEDLOGIN.
  const onNeedLogin = jest.fn();
  const subscription = GlobalAppEmitter.addListener(GlobalAppEvent.NEEDLOGIN, onNeedLogin);
  fakeServer({ 'POST sg/token': answer });
  const steps: string[] = [];
  queueActions(steps, 'first');
  const store = createTestStore();
  const afterLogin = jest.fn();

  await expect(
    store.dispatch(login('ann@corvane.example', 'wrong', afterLogin, profileLoadStep)),
  ).rejects.toEqual(error);

  expect(afterLogin).not.toHaveBeenCalled();
  expect(steps).toEqual([]);
  // The waiting action is neither run nor dropped, so a later sign-in can still run it.
  expect(PendingActionQueue.get()).toHaveLength(1);
  expect(store.getState().user).toMatchObject({ isFetching: false, error });
  expect(onNeedLogin).not.toHaveBeenCalled();
  subscription.remove();
});

test('Apple names go out in pairs, and the sign-in is reported with its profile', async () => {
  const send = jest.spyOn(AnalyticsManager, 'send');
  const requests = fakeServer({ 'POST sg/token': token });
  const store = createTestStore();
  const afterLogin = async () => ({ ...member, ExternalId: '7' });
  const signInAs = (family: string) =>
    store.dispatch(appleLogin('Ann', 'identity', 'Ann', family, afterLogin, profileLoadStep));
  // With an empty family name the given name is held back too, although 'Ann' is known; only the
  // second call sends both.
  await signInAs('');
  await signInAs('Lee');
  expect(requests.map(({ body }) => Object.keys(body as object).join())).toEqual([
    'grant_type,username,password',
    'grant_type,username,given_name,family_name,password',
  ]);
  // The reported profile is the one the after-login step returned, with the sign-in method added.
  expect(send).toHaveBeenLastCalledWith('SIGN_IN', {
    profile: { ...member, ExternalId: '7', SignInMethod: 'apple' },
  });
  send.mockRestore();
});

test('a sign-up by phone signs in by phone, and fails when that fails', async () => {
  const requests = fakeServer({
    'POST sg/profile': { Email: 'ann@corvane.example' },
    'POST sg/token': reply(400, refusal),
  });
  const store = createTestStore();
  await expect(
    store.dispatch(
      signUp(
        ...(['Ann', 'Lee', 'ann@corvane.example', 'secret', 'SG', null] as const),
        ...(['1234', '65', '81234567', 'Phone', true] as const),
        jest.fn(),
        profileLoadStep,
      ),
    ),
  ).rejects.toEqual({ ...refusal, status: 400 });
  expect(requests[0].body).toMatchObject({
    Challenge: '1234',
    InviteCode: null,
    PhoneNumber: { Number: '81234567', CountryCode: '65' },
    ReceiveNotification: true,
  });
  // The user name is joined from the country code and the number: '65' and '81234567' become '+65
  // 81234567'.
  expect(requests[1].body).toEqual({
    grant_type: 'mobile',
    username: '+65 81234567',
    password: 'secret',
  });
  // SIGNUP_SUCCESS only says that the profile was created. The sign-in after it fails, so
  // SIGNUP_FAILURE has to come last and leave its error in the slice.
  expect(store.getTypes()).toEqual([
    'SIGNNINGUP',
    'SIGNUP_SUCCESS',
    'LOGGINGIN',
    'LOGINFAIL',
    'SIGNUP_FAILURE',
  ]);
});

// Each case presses the sign-up button two or three times. After a lost connection the next press
// tries the token first, since the account may exist already. In the case 'at once' that token
// request is refused with 401, so the profile is sent again and a second token request signs in:
// 'profile, token profile token'.
describe('a registration goes on at the next press when the connection broke', () => {
  // Throws a TypeError, as fetch does when the network fails.
  const lose = () => {
    throw new TypeError('Failed to fetch');
  };
  const wrong = reply(401, { Errors: [{ Code: 'ATH-1000', Message: 'Wrong password' }] });
  const taken = reply(400, { Errors: [{ Code: 'PRO-1037', Message: 'It exists already' }] });

  test.each([
    // What each press is answered, request by request; then the requests, and the reports.
    ['before the sign-in', null, [[{}, lose], [token]], 'profile token, token', 1],
    ['before a sign-in by phone', 'Phone', [[{}, lose], [token]], 'profile token, token', 1],
    ['before the answer', null, [[lose], [token]], 'profile, token', 0],
    ['at once', null, [[lose], [wrong, {}, token]], 'profile, token profile token', 1],
    [
      'and another password was tried',
      null,
      [[{}, lose], [wrong, taken], [token]],
      'profile token, token profile, token',
      1,
    ],
  ])('%s (%s)', async (name, provider, presses, sent, reports) => {
    const send = jest.spyOn(AnalyticsManager, 'send');
    const paths: string[] = [];
    for (const answers of presses) {
      // Both paths draw from the same list of answers, so the answers are used up in the order of
      // the requests, whichever path is called.
      const answer = () => {
        const next = answers.shift();
        return typeof next === 'function' ? next() : next;
      };
      const requests = fakeServer({ 'POST sg/profile': answer, 'POST sg/token': answer });
      // Each press has its own store, so knowledge of the earlier attempt cannot come from Redux
      // state. The case's name serves as e-mail and phone number, which keeps the cases from
      // meeting each other's registrations.
      const press = createTestStore().dispatch(
        signUp(
          ...(['Ann', 'Lee', name, 'secret', 'SG', null] as const),
          ...(['1234', '65', name, provider, true] as const),
          async () => member,
          profileLoadStep,
        ),
      );
      // Only the last press of a case may succeed; the ones before it must reject.
      await (answers === presses.at(-1) ? press : expect(press).rejects.toBeDefined());
      paths.push(requests.map(({ path }) => path.slice('sg/'.length)).join(' '));
    }
    expect(paths.join(', ')).toBe(sent);
    // A sign-up is reported once, when the profile request is answered with success. If that
    // answer was lost and the token request then works, the count stays 0.
    expect(send.mock.calls.filter(([event]) => event === 'SIGN_UP')).toHaveLength(reports);
    send.mockRestore();
  });
});

test("a new password's token is used and saved", async () => {
  await DeviceStore.saveUser({ ...member, ApiToken: 'old' });
  ApiClient.setAPIToken({ token: 'old' });
  const requests = fakeServer({
    'POST sg/profile/setpassword': { Resource: 'new' },
    'POST sg/profile/emailexists': { Status: 'Ok' },
    'POST sg/profile/linkemail': {},
  });
  const store = createTestStore();
  await store.dispatch(setPassword('secret', 'better'));
  // Only the token is replaced; the other fields of the saved user stay.
  expect(await DeviceStore.loadUser()).toEqual({ ...member, ApiToken: 'new' });

  const answer = await store.dispatch(emailExists('ann@corvane.example'));
  expect(answer.Status).toBe('Ok');
  await store.dispatch(linkEmail('ann@corvane.example'));
  expect(requests[0].body).toEqual({ Password: 'better', OldPassword: 'secret' });
  // The third request shows that the client in memory uses the new token as well, not just the
  // device store.
  expect(requests[2].headers.Authorization).toBe('Bearer new');
  // The e-mail check was the last to write data; linking the e-mail leaves it alone.
  expect(store.getState().user).toMatchObject({ isSettingPassword: false, data: answer });
});

test('a failed password reset fails its caller, but leaves no error behind', async () => {
  fakeServer({ 'POST sg/profile/resetpassword': reply(400, refusal) });
  const store = createTestStore();
  await expect(store.dispatch(resetPassword('ann@corvane.example'))).rejects.toMatchObject(refusal);
  expect(store.getState().user.isResetingPassword).toBe(false);
  // The end of a reset only lowers its flag, so the rejected promise is the caller's one sign of
  // the failure.
  expect(store.getState().user.error).toBeUndefined();
});

test('a sign-out leaves nothing of the user on the device', async () => {
  // Fills the places that the sign-out has to empty: user, cart, sell data, sign-in method and the
  // token in memory.
  await DeviceStore.saveUser({ Email: 'ann@corvane.example', ApiToken: 'T' });
  await DeviceStore.saveCart({ ItemCount: 1 });
  await DeviceStore.saveSellToUs({ ProductId: 1, Condition: 'Mint', isSelected: true });
  await DeviceStore.setLoginMethod('email');
  ApiClient.setAPIToken({ token: 'T' });
  const store = createTestStore();

  await store.dispatch(logout());

  expect(await DeviceStore.loadUser()).toBeNull();
  expect(await DeviceStore.loadCart()).toBeNull();
  expect(await DeviceStore.getTimestamp(DeviceStoreKey.SellToUsProductData)).toBeNull();
  expect(await DeviceStore.getLoginLoginMethod()).toBeFalsy();
  // The token held by the client cannot be read here, so a further request shows through its
  // header that it is gone.
  const requests = fakeServer({ 'POST sg/profile/emailexists': { Status: 'Ok' } });
  await store.dispatch(emailExists('ann@corvane.example'));
  expect(requests[0].headers.Authorization).toBe('');
});
