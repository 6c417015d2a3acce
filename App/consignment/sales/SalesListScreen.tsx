/*
 * Lists the seller's requests page by page and, on tablets, shows the selected one beside the
 * list. The rows are kept in the component's state, while the detail of the selected request comes
 * from the store, which holds one request at a time. The first focus loads page 1, reaching the
 * end loads the next page, and a change of user starts over. On phones a tap opens the detail page
 * and no request is ever selected here, so the code for the pane and its boxes does nothing there.
 */
import { type ComponentProps, createRef } from 'react';
import { FlatList, type ListRenderItemInfo } from 'react-native';
import { connect } from 'react-redux';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { isSameId } from '../../core/common/isSameId';
import { createLatestOnly } from '../../core/common/latestOnly';
import { reportFault } from '../../core/common/reportFault';
import type { Identifier } from '../../core/common/types/Identifier';
import type { SellRequest } from '../../core/common/types/SellRequest';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import type { RootState } from '../../core/store/RootReducer';
import type { SalesState } from '../../core/store/SalesActions';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { ListBesidePane } from '../../ui/layout/ListBesidePane';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { EmptyView } from '../../ui/states/EmptyView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { SalesDetailContent } from './components/detail/SalesDetailContent';
import type { SalesDetailHost } from './components/detail/SalesDetailHost';
import { type NextPage, NextPageFooter } from './components/list/NextPageFooter';
import { SalesItem } from './components/list/SalesItem';
import { SalesListStyleFactory } from './components/list/SalesListStyleFactory';
import { TabletDetailHost } from './components/list/TabletDetailHost';
import { WhatIsWhiteGloveBanner } from './components/list/WhatIsWhiteGloveBanner';
import type { PayoutBoxes } from './components/payout/PayoutBoxes';
import { SalesPaymentContent } from './components/payout/SalesPaymentContent';
import { getRequestState, wasChangeAnswered } from './logic/salesSelectors';
import { SalesService } from './requests/SalesService';
import { loadSellRequest, reloadSellRequest } from './requests/sellRequestActions';

const INFO_ICON = require('../../res/images/sell-back-info-icon.png');
const SAD_BAG = require('../../res/images/icon-sad-shopping-bag.png');

const select = ({ profile, sales }: RootState) => ({
  profile: profile.data,
  country: profile.currentCountry?.IsoCode,
  sales,
});

type SalesListProps = ScreenProps<'salesList', typeof select>;

interface SalesListState {
  /**
   * Decides what is rendered: an indicator, the failure view, or the list with its empty form.
   */
  firstPage: 'loading' | 'loaded' | 'failed';
  salesListing: SellRequest[];
  /**
   * The number of rows the back office reports, which may be more than have been loaded.
   */
  totalSales: number;
  /**
   * The last page that was loaded, so the next one to ask for is page + 1.
   */
  page: number;
  nextPage: NextPage;
  /** On tablets, the request beside the list. */
  salesRequestId?: Identifier;
}

/**
 * Used both as the initial state and to reset. salesRequestId is spelled out because setState
 * merges: if the key were left out, the old selection would survive the reset.
 */
const NOTHING_LOADED: SalesListState = {
  firstPage: 'loading',
  salesListing: [],
  totalSales: 0,
  page: 1,
  nextPage: 'unasked',
  salesRequestId: undefined,
};

/**
 * The position keeps keys distinct if the same request turns up on two pages: 101 at positions 0
 * and 5 gives ProductItem-0-101 and ProductItem-5-101.
 */
const getRowKey = ({ id }: SellRequest, position: number) => `ProductItem-${position}-${id}`;
const renderScrollView = (props: ComponentProps<typeof SceneScrollView>) => (
  <SceneScrollView {...props} />
);

/** The seller's consignment requests; on tablets with the selected one beside them. */
class SalesList extends Screen<SalesListProps, SalesListState>('salesList') {
  override state = NOTHING_LOADED;

  /**
   * True once the first page has been asked for, and false again after it fails or the user
   * changes. It is a plain field because nothing is rendered from it and it must change at once,
   * without waiting for setState.
   */
  private focused = false;
  /**
   * First and later pages go through this same instance, so they count as one series of loads and
   * not as two.
   */
  private latestOnly = createLatestOnly();
  /**
   * Null until a request is selected, as the boxes are mounted only then; hence the optional calls
   * in the host.
   */
  private boxes = createRef<TabletDetailHost>();
  /**
   * Handed to both the payout content in the pane and the box host outside it, so the two work
   * with the same boxes.
   */
  private payoutBoxes = createRef<PayoutBoxes>();

