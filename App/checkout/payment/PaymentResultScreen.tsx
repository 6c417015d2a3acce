/*
 * Shows how a payment ended and leads on to the order or back to the shop. The result comes either
 * from the store's confirmation or, if the page was opened with evidence of a payment still open,
 * from `follow`, which asks the server until there is an outcome. `getResult` and `getStatus`
 * weigh these sources, and everything drawn goes through them. Once the end is known, `conclude`
 * runs a single time: it fixes the result, sends the analytics event and asks for feedback and a
 * rating. Mount, changed props and a new outcome all call it, in whatever order they come.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { inBackground } from '../../core/common/inBackground';
import { oneAtATime } from '../../core/common/oneAtATime';
import { Colors } from '../../core/common/styleTokens';
import type { PaymentResult as PaymentResultData } from '../../core/common/types/Checkout';
import { getWindowSize } from '../../core/common/windowSize';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { RemoteConfigManager } from '../../core/platform/RemoteConfigManager';
import { askForStoreReview } from '../../core/platform/storeReview';
import type { RootState } from '../../core/store/types';
import { LabelStore, labelsOf } from '../../localisation/LabelStore';
import { BackIconStyle, NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { buildFailure } from '../../ui/boxes/failureMessages';
import { tellOverAnyScreen } from '../../ui/boxes/tellOverAnyScreen';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { ContactUsHint } from './components/ContactUsHint';
import { FeedbackModal } from './components/FeedbackModal';
import { ImportantNotice } from './components/ImportantNotice';
import { OrderIdView } from './components/OrderIdView';
import { PaymentInstructionsPage } from './components/PaymentInstructionsPage';
import { PaymentRemarksView } from './components/PaymentRemarksView';
import { PaymentResultStyleFactory } from './components/PaymentResultStyleFactory';
import { PaymentStatusBanner } from './components/PaymentStatusBanner';
import { parsePaymentRemarks } from './logic/parsePaymentRemarks';
import { buildLinkedAddress, isReturnAddress } from './logic/paymentAddresses';
import { getNotSuccessfulText, type OrderOutcome } from './logic/paymentOutcome';
import { FeedbackActions } from './requests/FeedbackActions';
import { followOrder } from './requests/settleOrder';

const select = ({ checkout, cart, profile }: RootState) => ({
  confirmation: checkout.confirmCheckout,
  isLoadingBag: cart.isFetching,
  profile,
});
type PaymentResultProps = ScreenProps<'paymentResult', typeof select>;

interface PaymentResultState {
  /**
   * Turns true at the first focus and stays so; until then only the loading indicator is drawn.
   */
  focused: boolean;
  isFeedbackOpen: boolean;
  /** What came of a payment whose end nobody knew when the page opened. */
  outcome?: OrderOutcome;
}

/**
 * Also a status that the server itself can send, so a confirmation that arrives with it is treated
 * like a failed request.
 */
const FAILED = 'PaymentFailed';
/** As the server has it for an order that waits for a check. */
const PROCESSING = 'FraudPending';

const getLabel = labelsOf('PaymentResultScreen-');

/**
 * The stored flag is read first, so a shopper who has reviewed isn't asked again. It is set only
 * when the request for a review succeeds; otherwise the next checkout tries once more.
 */
async function askForRatingOnce() {
  if (!(await DeviceStore.isUserReviewed()) && (await askForStoreReview())) {
    await DeviceStore.setUserReviewed(true);
  }
}

/** Ends every checkout: how the payment stands, and the ways on to the order and the shop. */
class PaymentResult extends Screen<PaymentResultProps, PaymentResultState>('paymentResult') {
  override state: PaymentResultState = { focused: false, isFeedbackOpen: false };

  /**
   * Set by `conclude` and not reset, so an opened page reports its order once at most.
   */
  private isConcluded = false;
  /** The store may go on to the confirmation of another order. */
  private result?: PaymentResultData;
  private navBarBuilder = NavBarFactory.create('paymentResult', {
    title: getLabel('CHECKOUT'),
    backIconStyle: BackIconStyle.CLOSE,
    onBackPress: () => this.props.navigator.back(),
  });

  override componentDidMount() {
    super.componentDidMount();
    const { ownRoute, paymentResult } = this.props;
    // The provider's app may lead back to a payment that has ended meanwhile.
    ownRoute.hearLinks((path) => isReturnAddress(buildLinkedAddress(path), paymentResult?.orderId));
    // Covers a result that is in the store already, or a failure passed in by the route; no change
    // of props would follow to announce these.
    this.conclude();
    void this.follow();
  }

