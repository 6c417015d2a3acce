/*
 * Three journeys that begin on the first page: its banner, the notification bell and the language
 * of its texts. They open the app with `openApp`, let `changeAnswer` or `answerWith` alter what
 * the server says, and then look for headings, buttons and tabs by their accessible names. Answers
 * that the first load must see are altered in `prepare`; the language journey alters the profile
 * after that load and starts over with a reload.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { answerWith, changeAnswer, openApp } from './openApp';

/**
 * In the form that `getRequests` gives: the method, then the address below the API's. It is
 * compared whole, so the order of the parameters counts too.
 */
const NEWEST = 'GET sg/browse?path=/newin&sortBy=Created&sortDesc=true&pageSize=24&pageNumber=1';

test('the first page shows what is new, and its banner leads there', async () => {
  const { page, getRequests, waitForRequest, errors, close } = await openApp({
    // With one banner alone none slides away under the tap.
    prepare: (newPage) =>
      changeAnswer(newPage, /CVN_HOME_PAGE/, (content: { HeroBanners: object[] }) => ({
        ...content,
        HeroBanners: content.HeroBanners.slice(0, 1),
      })),
  });
  await page.getByRole('heading', { name: 'The New Season' }).waitFor();
  for (const name of [/WHAT'S\s*New/, /STYLE\s*Radar/, /RECENTLY\s*Sold/]) {
    // Goes down the page, so that whatever loads on coming into view has been asked for before the
    // images are checked.
    await page.getByRole('heading', { name }).scrollIntoViewIfNeeded();
  }
  // `complete` is true for a broken image as well, but its natural width is 0. Asking for more
  // than 1 also keeps out a placeholder of a single pixel.
  await page.waitForFunction(() =>
    [...document.images].every(({ complete, naturalWidth }) => complete && naturalWidth > 1),
  );

  await page.getByRole('button', { name: 'SHOP NEW IN' }).click();
  await page.getByRole('heading', { name: 'THE NEW SEASON', exact: true }).waitFor();
  await waitForRequest('browse?');
  assert.ok(getRequests().includes(NEWEST), getRequests().join('\n'));
  assert.deepEqual(errors, []);
  await close();
});

test('the bell shows what is unread, and an entry leads to its page', async () => {
  const { page, getRequests, close } = await openApp({
    prepare: async (newPage) => {
      await changeAnswer(newPage, /\/profile$/, (profile) => ({
        ...profile,
        AuthenticationStatus: 'Authenticated',
        UnreadNotificationCount: 3,
      }));
      await newPage.route(
        /notifications\/unread$/,
        answerWith(200, [{ Title: 'Order: shipped today', MobileUrlLink: '/women' }]),
      );
    },
  });
  await page.getByRole('button', { name: 'Notifications, 3' }).click();
  await page.getByRole('button', { name: 'VIEW ALL' }).waitFor();
  // The open list has taken the 3 off the bell. `count` doesn't wait, so this must follow the wait
  // for VIEW ALL.
  assert.equal(await page.getByText('3', { exact: true }).count(), 0);

  await page.getByRole('link', { name: 'Order: shipped today' }).click();
  await page.getByRole('heading', { name: 'ORDER: SHIPPED TODAY' }).waitFor();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  // Opening the list and following an entry must read and change nothing: one POST or PUT to the
  // API fails this.
  assert.ok(getRequests().every((request) => request.startsWith('GET ')));
  await close();
});

test("the page speaks the member's language", async () => {
  const { page, close } = await openApp();
  await page.getByRole('button', { name: 'Search' }).waitFor();
  // The first load has already had the real profile. The route outlasts the reload, so the second
  // start gets the Japanese one.
  await changeAnswer(page, /\/profile$/, (profile) => ({
    ...profile,
    YappnLanguage: 'ja',
    CorvaneLanguage: 'ja',
  }));
  await page.reload();
  await page.getByRole('button', { name: '検索' }).waitFor();
  await page.getByRole('heading', { name: 'スタイルレーダー' }).waitFor();
  await page.getByRole('tab', { name: 'ホーム' }).waitFor();
  assert.equal(await page.getByText('SHOP NOW').count(), 0);
  await close();
});
