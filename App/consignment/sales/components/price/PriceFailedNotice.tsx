import type { Ref } from 'react';
import { LabelStore } from '../../../../localisation/LabelStore';
import { AlertModal } from '../../../../ui/boxes/AlertModal';

/** With a cross: under a notice's usual tick it would read as a success. */
export function PriceFailedNotice({ ref }: { ref: Ref<AlertModal> }) {
  return (
    <AlertModal
      ref={ref}
      img={require('../../../../res/images/icon-offer-submitted-fail.png')}
      text={LabelStore.getLabelWithKey('salesChangePriceScreen-alertTitleFailed')}
    />
  );
}
