import { Component, createRef, type ContextType, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Keyboard,
  PanResponder,
  Platform,
  Pressable,
  TextInput,
  View,
  type GestureResponderEvent,
  type KeyboardMetrics,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { getWindowSize } from '../../core/common/windowSize';
import { pressOnce, shieldLastTap } from '../buttons/TapShield';
import { BoxEscapeContext } from './boxEscape';
import { keepFocusInside } from './keepFocusInside';
import { ModalBoxStyleFactory } from './ModalBoxStyleFactory';
import { CoverSceneContext, IsCoveredContext } from './sceneCover';

export type ModalAnimationType = 'FADE' | 'DEFAULT';

export interface ModalBoxProps {
  /** Opens and closes the box from outside whenever it changes. */
  isOpen?: boolean;
  position?: 'top' | 'center' | 'bottom';
  /** Leaves the scene free down to here, as for a list that hangs under the navigation bar. */
  topOffset?: number;
  style?: StyleProp<ViewStyle>;
  /** "DEFAULT" slides the box in from the edge that it stands nearest to. */
  animationType?: ModalAnimationType;
  /** In milliseconds; 0 opens and closes at once. */
  animationDuration?: number;
  backdropOpacity?: number;
  backdropPressToClose?: boolean;
  /** For boxes whose content doesn't scroll vertically. */
  swipeToClose?: boolean;
  /** For what a tick sets to work, which may be taken back at once. */
  leavesTapAlone?: boolean;
  /** Milliseconds after which an open box closes by itself; below 0 it stays. */
  autoCloseDuration?: number;
  /** What the Escape key does in a box that only a button of its own dismisses. */
  onEscape?: () => void;
  onOpened?: () => void;
  onClosed?: () => void;
  accessibilityLabel?: string;
  children?: ReactNode;
}

interface ModalBoxState {
  isDrawn: boolean;
  /** How far the keyboard reaches into the layer. */
  keyboardHeight: number;
}

const SWIPE_START = 8;
const SWIPE_DISTANCE = 80;
const SWIPE_VELOCITY = 0.5;
const useNativeDriver = Platform.OS !== 'web';

/**
 * A box over the scene with a dimmed backdrop. It lies inside the scene, so that routes opened from
 * it come to lie above it: put it directly into the scene's frame, outside of scroll views. Its
 * content exists only while it is open. Each opening ends in one `onOpened`, unless it is closed
 * on the way, and each closing in one `onClosed`.
 */
export class ModalBox extends Component<ModalBoxProps, ModalBoxState> {
  static override contextType = CoverSceneContext;

  override state: ModalBoxState = { isDrawn: false, keyboardHeight: 0 };

  private phase: 'closed' | 'opening' | 'open' | 'closing' = 'closed';
  /** 0 is closed, 1 open. */
  private progress = new Animated.Value(0);
  private drag = new Animated.Value(0);
  private layer = createRef<View>();
  private box = createRef<View>();
  private pressCloseButton = createRef<() => void>();
  private autoCloseTimer?: ReturnType<typeof setTimeout>;
  private releases: ((() => void) | undefined)[] = [];

  override componentDidMount() {
    if (this.props.isOpen) {
      this.open();
    }
  }

  override componentDidUpdate(prevProps: ModalBoxProps) {
    const { isOpen } = this.props;
    if (isOpen !== undefined && isOpen !== prevProps.isOpen) {
      if (isOpen) {
        this.open();
      } else {
        this.close();
      }
    }
  }

  override componentWillUnmount() {
    this.phase = 'closed';
    this.progress.stopAnimation();
    this.release();
  }

  open = () => {
    if (this.phase === 'opening' || this.phase === 'open') {
      return;
    }
    this.phase = 'opening';
    this.drag.setValue(0);
    this.setState({ isDrawn: true }, () => {
      if (this.phase === 'opening') {
        this.hold();
        this.animateTo(1, this.finishOpening);
      }
    });
  };

  close = () => {
    if (this.phase === 'closed' || this.phase === 'closing') {
      return;
    }
    this.phase = 'closing';
    this.release();
    this.animateTo(0, this.finishClosing);
  };

  private finishOpening = () => {
    this.phase = 'open';
    const { autoCloseDuration = -1, onOpened } = this.props;
    if (autoCloseDuration >= 0) {
      this.autoCloseTimer = setTimeout(this.close, autoCloseDuration);
    }
    onOpened?.();
  };

  private finishClosing = () => {
    this.phase = 'closed';
    this.setState({ isDrawn: false, keyboardHeight: 0 }, () => this.props.onClosed?.());
  };

  private animateTo(toValue: number, onEnd: () => void) {
    const { animationDuration = 225 } = this.props;
    if (animationDuration <= 0) {
      this.progress.setValue(toValue);
      onEnd();
      return;
    }
    Animated.timing(this.progress, {
      toValue,
      duration: animationDuration,
      easing: toValue === 1 ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver,
    }).start(({ finished }) => {
      if (finished) {
        onEnd();
      }
    });
  }

  /** Takes the focus and the keyboard's notices for as long as the box is open. */
  private hold() {
    this.release();
    const coverScene = this.context as ContextType<typeof CoverSceneContext>;
    const shieldTap = this.props.leavesTapAlone ? undefined : shieldLastTap;
    shieldTap?.();
    this.releases = [
      shieldTap,
      keepFocusInside(this.box.current, this.escape),
      coverScene?.(),
      // On Android the shell makes the whole scene smaller, and browsers do so themselves.
      Platform.OS === 'ios' ? this.followKeyboard() : undefined,
    ];
  }

  private followKeyboard() {
    // One that is on its way out still has its place, but no field.
    const keyboard = TextInput.State.currentlyFocusedInput() && Keyboard.metrics();
    if (keyboard) {
      this.makeRoomForKeyboard(keyboard);
    }
    // The box moves with the keyboard, not after it.
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        this.makeRoomForKeyboard(event.endCoordinates);
      }),
      Keyboard.addListener('keyboardWillHide', (event) => {
        if (this.state.keyboardHeight > 0) {
          Keyboard.scheduleLayoutAnimation(event);
          this.setState({ keyboardHeight: 0 });
        }
      }),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }

  private release() {
    clearTimeout(this.autoCloseTimer);
    this.releases.forEach((release) => release?.());
    this.releases = [];
  }

  private makeRoomForKeyboard({ screenY }: KeyboardMetrics) {
    this.layer.current?.measureInWindow((_x, y, _width, height) =>
      this.setState({ keyboardHeight: Math.max(0, y + height - screenY) }),
    );
  }

  private closeFromOutside = (event: GestureResponderEvent) => {
    if (this.props.backdropPressToClose ?? true) {
      pressOnce(event, this.close);
    }
  };

  /** The keyboard's way out of a box that a finger could dismiss. */
  private escape = () => {
    const { onEscape, backdropPressToClose = true, swipeToClose = true } = this.props;
    const dismiss = onEscape ?? this.pressCloseButton.current;
    if (dismiss) {
      dismiss();
    } else if (backdropPressToClose || swipeToClose) {
      this.close();
    }
  };

  /** Boxes leave towards the edge that they came from. */
  private getDirection = () => (this.props.position === 'top' ? -1 : 1);

  private startsSwipe = (event: GestureResponderEvent, { dx, dy }: PanResponderGestureState) => {
    // A mouse selects text by dragging.
    const isMouse = (event.nativeEvent as { type?: string }).type === 'mousemove';
    const distance = dy * this.getDirection();
    return (
      (this.props.swipeToClose ?? true) &&
      !isMouse &&
      this.phase === 'open' &&
      distance > SWIPE_START &&
      distance > 2 * Math.abs(dx)
    );
  };

  private returnToPlace = () => {
    Animated.spring(this.drag, { toValue: 0, bounciness: 0, useNativeDriver }).start();
  };

  private panResponder = PanResponder.create({
    onMoveShouldSetPanResponder: this.startsSwipe,
    onPanResponderMove: (_event, { dy }) => {
      const direction = this.getDirection();
      this.drag.setValue(Math.max(0, dy * direction) * direction);
    },
    onPanResponderRelease: (_event, { dy, vy }) => {
      const direction = this.getDirection();
      if (dy * direction > SWIPE_DISTANCE || vy * direction > SWIPE_VELOCITY) {
        this.close();
      } else {
        this.returnToPlace();
      }
    },
    onPanResponderTerminate: this.returnToPlace,
  });

  private getMotion() {
    if (this.props.animationType === 'FADE') {
      return { opacity: this.progress, transform: [{ translateY: this.drag }] };
    }
    const outside = getWindowSize().height * this.getDirection();
    const slide = this.progress.interpolate({ inputRange: [0, 1], outputRange: [outside, 0] });
    return { transform: [{ translateY: Animated.add(slide, this.drag) }] };
  }

  override render() {
    if (!this.state.isDrawn) {
      return null;
    }
    const {
      position = 'center',
      topOffset = 0,
      backdropOpacity = 0.5,
      style,
      accessibilityLabel,
      children,
    } = this.props;
    const table = ModalBoxStyleFactory.getStyle();
    const opacity = Animated.multiply(this.progress, backdropOpacity);
    return (
      <View
        ref={this.layer}
        // iOS hides a modal view's siblings from the screen reader: here, the rest of the scene.
        accessibilityViewIsModal
        style={[
          table.layer.styles,
          table.layerPosition[position],
          { top: topOffset, paddingBottom: this.state.keyboardHeight },
        ]}
      >
        <Animated.View style={[table.backdrop.styles, { opacity }]}>
          <Pressable
            style={{ flex: 1, cursor: 'auto' }}
            onPress={this.closeFromOutside}
            tabIndex={-1}
            accessible={false}
            aria-hidden
          />
        </Animated.View>
        <Animated.View
          ref={this.box}
          style={[table.styles, table.boxPosition[position], style, this.getMotion()]}
          role="dialog"
          aria-modal
          accessibilityLabel={accessibilityLabel}
          tabIndex={-1}
          onAccessibilityEscape={this.escape}
          {...this.panResponder.panHandlers}
        >
          <BoxEscapeContext value={this.pressCloseButton}>
            <IsCoveredContext value={false}>{children}</IsCoveredContext>
          </BoxEscapeContext>
        </Animated.View>
      </View>
    );
  }
}