  /** What covered it, such as the sign-in, may have kept it from asking. */
  componentDidFocus() {
    this.setState({ focused: true });
    void this.follow();
  }

  /**
   * The confirmation may reach the store after the page has mounted. Calling this at each change
   * costs little, as `conclude` returns at once while nothing is known or when it has already run.
   */
  override componentDidChangeProps() {
    this.conclude();
  }

  /**
   * Both mount and focus call this, hence `oneAtATime`; once there is an outcome, `isAwaited`
   * turns further calls away. An outcome that is neither a refusal, a failure nor a payment
   * changes no state, so the next focus asks again.
   */
  private follow = oneAtATime(async () => {
    const { paymentResult, evidence, ownRoute, dispatch } = this.props;
    if (!evidence || !this.isAwaited()) {
      return;
    }
    // `isOnTop` is handed over as a function, not as a value, because the page may be covered or
    // left while the questions go on.
    const outcome = await dispatch(followOrder(paymentResult ?? {}, evidence, ownRoute.isOnTop));
    const isRefusal = outcome.kind === 'refused' || outcome.kind === 'failed';
    // The page is sliding out or gone, so its banner would reach nobody. The message names the
    // order, since it appears over an unrelated screen.
    if (isRefusal && ownRoute.hasLeft()) {
      // By now they may be paying for another order.
      const number = `${LabelStore.getLabelWithKey('order-orderID')}: #${getText(paymentResult?.orderId)}`;
      tellOverAnyScreen(buildFailure([number, getNotSuccessfulText()]));
    } else if (isRefusal || outcome.kind === 'paid') {
      // `conclude` waits for the callback because it reads the outcome from the state, which isn't
      // updated yet right after `setState`.
      this.setState({ outcome }, () => this.conclude());
    }
  });

  /**
   * True from opening with evidence until `follow` has stored an outcome. Without evidence it is
   * false from the start, and the store's confirmation counts.
   */
  private isAwaited(): boolean {
    return Boolean(this.props.evidence) && !this.state.outcome;
  }

  /**
   * The outcome's own code comes first; an outcome without one, or none at all, leaves the code
   * that the route brought.
   */
  private getFailureCode(): string | undefined {
    const { outcome } = this.state;
    return outcome && 'code' in outcome ? outcome.code : this.props.confirmErrorCode;
  }

  /**
   * Either sign is enough: the route may report an error without a code, while a refusal found by
   * `follow` brings a code but leaves `confirmError` unset.
   */
  private hasFailed = () => Boolean(this.props.confirmError || this.getFailureCode());

  /** After a failure, or before anybody knows, whatever the store holds is of another order. */
  private getResult(): PaymentResultData | undefined {
    const { outcome } = this.state;
    if (this.hasFailed() || this.isAwaited()) {
      return undefined;
    }
    // A payment that was followed has its own confirmation. Otherwise the copy kept by `conclude`
    // goes before the store, so a later order can't change what this page shows.
    return outcome?.kind === 'paid'
      ? outcome.confirmation
      : (this.result ?? this.props.confirmation.data);
  }

  /**
   * A failure counts as known although `getResult` gives undefined for it; by the result alone the
   * page would stay on its loading indicator.
   */
  private isKnown = () => Boolean(this.hasFailed() || this.getResult());

  /**
   * The order of the checks matters. An awaited payment reads as being processed whatever the
   * store says, and a failure hides the store's status: `PaymentPending` with `confirmError`
   * becomes `PaymentFailed`.
   */
  private getStatus(): string {
    if (this.isAwaited()) {
      return PROCESSING;
    }
    return this.hasFailed() ? FAILED : getText(this.getResult()?.Status);
  }

