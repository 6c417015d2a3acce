/*
 * Wraps an alert box with a picture and a localised text that closes after 2500 ms; the caller
 * holds the box through modalRef.
 */
import type { RefObject } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { AlertModal } from '../../ui/boxes/AlertModal';

const SHOWN_MS = 2500;

interface ListNoticeProps {
  modalRef: RefObject<AlertModal | null>;
  icon: ImageSourcePropType;
  /**
   * Each value is the end of a label key: 'AddedToBag' reads
   * 'productListScreen-wishModal-AddedToBag'.
   */
  label: 'AddedToWishlist' | 'RemovedFromWishlist' | 'AddedToBag';
}

/** Tells what a product cell's action did, and closes itself. */
export function ListNotice({ modalRef, icon, label }: ListNoticeProps) {
  return (
    <AlertModal
      ref={modalRef}
      img={icon}
      text={LabelStore.getLabelWithKey('productListScreen-wishModal-' + label)}
      autoCloseDuration={SHOWN_MS}
    />
  );
}
