/*
 * These browser journeys follow favourites into the bag and sold pieces to their product pages. A
 * journey that changes a wishlist makes its own member, so nothing it leaves behind can sway
 * another. The page is worked by role, label and text, and the outcome is then checked on the
 * server with callApi or in the requests that the page sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { WishlistItem } from '../App/core/common/types/Wishlist';
import { fillBag } from './bagSteps';
import { callApi, changeAnswer, createMember, openApp } from './openApp';
import { tapTwice } from './pages';

test('a favourite gets its size and goes to the bag', async () => {
  // A first member with the default favourites serves only to look up a product saved without a
  // size, and the last of its sizes in stock. The member under test then starts with that product
  // alone, so UPDATE and ADD TO BAG need no picking among several favourites.
  const demo = await callApi<WishlistItem[]>(await createMember(), 'GET', 'wishlist/items');
  const shoes = demo.find(({ VariantId }) => !VariantId);
  const size = shoes?.Variants?.findLast(({ InStock }) => InStock);
  const member = await createMember({
    wishlist: [{ productId: Number(shoes?.Id), variantId: null }],
  });
  const { page, findRequest, errors, close } = await openApp({ member, path: '/account/wishlist' });

  await page.getByRole('radio', { name: size?.Description, exact: true }).click();
  await page.getByRole('button', { name: 'UPDATE' }).click();
  await page.getByRole('button', { name: 'ADD TO BAG' }).click({ delay: 250 });
  const added = page.getByText('VIEW SHOPPING BAG');
  await added.waitFor();
  assert.equal(findRequest('/basket')?.postDataJSON().VariantId, size?.VariantId);
  assert.deepEqual(await callApi(member, 'GET', 'wishlist/items'), []);
  await added.click();
  await page.getByRole('link', { name: shoes?.Title }).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('the keyboard fills a heart and empties it again', async () => {
  const member = await createMember({ wishlist: [] });
  const { page, close } = await openApp({ member, path: '/bags' });
  await page.getByLabel('Add to favourites').first().press('Enter');
  const filled = page.getByLabel('Remove from favourites');
  // Waits for the heart to be idle again, so that the second Enter doesn't meet a change still
  // under way. That Enter goes to whatever has the focus, so the heart must keep it while its
  // label changes.
  await filled.and(page.locator('[aria-busy=false]')).waitFor();
  await page.keyboard.press('Enter');
  await filled.waitFor({ state: 'detached' });
  assert.deepEqual(await callApi(member, 'GET', 'wishlist/items'), []);
  await close();
});

test("the bag's strip moves a favourite into the bag", async () => {
  const member = await createMember();
  await fillBag(member);
  const { page, getRequests, errors, close } = await openApp({ member, path: '/account/wishlist' });
  await page.getByText('8 Items').waitFor();
  await page.getByRole('tab', { name: /^Bag/i }).click();
  await tapTwice(page.getByText('MOVE TO BAG').first());
  await page.getByText('ADDED TO BAG').waitFor();
  const changes = getRequests().filter((sent) => /^(POST|DELETE) .*(basket|wishlist)/.test(sent));
  // The anchors allow one POST and then one DELETE, despite the two taps. A second POST, or the
  // favourite removed before the bag has it, breaks the match.
  assert.match(changes.join(), /^POST sg\/basket,DELETE sg\/wishlist\/item\/\d+$/);
  assert.deepEqual(errors, []);
  await close();
});

test("a banner leads to the sold pieces, and a piece's address to the product's page", async () => {
  // The page must ask for product 1200011, the number that ends this address.
  const Products = [
    { Title: 'Acme Tote', ProductUrl: 'https://shop.example/sg/acme-tote-1200011' },
  ];
  const { page, waitForRequest, errors, close } = await openApp({
    prepare: async (opened) => {
      await changeAnswer(opened, /recentlysoldproducts/, () => ({ Products }));
      await changeAnswer(opened, /CVN_HOME_PAGE/, (content) => ({
        ...content,
        HeroBanners: [{ Title: 'Sold', LinkText: 'SEE WHAT SOLD', MobileLink: '/recently-sold' }],
      }));
    },
  });
  await page.getByText('SEE WHAT SOLD').click();
  await page.getByText('HAVE SOMETHING SIMILAR?').waitFor();
  await page.getByRole('link', { name: 'Acme Tote' }).last().click();
  await waitForRequest('/product/1200011');
  assert.deepEqual(errors, []);
  await close();
});
