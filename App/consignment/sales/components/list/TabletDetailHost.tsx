/*
 * Keeps the modals through which a seller acts on a request on a tablet, and sends what they
 * submit. The detail calls `confirm`, `openCounterOffer` or `openPriceChange`, which open a modal
 * through its ref. The modal's answer becomes a store action that goes through `send`, and the
 * result is told in a notice or in the problem box. The payout boxes stand apart: their ref
 * belongs to the parent, which is told when their confirmation closes.
 */
import { Component, createRef, type RefObject } from 'react';
import { oneAtATime } from '../../../../core/common/oneAtATime';
import type { Identifier } from '../../../../core/common/types/Identifier';
import type { Profile } from '../../../../core/common/types/Profile';
import type { AppDispatch, AppThunk } from '../../../../core/store/types';
import { LabelStore } from '../../../../localisation/LabelStore';
import type { SceneProps } from '../../../../shell/screen/SceneProps';
import { AlertModal } from '../../../../ui/boxes/AlertModal';
import { getUntoldText } from '../../../../ui/boxes/failureMessages';
import { ProblemModal } from '../../../../ui/boxes/ProblemModal';
import { sendCounterOffer, sendDecision, sendNewPrice } from '../../requests/sellRequestActions';
import { DecisionModal } from '../detail/DecisionModal';
import type { SalesDetailHost } from '../detail/SalesDetailHost';
import { SalesCounterOfferModal } from '../offer/SalesCounterOfferModal';
import { PayoutBoxes } from '../payout/PayoutBoxes';
import { SalesChangePriceModal } from '../price/SalesChangePriceModal';

interface TabletDetailHostProps extends Pick<SceneProps, 'navigator' | 'showTab'> {
  /**
   * Read when a modal submits, not when it opens: a decision or a new price goes to the request
   * that is current at that moment.
   */
  salesRequestId: Identifier;
  /**
   * Without a profile the price modal gets no currency code.
   */
  profile?: Profile;
  dispatch: AppDispatch;
  isActiveScene: () => boolean;
  /** A payout doesn't go through the store, which tells of every other change. */
  onPayoutChosen: () => void;
  /** The payout form's boxes; the form itself stands in the detail. */
  payoutBoxes: RefObject<PayoutBoxes | null>;
}

/** The boxes that stand in for the phone's pages, where the detail lies beside the list. */
export class TabletDetailHost extends Component<TabletDetailHostProps, { problem: string }> {
  /**
   * An empty text means there is no problem to tell of; closing the problem box puts it back to
   * that.
   */
  override state = { problem: '' };

  private decision = createRef<DecisionModal>();
  private counterOffer = createRef<SalesCounterOfferModal>();
  private priceChange = createRef<SalesChangePriceModal>();
  private offerUpdated = createRef<AlertModal>();
  private priceUpdated = createRef<AlertModal>();

  /**
   * An arrow function held in a field, like the two below, so it can be handed over as a plain
   * function and still find its refs. Before the modal is mounted the call does nothing.
   */
  confirm: SalesDetailHost['confirm'] = (...asked) => this.decision.current?.open(...asked);

  /**
   * The modal knows the direct price as `directSellingPrice`, so that one field is renamed and the
   * rest of the offer passes unchanged.
   */
  openCounterOffer: SalesDetailHost['openCounterOffer'] = ({ directSellPrice, ...offer }) =>
    this.counterOffer.current?.open({ ...offer, directSellingPrice: directSellPrice });

  openPriceChange: SalesDetailHost['openPriceChange'] = (prices) =>
    this.priceChange.current?.open(prices);

  /**
   * One wrapped function serves decisions, counter offers and new prices alike, so `oneAtATime`
   * governs them together and not each kind by itself.
   */
  private send = oneAtATime(
    async (change: AppThunk<Promise<void>>, notice?: RefObject<AlertModal | null>) => {
      try {
        // Awaited so that the notice opens only after the change has gone through. An action has
        // to reject when it fails: one that swallowed its error would be announced as a success.
        await this.props.dispatch(change);
        // Decisions are sent without a notice, so their success opens no box here.
        notice?.current?.open();
      } catch (failure) {
        // Failures end here and don't reach the caller, which is why the handlers below can drop
        // the promise with `void`.
        this.setState({ problem: getUntoldText(failure) });
      }
    },
  );

  override render() {
    const {
      salesRequestId: id,
      profile,
      dispatch,
      navigator,
      showTab,
      isActiveScene,
      payoutBoxes,
      onPayoutChosen,
    } = this.props;
    return (
      <>
        <DecisionModal
          ref={this.decision}
          onConfirm={(...decided) => void this.send(sendDecision(id, ...decided))}
        />
        <SalesCounterOfferModal
          ref={this.counterOffer}
          navigator={navigator}
          showTab={showTab}
          isActiveScene={isActiveScene}
          onSubmit={(...offer) => void this.send(sendCounterOffer(...offer), this.offerUpdated)}
        />
        <SalesChangePriceModal
          ref={this.priceChange}
          currencyCode={profile?.CurrencyIsoCode}
          dispatch={dispatch}
          onSubmit={(price) => void this.send(sendNewPrice(id, price), this.priceUpdated)}
        />
        <AlertModal
          ref={this.offerUpdated}
          text={LabelStore.getLabelWithKey('salesCounterOffer-OfferUpdated')}
        />
        <AlertModal
          ref={this.priceUpdated}
          text={LabelStore.getLabelWithKey('salesChangePriceScreen-alertTitleSuccess')}
        />
        <ProblemModal message={this.state.problem} onClose={() => this.setState({ problem: '' })} />
        <PayoutBoxes ref={payoutBoxes} showTab={showTab} onConfirmationClosed={onPayoutChosen} />
      </>
    );
  }
}
