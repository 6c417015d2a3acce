/*
 * Draws one step of the checkout on a phone, or all steps on a tablet, and leads from the bag to a
 * placed order. The server's checkout comes from the store, while what the shopper enters lives in
 * this component's state and is handed to the next route. The page reports back through
 * `handlers`; `proceed` then runs the check of each step on the page, and goes on or shows what is
 * missing. The review also loads the checkout anew and follows later changes to it. After each
 * wait the code asks whether the shopper is still here before it opens a route.
 */
import { createRef } from 'react';
import { Keyboard, Platform } from 'react-native';
import { connect } from 'react-redux';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { inBackground } from '../../core/common/inBackground';
import { oneAtATime } from '../../core/common/oneAtATime';
import { readError } from '../../core/common/readError';
import { reportFault } from '../../core/common/reportFault';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Checkout } from '../../core/common/types/Checkout';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { followUp } from '../../core/store/followUp';
import type { RootState } from '../../core/store/types';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { EmptyBag } from '../bag/components/EmptyBag';
import { isFilled, isLoaded } from '../bag/logic/bagRules';
import { refreshBag } from '../requests/refreshBag';
import { CheckoutModals } from './components/CheckoutModals';
import { type CheckoutHandlers, createAnchors } from './components/CheckoutPageProps';
import { PhonePage, TabletPage } from './components/checkoutPages';
import { CheckoutPickers } from './components/CheckoutPickers';
import { CheckoutStyleFactory } from './components/CheckoutStyleFactory';
import { InfoPopups } from './components/InfoPopups';
import { MultiStepIndicator } from './components/MultiStepIndicator';
import { buildNextStepRoute } from './logic/buildNextStepRoute';
import { isOrderPostedLater } from './logic/buildPaymentRoute';
import { buildOrderListeners } from './logic/buildOrderListeners';
import { type CheckoutStep, getSteps } from './logic/checkoutSteps';
import { getFirstContactDetails } from './logic/contactDetails';
import { DeliveryInstructions } from './logic/DeliveryInstructions';
import { getCheckoutLabel, getPaymentLabel } from './logic/getCheckoutLabel';
import { buildEntryHandlers, type EditEntries, type PageEntries } from './logic/PageEntries';
import {
  deriveChoice,
  getCardProvider,
  type PaymentChoice,
  type PaymentOption,
  readSavedWay,
} from './logic/paymentChoice';
import {
  hasUSNotice,
  isAwaitingServer,
  isPaymentRequired,
  readCheckout,
} from './logic/readCheckout';
import { SelectionEdits } from './logic/SelectionEdits';
import {
  checkChoice,
  checkPayment,
  checkPolicies,
  checkShipping,
  type Verdict,
} from './logic/stepChecks';
import { linkEmail } from './requests/linkEmail';
import { placeOrder } from './requests/placeOrder';
import { reportStep } from './requests/reportStep';
import { savePaymentChoice } from './requests/savePaymentChoice';

/**
 * Whether an identity number is needed is read from the first shipping country alone, and is false
 * until the configuration is there.
 */
const select = ({ checkout, profile, configuration }: RootState) => ({
  checkout,
  profile,
  isConfiguring: configuration.isFetching,
  isIdentityRequired: Boolean(configuration.data?.ShippingCountries?.[0]?.IdentityNumberRequired),
});
type CheckoutProps = ScreenProps<'checkout', typeof select>;

/**
 * Lives as long as this step's route. What the next step needs is copied into its route by
 * `proceed`.
 */
interface CheckoutState extends Omit<PageEntries, 'choice'> {
  focused: boolean;
  /** Only where the shopper chooses; the other steps show what route and server say. */
  choice?: PaymentChoice;
  isModalSpinnerVisible: boolean;
}

const { fetchCheckout, removePaymentCard } = CheckoutActions.ActionCreator;

const POLICY_SCROLL_DELAY_MS = 200;

/** Turns the bag into an order: on phones with a route for each step, on tablets on one page. */
class CheckoutSteps extends Screen<CheckoutProps, CheckoutState>('checkout') {
  /**
   * The fields are set from top to bottom, and `state` below already needs `index`, `steps` and
   * `step`. It may call `deriveChoice`, which is a method, but not `getChoice`, which is a field
   * that is set further down.
   */
  private index = this.props.currentStep ?? 0;
  private steps = getSteps(this.props.isVoucher);
  /**
   * An index past the last step counts as the review.
   */
  private step = this.steps[this.index] ?? 'Review';
  /**
   * Taken over from the step before, if it handed one on. It isn't part of the state, so a time
   * that is picked needs a forced redraw to show.
   */
  private instructions = this.props.deliveryInstructions ?? new DeliveryInstructions();

