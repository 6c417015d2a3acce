/*
 * Dresses a MessageBox as good news: the icon becomes its picture and the description its content,
 * while the ref, title, touchToClose and onClosed go through unchanged.
 */
import type { Ref } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { ActionBar, type BarAction } from '../buttons/ActionBar';
import type { AlertModal } from './AlertModal';
import { MessageBox } from './MessageBox';
import { SuccessModalStyleFactory } from './SuccessModalStyleFactory';

interface SuccessModalProps {
  ref: Ref<AlertModal>;
  icon: ImageSourcePropType;
  title: string;
  description: string;
  /**
   * Left out, it makes the footer undefined as well, so the box comes without an ActionBar.
   */
  action?: BarAction;
  touchToClose?: boolean;
  onClosed?: () => void;
}

/** Confirms what the shopper has just done, and stays until it is closed. */
export function SuccessModal({ icon, description, action, ...box }: SuccessModalProps) {
  const look = SuccessModalStyleFactory.getStyle(useWindowSize().width);
  return (
    <MessageBox {...box} picture={icon} look={look} footer={action && <ActionBar main={action} />}>
      {description}
    </MessageBox>
  );
}
