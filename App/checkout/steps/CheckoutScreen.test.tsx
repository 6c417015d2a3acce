/*
 * Draws the connected checkout screen on a phone layout against a fake server, and checks what a
 * shopper sees, which requests leave and which routes are opened. `open` does the common part: it
 * loads a checkout into the store, draws the step that the route asks for and gives it the focus.
 * The tests then press, or change the server's answers and load again, to see how the page follows
 * the store. Several of them hold answers back or give them in a fixed order, so the order of the
 * requests matters there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { LayoutAnimation } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { GridLayout } from '../../core/common/GridLayout';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { reloadCheckout } from '../requests/reloadCheckout';
import { CvnEffect } from '../../ui/layout/CvnEffect';
import { createShopperStore, isShown, press, refuse } from '../shopper.testing';
import { CheckoutScreen } from './CheckoutScreen';
import type { CheckoutParameters } from './parameters';

/**
 * One valid address serves for shipping and billing, so the shipping step passes, while the saved
 * card ran out in March 2020 and is refused. Without Boutiques this doesn't count as an emptied
 * bag; an empty list of them does.
 */
const CHECKOUT = {
  ItemCount: 1,
  Totals: { Total: 100 },
  SavedAddresses: [{ ShippingAddress: true, BillingAddress: true, IsAddressValid: true }],
  SavedCards: [{ Id: 'pm_1', IsSelected: true, ExpiryMonth: '3', ExpiryYear: '2020' }],
};

// On a tablet all steps share one page, and `currentStep` would no longer decide what is drawn.
beforeAll(() => jest.replaceProperty(GridLayout, 'isTablet', false));

/**
 * `answers` is spread last and may therefore replace the checkout itself. The first entry of
 * `requests` is the load made here, before the screen is drawn.
 */
async function open(route: CheckoutParameters, changes: object = {}, answers: object = {}) {
  const testStore = await createShopperStore();
  const requests = fakeServer({ 'GET sg/checkout': { ...CHECKOUT, ...changes }, ...answers });
  await testStore.dispatch(CheckoutActions.ActionCreator.fetchCheckout());
  const view = renderScreen(CheckoutScreen, { name: 'checkout', ...route }, testStore);
  await view.focus();
  return { ...view, requests, testStore };
}

// With gift cards there is no shipping step, so index 1 is already the review. The one focus has
// to send both events, in this order.
it('reviews gift cards on the second step, and reports it as both', async () => {
  const send = jest.spyOn(AnalyticsManager, 'send');
  await open({ currentStep: 1, isVoucher: true });
  expect(['CONFIRM & PAY', 'SHIPPING DETAILS'].map(isShown)).toEqual([true, false]);
  expect(send.mock.calls.map(([event]) => event)).toEqual([
    ANALYTICS_EVENTS.PAYMENT_INFO,
    ANALYTICS_EVENTS.REVIEW_ORDER,
  ]);
});

it('stays on shipping until the e-mail address is linked', async () => {
  const answers = { 'POST sg/profile/linkemail': refuse('Taken.') };
  const { getRoutes } = await open({ currentStep: 0 }, { EmailAddressRequired: true }, answers);
  fireEvent.changeText(screen.getByLabelText('Email Address'), 'a@b.example');
  await press('SAVE');
  expect(isShown('Taken.')).toBe(true);
  await press('NEXT');
  expect(isShown('Please save your email address.')).toBe(true);
  // No route was added to those the screen was opened with, so NEXT didn't lead on.
  expect(getRoutes()).toHaveLength(2);
});

it('says what is missing only until it is there', async () => {
  const address = { 'GET sg/checkout': () => CHECKOUT };
  const { testStore } = await open({ currentStep: 0 }, { SavedAddresses: [] });
  await press('NEXT');
  expect(isShown('Please select an address.')).toBe(true);
  // From here the server has the address. The message has to go with the new answer alone, without
  // another press on NEXT.
  fakeServer(address);
  await act(() => testStore.dispatch(CheckoutActions.ActionCreator.fetchCheckout()));
  expect(['Please select an address.', 'NEXT'].map(isShown)).toEqual([false, true]);

  await open({ currentStep: 2 });
  await press('CONFIRM & PAY');
  const request = /^Please agree to our Returns/;
  expect(isShown(request)).toBe(true);
  await press(/Returns & Refunds/, 'checkbox');
  expect(isShown(request)).toBe(false);
});

