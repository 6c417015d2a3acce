import type { SceneProps } from '../../../shell/screen/SceneProps';
import { getUntoldText } from '../../../ui/boxes/failureMessages';
import type { OrderListeners } from '../requests/placeOrder';

/**
 * Whoever went back in mid-order must still learn that it failed; a choice that wasn't saved is
 * simply sent again with the next press.
 */
export function buildOrderListeners(
  { tell, hasLeft }: SceneProps['ownRoute'],
  getBoxes: () => OrderListeners | null,
): OrderListeners {
  return {
    showNotProcessed: (message) => tell(message, () => getBoxes()?.showNotProcessed(message)),
    showOrderFailure: (failure) =>
      tell(getUntoldText(failure), () => getBoxes()?.showOrderFailure(failure)),
    showChoiceFailure: (failure) =>
      hasLeft() ? undefined : getBoxes()?.showChoiceFailure(failure),
  };
}
