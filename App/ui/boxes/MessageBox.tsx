import type { ReactNode, Ref } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { CvnText } from '../text/CvnText';
import { AlertModal } from './AlertModal';
import { MessageBoxStyleFactory } from './MessageBoxStyleFactory';

interface MessageBoxLook {
  container?: ViewStyle;
  content?: ViewStyle;
  picture?: ImageStyle;
  title?: TextStyle;
}

interface MessageBoxProps {
  ref?: Ref<AlertModal>;
  isOpen?: boolean;
  picture: ImageSourcePropType;
  title: string;
  /** The text under the title. */
  children?: ReactNode;
  /** More than a text: it stands in the text's place, and the title is its heading. */
  body?: ReactNode;
  footer?: ReactNode;
  /** The box grows beyond it where a language needs more lines. */
  height?: number;
  /** Each entry takes the place of the usual one. */
  look?: MessageBoxLook;
  touchToClose?: boolean;
  onClosed?: () => void;
}

/** A picture, a title and a text, which stay until they are closed. */
export function MessageBox(props: MessageBoxProps) {
  const { ref, picture, title, children, body, footer, height, look, onClosed } = props;
  const { width } = useWindowSize();
  const table = { ...MessageBoxStyleFactory.getStyle(width, height), ...look };
  return (
    <AlertModal
      ref={ref}
      isOpen={props.isOpen}
      modalStyle={table.box}
      containerContentStyle={table.container}
      touchToClose={props.touchToClose ?? false}
      showCloseButton
      onClosed={onClosed}
      accessibilityLabel={title}
    >
      <View style={table.content}>
        <Image source={picture} style={table.picture} resizeMode="contain" />
        <CvnText style={table.title} role={body ? 'heading' : undefined}>
          {title}
        </CvnText>
        {body ?? <CvnText style={table.description}>{children}</CvnText>}
      </View>
      {footer}
    </AlertModal>
  );
}