  /**
   * A choice is kept from the start on tablets and on the payment step. Elsewhere it stays
   * undefined, and `getChoice` works it out whenever it is asked.
   */
  override state: CheckoutState = {
    focused: false,
    contact: getFirstContactDetails(this.props, this.props.profile.viewData),
    choice: GridLayout.isTablet || this.step === 'Payment' ? this.deriveChoice() : undefined,
    marks: {},
    tickedPolicies: [],
    isModalSpinnerVisible: false,
  };

  /**
   * These refs are empty until the overlays are drawn, and the pickers are drawn only with a
   * checkout, hence the optional calls.
   */
  private modals = createRef<CheckoutModals>();
  private pickers = createRef<CheckoutPickers>();
  private popups = createRef<InfoPopups>();
  private anchors = createAnchors();
  /**
   * Compared by identity: the same failure is told once, while a new one, even with the same text,
   * is told again.
   */
  private toldLoadFailure?: ApiError;
  /** What the review has shown last. */
  private reviewed?: { total?: number; way?: string };
  /**
   * Set when the address list is opened from here, and cleared once the page has been put right.
   */
  private isNeedToRepositionAfterOpenAddress = false;
  private navBarBuilder = NavBarFactory.create('checkout', {
    title: getCheckoutLabel('titleCheckout'),
    onBackPress: () => this.props.navigator.back(),
  });

  /**
   * The first focus starts the step; later ones come when a route above has gone. A failure may
   * have arrived while the step was covered, so each focus looks for one.
   */
  componentDidFocus() {
    if (!this.state.focused) {
      this.begin();
    } else if (Platform.OS === 'ios' && this.isNeedToRepositionAfterOpenAddress) {
      // iOS may leave a page that was covered hanging below its top.
      if ((this.navScene?._getPositionY() ?? 0) < 0) {
        this.isNeedToRepositionAfterOpenAddress = false;
        this.scrollTo('shipping');
      }
    }
    this.tellLoadFailure();
  }

  override componentDidChangeProps() {
    this.tellLoadFailure();
    this.followServer();
  }

  /**
   * The review asks the server again, because its total is about to be paid. Until `focused` is
   * set, `render` draws no page.
   */
  private begin() {
    reportStep(this.index, this.step, this.props);
    if (this.step === 'Review') {
      this.load();
    }
    this.setState({ focused: true });
  }

  private load = () => inBackground(this.props.dispatch(fetchCheckout()));

  /** Whoever asked for the checkout, the step on top is the one that waits for it. */
  private tellLoadFailure() {
    // With data in hand a failure is left untold here, since the page can still be drawn.
    const { data, error } = this.props.checkout;
    if (error && !data && error !== this.toldLoadFailure && this.props.ownRoute.isOnTop()) {
      this.toldLoadFailure = error;
      this.modals.current?.showLoadFailure(error);
    }
  }

  /**
   * The server charges what was chosen last, perhaps on another device, and more when an unpaid order
   * holds the credits. Whoever is about to pay has scrolled past the total.
   */
  private followServer() {
    const checkout = this.state.focused && this.step === 'Review' && this.getCheckout();
    if (checkout) {
      const before = this.reviewed;
      // An answer that names no saved way keeps the one seen before, so it doesn't count as a
      // change. On the first call there is no `before`, and the values are only noted.
      const now = { total: checkout.Totals?.Total, way: readSavedWay(checkout) || before?.way };
      this.reviewed = now;
      // A card that is typed later is its own way, whichever was typed before it.
      if (before && before.way !== now.way && !isOrderPostedLater(this.getChoice(), checkout)) {
        // Derived from the checkout alone. The route's props still hold the choice made in the
        // earlier step, which the server has replaced.
        this.setState({ choice: deriveChoice({}, checkout) });
      }
      // If the total goes from 100 to 900, the page scrolls back to the totals; an answer with the
      // same total leaves the shopper where they are.
      if (before && before.total !== now.total) {
        this.scrollTo('totals');
      }
    }
  }

  /**
   * Undefined both for an emptied bag and for no usable checkout; `renderWithoutCheckout` tells
   * the cases apart.
   */
  private getCheckout() {
    return this.isEmptied() ? undefined : readCheckout(this.props.checkout.data);
  }

