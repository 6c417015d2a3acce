/*
 * Draws the page of a payment and ties a `PaymentFlow` to the screen around it. The flow holds the
 * state: it asks for a redraw through `onChange`, and `render` reads its flags to choose the page
 * and the spinner. Events of the web page go straight to the flow's handlers, while the flow
 * reaches the page through a ref to run scripts in it. Its outcome ends in `finish`, which leads
 * to a result page or closes the screen and tells whoever opened it.
 */
import { Component, createRef } from 'react';
import { Platform, View } from 'react-native';
import { connect } from 'react-redux';
import { PaymentProviderName } from '../../core/common/AppConstants';
import { Colors } from '../../core/common/styleTokens';
import { getBaseUrl } from '../../core/store/StoreAccessors';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { WebPage } from '../../ui/web/WebPage';
import type { WebPageProps } from '../../ui/web/WebPageProps';
import { reloadCheckout } from '../requests/reloadCheckout';
import { PaymentFlow } from './logic/PaymentFlow';
import { buildResultRoute, type PaymentOutcome } from './logic/paymentOutcome';
import {
  buildChargeScript,
  buildNewCardPage,
  buildQuestionScript,
  buildSavedCardPage,
} from './pages/cardPages';
import { buildGatewayPage, buildRedirectPage } from './pages/formPages';

const select = ({ profile }: RootState) => ({ language: profile.viewData?.language });
type PaymentProps = ScreenProps<'payment', typeof select>;

type PageSource = Pick<WebPageProps, 'uri' | 'html' | 'baseUrl'>;

/** Shows whichever page a way of paying needs. What its events mean is up to `PaymentFlow`. */
class Payment extends Component<PaymentProps> {
  private webPage = createRef<WebPage>();
  /**
   * Made once, from the props of the first render; later props are not passed on to it.
   */
  private flow = new PaymentFlow(this.props, {
    dispatch: this.props.dispatch,
    system: Platform.OS,
    hasLeft: this.props.ownRoute.hasLeft,
    // The ref is empty until a page is drawn, and then no script runs.
    chargeCard: (clientSecret, paymentMethodId) =>
      this.webPage.current?.runScript(buildChargeScript(clientSecret, paymentMethodId)),
    askAboutCharge: (clientSecret) =>
      this.webPage.current?.runScript(buildQuestionScript(clientSecret)),
    // The flow's fields are not React state, so without this a change in them would not be drawn.
    onChange: () => this.forceUpdate(),
    onOutcome: (outcome) => this.finish(outcome),
  });
  /** Each page is built once: another text would load it anew, and post or charge again. */
  private sources = new Map<string, PageSource | null>();
  private navBarBuilder = NavBarFactory.create('payment', {
    title: LabelStore.getLabelWithKey('PaymentResultScreen-CHECKOUT'),
    onBackPress: () => this.props.ownRoute.close(),
  });

  /**
   * The guard and the link listener are in place before the flow starts, and the start waits for
   * the navigator to settle. `isAtWork` is a function, so it tells how things stand when it is
   * asked.
   */
  override componentDidMount() {
    const { flow } = this;
    this.props.ownRoute.guard({
      isAtWork: () => !flow.hasEnded,
      mayLeave: flow.mayLeave,
      onLeave: flow.leave,
    });
    this.props.ownRoute.hearLinks(flow.onLink);
    this.props.navigator.navigator.whenSettled(() => flow.start());
  }

  override componentWillUnmount() {
    const { dispatch, navigator } = this.props;
    void this.flow.close();
    // The checkout is loaded again only if it is still among the routes to return to.
    if (navigator.getCurrentRoutes().some(({ name }) => name === 'checkout')) {
      void dispatch(reloadCheckout());
    }
  }

  private finish(outcome: PaymentOutcome) {
    const { props } = this;
    // Outcomes without a result page give nothing here; they close the screen and go to one of the
    // opener's callbacks.
    const result = buildResultRoute(outcome, props.cartData);
    if (result) {
      // Also for a shopper who has gone back meanwhile, and would otherwise pay once more.
      props.navigator.goWhenSettled(result);
      return;
    }
    props.ownRoute.close();
    switch (outcome.kind) {
      case 'instalmentOver':
        return props.onLaybyPaymentCompleted?.(outcome.isDeclined);
      case 'refused':
        // The callback for 3DS errors takes the place of the general one; they are not both
        // called.
        return (props.on3DSPaymentError ?? props.onConfirmCheckoutError)?.(outcome.message);
      case 'cardNotSaved':
        return props.onSetPaymentError?.(outcome.error);
      case 'orderNotPlaced':
        return props.onStartCheckoutError?.(outcome.error);
    }
  }

  /**
   * The card page is built without an address, so it is dealt with before the address is checked.
   * Pace and Rely are opened by address; the rest are HTML built around it, from the props for a
   * gateway, from the answer's form otherwise.
   */
  private buildSource(): PageSource | null {
    const { page, address, answer } = this.flow;
    const { stripeFormData: form, language } = this.props;
    if (page === 'card') {
      const html = form?.is_saved_cards
        ? buildSavedCardPage(form, answer?.ClientSecret, language)
        : buildNewCardPage(form, language);
      // The processor's library serves only pages of a site.
      return { html, baseUrl: getBaseUrl() };
    }
    if (!address) {
      return null;
    }
    if (page === 'pace' || page === 'rely') {
      return { uri: address };
    }
    return page === 'gateway'
      ? { html: buildGatewayPage(address, this.props) }
      : { html: buildRedirectPage(address, answer?.PaymentForm) };
  }

  override render() {
    const { flow, sources } = this;
    // Asks `has` rather than `get`, so a page that came out as null is remembered too. A flow that
    // moves from `card` to `threeDS` gets one entry for each.
    if (flow.isReady && !sources.has(flow.page)) {
      sources.set(flow.page, this.buildSource());
    }
    // A lost page is taken off the screen, but its source stays in the map.
    const source = flow.isPageLost ? null : sources.get(flow.page);
    return (
      <NavScene
        navBarBuilder={this.navBarBuilder}
        extraStyle={Colors._bgGrey}
        bottomComponents={<FullScreenSpinner visible={flow.isWorking} />}
        isForWebWithUri
      >
        {/* While only a page loads, the bar stays free: it may never come. */}
        <View style={{ flex: 1 }}>
          {source && (
            <WebPage
              key={flow.page}
              ref={this.webPage}
              {...source}
              opensApps
              title={LabelStore.getLabelWithKey('checkoutScreen-titlePayment')}
              forwardsWindowMessages={
                flow.page === 'threeDS' && this.props.provider === PaymentProviderName.adyen
              }
              onLoadRequest={flow.onLoadRequest}
              onLoadStart={flow.onLoadStart}
              onLoadEnd={flow.onLoadEnd}
              onNavigationChange={flow.onNavigationChange}
              onLoadFailure={flow.onLoadFailure}
              onProcessEnd={flow.onProcessEnd}
              onMessage={flow.onMessage}
            />
          )}
          <FullScreenSpinner visible={flow.isBusy && !flow.isWorking} />
        </View>
      </NavScene>
    );
  }
}

/**
 * `connect` adds `dispatch` besides the language, as no second argument is given.
 */
export const PaymentScreen = connect(select)(Payment);
