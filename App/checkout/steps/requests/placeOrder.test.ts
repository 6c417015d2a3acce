/*
 * Tests how placeOrder treats charges that were saved for earlier orders, before it posts a new
 * one. openWith saves the charges and creates the store, then pay runs placeOrder against a fake
 * server and gives back what was posted and which order's result is shown. The clock is fixed at
 * NOW, so the age of a charge depends on its chargedAt alone.
 */
import { Session } from '../../../core/api/Session';
import { LastPress } from '../../../core/common/LastPress';
import type { PendingCharge } from '../../../core/common/types/Checkout';
import { DeviceStore } from '../../../core/platform/DeviceStore';
import { keyValueStorage } from '../../../core/platform/keyValueStorage';
import { forgetMember } from '../../../core/store/forgetMember';
import { fakeServer, reply } from '../../../core/testing/fakeServer';
import { createShopperStore } from '../../shopper.testing';
import { DeliveryInstructions } from '../logic/DeliveryInstructions';
import { placeOrder } from './placeOrder';

const MINUTE = 60000;
const NOW = Date.UTC(2020, 0, 6);
const PAID = { OrderId: 9 };
/**
 * A server error settles nothing: the charge may or may not have been made.
 */
const NOBODY_KNOWS = reply(500);

/**
 * The bag holds the piece "v1", so a saved charge matters here only if its pieces include "v1".
 */
const checkout = { Boutiques: [{ Items: [{ VariantId: 'v1' }] }], Totals: { Total: 0 } };

type Shop = Awaited<ReturnType<typeof createShopperStore>>;

/**
 * By default a charge made a minute ago that covers the piece in the bag; `changes` replaces
 * single fields.
 */
const buildCharge = (changes: object = {}): PendingCharge => ({
  orderId: 9,
  intentId: 'pi_9',
  pieces: ['v1', 'v2'],
  chargedAt: NOW - MINUTE,
  ...changes,
});

/** CONFIRM & PAY for the piece "v1". `verdict` is the server's on the charges of earlier orders. */
async function pay({ dispatch }: Shop, verdict: unknown, isWanted = true) {
  // Lists the posts in order: the order's id for a question about an earlier charge, 'new' for a
  // new order.
  const posts: unknown[] = [];
  fakeServer({
    'GET sg/checkout': checkout,
    'GET sg/checkout/confirmation?orderId=9': { Status: 'PaymentTaken' },
    'GET sg/checkout/confirmation?orderId=10': { Status: 'PaymentTaken' },
    'POST sg/checkout': ({ body }: { body: { OrderId?: number | null } }) => {
      // The loose comparison takes a missing OrderId and a null one alike as a new order.
      const isNew = body.OrderId == null;
      posts.push(isNew ? 'new' : body.OrderId);
      // A verdict that is a function runs on each such post, so a test can change the answer or do
      // something while the question is under way.
      return isNew ? { OrderId: 10 } : typeof verdict === 'function' ? verdict() : verdict;
    },
  });
  const order = {
    checkout,
    choice: {},
    contact: {
      contactNumber: '81234567',
      phoneCountry: { isoCode: 'SG', telpCountry: '65' },
      identityNumber: '',
      emailAddress: '',
      isEmailLinked: true,
    },
    isIdentityRequired: false,
    instructions: new DeliveryInstructions(),
  };
  const listener = () => undefined;
  const listeners = {
    showNotProcessed: listener,
    showOrderFailure: listener,
    showChoiceFailure: listener,
  };
  const route = await dispatch(placeOrder(order, listeners, () => isWanted));
  // Undefined when placeOrder gives no route.
  return { posts, shown: route?.paymentResult?.orderId };
}

async function openWith(...charges: PendingCharge[]) {
  for (const charge of charges) {
    await DeviceStore.saveCharge('CV-1', charge);
  }
  return createShopperStore({ ExternalId: 'CV-1' });
}

// The storage outlives a single test, so the member's record is removed, and the clock is put back
// for tests that follow one that moved it.
beforeEach(async () => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  await keyValueStorage.removeItem('pending-charge-CV-1');
});

const refusal = reply(400, { Errors: [{ Code: 'CHK-1032', Message: 'No.' }] });
/**
 * The three outcomes: the earlier order 9 is shown and nothing new is posted; the charge is asked
 * about and the new order 10 follows; or the new order is posted without a question.
 */
