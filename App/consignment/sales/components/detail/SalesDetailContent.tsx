/*
 * Turns the stored state of one sell request into the page the seller sees. The state is checked
 * first for failure, then for loading or a lacking detail, and only then is the detail read into a
 * workflow. That workflow feeds the step indicator and one of two layouts: folding sections on
 * phones, tabs on tablets. Both layouts draw the same blocks and pass the host on to those that
 * act.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { GridLayout } from '../../../../core/common/GridLayout';
import type { Identifier } from '../../../../core/common/types/Identifier';
import type { SellRequestDetail } from '../../../../core/common/types/SellRequest';
import type { SalesState } from '../../../../core/store/SalesActions';
import { LabelStore } from '../../../../localisation/LabelStore';
import { ToggleItem } from '../../../../ui/folding/ToggleItem';
import { TabPager } from '../../../../ui/paging/TabPager';
import { TabPagerStyleFactory } from '../../../../ui/paging/TabPagerStyleFactory';
import { AwareKbScrollView } from '../../../../ui/scrolling/AwareKbScrollView';
import { LoadFailureView } from '../../../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../../../ui/states/LoadingIndicator';
import { CvnText } from '../../../../ui/text/CvnText';
import { getRequestState } from '../../logic/salesSelectors';
import { readWorkflow } from '../../logic/workflow';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';
import { DetailsBlock } from './DetailsBlock';
import { HistoryBlock } from './HistoryBlock';
import type { BlockProps, SalesDetailHost } from './SalesDetailHost';
import { SalesMultiStepIndicator } from './SalesMultiStepIndicator';
import { SummaryBlock } from './SummaryBlock';

interface SalesDetailContentProps {
  salesRequestId: Identifier;
  sales: SalesState;
  language?: string;
  host: SalesDetailHost;
}

/** A section that was opened has its place on the page by then. */
const LAYOUT_MS = 200;

/**
 * Kept outside the component so that the scroll view gets the same function on each render.
 */
const hasNoFields = () => false;

/**
 * The sections are keyed by their kind, so a workflow must not hold two of one kind. They start
 * open, while the summary follows `isSummaryOpen`.
 */
function PhoneSections(props: BlockProps) {
  const { salesRequestId, workflow } = props;
  const scrollView = useRef<AwareKbScrollView>(null);
  const history = useRef<View>(null);
  // Closing the history sets no timer. The refs are read when the timer fires, not when it is set,
  // so a history that was folded again or unmounted within those 200 ms gives null and nothing
  // scrolls.
  const revealHistory = (isOpen: boolean) =>
    isOpen &&
    setTimeout(
      () => history.current && scrollView.current?._scrollToRef(history.current),
      LAYOUT_MS,
    );
  return (
    <AwareKbScrollView ref={scrollView} isActiveScene={hasNoFields}>
      <View style={SalesDetailStyleFactory.getStyle().topBand} />
      <ToggleItem
        title={LabelStore.getLabelWithKey('SalesDetailScreen-SaleSummaryHeader')}
        secondTitle={`#${salesRequestId}`}
        openToggle={workflow.isSummaryOpen}
        detail={<SummaryBlock {...props} />}
      />
      {workflow.sections.map((section) => (
        <ToggleItem
          key={section.kind}
          title={LabelStore.getLabelWithKey('SalesDetailScreen-DetailsHeader')}
          openToggle
          detail={<DetailsBlock section={section} {...props} />}
        />
      ))}
      {workflow.history.length > 0 && (
        <ToggleItem
          title={LabelStore.getLabelWithKey('SalesDetailScreen-HistoryHeader')}
          onToggle={revealHistory}
          detail={<HistoryBlock ref={history} workflow={workflow} />}
        />
      )}
    </AwareKbScrollView>
  );
}

