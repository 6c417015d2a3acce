/*
 * Gives the checkout tests a store with a signed-in profile, and short ways to refuse a request,
 * press a control and look for text. createShopperStore sets up its own fake answers to load the
 * profile, so a test that needs other answers calls fakeServer after it. A press has to be awaited
 * before the screen is looked at, because its handlers run inside act.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { dispatchLoadProfileAction } from '../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../core/store/ProfileActions';
import { bindStore } from '../core/store/StoreAccessors';
import { createTestStore } from '../core/testing/createTestStore';
import { fakeServer, reply } from '../core/testing/fakeServer';

const Countries = [
  {
    Id: 1,
    Name: 'Singapore',
    IsoCode: 'SG',
    TelephoneCountryCode: '65',
    GiftVouchersEnabled: true,
  },
  { Id: 2, Name: 'Indonesia', IsoCode: 'ID', TelephoneCountryCode: '62' },
];
/**
 * Refers to Singapore by the Id it has in Countries, which is also the CountryId of the profile
 * below.
 */
const ShippingCountries = [{ CountryId: 1, CountryName: 'Singapore' }];

/** A store that holds a member in Singapore, unless `changes` to the profile say otherwise. */
export async function createShopperStore(changes: object = {}) {
  const testStore = createTestStore();
  bindStore(testStore);
  fakeServer({
    'GET sg/configuration?platform=MBL&locale=sg': { Countries, ShippingCountries },
    'GET sg/profile': {
      Locale: 'sg',
      AuthenticationStatus: 'Authenticated',
      CountryId: 1,
      CountryName: 'Singapore',
      CurrencyIsoCode: 'SGD',
      ...changes,
    },
  });
  // The answers above have to be in place by now. There `changes` is spread last, so it wins over
  // the defaults.
  await testStore.dispatch(ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction));
  return testStore;
}

export const refuse = (Message: string, Field?: string) =>
  reply(400, { Errors: [{ Code: 'Validation', Field, Message }] });

/** Completes when the answers that come at once have been drawn. */
export const press = (name: string | RegExp, role = 'button', index = 0) =>
  act(async () => fireEvent.press(screen.getAllByRole(role, { name })[index]));

/** Also behind an open box. */
export const isShown = (text: string | RegExp) =>
  screen.queryAllByText(text, { includeHiddenElements: true }).length > 0;
