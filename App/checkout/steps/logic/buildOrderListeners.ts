import { areTermsChanged } from '../../../core/store/asShown';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { buildFailure } from '../../../ui/boxes/failureMessages';
import { tellOverAnyScreen } from '../../../ui/boxes/tellOverAnyScreen';
import type { OrderListeners } from '../requests/placeOrder';

/**
 * How an order ends is more than the answer to one request, so here it is told by hand to whoever
 * went back in the middle of it.
 */
export function buildOrderListeners(
  { hasLeft }: SceneProps['ownRoute'],
  getBoxes: () => OrderListeners | null,
): OrderListeners {
  return {
    showNotProcessed: (message) =>
      hasLeft()
        ? tellOverAnyScreen(buildFailure([message]))
        : getBoxes()?.showNotProcessed(message),
    showOrderFailure: (failure) => {
      if (!hasLeft()) {
        getBoxes()?.showOrderFailure(failure);
      } else if (!areTermsChanged(failure)) {
        // Whoever went back before there was an order has nothing to confirm again.
        tellOverAnyScreen(failure);
      }
    },
    showChoiceFailure: (failure) => getBoxes()?.showChoiceFailure(failure),
  };
}
