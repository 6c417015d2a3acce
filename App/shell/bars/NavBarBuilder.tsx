import type { ReactNode } from 'react';
import { Animated, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { isIphoneX } from '../../core/common/deviceSize';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { NavBarHeight, Texts } from '../../core/common/styleTokens';
import type { ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import type { BarBuilder, BuiltNavBar } from '../screen/NavScene';
import { ScrollHandler } from './ScrollHandler';

/** A phone's bar holds about this many capitals; longer titles are set smaller before they are cut. */
const isLongTitle = (title: string) => !GridLayout.isTablet && title.length > 24;

/** A value that follows the content's offset from 0 to the breakpoint. */
interface ScrollSpec<Value> {
  from: Value;
  to: Value;
  breakpoint: number;
}

export interface CellSetting {
  component?: ReactNode;
  onPress?: () => void;
  extraStyle?: StyleProp<ViewStyle>;
  /** No cell at all: the title takes its width. */
  none?: boolean;
  accessibilityLabel?: string;
}

type Follower = Animated.AnimatedInterpolation<string | number>;

const CELL_WIDTH = 47;
/** Fingers need more than the bar's height. */
const TOUCH_HEIGHT = 44;
const CLEAR = 'rgba(0,0,0,0)';

/** iPhones without a notch draw the bar behind the status bar, so its content sits lower. */
const LAYOUT =
  Platform.OS === 'ios' && !isIphoneX()
    ? { cellInset: 40, cellHeight: 24, textTop: 30, elementTop: 18 }
    : { cellInset: 0, cellHeight: 40, textTop: 8, elementTop: 0 };

/** Puts a navigation bar together, setting by setting; `build` gives it to the page's frame. */
export class NavBarBuilder implements BarBuilder {
  overlayContent = false;
  private top = new Animated.Value(0);
  private backgroundColor?: string;
  private titleColor = 'white';
  private titleText = '';
  private title?: CellSetting;
  private left?: CellSetting;
  private right?: CellSetting;
  private backgroundSpec?: ScrollSpec<string>;
  private borderSpec?: ScrollSpec<string>;
  private titleOpacitySpec?: ScrollSpec<number>;
  private hidingBreakpoint?: number;
  private scrollHandler?: ScrollHandler;
  private built?: BuiltNavBar;

  constructor(private posY = new Animated.Value(0)) {}

  /** For elements that are pinned under the bar and move with it. */
  getAnimatedValueTop = () => this.top;

  setBackgroundColor(color: string) {
    this.backgroundColor = color;
    return this;
  }

  setOverlayContent(overlayContent: boolean) {
    this.overlayContent = overlayContent;
    return this;
  }

  setBackgroundColorAnimatedSpec(spec: ScrollSpec<string>) {
    this.backgroundSpec = spec;
    return this;
  }

  setBottomBorderAnimatedSpec(spec: ScrollSpec<string>) {
    this.borderSpec = spec;
    return this;
  }

  setTitleTextOpacityAnimatedSpec(spec: ScrollSpec<number>) {
    this.titleOpacitySpec = spec;
    return this;
  }

  /** Lets the bar hide once the content is scrolled past the breakpoint. */
  setPositionAnimatedSpec({
    breakpoint = 0,
    useBarHeight,
  }: {
    breakpoint?: number;
    useBarHeight?: boolean;
  }) {
    this.hidingBreakpoint = useBarHeight ? NavBarHeight : breakpoint;
    return this;
  }

  setLeftButton(cell: CellSetting) {
    this.left = cell;
    return this;
  }

  setRightButton(cell: CellSetting) {
    this.right = cell;
    return this;
  }

  setTitle(title: CellSetting) {
    this.title = title;
    return this;
  }

  /** A text wins over a title element. */
  setTitleText(text?: string | null) {
    this.titleText = getText(text).toUpperCase();
    return this;
  }

  setTitleColor(color: string) {
    this.titleColor = color;
    return this;
  }

  /** Takes over how far the bar is hidden or faded in from the page's previous builder. */
  setInitialState(previous?: NavBarBuilder | null) {
    if (previous) {
      this.top = previous.top;
      this.posY = previous.posY;
      this.scrollHandler = previous.scrollHandler;
    }
    return this;
  }

  /** A builder is built once: later settings don't change its bar. */
  build = (): BuiltNavBar => {
    if (!this.built) {
      if (this.hidingBreakpoint !== undefined) {
        this.scrollHandler ??= new ScrollHandler({
          breakpoint: this.hidingBreakpoint,
          animatedValue: this.top,
          barHeight: NavBarHeight,
        });
      }
      this.built = {
        navBar: this.renderBar(),
        animatedValuePosY: this.posY,
        containerStyle: { flex: 1, backgroundColor: 'white', paddingTop: this.buildContentInset() },
        handleScrollEvent: this.handleScrollEvent,
      };
    }
    return this.built;
  };

  private handleScrollEvent = ({ nativeEvent }: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // Content pulled past its end, or shorter than the page, moves nothing.
    if (contentSize.height - layoutMeasurement.height - contentOffset.y < 0) {
      return;
    }
    this.posY.setValue(contentOffset.y);
    if (this.hidingBreakpoint !== undefined) {
      this.scrollHandler?.handleScroll(contentOffset.y);
    }
  };

  private buildContentInset() {
    if (this.hidingBreakpoint === undefined) {
      return NavBarHeight;
    }
    return this.overlayContent ? 0 : this.followTop(0, NavBarHeight);
  }

  private followScroll<Value extends string | number>({ from, to, breakpoint }: ScrollSpec<Value>) {
    return this.posY.interpolate({
      inputRange: [0, breakpoint],
      outputRange: [from, to] as string[] | number[],
      extrapolate: 'clamp',
    }) as Follower;
  }

  /** From hidden to shown; a bar that never hides has the shown value for good. */
  private followTop(hidden: number, shown: number): number | Follower {
    return this.hidingBreakpoint === undefined
      ? shown
      : this.top.interpolate({
          inputRange: [-NavBarHeight, 0],
          outputRange: [hidden, shown],
          extrapolate: 'clamp',
        });
  }

  private renderBar() {
    return (
      <Animated.View
        key="navBar"
        style={{
          position: 'absolute',
          top: 0,
          left: 0,
          right: 0,
          height: NavBarHeight,
          flexDirection: 'row',
          zIndex: 1,
          borderBottomWidth: 1,
          borderBottomColor: this.borderSpec ? this.followScroll(this.borderSpec) : CLEAR,
          backgroundColor: this.backgroundSpec
            ? this.followScroll(this.backgroundSpec)
            : (this.backgroundColor ?? 'white'),
        }}
      >
        {this.renderSideCell(this.left, 'left')}
        {this.renderTitle()}
        {this.renderSideCell(this.right, 'right')}
      </Animated.View>
    );
  }

  private renderSideCell(cell: CellSetting | undefined, side: 'left' | 'right') {
    if (cell?.none) {
      return null;
    }
    const towardsTitle = side === 'left' ? 'right' : 'left';
    return (
      <Animated.View
        style={[
          {
            width: CELL_WIDTH,
            height: LAYOUT.cellHeight,
            marginTop: this.followTop(0, LAYOUT.cellInset),
            opacity: this.followTop(0, 1),
            alignItems: 'center',
            justifyContent: 'center',
          },
          cell?.extraStyle,
        ]}
      >
        {cell?.onPress ? (
          <TouchSurface
            role="button"
            accessibilityLabel={cell.accessibilityLabel}
            style={{
              minWidth: CELL_WIDTH,
              height: TOUCH_HEIGHT,
              alignItems: 'center',
              justifyContent: 'center',
            }}
            hitSlop={{ [towardsTitle]: 10 }}
            onPress={cell.onPress}
          >
            {cell.component}
          </TouchSurface>
        ) : (
          cell?.component
        )}
      </Animated.View>
    );
  }

  private renderTitle() {
    if (this.titleText) {
      return (
        <Animated.Text
          role="heading"
          allowFontScaling={false}
          numberOfLines={1}
          style={{
            ...Texts.Lato_16_900,
            flex: 1,
            marginHorizontal: 5,
            marginTop: this.followTop(0, LAYOUT.textTop),
            lineHeight: 24,
            letterSpacing: 1,
            ...(isLongTitle(this.titleText) && { fontSize: 14, letterSpacing: 0.3 }),
            textAlign: 'center',
            color: this.titleColor,
            opacity: this.titleOpacitySpec
              ? this.followScroll(this.titleOpacitySpec)
              : this.followTop(0, 1),
          }}
        >
          {this.titleText}
        </Animated.Text>
      );
    }
    const { component, onPress, extraStyle, accessibilityLabel } = this.title ?? {};
    return (
      // A title to press is a button inside the heading: a button hides what its contents are.
      <Animated.View
        role={onPress && 'heading'}
        style={[
          {
            flex: 1,
            marginTop: this.followTop(0, LAYOUT.elementTop),
            opacity: this.followTop(0, 1),
          },
          extraStyle,
        ]}
      >
        {onPress ? (
          <TouchSurface
            role="button"
            accessibilityLabel={accessibilityLabel}
            style={{ flex: 1 }}
            onPress={onPress}
          >
            {component}
          </TouchSurface>
        ) : (
          component
        )}
      </Animated.View>
    );
  }
}
