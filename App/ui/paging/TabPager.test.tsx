/*
 * Renders a TabPager with three pages, feeds it made-up layout events, and checks its outer height
 * and which tab is current. The test renderer lays nothing out by itself, so setUp reports a
 * height for each page before a test presses tabs or reads the pager's height. The header's own
 * height is added to those numbers: a page of 600 makes a pager of 649.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { NavBarHeight } from '../../core/common/styleTokens';
import { CvnText } from '../text/CvnText';
import { TabPager, type TabPagerProps, type TabPagerRoute } from './TabPager';

const PAGE_HEIGHTS = [600, 300, 100];
/**
 * The same subtraction as in the pager's full-screen mode. setUp passes no tabBarHeight by itself,
 * so this 49 has to equal the pager's default TabBarHeight.
 */
const FREE = Dimensions.get('window').height - 49 - NavBarHeight;
const { FULL_SCREEN, FIT_CONTENT, MAX_CONTENT } = TabPager.AdjustPageHeightMode;

function setUp(props: Partial<TabPagerProps>, changes: Partial<TabPagerRoute>[] = []) {
  const pager = createRef<TabPager>();
  const onRequestChangeTab = jest.fn();
  const routes = PAGE_HEIGHTS.map((_height, index) => ({
    key: String(index),
    title: `TAB ${index}`,
    content: <CvnText>{`page ${index}`}</CvnText>,
    ...changes[index],
  }));
  const { root } = render(
    <TabPager
      ref={pager}
      navigation={{ index: 0, routes }}
      parentIsScrollView
      onRequestChangeTab={onRequestChangeTab}
      {...props}
    />,
  );
  // The event climbs from the text to the nearest onLayout, the one that measures the page. Pages
  // beside the current one are hidden, so the query has to include hidden elements.
  const layOut = (index: number, height: number) =>
    fireEvent(screen.getByText(`page ${index}`, { includeHiddenElements: true }), 'layout', {
      nativeEvent: { layout: { x: 0, y: 0, width: 375, height } },
    });
  PAGE_HEIGHTS.forEach((height, index) => layOut(index, height));
  return {
    pager,
    layOut,
    onRequestChangeTab,
    choose: (index: number) => fireEvent.press(screen.getByText(`TAB ${index}`)),
    getHeight: () => StyleSheet.flatten(root.props.style).height,
  };
}

test.each([
  // The tabs' own 49 count in.
  ['as high as its page', { adjustPageHeightMode: FIT_CONTENT }, [649, 349, 149]],
  ['as high as the highest page', { adjustPageHeightMode: MAX_CONTENT }, [649, 649, 649]],
  [
    'at least as high as the free window',
    { adjustPageHeightMode: FULL_SCREEN },
    [Math.max(649, FREE), Math.max(349, FREE), Math.max(149, FREE)],
  ],
  [
    'free in a parent that does not scroll',
    { parentIsScrollView: false },
    Array(3).fill(undefined),
  ],
])('is %s', (_rule, props, heights) => {
  const { choose, getHeight } = setUp(props);
  const seen = PAGE_HEIGHTS.map((_height, index) => {
    // Tab 0 is already open, so its height stems from the first layout; the other two get theirs
    // in changeTab.
    choose(index);
    return getHeight();
  });
  expect(seen).toEqual(heights);
});

test('an empty page takes the room that its route asks for', () => {
  // An empty page's measured 300 is dropped, so full-screen mode takes the larger of 0 and 222.
  const { choose, getHeight } = setUp({}, [{}, { isEmpty: true, spaceAround: 222 }]);
  choose(1);
  expect(getHeight()).toBe(222);
});

test('a list page keeps the height that it was first measured with', () => {
  const { layOut, getHeight } = setUp({
    adjustPageHeightMode: FIT_CONTENT,
    isStaticOrListView: true,
  });
  // The 649 kept so far is more than the header's 49, so the page counts as measured and 5049 is
  // not taken.
  layOut(0, 5000);
  expect(getHeight()).toBe(649);
});

test('a disabled tab stays closed; code may move the pager without a notice', () => {
  const { pager, choose, onRequestChangeTab } = setUp({}, [{}, { isDisabled: true }]);
  // getByRole throws unless exactly one tab is selected.
  const getCurrent = () => screen.getByRole('tab', { selected: true }).props.children;
  const isCurrent = (index: number) =>
    screen.getAllByRole('tab')[index].props.accessibilityState?.selected;
  choose(1);
  expect(isCurrent(0)).toBe(true);
  choose(2);
  expect(onRequestChangeTab.mock.calls).toEqual([[2]]);
  act(() => pager.current?._swipePage(0));
  expect(isCurrent(0)).toBe(true);
  expect(getCurrent()).toBeTruthy();
  expect(onRequestChangeTab).toHaveBeenCalledTimes(1);
});
