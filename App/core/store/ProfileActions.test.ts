/*
 * Follows the profile from the server's answer to the store, the saved user, the API client and
 * the global events. fakeServer maps a method and path to an answer and records the requests, so
 * the tests can check their order and headers. A normal load asks for the profile under the saved
 * user's locale, then for the configuration under the locale that the profile names. The API
 * client, the saved user and the recorded events live outside the store, so they are reset before
 * each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { TranslationService } from '../../localisation/TranslationService';
import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ApiClient } from '../api/ApiClient';
import { getCurrencyCode } from '../common/AppConstants';
import type { Profile } from '../common/types/Profile';
import { DeviceStore } from '../platform/DeviceStore';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply, unreadableReply } from '../testing/fakeServer';
import { dispatchLoadProfileAction } from './dispatchLoadProfileAction';
import { GlobalAppEmitter, GlobalAppEvent, type GlobalAppEventName } from './GlobalAppEmitter';
import { ProfileActions } from './ProfileActions';

const { loadProfile, loadNotificationsUnread, updateProfile } = ProfileActions.ActionCreator;

/**
 * The `Id` is what a profile's `CountryId` is matched with, and the two addresses show whose
 * contacts were chosen.
 */
const singapore = { Id: 1, IsoCode: 'SG', ContactInfo: { EmailAddress: 'sg@corvane.example' } };
const hongKong = { Id: 2, IsoCode: 'HK', ContactInfo: { EmailAddress: 'hk@corvane.example' } };
/**
 * The null entry checks that looking up a country, or the first contacts, passes over gaps in the
 * list.
 */
const configuration = { Countries: [null, singapore, hongKong] };

/**
 * Differs from the saved user of the first test in locale and token, so each later step shows
 * which of the two it used.
 */
const hongKongMember: Profile = {
  ApiToken: 'B',
  AuthenticationStatus: 'Authenticated',
  Locale: 'hk',
  CountryId: 2,
  CurrencyIsoCode: 'hkd',
  BasketCount: 3,
};

let events: GlobalAppEventName[] = [];
// Registered once for all tests. The listener reads `events` when it is called, so the new array
// of each test is the one that gets filled.
Object.values(GlobalAppEvent).forEach((event) =>
  GlobalAppEmitter.addListener(event, () => events.push(event)),
);

beforeEach(async () => {
  events = [];
  ApiClient.clearAPIToken();
  ApiClient.setProfileLocale(undefined);
  await DeviceStore.saveUser(null);
});

test("asks the saved user's shop, then follows the profile that it answers with", async () => {
  // The saved user supplies the locale of the first request, the API client its token.
  await DeviceStore.saveUser({ Locale: 'sg', ApiToken: 'A' });
  ApiClient.setAPIToken({ token: 'A' });
  const requests = fakeServer({
    'GET sg/profile': hongKongMember,
    'GET hk/configuration?platform=MBL&locale=hk': configuration,
  });
  const store = createTestStore();

  const profile = await store.dispatch(loadProfile(dispatchLoadProfileAction));

  // The second request already uses the locale and token of the answer: hk and B in place of sg
  // and A.
  expect(requests.map(({ path, headers }) => [path, headers.Authorization])).toEqual([
    ['sg/profile', 'Bearer A'],
    ['hk/configuration?platform=MBL&locale=hk', 'Bearer B'],
  ]);
  // The saved shop was sg and the profile says hk, hence the restart.
  expect(events).toEqual(['APP_RESTART']);
  // The profile gives the code in lower case; the app's currency is in capitals.
  expect(getCurrencyCode()).toBe('HKD');
  expect(store.getState().profile).toMatchObject({
    isFetching: false,
    data: profile,
    currentCountry: hongKong,
    contactInfo: hongKong.ContactInfo,
  });
  // The basket count of the profile fills the cart slice without a request for the cart.
  expect(store.getState().cart.itemCount).toBe(3);
  expect(await DeviceStore.loadUser()).toMatchObject({ Locale: 'hk', ApiToken: 'B' });
  // The token comes back from DeviceStore, yet the AsyncStorage record doesn't hold it, so it has
  // to be kept apart from the other fields.
  expect(await AsyncStorage.getItem('saved-user-data')).not.toContain('ApiToken');
});

