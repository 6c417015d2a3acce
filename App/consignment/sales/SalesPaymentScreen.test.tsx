/*
 * Checks the payout page from loading its options to confirming one. open() fakes the back office,
 * renders the page for a country and waits for the first answers; the tests then choose an option,
 * press the confirming button and look at the requests sent, the messages shown and the calls of
 * needRefreshDetail. Failures are covered both for the update and for the list of options.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { reply } from '../../core/testing/fakeServer';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createSellerStore, fakeBackOffice, pass, press } from '../seller.testing';
import { SalesPaymentScreen } from './SalesPaymentScreen';

beforeEach(() => jest.useFakeTimers());

/**
 * The first option has no description; the second brings a text that the page puts into its field
 * as a template.
 */
const OPTIONS = {
  payment_options: [
    { id: 15, name: 'Credits' },
    { id: 3, name: 'Bank', description: 'Account:' },
  ],
};

/**
 * The answers given by a test are spread last, so they replace the defaults of the same name. The
 * returned sent and needRefreshDetail let it check what left the page.
 */
async function open(answers: Record<string, object> = {}, country = 'SG') {
  const sent = fakeBackOffice({
    get_payment_options: OPTIONS,
    update_request: { return_code: 1 },
    ...answers,
  });
  const needRefreshDetail = jest.fn();
  renderScreen(
    SalesPaymentScreen,
    { name: 'salesPayment', salesRequestId: 101, currencyCode: 'SGD', needRefreshDetail },
    createSellerStore(country),
  );
  await pass();
  return { sent, needRefreshDetail };
}

test('a corrected number stays, the template has to be edited, and the detail hears of it at once', async () => {
  const { sent, needRefreshDetail } = await open({
    get_seller_latest_payment_details: { identification_number: 'OLD' },
  });
  await press('Credits');
  // The number is corrected under one option and must survive the change to another: NEW, not the
  // loaded OLD, is expected in the update.
  fireEvent.changeText(screen.getByDisplayValue('OLD'), 'NEW');
  await press('Cash');
  await press('SET PAYMENT METHOD');
  // The untouched template "Account:" counts as no information, so this first press is stopped
  // with a message.
  expect(screen.getByText('Please input your Payment Information')).toBeTruthy();

  fireEvent.changeText(screen.getByDisplayValue('Account:'), 'Account: 1');
  await press('SET PAYMENT METHOD');
  expect(sent('update_request')).toMatchObject([
    {
      payment_mode: 'Bank',
      payment_information: 'Account: 1',
      identification_number: 'NEW',
      city: null,
      new_selling_price: null,
      direct_selling_price: 0,
    },
  ]);
  expect(screen.getByText('PAYMENT CONFIRMED')).toBeTruthy();
  // Counted while the confirmation is still open, so the detail is told without waiting for the
  // seller to close it.
  expect(needRefreshDetail).toHaveBeenCalledTimes(1);
});

// An empty list means that no update may leave the page: SG stops without the number, whereas AU
// sends the credits with "-" as their information.
test.each([
  ['SG', []],
  ['AU', [{ payment_mode: 'Credits', payment_information: '-' }]],
])('credits without an identification number in %s', async (country, updates) => {
  const { sent } = await open({}, country);
  await press('Credits');
  await press('SET PAYMENT METHOD');
  expect(sent('update_request')).toMatchObject(updates);
});

// One failure is a refusal in the answer's body, which is shown in its own words; the other is a
// failed reply, which gets the general label.
test.each([
  [{ return_code: 0, error_msg: 'Paid already.' }, 'Paid already.'],
  [reply(500), LabelStore.getLabelWithKey('common-error500')],
])("a payout that wasn't taken says so", async (update_request, message) => {
  const { needRefreshDetail } = await open({ update_request }, 'AU');
  await press('Credits');
  await press('SET PAYMENT METHOD');
  expect(screen.getByText(message)).toBeTruthy();
  expect(needRefreshDetail).not.toHaveBeenCalled();
});

test('no options end the spinner with a message, and can be asked for again', async () => {
  // Each call takes the next answer: the first gets the empty list, the retry gets the real
  // options.
  const answers = [{ payment_options: [] }, OPTIONS];
  await open({ get_payment_options: () => answers.shift() });
  expect(screen.getByText(LabelStore.getLabelWithKey('common-error500'))).toBeTruthy();
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull();
  fireEvent.press(screen.getByLabelText('Close'));
  await pass(1000);
  await press('TRY AGAIN');
  expect(screen.getByText('Credits')).toBeTruthy();
});