it('springs open where another way of paying is chosen', async () => {
  await open({ currentStep: 1 });
  const animate = jest.spyOn(LayoutAnimation, 'configureNext');
  await press(/••••/, 'radio');
  expect(animate.mock.calls).toEqual([[CvnEffect.bounce]]);
});

it('refuses an expired card, and removes it with its own processor', async () => {
  const { requests } = await open({ currentStep: 1 }, {}, { 'DELETE sg/checkout/card': {} });
  await press(/••••/, 'radio');
  await press('NEXT');
  expect(isShown('This card has expired.')).toBe(true);
  await press('Remove Card');
  await press('OK');
  // Leaves out the load made by `open`. The checkout is asked for again after the removal, and the
  // provider is named although the saved card itself carries none.
  expect(requests.slice(1)).toMatchObject([
    { method: 'DELETE', body: { CardId: 'pm_1', PaymentProvider: 'Stripe' } },
    { method: 'GET' },
  ]);
});

describe('the total that is shown is the one that the server holds', () => {
  const { fetchCheckout } = CheckoutActions.ActionCreator;
  const dearer = { ...CHECKOUT, Totals: { Total: 900 } };

  // The late answer is either the old total of 100 or a failure; neither may displace the 900 that
  // a newer request has already brought.
  it.each([CHECKOUT, reply(502)])('when an earlier load ends late (%#)', async (late) => {
    const { testStore } = await open({ currentStep: 0 });
    let answerLate = () => {};
    // The first request takes the promise and the second the dearer checkout. `answerLate` is
    // replaced as soon as the promise is built, so it can be called once the second load is done.
    const answers = [new Promise((resolve) => (answerLate = () => resolve(late))), dearer];
    fakeServer({ 'GET sg/checkout': () => answers.shift() });
    await act(async () => {
      const overtaken = testStore.dispatch(fetchCheckout());
      await testStore.dispatch(fetchCheckout());
      answerLate();
      await overtaken;
    });
    expect(['SGD 900', 'SGD 100'].map(isShown)).toEqual([true, false]);
  });

  it('when an empty answer has to be asked for again', async () => {
    // In order: the load made by `open`, the one that the review starts when it gets the focus,
    // and the one after TRY AGAIN.
    const answers = [CHECKOUT, {}, dearer];
    await open({ currentStep: 2 }, {}, { 'GET sg/checkout': () => answers.shift() });
    expect(['CONFIRM & PAY', 'BACK TO CART'].map(isShown)).toEqual([false, true]);
    await press('Close');
    await press('TRY AGAIN');
    expect(isShown('SGD 900')).toBe(true);
  });
});

it('shows the empty bag once its pieces were bought elsewhere', async () => {
  const { testStore } = await open({ currentStep: 2 }, { Boutiques: [{ Items: [{}] }] });
  expect(isShown('CONFIRM & PAY')).toBe(true);
  // The list of boutiques is now there but empty, which turns the review into the empty bag
  // instead of a load failure.
  fakeServer({ 'GET sg/checkout': { Boutiques: [], Totals: { Total: 0 } } });
  await act(() => testStore.dispatch(reloadCheckout()));
  expect(['CONFIRM & PAY', 'START SHOPPING'].map(isShown)).toEqual([false, true]);
});

it('takes no step while an address that was chosen is still being set', async () => {
  // This promise never settles, so the address stays on its way for the whole test.
  const answers = { 'PUT sg/checkout/shippingaddress': () => new Promise(() => undefined) };
  const { testStore, getRoutes } = await open({ currentStep: 0 }, {}, answers);
  // Looked up beforehand, as the spinner that covers the page may keep a search by role from
  // finding it.
  const next = screen.getByRole('button', { name: 'NEXT' });
  // The dispatch is not awaited, because act would then wait for an answer that never comes.
  await act(
    async () => void testStore.dispatch(CheckoutActions.ActionCreator.setShippingAddress(2)),
  );
  await act(async () => fireEvent.press(next));
  expect(getRoutes()).toHaveLength(2);
});

it('draws a checkout whose lists and texts are none', async () => {
  const group = {
    Type: 'Online',
    Name: {},
    Enabled: true,
    PaymentMethods: [null, { Icons: 1, Name: {} }],
  };
  await open(
    { currentStep: 1 },
    { Boutiques: 'x', SavedCards: {}, SavedAddresses: null, PaymentGroups: [null, group] },
  );
  // getByRole fails on none and on several, so the broken entries must leave exactly one radio
  // button.
  await act(async () => fireEvent.press(screen.getByRole('radio')));
  expect(isShown('Add a new address')).toBe(true);
});
