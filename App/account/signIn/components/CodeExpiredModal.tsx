import type { Ref } from 'react';
import { LabelStore } from '../../../localisation/LabelStore';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { CtaModal } from '../../../ui/boxes/CtaModal';

interface CodeExpiredModalProps extends Pick<SceneProps, 'navigator'> {
  ref: Ref<CtaModal>;
  /** How many routes lie above the one where a new code can be asked for. */
  stepsBack: number;
}

/** The one-time code has run out before the registration was finished. */
export function CodeExpiredModal({ ref, navigator, stepsBack }: CodeExpiredModalProps) {
  const startOver = () => {
    const routes = navigator.getCurrentRoutes();
    navigator.popToRoute(routes.at(-1 - stepsBack) ?? routes[0]);
  };
  return (
    <CtaModal
      ref={ref}
      img={require('../../../res/images/link.png')}
      showCloseButton={false}
      showGoldCtaButton
      buttonText={LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain')}
      onCtaPress={startOver}
    />
  );
}
