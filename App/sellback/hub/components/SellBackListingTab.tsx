/*
 * Turns the hub's tabs into the pages of a pager, each with its title and content. The pager
 * counts in positions and the hub in tab values, so this part translates both ways. It keeps no
 * state: the hub passes in the selected tab and is told when another is wanted.
 */
import { type ReactNode, type Ref, useEffect } from 'react';
import { AnalyticsManager } from '../../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../../core/analytics/analyticsEvents';
import { SellBackTabView } from '../../../core/common/AppConstants';
import { LabelStore } from '../../../localisation/LabelStore';
import { TabPager } from '../../../ui/paging/TabPager';
import { type HubTab, TAB_TITLE_KEYS } from '../logic/hubTabs';
import { SellBackStyleFactory } from './SellBackStyleFactory';

interface SellBackListingTabProps {
  tabs: HubTab[];
  selectedTab: HubTab;
  renderTab: (tab: HubTab) => ReactNode;
  onRequestChangeTab: (tab: HubTab) => void;
  ref?: Ref<TabPager>;
}

/** The hub's pages under their titles. */
export function SellBackListingTab({
  tabs,
  selectedTab,
  renderTab,
  onRequestChangeTab,
  ref,
}: SellBackListingTabProps) {
  // The empty list of dependencies sends the event once per mount, and not at each change of tab.
  useEffect(() => AnalyticsManager.send(ANALYTICS_EVENTS.SELL_BACK), []);
  const { styles, narrowText } = SellBackStyleFactory.getStyle().tabs;
  // The catalogue tab makes the header more crowded, so it also switches the titles to a smaller
  // text.
  const hasThree = tabs.includes(SellBackTabView.SellToCorvane);
  // The content of every tab is built at each render, whether its page is in front or not.
  const routes = tabs.map((tab, position) => ({
    key: String(position),
    title: LabelStore.getLabelWithKey(TAB_TITLE_KEYS[tab]),
    content: renderTab(tab),
  }));
  // The selected tab has to be in `tabs`, or `indexOf` would give -1. Back from the pager,
  // position 1 of three tabs becomes the second entry of the same array.
  return (
    <TabPager
      ref={ref}
      navigation={{ index: tabs.indexOf(selectedTab), routes }}
      onRequestChangeTab={(position) => onRequestChangeTab(tabs[position])}
      isShowSellToCorvane={hasThree}
      headerStyle={styles}
      headerTextStyle={hasThree && narrowText}
    />
  );
}
