/*
 * Runs the listener for failed orders with the shopper still there and then gone, and compares
 * what reaches the boxes with what reaches `tellOverAnyScreen`.
 */
import type { ApiError } from '../../../core/common/types/ApiError';
import { asShown } from '../../../core/store/asShown';
import { createTestStore } from '../../../core/testing/createTestStore';
import { buildFailure } from '../../../ui/boxes/failureMessages';
import { tellOverAnyScreen } from '../../../ui/boxes/tellOverAnyScreen';
import { buildOrderListeners } from './buildOrderListeners';

jest.mock('../../../ui/boxes/tellOverAnyScreen');

test('whoever has gone back hears of a refused order, and of no terms to confirm again', async () => {
  const agreement = { shown: 1, load: async () => 2, readTerms: (total: number) => total };
  // The loaded terms, 2, differ from the 1 that was shown, so the dispatch fails and `catch` turns
  // that failure into the value under test.
  const changed: ApiError = await createTestStore()
    .dispatch(asShown(agreement, async () => ({})))
    .catch((failure: ApiError) => failure);
  const refusal = buildFailure(['Not today.']);
  const boxes = {
    showOrderFailure: jest.fn(),
    showNotProcessed: jest.fn(),
    showChoiceFailure: jest.fn(),
  };
  for (const hasLeft of [false, true]) {
    const { showOrderFailure } = buildOrderListeners(
      { hasLeft: () => hasLeft } as never,
      () => boxes,
    );
    [changed, refusal].forEach(showOrderFailure);
  }
  // Both failures reach the boxes once, from the round in which nobody had left; the other round
  // adds only the refusal.
  expect(boxes.showOrderFailure.mock.calls).toEqual([[changed], [refusal]]);
  expect(jest.mocked(tellOverAnyScreen).mock.calls).toEqual([[refusal]]);
});
