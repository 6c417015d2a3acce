/*
 * Lays out a message inside an AlertModal and keeps no state of its own. The ref goes straight to
 * the modal, so the owner works with the modal's own methods.
 */
import type { ReactNode, Ref } from 'react';
import { Image, type ImageSourcePropType, useWindowDimensions, View } from 'react-native';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { CvnText } from '../../ui/text/CvnText';
import { MessageBoxStyleFactory } from './MessageBoxStyleFactory';

interface MessageBoxProps {
  picture: ImageSourcePropType;
  title: string;
  /** The text under the title. */
  children: ReactNode;
  /**
   * Stands beside the content view and not in it, so the content's style doesn't reach it.
   */
  footer?: ReactNode;
  height?: number;
  onClosed?: () => void;
  ref: Ref<AlertModal>;
}

/** A picture, a title and a text, which stay until they are closed. */
export function MessageBox({
  picture,
  title,
  children,
  footer,
  height,
  onClosed,
  ref,
}: MessageBoxProps) {
  // The hook redraws the box when the window changes, so a rotated device gets styles for its new
  // width.
  const table = MessageBoxStyleFactory.getStyle(useWindowDimensions().width, height);
  return (
    <AlertModal
      ref={ref}
      modalStyle={table.box}
      containerContentStyle={table.container}
      touchToClose={false}
      showCloseButton
      onClosed={onClosed}
      accessibilityLabel={title}
    >
      <View style={table.content}>
        <Image source={picture} style={table.picture} />
        <CvnText style={table.title}>{title}</CvnText>
        <CvnText style={table.description}>{children}</CvnText>
      </View>
      {footer}
    </AlertModal>
  );
}