test('a profile of an unknown country gets the first contacts and no country', async () => {
  // No country in the configuration has the id 9.
  fakeServer({
    'GET sg/profile': { Locale: 'sg', CountryId: 9 },
    'GET sg/configuration?platform=MBL&locale=sg': configuration,
  });
  const store = createTestStore();
  await store.dispatch(loadProfile(dispatchLoadProfileAction));
  expect(store.getState().profile.currentCountry).toBeUndefined();
  expect(store.getState().profile.contactInfo).toEqual(singapore.ContactInfo);
  // Nobody was saved before, so there is no earlier shop to differ from and no restart.
  expect(events).toEqual([]);
});

// One odd value stands in several fields at once, so a single unguarded use of it would make the
// load fail.
test.each([7, 'text', {}, null])('lists and counts that are %p keep nobody out', async (odd) => {
  fakeServer({
    'GET sg/profile': {
      Locale: 'sg',
      CountryId: 1,
      Permissions: odd,
      Coupons: odd,
      BasketCount: odd,
      CorvaneLanguage: odd,
    },
    'GET sg/configuration?platform=MBL&locale=sg': {
      Countries: [{ Id: 1, AlternativeLanguages: odd, ContactInfo: { LineUrl: odd } }],
      ShippingCountries: odd,
    },
  });
  const store = createTestStore();
  const loaded = await store.dispatch(loadProfile(dispatchLoadProfileAction));
  // Only the number 7 is a usable count; the text, the object and null become 0. None of the four
  // is a list, so the lists are empty each time.
  expect(loaded).toMatchObject({ Permissions: [], Coupons: [], BasketCount: odd === 7 ? 7 : 0 });
  const {
    configuration: slice,
    profile: { contactInfo },
  } = store.getState();
  expect(slice.viewData.countries[0].languages).toEqual([]);
  expect(slice.data?.ShippingCountries).toEqual([]);
  // Texts are either kept as texts or left out: a number or an object must not get through to a
  // screen that draws it.
  for (const text of [loaded.CorvaneLanguage, contactInfo?.LineUrl]) {
    expect(['string', 'undefined']).toContain(typeof text);
  }
});

test('another member type in the same shop asks for a restart', async () => {
  // The locale is the same on both sides, so the member type alone has to cause the restart.
  await DeviceStore.saveUser({ Locale: 'sg', MemberType: 'Gold' });
  fakeServer({
    'GET sg/profile': { Locale: 'sg', MemberType: 'Black' },
    'GET sg/configuration?platform=MBL&locale=sg': configuration,
  });
  await createTestStore().dispatch(loadProfile(dispatchLoadProfileAction));
  expect(events).toEqual(['APP_RESTART']);
});

test('a refused token is dropped, the visitor is loaded once, and the member leaves once', async () => {
  const send = jest.spyOn(AnalyticsManager, 'send');
  const saved = { Locale: 'sg', ApiToken: 'old', AuthenticationStatus: 'Authenticated' };
  await DeviceStore.saveUser(saved);
  ApiClient.setAPIToken({ token: 'old' });
  // Refuses any request that bears a token and answers one without as a visitor, so the load
  // succeeds only if the old token is dropped before the second try.
  const requests = fakeServer({
    'GET sg/profile': ({ headers }: { headers: Record<string, string> }) =>
      headers.Authorization ? reply(401, {}) : { Locale: 'sg', CountryId: 1, ApiToken: 'visitor' },
    'GET sg/configuration?platform=MBL&locale=sg': configuration,
  });
  const store = createTestStore();
  await store.dispatch(loadProfile(dispatchLoadProfileAction));
  // The refused profile, the visitor's profile and the configuration.
  expect(requests).toHaveLength(3);
  expect((await DeviceStore.loadUser())?.ApiToken).toBe('visitor');
  expect(events).toEqual(['MEMBER_LEFT']);
  // The sign-out is reported once, and the load sends nothing else to the analytics.
  expect(send.mock.calls).toEqual([['SIGN_OUT']]);
  send.mockRestore();

  // Now the request without a token is refused too, which must end in an error, not in endless
  // tries.
  const refusals = fakeServer({ 'GET sg/profile': reply(401, {}) });
  await expect(store.dispatch(loadProfile(dispatchLoadProfileAction))).rejects.toEqual({
    status: 401,
  });
  expect(refusals).toHaveLength(2);
  // The visitor wasn't signed in, so this refusal adds no second MEMBER_LEFT.
  expect(events).toEqual(['MEMBER_LEFT', 'LOAD_PROFILE_ERROR']);
});