  /**
   * The tablet counterpart of the phone page's host: counter-offers and price changes open in
   * boxes over this page instead of on pages of their own, and the payout is rendered in place.
   */
  private host: SalesDetailHost = {
    navigator: this.props.navigator,
    reload: () => this.reloadDetail(),
    confirm: (...asked) => this.boxes.current?.confirm(...asked),
    openCounterOffer: (offer) => this.boxes.current?.openCounterOffer(offer),
    openPriceChange: (prices) => this.boxes.current?.openPriceChange(prices),
    payout: { render: (currencyCode) => this.renderPayout(currencyCode) },
  };

  componentDidFocus() {
    // Covers the first focus, a focus after a failed first page, and one after the user changed
    // while this page was not on top.
    if (!this.focused) {
      void this.loadFirstPage();
    } else if (!getRequestState(this.props.sales, this.state.salesRequestId).isHeld) {
      // Another tab has shown another request meanwhile.
      this.reloadDetail();
    }
  }

  override componentDidChangeProps(prevProps: SalesListProps) {
    const { profile, sales } = this.props;
    // Rows of one user must not stay for another, so everything is dropped. Clearing focused first
    // lets the load start again, either in resume or at the next focus.
    if (profile?.ExternalId !== prevProps.profile?.ExternalId) {
      this.focused = false;
      this.setState(NOTHING_LOADED, this.resume);
    } else if (wasChangeAnswered(prevProps.sales, sales, this.state.salesRequestId)) {
      this.reloadChanged();
    }
    // Checked apart from the branches above, because new detail data can arrive with or without an
    // answered change.
    if (sales.data !== prevProps.sales.data) {
      this.updateRow(sales);
    }
  }

  private resume = () => {
    // Runs once the reset state is in place. A page that is not on top loads nothing now and waits
    // for its next focus; one that has begun loading meanwhile is left alone.
    if (!this.focused && this._isOnTop()) {
      void this.loadFirstPage();
    }
  };

  private async loadFirstPage() {
    // Set before the await, so another focus during the load does not ask for the first page
    // twice.
    this.focused = true;
    this.setState(NOTHING_LOADED);
    try {
      const { rows, total } = await this.latestOnly(SalesService.fetchPage(this.props.profile, 1));
      // Tablets start with the first row selected. An empty list gives undefined, and then no
      // detail is loaded and no boxes are mounted.
      const salesRequestId = GridLayout.isTablet ? rows[0]?.id : undefined;
      // The detail is loaded in the callback because reloadDetail reads the selection from state,
      // which is up to date only by then.
      this.setState(
        { firstPage: 'loaded', salesListing: rows, totalSales: total, salesRequestId },
        () => this.reloadDetail(),
      );
    } catch (error) {
      reportFault('Sales', error);
      // Lets the next focus try again, in addition to the button in the failure view.
      this.focused = false;
      this.setState({ firstPage: 'failed' });
    }
  }

  private loadNextPage = () => {
    const { totalSales, salesListing, nextPage, page } = this.state;
    // With a total of 3 and 2 rows loaded, 3 > 2 asks for page 2; once the third row is there, 3 >
    // 3 stops it. The second condition ignores further calls while a page is on its way. A page
    // that failed may be asked for again, by the footer's button or by reaching the end.
    if (totalSales > salesListing.length && nextPage !== 'loading') {
      this.setState({ nextPage: 'loading' });
      // The page number moves on only with success, so a retry after a failure asks for the same
      // page. The rows are appended to the state of that moment, which keeps a status that
      // updateRow has changed during the load.
      this.latestOnly(SalesService.fetchPage(this.props.profile, page + 1)).then(
        ({ rows }) =>
          this.setState((state) => ({
            salesListing: [...state.salesListing, ...rows],
            page: page + 1,
            nextPage: 'unasked',
          })),
        (error) => {
          reportFault('Sales', error);
          this.setState({ nextPage: 'failed' });
        },
      );
    }
  };

  private reloadDetail = (request = loadSellRequest) => {
    const { salesRequestId } = this.state;
    // Nothing is selected on phones or before the first page has arrived, and then there is
    // nothing to load.
    if (salesRequestId !== undefined) {
      void this.props.dispatch(request(salesRequestId));
    }
  };

  private reloadChanged = () => this.reloadDetail(reloadSellRequest);

  /** On tablets the row's status follows the detail's. */
  private updateRow({ data, requestId }: SalesState) {
    // The data must belong to the selected request and its sku must contain the request's id: for
    // 101, WG-101 passes. Otherwise the row keeps the status it has.
    if (
      isSameId(requestId, this.state.salesRequestId) &&
      getText(data?.sku).includes(String(requestId))
    ) {
      // Makes a new array and a new object for the matching row, because FlatList does not notice
      // rows changed in place.
      this.setState(({ salesListing }) => ({
        salesListing: salesListing.map((row) =>
          isSameId(row.id, requestId)
            ? { ...row, wf_constant_code_states: data?.wf_constant_code_states }
            : row,
        ),
      }));
    }
  }

