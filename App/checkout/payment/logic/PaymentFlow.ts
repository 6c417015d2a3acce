import { Session } from '../../../core/api/Session';
import { PaymentProviderName } from '../../../core/common/AppConstants';
import { getAge } from '../../../core/common/getAge';
import { readError } from '../../../core/common/readError';
import type { CardRecord, PostCheckoutResponse } from '../../../core/common/types/Checkout';
import { generateCrashlyticsAndBugsnagError } from '../../../core/platform/reporting';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import { PendingCharges } from '../../../core/store/PendingCharges';
import type { AppDispatch, AppThunk } from '../../../core/store/types';
import { goToExternalLink, readReturn } from '../../../core/utils/links';
import { parseWebAddress } from '../../../core/utils/webAddresses';
import type { WebPageFailure, WebPageMessage, WebPageState } from '../../../ui/web/WebPageProps';
import type { PaymentEvidence, PaymentOrderRef, PaymentParameters } from '../parameters';
import { getPieces, payAsShown } from '../../requests/payAsShown';
import { awaitOutcome, QUESTIONS, settleOrder } from '../requests/settleOrder';
import { isReady, isWorthShowing } from './pageLoading';
import {
  buildLinkedAddress,
  getReportedAddress,
  isPartOfPayment,
  isReturnAddress,
  isThankYouAddress,
  judgePaceAddress,
} from './paymentAddresses';
import { buildOrderRef, getNotSuccessfulText, type PaymentOutcome } from './paymentOutcome';
import { type CardCheck, readPaymentMessage } from './readPaymentMessage';

export type PaymentPageKind = 'card' | 'threeDS' | 'pace' | 'rely' | 'redirect' | 'gateway';

/** What the flow needs of the screen that shows its pages. */
export interface PaymentHost {
  dispatch: AppDispatch;
  /** "ios", "android" or "web". */
  system: string;
  /** The shopper has gone back. */
  hasLeft: () => boolean;
  /** Has the app's own card page charge the card. */
  chargeCard: (clientSecret: string, paymentMethodId: string) => void;
  /** Has it ask the processor what became of the charge. */
  askAboutCharge: (clientSecret: string) => void;
  /** `page` or `isBusy` may have changed. */
  onChange: () => void;
  /** Called once at most, also after the shopper has left. */
  onOutcome: (outcome: PaymentOutcome) => void;
}

/**
 * Only ever moves on, and no page event moves it back: that is what makes one order, one 3-D Secure
 * post and one confirmation of whatever the pages report, however often.
 */
type Phase = 'enteringCard' | 'ordering' | 'paying' | 'confirming' | 'ended';

const PAYMENT_ERROR = -1000;
const FAILURE_DELAY_MS = 1000;
/** How long a page that only passes on may take to do so. */
const PASSING_MS = 5000;
/** How long the shopper is kept waiting for the app's own work before the end counts as unknown. */
const PATIENCE_MS = 30000;
/** Before the server is asked about a payment whose page is gone. */
const PAUSE_MS = 1000;
const APPROVALS = /status=success|charge_succeeded|authorise_(?:under_review|approved)/;

const { setPaymentCard, postCheckout } = CheckoutActions.ActionCreator;

function choosePage(provider?: string, answer?: PostCheckoutResponse): PaymentPageKind {
  if (answer?.RedirectFor3DS) {
    return provider === PaymentProviderName.stripe ? 'card' : 'threeDS';
  }
  if (provider === PaymentProviderName.pace) {
    return 'pace';
  }
  if (provider === PaymentProviderName.rely) {
    return 'rely';
  }
  return answer ? 'redirect' : 'gateway';
}

/** Pages on which an instalment provider ends up when it has given up, and which don't say so. */
const isDeadEnd = ({ address, title }: WebPageState): boolean =>
  title === 'Home' || (address.includes('redirect=') && address.includes('checkout/thankyou'));

/** One payment, without its views: the events of its pages go in, and one outcome comes out. */
export class PaymentFlow {
  page: PaymentPageKind;
  /** To the order's post. */
  answer?: PostCheckoutResponse;
  /** The page may be shown: one that charges a card as it loads waits until the device knows. */
  isReady: boolean;
  /** The page is gone before it has told how the payment ends. */
  isPageLost = false;

  private order: PaymentOrderRef;
  private phase: Phase;
  private isLoading: boolean;
  private passing?: ReturnType<typeof setTimeout>;
  private phaseStart = Date.now();
  /** The instalment provider has sent the shopper back. */
  private hasReturned = false;
  private isFailing = false;
  /** The order's post is under way, and may itself take the payment. */
  private isPosting = false;
  /** The shopper no longer waits for the bank's page. */
  private isLeaving = false;
  private evidence: PaymentEvidence;
  private session = Session.getCount();

