export interface ModalHandle {
  open: () => void;
  close: () => void;
}

export type ModalKey =
  | 'contactModal'
  | 'privateRequestModal'
  | 'cartSuccessModal'
  | 'offerSuccessModal'
  | 'contactSuccessModal'
  | 'privateRequestSuccessModal'
  | 'productConditionModal'
  | 'ippModal'
  | 'vipAccessOnlyModal'
  | 'giftCardHelpModal'
  | 'updateWishModal';

/**
 * Lets any part of a product page open one of its modals by key. Each page has a registry of its
 * own: several pages are alive at once, and none must open another one's boxes.
 */
export class ModalRegistry {
  private handles = new Map<ModalKey, ModalHandle | null>();

  /** A modal that is removed reports null, which frees its slot. */
  setModalRefs(key: ModalKey, handle: ModalHandle | null): void {
    this.handles.set(key, handle);
  }

  getModalRef(key: ModalKey): ModalHandle | undefined {
    return this.handles.get(key) ?? undefined;
  }

  /** The `ref` of the modal with this key. */
  register = (key: ModalKey) => (handle: ModalHandle | null) => this.setModalRefs(key, handle);

  open = (key: ModalKey) => this.getModalRef(key)?.open();

  close = (key: ModalKey) => this.getModalRef(key)?.close();
}
