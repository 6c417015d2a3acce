/*
 * Plays one shopper's whole visit against the started app, from the first page over links, sign-in
 * and bag to the paid order, and then checks what was reported on the way. The screen steps wait
 * for their texts and controls through the see helpers, so their order is the order of the visit.
 * The reports gather in the background and are compared in one go at the end, which makes the
 * steps above them part of the expectation: an extra purchase step would show up in the list.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { createMember } from './createMember';
import { press, see, seeButton, seeLabel, seeText, startApp } from './startApp';
import { watchReports } from './watchReports';

test('a shopper starts the app, follows links, signs in and buys; each step is reported', async () => {
  // Begins before the app starts, so that reports sent during the start are caught as well.
  const getReports = watchReports();
  const { openLink, pressBack } = startApp();
  await seeText(/The New Season/i);

  await press(seeLabel('Shop'));
  await seeText('6,000 Items');

  openLink('vovedevara://sg/women');
  await seeText('WOMEN');
  // The linked page must open within the Home tab, although the shopper was in Shop before.
  await see(() => screen.queryAllByRole('tab', { name: 'Home', selected: true }));
  await seeText(/^[\d,]+ Items$/);

  if (Platform.OS === 'android') {
    expect(await pressBack()).toBe(true);
  } else {
    await press(seeLabel('Back'));
  }
  await seeText(/The New Season/i);

  const member = await createMember();
  openLink('vovedevara://sg/account/credits');
  fireEvent.changeText(await seeLabel('Email'), member.email);
  fireEvent.changeText(await seeLabel('Password'), member.password);
  await press(seeButton('SIGN IN'));
  await seeText('AVAILABLE CREDITS');

  openLink('vovedevara://sg/loafers-1200196');
  await press(see(() => screen.queryAllByRole('radio', { name: 'EU 41' })));
  await press(seeButton('ADD TO BAG'));
  await seeLabel('Increase quantity');
  // The first press only brings up the quantity control; this one adds the piece. The list below
  // therefore expects a single addToCart, with quantity 1.
  await press(seeButton('ADD TO BAG'));
  await press(seeButton('VIEW SHOPPING BAG'));
  // Waits for the cart's page view before going on, so that it is reported ahead of the checkout.
  await see(() => getReports(/\/cart$/));

  await press(seeButton(/^CHECKOUT/));
  await seeText('SHIPPING DETAILS');
  await press(seeButton('NEXT'));
  await press(see(() => screen.queryAllByRole('radio', { name: /1111/ })));
  await press(seeButton('NEXT'));
  await press(see(() => screen.queryAllByRole('checkbox', { name: /^I have read/ })));
  await press(seeButton('CONFIRM & PAY'));
  // The feedback box lies over the result.
  await see(() =>
    screen.queryAllByText('THANK YOU FOR YOUR ORDER', { includeHiddenElements: true }),
  );

  // Each step once and in its order, with the piece, the money and the order that it was about.
  const purchase = await see(() => getReports(/^ecommerce_purchase$/));
  // Picks the purchase steps by name, in any case of letters. Page views of the shop and of the
  // women's list match none of these words and stay out.
  const funnel = getReports(
    /signIn|login|^product$|_item|content_view|cart|checkout|payment|purchase/i,
  );
  const id = 1200196;
  const sku = `CV-838-${id}`;
  const piece = { items: [{ item_id: id, item_brand: 'Saint Ombrel' }], currency: 'SGD' };
  const bag = { items: [{ item_id: id, quantity: 1 }], currency: 'SGD', cart_productSkus: sku };
  const lines = { af_content_id: [id], af_quantity: [1], af_currency: 'SGD' };
  // Taken from the purchase report itself, so that the thank-you page and af_purchase must name
  // the same order.
  const orderId = purchase.values.transaction_id;
  // Arrays must match in length and order, so a missing or repeated report fails, while further
  // properties within the values are let through.
  expect(funnel.map(({ name, values }) => [name, values])).toMatchObject([
    ['signIn', { user_signInMethod: 'email' }],
    ['af_login', { af_login_method: 'email' }],
    ['product', { product_id: id, product_price: 900 }],
    ['view_item', piece],
    ['af_content_view', { af_content_id: id, af_price: 900 }],
    ['addToCart', { product_id: id, product_quantity: 1 }],
    ['add_to_cart', bag],
    ['af_add_to_cart', { af_content_id: id, af_price: 900, af_quantity: 1 }],
    ['/sg/cart', { list_product_sku: sku }],
    ['/sg/checkout', { list_product_sku: sku }],
    ['begin_checkout', { ...bag, checkout_step: 1 }],
    ['af_initiated_checkout', lines],
    ['/sg/checkout/payment_info', { list_product_sku: sku }],
    ['begin_checkout', { ...bag, checkout_step: 2 }],
    ['/sg/checkout/review', { list_product_sku: sku }],
    ['begin_checkout', { ...bag, checkout_step: 3 }],
    ['af_add_payment_info', lines],
    ['/sg/checkout/thankyou', { order_id: orderId, order_value: 900, list_product_sku: sku }],
    ['af_purchase', { ...lines, af_order_id: orderId, af_revenue: 900 }],
    ['ecommerce_purchase', { ...bag, transaction_id: expect.stringMatching(/^CV/), value: 900 }],
  ]);
  expect(purchase.values.order_checkoutDuration).toBeGreaterThan(0);
});
