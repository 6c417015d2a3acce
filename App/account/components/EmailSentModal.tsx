/*
 * Fills an AccountDialog with the message that an email is on its way, with the address in bold.
 * The button only closes the box through the ref; what comes next is up to the owner's `onClosed`,
 * which is handed on to the dialog.
 */
import type { RefObject } from 'react';
import { labelsOf } from '../../localisation/LabelStore';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { CvnText } from '../../ui/text/CvnText';
import { AccountDialog } from './AccountDialog';
import { AccountStyleFactory } from './AccountStyleFactory';

interface EmailSentModalProps {
  /**
   * Has to be an object ref, not a callback: the button reads `current` when it is pressed.
   */
  ref: RefObject<AlertModal | null>;
  address: string;
  onClosed: () => void;
}

const getLabel = labelsOf('loginScreen-');

/** Tells where the link that verifies an address has gone. */
export function EmailSentModal({ ref, address, onClosed }: EmailSentModalProps) {
  const { dialog } = AccountStyleFactory.getStyle();
  return (
    <AccountDialog
      ref={ref}
      height={351}
      title={getLabel('emailSent')}
      buttonText={getLabel('ok')}
      onButtonPress={() => ref.current?.close()}
      onClosed={onClosed}
    >
      <CvnText style={dialog.text}>{getLabel('sentToEmail')}</CvnText>
      <CvnText style={dialog.strong}>{address}</CvnText>
      <CvnText style={dialog.quiet}>{getLabel('checkYourInbox')}</CvnText>
    </AccountDialog>
  );
}
