/*
 * Brings a member's pages into a state that is worth keeping: a form filled in, a list loaded, a
 * payment one press from its end. Most entries push their page with `openRoute` and go on with the
 * steps that other journeys use. The route goes to the navigator of the page in front, so the
 * caller must have signed in and opened the entry's tab first.
 */
import type { Page } from 'playwright-core';
import { checkGiftCode } from './accountSteps';
import { getMoves } from './checkoutSteps';
import * as consignment from './consignmentSteps';
import { openRoute } from './openRoute';
import * as orders from './orderSteps';
import * as sell from './sellSteps';
import { buildSteps, findText } from './steps';

/**
 * The pages that a member can leave open, by tab: each with something of theirs, or with a request
 * that only waits for its last press. Pages of one tab lie on each other, and stay as they were left.
 */
export const MEMBER_PAGES: Record<string, Record<string, (page: Page) => Promise<unknown>>> = {
  Shop: {
    // Waiting for an entry shows that the member's own notifications have arrived, not just the
    // empty page.
    inbox: async (page) => {
      await openRoute(page, { name: 'notificationList', isOpenDirectly: true });
      await findText(page, /shipped today/).waitFor();
    },
    'contact form': async (page) => {
      await openRoute(page, { name: 'productDetail', productId: '1200209' });
      await buildSteps(page).press('MESSAGE');
      await page.getByPlaceholder('Type your message').fill('Clara asks');
    },
    // START is awaited but not pressed, so the game stands ready and has not begun.
    game: async (page) => {
      await openRoute(page, { name: 'gameHome', info: { id: 'speeddeals' } });
      await buildSteps(page).press('Play Now');
      await buildSteps(page).getButton('START').waitFor();
    },
    'typed card': async (page) => {
      // Goes to the cart within the Shop tab, so this needs a piece in the bag. The number is
      // typed and nothing is sent: `reviewAndPay` is left out here.
      const { press, toPayment, choose, typeCard } = getMoves(page);
      await openRoute(page, { name: 'cart' });
      await press(/^CHECKOUT/);
      await toPayment();
      await choose('Credit or debit card');
      await typeCard('4111 1111 1111 1111');
    },
  },
  Bag: {
    // Opens no route, because the tab's own page is the bag, which must hold a piece. It stops
    // inside the payment frame, with the last button showing.
    payment: async (page) => {
      const { press, toPayment, choose, reviewAndPay, frame } = getMoves(page);
      await press(/^CHECKOUT/);
      await toPayment();
      await choose('PayPal');
      await reviewAndPay();
      await frame.getByText('Pay now').waitFor();
    },
  },
  Sell: {
    'sell back': async (page) => {
      await openRoute(page, { name: 'sellBack' });
      await sell.fillForm(page);
    },
    'payout details': async (page) => {
      await openRoute(page, { name: 'salesList' });
      await consignment.choosePayout(page);
    },
    'white glove': async (page) => {
      await openRoute(page, { name: 'whiteGloveForm' });
      await page.getByLabel('Description of Items').fill('A bag of Clara');
    },
  },
  Me: {
    // The step gives the button that would send the return. It is left unpressed, and the list of
    // orders stays beneath.
    return: async (page) => {
      await openRoute(page, { name: 'orderListing' });
      await orders.fillInSendIn(page);
    },
    // The new name is typed and not saved, so it exists in the open form alone.
    profile: async (page) => {
      await openRoute(page, { name: 'profileDetail' });
      await buildSteps(page).fill('First Name', 'Clara Jane');
    },
    // Nothing is typed here; the address on the page is the member's own data.
    addresses: async (page) => {
      await openRoute(page, { name: 'addressBook', isSelectingView: false });
      await findText(page, /Nassim/).waitFor();
    },
    'gift card': async (page) => {
      await openRoute(page, { name: 'profile' });
      await checkGiftCode(page);
    },
  },
};
