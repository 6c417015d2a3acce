import { CtaModal } from './CtaModal';

/** A problem with nothing to do about it: open for as long as its owner holds a message. */
export function ProblemModal({ message, onClose }: { message: string; onClose: () => void }) {
  return (
    <CtaModal
      isOpen={message !== ''}
      messages={message}
      showCtaButton={false}
      onClosePress={onClose}
    />
  );
}
