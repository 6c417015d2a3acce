/*
 * Sets up what tests of the seller's screens need: a store with a signed-in member, a back office
 * that answers by method name, and sell requests to answer with. A test creates the store, fakes
 * the methods it expects, renders and then presses buttons by their text. The function that
 * fakeBackOffice returns shows afterwards what was sent. The helpers that wait move Jest's fake
 * timers, so those have to be on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Profile } from '../core/common/types/Profile';
import type { SellRequestDetail } from '../core/common/types/SellRequest';
import { bindStore } from '../core/store/StoreAccessors';
import { createTestStore } from '../core/testing/createTestStore';
import { fakeServer, reply, type SentRequest } from '../core/testing/fakeServer';

/**
 * Either a fixed answer, or a function that makes one from the body it was sent.
 */
type Answer = object | ((body: Record<string, unknown>) => unknown);

const DIAL_CODES: Record<string, string> = { SG: '65', MY: '60', TW: '886', AU: '61' };

/**
 * The profile gets the country in lower case and currentCountry as given: 'MY' becomes 'my' in the
 * one and stays 'MY' with dial code '60' in the other. The currency and the phone number stay
 * Singapore's unless `changes` replaces them.
 */
export function loadProfile(
  { dispatch }: ReturnType<typeof createTestStore>,
  country: string,
  changes: Profile = {},
) {
  dispatch({
    type: 'FETCH_PROFILE_SUCCESS',
    data: {
      AuthenticationStatus: 'Authenticated',
      ExternalId: 'U1',
      CountryIsoCode: country.toLowerCase(),
      CurrencyIsoCode: 'sgd',
      FirstName: 'Clara',
      Email: 'clara@example.com',
      PhoneNumber: { Number: '81234567', CountryCode: '65', CountryIsoCode: 'SG' },
      ...changes,
    },
    currentCountry: { IsoCode: country, TelephoneCountryCode: DIAL_CODES[country] },
  });
}

/** A store with a member of the country, which the accessors read too. */
export function createSellerStore(country = 'SG', changes: Profile = {}) {
  const testStore = createTestStore();
  // Bound before the profile is loaded, so that code reading through the accessors finds this
  // test's store from the first action on.
  bindStore(testStore);
  loadProfile(testStore, country, changes);
  return testStore;
}

/** Answers by the back office's method, and gives the bodies that a method was sent. */
export function fakeBackOffice(methods: Record<string, Answer>) {
  const read = ({ body }: SentRequest) => body as Record<string, unknown>;
  // Cuts the fixed start and end off the endpoint: '/api/getThing.json' gives 'getThing'.
  const getMethod = (request: SentRequest) =>
    String(read(request).endpoint).slice('/api/'.length, -'.json'.length);
  const requests = fakeServer({
    'POST sg/account/sell': (request: SentRequest) => {
      // A method that the test didn't name gets a 404, so a forgotten one shows up as a failed
      // call.
      const answer = methods[getMethod(request)] ?? reply(404);
      return typeof answer === 'function' ? answer(read(request)) : answer;
    },
  });
  // Filters anew whenever it is called, so a test should ask after the action that sends.
  return (method: string) => requests.filter((request) => getMethod(request) === method).map(read);
}

/** With fake timers: lets the time pass, and the answers come. */
export const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Waits out the button's lock, so that it can be pressed again. */
export async function press(text: string | RegExp) {
  // getByText throws when no element matches, or more than one, so the text has to be unique on
  // the screen.
  fireEvent.press(screen.getByText(text));
  await pass(2000);
}

export function buildDetail(
  state: string,
  actions: string[] = [],
  changes: SellRequestDetail = {},
): SellRequestDetail {
  // `changes` replaces whole fields: other sell_offers take the place of the default offer and are
  // not merged into it.
  return {
    currency_code: 'SGD',
    wf_constant_code_states: { wf_constant_code_state: state },
    wf_constant_code_actions: actions.map((code) => ({
      wf_constant_code_action: code,
      labels: { en: { label: code } },
    })),
    sell_offers: [
      { consignment_selling_price: 1000, take_back_value: 750, direct_selling_price: 600 },
    ],
    ...changes,
  };
}
