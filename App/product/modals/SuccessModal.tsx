import type { ComponentProps, Ref } from 'react';
import { Image, type ImageSourcePropType, useWindowDimensions, View } from 'react-native';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { CvnText } from '../../ui/text/CvnText';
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
export function SuccessModal({
  ref,
  icon,
  title,
  description,
  action,
  touchToClose = false,
  onClosed,
}: SuccessModalProps) {
  const table = SuccessModalStyleFactory.getStyle(useWindowDimensions().width);
  return (
    <AlertModal
      ref={ref}
      modalStyle={table.styles}
      containerContentStyle={table.content}
      touchToClose={touchToClose}
      showCloseButton
      onClosed={onClosed}
      accessibilityLabel={title}
    >
      <View style={table.message}>
        <Image source={icon} style={table.icon} resizeMode="contain" />
        <CvnText style={table.title}>{title}</CvnText>
        <CvnText style={table.description}>{description}</CvnText>
      </View>
      {action && <ActionBar confirm={action} />}
    </AlertModal>
  );
}
