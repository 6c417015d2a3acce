/*
 * Gives the tests of the game's screens a player: a store with a profile and perhaps a campaign,
 * and ways to press, wait and answer late. The store is filled by dispatching success actions
 * directly. `pass` moves jest's timers, so the tests must have faked them first; `press` relies on
 * it too.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setCurrencyCode } from '../core/common/AppConstants';
import type { CampaignResource } from '../core/common/types/Campaign';
import { bindStore } from '../core/store/StoreAccessors';
import { createTestStore } from '../core/testing/createTestStore';

type TestStore = ReturnType<typeof createTestStore>;

export const pass = (milliseconds: number) =>
  act(() => jest.advanceTimersByTimeAsync(milliseconds));

/**
 * Looks for visible text first and then for an accessibility label; if neither is there, the label
 * search throws and the test fails at the press.
 */
export async function press(text: string) {
  fireEvent.press(screen.queryByText(text) ?? screen.getByLabelText(text));
  // No time passes, but promises that are ready get to run before the test looks at the screen.
  await pass(0);
}

function loadProfile({ dispatch }: TestStore, isSignedIn: boolean, country: string) {
  dispatch({
    type: 'FETCH_PROFILE_SUCCESS',
    data: {
      AuthenticationStatus: isSignedIn ? 'Authenticated' : 'Anonymous',
      Locale: 'sg',
      CountryIsoCode: country,
      CorvaneLanguage: 'en',
    },
    currentCountry: { IsoCode: country },
  });
}

/**
 * Turns a guest in an existing store into a member; the country becomes SG whatever it was before.
 */
export const signIn = (testStore: TestStore) => act(async () => loadProfile(testStore, true, 'SG'));

interface Player {
  isSignedIn?: boolean;
  country?: string;
  /** The game's campaign, as an earlier screen has loaded it. */
  campaign?: CampaignResource;
}

/** A store with a member or a guest, which the accessors read too. */
export function createPlayerStore({ isSignedIn = true, country = 'SG', campaign }: Player = {}) {
  const testStore = createTestStore();
  // Comes before the profile is loaded, so the accessors already point at this store when its
  // contents change.
  bindStore(testStore);
  setCurrencyCode('SGD');
  loadProfile(testStore, isSignedIn, country);
  if (campaign) {
    testStore.dispatch({ type: 'GET_CAMPAIGN_INFO_SUCCESS', data: { Resource: campaign } });
  }
  return testStore;
}

/** An answer that takes a second. */
export const late = (answer: unknown) => () =>
  new Promise((resolve) => setTimeout(() => resolve(answer), 1000));
