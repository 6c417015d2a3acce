/*
 * Drives the product pages in a browser: the gallery by mouse and by keyboard, sizes, gift card
 * values, the size guide and the sheet that adds to the bag. The first test comes to its piece
 * through the shop, while the others open their page by its path. Where the bag matters, the
 * member starts with an empty basket, so that quantities and button names are known beforehand.
 * What the page shows is checked together with the body of the request that it sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import type { Product } from '../App/core/common/types/Product';
import { answerWith, callApi, changeAnswer, createMember, openApp, TABLET } from './openApp';
import { APP } from './ports';

/** Loafers in a sale event, in six sizes; there are four pairs in EU 41. */
const LOAFERS = 1200196;

/**
 * Takes the last match in document order, as a name such as ADD TO BAG can occur on the page and
 * again on what opens over it.
 */
const getButton = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last();

/**
 * Drags sideways at a fixed height of 300, so the picture has to cover that height. The eight
 * steps give the page moves in between, as a finger or a hand would, instead of one jump.
 */
async function drag(page: Page, fromX: number, toX: number) {
  await page.mouse.move(fromX, 300);
  await page.mouse.down();
  await page.mouse.move(toX, 300, { steps: 8 });
  await page.mouse.up();
  // A click that follows at once counts as the drag's own.
  await page.waitForTimeout(300);
}