  /** Its pieces were bought in another tab, or on another device. */
  private isEmptied(): boolean {
    const { data } = this.props.checkout;
    // A checkout that isn't loaded yet must not pass for an empty bag.
    return isLoaded(data) && !isFilled(data);
  }

  private deriveChoice() {
    const checkout = this.getCheckout();
    return checkout && deriveChoice(this.props, checkout);
  }

  /**
   * A choice in the state wins. Without one it is derived afresh, so the step follows the server,
   * and with no checkout it is an empty object.
   */
  private getChoice = (): PaymentChoice => this.state.choice ?? this.deriveChoice() ?? {};

  /**
   * A failure still hides the spinner and then reaches the caller, who has to deal with it.
   */
  private async withSpinner<Result>(work: () => Promise<Result>): Promise<Result> {
    Keyboard.dismiss();
    this.setState({ isModalSpinnerVisible: true });
    try {
      return await work();
    } finally {
      this.setState({ isModalSpinnerVisible: false });
    }
  }

  /** Waits for the drawing that is under way, which may bring the section or move it. */
  private scrollTo(section: keyof typeof this.anchors, offset?: number) {
    this.forceUpdate(() => this.navScene?._scrollToRef(this.anchors[section].current, offset));
  }

  /** Shows what a check has found, and tells whether the step may go on. */
  private passes({ marks, faulty, offset }: Verdict): boolean {
    // Replaces all earlier marks, so a check that finds nothing also clears the page.
    this.setState({ marks });
    if (faulty && faulty !== 'policies') {
      this.scrollTo(faulty, offset);
    } else if (faulty && !GridLayout.isTablet) {
      // The policies are reached by scrolling to the bottom. On a tablet they are marked without
      // scrolling.
      this.navScene?._scrollToBottom(POLICY_SCROLL_DELAY_MS);
    }
    return !faulty;
  }

  /**
   * Runs the checks in the order of the steps and stops at the first that returns false. A phone
   * has one step to run, a tablet all of them. The review returns false even after an order, as it
   * opens its own route, so the code after the loop serves the steps before it.
   */
  private proceed = oneAtATime(async () => {
    const checkout = this.getCheckout();
    if (!checkout || isAwaitingServer(this.props.checkout)) {
      return;
    }
    // Another way of paying is open but not saved yet. Going on would leave it unclear which one
    // is meant, so the shopper is asked to save it first; the other marks stay. When nothing has
    // to be paid this doesn't matter.
    if (this.state.prevSelectedPayment && isPaymentRequired(checkout)) {
      const marks = { ...this.state.marks, paymentMethod: getPaymentLabel('SelectAndSavePayment') };
      this.passes({ marks, faulty: 'payment' });
      return;
    }
    for (const step of GridLayout.isTablet ? this.steps : [this.step]) {
      // Whoever has gone back while the choice was saved wants no order.
      if (!this.props.ownRoute.isOnTop() || !(await this[`do${step}Step`](checkout))) {
        return;
      }
    }
    // Asked once more, because the last step may have waited for the server as well.
    if (this.props.ownRoute.isOnTop()) {
      // The state may hold no choice, as on a phone's shipping step; the next route gets the
      // derived one then.
      const entries = { ...this.state, choice: this.getChoice() };
      this.props.navigator.go(buildNextStepRoute(this.props, entries, this.instructions, checkout));
    }
  });

  private doShippingStep(checkout: Checkout) {
    return this.passes(checkShipping(checkout, this.state.contact, this.props.isIdentityRequired));
  }

  /**
   * Checks the choice on the device first, then saves it on the server. With nothing to pay the
   * saving is skipped. A save that gives a falsy result and one that throws both keep the shopper
   * here, each with its own message.
   */
  private async doPaymentStep(checkout: Checkout) {
    const choice = this.getChoice();
    if (!this.passes(checkPayment(choice, checkout))) {
      return false;
    }
    try {
      // Wrapped in a function, so that nothing is sent unless payment is required and the spinner
      // is up.
      const save = () => this.props.dispatch(savePaymentChoice(choice));
      if (!isPaymentRequired(checkout) || (await this.withSpinner(save))) {
        return true;
      }
      this.modals.current?.showMessage(getPaymentLabel('CardInformationIsWrong'));
    } catch (failure) {
      this.listeners.showChoiceFailure(readError(failure));
    }
    return false;
  }

