/*
 * Runs `RedeemFlow` against a fake server and checks its state and the requests it sent. The tests
 * cover the whole way to a redeemed card, refused codes, the path a code is put into, and refused
 * redemptions.
 */
import { createTestStore } from '../../../core/testing/createTestStore';
import { fakeServer, reply } from '../../../core/testing/fakeServer';
import { LabelStore } from '../../../localisation/LabelStore';
import { RedeemFlow } from './RedeemFlow';

const CODE = 'ABCDE-FGHIJ-KLMNO';
const WORTH_100 = { RedemptionValue: { Currency: 'MYR', Amount: 100 } };
const NOPE = reply(400, { Errors: [{ Message: 'Nope' }] });
const HINT = LabelStore.getLabelWithKey('giftCardToolTipModal-content');
const INVALID = LabelStore.getLabelWithKey('productDetailScreen-giftCard-codeInvalid');

/**
 * Types a code and checks it. The flow comes back at "confirming" if the card has a value,
 * otherwise at "typing" with a message.
 */
async function check(code: string, onRedeemed?: () => void) {
  const flow = new RedeemFlow({
    dispatch: createTestStore().dispatch,
    onRedeemed,
  });
  flow.changeCode(code);
  await flow.check();
  return flow;
}

test('a card is redeemed once, however often the finger comes', async () => {
  const requests = fakeServer({
    ['GET sg/vouchers/' + CODE]: WORTH_100,
    'POST sg/vouchers/redeem': {},
  });
  const onRedeemed = jest.fn();
  // Typed without dashes: the 15 letters must reach the server as three groups of five, as in
  // `CODE`.
  const flow = await check('ABCDEFGHIJKLMNO', onRedeemed);
  expect(flow.getState()).toMatchObject({ step: 'confirming', toBeRedeemed: 'MYR 100' });

  // The first two presses overlap; the third comes when the step is already "redeemed" and returns
  // at once.
  await Promise.all([flow.confirm(), flow.confirm()]);
  await flow.confirm();
  // The lookup has no body, so this list means one lookup and a single redemption.
  expect(requests.map(({ body }) => body)).toEqual([undefined, { Code: CODE }]);
  expect(onRedeemed).not.toHaveBeenCalled();

  flow.finish();
  // The second call finds the step back at "typing" and does nothing.
  flow.finish();
  expect(onRedeemed).toHaveBeenCalledTimes(1);
  expect(flow.getState()).toMatchObject({ step: 'typing', giftCode: '' });
});

// The short code gets the hint although the server says "Nope". An amount of 0 or a missing value
// fails the test for more than 0, and so counts as a refusal without a reason.
test.each([
  ['a short code', 'ABCDE', NOPE, HINT],
  ['a refusal with a reason', CODE, NOPE, 'Nope'],
  ['a refusal without one', CODE, reply(404, { Errors: 'none' }), INVALID],
  ['a card worth nothing', CODE, { RedemptionValue: { Currency: 'SGD', Amount: 0 } }, INVALID],
  ['an answer without a value', CODE, {}, INVALID],
])('%s is explained', async (_name, code, answer, errorApi) => {
  fakeServer({ ['GET sg/vouchers/' + code]: answer });
  expect((await check(code)).getState()).toMatchObject({
    step: 'typing',
    isFetching: false,
    errorApi,
  });
});

// In the last case the slash and the question mark are escaped, so the code stays a single segment
// of the path.
test.each([
  ['', []],
  ['..', []],
  ['../a?', ['sg/vouchers/..%2Fa%3F']],
])('the code "%s" asks for nothing but a voucher', async (code, paths) => {
  const requests = fakeServer({});
  await check(code);
  expect(requests.map(({ path }) => path)).toEqual(paths);
});

// A bare 500 leaves `errorApi` empty, while a 500 with a message shows it. In all cases the step
// returns to "typing" and the code stays in the field.
test.each([
  [NOPE, 'Nope'],
  [reply(409), LabelStore.getLabelWithKey('common-error500')],
  [reply(502), LabelStore.getLabelWithKey('common-error500')],
  [reply(500), ''],
  [reply(500, { Errors: [{ Message: 'Back at noon' }] }), 'Back at noon'],
])('a refused redemption never passes for done', async (answer, errorApi) => {
  fakeServer({ ['GET sg/vouchers/' + CODE]: WORTH_100, 'POST sg/vouchers/redeem': answer });
  const flow = await check(CODE);
  await flow.confirm();
  expect(flow.getState()).toMatchObject({ step: 'typing', giftCode: CODE, errorApi });
});
