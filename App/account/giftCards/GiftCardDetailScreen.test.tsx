/*
 * Runs the gift card screen against a faked server through redeeming, refusal, leaving early and a
 * failed load. Answers that have to differ between loads are taken from an array with shift, so
 * the order and number of requests matter: one load too many would find the array empty. The texts
 * are checked as the member reads them, the currency of the card included.
 */
import { screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ANN, pause, press, refuse, startAs } from '../account.testing';
import { GiftCardDetailScreen } from './GiftCardDetailScreen';

const CARD = { Id: 1, Code: 'AAAAA', RedemptionValue: { Currency: 'MYR', Amount: 100 } };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [{}, 'MYR 100 credit has been added to your account.'],
  [refuse('VOU-1', 'Used up'), 'Used up'],
])('a card is redeemed in its own currency, and then loaded anew', async (answer, outcome) => {
  // The first load takes "Pending" and the one after closing the box takes "Redeemed". The
  // disabled button at the end therefore proves that the cards were fetched again, after a refusal
  // as well as after a success.
  const statuses = ['Pending', 'Redeemed'];
  const { testStore, getBodies } = await startAs(ANN, {
    'GET sg/orders/7/vouchers/8': () => ({ GiftVouchers: [{ ...CARD, Status: statuses.shift() }] }),
    'POST sg/vouchers/redeem': answer,
  });
  const route = { orderId: 7, item: { Id: 8 }, listAmount: 100, orderDate: '2021-03-05T12:00:00' };
  await renderScreen(GiftCardDetailScreen, { name: 'giftCardDetail', ...route }, testStore).focus();
  // The order date of 5 March 2021 puts the expiry one year later.
  screen.getByText('Expiry date: 5 March 2022');

  await press('REDEEM');
  screen.getByText('REDEEM MYR 100');
  await press('CONFIRM');
  await pause();
  screen.getByText(outcome);
  expect(getBodies('vouchers/redeem')).toEqual([{ Code: 'AAAAA' }]);

  await press('Close');
  await pause();
  expect(screen.getByRole('button', { name: 'REDEEM' })).toBeDisabled();
});

test('a member who has gone back hears all the same that the card was refused', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  // Does nothing until the redeem request is made, which swaps in the resolver of its promise. The
  // test can then answer at a moment of its choosing, here after the member has left.
  let end = (_answer: unknown) => {};
  const { testStore } = await startAs(ANN, {
    'GET sg/orders/7/vouchers/8': { GiftVouchers: [{ ...CARD, Status: 'Pending' }] },
    'POST sg/vouchers/redeem': () => new Promise((resolve) => (end = resolve)),
  });
  const route = { name: 'giftCardDetail', orderId: 7, item: { Id: 8 } } as const;
  const { focus, navigator } = renderScreen(GiftCardDetailScreen, route, testStore);
  await focus();
  await press('REDEEM');
  await press('CONFIRM');
  navigator.back();
  end(refuse('VOU-1', 'Used up'));
  await pause();
  // The message is the second argument of Alert.alert. Comparing the whole list also makes sure
  // that the refusal is told once.
  expect(alert.mock.calls.map(([, message]) => message)).toEqual(['Used up']);
});

test('an answer without a list of cards is a failure, and can be asked for again', async () => {
  // The first answer has content but no GiftVouchers, which must lead to the failure view and not
  // to an empty page; the second is what the retry gets.
  const answers = [{ Message: 'Maintenance' }, { GiftVouchers: [CARD] }];
  const { testStore } = await startAs(ANN, { 'GET sg/orders/7/vouchers/8': () => answers.shift() });
  const route = { orderId: 7, item: { Id: 8 } };
  await renderScreen(GiftCardDetailScreen, { name: 'giftCardDetail', ...route }, testStore).focus();
  await press('TRY AGAIN');
  screen.getByText('AAAAA');
});
