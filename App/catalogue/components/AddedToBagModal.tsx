/*
 * Fills a SuccessModal with the icon, labels and button for an article added to the bag. It holds
 * no state of its own.
 */
import type { RefObject } from 'react';
import { LabelStore } from '../../localisation/LabelStore';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { SuccessModal } from '../../ui/boxes/SuccessModal';

interface AddedToBagModalProps {
  /**
   * Goes straight to the modal, so the parent that owns the ref can address the modal itself.
   */
  modalRef: RefObject<AlertModal | null>;
  /**
   * Runs on the action button; where the bag opens is left to the parent.
   */
  onViewBag: () => void;
}

/** Tells that a favourite went into the bag, and leads there. Stays until it is closed. */
export function AddedToBagModal({ modalRef, onViewBag }: AddedToBagModalProps) {
  return (
    <SuccessModal
      ref={modalRef}
      icon={require('../../res/images/icon-added-to-bag.png')}
      title={LabelStore.getLabelWithKey('productDetailScreen-modalMessage-addedToBag')}
      description={LabelStore.getLabelWithKey('wishProductListingScreen-addToBag')}
      action={{
        text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-cartSuccessButtonText'),
        onPress: onViewBag,
      }}
      touchToClose
    />
  );
}
