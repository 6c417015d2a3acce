/*
 * Visits the boutiques, the designers and the events as a user would, from a list to a single
 * entry and its products. Where a case needs special data, the server's answers are changed in
 * prepare, before the app asks for them. The tests close the first hint with "TAP HERE" before
 * they press anything else, and end by checking that the app has gathered no errors.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changeAnswer, createMember, openApp, PHONE, TABLET } from './openApp';

test('a member opens a boutique, writes to it, and keeps its refine bar in sight', async () => {
  const { page, findRequest, errors, close } = await openApp({
    member: await createMember(),
    path: '/boutiques',
  });
  await page.getByText('TAP HERE').click();
  await page.getByRole('button', { name: 'CORVANE OUTLET' }).click();
  const refineTerm = page.getByRole('button', { name: /^DESIGNERS/ });
  await refineTerm.waitFor();
  await page.getByRole('button', { name: 'MESSAGE' }).click();
  await page.getByRole('textbox').fill('Do you ship on Sundays?');
  await page.getByRole('button', { name: /^(SEND|SUBMIT)/ }).click();
  await page.getByText('MESSAGE SENT').waitFor();
  assert.match(findRequest('conversations')?.postData() ?? '', /801/);
  await page.getByRole('button', { name: 'Close' }).last().click();
  // The list is scrolled next, so the message has to be gone first.
  await page.getByText('MESSAGE SENT').waitFor({ state: 'hidden' });

  // The wheel acts on what lies under the pointer, so the pointer is moved over the list first.
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 1200);
  await page.getByRole('button', { name: 'Back to top' }).waitFor();
  // After 1200 pixels of scrolling the bar has to stand still near the top. Fractions are cut off,
  // so 41.6 passes as 41; a bar without a box counts as 0 and fails.
  assert.equal(Math.floor((await refineTerm.boundingBox())?.y ?? 0), 41);
  assert.deepEqual(errors, []);
  await close();
});

// The last value is how many links named Bassi are left after a search for "ss": none on the
// phone, one on the tablet.
for (const [device, size, bassis] of [
  ['phone', PHONE, 0],
  ['tablet', TABLET, 1],
] as const) {
  test(`a designer without products leads to the sale, and back, on a ${device}`, async () => {
    // Makes one group for each designer, named by the first letter: Bassi stands under B, Sasso
    // under S.
    const DesignerGroups = ['Bassi', 'Sasso'].map((Name) => ({
      Name: Name[0],
      Designers: [{ Name, Url: '/designers/valmorane' }],
    }));
    const { page, errors, close } = await openApp({
      size,
      path: '/designers',
      prepare: async (opened) => {
        await changeAnswer(opened, /designers\/all/, () => ({ DesignerGroups }));
        // Only the designer's own list is emptied; the sale is asked for by another path and keeps
        // its products.
        await changeAnswer(opened, /path=\/designers/, () => ({ Products: [] }));
      },
    });
    await page.getByText('TAP HERE').click();
    await page.getByRole('link', { name: 'Bassi' }).waitFor();
    await page.getByRole('button', { name: 'Search Designer' }).click();
    await page.getByRole('textbox').fill('ss');
    assert.equal(await page.getByRole('link', { name: 'Bassi' }).count(), bassis);

    await page.getByRole('link', { name: 'Sasso' }).click();
    await page.getByText('IT’S A MISMATCH!').waitFor();
    await page.getByText('SHOP SALE').click();
    await page.getByText(/^[\d,]+ Items$/).waitFor();
    // Names match by part unless exact is set, and "Back to top" would match too.
    await page.getByRole('button', { name: 'Back', exact: true }).last().click();
    await page.getByRole('link', { name: 'Sasso' }).waitFor();
    assert.deepEqual(errors, []);
    await close();
  });
}

test('an event that ends soon opens with its countdown and its products', async () => {
  const { page, errors, close } = await openApp({ path: '/events' });
  await page.getByText('TAP HERE').click();
  await page.getByText('ENDING SOON').click();
  await page.getByRole('link', { name: 'Steps Ahead' }).click();
  await page.getByText(/^\d+ Items$/).waitFor();
  await page
    .getByText(/^Ends in \d\d:/)
    .last()
    .waitFor();
  assert.deepEqual(errors, []);
  await close();
});
