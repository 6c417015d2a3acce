/*
 * Lists the submitted sells and asks its owner for more near the end. The owner keeps the data and
 * the paging, and the list reads both through functions when it renders or scrolls. In return the
 * owner switches the spinners, shows failures and scrolls through the methods that start with an
 * underscore and `scrollTo`. The list itself remembers only its height, the tapped sell and the
 * current failure.
 */
import { Component, createRef } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import type { ListViewInstance } from '../../../catalogue/components/ListBuilder';
import { ToggleSpinner } from '../../../catalogue/components/ToggleSpinner';
import { GridLayout } from '../../../core/common/GridLayout';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { LabelStore } from '../../../localisation/LabelStore';
import { FRAME_MS, type ScrollEvent } from '../../../ui/scrolling/sceneScroll';
import { FloatingFailureNote, type ListFailure } from '../../../ui/states/FloatingFailureNote';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import type { SubmittedViewData } from '../logic/SellBackSubmittedFetchHelper';
import { SellBackStyleFactory } from './SellBackStyleFactory';
import { SellBackSubmittedItemPhone, SellBackSubmittedItemTablet } from './SellBackSubmittedItem';

interface SellBackListViewProps {
  /**
   * A function, so new data show only when something renders the list again.
   */
  getViewData: () => SubmittedViewData;
  hasNextPage: () => boolean;
  onEndReached: () => void;
  onItemSelected: (id: Identifier) => void;
}

interface SellBackListViewState {
  /**
   * Null until the first tap. Until then the first row counts as chosen on tablets.
   */
  selectedId: Identifier | null;
  height: number;
  failure?: ListFailure;
}

/** So far before its end the list asks for more. */
const END_DISTANCE = 200;
/** A list that is too short to scroll can still be pulled by this much for its next page. */
const PULL = 12;

/** The submitted sells with their spinners. On tablets one of them is the chosen one. */
export class SellBackListView
  extends Component<SellBackListViewProps, SellBackListViewState>
  implements ListViewInstance
{
  override state: SellBackListViewState = { selectedId: null, height: 0 };

  private scrollView = createRef<ScrollView>();
  private topSpinner = createRef<ToggleSpinner>();
  private bottomSpinner = createRef<ToggleSpinner>();

  /**
   * Goes straight to the spinner by its ref, so switching it doesn't render the rows again. Before
   * the list is mounted it does nothing.
   */
  _showTopSpinner = (isShown: boolean) => this.topSpinner.current?.show(isShown);

  _showBottomSpinner = (isShown: boolean) => this.bottomSpinner.current?.show(isShown);

  /**
   * Called without an argument it takes the note away, which is also how the note closes itself.
   */
  _showFailure = (failure?: ListFailure) => this.setState({ failure });

  scrollTo = ({ offset, animated }: { offset: number; animated?: boolean }) =>
    this.scrollView.current?.scrollTo({ y: offset, animated });

  /**
   * An empty list never asks for more by scrolling, even if there is a next page.
   */
  private canLoadMore = () => this.props.getViewData().items.length > 0 && this.props.hasNextPage();

  private handleScroll = ({ nativeEvent }: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // What is left below the window. With content of 2000, a window of 600 and an offset of 1200
    // it is 200, which is just near enough to ask. Each further scroll event in that range asks
    // again, so `onEndReached` has to bear repeated calls.
    const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (rest <= END_DISTANCE && this.canLoadMore()) {
      this.props.onEndReached();
    }
  };

  /**
   * Measures the outer view and not the content, as the pull below needs the height of the window.
   */
  private measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ height: nativeEvent.layout.height });

  /**
   * Marks the row and tells the owner, on phones too, where the mark isn't drawn.
   */
  private select = (id: Identifier) => {
    this.setState({ selectedId: id });
    this.props.onItemSelected(id);
  };

  /**
   * While there is a next page the content is at least 12 higher than the window: 512 for a window
   * of 500. A single short row can then still be scrolled, and only a scroll event starts the next
   * load. After the last page the extra height goes away.
   */
  override render() {
    const { submitted } = SellBackStyleFactory.getStyle();
    return (
      <View style={SellStyleFactory.getStyle().fill} onLayout={this.measure}>
        <ToggleSpinner ref={this.topSpinner} />
        <ScrollView
          ref={this.scrollView}
          contentContainerStyle={[
            !GridLayout.isTablet && submitted.cards,
            this.canLoadMore() && { minHeight: this.state.height + PULL },
          ]}
          scrollEventThrottle={FRAME_MS}
          onScroll={this.handleScroll}
        >
          {this.props.getViewData().items.map(this.renderRow)}
        </ScrollView>
        <ToggleSpinner ref={this.bottomSpinner} extraStyle={submitted.bottomSpinner} />
        <FloatingFailureNote failure={this.state.failure} onClose={() => this._showFailure()} />
      </View>
    );
  }

  /**
   * Before any tap the row at index 0 is the selected one; after it only the row with the tapped
   * id is. If no row has that id any more, none is marked.
   */
  private renderRow = (item: SellBackSale, index: number) => {
    const { selectedId } = this.state;
    const row = { item, onItemSelected: this.select, language: LabelStore.getLanguage() };
    return GridLayout.isTablet ? (
      <SellBackSubmittedItemTablet
        key={index}
        {...row}
        isSelected={selectedId === null ? index === 0 : item.Id === selectedId}
      />
    ) : (
      <SellBackSubmittedItemPhone key={index} {...row} />
    );
  };
}
