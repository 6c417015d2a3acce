/*
 * Runs the landing page, the questions page and the request form as whole screens, over a seller
 * store and with the server, the form post and the clock under the test's control. createStore
 * gives a store whose landing content is already loaded; tests about loading or missing content
 * use createSellerStore directly. The form tests fill in fields and pickers as a seller would,
 * then look at the message shown and at what was posted. Dates depend on the clock that is set
 * before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ApiClient } from '../../core/api/ApiClient';
import { GridLayout } from '../../core/common/GridLayout';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Profile } from '../../core/common/types/Profile';
import type { WhiteGloveLandingData } from '../../core/common/types/SellLanding';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { createSellerStore, fakeBackOffice, loadProfile, pass, press } from '../seller.testing';
import { describeCommission, describePriceBand } from './logic/commissionTexts';
import { WhiteGloveFaqScreen } from './WhiteGloveFaqScreen';
import { WhiteGloveFormScreen } from './WhiteGloveFormScreen';
import { WhiteGloveScreen } from './WhiteGloveScreen';

beforeEach(() => {
  // Monday noon, which makes Wednesday 6 March the first collection day that the form tests pick.
  jest.useFakeTimers({ now: new Date(2024, 2, 4, 12) });
  // The phone layout puts a space after "Selling Price:", where a tablet has a line break; the
  // price patterns below rely on it.
  jest.replaceProperty(GridLayout, 'isTablet', false);
});
// Undoes the spies and also the replaced isTablet.
afterEach(() => jest.restoreAllMocks());

/**
 * Dispatching the success action stands in for a finished load, so the page has its content before
 * it is rendered. Fields in landing override the default that lets the form be sent.
 */
function createStore(country: string, landing: WhiteGloveLandingData = {}, profile: Profile = {}) {
  const testStore = createSellerStore(country, profile);
  testStore.dispatch({
    type: 'GET_SELL_LANDING_SUCCESS',
    data: { whitegloveLandingData: { isCanSubmit: true, ...landing } },
  });
  return testStore;
}

describe('the landing page', () => {
  // The Australian number has nine digits and so stays ungrouped. Taiwan has no WhatsApp number
  // and shows LINE instead; the US has no entry in the content at all.
  test.each([
    ['SG', '+65 9123 4567', 3],
    ['MY', '+65 9123 4567', 3],
    ['AU', '+61 491570006', 2],
    ['TW', undefined, 0],
    ['US', undefined, 0],
  ])(
    'in %s shows %s and %i start buttons, and loads nothing twice',
    async (country, number, buttons) => {
      const requests = fakeServer({});
      await renderScreen(WhiteGloveScreen, { name: 'whiteGlove' }, createStore(country)).focus();
      // The number is expected three times on the page, and the pattern picks out texts that begin
      // with a plus and a digit.
      expect(screen.queryAllByText(/^\+\d/).map(({ props }) => props.children)).toEqual(
        number ? [number, number, number] : [],
      );
      expect(screen.queryAllByText('START SELLING')).toHaveLength(buttons);
      expect(screen.queryAllByLabelText('LINE')).toHaveLength(country === 'TW' ? 3 : 0);
      expect(screen.queryAllByText(/^Get started instantly/)).toHaveLength(
        country === 'MY' ? 1 : 0,
      );
      // The content is in the store already, so gaining focus must not ask for it again.
      expect(requests).toEqual([]);
    },
  );

  test('apologises for a failed load alone, not before the first', async () => {
    fakeServer({});
    const { focus } = renderScreen(
      WhiteGloveScreen,
      { name: 'whiteGlove' },
      createSellerStore('SG'),
    );
    // Before the first load has been tried, missing content is no failure yet.
    expect(screen.queryByText('TRY AGAIN')).toBeNull();
    await focus();
    expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  });

  test('stops waiting after half a minute', async () => {
    // A promise that never settles plays a server that never answers, so nothing but the time
    // limit can end the wait.
    jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
    const { focus } = renderScreen(
      WhiteGloveScreen,
      { name: 'whiteGlove' },
      createSellerStore('SG'),
    );
    await focus();
    // Checked before the clock moves, to show that the apology comes from the waiting and not from
    // the focus.
    expect(screen.queryByText('TRY AGAIN')).toBeNull();
    await pass(30000);
    expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  });

  // The first and the last of Singapore's three buttons are tried, since buttons in different
  // places must report alike.
  test.each([0, 2])('start button %i reports itself once, and opens the form', (position) => {
    const send = jest.spyOn(AnalyticsManager, 'send');
    const { getRoutes } = renderScreen(WhiteGloveScreen, { name: 'whiteGlove' }, createStore('SG'));
    fireEvent.press(screen.getAllByText('START SELLING')[position]);
    // Comparing the whole list of calls fixes the order and would also catch a second report.
    expect(send.mock.calls).toEqual([
      [ANALYTICS_EVENTS.SELL_WHITEGLOVE],
      [
        ANALYTICS_EVENTS.CTA_SELL_SERVICES,
        { extraProps: { mobileLink: 'white-glove-brands', destination: 'WG-Brands' } },
      ],
    ]);
    expect(getRoutes().at(-1)).toMatchObject({ name: 'whiteGloveForm' });
  });

  test.each([
    ['MY', 1],
    ['TW', 0],
  ])("the content's own number opens a chat in %s %i times", async (country, chats) => {
    // If canOpenURL is a mock already, spyOn hands back that same mock, so calls from earlier
    // tests have to be cleared.
    const canOpen = jest.spyOn(Linking, 'canOpenURL').mockClear();
    renderScreen(
      WhiteGloveScreen,
      { name: 'whiteGlove' },
      createStore(country, { contactwa6: '8000' }),
    );
    // Four digits form a single group, so the override reads 8000 after the dial code.
    fireEvent.press(screen.getAllByText(/^\+\d+ 8000$/)[0]);
    await pass();
    // With 0 the expected list is empty, so the Taiwanese case proves that no chat was tried. In
    // Malaysia the link holds 658000, Singapore's code before the override.
    expect(canOpen.mock.calls).toEqual(
      Array(chats).fill([expect.stringContaining('658000?text=')]),
    );
  });

  // A minimum alone reads as "Below" and a maximum alone as "Above". A commission of 0 gives way
  // to the percentage, and a band with neither has an empty commission text. The currency is
  // matched loosely, as any run without spaces.
  test.each([
    [
      { min_price: 500, max_price: 1500, commission: 90 },
      /^Selling Price: \S+ 500 - \S+ 1,500$/,
      /^Our Commission: \S+ 90$/,
    ],
    [
      { min_price: 500, commission: 0, commission_percentage: 30 },
      /^Selling Price: Below \S+ 500$/,
      /^Our Commission: 30%$/,
    ],
    [{ max_price: 500 }, /^Selling Price: Above \S+ 500$/, /^$/],
  ])('the band %j', (band, prices, share) => {
    expect(describePriceBand(band)).toMatch(prices);
    expect(describeCommission(band)).toMatch(share);
  });
});