const HELD_UP = { posts: [9], shown: 9 };
const ORDERED = { posts: [9, 'new'], shown: 10 };
const NOT_ASKED = { posts: ['new'], shown: 10 };

// The limit lies at exactly 60 minutes: at 59 an unsettled charge still holds the piece up, at 60
// it no longer does. A made charge and a needed sign-in hold it up at any age, as the rows with
// chargedAt 5 show.
test.each<[string, object, unknown, object]>([
  ['that was made', {}, PAID, HELD_UP],
  ['that was made long ago', { chargedAt: 5 }, PAID, HELD_UP],
  ['that was refused', {}, refusal, ORDERED],
  ['of which nobody knows yet', { chargedAt: NOW - 59 * MINUTE }, NOBODY_KNOWS, HELD_UP],
  ['of which nobody knows for an hour', { chargedAt: NOW - 60 * MINUTE }, NOBODY_KNOWS, ORDERED],
  ['for another piece', { pieces: ['v2'] }, PAID, NOT_ASKED],
  ['that needs a sign-in', {}, reply(401), { posts: [9], shown: undefined }],
  ['that long has needed one', { chargedAt: 5 }, reply(401), { posts: [9], shown: undefined }],
  ['without an order', { orderId: undefined }, PAID, NOT_ASKED],
  ['without an intent', { intentId: undefined }, PAID, NOT_ASKED],
])('after a charge %s', async (_name, charge, verdict, expected) => {
  expect(await pay(await openWith(buildCharge(charge)), verdict)).toEqual(expected);
});

test('nothing is ordered by itself once the member has signed in for a charge', async () => {
  const shop = await openWith(buildCharge());
  const asker = { askForSignIn: async () => true, noteFailure: jest.fn() };
  const desk = Session.setSignInDesk({ open: jest.fn(), findAsker: () => asker });
  LastPress.note();
  // If the charge were asked about once more, the refusal would release the piece and a new order
  // could follow. The expected list has one question and no 'new'.
  const verdicts = [reply(401), refusal];
  expect(await pay(shop, () => verdicts.shift())).toEqual({ posts: [9], shown: undefined });
  desk.remove();
});

test('nothing is ordered for a shopper who has gone back while a charge was asked about', async () => {
  const shop = await openWith(buildCharge());
  // The refusal would allow a new order, so only isWanted, which is false here, keeps it from
  // being posted.
  expect(await pay(shop, refusal, false)).toEqual({ posts: [9], shown: undefined });
});

test('a charge is still known after the next one', async () => {
  const shop = await openWith(buildCharge(), buildCharge({ orderId: 8, pieces: ['v2'] }));
  // Only order 9 is asked about, since order 8 is for "v2". The refusal then removes 9 from the
  // record, and 8 stays.
  expect(await pay(shop, NOBODY_KNOWS)).toEqual(HELD_UP);
  expect(await pay(shop, refusal)).toEqual(ORDERED);
  expect(await DeviceStore.loadCharges('CV-1')).toMatchObject([{ orderId: 8 }]);
});

// Neither record has a usable time: the first is a single object without chargedAt, the second
// lies in the future.
test.each<[string, unknown]>([
  ["an older version's record", { orderId: 9, intentId: 'pi_9' }],
  ['a clock that was put back', [buildCharge({ chargedAt: NOW + 1e9 })]],
])('%s holds a piece up for an hour too', async (_name, record) => {
  await keyValueStorage.setItem('pending-charge-CV-1', JSON.stringify(record));
  const shop = await openWith();
  expect(await pay(shop, NOBODY_KNOWS)).toEqual(HELD_UP);
  // The hour thus runs from the first attempt at NOW, not from the time in the record.
  jest.mocked(Date.now).mockReturnValue(NOW + 60 * MINUTE);
  expect(await pay(shop, NOBODY_KNOWS)).toEqual(ORDERED);
});

test('nothing is ordered for a member who has left while their charge was asked about', async () => {
  const shop = await openWith(buildCharge({ chargedAt: 5 }));
  // The member is forgotten after the question was sent but before its answer arrives. Although
  // the answer says that the charge was made, no result is shown.
  const leave = async () => {
    await Promise.resolve();
    shop.dispatch(forgetMember());
    return PAID;
  };
  expect(await pay(shop, leave)).toEqual({ posts: [9], shown: undefined });
});
