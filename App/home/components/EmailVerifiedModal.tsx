import { labelsOf } from '../../localisation/LabelStore';
import { MessageBox } from '../../ui/boxes/MessageBox';

const VERIFIED = require('../../res/images/offer-submitted.png');
const FAILED = require('../../res/images/icon-sad-shopping-bag.png');

interface EmailVerifiedModalProps {
  isOpen: boolean;
  /** What the server says when the link didn't verify the address. */
  error: string;
  onClosed: () => void;
}

const getLabel = labelsOf('homeScreen-');

/** Tells how the link of a verification e-mail ended. */
export function EmailVerifiedModal({ isOpen, error, onClosed }: EmailVerifiedModalProps) {
  return (
    <MessageBox
      isOpen={isOpen}
      picture={error ? FAILED : VERIFIED}
      title={getLabel(error ? 'emailVerificationFailed' : 'emailVerifiedTitle')}
      onClosed={onClosed}
    >
      {error || getLabel('emailVerifiedDescription')}
    </MessageBox>
  );
}