test('the answers open each by itself, and their link leads to the brands', async () => {
  const { getRoutes } = renderScreen(
    WhiteGloveFaqScreen,
    { name: 'whiteGloveFaq' },
    createStore('SG'),
  );
  // The first answer must still be there after the second is opened; an accordion that closes the
  // others would fail here.
  await press('Will the selling price be reduced over time?');
  await press('Which items do you accept?');
  expect(screen.getByText('After 120 days')).toBeTruthy();
  expect(
    screen.getByText("We look for selected brands, which you will find under 'Brands We Accept'"),
  ).toBeTruthy();
  await press("'Brands We Accept'");
  expect(getRoutes().at(-1)?.name).toBe('brandAccept');
});

describe('the request form', () => {
  const open = (testStore = createStore('SG')) =>
    renderScreen(WhiteGloveFormScreen, { name: 'whiteGloveForm' }, testStore);
  // Settles at once, without a network: with the error if one is given, else with status 200.
  const fakePost = (error?: ApiError) =>
    jest
      .spyOn(ApiClient, 'postToGoogleForm')
      .mockImplementation((_url, _fields, resolve, reject) =>
        error ? reject(error) : resolve({ status: 200 }),
      );

  // Several pickers can be on the screen, so the right one is found by an entry in its data. An
  // entry that no picker offers chooses nothing, and the test then fails at a later expectation.
  // The wait afterwards lets timers started by the choice run.
  async function pick(entry: string) {
    const picker = screen
      .UNSAFE_getAllByType(CvnPicker)
      .find(({ props }) => props.pickerData.includes(entry));
    act(() => picker?.props.onPickerDone([entry]));
    await pass(350);
  }

  // Goes through the checks in the order in which the form makes them, mending one fault at a
  // time.
  test('tells the first thing that is missing until it is there, up to a day without slots', async () => {
    const post = fakePost();
    fakeBackOffice({ get_preferred_times: { preferred_times: [] } });
    open(createStore('SG', {}, { FirstName: '', Email: 'clara@example' }));
    // Submits, expects the message, then mends the fault and expects the message to go without
    // another submit. Without a mend the message has to stay.
    const expectStop = async (message: string | RegExp, mend?: () => unknown) => {
      await press('SUBMIT');
      expect(screen.getByText(message)).toBeTruthy();
      await mend?.();
      expect(screen.queryAllByText(message)).toHaveLength(mend ? 0 : 1);
    };
    // Returns a function, so the text is typed when expectStop calls it and not while the
    // arguments are built.
    const type = (field: string, text: string) => () =>
      fireEvent.changeText(screen.getByLabelText(field), text);
    await expectStop('Please input your full name.', type('Full Name', 'Clara'));
    await expectStop(
      "You've entered an invalid email address.",
      type('Email Address', 'clara@example.com'),
    );
    await expectStop('Please select your collection method', () => press(/^Drop Off - /));
    await expectStop('Please select a date', () => pick('Wed, 6 Mar 2024'));
    // The chosen day has an empty list of slots, which no entry on this screen mends, so the day
    // itself has to change.
    await expectStop(/^Please reselect another date/);
    expect(post).not.toHaveBeenCalled();
  });

  test('a day that has passed while the form stood open has to be chosen anew', async () => {
    const post = fakePost();
    fakeBackOffice({ get_preferred_times: { preferred_times: ['10am'] } });
    open();
    await press(/^Drop Off - /);
    await pick('Wed, 6 Mar 2024');
    await pick('10am');
    // Thursday, one in the morning: counted from here the first collection day is Saturday 9
    // March, so the chosen Wednesday is no longer on offer.
    jest.setSystemTime(new Date(2024, 2, 7, 1));
    await press('SUBMIT');
    expect(post).not.toHaveBeenCalled();
    expect(screen.getByText('Please select a date')).toBeTruthy();
    // The slot belonged to the old day, so it has to go along with it.
    expect(screen.queryByText(/^Wed, 6 Mar 2024|^10am/)).toBeNull();
  });

  test('a day whose slots did not come is asked for again when it is chosen again', async () => {
    // The first request is refused and the second brings a slot; shift hands them out in that
    // order.
    const answers = [reply(401), { preferred_times: ['10am'] }];
    const getAsked = fakeBackOffice({ get_preferred_times: () => answers.shift() });
    open();
    await press(/^Drop Off - /);
    await pick('Wed, 6 Mar 2024');
    expect(screen.getByText(/^Please reselect another date/)).toBeTruthy();
    // The same day is chosen on purpose: a form that reacts to changed dates alone would not ask
    // again.
    await pick('Wed, 6 Mar 2024');
    expect(screen.queryByText(/^Please reselect another date/)).toBeNull();
    await pick('10am');
    expect(screen.getByText('10am')).toBeTruthy();
    // Exactly two requests: one for each choice of the day, and none for choosing the slot.
    expect(getAsked('get_preferred_times')).toHaveLength(2);
  });

  test('an address whose state is in doubt stops a pick-up, and says so', async () => {
    const post = fakePost();
    fakeBackOffice({ get_preferred_times: { preferred_times: ['10am'] } });
    const { getRoutes, navigator } = open();
    await press('Pick Up');
    await pick('Wed, 6 Mar 2024');
    await pick('10am');
    await press('Select or add a new address');
    // The route is kept before going back, because its callback is needed once the address page
    // has been left.
    const route = getRoutes().at(-1);
    navigator.back();
    // The address says that it is valid but has no IsStateValid, which must count as doubt. The
    // check of the name narrows the route's type, and void leaves act nothing to wait for.
    act(
      () =>
        void (
          route?.name === 'selectAddress' && route.onAddressSelected?.({ IsAddressValid: true })
        ),
    );
    await press('SUBMIT');
    expect(screen.getByText('This is an invalid address')).toBeTruthy();
    expect(post).not.toHaveBeenCalled();
  });

  test("a guest signs in first, and the request carries the member's number with its own code", async () => {
    const post = fakePost({ message: 'Network request failed' });
    // The null phone number also checks that the form opens without one.
    const guest = { AuthenticationStatus: 'Anonymous', FirstName: undefined, PhoneNumber: null };
    const { focus, getRoutes, navigator, testStore } = open(createStore('AU', {}, guest));
    await focus();
    expect(getRoutes().at(-1)).toMatchObject({ name: 'login', popTarget: 'whiteGlove' });
    // Loading the profile plays the sign-in; going back then shows the form that was opened as a
    // guest, which has to take over the new details.
    act(() =>
      loadProfile(testStore, 'AU', {
        PhoneNumber: { Number: '123456', CountryCode: '60', CountryIsoCode: 'MY' },
      }),
    );
    await pass();
    navigator.back();
    await focus();
    await press('SUBMIT');
    // Object.values follows the order of posting. The Malaysian code stays although the country is
    // Australia, and nine values mean that the empty drop-off fields were left out. The pick-up
    // fields are empty because Australia has no collection.
    expect(Object.values(post.mock.calls[0][1])).toEqual([
      'Clara',
      '+60 123456',
      'clara@example.com',
      ' ',
      '',
      '',
      '',
      '',
      '',
    ]);
    expect(screen.getByText('Network request failed')).toBeTruthy();
  });

  // Two separate reasons: the US has content loaded but no form entry, while Singapore has a form
  // entry but no content loaded.
  test.each([
    ['without a form', () => createStore('US')],
    ['without the content', () => createSellerStore('SG')],
  ])("can't be sent %s", (_name, create) => {
    open(create());
    expect(screen.getByText('SUBMIT')).toBeDisabled();
  });
});