  constructor(
    private route: PaymentParameters,
    private host: PaymentHost,
  ) {
    this.answer = route.ThreeDSData;
    this.page = choosePage(route.provider, this.answer);
    this.order = route.paymentResult ?? {};
    this.evidence = { transactionNumber: route.txn_ref_no };
    this.phase = this.page === 'card' && !route.paymentResult ? 'enteringCard' : 'paying';
    this.isLoading = this.page !== 'pace';
    this.isReady = !this.isCharging();
  }

  get hasEnded(): boolean {
    return this.phase === 'ended';
  }

  /** The app's own requests are under way, or the outcome is settled. */
  get isWorking(): boolean {
    return (
      this.isFailing || this.isLeaving || (this.phase !== 'enteringCard' && this.phase !== 'paying')
    );
  }

  get isBusy(): boolean {
    return this.isLoading || this.isWorking;
  }

  /**
   * Whether the shopper may go back. Whoever left while the order is posted, the app's own page
   * charges the card or the payment is confirmed would find the checkout ready to pay once more.
   */
  mayLeave = (): boolean => {
    const isPosting = this.isPosting && this.phase === 'ordering';
    return !(isPosting && !this.isOverdue()) && !this.isCharging() && this.phase !== 'confirming';
  };

  /**
   * The shopper has tried to go back although money may be moving. In the end that must lead
   * somewhere: to the order, which may have been paid. Over a card page the time says little, since
   * the bank may have been asking them, so the processor is asked first; they wait for that answer.
   */
  leave = () => {
    if (!this.isOverdue()) {
      return;
    }
    if (this.phase === 'confirming') {
      this.endUnknown();
    } else if (this.isCharging() && !this.isLeaving) {
      this.isLeaving = true;
      this.host.askAboutCharge(this.answer?.ClientSecret ?? '');
      setTimeout(() => this.isCharging() && this.endUnknown(), PATIENCE_MS);
      this.host.onChange();
    }
  };

  /**
   * The shopper has gone back from a provider's page, where they may have paid all the same: then their
   * result opens. Whoever hasn't is at CONFIRM & PAY again, and needs no telling.
   */
  close = async () => {
    const isPaidThere = this.page !== 'card' && this.page !== 'threeDS';
    const isSameMember = this.session === Session.getCount();
    if (
      this.phase === 'paying' &&
      isPaidThere &&
      isSameMember &&
      !this.route.onLaybyPaymentCompleted
    ) {
      const outcome = await this.host.dispatch(settleOrder(this.order, this.evidence));
      if (outcome.kind === 'paid') {
        this.end(outcome);
      }
    }
  };

  /** Where the shopper is sent; null if the server named no web page. */
  get address(): string | null {
    const isForm = this.page === 'threeDS' || this.page === 'redirect';
    const address = isForm ? this.answer?.PaymentRedirectUrl : this.route.url;
    return address && parseWebAddress(address) ? address : null;
  }

  /**
   * Called when the screen stands, by when a quick shopper may have entered a card. A payment that
   * leads nowhere is over at once.
   */
  start() {
    const canGoOn =
      this.page === 'card' ? this.phase !== 'paying' || this.answer?.ClientSecret : this.address;
    if (!canGoOn) {
      this.setLoading(false);
      this.giveUp();
    } else if (!this.isReady) {
      void this.keepCharge().then(() => {
        this.isReady = true;
        this.host.onChange();
      });
    }
  }

  onLoadStart = (address: string) => {
    clearTimeout(this.passing);
    if (this.isInstalmentPage()) {
      this.hasReturned ||= this.isReturnAddress(address);
    } else {
      this.noticeThankYou(address);
    }
    // What the card page loads later lies inside it, and the shopper has to see it.
    if (this.page !== 'card') {
      this.setLoading(true);
    }
  };

  onLoadEnd = (address: string) => {
    const isForm = this.page !== 'card' && !this.isInstalmentPage();
    if (!isForm || isWorthShowing(address, this.route, this.host.system)) {
      this.setLoading(false);
    } else {
      this.passing = setTimeout(() => this.setLoading(false), PASSING_MS);
    }
  };

  onNavigationChange = (state: WebPageState) => {
    if (this.isInstalmentPage()) {
      this.followReturn(state);
    } else if (this.page === 'redirect') {
      this.noticeThankYou(state.address);
    } else if (isReady(state, this.route, this.host.system)) {
      this.setLoading(false);
    }
  };

