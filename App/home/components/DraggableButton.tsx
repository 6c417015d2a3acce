/*
 * Lets a floating picture be dragged within the page while a short touch still opens its link. The
 * pan responder watches touches from the start but takes them over only after enough movement, and
 * from then on the press is ignored. Positions are offsets from the lower right corner, so they
 * are zero or negative. They go straight into an animated value, which moves the button without a
 * new render.
 */
import { Component } from 'react';
import {
  Animated,
  Image as Icon,
  PanResponder,
  View,
  type LayoutChangeEvent,
  type PanResponderGestureState,
} from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { DraggableButtonStyleFactory } from './DraggableButtonStyleFactory';

interface DraggableButtonProps {
  image?: string;
  onPress: () => void;
  onClose: () => void;
}

/** A finger that moves less than this taps. */
const DRAG_START = 6;

const clamp = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(most, value));

/**
 * A promotion's picture that floats over the page, first in its lower right corner. It can be moved
 * out of the way, though not off the page.
 */
export class DraggableButton extends Component<DraggableButtonProps> {
  /** How far it has been moved from its corner, which keeps its place when the page is resized. */
  private offset = new Animated.ValueXY();
  /**
   * Where the last drag ended. It stays fixed during a drag, because the gesture's dx and dy are
   * totals and not steps.
   */
  private start = { x: 0, y: 0 };
  private page = { width: 0, height: 0 };

  /** Browsers send a click after a drag as well. */
  private wasDragged = false;

  private panResponder = PanResponder.create({
    // Runs before the picture gets the touch, so each touch starts as a tap. Returning false
    // leaves the touch to the picture.
    onStartShouldSetPanResponderCapture: () => {
      this.wasDragged = false;
      return false;
    },
    onPanResponderGrant: () => {
      this.wasDragged = true;
    },
    // Measures the straight distance: 4 across and 4 down is about 5.7 and still a tap, 5 and 4 is
    // about 6.4 and a drag.
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > DRAG_START,
    onPanResponderMove: (_event, gesture) => this.offset.setValue(this.getOffset(gesture)),
    onPanResponderRelease: (_event, gesture) => {
      // Without this the next drag would begin from the old place.
      this.start = this.getOffset(gesture);
    },
    // Refuses to hand a running drag to another view, such as a scroll view.
    onPanResponderTerminationRequest: () => false,
  });

  /**
   * On a page 375 wide the room to the left is 375 - 120 - 10 - 10 = 235, so a drag of -300 from
   * the corner stops at -235. If the page is smaller than the button with its margins, or not
   * measured yet, the room counts as 0 and the button stays in its corner.
   */
  private getOffset({ dx, dy }: Pick<PanResponderGestureState, 'dx' | 'dy'>) {
    const { size, margins } = DraggableButtonStyleFactory.getStyle();
    const roomLeft = this.page.width - size - margins.left - margins.right;
    const roomAbove = this.page.height - size - margins.top - margins.bottom;
    return {
      x: clamp(this.start.x + dx, -Math.max(0, roomLeft), 0),
      y: clamp(this.start.y + dy, -Math.max(0, roomAbove), 0),
    };
  }

  private press = () => {
    if (!this.wasDragged) {
      this.props.onPress();
    }
  };

  private measurePage = ({ nativeEvent }: LayoutChangeEvent) => {
    // The new size must be stored first, since getOffset reads it. A drag of zero then pulls the
    // button back inside: on a page that shrinks from 375 to 320 wide, -235 becomes -180.
    this.page = nativeEvent.layout;
    this.start = this.getOffset({ dx: 0, dy: 0 });
    this.offset.setValue(this.start);
  };

  override render() {
    const { image, onClose } = this.props;
    const table = DraggableButtonStyleFactory.getStyle();
    const { right, bottom } = table.margins;
    const { size } = table.image;
    return (
      <View style={table.layer} onLayout={this.measurePage}>
        <Animated.View
          style={[table.styles, { right, bottom, transform: this.offset.getTranslateTransform() }]}
          {...this.panResponder.panHandlers}
        >
          <TouchSurface
            style={table.image.styles}
            role="link"
            accessibilityLabel={getAccessibilityLabel('promotion')}
            onPress={this.press}
          >
            <Picture
              source={{ uri: image }}
              style={{ width: size, height: size }}
              contentFit="contain"
              draggable={false}
              alt=""
            />
          </TouchSurface>
          <TouchSurface
            style={table.close.touchArea}
            role="button"
            accessibilityLabel={getAccessibilityLabel('close')}
            onPress={onClose}
          >
            <Icon
              source={require('../../res/images/icon-close-black.png')}
              style={table.close.icon}
              alt=""
            />
          </TouchSurface>
        </Animated.View>
      </View>
    );
  }
}
