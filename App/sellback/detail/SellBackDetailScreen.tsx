/*
 * Loads one submitted sale on the first focus and lets the seller decide on it. A button in
 * SellBackDetail opens the confirmation through the modals' ref, the confirmation calls decide,
 * and send passes the decision on and fetches the sale anew. Each record that is fetched goes
 * through show, which updates the page and tells the list that led here. A null record with no
 * fetch under way brings up the failure view, whose retry runs load again.
 */
import { createRef } from 'react';
import { connect } from 'react-redux';
import { WishlistListBuilder } from '../../checkout/favourites/components/WishlistListBuilder';
import { oneAtATime } from '../../core/common/oneAtATime';
import { reportFault } from '../../core/common/reportFault';
import { followUp } from '../../core/store/followUp';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { buildInfoButton } from '../components/buildInfoButton';
import { SellBackAlertModals } from './components/SellBackAlertModals';
import { SellBackDetail } from './components/SellBackDetail';
import type { SaleDetail } from './logic/SaleDetail';
import { fetchSale, type SaleDecision, sendDecision } from './requests/saleRequests';

/**
 * Reduced to a boolean, so a wishlist growing from 3 to 4 items gives the same props, and connect
 * causes no redraw for it.
 */
const select = (state: RootState) => ({
  hasWishlist: Boolean(state.wishlist.data?.length),
});

type SellBackDetailScreenProps = ScreenProps<'sellBackDetail', typeof select>;

interface SellBackDetailScreenState {
  isFetching: boolean;
  /** A decision is under way. */
  isLoading: boolean;
  /**
   * Null before the first load and again after a load that brought nothing; isFetching tells the
   * two apart.
   */
  sellBackDetail: SaleDetail | null;
  /** Why a decision has failed. */
  problem: string;
}

/** One submitted sell on a page of its own. */
class SellBackDetailPage extends Screen<SellBackDetailScreenProps, SellBackDetailScreenState>(
  'sellBackDetail',
) {
  override state: SellBackDetailScreenState = {
    isFetching: true,
    isLoading: false,
    sellBackDetail: null,
    problem: '',
  };

  /**
   * Set at the first focus and never cleared, so coming back to the page doesn't load again. It
   * isn't state because nothing drawn depends on it.
   */
  private focused = false;
  private modals = createRef<SellBackAlertModals>();
  /**
   * Built once for each page, with the navigator it has at that moment. The active scene is asked
   * for through a function, so the answer is that of the time of asking.
   */
  private wishlist = new WishlistListBuilder()
    .setShowItemCount(false)
    .setWishlistActionModalDisplay(true)
    .setIsForCart(true)
    .setIsActiveScene(() => this._isActiveScene())
    .setNavigator(this.props.navigator)
    .build();

  componentDidFocus() {
    if (!this.focused) {
      this.focused = true;
      void this.load();
    }
  }

  private load = oneAtATime(async () => {
    const { dispatch, resourceId } = this.props;
    this.setState({ isFetching: true });
    const sale = await dispatch(fetchSale(resourceId)).catch((error: unknown) =>
      reportFault('Sale', error),
    );
    // The record is set before isFetching is lowered. The other way round there could be a moment
    // with neither, in which the failure view would show.
    this.show(sale ?? null);
    this.setState({ isFetching: false });
  });

  /** The list that led here may be out of date. */
  private show = (sellBackDetail: SaleDetail | null) => {
    // Only a real record is passed on; after a failed load the list keeps what it has.
    if (sellBackDetail) {
      this.props.onCancelSellback?.(sellBackDetail);
    }
    this.setState({ sellBackDetail });
  };

  /**
   * Receives the sale for which the confirmation was opened, so the decision is checked against
   * the terms the seller saw.
   */
  private decide = oneAtATime(async (decision: SaleDecision, sale: SaleDetail) => {
    this.setState({ isLoading: true });
    // Caught here so that the spinner below is lowered after a failure too. The message goes to
    // the problem box, and the record on the page isn't cleared.
    await this.send(decision, sale).catch((error: unknown) =>
      this.setState({ problem: getUntoldText(error) }),
    );
    this.setState({ isLoading: false });
  });

  private async send(decision: SaleDecision, sale: SaleDetail) {
    const { dispatch, resourceId } = this.props;
    // Awaited first: if it throws, the reload is skipped and the offer stays open to another try.
    // It is given show so that a newer record found on the way can replace the one on the page.
    await dispatch(sendDecision(resourceId, decision, sale, this.show));
    // Without the new record the page says so: the old one would offer the same decision again.
    this.show((await dispatch(followUp(fetchSale(resourceId)))) ?? null);
  }

  override render() {
    // The sale read here is the one handed to the confirmation along with the decision, so what is
    // confirmed is what was drawn when the button was pressed.
    const { navigator, switchTab, hasWishlist } = this.props;
    const { isFetching, isLoading, sellBackDetail, problem } = this.state;
    const navBar = NavBarFactory.create('sellBackDetail', {
      title: LabelStore.getLabelWithKey('SellBackDetailScreen-title'),
      onBackPress: navigator.back,
      ...buildInfoButton(navigator),
    });
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={navBar}
        bottomComponents={
          <>
            <SellBackAlertModals ref={this.modals} onConfirm={this.decide} />
            {this.wishlist.getModals()}
            <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
            <FullScreenSpinner visible={isLoading} />
          </>
        }
      >
        <LoadingIndicator visible={isFetching} />
        {!sellBackDetail && !isFetching && <LoadFailureView onTryAgain={this.load} />}
        {sellBackDetail && (
          <SellBackDetail
            sellBackDetail={sellBackDetail}
            navigator={navigator}
            switchTab={switchTab}
            wishlistStrip={hasWishlist && this.wishlist.getListView()}
            onDecide={(decision) => this.modals.current?.open(decision, sellBackDetail)}
          />
        )}
      </NavScene>
    );
  }
}

export const SellBackDetailScreen = connect(select)(SellBackDetailPage);