  onLoadRequest = (address: string): boolean => {
    const verdict = this.page === 'pace' ? judgePaceAddress(address) : undefined;
    if (verdict === 'openOutside') {
      void goToExternalLink(address);
    }
    return verdict ? verdict === 'allow' : !(this.isInstalmentPage() && this.isWorking);
  };

  onLoadFailure = ({ address, code, description, isLoading }: WebPageFailure) => {
    const error = new Error(
      `URL : ${getReportedAddress(address)}, code : ${code}, and description : ${description}`,
    );
    const report = (context: string, title: string) =>
      generateCrashlyticsAndBugsnagError(context, 'warning', title, error, PAYMENT_ERROR);
    if (!this.isInstalmentPage()) {
      report('Payment', 'Payment request');
    } else if (address && code && description) {
      report('Payment Pace', 'Pace payment request');
    }
    if (!isLoading) {
      this.setLoading(false);
      this.losePage();
      this.giveUp();
    }
  };

  /** A form that was not sent yet is loaded again, as any page is. */
  onProcessEnd = () => {
    if (this.phase !== 'enteringCard') {
      this.losePage();
    }
  };

  /**
   * A link has opened the app. The payment's return address, by which a bank's or a wallet's app leads
   * back, counts as if the page had come to it; of another payment's it is false.
   */
  onLink = (path: string): boolean => {
    const address = buildLinkedAddress(path);
    const isOurs =
      this.isReturnAddress(address) || (isThankYouAddress(address) && !path.includes('?'));
    if (isOurs) {
      this.onLoadStart(address);
      this.onNavigationChange({ address, title: '', isLoading: false });
      this.onLoadEnd(address);
      if (this.isInstalmentPage()) {
        // The storefront's page would have led on to one with a verdict.
        void this.askServer();
      }
    }
    return isOurs;
  };

  onMessage = ({ text, pageAddress, isFromHtml }: WebPageMessage) => {
    const isExpected = this.page === 'card' || this.page === 'threeDS';
    if (!isExpected || !(isFromHtml || isPartOfPayment(pageAddress, this.answer))) {
      return;
    }
    const message = readPaymentMessage(text, this.route.provider);
    if (message?.kind === 'refused') {
      this.giveUp(message.reason);
    } else if (message?.kind === 'newCard' && this.phase === 'enteringCard') {
      void this.orderWith(message.card);
    } else if (message?.kind === 'checked' && this.phase === 'paying') {
      void this.settle(this.buildEvidence(message.check));
    }
  };

  /** Only the card page itself can tell how its charge ends. */
  private isCharging = () => this.page === 'card' && this.phase === 'paying';

  private isInstalmentPage = () => this.page === 'pace' || this.page === 'rely';

  private isReturnAddress = (address: string) =>
    isReturnAddress(address, this.order.orderId, this.page === 'rely');

  /** After a card check only the bank's message counts, wherever its pages lead. */
  private noticeThankYou(address: string) {
    const confirmsByAddress = this.page === 'redirect' || this.page === 'gateway';
    if (confirmsByAddress && this.phase === 'paying' && isThankYouAddress(address)) {
      const { isDeclined } = readReturn(address);
      void this.settle({ ...this.evidence, isDeclined });
    }
  }

  private followReturn(state: WebPageState) {
    const { address, isLoading } = state;
    if (!this.hasReturned || this.phase !== 'paying') {
      return;
    }
    const isReturn = this.isReturnAddress(address);
    const isVerdict = isReturn || address.includes('checkout/paymenterror');
    const { transactionId, isDeclined } = readReturn(address);
    if (isVerdict && address.includes('status=cancelled')) {
      this.giveUpSoon();
    } else if (!isReturn) {
      if (isDeadEnd(state) && !isLoading) {
        void this.askServer();
      }
    } else if (isDeclined || APPROVALS.test(address)) {
      // Whatever the address says, the server's confirmation decides.
      const transactionNumber = this.page === 'pace' ? transactionId : undefined;
      void this.settle({ transactionNumber, isDeclined });
    }
  }

  private getOrderInput() {
    const { phoneNumber, platform, instruction, idNumber } = this.route;
    return {
      contactNumber: phoneNumber,
      channel: platform,
      deliveryInstructions: instruction,
      identityNumber: idNumber,
    };
  }

  private isStillOrdering = () => this.phase === 'ordering' && !this.host.hasLeft();

  private isOverdue = () => getAge(this.phaseStart) >= PATIENCE_MS;

