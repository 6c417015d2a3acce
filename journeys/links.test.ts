/*
 * Opens the app by links and checks which tab and page they lead to, what becomes of a link on a
 * reload, and how tokens in an address are handled. The link is the `path` given to `openApp`.
 * Journeys that depend on the start of the app hold or change the profile's answer in `prepare`,
 * before that address is opened.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fillBag } from './bagSteps';
import { changeAnswer, createMember, openApp } from './openApp';
import { press, see } from './steps';

/**
 * `tab` must be the selected one after the start. The bag has no `title`, so for it the tab alone
 * is checked.
 */
const links = [
  { path: '/sg/women', tab: 'Home', title: 'WOMEN' },
  { path: '/cart', tab: 'Bag' },
  { path: '/sell/white-glove', tab: 'Sell', title: 'WHITE GLOVE' },
  { path: '/account/orders', tab: 'Me', title: 'ORDERS' },
];

test('a link opens its page in the tab that it belongs to', async () => {
  // A guest's sign-in would soon cover the orders.
  const member = await createMember();
  // The links are opened side by side, in pages of their own but with one member between them.
  await Promise.all(
    links.map(async ({ path, tab, title }) => {
      const { page, errors, close } = await openApp({ member, path });
      // Names are otherwise compared by part and without regard to case, so 'Me' would also fit
      // 'Home'.
      await page.getByRole('tab', { name: tab, exact: true, selected: true }).waitFor();
      if (title) {
        await page.getByText(title, { exact: true }).first().waitFor();
      }
      assert.deepEqual(errors, []);
      await close();
    }),
  );
});

test('the mailed link for a new password opens the storefront’s page, with its token', async () => {
  const { page, errors, close } = await openApp({ path: '/resetpassword?token=used' });
  const frame = page.frameLocator('iframe');
  await frame.getByRole('heading', { name: 'This link is no longer valid' }).waitFor();
  // The token has to reach the address of the frame, since it is the framed page that judges it. A
  // missing `src` becomes an empty text and fails the match.
  assert.match((await page.locator('iframe').getAttribute('src')) ?? '', /\?token=used$/);
  assert.deepEqual(errors, []);
  await close();
});

interface HomeContent {
  HeroBanners: object[];
}

test('where nothing can be sold, sell links open over the favourites, also one after another', async () => {
  const { page, openTab, close } = await openApp({
    path: '/sell/white-glove',
    prepare: async (newPage) => {
      // The app sees this country in place of the member's own, which is what leaves it without
      // selling.
      await changeAnswer(newPage, /\/profile$/, (profile) => ({ ...profile, CountryId: 6 }));
      // Keeps the first banner alone and gives it a new text and link. It supplies the second sell
      // link, to be followed while the first one's page is still open.
      await changeAnswer<HomeContent>(newPage, /CVN_HOME_PAGE/, ({ HeroBanners, ...content }) => ({
        ...content,
        HeroBanners: [{ ...HeroBanners[0], LinkText: 'SELL', MobileLink: '/sell/catalog' }],
      }));
    },
  });
  await page.getByText('WHITE GLOVE', { exact: true }).waitFor();
  await openTab('Home');
  await page.getByText('SELL', { exact: true }).click();
  await page.getByText('SELL CATALOG', { exact: true }).waitFor();
  await page.getByRole('tab', { name: 'Favourites', selected: true }).waitFor();
  // Detached, not just hidden: the second sell page takes the place of the first and doesn't lie
  // on top of it.
  await page.getByText('WHITE GLOVE', { exact: true }).waitFor({ state: 'detached' });
  await close();
});

test('a link to the checkout goes on to it', async () => {
  const member = await createMember();
  await fillBag(member);
  const { page, errors, close } = await openApp({ member, path: '/checkout' });
  await see(page, 'SHIPPING DETAILS');
  // Going back shows the bag with its one item, so the link has put the checkout over the bag.
  await press(page, 'Back');
  await see(page, 'CHECKOUT (1 Item)');
  assert.deepEqual(errors, []);
  await close();
});

test('a reload while the app is still starting keeps the link, and a later one does not', async () => {
  let isAnswered = false;
  const { page, waitForRequest, errors, close } = await openApp({
    path: '/cart',
    // While `isAnswered` is false the handler neither continues nor answers, so the request stays
    // open and the app can't finish its start.
    prepare: (newPage) =>
      newPage.route(/\/profile$/, (route) => (isAnswered ? route.continue() : undefined)),
  });
  const seeTab = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor();
  await waitForRequest('profile');
  // Has to come before the reload, or the new start would hang on its profile as well.
  isAnswered = true;
  await page.reload();
  await seeTab('Bag');
  // The start has now finished and the link is used up, so this reload leads to Home. Waiting for
  // a quiet network leaves time for a late jump back to the bag.
  await page.reload();
  await page.waitForLoadState('networkidle');
  await seeTab('Home');
  assert.deepEqual(errors, []);
  await close();
});

test('a launch link counts once, and its token leaves the address bar', async () => {
  const { page, getRequests, waitForRequest, errors, close } = await openApp({
    path: '/?verifyEmailToken=a1',
  });
  // Counts requests to the API alone, so the launch address with its token doesn't add to it.
  const countPosts = () => getRequests().filter((sent) => sent.includes('verifyemail')).length;
  await waitForRequest('verifyemail');
  assert.equal(await page.evaluate('location.search'), '');
  // The address bar no longer holds the token, so a second start has nothing to send and the count
  // stays at 1.
  await page.reload();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await page.waitForLoadState('networkidle');
  assert.equal(countPosts(), 1);
  assert.deepEqual(errors, []);
  await close();
});
