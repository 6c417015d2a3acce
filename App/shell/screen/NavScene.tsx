import { Component, type ReactNode } from 'react';
import { Animated, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { SceneCover } from '../../ui/boxes/sceneCover';
import {
  GLIDE,
  type SceneScroll,
  SceneScrollContext,
  type ScrollContainer,
  type ScrollEvent,
} from '../../ui/scrolling/sceneScroll';

/** What a bar builder gives the frame. */
export interface BuiltNavBar {
  /** Null for pages without a bar of their own. */
  navBar: ReactNode;
  containerStyle: Animated.WithAnimatedValue<ViewStyle>;
  handleScrollEvent?: (event: ScrollEvent) => void;
  animatedValuePosY?: Animated.Value;
}

export interface BarBuilder {
  /** The content runs under the bar, which is drawn after it. */
  overlayContent?: boolean;
  build: () => BuiltNavBar;
}

interface NavSceneProps {
  navBarBuilder: BarBuilder;
  onScrollHook?: (event: ScrollEvent) => void;
  extraStyle?: StyleProp<ViewStyle>;
  /** Drawn last, over the content and the bar. */
  bottomComponents?: ReactNode;
  /** The content is a web page, over which Android draws only what comes after it. */
  isForWebWithUri?: boolean;
  children?: ReactNode;
}

/** The frame of every screen: its navigation bar, its content, and what lies over both. */
export class NavScene extends Component<NavSceneProps> {
  /** The page scrolls the last one; when that goes, as an embedded form does, the one before. */
  private attached: { container: ScrollContainer; posY: number }[] = [];

  private get container() {
    return this.attached.at(-1)?.container;
  }

  private scroll: SceneScroll = {
    onScroll: (event) => {
      this.props.navBarBuilder.build().handleScrollEvent?.(event);
      this.props.onScrollHook?.(event);
      const scrolled = this.attached.at(-1);
      if (scrolled) {
        scrolled.posY = event.nativeEvent.contentOffset.y;
      }
    },
    attach: (container) => {
      this.attached.push({ container, posY: 0 });
    },
    detach: (container) => {
      this.attached = this.attached.filter((entry) => entry.container !== container);
    },
  };

  /** Above 0: the content is scrolled away from its top. */
  _getPositionY = () => this.attached.at(-1)?.posY ?? 0;

  /** From far down the page jumps most of the way: browsers would take seconds to scroll it. */
  _scrollToTop = () => {
    if (this._getPositionY() > GLIDE) {
      this.container?.scrollTo({ y: GLIDE, animated: false });
    }
    this.container?.scrollTo({ y: 0, animated: true });
  };

  _scrollTo = (y: number) => this.container?.scrollTo({ y, animated: true });

  _scrollToBottom = (delay = 0) => {
    if (delay > 0) {
      setTimeout(() => this.container?._scrollToBottom?.(), delay);
    } else {
      this.container?._scrollToBottom?.();
    }
  };

  /** Brings a field into view, as when its input is wrong. */
  _scrollToRef = (target: unknown, extra?: unknown) =>
    this.container?._scrollToRef?.(target, extra);

  override render() {
    const { navBarBuilder, extraStyle, bottomComponents, isForWebWithUri, children } = this.props;
    const { navBar, containerStyle } = navBarBuilder.build();
    // Browsers lay the bar over the page in any order, and there the tab key should come to it first.
    const isBarLast =
      Platform.OS !== 'web' &&
      (navBarBuilder.overlayContent || (isForWebWithUri && Platform.OS === 'android'));
    return (
      <SceneCover>
        <Animated.View style={[containerStyle, extraStyle]}>
          {!isBarLast && navBar}
          <SceneScrollContext value={this.scroll}>{children}</SceneScrollContext>
          {isBarLast && navBar}
          {navBar ? bottomComponents : null}
        </Animated.View>
      </SceneCover>
    );
  }
}
