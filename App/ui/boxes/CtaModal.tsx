/*
 * Shows a modal box whose content has two sources: the props, which stay, and a state, which the
 * openers replace. Through a ref, `open` turns a basket or a failure into messages, while the
 * other two openers bring a hint or a handler. They meet in `show`, which sets the state before it
 * opens the inner ModalBox. A parent may open the box by `isOpen` instead, and what an earlier
 * opening left in the state is then cleared.
 */
import { Component, createRef, type ReactNode } from 'react';
import {
  Image,
  ScrollView,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { Basket } from '../../core/common/types/Basket';
import { getWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { CloseButton } from '../buttons/CloseButton';
import { CtaModalStyleFactory } from './CtaModalStyleFactory';
import { CvnText } from '../text/CvnText';
import { ErrorBoxMark } from './errorBoxes';
import { getBasketMessages, getFailureMessages, type Failure } from './failureMessages';
import { HighlightButtonStyleFactory } from '../buttons/HighlightButtonStyleFactory';
import { ModalBox } from './ModalBox';
import { TouchSurface } from '../buttons/TouchSurface';

const SAD_BAG = require('../../res/images/icon-sad-shopping-bag.png');

interface CtaModalProps {
  /** "OOPS!" in the current language unless given. */
  title?: string;
  /** null shows none. */
  img?: ImageSourcePropType | null;
  iconStyle?: StyleProp<ImageStyle>;
  /** A fixed text under the title, or a component in its place. */
  messages?: string;
  messagesComponent?: ReactNode;
  messageStyle?: StyleProp<TextStyle>;
  showCtaButton?: boolean;
  /**
   * Stands in place of the whole button and isn't wired to `onCtaPress` or to closing: it must see
   * to both itself. `showCtaButton={false}` wins over it.
   */
  buttonComponent?: ReactNode;
  buttonText?: string;
  showGoldCtaButton?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  /** Holds until an opening brings a handler of its own. */
  onCtaPress?: () => void;
  showCloseButton?: boolean;
  closeButtonStyle?: StyleProp<ViewStyle>;
  /**
   * Runs for the close button alone, not when the action or a ref closes the box.
   */
  onClosePress?: () => void;
  animationDuration?: number;
  /**
   * ModalBox acts on changes of this alone. After a button has closed the box, it must turn false
   * before true can open it again.
   */
  isOpen?: boolean;
}

interface CtaModalState {
  /** One red box each. */
  messages: string[];
  hint?: string;
  hintMessage?: string;
}

interface OpenOptions {
  data?: Basket | null;
  error?: Failure;
  onCtaPress?: () => void;
}

/**
 * The keys are spelled out because `setState` merges: a key left out would keep its former value,
 * and an old hint would show up beside new messages.
 */
const NOTHING: CtaModalState = { messages: [], hint: undefined, hintMessage: undefined };

/**
 * The message box for problems: what the server holds against a bag or a request, with one action
 * below. Only its own buttons close it. Each opening shows nothing but what it was given, while
 * the action's handler stays until another one is given.
 */
export class CtaModal extends Component<CtaModalProps, CtaModalState> {
  override state = NOTHING;

  private box = createRef<ModalBox>();
  /**
   * Not in the state, since nothing drawn depends on it. Closing doesn't clear it, so it goes on
   * hiding the prop `onCtaPress`.
   */
  private givenCtaPress?: () => void;

  override componentDidUpdate(prevProps: CtaModalProps) {
    // The update that follows from `setState` has `isOpen` true on both sides, which ends the
    // cycle. `setState` makes a new object, so the state is `NOTHING` itself only until it is
    // first set; from then on, each change to open clears it.
    if (this.props.isOpen && !prevProps.isOpen && this.state !== NOTHING) {
      this.setState(NOTHING);
    }
  }

  /** A basket wins over an error. Without any message the box stays closed. */
  open = ({ data, error, onCtaPress }: OpenOptions = {}) => {
    // The basket is chosen by its presence, not by its messages: `{ data: {}, error: 'X' }` gives
    // an empty list and opens nothing, while `data: null` lets the error through.
    const messages = data ? getBasketMessages(data) : getFailureMessages(error);
    if (messages.length > 0) {
      this.show({ ...NOTHING, messages });
    }
    // Outside the condition above, so that a handler is kept even when nothing opened, and an
    // opening without one leaves the former in force.
    if (onCtaPress) {
      this.givenCtaPress = onCtaPress;
    }
  };

  openWithHintTextAndMessage = (hint: string, hintMessage?: string) => {
    this.show({ ...NOTHING, hint, hintMessage });
  };

  /** For confirmations whose text stands in the inputs. */
  openWithCustomCtaPress = (onCtaPress: () => void) => {
    this.givenCtaPress = onCtaPress;
    this.show(NOTHING);
  };

  close = () => this.box.current?.close();

  private show(content: CtaModalState) {
    this.setState(content);
    // ModalBox ignores this while it is opening or open, so a second call just exchanges the
    // content. On its way out, the box turns round and opens again.
    this.box.current?.open();
  }

  private pressCta = () => {
    // The handler runs while the box is still open. If it calls `open` on this same box, the
    // content changes, but the next line closes it all the same.
    (this.givenCtaPress ?? this.props.onCtaPress)?.();
    this.close();
  };

  /**
   * The other way round from `pressCta`: closing comes first, so `onClosePress` may open this box
   * again.
   */
  private pressClose = () => {
    this.close();
    this.props.onClosePress?.();
  };

  private renderMessages(table: ReturnType<typeof CtaModalStyleFactory.getStyle>) {
    const { messages, hint, hintMessage } = this.state;
    // The openers fill either the list or the hints and reset the rest, so at most one of these
    // two blocks is drawn.
    return (
      <>
        {messages.length > 0 && (
          <View style={styles.redBoxes}>
            {messages.map((message, index) => (
              <View key={index} style={[table.redBox.styles, styles.redBox]}>
                <CvnText style={table.redBoxText.styles}>{message}</CvnText>
              </View>
            ))}
          </View>
        )}
        {(hint || hintMessage) && (
          <View style={table.gaError.styles}>
            {hint && <CvnText style={table.gaError.hint}>{hint}</CvnText>}
            {hintMessage && <CvnText style={table.gaError.message}>{hintMessage}</CvnText>}
          </View>
        )}
      </>
    );
  }

  private renderCta() {
    const {
      showCtaButton = true,
      buttonComponent,
      buttonText,
      showGoldCtaButton,
      buttonStyle,
      buttonContainerStyle,
    } = this.props;
    if (!showCtaButton) {
      // Keeps the button's upper margin of 40 as empty space below the content.
      return <View style={styles.cta} />;
    }
    if (buttonComponent) {
      return buttonComponent;
    }
    const { tabBar, tabBarCell, tabBarCellText } = HighlightButtonStyleFactory.getStyle();
    const cell = showGoldCtaButton ? tabBarCell.goldActive : tabBarCell.active;
    return (
      <View style={[tabBar.styles, styles.cta, buttonContainerStyle]}>
        <TouchSurface
          style={[tabBarCell.styles, cell.styles, buttonStyle]}
          onPress={this.pressCta}
          role="button"
        >
          <CvnText style={tabBarCellText.active.styles}>{buttonText}</CvnText>
        </TouchSurface>
      </View>
    );
  }

  override render() {
    // The title is looked up at each render and so follows a change of language by the next
    // opening. A duration of 0 makes ModalBox open and close without an animation.
    const {
      title = LabelStore.getLabelWithKey('common-noTitle'),
      img = SAD_BAG,
      iconStyle,
      messages,
      messagesComponent,
      messageStyle,
      showCloseButton = true,
      closeButtonStyle,
      animationDuration = 0,
      isOpen,
    } = this.props;
    const table = CtaModalStyleFactory.getStyle(getWindowSize().width);
    return (
      <ModalBox
        ref={this.box}
        isOpen={isOpen}
        style={table.styles}
        animationDuration={animationDuration}
        backdropPressToClose={false}
        swipeToClose={false}
        accessibilityLabel={title}
      >
        {/* With a title of its own the box asks or informs. */}
        {this.props.title === undefined && <ErrorBoxMark />}
        <ScrollView style={[styles.scroll, table.imageContainer]} bounces={false}>
          {img && (
            <Image
              source={img}
              style={[table.image.styles, styles.image, iconStyle]}
              resizeMode="contain"
            />
          )}
          <CvnText style={[table.imageText.styles, img ? styles.titleUnderImage : styles.title]}>
            {title}
          </CvnText>
          {messagesComponent ??
            (messages ? (
              <CvnText style={[table.hintText.styles, styles.hint, messageStyle]}>
                {messages}
              </CvnText>
            ) : null)}
          {this.renderMessages(table)}
        </ScrollView>
        {this.renderCta()}
        {showCloseButton && <CloseButton style={closeButtonStyle} onPress={this.pressClose} />}
      </ModalBox>
    );
  }
}

/**
 * In the style arrays these come after the table's entries and win over them: `hint` takes the
 * bottom of the table's margin of 20 down to 0, and the other three sides keep it.
 */
const styles = StyleSheet.create({
  /** As high as its content, and scrolling only where the window is too low for it. */
  scroll: { flexGrow: 0, flexShrink: 1 },
  image: { marginTop: 40, alignSelf: 'center' },
  title: { marginTop: 40, marginHorizontal: 45 },
  titleUnderImage: { marginTop: 10, marginHorizontal: 20 },
  hint: { marginBottom: 0 },
  redBoxes: { marginBottom: 15 },
  redBox: { marginHorizontal: 25, marginTop: 15, padding: 15 },
  cta: { marginTop: 40 },
});
