/*
 * Shows one sell request on a phone and carries out the seller's decisions on it. The content is
 * given a host object through which it asks for a reload, a confirmation or another page, and a
 * confirmed decision is dispatched from here. The request lives in the store, so loads and updates
 * come back as changed sales props and not as return values. An answered change to this request
 * causes a reload, whichever page sent it.
 */
import { createRef } from 'react';
import { connect } from 'react-redux';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { RootState } from '../../core/store/RootReducer';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { DecisionModal } from './components/detail/DecisionModal';
import { SalesDetailContent } from './components/detail/SalesDetailContent';
import type { SalesDetailHost } from './components/detail/SalesDetailHost';
import { getRequestState, wasChangeAnswered } from './logic/salesSelectors';
import type { Workflow } from './logic/workflow';
import type { Decision } from './logic/workflowCodes';
import { loadSellRequest, reloadSellRequest, sendDecision } from './requests/sellRequestActions';

const select = ({ profile, sales }: RootState) => ({
  language: profile.data?.CorvaneLanguage,
  sales,
});

type SalesDetailProps = ScreenProps<'salesDetail', typeof select>;

interface SalesDetailState {
  /** The request has been asked for. */
  focused: boolean;
  problem: string;
}

/** One sell request on a phone. Each thing that can be done with it has a page of its own. */
class SalesDetail extends Screen<SalesDetailProps, SalesDetailState>('salesDetail') {
  override state: SalesDetailState = { focused: false, problem: '' };

  private decision = createRef<DecisionModal>();

  /**
   * Built once, so the content gets the same object on each render. The arrow functions look up
   * props, the ref and load when they are called, not when this field is set up.
   */
  private host: SalesDetailHost = {
    navigator: this.props.navigator,
    // Wrapped so that an argument from the caller cannot take the place of load's request
    // parameter.
    reload: () => this.load(),
    confirm: (...asked) => this.decision.current?.open(...asked),
    openCounterOffer: (offer) => this.props.navigator.go({ name: 'salesOffer', ...offer }),
    openPriceChange: (prices) => this.props.navigator.go({ name: 'salesChangePrice', ...prices }),
    payout: {
      open: (currencyCode) =>
        this.props.navigator.go({
          name: 'salesPayment',
          salesRequestId: this.props.salesRequestId,
          currencyCode,
          needRefreshDetail: () => this.load(reloadSellRequest),
        }),
    },
  };

  componentDidFocus() {
    // The store holds one request, which another tab may have replaced.
    if (
      !this.state.focused ||
      !getRequestState(this.props.sales, this.props.salesRequestId).isHeld
    ) {
      this.load();
    }
  }

  override componentDidChangeProps(prevProps: SalesDetailProps) {
    // This also happens while another page covers this one, so a price or counter-offer sent from
    // there is followed by a reload without waiting for the next focus.
    if (wasChangeAnswered(prevProps.sales, this.props.sales, this.props.salesRequestId)) {
      this.load(reloadSellRequest);
    }
  }

  private load(request = loadSellRequest) {
    // Not awaited, because the outcome arrives through the sales props.
    void this.props.dispatch(request(this.props.salesRequestId));
    // Replaces the loading indicator with the content. It is set after the dispatch, so the
    // content is not rendered before the request has been asked for.
    this.setState({ focused: true });
  }

  private decide = oneAtATime(async (decision: Decision, workflow: Workflow) => {
    const { dispatch, salesRequestId } = this.props;
    // The catch turns a failure into the text of the problem box and keeps the promise from
    // rejecting. An answered decision needs no further step here, as componentDidChangeProps does
    // the reload.
    await dispatch(sendDecision(salesRequestId, decision, workflow)).catch((failure: unknown) =>
      this.setState({ problem: getUntoldText(failure) }),
    );
  });

  override render() {
    const { navigator, salesRequestId, sales, language } = this.props;
    const { focused, problem } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesDetail', {
          title: LabelStore.getLabelWithKey('SalesDetailScreen-SalesDetailHeader'),
          onBackPress: navigator.back,
        })}
        bottomComponents={
          <>
            <DecisionModal ref={this.decision} onConfirm={this.decide} />
            <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
          </>
        }
      >
        {focused ? (
          <SalesDetailContent
            salesRequestId={salesRequestId}
            sales={sales}
            language={language}
            host={this.host}
          />
        ) : (
          <LoadingIndicator visible />
        )}
      </NavScene>
    );
  }
}

export const SalesDetailScreen = connect(select)(SalesDetail);