  /** Nobody is asked how it was before they know whether they have paid. */
  private conclude() {
    if (this.isConcluded || !this.isKnown()) {
      return;
    }
    // Set before the rest, so a change of props set off by the steps below can't run them a second
    // time.
    this.isConcluded = true;
    // Stays undefined after a failure, since `getResult` holds back whatever is in the store.
    this.result = this.getResult();
    inBackground(
      RemoteConfigManager.isShowFeedback().then((isShown) =>
        this.setState({ isFeedbackOpen: isShown === true }),
      ),
    );
    inBackground(askForRatingOnce());
    // Every status but `PaymentFailed` is reported as a completed order, including those that wait
    // for money or a check.
    if (this.getStatus() === FAILED) {
      AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_FAILED);
    } else {
      const { cartData: cart, profile } = this.props;
      const paymentResult = this.getResult();
      AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_COMPLETE, { paymentResult, cart, profile });
    }
  }

  /**
   * Tablets open `order` without an id, whereas phones go straight to the detail of this order.
   */
  private trackOrder = () => {
    const orderId = this.props.paymentResult?.orderId ?? '';
    this.props.navigator.go(
      GridLayout.isTablet ? { name: 'order' } : { name: 'orderDetail', orderId },
    );
  };

  /**
   * The page is closed before the tab changes; switching alone would leave it in its stack, to be
   * met again on return.
   */
  private goShopping = () => {
    this.props.navigator.back();
    this.props.switchTab('shop');
  };

  private sendFeedback = (message: string, platform: string) =>
    this.props.dispatch(FeedbackActions.ActionCreator.sendFeedback(message, platform));

  private renderResult() {
    const { paymentResult, profile } = this.props;
    // Undefined after a failure or while the end is open, so the total, the bank details and the
    // instructions below stay away instead of showing another order's.
    const result = this.getResult();
    const status = this.getStatus();
    // Only the first payment is named, and there may be none, hence the `?.` further down.
    const [payment] = getEntries(result?.Payments);
    const remarks = parsePaymentRemarks(result?.PaymentInstructions?.Remarks);
    const expiry = remarks?.DisplayInfo?.Expiry;
    const instructions = getText(result?.PaymentMethodInstructions);
    const table = PaymentResultStyleFactory.getStyle(getWindowSize().width);
    return (
      <SceneScrollView contentContainerStyle={table.content} tabIndex={0}>
        <PaymentStatusBanner
          status={status}
          email={profile.data?.Email}
          errorCode={this.getFailureCode()}
        />
        <OrderIdView
          orderId={getText(paymentResult?.orderId)}
          paymentMethod={status === FAILED ? '' : getText(payment?.Description)}
        />
        <CvnText style={table.fraudText}>{getLabel('FraudText')}</CvnText>
        <PaymentRemarksView
          remarks={remarks}
          grandTotal={result?.GrandTotal}
          paymentType={payment?.PaymentType}
          note={expiry ? <ImportantNotice text={expiry} /> : null}
        />
        {instructions ? <PaymentInstructionsPage html={instructions} /> : null}
        <ContactUsHint profile={profile} />
      </SceneScrollView>
    );
  }

  /**
   * After a failure only the way back to the shop is offered. An order still being processed can
   * be tracked already.
   */
  private renderBottomBar() {
    const hasFailed = this.getStatus() === FAILED;
    const { bottomBar } = PaymentResultStyleFactory.getStyle();
    return (
      <View style={bottomBar.styles}>
        {!hasFailed && (
          <CvnCtaButton
            buttonText={getLabel('TRACKORDER')}
            buttonStyle={bottomBar.button}
            onPress={this.trackOrder}
          />
        )}
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonText={getLabel(hasFailed ? 'STARTSHOPPING' : 'CONTINUESHOPPING')}
          buttonStyle={bottomBar.button}
          onPress={this.goShopping}
        />
      </View>
    );
  }

  override render() {
    const { focused, isFeedbackOpen } = this.state;
    const { confirmation, isLoadingBag } = this.props;
    // An awaited payment is drawn at once with the processing banner, as its answer may take long;
    // otherwise the page waits until there is a result or a failure.
    if (!focused || !(this.isKnown() || this.isAwaited())) {
      return (
        <NavScene navBarBuilder={this.navBarBuilder} extraStyle={Colors._white}>
          <LoadingIndicator visible={!focused || confirmation.isConfirming || isLoadingBag} />
        </NavScene>
      );
    }
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this.navBarBuilder}
        extraStyle={Colors._white}
        bottomComponents={
          <FeedbackModal
            isOpen={isFeedbackOpen}
            sendFeedback={this.sendFeedback}
            onClose={() => this.setState({ isFeedbackOpen: false })}
          />
        }
      >
        {this.renderResult()}
        {this.renderBottomBar()}
      </NavScene>
    );
  }
}

/**
 * Without a second argument `connect` also passes `dispatch`, which `follow` and `sendFeedback`
 * need.
 */
export const PaymentResultScreen = connect(select)(PaymentResult);
