import { getUntoldText } from '../../../ui/boxes/failureMessages';
import { tellOverAnyScreen } from '../../logic/tellOverAnyScreen';
import type { OrderListeners } from '../requests/placeOrder';

/**
 * `getBoxes` gives none once the step is left. Whoever went back in mid-order must still learn that
 * it failed; a choice that wasn't saved is simply sent again with the next press.
 */
export function buildOrderListeners(getBoxes: () => OrderListeners | null): OrderListeners {
  return {
    showNotProcessed: (message) => (getBoxes()?.showNotProcessed ?? tellOverAnyScreen)(message),
    showOrderFailure(failure) {
      const boxes = getBoxes();
      return boxes ? boxes.showOrderFailure(failure) : tellOverAnyScreen(getUntoldText(failure));
    },
    showChoiceFailure: (failure) => getBoxes()?.showChoiceFailure(failure),
  };
}
