import { Component, createRef, type ReactNode } from 'react';
import {
  Image,
  Platform,
  Pressable,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { AlertModalStyleFactory } from './AlertModalStyleFactory';
import { CloseButton } from '../buttons/CloseButton';
import { CvnText } from '../text/CvnText';
import { ModalBox, type ModalAnimationType } from './ModalBox';

const SUCCESS_TICK = require('../../res/images/offer-submitted.png');

export interface AlertModalProps {
  /** One bold line under the icon; without it the box holds the children. */
  text?: string;
  img?: ImageSourcePropType;
  children?: ReactNode;
  /** A tap on the content or beside the box closes it. */
  touchToClose?: boolean;
  showCloseButton?: boolean;
  closeBtnStyle?: StyleProp<ViewStyle>;
  containerContentStyle?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  /** Milliseconds from the end of the opening; below 0 the box stays. Notices take 2500. */
  autoCloseDuration?: number;
  animationDuration?: number;
  modalAnimationType?: ModalAnimationType;
  swipeToClose?: boolean;
  isOpen?: boolean;
  onClosed?: () => void;
  /** Names a dialog whose content is the children. */
  accessibilityLabel?: string;
}

/** A small box for notices and short dialogs. */
export class AlertModal extends Component<AlertModalProps> {
  private box = createRef<ModalBox>();

  open = () => this.box.current?.open();
  close = () => this.box.current?.close();

  private renderContent(table: ReturnType<typeof AlertModalStyleFactory.getStyle>) {
    const { text, img = SUCCESS_TICK, children } = this.props;
    if (!text) {
      return children;
    }
    return (
      <>
        <Image source={img} style={table.image.styles} resizeMode="contain" />
        <CvnText style={table.text.styles}>{text}</CvnText>
      </>
    );
  }

  /** A notice grows with its text, which may take more lines in another language. */
  private getBoxStyle(size: ViewStyle): StyleProp<ViewStyle> {
    const { text, touchToClose = true, modalStyle } = this.props;
    const style = StyleSheet.flatten([size, { borderRadius: touchToClose ? 10 : 0 }, modalStyle]);
    return text ? { ...style, height: undefined, minHeight: style.height } : style;
  }

  override render() {
    const {
      text,
      touchToClose = true,
      showCloseButton,
      closeBtnStyle,
      containerContentStyle,
      autoCloseDuration = -1,
      animationDuration = 225,
      modalAnimationType = Platform.OS === 'ios' ? 'FADE' : 'DEFAULT',
      swipeToClose = true,
      isOpen,
      onClosed,
      accessibilityLabel = text,
    } = this.props;
    const table = AlertModalStyleFactory.getStyle();
    const { styles, withCloseBtn, noneCloseBtn } = table.touchContainer;
    const container = [
      styles,
      showCloseButton ? withCloseBtn : noneCloseBtn,
      containerContentStyle,
    ];
    const content = this.renderContent(table);
    return (
      <ModalBox
        ref={this.box}
        isOpen={isOpen}
        style={this.getBoxStyle(table.styles)}
        backdropPressToClose={touchToClose}
        swipeToClose={swipeToClose}
        autoCloseDuration={autoCloseDuration}
        animationDuration={animationDuration}
        animationType={modalAnimationType}
        onClosed={onClosed}
        accessibilityLabel={accessibilityLabel}
      >
        {touchToClose ? (
          // No button: it may hold some, and the box itself hears the keys that close it.
          <Pressable style={container} onPress={this.close} accessible={false} tabIndex={-1}>
            {content}
          </Pressable>
        ) : (
          <View style={container}>{content}</View>
        )}
        {showCloseButton && <CloseButton style={closeBtnStyle} onPress={this.close} />}
      </ModalBox>
    );
  }
}