function TabletTabs(props: BlockProps) {
  const { singleTab } = SalesDetailStyleFactory.getStyle();
  // Tablets show the first section only, where phones show them all. An empty list leaves
  // `section` undefined, and then there is no details tab.
  const {
    sections: [section],
    history,
  } = props.workflow;
  const scrolling = (block: ReactNode) => (
    <ScrollView tabIndex={0} bounces={false} showsVerticalScrollIndicator={false}>
      {block}
    </ScrollView>
  );
  // The summary is there in any case, so `routes[0]` below exists even when nothing else is added.
  const tabs = [
    {
      titleKey: 'SalesDetailScreen-SaleSummaryHeader',
      content: scrolling(<SummaryBlock {...props} />),
    },
  ];
  if (section) {
    const block = <DetailsBlock section={section} {...props} />;
    // The payout form scrolls by itself, over its button.
    tabs.push({
      titleKey: 'SalesDetailScreen-DetailsHeader',
      content: section.kind === 'payoutPrompt' ? block : scrolling(block),
    });
  }
  if (history.length > 0) {
    tabs.push({
      titleKey: 'SalesDetailScreen-HistoryHeader',
      content: scrolling(<HistoryBlock workflow={props.workflow} />),
    });
  }
  const routes = tabs.map(({ titleKey, content }, index) => ({
    key: String(index),
    title: LabelStore.getLabelWithKey(titleKey).toUpperCase(),
    content,
  }));
  // The details tab is pushed straight after the summary, so it has index 1 whenever there is a
  // section. Summary, details and history open on 1; summary and history alone open on 0. A single
  // tab is drawn by hand as a heading without the pager.
  if (routes.length > 1) {
    return <TabPager navigation={{ index: section ? 1 : 0, routes }} />;
  }
  return (
    <>
      <View style={singleTab.styles}>
        <CvnText style={TabPagerStyleFactory.getStyle().tab.text}>{routes[0].title}</CvnText>
        <View style={singleTab.bar} />
      </View>
      {routes[0].content}
    </>
  );
}

/** A covered screen never draws the spinner between two answers, so they are told apart by key. */
const answerKeys = new WeakMap<object, number>();
let answerCount = 0;

/**
 * One detail object keeps its number through all renders, and another object gets the next one.
 * The first answer has key 1 and keeps it when drawn again; a reloaded answer gets 2, so React
 * mounts the layout afresh and its folds and chosen tab start over. This relies on a new answer
 * being a new object: a detail changed in place would keep its old key.
 */
function getAnswerKey(detail: SellRequestDetail): number {
  const key = answerKeys.get(detail) ?? ++answerCount;
  answerKeys.set(detail, key);
  return key;
}

/** One sell request: how far it has come, what it is, and what the seller may do about it. */
export function SalesDetailContent({
  salesRequestId,
  sales,
  language,
  host,
}: SalesDetailContentProps) {
  // Failure is tested before loading, so a request flagged as both shows the retry view.
  const { isLoading, hasFailed, detail, isUpdating } = getRequestState(sales, salesRequestId);
  if (hasFailed) {
    return <LoadFailureView onTryAgain={host.reload} />;
  }
  // With neither a detail nor a load under way, the indicator is told to stay invisible.
  if (isLoading || !detail) {
    return <LoadingIndicator visible={isLoading} />;
  }
  const workflow = readWorkflow(detail, language);
  const Layout = GridLayout.isTablet ? TabletTabs : PhoneSections;
  // While an update runs, the spinner replaces the layout but the step indicator stays. That
  // unmounts the layout, so whatever its blocks hold in their own state is lost.
  return (
    <View style={SalesDetailStyleFactory.getStyle().page}>
      <SalesMultiStepIndicator current={workflow.step} />
      {isUpdating ? (
        <LoadingIndicator visible />
      ) : (
        <Layout
          key={getAnswerKey(detail)}
          salesRequestId={salesRequestId}
          workflow={workflow}
          host={host}
        />
      )}
    </View>
  );
}
