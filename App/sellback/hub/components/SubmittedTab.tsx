/*
 * Shows the submitted sales as a list, with the chosen sale in a pane beside it on tablets. The
 * first page with rows picks its first sale there, and later presses pick others; each choice is
 * noted in `chosenId` before its details load. Decisions start in the pane, go up through `onAsk`
 * and come back through `decide`. Since another sale may be chosen while a request runs, a
 * decision's results are compared with `chosenId` before they touch the pane, while the rows are
 * updated in either case.
 */
import { Component } from 'react';
import { View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { isSameId } from '../../../core/common/isSameId';
import { createLatestOnly } from '../../../core/common/latestOnly';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { followUp } from '../../../core/store/followUp';
import type { AppDispatch, AppThunk } from '../../../core/store/types';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { getUntoldText } from '../../../ui/boxes/failureMessages';
import { ListBesidePane } from '../../../ui/layout/ListBesidePane';
import { LoadFailureView } from '../../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../../ui/states/LoadingIndicator';
import { SellBackDetail } from '../../detail/components/SellBackDetail';
import type { SaleDetail } from '../../detail/logic/SaleDetail';
import { fetchSale, type SaleDecision, sendDecision } from '../../detail/requests/saleRequests';
import type { SubmittedViewData } from '../logic/SellBackSubmittedFetchHelper';
import { NoItemsYet } from './NoItemsYet';
import { SellBackStyleFactory } from './SellBackStyleFactory';
import { SellBackSubmittedList } from './SellBackSubmittedList';

interface SubmittedTabProps extends Pick<SceneProps, 'navigator' | 'switchTab'> {
  dispatch: AppDispatch;
  /** The first sells have come. */
  onSalesArrived: () => void;
  /** The hub asks the seller, and calls `decide` when it is confirmed. */
  onAsk: (decision: SaleDecision, sale: SaleDetail) => void;
  onProblem: (message: string) => void;
  onSubmitAgain: () => void;
}

interface SubmittedTabState {
  /** Why there is no list. */
  absence: 'empty' | 'failed' | null;
  /** The sell in the right pane of tablets: never another than the highlighted one. */
  sellBackDetail: SaleDetail | null;
  isFetchSellBack: boolean;
}

/** The submitted sells. A chosen one opens on phones, and shows beside the list on tablets. */
export class SubmittedTab extends Component<SubmittedTabProps, SubmittedTabState> {
  /**
   * `isFetchSellBack` starts as true so that the tablet pane shows its loading indicator, not the
   * failure view, until the first page has picked a sale.
   */
  override state: SubmittedTabState = {
    absence: null,
    sellBackDetail: null,
    isFetchSellBack: true,
  };

  /**
   * Kept out of the state because it must change at once: code that resumes after an await
   * compares its own id with this one.
   */
  private chosenId: Identifier = '';
  /**
   * Set by the first page that has rows, so that later pages neither announce the arrival again
   * nor replace the sale chosen on a tablet.
   */
  private hasSales = false;
  /** The sells whose decision is under way: another may be chosen and decided meanwhile. */
  private deciding = new Set<Identifier>();
  private latestOnly = createLatestOnly();
  /**
   * Made once for each tab, so the loaded rows outlive the moments in which `render` shows
   * something else. The setters come before `build`, which reads the options.
   */
  private list = new SellBackSubmittedList()
    .setFetchOptions({ pageSize: 25, pageNumber: 1 })
    .setOnItemSelected((id) => this.choose(id))
    .setFetchCompletedCallback((viewData) => this.handlePage(viewData))
    .setFetchErrorCallback(() => this.setState({ absence: 'failed' }))
    .build();

  /**
   * A tab that is merely empty is left as it is.
   */
  retryIfFailed() {
    if (this.state.absence === 'failed') {
      this.retry();
    }
  }

  async decide(decision: SaleDecision, shown: SaleDetail) {
    // The id is fixed here, as `chosenId` may point to another sale by the time the answer comes.
    // A second decision on the same sale is dropped while the first is running.
    const id = this.chosenId;
    if (!this.deciding.has(id)) {
      this.deciding.add(id);
      // The details stay in the state, so the pane is covered and not emptied while the decision
      // is sent.
      this.setState({ isFetchSellBack: true });
      await this.send(id, decision, shown).catch((error: ApiError) => {
        this.props.onProblem(getUntoldText(error));
        // If sale 7 fails after sale 9 was chosen, the message is still shown, but the loading
        // state now belongs to 9 and is left alone.
        if (isSameId(id, this.chosenId)) {
          this.setState({ isFetchSellBack: false });
        }
      });
      // Reached after a failure too, because the catch above ends the rejection; the same sale can
      // then be decided again.
      this.deciding.delete(id);
    }
  }

  private async send(id: Identifier, decision: SaleDecision, shown: SaleDetail) {
    const { dispatch } = this.props;
    // Given to the request so that it can show a sale before the reload below. The row changes in
    // any case, the pane only while this sale is still the chosen one.
    const show = (sellBackDetail: SaleDetail) => {
      this.updateRow(sellBackDetail);
      if (isSameId(id, this.chosenId)) {
        this.setState({ sellBackDetail });
      }
    };
    await dispatch(sendDecision(id, decision, shown, show));
    const reload = followUp(fetchSale(id));
    // The reload runs once, on one of two ways: through the pane when the sale is still chosen, or
    // quietly for its row alone. The first is not awaited, so `decide` lets go of the id without
    // waiting for it.
    if (isSameId(id, this.chosenId)) {
      void this.showSale(id, reload);
    } else {
      const sale = await dispatch(reload);
      if (sale) {
        this.updateRow(sale);
      }
    }
  }

  /** The list loads when it comes on the page. */
  private retry = () => this.setState({ absence: null });

  /**
   * `items` holds the rows of all pages so far, and the list passes on an empty result only when
   * no page follows. No items therefore means that there are no sales at all.
   */
  private handlePage({ items }: SubmittedViewData) {
    if (items.length === 0) {
      this.setState({ absence: 'empty' });
    } else if (!this.hasSales) {
      this.hasSales = true;
      this.props.onSalesArrived();
      if (GridLayout.isTablet) {
        void this.showSale(items[0].Id ?? '');
      }
    }
  }

  /**
   * An arrow field, because phones hand it to the detail screen, which gets it without this tab.
   */
  private updateRow = (sale: SellBackSale) => this.list.fetchHelper.updateSale(sale);

  private choose(id: Identifier) {
    if (GridLayout.isTablet) {
      void this.showSale(id);
    } else {
      this.props.navigator.go({
        name: 'sellBackDetail',
        resourceId: id,
        onCancelSellback: this.updateRow,
      });
    }
  }

  /**
   * `request` lets a caller bring its own way of loading the same sale, as `send` does after a
   * decision. The old details are cleared first, so the pane never shows one sale under the
   * highlight of another.
   */
  private async showSale(
    id: Identifier,
    request: AppThunk<Promise<SaleDetail | undefined>> = fetchSale(id),
  ) {
    this.chosenId = id;
    this.setState({ sellBackDetail: null, isFetchSellBack: true });
    // The row is updated inside the load itself, ahead of `latestOnly`, so an answer that has been
    // overtaken by a newer choice still refreshes its own row.
    const load = this.props.dispatch(request).then((sale) => {
      if (sale) {
        this.updateRow(sale);
      }
      return sale ?? null;
    });
    // A failed load becomes null, which together with `isFetchSellBack` false makes the pane offer
    // another try. There is no comparison with `chosenId` here: keeping overtaken answers out of
    // the pane rests on `latestOnly`.
    const sellBackDetail = await this.latestOnly(load).catch(() => null);
    this.setState({ sellBackDetail, isFetchSellBack: false });
  }

  override render() {
    const { absence } = this.state;
    // An absence takes the place of the list view, so clearing it in `retry` puts the view back on
    // the page.
    if (absence) {
      return absence === 'empty' ? <NoItemsYet /> : <LoadFailureView onTryAgain={this.retry} />;
    }
    if (!GridLayout.isTablet) {
      return this.list.getListView();
    }
    return (
      <ListBesidePane list={this.list.getListView()} listWidth="32.5%">
        {this.renderChosenSale()}
      </ListBesidePane>
    );
  }

  private renderChosenSale() {
    const { navigator, switchTab, onAsk, onSubmitAgain } = this.props;
    const { sellBackDetail, isFetchSellBack } = this.state;
    // No details and nothing loading means that the load failed. Details while loading mean that a
    // decision is being sent, and these are drawn covered and hidden from screen readers.
    if (!sellBackDetail && !isFetchSellBack) {
      return <LoadFailureView onTryAgain={() => void this.showSale(this.chosenId)} />;
    }
    const { sale, coveredSale } = SellBackStyleFactory.getStyle().submitted;
    return (
      <>
        <LoadingIndicator visible={isFetchSellBack} />
        {sellBackDetail && (
          // A decision that comes to nothing leads back to the tab in which it was made.
          <View style={isFetchSellBack ? coveredSale : sale} aria-hidden={isFetchSellBack}>
            <SellBackDetail
              sellBackDetail={sellBackDetail}
              navigator={navigator}
              switchTab={switchTab}
              onDecide={(decision) => onAsk(decision, sellBackDetail)}
              onSubmitAgain={onSubmitAgain}
            />
          </View>
        )}
      </>
    );
  }
}