// Status 200 marks answers that arrived well but hold no usable profile. The locale becomes the
// first part of later request paths, so one that is itself a path is turned down as well.
test.each([
  ['the server fails', { 'GET sg/profile': reply(500, {}) }, { status: 500 }],
  ['the answer is unreadable', { 'GET sg/profile': unreadableReply }, { status: 200 }],
  ['the answer is a notice', { 'GET sg/profile': { Message: 'Maintenance' } }, { status: 200 }],
  ['the locale is a path', { 'GET sg/profile': { Locale: '../../evil' } }, { status: 200 }],
  ['the answer is a text', { 'GET sg/profile': 'Maintenance' }, { status: 200 }],
])('when %s, the saved user stays and a restart is offered', async (_case, answers, error) => {
  await DeviceStore.saveUser({ Locale: 'sg', ApiToken: 'A' });
  fakeServer(answers);
  const store = createTestStore();
  await expect(store.dispatch(loadProfile(dispatchLoadProfileAction))).rejects.toEqual(error);
  expect(events).toEqual(['LOAD_PROFILE_ERROR']);
  // A passing fault must not cost the member their sign-in: locale and token are as they were.
  expect(await DeviceStore.loadUser()).toEqual({ Locale: 'sg', ApiToken: 'A' });
  expect(store.getState().profile.data).toBeUndefined();
});

test('a label table that never comes holds the profile back only for a while', async () => {
  jest.useFakeTimers();
  // Only the first fetch of labels hangs; later ones run as usual.
  jest.spyOn(TranslationService, 'fetch').mockReturnValueOnce(new Promise(() => undefined));
  fakeServer({
    'GET sg/profile': { Locale: 'sg', YappnLanguage: 'ja' },
    'GET sg/configuration?platform=MBL&locale=sg': configuration,
  });
  const store = createTestStore();
  // Not awaited, since the load can't finish until the fake clock moves.
  void store.dispatch(loadProfile(dispatchLoadProfileAction));
  await jest.advanceTimersByTimeAsync(3000);
  expect(store.getState().profile.data).toBeUndefined();
  // The profile is still held back after 3 seconds and has arrived by 7, so the limit lies between
  // the two.
  await jest.advanceTimersByTimeAsync(4000);
  jest.useRealTimers();
  expect(store.getState().profile.data).toMatchObject({ Locale: 'sg' });
});

test('a configuration without countries fails the load', async () => {
  fakeServer({
    'GET sg/profile': { Locale: 'sg' },
    'GET sg/configuration?platform=MBL&locale=sg': { Countries: [] },
  });
  const store = createTestStore();
  // toThrow needs a real Error whose message contains the word, unlike the plain objects with a
  // status that failed requests reject with.
  await expect(store.dispatch(loadProfile(dispatchLoadProfileAction))).rejects.toThrow('country');
  expect(events).toEqual(['LOAD_PROFILE_ERROR']);
});