  private pressRow = (salesRequestId: Identifier) => {
    const { navigator, sales } = this.props;
    if (!GridLayout.isTablet) {
      navigator.go({ name: 'salesDetail', salesRequestId });
    } else if (!sales.isFetching && !sales.updateRequest?.isFetching) {
      // Taps are ignored while a request is loading or an update is under way, so the selection
      // cannot move in the middle of either. The load waits for the callback, since reloadDetail
      // takes the id from state.
      this.setState({ salesRequestId }, () => this.reloadDetail());
    }
  };

  private openWhiteGlove = () => this.props.navigator.go({ name: 'whiteGlove' });

  private isActive = () => this._isActiveScene();

  private renderRow = ({ item }: ListRenderItemInfo<SellRequest>) => (
    <SalesItem
      item={item}
      language={this.props.profile?.CorvaneLanguage}
      isSelected={isSameId(item.id, this.state.salesRequestId)}
      onItemClick={this.pressRow}
    />
  );

  private renderPayout(currencyCode: string) {
    const { salesRequestId } = this.state;
    return (
      salesRequestId !== undefined && (
        <SalesPaymentContent
          salesRequestId={salesRequestId}
          currencyCode={currencyCode}
          profile={this.props.profile}
          isActiveScene={this.isActive}
          boxes={this.payoutBoxes}
          dispatch={this.props.dispatch}
        />
      )
    );
  }

  private renderContent() {
    const { profile, sales } = this.props;
    const { firstPage, salesListing, nextPage, salesRequestId } = this.state;
    // Loading and failure are settled before the rows are counted, as both leave the list without
    // rows and would otherwise pass for an empty one.
    if (firstPage === 'loading') {
      return <LoadingIndicator visible />;
    }
    if (firstPage === 'failed') {
      return <LoadFailureView onTryAgain={() => void this.loadFirstPage()} />;
    }
    // Goes by the rows received and not by the reported total, so a page without rows counts as
    // empty even if the total is 3.
    if (salesListing.length === 0) {
      return (
        <EmptyView
          image={SAD_BAG}
          title={LabelStore.getLabelWithKey('salesListScreen-emptyTitle')}
          description={LabelStore.getLabelWithKey('salesListScreen-emptyDescription')}
        />
      );
    }
    // FlatList redraws its rows when data or extraData changes. renderRow also reads the selection
    // and the language, so both are joined into extraData; without it the highlight would stay on
    // the old row.
    const list = (
      <FlatList
        data={salesListing}
        extraData={`${salesRequestId} ${profile?.CorvaneLanguage}`}
        keyExtractor={getRowKey}
        renderItem={this.renderRow}
        renderScrollComponent={renderScrollView}
        alwaysBounceVertical={false}
        onEndReached={this.loadNextPage}
        onEndReachedThreshold={0.2}
        ListFooterComponent={<NextPageFooter nextPage={nextPage} onTryAgain={this.loadNextPage} />}
      />
    );
    if (!GridLayout.isTablet) {
      return list;
    }
    // The list is given a width of 280, and the pane stays empty while nothing is selected.
    return (
      <ListBesidePane list={list} listWidth={280}>
        {salesRequestId !== undefined && (
          <SalesDetailContent
            salesRequestId={salesRequestId}
            sales={sales}
            language={profile?.CorvaneLanguage}
            host={this.host}
          />
        )}
      </ListBesidePane>
    );
  }

  private renderBoxes() {
    const { navigator, showTab, profile, dispatch } = this.props;
    const { salesRequestId } = this.state;
    // Mounted for the selected request only, which leaves phones without these boxes. A payout
    // chosen there reloads the detail just as an answered change does.
    return (
      salesRequestId !== undefined && (
        <TabletDetailHost
          ref={this.boxes}
          salesRequestId={salesRequestId}
          navigator={navigator}
          showTab={showTab}
          profile={profile}
          dispatch={dispatch}
          isActiveScene={this.isActive}
          payoutBoxes={this.payoutBoxes}
          onPayoutChosen={this.reloadChanged}
        />
      )
    );
  }

  override render() {
    const { navigator, country = '' } = this.props;
    // Without rows this is false, and spreading false adds nothing, so the help button appears
    // only beside a filled list.
    const info = this.state.salesListing.length > 0 && {
      rightComponent: (
        <SpokenImage source={INFO_ICON} accessibilityLabel={getAccessibilityLabel('help')} />
      ),
      onRightPress: this.openWhiteGlove,
    };
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesList', {
          title: LabelStore.getLabelWithKey('salesListScreen-whiteGlove'),
          onBackPress: navigator.back,
          ...info,
        })}
        extraStyle={SalesListStyleFactory.getStyle().page}
        bottomComponents={this.renderBoxes()}
      >
        {FeatureFlags.isCanSubmitWhiteGloves(country) && (
          <WhatIsWhiteGloveBanner onReadMore={this.openWhiteGlove} />
        )}
        {this.renderContent()}
      </NavScene>
    );
  }
}

export const SalesListScreen = connect(select)(SalesList);
