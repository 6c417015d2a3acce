/*
 * Searches the app in a browser in two ways: by a typed suggestion, at phone and at tablet size,
 * and by a picture of one colour. Each test opens an app, works it through its labels, waits for a
 * request or a link as proof, then checks that no errors were gathered and closes the app.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import sharp from 'sharp';
import { giveCamera } from './fakeCamera';
import { createMember, openApp, PHONE, TABLET } from './openApp';
import { openRoute } from './openRoute';

for (const [device, size] of Object.entries({ phone: PHONE, tablet: TABLET })) {
  test(`a suggestion is filtered and one of its products opened on a ${device}`, async () => {
    const { page, getRequests, waitForRequest, errors, close } = await openApp({
      size,
      path: '/women',
    });
    await page.getByText('TAP HERE').click();
    await page.getByRole('button', { name: 'Search', exact: true }).last().click();
    await page.getByText('TOP DESIGNERS').waitFor();
    await page.getByRole('textbox').fill('bag');
    await page.getByRole('link', { name: 'Bags', exact: true }).click();
    await waitForRequest('path=/bags&');

    await page.getByRole('button', { name: /^DESIGNERS/ }).click();
    await page.getByRole('checkbox', { name: 'Valmorane' }).click();
    await page.getByRole('checkbox', { name: 'Ostrelle' }).click();
    await page.getByText('SHOW RESULTS').click();
    await page.getByText('2 Designers').waitFor();
    // The filter's own request is the last one to browse. The two designer ids may come in either
    // order, 401;403 or 403;401, and the `$` lets no further parameter follow them.
    assert.match(
      getRequests().findLast((request) => request.includes('browse')) ?? '',
      /path=\/bags&pageSize=24&pageNumber=1&f:Designer=(401;403|403;401)$/,
    );

    await page
      .getByRole('link', { name: /VALMORANE|OSTRELLE/ })
      .first()
      .click();
    await waitForRequest('/product/');
    assert.deepEqual(errors, []);
    await close();
  });
}

test('a picked photo finds pieces of its colour', async () => {
  // One flat red is drawn on the spot, so the links waited for below can be known to end in Red.
  const create = { width: 900, height: 600, channels: 3, background: '#a8232a' } as const;
  const buffer = await sharp({ create }).png().toBuffer();
  const { page, errors, close } = await openApp({
    member: await createMember(),
    prepare: (opened) => giveCamera(opened, 'data:image/png;base64,' + buffer.toString('base64')),
  });
  await openRoute(page, { name: 'cameraKit' });
  // The wait begins before the click, because a chooser that opened earlier than the wait would be
  // missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photo library' }).click();
  await (await chooser).setFiles({ name: 'red.png', mimeType: 'image/png', buffer });

  await page.getByRole('radio', { name: 'Shoes' }).click();
  await page
    .getByRole('link', { name: /(Pumps|Loafers|Sneakers|Sandals).* in Red/ })
    .first()
    .waitFor();
  assert.deepEqual(errors, []);
  await close();
});