  /** No step follows this one. */
  private async doReviewStep(checkout: Checkout) {
    // Takes the entries as they are at the press; the order is built from these, whatever is
    // redrawn while it is under way.
    const { isIdentityRequired, navigator, dispatch } = this.props;
    const { contact, tickedPolicies } = this.state;
    const choice = this.getChoice();
    if (this.passes(checkPolicies(tickedPolicies, choice, hasUSNotice(checkout)))) {
      const { instructions, listeners } = this;
      const order = { checkout, choice, contact, isIdentityRequired, instructions };
      // Handed on as a function, so that `placeOrder` can ask at the moment it matters instead of
      // getting an answer from before the wait.
      const { isOnTop } = this.props.ownRoute;
      const route = await this.withSpinner(() => dispatch(placeOrder(order, listeners, isOnTop)));
      // A result is shown even to a shopper who has gone back, and would otherwise order again.
      if (route && (route.name === 'paymentResult' || !this.props.ownRoute.hasLeft())) {
        navigator.goWhenSettled(route);
      }
    }
    return false;
  }

  /**
   * Counts from the end of the stack, so older checkout routes below do no harm. From the review
   * at index 2, going back to the step at index 0 gives 0 - 2 - 1 = -3, the third route from the
   * end. An unknown step counts as the first, and nothing happens when no such route exists.
   */
  private backToStep = (step: CheckoutStep) => {
    const { navigator } = this.props;
    const routes = navigator.getCurrentRoutes().filter(({ name }) => name === 'checkout');
    const route = routes.at(Math.max(0, this.steps.indexOf(step)) - this.index - 1);
    if (route) {
      navigator.popToRoute(route);
    }
  };

  /**
   * A failed refresh is reported, but doesn't keep the shopper in the checkout. Without a cart
   * route the first route of the stack is the target.
   */
  private backToBag = oneAtATime(async () => {
    const { navigator, dispatch } = this.props;
    await this.withSpinner(() =>
      dispatch(refreshBag()).catch((error: unknown) => reportFault('Bag', error)),
    );
    const routes = navigator.getCurrentRoutes();
    if (!this.props.ownRoute.hasLeft()) {
      navigator.popToRoute(routes.find(({ name }) => name === 'cart') ?? routes[0]);
    }
  });

  /**
   * The tab changes at once, while this one finds its way back to the bag behind it.
   */
  private goShopping = () => {
    void this.backToBag();
    this.props.switchTab('shop');
  };

  /**
   * Success is noted in the contact details. A failure becomes the mark on the e-mail field and
   * replaces the other marks.
   */
  private linkEmail = oneAtATime(() =>
    this.withSpinner(() => this.props.dispatch(linkEmail(this.state.contact))).then(
      () => this.handlers.editContact({ isEmailLinked: true }),
      (failure) => this.setState({ marks: { emailAddress: getUntoldText(failure) } }),
    ),
  );

  /**
   * The server goes first: if it refuses, the card stays in the selection. After a removal the
   * card is forgotten here, and then the checkout is loaded again to bring the list up to date.
   */
  private removeCard = oneAtATime(async (card: PaymentOption) => {
    const { dispatch } = this.props;
    try {
      const removal = removePaymentCard(getText(card.Id), getCardProvider(card));
      await this.withSpinner(() => dispatch(removal));
    } catch (failure) {
      this.listeners.showChoiceFailure(readError(failure));
      return;
    }
    this.edit(SelectionEdits.forgetSavedCard);
    void dispatch(followUp(fetchCheckout()));
  });

  /**
   * Works on the newest state, so edits made in quick succession build on one another. The change
   * sees the choice in force, even if none is stored yet, and what it returns is laid over the
   * state.
   */
  private edit: EditEntries = (change) =>
    this.setState((state) => ({
      ...state,
      ...change({ ...state, choice: state.choice ?? this.getChoice() }),
    }));

  /**
   * The modals are looked up at each call, because they aren't drawn yet when this field is set.
   */
  private listeners = buildOrderListeners(this.props.ownRoute, () => this.modals.current);

