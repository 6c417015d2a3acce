import { Component, type ReactNode } from 'react';
import {
  View,
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

const KEY_DIRECTIONS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
};

interface CvnSliderProps {
  /** Where the thumb stands: the caller moves it with every slide and release. */
  value: number;
  minimumValue?: number;
  maximumValue: number;
  /** How far an arrow key moves the thumb, or a swipe of somebody who uses a screen reader. */
  keyStep: number;
  thumb: ReactNode;
  thumbWidth: number;
  disabled?: boolean;
  /** While the finger moves. */
  onSlide: (value: number) => void;
  /** The finger has let go, or a key has moved the thumb. */
  onRelease: (value: number) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel: string;
  /** The track, under the thumb. */
  children?: ReactNode;
}

/**
 * One slider for every platform, whose thumb stays wholly within it. The systems' own disagree on
 * the room at the ends, on the steps between and on a thumb that is a picture.
 */
export class CvnSlider extends Component<CvnSliderProps> {
  private width = 0;
  /** Where it begins on the page, as the finger finds it when it comes down. */
  private left = 0;

  private keepWidth = ({ nativeEvent }: LayoutChangeEvent) => {
    this.width = nativeEvent.layout.width;
  };

  private keepWithin(value: number) {
    const { minimumValue = 0, maximumValue } = this.props;
    return Math.min(maximumValue, Math.max(minimumValue, value));
  }

  /** The middle of the thumb goes to the finger. */
  private readValue({ nativeEvent }: GestureResponderEvent) {
    const { minimumValue = 0, maximumValue, thumbWidth } = this.props;
    const share = (nativeEvent.pageX - this.left - thumbWidth / 2) / (this.width - thumbWidth);
    return this.keepWithin(minimumValue + share * (maximumValue - minimumValue));
  }

  private follow = (event: GestureResponderEvent) => this.props.onSlide(this.readValue(event));

  private grab = (event: GestureResponderEvent) => {
    const { pageX, locationX } = event.nativeEvent;
    // Later touches tell no such place: Android measures them from whatever lies under the finger.
    this.left = pageX - locationX;
    this.follow(event);
    // Keeps Android's scroll views from taking the finger over.
    return true;
  };

  private release = (event: GestureResponderEvent) => this.props.onRelease(this.readValue(event));

  /** The system has taken the finger away, as for a call: the thumb has been let go where it is. */
  private letGo = () => this.props.onRelease(this.props.value);

  private step(direction: number) {
    const { value, keyStep, onRelease } = this.props;
    onRelease(this.keepWithin(value + direction * keyStep));
  }

  private stepByKey = (event: { key: string; preventDefault: () => void }) => {
    const direction = KEY_DIRECTIONS[event.key];
    if (direction) {
      event.preventDefault();
      this.step(direction);
    }
  };

  private stepByScreenReader = ({ nativeEvent }: AccessibilityActionEvent) =>
    this.step(nativeEvent.actionName === 'increment' ? 1 : -1);

  override render() {
    const { value, minimumValue = 0, maximumValue, thumb, thumbWidth, disabled } = this.props;
    const range = maximumValue - minimumValue;
    const share = range > 0 ? (value - minimumValue) / range : 0;
    const keys = { onKeyDown: this.stepByKey };
    return (
      <View
        // The first touch is measured from the view that it hits: it has to be this one.
        style={[{ justifyContent: 'center', pointerEvents: 'box-only' }, this.props.style]}
        onLayout={this.keepWidth}
        role="slider"
        accessible
        tabIndex={0}
        accessibilityLabel={this.props.accessibilityLabel}
        aria-valuemin={minimumValue}
        aria-valuemax={maximumValue}
        aria-valuenow={Number(value.toFixed(2))}
        aria-disabled={disabled}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        {...(!disabled && {
          ...keys,
          onAccessibilityAction: this.stepByScreenReader,
          onStartShouldSetResponder: () => true,
          onResponderTerminationRequest: () => false,
          onResponderGrant: this.grab,
          onResponderMove: this.follow,
          onResponderRelease: this.release,
          onResponderTerminate: this.letGo,
        })}
      >
        {this.props.children}
        <View style={{ position: 'absolute', left: 0, right: thumbWidth }}>
          <View style={{ width: thumbWidth, left: `${share * 100}%` }}>{thumb}</View>
        </View>
      </View>
    );
  }
}
