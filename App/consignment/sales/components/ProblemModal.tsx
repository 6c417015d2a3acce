import { CtaModal } from '../../../ui/boxes/CtaModal';

/** Open while there is a message: a refusal of the back office, in its own words. */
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