test('from the shop to a piece, its pictures, a size and the bag', async () => {
  const { page, openTab, findRequest, errors, close } = await openApp({
    member: await createMember({ basket: [] }),
    // Cuts the browse list down to one product and gives it the loafers' id, so that the click
    // below leads to a piece whose sizes and pictures are known, whatever the shop lists first.
    prepare: (opened) =>
      changeAnswer<{ Products: Product[] }>(opened, /browse\?/, (list) => ({
        Products: [{ ...list.Products[0], Id: LOAFERS, Title: 'Loafers' }],
      })),
  });
  await openTab('Shop');
  await page.getByText('TAP HERE').click();
  await page.getByText('Loafers', { exact: true }).click();

  // Sharp also on a monitor whose pixels are as large as points.
  const photograph = getButton(page, 'Picture 1 / 3').locator('img').first();
  // Waits for the decoding first, because naturalWidth is 0 until the image has loaded.
  const [width, drawnWidth] = await photograph.evaluate((image: HTMLImageElement) =>
    image.decode().then(() => [image.naturalWidth, image.clientWidth]),
  );
  assert.ok(width >= drawnWidth);

  // The pictures are a ring: before the first comes the last.
  await getButton(page, 'Picture 1 / 3').hover();
  // Pulling to the right by 270 asks for the picture before, which from 1 is 3. The opposite drag
  // in the gallery goes from 3 on to 1.
  await drag(page, 60, 330);
  await getButton(page, 'Picture 3 / 3').click();
  await page.getByText('3 / 3').waitFor();
  await drag(page, 330, 60);
  await page.getByText('1 / 3').waitFor();

  // Zoomed, a drag moves the picture; only the next one turns the page.
  const picture = page.getByRole('img', { name: 'Picture 1', exact: true });
  await picture.dblclick();
  // Waits for the picture to have grown, or the next drag could begin while it is not yet zoomed
  // and turn the page.
  await page.waitForFunction(
    (image) => image!.getBoundingClientRect().width > 779,
    await picture.elementHandle(),
  );
  await drag(page, 300, 150);
  assert.ok(await page.getByText('1 / 3').isVisible());
  await drag(page, 330, 60);
  await page.getByText('2 / 3').waitFor();
  await getButton(page, 'Back').click();

  await page.getByRole('radio', { name: 'EU 41' }).click();
  await getButton(page, 'ADD TO BAG').click();
  await getButton(page, 'Increase quantity').click();
  await getButton(page, 'ADD TO BAG').click();
  await page.getByText('ADDED TO BAG').waitFor();
  // The sale event's id is split off because only its presence matters here; the rest must match
  // exactly, with variant 1200196 * 10 + 1 = 12001961.
  const { EventId, ...line } = findRequest('basket')!.postDataJSON();
  assert.deepEqual(line, { ProductId: LOAFERS, VariantId: LOAFERS * 10 + 1, Quantity: 2 });
  assert.ok(EventId);
  await getButton(page, 'VIEW SHOPPING BAG').click();
  await page.getByRole('tab', { name: /^Bag/, selected: true }).getByText('2').waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test("on a tablet, an e-gift card's value goes into the bag and is updated there", async () => {
  const member = await createMember({ basket: [] });
  const { page, findRequest, close } = await openApp({ member, size: TABLET, path: '/giftcard' });
  await page.getByRole('radio', { name: 'SGD 500' }).click();
  await getButton(page, 'ADD TO BAG').click();
  await page.getByText('PRICE: SGD 500').waitFor();
  await getButton(page, 'ADD TO BAG').click();
  await getButton(page, 'Close').click();
  // A gift card belongs to no sale event, so EventId is sent as null, unlike the loafers' above.
  assert.deepEqual(findRequest('basket')?.postDataJSON(), {
    ProductId: 990003,
    VariantId: 9900012,
    Quantity: 1,
    EventId: null,
  });

  // A reloaded page finds its value in the bag.
  await page.goto(APP + '/giftcard');
  await page.getByRole('radio', { name: 'SGD 500' }).click();
  // The button's name depends on the bag: the value was added before the reload, so UPDATE stands
  // where ADD TO BAG stood.
  await getButton(page, 'UPDATE').click();
  await page.getByText('is already in your bag.').waitFor();
  await getButton(page, 'Increase quantity').click();
  await getButton(page, 'UPDATE').click();
  await page.getByText('BAG UPDATED').waitFor();
  // The slash picks the request to a single line of the bag, not the one that added it. Its body
  // holds the new total of 2, not the difference.
  assert.deepEqual(findRequest('basket/')?.postDataJSON(), { VariantId: 9900012, Quantity: 2 });
  await close();
});

test('a size guide that fails says so, and can be asked for again', async () => {
  const { page, close } = await openApp({
    path: `/productId/${LOAFERS}`,
    // Only the first request for the chart gets this answer; the one after TRY AGAIN goes through
    // to the server. The status is 200, so the page can't tell the failure by the status alone.
    prepare: (opened) => opened.route(/SIZE_CHART/, answerWith(200), { times: 1 }),
  });
  await page.getByText('Size Guide').click();
  await getButton(page, 'TRY AGAIN').click();
  await page.getByText("WOMEN'S CLOTHING SIZE CHART").waitFor();
  await page.getByRole('tab', { name: 'MEN', exact: true }).click();
  await page.getByText("MEN'S SHIRT SIZE CHART").waitFor();
  await close();
});

test('pictures, the gallery and a link inside a sentence work by keyboard', async () => {
  const { page, close } = await openApp({ path: '/productId/1200209' });
  // The arrow turns to picture 2 on the page, and Enter opens the gallery there. The next arrow,
  // pressed in the gallery, leads to 3.
  await getButton(page, 'Picture 1 / 3').press('ArrowRight');
  await page.keyboard.press('Enter');
  await page.getByRole('group', { name: 'Picture 2 / 3' }).press('ArrowRight');
  await page.getByText('3 / 3').waitFor();
  await getButton(page, 'Back').press('Enter');
  await page.getByText('3 / 3').waitFor({ state: 'detached' });
  await page.getByRole('link', { name: /Read More/ }).press('Enter');
  await page.getByRole('heading', { name: /FAQ/i }).waitFor();
  await close();
});

test('a phone held sideways shows the whole piece, and the buttons of a sheet too high for it', async () => {
  const member = await createMember({ basket: [] });
  // Three sizes in the bag give the sheet three lines of "already in your bag", which makes it too
  // high for a window of 390.
  for (const VariantId of [12001960, 12001961, 12001963]) {
    await callApi(member, 'POST', 'basket', { ProductId: LOAFERS, VariantId });
  }
  const size = { width: 844, height: 390 };
  const { page, errors, close } = await openApp({ member, size, path: '/productId/' + LOAFERS });
  // Looks at the height only. A button at 350 that is 44 high ends at 394, beyond 390, and fails;
  // an element without a box fails too.
  const isInWindow = async (target: Locator) => {
    const box = await target.boundingBox();
    return box !== null && box.y >= 0 && box.y + box.height <= size.height;
  };
  const picture = getButton(page, 'Picture 1 / 3');
  await picture.waitFor();
  assert.ok(await isInWindow(picture));

  await page.getByRole('button', { name: /^(ADD TO BAG|UPDATE)$/ }).click();
  const sheet = page.getByRole('dialog');
  await sheet
    .getByText(/already in your bag/)
    .nth(2)
    .waitFor();
  // Gives the sheet time to come to rest, since a box measured on its way would be wrong.
  await page.waitForTimeout(400);
  assert.ok(await isInWindow(sheet.getByRole('button', { name: 'CANCEL' })));
  await sheet.getByRole('radio', { name: 'EU 41' }).click();
  await sheet.getByLabel('Increase quantity').click();

  const refusal = { Errors: [{ Code: 'Held', Message: 'Another shopper holds the last pair.' }] };
  // Set up only now, because the bag had to be filled and read by real answers before.
  await page.route(/\/basket/, answerWith(400, refusal));
  const message = sheet.getByText(refusal.Errors[0].Message);
  // The second round scrolls back to the top and gets the same refusal again. It must be brought
  // into view once more, even though its text hasn't changed.
  for (const attempt of ['first', 'second']) {
    await sheet
      .getByText(/already in your bag/)
      .first()
      .scrollIntoViewIfNeeded();
    await sheet.getByRole('button', { name: /^(ADD TO BAG|UPDATE)$/ }).click();
    await message.waitFor();
    await page.waitForTimeout(600);
    const [told, foot] = await Promise.all([
      message.boundingBox(),
      sheet.getByRole('button', { name: 'CANCEL' }).boundingBox(),
    ]);
    // The message has to end where CANCEL begins or above it: one at 250 that is 40 high ends at
    // 290 and passes with CANCEL at 300.
    assert.ok(told!.y + told!.height <= foot!.y, `the ${attempt} refusal is in view`);
  }
  assert.deepEqual(errors, []);
  await close();
});
