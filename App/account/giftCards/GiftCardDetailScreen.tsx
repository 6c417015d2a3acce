/*
 * Shows the gift cards of one order line and lets the member redeem or share them. The cards are
 * read from the store, while the screen's state holds which card was picked, which box is open and
 * what went wrong. Redeeming goes from askToRedeem through the confirm box to redeem, and ends in
 * the redeemed box or the problem box; closing either of these fetches the cards again. Both load
 * and reload end in show, which also closes the boxes.
 */
import { createRef } from 'react';
import { connect } from 'react-redux';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { inBackground } from '../../core/common/inBackground';
import type { GiftVoucher } from '../../core/common/types/Order';
import { followUp } from '../../core/store/followUp';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppThunk, RootState } from '../../core/store/types';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { FormScreen, type FormState } from '../components/FormScreen';
import { GiftCardHeader } from './components/GiftCardHeader';
import { GiftCardHelpModal } from './components/GiftCardHelpModal';
import type { GiftCardModalHandle } from './components/GiftCardModal';
import { GiftCardRedeemModal } from './components/GiftCardRedeemModal';
import { GiftCardTerms } from './components/GiftCardTerms';
import { GiftVoucherCard } from './components/GiftVoucherCard';
import { explainRefusedCard, formatCardValue, getDetailLabel } from './logic/giftCardTexts';
import { GiftCardActions } from './requests/GiftCardActions';

const INFO_ICON = require('../../res/images/sell-back-info-icon.png');
/**
 * Keeps the amount in the title of the confirm box from being split over two lines.
 */
const NO_BREAK_SPACE = '\u00a0';

function select({ order }: RootState) {
  const { data, error } = order.giftCardList;
  const cards = Array.isArray(data?.GiftVouchers) ? data.GiftVouchers : undefined;
  // Something has come back, an error or data, and yet there is no list: { Message: 'Maintenance'
  // } is a failure. With neither error nor data the load is still under way. Cards that are still
  // held win over an error, so a failed reload does not take them off the page as long as the
  // store keeps them.
  return { cards, hasFailed: Boolean(error ?? data) && !cards };
}

type GiftCardDetailProps = ScreenProps<'giftCardDetail', typeof select>;

interface GiftCardDetailState extends FormState {
  /** Until then the store may hold the cards of another order. */
  focused: boolean;
  /**
   * Stays set when the confirm box closes, because the redeemed box still needs the value of the
   * card.
   */
  chosenCard: GiftVoucher;
  openModal: 'confirm' | 'redeemed' | null;
  errorMessage: string;
}

