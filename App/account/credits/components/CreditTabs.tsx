/*
 * Shows the credit movements and the expiring groups as two tabs, with one empty view that serves
 * whichever of them has no rows. That view should fill what is left of the window, so its size
 * depends on the header height that the screen measures and passes down.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NavBarHeight, TabBarHeight } from '../../../core/common/styleTokens';
import { useWindowSize } from '../../../core/common/windowSize';
import { labelsOf } from '../../../localisation/LabelStore';
import { TabPager } from '../../../ui/paging/TabPager';
import { EmptyView } from '../../../ui/states/EmptyView';
import { TextLink } from '../../components/TextLink';
import type { CreditHistory } from '../requests/CreditService';
import { CreditHistoryRow, ExpiringCreditRow } from './creditRows';
import { CreditStyleFactory } from './CreditStyleFactory';

/** What the empty view needs to be centred in. */
const EMPTY_VIEW_HEIGHT = 205;

interface CreditTabsProps {
  credits: CreditHistory;
  /** Of what stands above; null until it has been measured. */
  headerHeight: number | null;
  onFindOutMore: () => void;
}

const getLabel = labelsOf('creditScreen-');

/** The history of the credits, and those that expire. */
export function CreditTabs({ credits, headerHeight, onFindOutMore }: CreditTabsProps) {
  const { width, height } = useWindowSize();
  const style = CreditStyleFactory.getStyle(width);
  // The 0 merely keeps the sum a number: while the height is null the empty view is not built, and
  // this result goes unused.
  const space = height - NavBarHeight - (headerHeight ?? 0) - TabPager.TabHeight - TabBarHeight;

  // With 300 left the box is 300 high and its content centred; with 180, or exactly 205, the
  // content sets the height and gets 65 above and below. Before the header is measured an empty
  // tab stays blank, so the view does not jump once the height is known.
  const emptyView = headerHeight !== null && (
    <View
      style={
        space > EMPTY_VIEW_HEIGHT ? [style.empty.centred, { height: space }] : style.empty.spaced
      }
    >
      <EmptyView
        style={style.empty.view}
        title={getLabel('noCreditTitle')}
        description={getLabel('noCreditContent')}
      />
      <TextLink text={getLabel('findOutMore')} onPress={onFindOutMore} />
    </View>
  );
  const buildTab = (key: string, name: string, rows: ReactNode[]) => ({
    key,
    title: getLabel(name),
    content: rows.length > 0 ? <View style={style.list}>{rows}</View> : emptyView,
  });
  // Entries carry no id, so their position is the key: after a reload, a row is reused for
  // whatever entry now stands in its place.
  const routes = [
    buildTab(
      '0',
      'history',
      credits.History.map((entry, index) => <CreditHistoryRow key={index} entry={entry} />),
    ),
    buildTab(
      '1',
      'expiring',
      credits.Expiring.map((group, index) => <ExpiringCreditRow key={index} group={group} />),
    ),
  ];
  return (
    <TabPager
      navigation={{ index: 0, routes }}
      parentIsScrollView
      adjustPageHeightMode={TabPager.AdjustPageHeightMode.FIT_CONTENT}
      pageStyle={style.page}
    />
  );
}
