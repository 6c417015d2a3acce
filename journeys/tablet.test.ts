/*
 * Drives the app at tablet size through two independent journeys: moving between listings by the
 * shared bar, and unfolding the description of an event. Each opens its own app, waits for what
 * the last step should bring before it goes on, and compares the collected errors with an empty
 * list before it closes.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changeAnswer, openApp, TABLET } from './openApp';

test('on tablets the listings share one bar, whose menu leads from one to the next', async () => {
  const { page, openTab, waitForRequest, errors, close } = await openApp({ size: TABLET });
  await openTab('Shop');
  await page.getByText('TAP HERE').click();
  const women = page.getByRole('link', { name: 'WOMEN', exact: true });
  await women.click();
  await waitForRequest('browse?path=/women&');
  await page.getByText(/^[\d,]+ Items$/).waitFor();
  assert.equal(await women.getAttribute('aria-current'), 'page');

  // The listing took the place of the first one, so there is no way back to it.
  assert.equal(await page.getByRole('button', { name: 'Back', exact: true }).count(), 0);
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await page.getByRole('tab', { name: 'Shop' }).waitFor({ state: 'hidden' });
  assert.deepEqual(errors, []);
  await close();
});

test("on tablets an event's long description can be unfolded", async () => {
  const { page, errors, close } = await openApp({
    size: TABLET,
    path: '/events',
    // The answer is changed before the page is used, so the length of the text doesn't depend on
    // the marketplace's data: 18 characters, 40 times over, make 720.
    prepare: (opened) =>
      changeAnswer<{ Events: object[] }>(opened, /events\?/, ({ Events }) => ({
        Events: Events.map((event) => ({ ...event, Description: 'Handbags to keep. '.repeat(40) })),
      })),
  });
  await page.getByText('TAP HERE').click();
  await page
    .getByRole('link', { name: /SHOP NOW/ })
    .first()
    .click();
  // With `disabled: false` the locator matches the button only once it is enabled.
  await page.getByRole('button', { name: 'See More', disabled: false }).click();
  await page.getByRole('button', { name: 'See Less' }).waitFor();
  assert.deepEqual(errors, []);
  await close();
});