  /**
   * Built once, so the page gets the same object at each redraw. It has to stand below `edit` and
   * `backToStep`, which it reads while it is built.
   */
  private handlers: CheckoutHandlers = {
    ...buildEntryHandlers(this.edit),
    open: (route) => {
      // Once set, it isn't undone by opening some other route.
      this.isNeedToRepositionAfterOpenAddress ||= route.name === 'selectAddress';
      this.props.navigator.go(route);
    },
    backToStep: this.backToStep,
    linkEmail: () => void this.linkEmail(),
    pickTime: (boutique) => this.pickers.current?.showTimes(boutique),
    // The edit comes first, as the section to scroll to may appear only once the group is chosen.
    chooseGroup: (group) => {
      this.edit((selection) => SelectionEdits.chooseGroup(selection, group));
      this.scrollTo('chosenGroup');
    },
    removeCard: (card) => this.modals.current?.askToRemoveCard(() => void this.removeCard(card)),
    pickBank: () => this.pickers.current?.showBanks(),
    pickTenure: () => this.pickers.current?.showTenures(),
    showGroupInfo: (group) => this.popups.current?.showGroup(group),
    showSecurityCodeInfo: () => this.popups.current?.showSecurityCode(),
    showPaceInfo: (address) => this.popups.current?.showPace(address),
    cancelSelecting: () => {
      this.edit(SelectionEdits.cancel);
      this.scrollTo('payment');
    },
    // Clearing `prevSelectedPayment` ends the selecting, and with it the block in `proceed`. A
    // choice that fails its check stays open with its marks.
    saveSelection: () => {
      if (this.passes(checkChoice(this.getChoice(), this.getCheckout() ?? {}))) {
        this.setState({ prevSelectedPayment: undefined });
        this.scrollTo('payment');
      }
    },
    proceed: () => void this.proceed(),
  };

  private renderOverlays(checkout?: Checkout) {
    // Delivery times are picked on the shipping step, which a tablet shows along with the others;
    // elsewhere the pickers get no instructions.
    const picksTimes = GridLayout.isTablet || this.step === 'Shipping';
    return (
      <>
        {checkout && (
          <CheckoutPickers
            ref={this.pickers}
            checkout={checkout}
            choice={this.getChoice()}
            instructions={picksTimes ? this.instructions : undefined}
            onChoice={this.handlers.changeChoice}
            onTimePicked={() => this.forceUpdate()}
          />
        )}
        <InfoPopups ref={this.popups} />
        <CheckoutModals
          ref={this.modals}
          onBackToBag={() => void this.backToBag()}
          onBackToFirstStep={() => this.backToStep(this.steps[0])}
        />
        <FullScreenSpinner
          visible={this.state.isModalSpinnerVisible || isAwaitingServer(this.props.checkout)}
        />
      </>
    );
  }

  /**
   * The empty bag is asked about first, as it is an answer and not a failure. After that an error
   * offers another try, and anything else is still loading.
   */
  private renderWithoutCheckout() {
    if (this.isEmptied()) {
      return <EmptyBag onShopPress={this.goShopping} />;
    }
    return this.props.checkout.error ? (
      <LoadFailureView onTryAgain={this.load} />
    ) : (
      <LoadingIndicator visible />
    );
  }

  override render() {
    const { profile, isConfiguring, isVoucher, isCreditsChecked, isIdentityRequired } = this.props;
    const { focused, contact, marks, tickedPolicies, prevSelectedPayment } = this.state;
    // The page waits for the focus, the profile and the configuration. Until then `checkout` is
    // undefined, even if the store holds one, and the view for that case is drawn.
    const isReady = focused && !profile.isFetching && !isConfiguring;
    const checkout = isReady ? this.getCheckout() : undefined;
    const Page = GridLayout.isTablet ? TabletPage : PhonePage;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this.navBarBuilder}
        extraStyle={CheckoutStyleFactory.getStyle().page}
        bottomComponents={this.renderOverlays(checkout)}
      >
        {!GridLayout.isTablet && (
          <MultiStepIndicator
            titles={this.steps.map((step) => getCheckoutLabel('title' + step))}
            currentStep={this.index}
          />
        )}
        {checkout ? (
          <Page
            {...{ checkout, isVoucher, isCreditsChecked, isIdentityRequired }}
            {...{ contact, marks, tickedPolicies }}
            step={this.step}
            profileCountry={getText(profile.data?.CountryIsoCode)}
            instructions={this.instructions}
            choice={this.getChoice()}
            isSelectingPaymentMethod={prevSelectedPayment !== undefined}
            anchors={this.anchors}
            handlers={this.handlers}
            isActiveScene={() => this._isActiveScene()}
          />
        ) : (
          this.renderWithoutCheckout()
        )}
      </NavScene>
    );
  }
}

export const CheckoutScreen = connect(select)(CheckoutSteps);
