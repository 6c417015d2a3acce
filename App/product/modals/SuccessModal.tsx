/*
 * Fits MessageBox out as a confirmation with a picture, a title, a text and, if an action is
 * given, a button below. The remaining props, the ref among them, are passed on untouched.
 */
import type { ComponentProps, Ref } from 'react';
import { type ImageSourcePropType, useWindowDimensions } from 'react-native';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { MessageBox } from '../../ui/boxes/MessageBox';
import { ActionBar } from './ActionBar';
import { SuccessModalStyleFactory } from './SuccessModalStyleFactory';

interface SuccessModalProps {
  ref: Ref<AlertModal>;
  icon: ImageSourcePropType;
  title: string;
  description: string;
  action?: ComponentProps<typeof ActionBar>['confirm'];
  touchToClose?: boolean;
  onClosed?: () => void;
}

/** Confirms what the shopper has just done, and stays until it is closed. */
export function SuccessModal({ icon, description, action, ...box }: SuccessModalProps) {
  // The hook renders the modal again when the window's width changes, so the look follows a
  // rotation.
  const look = SuccessModalStyleFactory.getStyle(useWindowDimensions().width);
  return (
    <MessageBox
      {...box}
      picture={icon}
      look={look}
      footer={action && <ActionBar confirm={action} />}
    >
      {description}
    </MessageBox>
  );
}
