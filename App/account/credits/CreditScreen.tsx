/*
 * Loads the member's store credits on the first focus and keeps them in the screen's own state.
 * From there they go down to the header with the balance and to the tabs with the lists. These two
 * are tied by headerHeight: the header reports its layout, and the tabs size their empty view by
 * it. A redeemed gift card comes back through the redeem flow and starts the same load again.
 */
import { createRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { connect } from 'react-redux';
import { createLatestOnly } from '../../core/common/latestOnly';
import { followUp } from '../../core/store/followUp';
import type { AppThunk, RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import type { GiftCardModalHandle } from '../giftCards/components/GiftCardModal';
import { GiftCardToolTipModal } from '../giftCards/components/GiftCardToolTipModal';
import { RedeemModals } from '../giftCards/components/RedeemModals';
import { RedeemFlow } from '../giftCards/logic/RedeemFlow';
import { CreditHeader } from './components/CreditHeader';
import { CreditTabs } from './components/CreditTabs';
import { RedeemCard } from './components/RedeemCard';
import { CreditActions } from './requests/CreditActions';
import type { CreditHistory } from './requests/CreditService';

const { listCredit } = CreditActions.ActionCreator;

const select = ({ profile }: RootState) => ({
  hasGiftCards: Boolean(profile.currentCountry?.GiftVouchersEnabled),
});

type CreditProps = ScreenProps<'credit', typeof select>;

interface CreditState {
  credits: CreditHistory | null;
  isFetching: boolean;
  headerHeight: number | null;
}

/** The member's store credits, and the e-gift card that turns into more. */
class Credit extends Screen<CreditProps, CreditState>('credit') {
  override state: CreditState = { credits: null, isFetching: true, headerHeight: null };

  private latestOnly = createLatestOnly();
  private toolTip = createRef<GiftCardModalHandle>();
  /**
   * One flow serves both the redeem card in the header and RedeemModals at the bottom of the
   * scene. It has to be the same object across renders, which is why it is a field and not made in
   * render.
   */
  private redeemFlow = new RedeemFlow({
    dispatch: this.props.dispatch,
    onRedeemed: () => this.load(followUp(listCredit())),
  });

  componentDidFirstFocus() {
    this.load();
  }

  /** A failure takes the old credits away: after a redemption they are no longer true. */
  private load(request: AppThunk<Promise<{ data: CreditHistory } | undefined>> = listCredit()) {
    // Credits already on the page are kept while a new load runs, so they stay visible under the
    // full-screen spinner. After a failure they are null, and a retry shows the loading indicator
    // instead.
    this.setState({ isFetching: true });
    // Both outcomes end the fetching, or a spinner would stay for good. An answer without data
    // counts as a failure: credits become null and the failure view appears.
    this.latestOnly(this.props.dispatch(request)).then(
      (answer) => this.setState({ credits: answer?.data ?? null, isFetching: false }),
      () => this.setState({ credits: null, isFetching: false }),
    );
  }

  private measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    // The first height is kept, although the header grows when the redeem card inside it is
    // opened. Following it would change the space worked out for the empty view in the tabs with
    // each toggle.
    if (this.state.headerHeight === null) {
      this.setState({ headerHeight: nativeEvent.layout.height });
    }
  };

  private openFaq = () => {
    const title = LabelStore.getLabelWithKey('profileScreen-faq');
    this.props.navigator.go({ name: 'browseScreen', title, shortUri: '/faq' });
  };

  override render() {
    const { navigator, isGiftCardAvailable, hasGiftCards } = this.props;
    // Three cases follow from these: credits present draws the page, null while fetching draws the
    // indicator, and null afterwards draws the failure view. The modals stand outside that choice,
    // so they stay mounted when a reload takes the credits away.
    const { credits, isFetching, headerHeight } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('credit', {
          title: LabelStore.getLabelWithKey('creditScreen-credits'),
          onBackPress: navigator.back,
        })}
        bottomComponents={
          <>
            <GiftCardToolTipModal ref={this.toolTip} />
            <RedeemModals flow={this.redeemFlow} />
            <FullScreenSpinner visible={isFetching && credits !== null} />
          </>
        }
      >
        {credits ? (
          <AwareKbScrollView
            isActiveScene={() => this._isActiveScene()}
            showsVerticalScrollIndicator={false}
          >
            <CreditHeader credits={credits} onLayout={this.measureHeader}>
              {isGiftCardAvailable && hasGiftCards && (
                <RedeemCard
                  flow={this.redeemFlow}
                  onHelpPress={() => this.toolTip.current?.open()}
                />
              )}
            </CreditHeader>
            <CreditTabs
              credits={credits}
              headerHeight={headerHeight}
              onFindOutMore={this.openFaq}
            />
          </AwareKbScrollView>
        ) : isFetching ? (
          <LoadingIndicator visible />
        ) : (
          <LoadFailureView onTryAgain={() => this.load()} />
        )}
      </NavScene>
    );
  }
}

export const CreditScreen = connect(select)(Credit);
