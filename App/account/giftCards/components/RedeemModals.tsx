import { useSyncExternalStore } from 'react';
import { LabelStore } from '../../../localisation/LabelStore';
import { FullScreenSpinner } from '../../../ui/states/FullScreenSpinner';
import type { RedeemFlow } from '../logic/RedeemFlow';
import { GiftCardErrorModal } from './GiftCardErrorModal';
import { GiftCardRedeemModal } from './GiftCardRedeemModal';

const getLabel = (name: string) => LabelStore.getLabelWithKey('giftCardDetailScreen-' + name);

/** All that a redemption by code lays over its screen, the spinner included. */
export function RedeemModals({ flow }: { flow: RedeemFlow }) {
  const state = useSyncExternalStore(flow.subscribe, flow.getState);
  return (
    <>
      <GiftCardRedeemModal
        isOpen={state.step === 'confirming'}
        title={`${getLabel('redeemModalTitle')} ${state.toBeRedeemed}`}
        desc={getLabel('redeemModalDesc')}
        closeButtonOnClick={flow.cancel}
        redeemButtonOnClick={flow.confirm}
      />
      <GiftCardRedeemModal
        isOpen={state.step === 'redeemed'}
        title={getLabel('redeemedTitle')}
        desc={`${state.toBeRedeemed} ${getLabel('redeemedDesc')}`}
        closeButtonOnClick={flow.finish}
      />
      <GiftCardErrorModal message={state.errorApi} onClose={flow.clearError} />
      <FullScreenSpinner visible={state.isFetching} />
    </>
  );
}
