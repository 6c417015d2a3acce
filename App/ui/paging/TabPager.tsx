/*
 * Shows one page at a time and keeps three things in step: the current index, the scroll offset
 * and, in a scrolling parent, the pager's height. A tap calls changeTab directly; a swipe first
 * moves the offset, and once the pages rest, settle turns the offset into an index and calls
 * changeTab too. Each scroll event also feeds `position`, which the header's line follows. Layout
 * events fill `heights`, from which getHeight works out the pager's height, so a page has to be
 * measured before its height can count.
 */
import { Component, createRef, type ReactNode } from 'react';
import {
  Animated,
  Platform,
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { TabBarHeight } from '../../core/common/styleTokens';
import { FRAME_MS, REST_MS, type ScrollEvent } from '../scrolling/sceneScroll';
import {
  AdjustPageHeightMode,
  getPagerHeight,
  TabHeight,
  type PageHeights,
} from './tabPagerHeights';
import { TabPagerHeader } from './TabPagerHeader';
import { SNAP_PAGE, SNAP_PAGES, TabPagerStyleFactory } from './TabPagerStyleFactory';

/**
 * Decides how rest is noticed: phones report the end of a glide, in browsers a timer has to find
 * it.
 */
const isBrowser = Platform.OS === 'web';

/**
 * Routes are matched by key, and changeTab and keepPageHeight build that key from an index. A key
 * that differs from its position would find no route and no height.
 */
export interface TabPagerRoute {
  /** The tab's position in the list, as a text. */
  key: string;
  title?: string;
  content?: ReactNode;
  /** The page shows an empty state, whose height doesn't count. */
  isEmpty?: boolean;
  /**
   * Counts only for an empty page in full-screen mode, where a missing value means 0.
   */
  spaceAround?: number;
  isDisabled?: boolean;
}

export interface TabPagerNavigation {
  index: number;
  routes: TabPagerRoute[];
}

export interface TabPagerProps {
  /** Only the first `index` counts; `_swipePage` moves the pager later. */
  navigation: TabPagerNavigation;
  /** In a scrolling page the pager is as high as its current page. */
  parentIsScrollView?: boolean;
  /** One of `TabPager.AdjustPageHeightMode`. */
  adjustPageHeightMode?: number;
  /** Pages keep the first height that they were measured with. */
  isStaticOrListView?: boolean;
  tabBarHeight?: number;
  /**
   * Called after a tap or a swipe has changed the tab, not after `_swipePage`.
   */
  onRequestChangeTab?: (index: number) => void;
  swipeEnabled?: boolean;
  onSwipeStart?: () => void;
  /** There is a tab more than fits: the row of tabs scrolls. */
  isShowSellToCorvane?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  extraHeaderStyle?: StyleProp<ViewStyle>;
  headerTextStyle?: StyleProp<TextStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  pageStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The index lives here, so the pager moves on without waiting for its parent to pass a new one.
 */
interface TabPagerState {
  navigation: TabPagerNavigation;
  /** Set only in a scrolling page. */
  height?: number;
  isMoving: boolean;
}

/** Pages side by side under a row of tabs, changed by tapping a tab or by swiping. */
export class TabPager extends Component<TabPagerProps, TabPagerState> {
  static readonly AdjustPageHeightMode = AdjustPageHeightMode;
  static readonly TabHeight = TabHeight;

  override state: TabPagerState = { navigation: this.props.navigation, isMoving: false };

  /**
   * By key, with the header's height included. Kept out of the state, since measuring a page that
   * isn't current needs no redraw.
   */
  private heights: PageHeights = {};
  private pages = createRef<ScrollView>();
  /**
   * Width of one page, 0 until the first layout. Offsets are multiples of it.
   */
  private width = 0;
  /**
   * Counted in pages, not pixels; it starts at the first index so that the header's line is right
   * before any scrolling.
   */
  private position = new Animated.Value(this.props.navigation.index);
  private restTimer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.restTimer);
  }

  /** Moves to a page from code; the pager keeps its height. */
  _swipePage = (index: number) => {
    this.setState(({ navigation }) => ({ navigation: { ...navigation, index } }));
    this.scrollToPage(index, true);
  };

  /**
   * Looks in the props, not in the state, so that a page gets its newest content. Callers have to
   * cope with a route that is gone.
   */
  private getRoute = (key: string) =>
    this.props.navigation.routes.find((route) => route.key === key);

  private getHeight(key: string) {
    const { adjustPageHeightMode = AdjustPageHeightMode.FULL_SCREEN, tabBarHeight = TabBarHeight } =
      this.props;
    return getPagerHeight(
      adjustPageHeightMode,
      this.heights,
      key,
      this.getRoute(key),
      tabBarHeight,
    );
  }

  private getHeaderStyle = () =>
    this.props.headerStyle ?? TabPagerStyleFactory.getStyle().header.styles;

  /**
   * Only a number can be added to a page's height; a percentage or no height counts as 0.
   */
  private getHeaderHeight(): number {
    const height =
      StyleSheet.flatten(this.getHeaderStyle())?.height ??
      StyleSheet.flatten(this.props.extraHeaderStyle)?.height;
    return typeof height === 'number' ? height : 0;
  }

  private keepPageHeight = (key: string, event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    const { isStaticOrListView, parentIsScrollView } = this.props;
    const headerHeight = this.getHeaderHeight();
    // A first layout of 0 stores just the header's height, which isn't more than itself, so the
    // next measurement still replaces it.
    const isSettled = isStaticOrListView && (this.heights[key] ?? 0) > headerHeight;
    if (!isSettled) {
      // Has to come before getHeight below, which reads this entry. With the default header of 49,
      // a page of 600 is stored as 649.
      this.heights[key] = this.getRoute(key)?.isEmpty ? undefined : height + headerHeight;
    }
    const isCurrent = key === String(this.state.navigation.index);
    // Other pages are only noted: their heights take effect when the tab changes. A height of 0
    // would fold up the pager.
    if (isCurrent && height > 0 && parentIsScrollView) {
      this.setState({ height: this.getHeight(key) });
    }
  };

  /** Browsers jump: a glide that pauses or is interrupted there would pass for a swipe elsewhere. */
  private scrollToPage(index: number, mayGlide: boolean) {
    const animated = mayGlide && !isBrowser;
    // Set before scrolling, because a scroll to where the pages already stand may bring no event,
    // and the timer in waitForRest would then settle on an old offset.
    this.lastX = index * this.width;
    this.setState({ isMoving: animated });
    this.pages.current?.scrollTo({ x: this.lastX, animated });
    this.waitForRest();
  }

  private changeTab = (index: number) => {
    const { navigation, parentIsScrollView, onRequestChangeTab } = this.props;
    const key = String(index);
    const isDisabled = this.getRoute(key)?.isDisabled;
    // A swipe onto a disabled page ends here as well, and the pages glide back to the current one.
    if (isDisabled || index === this.state.navigation.index) {
      this.scrollToPage(this.state.navigation.index, true);
      return;
    }
    if (parentIsScrollView) {
      this.setState({ height: this.getHeight(key) });
    }
    // The list of routes is taken from the props again here; the index beside it is replaced by
    // the new one.
    this.setState({ navigation: { ...navigation, index } });
    this.scrollToPage(index, true);
    onRequestChangeTab?.(index);
  };

  /** The pages stand still: the one that is seen is the current one. */
  private settle = (x: number) => {
    // Comes before changeTab, which may set the pages moving again.
    this.setState({ isMoving: false });
    // With a width of 375, an offset of 380 gives 1.01, hence page 1. Before the first layout a
    // division by 0 would give no usable index.
    const index = this.width > 0 ? Math.round(x / this.width) : this.state.navigation.index;
    if (index !== this.state.navigation.index) {
      this.changeTab(index);
    }
  };

  private lastX = 0;

  private waitForRest() {
    // Each scroll event restarts the wait, so settle runs only after REST_MS without one.
    clearTimeout(this.restTimer);
    if (isBrowser) {
      this.restTimer = setTimeout(() => this.settle(this.lastX), REST_MS);
    }
  }

  private handleScroll = ({ nativeEvent }: ScrollEvent) => {
    this.lastX = nativeEvent.contentOffset.x;
    if (this.width > 0) {
      // At a width of 375, an offset of 562.5 gives 1.5: the line stands halfway between the
      // second and the third tab.
      this.position.setValue(this.lastX / this.width);
    }
    // Set once per movement, which spares a redraw for each scroll event.
    if (!this.state.isMoving) {
      this.setState({ isMoving: true });
    }
    this.waitForRest();
  };

  private handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width } = nativeEvent.layout;
    // After a turn of the screen the old offset would lie between two pages, so the current page
    // is sought again, without a glide.
    if (width > 0 && width !== this.width) {
      this.width = width;
      this.scrollToPage(this.state.navigation.index, false);
    }
  };

  private renderPage = (route: TabPagerRoute, position: number) => {
    const { navigation, isMoving } = this.state;
    const { parentIsScrollView, pageStyle } = this.props;
    const current = this.getRoute(route.key) ?? route;
    // While the pages move, a neighbour may come into sight, so none is hidden.
    const isShown = isMoving || position === navigation.index;
    // A page in a scrolling parent is measured, so the pager's height must not stretch or cut it.
    const isMeasured = parentIsScrollView && !current.isEmpty;
    return (
      <View
        key={route.key}
        style={[
          styles.page,
          SNAP_PAGE,
          TabPagerStyleFactory.getStyle().page.styles,
          pageStyle,
          !isShown && styles.hidden,
        ]}
        accessibilityElementsHidden={!isShown}
        importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
      >
        <View
          style={isMeasured ? styles.free : styles.fill}
          onLayout={(event) => this.keepPageHeight(route.key, event)}
        >
          {current.content}
        </View>
      </View>
    );
  };

  override render() {
    const {
      parentIsScrollView,
      swipeEnabled = true,
      isShowSellToCorvane,
      pageStyle,
      onSwipeStart,
    } = this.props;
    const { navigation, height } = this.state;
    const { backgroundColor } = StyleSheet.flatten(pageStyle) ?? {};
    return (
      <View
        style={[
          parentIsScrollView ? { height, backgroundColor } : styles.fill,
          this.props.containerStyle,
        ]}
      >
        <TabPagerHeader
          tabs={navigation.routes.map((route) => this.getRoute(route.key) ?? route)}
          index={navigation.index}
          position={this.position}
          isScrolling={!!isShowSellToCorvane}
          onPressTab={this.changeTab}
          style={[this.getHeaderStyle(), this.props.extraHeaderStyle]}
          textStyle={this.props.headerTextStyle}
          tabStyle={this.props.tabStyle}
          indicatorStyle={this.props.indicatorStyle}
        />
        <ScrollView
          ref={this.pages}
          style={[styles.fill, SNAP_PAGES]}
          contentContainerStyle={{ width: `${navigation.routes.length * 100}%` }}
          horizontal
          tabIndex={isBrowser ? 0 : undefined}
          pagingEnabled={!isBrowser}
          scrollEnabled={swipeEnabled}
          keyboardShouldPersistTaps="handled"
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={FRAME_MS}
          onLayout={this.handleLayout}
          onScroll={this.handleScroll}
          onScrollBeginDrag={onSwipeStart}
          onMomentumScrollEnd={({ nativeEvent }) => this.settle(nativeEvent.contentOffset.x)}
        >
          {navigation.routes.map(this.renderPage)}
        </ScrollView>
      </View>
    );
  }
}

/**
 * The content is as many times the pager's width as there are pages, and `page` shares it out
 * evenly: three pages in 375 make 1125, 375 each. The offsets rely on that.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  free: { position: 'absolute', top: 0, left: 0, right: 0 },
  page: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  // Only browsers know `visibility`: it takes the fields of other pages out of the tab order.
  hidden: { visibility: 'hidden' } as ViewStyle,
});
