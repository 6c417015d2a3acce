/*
 * Shows the size guide in three tabs: women, men and bags. The load puts the content through
 * readSizeGuide, and the state then decides between the spinner, the tabs and the failure view,
 * whose retry runs the same load.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { connect } from 'react-redux';
import { ProductActions } from '../core/store/ProductActions';
import type { AppDispatch } from '../core/store/types';
import { labelsOf } from '../localisation/LabelStore';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { TabPager } from '../ui/paging/TabPager';
import { LoadFailureView } from '../ui/states/LoadFailureView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { BagSizes } from './sizeChart/BagSizes';
import { readSizeGuide, type SizeTable } from './sizeChart/readSizeGuide';
import { SizeChartScreenStyleFactory } from './sizeChart/SizeChartScreenStyleFactory';
import { SizeTableView } from './sizeChart/SizeTableView';

type SizeChartProps = ScreenProps<'sizeChart'> & { dispatch: AppDispatch };

/**
 * Null tables mean failure only once `isFetching` is false; before that they mean that the load is
 * still running.
 */
interface SizeChartState {
  isFetching: boolean;
  /** The women's and the men's. */
  tables: [SizeTable[], SizeTable[]] | null;
}

const getLabel = labelsOf('SizeChartScreen-');

/** Converts sizes between the countries' systems, and shows how we measure. */
class SizeChart extends Screen<SizeChartProps, SizeChartState>('sizeChart') {
  override state: SizeChartState = { isFetching: true, tables: null };

  componentDidFirstFocus() {
    void this.load();
  }

  private load = async () => {
    // Needed for a second try: it hides the failure view and brings the spinner back.
    this.setState({ isFetching: true });
    const content = await this.props.dispatch(ProductActions.ActionCreator.getSizeGuideContent());
    // Both fields change in one update, so the failure view can't flash up between the end of the
    // load and the arrival of the tables.
    this.setState({ isFetching: false, tables: readSizeGuide(content) });
  };

  private renderTabs([women, men]: [SizeTable[], SizeTable[]]) {
    const { fill, page } = SizeChartScreenStyleFactory.getStyle();
    const renderTable = (table: SizeTable, index: number) => (
      <SizeTableView key={index} table={table} />
    );
    // Pairs of title and content, in tab order. The first two titles are upper-cased by the rules
    // of the locale; the third is shown as its label stands.
    const tabs: [string, ReactNode][] = [
      [getLabel('women').toLocaleUpperCase(), women.map(renderTable)],
      [getLabel('men').toLocaleUpperCase(), men.map(renderTable)],
      [getLabel('BAG'), <BagSizes key="bags" />],
    ];
    // The position can serve as the key because the order of the tabs is fixed.
    const routes = tabs.map(([title, content], index) => ({
      key: String(index),
      title,
      content: (
        <ScrollView contentContainerStyle={page} tabIndex={0}>
          {content}
        </ScrollView>
      ),
    }));
    // The tables scroll sideways themselves.
    return <TabPager navigation={{ index: 0, routes }} pageStyle={fill} swipeEnabled={false} />;
  }

  override render() {
    const { navigator } = this.props;
    const { isFetching, tables } = this.state;
    // As the root of its stack the screen has nothing to go back to, so the bar gets no back
    // handler.
    const navBar = NavBarFactory.create('sizeChart', {
      title: getLabel('SizeChart'),
      onBackPress: navigator.isRootScreen() ? undefined : navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        <LoadingIndicator visible={isFetching} />
        {tables && this.renderTabs(tables)}
        {!tables && !isFetching && <LoadFailureView onTryAgain={() => void this.load()} />}
      </NavScene>
    );
  }
}

/**
 * Nothing is read from the store; connect() is here for the `dispatch` prop that load() uses.
 */
export const SizeChartScreen = connect()(SizeChart);
