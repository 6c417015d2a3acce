/*
 * Shows the shipping explanation in a CtaModal without picture or action button; onClosed is
 * handed over as its close handler, so the caller decides what closing does.
 */
import { LabelStore } from '../../../../localisation/LabelStore';
import { CtaModal } from '../../../../ui/boxes/CtaModal';
import type { OpenAndClose } from '../InfoModal';

export function ShippingHelpModal({ isOpen, onClosed }: OpenAndClose) {
  return (
    <CtaModal
      isOpen={isOpen}
      img={null}
      title={LabelStore.getLabelWithKey('cartScreen-shippingModal-title')}
      messages={LabelStore.getLabelWithKey('cartScreen-shippingModal-desc')}
      showCtaButton={false}
      onClosePress={onClosed}
    />
  );
}