test('an edited profile is loaded again; a refused edit fails with the reason', async () => {
  const requests = fakeServer({
    'PUT sg/profile': {},
    'GET sg/profile': { Locale: 'sg', CountryId: 1, Language: 'th' },
    'GET sg/configuration?platform=MBL&locale=sg': configuration,
  });
  const store = createTestStore();
  await store.dispatch(updateProfile({ language: 'th' }, dispatchLoadProfileAction));
  // The first request is the edit. The field gets the server's capital letter, and the phone
  // number is sent as an empty object although none was given.
  expect(requests[0].body).toEqual({ Language: 'th', PhoneNumber: {} });
  // This value comes from the profile loaded after the edit, not from the edit itself.
  expect(store.getState().profile.viewData.language).toBe('th');

  const refusal = { Errors: [{ Code: 'PRO-1', Message: 'No' }] };
  fakeServer({ 'PUT sg/profile': reply(400, refusal) });
  // The rejection is the server's own body with the HTTP status added, and the slice keeps the
  // same content.
  const error = { ...refusal, status: 400 };
  await expect(
    store.dispatch(updateProfile({ language: 'xx' }, dispatchLoadProfileAction)),
  ).rejects.toEqual(error);
  expect(store.getState().profile).toMatchObject({ isFetching: false, error });
});

test('a change that was made is none that failed when the profile then fails to load', async () => {
  // The edit succeeds and only the reload fails. The dispatch must resolve, or the member would be
  // told that a saved change was lost.
  fakeServer({ 'PUT sg/profile': {}, 'GET sg/profile': reply(500) });
  await createTestStore().dispatch(updateProfile({ language: 'th' }, dispatchLoadProfileAction));
  expect(events).toEqual(['LOAD_PROFILE_ERROR']);
});

describe('the inbox', () => {
  const unread = 'GET sg/profile/notifications/unread';
  const member = { AuthenticationStatus: 'Authenticated' };

  // The columns are the profile's data, the server's answer, the expected error and the expected
  // events. The first two rows get the same 401, so only the sign-in state decides between an
  // empty inbox and a request to sign in.
  test.each([
    ['a guest refused has an empty one', {}, reply(401, {}), undefined, []],
    ['a member refused has to sign in', member, reply(401, {}), { status: 401 }, ['NEEDLOGIN']],
    ['a fault is no empty inbox', member, reply(500, {}), { status: 500 }, ['GLOBALERROR']],
  ])('%s', async (_case, data, answer, error, expectedEvents) => {
    fakeServer({ [unread]: answer });
    const store = createTestStore();
    // Puts the profile into the store directly, so no profile request is needed and no other event
    // is recorded.
    store.dispatch({ type: ProfileActions.ActionType.FETCH_PROFILE_SUCCESS, data });
    const result = store.dispatch(loadNotificationsUnread());
    await (error
      ? expect(result).rejects.toEqual(error)
      : expect(result).resolves.toMatchObject({ data: [] }));
    // The list is empty in all three cases; `error` is what tells a fault from an inbox without
    // messages.
    expect(store.getState().profile.fetchNotificationsUnread).toEqual({
      isFetching: false,
      notifications: [],
      ...(error && { error }),
    });
    expect(events).toEqual(expectedEvents);
  });
});

test('what the profile screens show', () => {
  // Runs the reducer alone on an undefined state, as `viewData` is worked out from the profile
  // when it arrives.
  const getViewData = (data: Profile) =>
    ProfileActions.Reducer(undefined, { type: 'FETCH_PROFILE_SUCCESS', data }).viewData;

  // The time is cut off the birth date without a shift of the day, and the phone number gets a
  // plus and a space.
  expect(
    getViewData({
      Gender: 'Male',
      DateOfBirth: '1990-02-28T00:00:00',
      PhoneNumber: { CountryCode: '65', Number: '81234567' },
      Permissions: ['CmsPreview'],
    }),
  ).toMatchObject({
    genderIndex: 1,
    dateOfBirth: '1990-02-28',
    telephoneNumber: '+65 81234567',
    isCMSPreview: true,
  });
  // A gender in lower case and a date that can't be read give null rather than a guess, and a
  // missing phone number gives an empty text.
  expect(getViewData({ Gender: 'female', DateOfBirth: 'soon' })).toMatchObject({
    genderIndex: null,
    dateOfBirth: null,
    telephoneNumber: '',
    isCMSPreview: false,
  });
});