  private async orderWith(card: CardRecord & { CardId: string }) {
    const { dispatch } = this.host;
    this.enter('ordering');
    try {
      await dispatch(setPaymentCard(card, PaymentProviderName.stripe));
    } catch (error) {
      return this.end({ kind: 'cardNotSaved', error: readError(error) });
    }
    let answer: PostCheckoutResponse | undefined;
    try {
      answer = await dispatch(payAsShown(this.route.checkout ?? {}, this.postOrder));
    } catch (error) {
      return this.end({ kind: 'orderNotPlaced', error: readError(error) });
    }
    if (!answer) {
      return;
    }
    this.answer = answer;
    this.order = buildOrderRef(answer);
    const { ClientSecret, RedirectFor3DS, RedirectForPayment } = answer;
    if (!ClientSecret && !RedirectFor3DS && !RedirectForPayment) {
      // The server has taken the payment by itself.
      void this.settle();
      return;
    }
    if (ClientSecret && this.isStillOrdering()) {
      await this.keepCharge();
    }
    this.isPosting = false;
    if (this.isStillOrdering()) {
      if (ClientSecret) {
        this.host.chargeCard(ClientSecret, card.CardId);
      } else {
        this.page = choosePage(this.route.provider, answer);
        this.isPageLost = false;
      }
      this.enter('paying');
      this.start();
      if (this.isPageLost) {
        this.losePage();
      }
    }
  }

  /** Unless the shopper has gone back meanwhile. */
  private postOrder: AppThunk<Promise<PostCheckoutResponse | undefined>> = async (dispatch) => {
    this.isPosting = this.isStillOrdering();
    return this.isPosting ? dispatch(postCheckout(this.getOrderInput())) : undefined;
  };

  /** Before the charge: from then on the system may end the app at any time. */
  private async keepCharge() {
    const { orderId } = this.order;
    const { checkout } = this.route;
    // The secret begins with the id of what it belongs to.
    const intentId = /^(.+)_secret/.exec(this.answer?.ClientSecret ?? '')?.[1];
    if (orderId && intentId) {
      this.evidence = this.buildEvidence({ card3DSId: intentId });
      await this.host.dispatch(
        PendingCharges.keep({ orderId, intentId, pieces: checkout && getPieces(checkout) }),
      );
    }
  }

  private buildEvidence(check: CardCheck): PaymentEvidence {
    return { check: { ...this.getOrderInput(), ...check, orderId: this.order.orderId } };
  }

  private async settle(evidence: PaymentEvidence = {}, attempts = 1) {
    if (this.route.onLaybyPaymentCompleted) {
      return this.end({ kind: 'instalmentOver', isDeclined: evidence.isDeclined });
    }
    this.evidence = evidence;
    this.enter('confirming');
    const isWanted = () => !this.hasEnded;
    this.end(await this.host.dispatch(awaitOutcome(this.order, evidence, { isWanted, attempts })));
  }

  private losePage() {
    this.isPageLost = true;
    void this.askServer();
    this.host.onChange();
  }

  /**
   * For a payment whose page has told nothing. The pause comes first, since Android holds it, and with
   * it the question, while the shopper is in their bank's app.
   */
  private async askServer() {
    if (this.phase !== 'paying' || this.isFailing) {
      return;
    }
    this.enter('confirming');
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    if (!this.hasEnded && !this.host.hasLeft()) {
      void this.settle(this.evidence, QUESTIONS);
    }
  }

  /** Once a payment is being confirmed, no page may call it failed. */
  private giveUp(reason?: string) {
    const { on3DSPaymentError, onConfirmCheckoutError } = this.route;
    const isHeard = Boolean(on3DSPaymentError ?? onConfirmCheckoutError);
    if (isHeard && this.phase !== 'confirming' && !this.isPosting && !this.host.hasLeft()) {
      if (this.order.orderId) {
        void this.host.dispatch(PendingCharges.forget(this.order.orderId));
      }
      this.end({ kind: 'refused', message: reason || getNotSuccessfulText() });
    }
  }

  /** Unless the page is gone with the member whose payment it was. */
  private endUnknown() {
    if (!this.host.hasLeft()) {
      this.end({ kind: 'unknown', order: this.order, evidence: this.evidence });
    }
  }

  private giveUpSoon() {
    if (!this.isFailing) {
      this.isFailing = true;
      this.host.onChange();
      setTimeout(() => {
        this.isFailing = false;
        this.giveUp();
        this.host.onChange();
      }, FAILURE_DELAY_MS);
    }
  }

  private end(outcome: PaymentOutcome) {
    if (this.phase !== 'ended') {
      this.enter('ended');
      this.host.onOutcome(outcome);
    }
  }

  private enter(phase: Phase) {
    this.phase = phase;
    this.phaseStart = Date.now();
    this.host.onChange();
  }

  private setLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    this.host.onChange();
  }
}
