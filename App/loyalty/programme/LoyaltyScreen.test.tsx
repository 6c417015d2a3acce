/*
 * Runs the loyalty screen against a fake server and a real store, from focus to what is on the
 * page. The tests cover answers that arrive during a sign-in, failed questions and their retries,
 * the details of a benefit on phone and tablet, and malformed content. All of them start through
 * openLoyalty, signed out and with fake timers.
 */
import { screen } from '@testing-library/react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { createPlayerStore, late, pass, press, signIn } from '../../Games/player.testing';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { LoyaltyScreen } from './LoyaltyScreen';

/**
 * Two entries, because the details show the first alone; the second title must never appear.
 */
const Modals = [{ Title: 'First dibs', Term: 'Terms apply.' }, { Title: 'Never shown' }];
/**
 * Without IsEnabled the member tier has this benefit unlit; the solitaire tier below switches it
 * on.
 */
const DIBS = { Name: 'first_dibs', Display: 'Dibs', Value: 'tick', Modals };
/**
 * Every plain object inherits a "constructor", so this name checks that looking up an icon doesn't
 * find an inherited property.
 */
const PLAIN = { Name: 'constructor', Display: 'Status', Value: 'tick', IsEnabled: true, Modals };
const Users = [
  { Name: 'member', Display: 'MEMBER', Items: [PLAIN, DIBS] },
  { Name: 'solitaire', Display: 'SOLITAIRE', Items: [{ ...DIBS, IsEnabled: true }] },
];
const CONTENT = { Data: { Users } };
const FAQ = { Data: { Items: [{ Question: 'Why?', Value: 'Because.' }] } };

async function openLoyalty(content: unknown, faq: unknown) {
  const query = '&platform=MBL&countryCode=SG&languageCode=en';
  const requests = fakeServer({
    ['GET sg/cms?contentType=CVN_HTML_LOYALTY' + query]: content,
    ['GET sg/cms?contentType=CVN_HTML_LOYALTY_FAQ' + query]: faq,
  });
  const testStore = createPlayerStore({ isSignedIn: false });
  const page = renderScreen(LoyaltyScreen, { name: 'loyalty' }, testStore);
  await page.focus();
  return { ...page, requests };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(GridLayout, 'isTablet', false);
});
// Also puts back the isTablet that replaceProperty has overridden.
afterEach(() => jest.restoreAllMocks());

test('answers that come during the sign-in are there afterwards, and not asked for again', async () => {
  const { testStore, navigator, focus, requests } = await openLoyalty(late(CONTENT), late(FAQ));
  await focus();
  // The second focus adds no request while the first load is running, and the questions are only
  // asked for once the content has come.
  expect(requests).toHaveLength(1);
  await pass(1000);
  expect(screen.queryByText('MEMBER')).toBeNull();
  await press('SIGN IN');
  await pass(1000);
  await signIn(testStore);
  navigator.back();
  await focus();
  expect(screen.getByText('SHOP NOW TO QUALIFY')).toBeTruthy();
  expect(screen.queryByText('SIGN IN')).toBeNull();
  expect(requests).toHaveLength(2);
});

test.each([reply(503), { Data: {} }, { Data: { Items: 'none' } }])(
  'questions that come as %j end in an apology, until they are asked for again',
  async (failure) => {
    // Three attempts use these up in order: the first focus, TRY AGAIN and the last focus. The
    // third succeeds, as an empty list of questions is valid.
    const answers = [failure, failure, { Data: { Items: [] } }];
    const { focus } = await openLoyalty(CONTENT, () => answers.shift());
    await press('TRY AGAIN');
    expect(screen.queryByText('MEMBER')).toBeNull();
    expect(screen.getByText('OOPS!')).toBeTruthy();
    await focus();
    expect(screen.queryByText('OOPS!')).toBeNull();
    expect(screen.getByText('MEMBER')).toBeTruthy();
  },
);

test.each([false, true])(
  'only a benefit with an icon that the selected tier has opens its details (tablet: %p)',
  async (isTablet) => {
    jest.replaceProperty(GridLayout, 'isTablet', isTablet);
    await openLoyalty(CONTENT, FAQ);
    // The word itself appears once, for the benefit without an icon; the other benefit draws its
    // tick as a picture.
    expect(screen.getAllByText('tick')).toHaveLength(1);
    expect(screen.queryAllByText('Why?')).toHaveLength(isTablet ? 1 : 0);
    // In the member tier one benefit has no icon and the other is unlit, so neither offers a
    // button.
    expect(screen.queryByLabelText(/^Help/)).toBeNull();
    await press('SOLITAIRE');
    await press('Help: Dibs');
    expect(screen.getByText('FIRST DIBS')).toBeTruthy();
    expect(screen.queryByText('NEVER SHOWN')).toBeNull();
  },
);

test.each([
  {},
  { Data: { Users: [null, 3, { Name: 'member', Display: {}, Items: [null, { Value: {} }] }] } },
])('the content %j leaves the way to sign up', async (content) => {
  const { getRoutes } = await openLoyalty(content, FAQ);
  await press('SIGN UP NOW');
  expect(getRoutes().at(-1)).toMatchObject({ name: 'login', loginView: false });
});
