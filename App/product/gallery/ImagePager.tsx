import { Children, Component, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  Platform,
  Pressable,
  View,
} from 'react-native';
import { getAge } from '../../core/common/getAge';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { REST_MS } from '../../ui/scrolling/sceneScroll';
import { ImagePagerStyleFactory } from './ImagePagerStyleFactory';

interface ImagePagerProps {
  width: number;
  height: number;
  isVertical?: boolean;
  initialPage?: number;
  /** Asked once for each drag, with its travel so far: a zoomed picture keeps some for itself. */
  canTurn?: (travel: number, page: number) => boolean;
  onPagePress?: (page: number) => void;
  /** In place of the dots. */
  renderPagination?: (page: number, count: number) => ReactNode;
  /** The pages. Give the pager another key when they are others. */
  children: ReactNode;
}

const DRAG_START = 8;
/** A drag turns the page from this share of it on, or from this speed in points a millisecond. */
const TURN_SHARE = 0.25;
const TURN_VELOCITY = 0.3;
const WHEEL_START = 4;
const TURN_MS = 260;
const KEY_STEPS: Record<string, number | undefined> = { ArrowLeft: -1, ArrowRight: 1 };

const wrap = (value: number, count: number) => ((value % count) + count) % count;

/**
 * Pictures on a ring, turned by finger, mouse, wheel or arrow keys. No scroll view: that has ends,
 * and can't leave a drag to the picture under the finger.
 */
export class ImagePager extends Component<ImagePagerProps, { step: number }> {
  /** The page, counted on past the ring's end in either direction. */
  override state = { step: this.props.initialPage ?? 0 };

  private position = new Animated.Value(this.state.step);
  private isDragJudged = false;
  private dragEndTime = 0;
  private lastWheelTime = 0;

  override componentWillUnmount() {
    this.position.stopAnimation();
  }

  /** Browsers end a drag of the mouse with a click on the page that came along with it. */
  private pressPage = () => {
    if (getAge(this.dragEndTime) >= REST_MS) {
      this.props.onPagePress?.(this.getPage());
    }
  };

  private countPages = () => Children.count(this.props.children);

  private getPage = () => wrap(this.state.step, Math.max(1, this.countPages()));

  private getPageSize = () => (this.props.isVertical ? this.props.height : this.props.width);

  /** A movement along the pager's direction, and across it. */
  private orient = (x: number, y: number) => (this.props.isVertical ? [y, x] : [x, y]);

  private turnBy(pages: number) {
    const step = this.state.step + (this.countPages() > 1 ? pages : 0);
    this.setState({ step });
    Animated.timing(this.position, {
      toValue: step,
      duration: TURN_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }

  private noteTouch = () => {
    this.isDragJudged = false;
    return false;
  };

  private startsDrag = (_event: GestureResponderEvent, gesture: PanResponderGestureState) => {
    const [along, across] = this.orient(gesture.dx, gesture.dy);
    const isPinch = gesture.numberActiveTouches > 1;
    if (this.isDragJudged || (!isPinch && Math.hypot(along, across) < DRAG_START)) {
      return false;
    }
    this.isDragJudged = true;
    return (
      !isPinch &&
      this.countPages() > 1 &&
      Math.abs(along) > Math.abs(across) &&
      (this.props.canTurn?.(along, this.getPage()) ?? true)
    );
  };

  private getDraggedShare({ dx, dy }: PanResponderGestureState) {
    return Math.max(-1, Math.min(1, this.orient(dx, dy)[0] / this.getPageSize()));
  }

  private panResponder = PanResponder.create({
    onStartShouldSetPanResponderCapture: this.noteTouch,
    onMoveShouldSetPanResponderCapture: this.startsDrag,
    onPanResponderMove: (_event, gesture) =>
      this.position.setValue(this.state.step - this.getDraggedShare(gesture)),
    onPanResponderRelease: (_event, gesture) => {
      this.dragEndTime = Date.now();
      const share = this.getDraggedShare(gesture);
      const [velocity] = this.orient(gesture.vx, gesture.vy);
      const turns = Math.abs(share) > TURN_SHARE || velocity * Math.sign(share) > TURN_VELOCITY;
      this.turnBy(turns ? -Math.sign(share) : 0);
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => this.turnBy(0),
  });

  /** One run of the wheel turns one page, however long it rolls on. */
  private onWheel = ({ deltaX, deltaY, timeStamp }: WheelEvent) => {
    const [along, across] = this.orient(deltaX, deltaY);
    if (Math.abs(along) > Math.max(WHEEL_START, Math.abs(across))) {
      const isNewRun = timeStamp - this.lastWheelTime > REST_MS;
      this.lastWheelTime = timeStamp;
      if (isNewRun) {
        this.turnBy(Math.sign(along));
      }
    }
  };

  private onKeyDown = ({ key }: KeyboardEvent) => {
    const pages = KEY_STEPS[key];
    if (pages) {
      this.turnBy(pages);
    }
  };

  /** Each page stands on whichever side of the ring is nearer. */
  private buildPlace(index: number, count: number) {
    const half = count / 2;
    const ahead = Animated.modulo(Animated.subtract(index + half, this.position), count);
    const offset = Animated.multiply(Animated.subtract(ahead, half), this.getPageSize());
    return this.props.isVertical ? { translateY: offset } : { translateX: offset };
  }

  private renderDots = (page: number, count: number) => {
    const { dots } = ImagePagerStyleFactory.getStyle();
    return (
      count > 1 && (
        <View style={this.props.isVertical ? dots.column : dots.row}>
          {Array.from({ length: count }, (_, index) => (
            <View key={index} style={index === page ? dots.activeDot : dots.dot} />
          ))}
        </View>
      )
    );
  };

  override render() {
    const { width, height, isVertical, renderPagination = this.renderDots, children } = this.props;
    const { frame, page } = ImagePagerStyleFactory.getStyle();
    const count = this.countPages();
    const current = this.getPage();
    const { onWheel, onKeyDown } = this;
    // The keyboard's focus lies on all pages together, so that it outlasts a turn.
    const Pages = this.props.onPagePress ? Pressable : View;
    const press = this.props.onPagePress && { role: 'button' as const, onPress: this.pressPage };
    const browserHandlers: object = Platform.OS === 'web' ? { onWheel, onKeyDown } : {};
    return (
      <View
        style={[frame.styles, isVertical ? frame._vertical : frame._horizontal, { width, height }]}
        {...this.panResponder.panHandlers}
        {...browserHandlers}
      >
        <Pages
          style={page}
          role="group"
          tabIndex={0}
          accessibilityLabel={`${getAccessibilityLabel('picture')} ${current + 1} / ${count}`}
          {...press}
        >
          {Children.map(children, (child, index) => (
            <Animated.View
              style={[page, { transform: [this.buildPlace(index, count)] }]}
              aria-hidden={index !== current}
            >
              {child}
            </Animated.View>
          ))}
        </Pages>
        {renderPagination(current, count)}
      </View>
    );
  }
}