/** The e-gift cards of one line of an order, to be redeemed or shared. */
class GiftCardDetail extends FormScreen<GiftCardDetailProps, GiftCardDetailState>(
  'giftCardDetail',
) {
  override state: GiftCardDetailState = {
    focused: false,
    chosenCard: {},
    openModal: null,
    errorMessage: '',
    isModalSpinnerVisible: false,
  };

  /**
   * The help box is mounted together with the cards. Until then this is null, and a press on the
   * info icon does nothing.
   */
  private helpModal = createRef<GiftCardModalHandle>();

  componentDidFocus() {
    // The first focus starts the load. Later ones leave the cards as they are, unless the last
    // load failed; then coming back to the screen is a new try.
    if (!this.state.focused) {
      this.load();
    } else if (this.props.hasFailed) {
      this.reload();
    }
  }

  private load = () => this.show(this.fetchCards());

  /** After a card was redeemed or shared: it must not look pending any more. */
  private reload = () => this.show(followUp(this.fetchCards()));

  private fetchCards() {
    const { orderId, item } = this.props;
    return OrderActions.ActionCreator.fetchGiftVouchers({ orderId, itemId: item.Id ?? '' });
  }

  /**
   * The request is dispatched before focused is set, so by the time render begins to trust the
   * store, this screen's own request has been started. Clearing openModal and errorMessage here is
   * what closes the redeemed box and the problem box, whose close handlers are reload and load.
   */
  private show(request: AppThunk<Promise<unknown>>) {
    inBackground(this.props.dispatch(request));
    this.setState({ focused: true, openModal: null, errorMessage: '' });
  }

  private askToRedeem = (chosenCard: GiftVoucher) =>
    this.setState({ chosenCard, openModal: 'confirm' });

  private redeem = () => {
    const { chosenCard, openModal } = this.state;
    // The box can still be pressed while it slides away.
    if (openModal !== 'confirm') {
      return;
    }
    // Closing the box first makes the check above turn down a further press, so that one
    // confirmation does not send the code twice.
    this.setState({ openModal: null });
    this.submit({
      request: () =>
        this.props.dispatch(GiftCardActions.ActionCreator.redeemGiftCard(getText(chosenCard.Code))),
      // The cards are not fetched yet: that happens when the member closes the redeemed box. Until
      // then the list behind it shows the old status.
      onSuccess: () => this.setState({ openModal: 'redeemed' }),
      onFailure: (failure) => this.setState({ errorMessage: explainRefusedCard(failure) }),
    });
  };

  /**
   * The share screen is handed reload, so that it can have the cards fetched again here once one
   * was shared.
   */
  private share = (giftCard: GiftVoucher) =>
    this.props.navigator.go({
      name: 'giftCardShare',
      giftCard,
      updateLostFocusParent: this.reload,
    });

  override render() {
    const { navigator, listAmount, orderDate } = this.props;
    const cards = this.state.focused ? this.props.cards : undefined;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('giftCardDetail', {
          title: getDetailLabel('title'),
          onBackPress: navigator.back,
          rightComponent: (
            <SpokenImage source={INFO_ICON} accessibilityLabel={getAccessibilityLabel('help')} />
          ),
          onRightPress: () => this.helpModal.current?.open(),
        })}
        bottomComponents={
          <>
            {cards && <GiftCardHelpModal ref={this.helpModal} />}
            {this.renderRedemption()}
          </>
        }
      >
        {cards ? (
          <SceneScrollView>
            <GiftCardHeader amount={listAmount} orderDate={orderDate} />
            {getEntries(cards).map((card, index) => (
              <GiftVoucherCard
                key={getText(card.Code) || index}
                card={card}
                onRedeem={this.askToRedeem}
                onShare={this.share}
              />
            ))}
            <GiftCardTerms />
          </SceneScrollView>
        ) : (
          this.renderWithoutCards()
        )}
      </NavScene>
    );
  }

  private renderWithoutCards() {
    // Before the first focus hasFailed may stem from another order, so it does not count yet and
    // the indicator is shown.
    return this.state.focused && this.props.hasFailed ? (
      <LoadFailureView onTryAgain={this.load} />
    ) : (
      <LoadingIndicator visible />
    );
  }

  private renderRedemption() {
    const { chosenCard, openModal, errorMessage, isModalSpinnerVisible } = this.state;
    // No card is chosen at first, so this is undefined and formatCardValue has to cope with that,
    // as both boxes are rendered even while closed. For MYR 100 the confirm title reads "REDEEM
    // MYR 100". In the redeemed text the label follows the amount directly, so it must bring its
    // own leading space.
    const value = chosenCard.RedemptionValue;
    return (
      <>
        <GiftCardRedeemModal
          isOpen={openModal === 'confirm'}
          title={
            getDetailLabel('redeemModalTitle') +
            NO_BREAK_SPACE +
            formatCardValue(value, NO_BREAK_SPACE)
          }
          desc={getDetailLabel('redeemModalDesc')}
          closeButtonOnClick={() => this.setState({ openModal: null })}
          redeemButtonOnClick={this.redeem}
        />
        <GiftCardRedeemModal
          isOpen={openModal === 'redeemed'}
          title={getDetailLabel('redeemedTitle')}
          desc={formatCardValue(value) + getDetailLabel('redeemSucessMsg')}
          closeButtonOnClick={this.reload}
        />
        <ProblemModal message={errorMessage} onClose={this.load} />
        <FullScreenSpinner visible={isModalSpinnerVisible} />
      </>
    );
  }
}

export const GiftCardDetailScreen = connect(select)(GiftCardDetail);
