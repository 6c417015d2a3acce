/*
 * Renders the credit screen against faked answers to the history request and checks what the
 * member gets to read. Both tests go through open, which brings the screen into focus twice; the
 * single request counted in the first test shows that a second focus does not load again. A failed
 * load must not be mistaken for an empty balance.
 */
import { screen } from '@testing-library/react-native';
import { reply, unreadableReply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ANN, startAs } from '../account.testing';
import { CreditScreen } from './CreditScreen';

async function open(answer: unknown) {
  const { testStore, requests } = await startAs(ANN, { 'GET sg/credits/history': answer });
  const view = renderScreen(CreditScreen, { name: 'credit' }, testStore);
  await view.focus();
  await view.focus();
  return requests;
}

test('a link shows the credits once loaded, whatever is odd in them, and no gift card block', async () => {
  const requests = await open({
    TotalCredits: 420,
    PendingExpiry: 0,
    History: [
      { Type: 'earned', DisplayType: 'Earned', Points: 120, Expiry: '2027-03-05T12:00:00' },
      { Type: 'gifted', Points: 77, Description: {} },
      null,
    ],
    Expiring: 'none',
  });
  ['420', 'EARNED', '120', 'Expires: 5 Mar 2027'].forEach((text) => screen.getByText(text));
  // The 77 stays hidden because "gifted" is neither earned nor a loss, and a PendingExpiry of 0 is
  // read as empty, which drops the line about expiring soon.
  expect(screen.queryByText(/77|expiring soon|HAVE AN E-GIFT CARD/)).toBeNull();
  expect(requests).toHaveLength(1);
});

test.each([reply(503), unreadableReply])('a failed load claims no balance', async (answer) => {
  await open(answer);
  expect(screen.queryByText(/AVAILABLE CREDITS|NO CREDITS YET/)).toBeNull();
});
