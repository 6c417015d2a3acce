/*
 * Draws the tabs, measures each one, and lays a line under them that follows the pages' position.
 * Every tab reports its place through keepCell, and the line appears once all are known. A press
 * only calls onPressTab; the new index comes back through the props, and a scrolling row then
 * brings that tab to its middle.
 */
import { Component, createRef } from 'react';
import {
  Animated,
  ScrollView,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { CvnText } from '../text/CvnText';
import { TabPagerStyleFactory } from './TabPagerStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

interface TabPagerHeaderProps {
  tabs: readonly { key: string; title?: string; isDisabled?: boolean }[];
  index: number;
  /** Between 0 and the last tab: where the pages stand while they move. */
  position: Animated.Value;
  isScrolling: boolean;
  onPressTab: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
}

/**
 * A tab's place within the row, in the same coordinates as the line's `left`.
 */
interface Cell {
  x: number;
  width: number;
}

/** The row of tabs, with a line under the current one that moves along with the pages. */
export class TabPagerHeader extends Component<TabPagerHeaderProps, { cells: Cell[] }> {
  override state: { cells: Cell[] } = { cells: [] };

  private scrollView = createRef<ScrollView>();
  /**
   * Width of the visible part, not of the whole row when that scrolls.
   */
  private width = 0;

  override componentDidUpdate(prevProps: TabPagerHeaderProps) {
    if (prevProps.index !== this.props.index) {
      this.showCurrentTab();
    }
  }

  private showCurrentTab() {
    // Missing while the tab hasn't been laid out; the row then stays where it is.
    const cell = this.state.cells[this.props.index];
    if (cell) {
      // Puts the tab's middle in the middle of the view: 300 + 100 / 2 - 375 / 2 = 162.5. For the
      // first tabs this may fall below 0, so it is cut off there.
      const x = cell.x + cell.width / 2 - this.width / 2;
      this.scrollView.current?.scrollTo({ x: Math.max(0, x), animated: true });
    }
  }

  private keepCell = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    const { x, width } = nativeEvent.layout;
    // Several tabs may report before the next redraw, so each builds on the latest list instead of
    // on this.state.
    this.setState(({ cells }) => {
      const next = [...cells];
      next[index] = { x, width };
      return { cells: next };
    });
  };

  private renderIndicator() {
    const { tabs, position, indicatorStyle } = this.props;
    // Going by the tabs turns gaps in the measured list into real undefined entries, which `every`
    // would otherwise skip, and drops cells of tabs that are gone.
    const cells = tabs.map((_tab, index) => this.state.cells[index]);
    // `every` is true for an empty list, so no tabs at all needs its own test.
    if (tabs.length === 0 || !cells.every(Boolean)) {
      return null;
    }
    // An interpolation needs two points, which a single tab doesn't have.
    const points = cells.length > 1 ? cells : [cells[0], cells[0]];
    // Tabs at 0, 125 and 250 with a position of 0.5 put the line at 62.5. Clamping keeps it from
    // running past the outer tabs.
    const follow = (values: number[]) =>
      position.interpolate({
        inputRange: points.map((_point, index) => index),
        outputRange: values,
        extrapolate: 'clamp',
      });
    return (
      <Animated.View
        style={[
          TabPagerStyleFactory.getStyle().indicator.styles,
          indicatorStyle,
          { left: follow(points.map(({ x }) => x)), width: follow(points.map((p) => p.width)) },
        ]}
      />
    );
  }

  private renderTabs() {
    const { tabs, index: current, isScrolling, onPressTab, textStyle, tabStyle } = this.props;
    const { tab } = TabPagerStyleFactory.getStyle();
    return tabs.map(({ key, title, isDisabled }, index) => (
      <TouchSurface
        key={key}
        style={[tab.styles, isScrolling && tab._scrolling.styles, tabStyle]}
        onPress={() => onPressTab(index)}
        onLayout={(event) => this.keepCell(index, event)}
        role="tab"
        aria-selected={index === current}
        // A tab without a title only keeps its place free.
        aria-hidden={!title}
        disabled={isDisabled}
      >
        {title ? (
          <CvnText
            style={[tab.text, textStyle, isDisabled && tab._disabled.text]}
            numberOfLines={isScrolling ? 1 : 2}
          >
            {title}
          </CvnText>
        ) : null}
      </TouchSurface>
    ));
  }

  override render() {
    const { isScrolling, style } = this.props;
    const { header } = TabPagerStyleFactory.getStyle();
    // The line sits in the same row as the tabs, so it scrolls along with them.
    const row = (
      <View style={header.row} role="tablist">
        {this.renderTabs()}
        {this.renderIndicator()}
      </View>
    );
    return (
      <View
        style={style}
        onLayout={({ nativeEvent }) => {
          // No state, since only showCurrentTab reads it and nothing has to be redrawn.
          this.width = nativeEvent.layout.width;
        }}
      >
        {isScrolling ? (
          <ScrollView
            ref={this.scrollView}
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={{ minWidth: '100%' }}
          >
            {row}
          </ScrollView>
        ) : (
          row
        )}
      </View>
    );
  }
}
