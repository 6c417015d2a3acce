/*
 * Checks that a press commits only to the terms on the page. `press` loads a checkout into a fresh
 * store, changes the server's answers, and then runs `asShown` with the total as the only term.
 * The tests look at its outcome, at whether the commitment ran, and at the record the store holds
 * in the end.
 */
import { Session } from '../api/Session';
import { LastPress } from '../common/LastPress';
import type { Checkout } from '../common/types/Checkout';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply } from '../testing/fakeServer';
import { areSameTerms, areTermsChanged, asShown } from './asShown';
import { CheckoutActions } from './CheckoutActions';

const { fetchCheckout } = CheckoutActions.ActionCreator;
const SHOWN = { Totals: { Total: 4200 } };
const DEARER = { Totals: { Total: 4700 } };

/** The page has loaded what it shows, and then the server's answers are `answers`, one after another. */
async function press(
  answers: unknown[],
  commit: () => Promise<unknown>,
  notePress = LastPress.note,
) {
  // One store serves both loads, so a second answer replaces what the page shows.
  const { dispatch, getState } = createTestStore();
  fakeServer({ 'GET sg/checkout': SHOWN });
  const shown = await dispatch(fetchCheckout());
  const pages: unknown[] = [];
  fakeServer({
    'GET sg/checkout': () => {
      // Notes what the store holds at the moment of each request, so the length of `pages` also
      // tells how often the checkout was asked for.
      pages.push(getState().checkout.data);
      return answers.shift();
    },
  });
  notePress();
  const readTerms = ({ Totals }: Checkout) => Totals?.Total;
  // A failure becomes the outcome, so that tests can compare it like a result.
  const outcome = await dispatch(
    asShown({ shown, load: fetchCheckout(), readTerms }, commit),
  ).catch((failure: unknown) => failure);
  // After a refusal with a reason `asShown` loads again without waiting for it; this turn of the
  // event loop lets that load reach the store.
  await new Promise(setImmediate);
  return { outcome, pages, after: getState().checkout.data };
}

it('binds nobody to other terms than the page shows, and shows those', async () => {
  const commit = jest.fn(async () => 'done');
  const { outcome, after } = await press([DEARER], commit);
  expect(areTermsChanged(outcome as object)).toBe(true);
  expect([commit.mock.calls.length, after]).toEqual([0, expect.objectContaining(DEARER)]);
  // The total is still 4200 and `ItemCount` is no term, so the press counts.
  expect((await press([{ ...SHOWN, ItemCount: 7 }], commit)).outcome).toBe('done');
});

it.each([
  [4700, '4700.00', true],
  ['4700.50', 4700.5, true],
  ['Clara Tan', 'Clara  Tan ', true],
  [4700, '4700.01', false],
  [4700, '470', false],
  [123, '0123', false],
  ['123', '0123', false],
  ['#10.1', '#10.10', false],
  ['10.1', '10.10', false],
  ['12 3', '123', false],
  [0, undefined, false],
  [[1], [1, undefined], false],
  [{ a: 1 }, { b: 1 }, false],
])('takes %j and %j for the same terms: %s', (some, others, expected) => {
  // Terms must compare alike in either order and also inside a list.
  expect([areSameTerms(some, others), areSameTerms([others], [some])]).toEqual([
    expected,
    expected,
  ]);
});

it('commits to nothing once a sign-in has overtaken it, and the page follows', async () => {
  const signIn = async () => {
    Session.begin();
    Session.identify(true);
    return true;
  };
  const asker = { askForSignIn: signIn, noteFailure: jest.fn() };
  const desk = Session.setSignInDesk({ open: jest.fn(), findAsker: () => asker });
  const commit = jest.fn();
  // The press was on a page of somebody else's, of which the app hears nothing.
  const { outcome, after } = await press([reply(401), SHOWN], commit, LastPress.forget);
  desk.remove();
  // The answer after the sign-in has the same total, so it is the new session that stops the
  // commitment, not the terms.
  expect(outcome).toEqual({ status: 401, isSignInOffered: true });
  expect([commit.mock.calls, after]).toEqual([[], expect.objectContaining(SHOWN)]);
});

it('commits to nothing that could not be loaded, and the page stands', async () => {
  const commit = jest.fn();
  const { outcome, pages, after } = await press([reply(502)], commit);
  const standing = expect.objectContaining(SHOWN);
  // One entry in `pages` means one request: a failed load is not tried again.
  expect([outcome, pages, after]).toEqual([{ status: 502 }, [standing], standing]);
  expect(commit).not.toHaveBeenCalled();
});

it.each([
  [{ status: 400, Errors: [{ Code: 'X', Message: 'No.' }] }, DEARER],
  [new TypeError('Network request failed'), SHOWN],
])('follows a refusal that gives its reason (%#)', async (failure, expected) => {
  // The refusal with `Errors` brings a second load and so 4700; the network error brings none, and
  // 4200 stays.
  const { outcome, after } = await press([SHOWN, DEARER], () => Promise.reject(failure));
  expect([outcome, after]).toEqual([failure, expect.objectContaining(expected)]);
});
