/*
 * Checks, for four pairs of shipment type and country, which steps buildNextSteps returns for a
 * submitted request and in what order.
 */
import { buildNextSteps } from './buildNextSteps';

const step = (text: RegExp, more = {}) => ({ text: expect.stringMatching(text), ...more });
const PAYOUT = step(/process your payout/);

test.each([
  ['send_shipping_kit', 'id', [step(/sell ID #101,102$/), step(/^Send in to\nThe Depot$/)]],
  ['send_in', 'hk', [step(/Member Relations Officer/), PAYOUT]],
  ['pick_up', 'au', [step(/collection details/, { card: { hasContactNumber: false } }), PAYOUT]],
  [
    'drop_off',
    'hk',
    [
      step(/Print out AWB/, { isImportant: true }),
      step(/collection details/, { card: { hasContactNumber: true } }),
      PAYOUT,
    ],
  ],
])('%s in %s', (Type, country, steps) => {
  // The whole list is compared, so a missing, extra or reordered step fails the case.
  expect(buildNextSteps({ Type, Address: 'The Depot' }, country, ['101', '102'])).toEqual(steps);
});
