/*
 * Draws the confirm box, the success box, the problem box and the spinner from the state of one
 * `RedeemFlow`. Every button goes back to a method of the flow, whose next state redraws this.
 */
import { useSyncExternalStore } from 'react';
import { FullScreenSpinner } from '../../../ui/states/FullScreenSpinner';
import { getDetailLabel } from '../logic/giftCardTexts';
import type { RedeemFlow } from '../logic/RedeemFlow';
import { ProblemModal } from '../../../ui/boxes/ProblemModal';
import { GiftCardRedeemModal } from './GiftCardRedeemModal';

/** All that a redemption by code lays over its screen, the spinner included. */
export function RedeemModals({ flow }: { flow: RedeemFlow }) {
  // `getState` must return the same object until something changes, or React would render without
  // end; the flow replaces its state only in `update`.
  const state = useSyncExternalStore(flow.subscribe, flow.getState);
  // `step` has one value at a time, so at most one of the first two boxes is open. `toBeRedeemed`
  // outlives the confirming, since the second box names the value too.
  return (
    <>
      <GiftCardRedeemModal
        isOpen={state.step === 'confirming'}
        title={`${getDetailLabel('redeemModalTitle')} ${state.toBeRedeemed}`}
        desc={getDetailLabel('redeemModalDesc')}
        closeButtonOnClick={flow.cancel}
        redeemButtonOnClick={flow.confirm}
      />
      <GiftCardRedeemModal
        isOpen={state.step === 'redeemed'}
        title={getDetailLabel('redeemedTitle')}
        desc={`${state.toBeRedeemed} ${getDetailLabel('redeemedDesc')}`}
        closeButtonOnClick={flow.finish}
      />
      <ProblemModal message={state.errorApi} onClose={flow.clearError} />
      <FullScreenSpinner visible={state.isFetching} />
    </>
  );
}
