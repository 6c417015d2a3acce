/*
 * Sets up the account tests: sample profiles, a store that already holds one of them, and a fake
 * server whose requests can be looked at. `startAs` comes first; then `type` and `press` work the
 * form, and `refuse` builds the server's error answers. `pause` needs faked timers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { dispatchLoadProfileAction } from '../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../core/store/ProfileActions';
import { bindStore } from '../core/store/StoreAccessors';
import { createTestStore } from '../core/testing/createTestStore';
import { fakeServer, reply } from '../core/testing/fakeServer';

export const GUEST = {
  ApiToken: 'guest',
  Locale: 'sg',
  CountryId: 1,
  CountryIsoCode: 'sg',
  CountryName: 'Singapore',
  CurrencyIsoCode: 'SGD',
};

/**
 * Has the `AuthenticationStatus` that GUEST lacks; her `ApiToken` is the one that the token
 * request in `startAs` hands out.
 */
export const ANN = {
  ...GUEST,
  ApiToken: 'ann',
  AuthenticationStatus: 'Authenticated',
  FirstName: 'Ann',
  LastName: 'Lee',
  Email: 'ann@x.io',
  PhoneNumber: { Number: '81234567', CountryCode: '65', CountryIsoCode: 'SG' },
  PhoneNumberVerified: true,
};

/**
 * Only Singapore names its languages, and only China has mobile registration switched off, so both
 * kinds of country are at hand.
 */
const Countries = [
  {
    Id: 1,
    Name: 'Singapore',
    IsoCode: 'SG',
    TelephoneCountryCode: '65',
    DefaultLanguage: { IsoCode: 'en', Name: 'English' },
    AlternativeLanguages: [{ IsoCode: 'ms', Name: 'Melayu' }],
  },
  { Id: 2, Name: 'Malaysia', IsoCode: 'MY', TelephoneCountryCode: '60' },
  { Id: 3, Name: 'China', IsoCode: 'CN', TelephoneCountryCode: '86' },
].map((country) => ({
  ...country,
  TelephoneDisplay: '+' + country.TelephoneCountryCode,
  MobileRegistrationEnabled: country.IsoCode !== 'CN',
  GiftVouchersEnabled: true,
}));

const CONFIGURATION = { 'GET sg/configuration?platform=MBL&locale=sg': { Countries } };

/** A store that holds the profile, and a server that signs Ann in unless `answers` say otherwise. */
export async function startAs(profile: object, answers: Record<string, unknown> = {}) {
  const testStore = createTestStore();
  bindStore(testStore);
  // This first server serves only to load the starting profile. Its list of requests is not kept,
  // so tests see just what follows.
  fakeServer({ ...CONFIGURATION, 'GET sg/profile': profile });
  await testStore.dispatch(ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction));
  // `answers` is spread last, so a test can replace a default, such as the profile that follows a
  // sign-in, or add a path.
  const requests = fakeServer({
    ...CONFIGURATION,
    'POST sg/token': { access_token: 'ann' },
    'GET sg/profile': ANN,
    'GET sg/checkout': { ItemCount: 0 },
    ...answers,
  });
  // Takes the path without its "sg/" and returns the bodies in the order sent; requests without a
  // body are left out.
  const getBodies = (path: string) =>
    requests.filter((sent) => sent.body && sent.path === 'sg/' + path).map(({ body }) => body);
  return { testStore, requests, getBodies };
}

/**
 * One error in the server's form; a test names `Field` when the message belongs to a single input.
 */
export const refuse = (Code: string, Message: string, status = 400, Field?: string) =>
  reply(status, { Errors: [{ Code, Field, Message }] });

export const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

/** Completes when the answers that come at once have been drawn. */
export const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

/** With faked timers: past the lock of a button, and the way of a box. */
export const pause = () => act(async () => jest.advanceTimersByTime(2000));
