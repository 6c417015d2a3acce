import { CtaModal } from '../../../ui/boxes/CtaModal';

/** Open for as long as its owner holds a message. */
export function GiftCardErrorModal({ message, onClose }: { message: string; onClose: () => void }) {
  return (
    <CtaModal
      isOpen={message !== ''}
      messages={message}
      showCtaButton={false}
      onClosePress={onClose}
    />
  );
}
