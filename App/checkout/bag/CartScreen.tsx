/*
 * Shows the bag held in the store's `cart.data` and turns taps on it into requests. Focus starts a
 * load; its reply updates local state, and once that is drawn come the server's objections and,
 * for a member who came by a checkout link, the checkout. Changes to the bag go through
 * `_wrapWithIndicator`, which lets one run at a time under a spinner and reports the outcome after
 * the spinner is taken away. Boxes are opened through refs, and those exist only while their part
 * of the screen is drawn, so calls on them allow for null.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import type { GiftCardModalHandle } from '../../account/giftCards/components/GiftCardModal';
import { GiftCardToolTipModal } from '../../account/giftCards/components/GiftCardToolTipModal';
import { RedeemCodeForm } from '../../account/giftCards/components/RedeemCodeForm';
import { RedeemModals } from '../../account/giftCards/components/RedeemModals';
import { RedeemFlow } from '../../account/giftCards/logic/RedeemFlow';
import { Session } from '../../core/api/Session';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import type { ApiError } from '../../core/common/types/ApiError';
import type { AppliedCampaign, Basket } from '../../core/common/types/Basket';
import type { VoucherProduct } from '../../core/common/types/Product';
import { DeviceStore, DeviceStoreKey } from '../../core/platform/DeviceStore';
import { AuthStatus } from '../../core/store/AuthStatus';
import { CartActions } from '../../core/store/CartActions';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { ProductActions } from '../../core/store/ProductActions';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { WishlistListBuilder } from '../favourites/components/WishlistListBuilder';
import { BagLayout } from './components/BagLayout';
import { BagMessages } from './components/BagMessages';
import { BagStyleFactory } from './components/BagStyleFactory';
import { BagWishlist } from './components/BagWishlist';
import { CartBoutiqueSection } from './components/CartBoutiqueSection';
import { CheckoutButton } from './components/CheckoutButton';
import { CouponModal } from './components/coupons/CouponModal';
import { EmptyBag } from './components/EmptyBag';
import { AddGiftCardBox } from './components/giftCards/AddGiftCardBox';
import { IncompleteOrders } from './components/incompleteOrders/IncompleteOrders';
import { ReferralCouponModal } from './components/summary/ReferralCouponModal';
import { ShippingHelpModal } from './components/summary/ShippingHelpModal';
import { SummaryCard } from './components/summary/SummaryCard';
import { getCodedDiscount, getLines, isCreditsChecked, isFilled, isLoaded } from './logic/bagRules';
import { buildGiftCardRoute, getDenominations } from './logic/lineRoutes';
import type { WrapWithIndicator } from './logic/WrapWithIndicator';
import { BagActions } from './requests/BagActions';
import { buildLineEvents } from './requests/buildLineEvents';

const cartActions = CartActions.ActionCreator;
const { fetchCheckout, listDiscounts } = CheckoutActions.ActionCreator;

/**
 * `isFetchingCheckout` is picked beside the cart's own flag because `renderBag` goes on waiting
 * while either request runs.
 */
const select = ({ cart, checkout, profile, wishlist }: RootState) => ({
  cart,
  isFetchingCheckout: checkout.isFetching,
  isSignedIn: AuthStatus.isAuthenticated(profile.data),
  hasGiftCards: Boolean(profile.currentCountry?.GiftVouchersEnabled),
  wishlistIds: wishlist.viewData.ids,
});

type CartProps = ScreenProps<'cart', typeof select>;

/**
 * Holds what belongs to this screen alone. The basket isn't copied here: it is read from
 * `props.cart.data`, so a change in the store shows at the next drawing.
 */
interface CartState {
  /**
   * Raised and lowered by `_wrapWithIndicator` alone, and drives the full-screen spinner.
   */
  showActionIndicator: boolean;
  /**
   * Set around a change of credits and handed to the spinner as `leavesTapAlone`.
   */
  isChangingCredits?: boolean;
  /** From then on a missing bag is a failure, not one that is still to be asked for. */
  hasLoadEnded?: boolean;
  /**
   * One field serves both help boxes, so opening one can't leave the other open; undefined closes
   * both.
   */
  openHelp?: 'referral' | 'shipping';
  /** Why the campaign's amount was refused. */
  unveriviedEmailError: string;
  /** The e-gift card, for baskets that don't bring it along. */
  GiftVouchers?: VoucherProduct;
  /** The text of its chosen value. */
  giftCardToBeAdded?: string;
}

/** The shopping bag. Every figure and every tick is the server's: a tap only asks for a change. */
class Cart extends Screen<CartProps, CartState>('cart') {
  override state: CartState = { showActionIndicator: false, unveriviedEmailError: '' };

  /**
   * Null until a bag has been loaded, since `BagMessages` is drawn only then. A message sent
   * earlier is dropped by the optional call.
   */
  private messages = createRef<BagMessages>();
  private couponModal = createRef<CouponModal>();
  private incompleteOrders = createRef<IncompleteOrders>();
  /**
   * Drawn only where gift cards are enabled and there are values to choose from, so
   * `pickGiftCardValue` has to look before it opens this.
   */
  private giftCardPicker = createRef<CvnPicker>();
  private giftCodeHelp = createRef<GiftCardModalHandle>();
  /**
   * One flow is shared by the code form in the page and by `RedeemModals` beside it, so both must
   * be given this same instance.
   */
  private redeemFlow = new RedeemFlow({
    dispatch: this.props.dispatch,
    // A function, because the shopper may sign in after the flow was built; a plain value would
    // keep the state of that moment.
    isRefusalShown: () => this.props.isSignedIn,
  });
  /**
   * Built once per screen. Its list is drawn at the foot of the page and its modals in
   * `renderModals`, so both need this one object.
   */
  private wishlist = new WishlistListBuilder()
    .setShowItemCount(false)
    .setWishlistActionModalDisplay(true)
    .setIsForCart(true)
    .setIsFromCart(true)
    .setNavigator(this.props.navigator)
    .build();

  /**
   * Read once when the screen is created. It is used up by the first checkout it starts, or
   * dropped on leaving, so coming back to the bag doesn't jump ahead again.
   */
  private isCheckoutLinked = this.props.isFromDeeplink && this.props.nextDestination === 'checkout';
  /**
   * A plain field and not state: `setState` may take effect later, while a second tap has to find
   * the lock closed at once.
   */
  private isBusy = false;

  componentDidFocus() {
    this._loadCartItems();
    void DeviceStore.setTimestamp(DeviceStoreKey.ShoppingCartTimestamp, Date.now());
    this.setState({ unveriviedEmailError: '' });
  }

  onLeave() {
    this.isCheckoutLinked = false;
  }

  /**
   * The argument holds the earlier props. Baskets are compared by identity, so a typed code is
   * cleared only when a new basket arrives that is empty, missing or made of vouchers alone, which
   * are the cases where the code form isn't drawn.
   */
  override componentDidChangeProps({ cart }: CartProps) {
    const basket = this.props.cart.data;
    if (basket !== cart.data && (!isFilled(basket) || basket.VoucherOnlyBasket)) {
      this.redeemFlow.clearCode();
    }
  }

  /** The message boxes come with the bag, so it is drawn before they are opened. */
  private _loadCartItems = () => {
    // Success and failure are two arguments of one `then`, so the failure branch handles a failed
    // load and not an error thrown by the success branch.
    this.props.dispatch(BagActions.load()).then(
      ({ basket, giftCard }) =>
        this.setState({ hasLoadEnded: true, GiftVouchers: giftCard }, () => {
          // Objections are put before the shopper first; the link is followed after them.
          this.showObjections(basket);
          this.followCheckoutLink();
        }),
      (error: ApiError) => {
        // With no bag in the store, this is what lets `renderBag` replace the loading indicator
        // with the failure view.
        this.setState({ hasLoadEnded: true });
        // Where the bag stands, only the gift card is missing: too little for a general apology.
        this.forceUpdate(() => {
          if (getEntries(error.Errors).length > 0) {
            this.showFailure(error);
          }
          // Tried after a failure too, because the store may hold a filled bag all the same; the
          // method checks that itself.
          this.followCheckoutLink();
        });
      },
    );
  };

  /** Takes a member on to the checkout as soon as the bag is there, but never at a later visit. */
  private followCheckoutLink() {
    const { cart, isSignedIn } = this.props;
    // All three conditions must hold. For a guest the flag stays set, so another load during the
    // same visit, after a sign-in, can still lead on to the checkout.
    if (this.isCheckoutLinked && isSignedIn && isFilled(cart.data)) {
      // Cleared before the request, so a checkout that fails isn't started again by the next load.
      this.isCheckoutLinked = false;
      this._doCheckout();
    }
  }

  private showObjections = (basket: Basket) => this.messages.current?.showObjections(basket);

  private showFailure = (error: ApiError) => this.messages.current?.showFailure(error);

  /**
   * Runs one operation at a time. A call made while another is under way returns without starting
   * its operation or calling either callback. A rejected operation is handed to `onFailure`, so
   * callers can await the result or chain on it without a catch of their own.
   */
  private _wrapWithIndicator: WrapWithIndicator = async (
    operation,
    onSuccess,
    onFailure = this.showFailure,
  ) => {
    if (this.isBusy) {
      return;
    }
    this.isBusy = true;
    this.setState({ showActionIndicator: true });
    // Both outcomes are turned into a function that is kept for later, because the callbacks must
    // not run while the spinner is still up.
    const report = await operation().then(
      (result) => () => onSuccess?.(result),
      (error: ApiError) => () => onFailure(error),
    );
    // Opened before the report runs, so a callback may start the next operation itself.
    this.isBusy = false;
    // As the `setState` callback, the report runs after the drawing without the spinner; boxes it
    // opens or refs it needs then meet the updated screen.
    this.setState({ showActionIndicator: false }, report);
  };

  private _doCheckout = () => {
    // Noted before the request and compared afterwards: if the count went from 3 to 4 on the way,
    // the shopper stays in the bag.
    const session = Session.getCount();
    void this._wrapWithIndicator(
      () => this.props.dispatch(fetchCheckout()),
      () => {
        // Read again after the reply, since the request may have put another basket into the store
        // than the one that was tapped.
        const basket = this.props.cart.data;
        // A sign-in on the way adds the guest's bag to the member's, who sees it first. And whoever has
        // turned to something else meanwhile isn't pulled into the checkout.
        if (session === Session.getCount() && this._isOnTop() && isFilled(basket)) {
          this.props.navigator.go({
            name: 'checkout',
            currentStep: 0,
            isVoucher: Boolean(basket.VoucherOnlyBasket),
            isCreditsChecked: isCreditsChecked(basket),
          });
        }
      },
      (error) => this.messages.current?.showCheckoutFailure(error),
    );
  };

  /**
   * Has to stand below `_wrapWithIndicator`: fields are initialised from top to bottom, and that
   * one is read here at once. The messages are fetched through a function because their ref is
   * still null at this point.
   */
  private lineEvents = buildLineEvents({
    dispatch: this.props.dispatch,
    open: (route) => this.props.navigator.go(route),
    wrapWithIndicator: this._wrapWithIndicator,
    holdRedrawing: (operation) => this.forbidReRenderByPropsUpdate(operation),
    getMessages: () => this.messages.current,
  });

  /**
   * The flag is set before the request and taken back once the wrapper has finished, whether the
   * server agreed or refused, since the wrapper's promise resolves in both cases.
   */
  private changeCredits = (isWanted: boolean) => {
    const change = isWanted ? cartActions.applyCredits() : cartActions.removeCredits();
    this.setState({ isChangingCredits: true });
    void this._wrapWithIndicator(() => this.props.dispatch(change)).then(() =>
      this.setState({ isChangingCredits: false }),
    );
  };

  /**
   * `Applied` is the state before the tap, so an applied campaign is removed and any other is
   * applied.
   */
  private toggleCampaign = ({ CampaignId = '', Applied }: AppliedCampaign) => {
    const change = (Applied ? cartActions.removeCampaign : cartActions.applyCampaign)(CampaignId);
    const showRefusal = (error: ApiError) => {
      // Only a refused application can be explained beside the campaign. If the first entry reads
      // "Verify your email", that text goes to the summary card and no box opens; a refused
      // removal gives an empty reason and ends in the message box.
      const reason = Applied ? '' : getText(getEntries(error.Errors)[0]?.Message);
      this.setState({ unveriviedEmailError: reason });
      if (!reason) {
        this.showFailure(error);
      }
    };
    void this._wrapWithIndicator(() => this.props.dispatch(change), undefined, showRefusal);
  };

  /** Coupons are for members: the server's refusal opens the sign-in. */
  private askForSignIn = () => void this.props.dispatch(listDiscounts()).catch(this.showFailure);

  /** Values that didn't come with the bag are asked for again. */
  private pickGiftCardValue = () => {
    const { cart, dispatch } = this.props;
    // Looks up the picker when called, not before: after a load it is first drawn with the new
    // values. If it still isn't there, a failure without details is shown.
    const show = () =>
      this.giftCardPicker.current ? this.giftCardPicker.current.show() : this.showFailure({});
    if (this.getDenominations(cart.data).length > 0) {
      show();
    } else {
      // The values are stored first and `show` runs as the `setState` callback, so the picker has
      // been drawn by the time it is opened.
      void this._wrapWithIndicator(
        () => dispatch(ProductActions.ActionCreator.loadVouchers()),
        (GiftVouchers) => this.setState({ GiftVouchers }, show),
      );
    }
  };

  private closeHelp = () => this.setState({ openHelp: undefined });

  private isActive = () => this._isActiveScene();

  private getDenominations(basket?: Basket | null) {
    // The basket's own vouchers win; the ones in state step in only where the basket has null or
    // none.
    return getDenominations(basket?.GiftVouchers ?? this.state.GiftVouchers);
  }

  private _createSummaryView(basket: Basket) {
    return (
      <SummaryCard
        basket={basket}
        isSignedIn={this.props.isSignedIn}
        referralError={this.state.unveriviedEmailError}
        onCampaignPress={this.toggleCampaign}
        onCampaignHelpPress={() => this.setState({ openHelp: 'referral' })}
        onCreditsChange={this.changeCredits}
        onCreditsHelpPress={() => this.incompleteOrders.current?._listPendingOrders()}
        onSignInPress={this.askForSignIn}
        onCouponPress={() => this.couponModal.current?.open()}
        onShippingHelpPress={() => this.setState({ openHelp: 'shipping' })}
        onCheckoutPress={this._doCheckout}
      />
    );
  }

  /**
   * A bag of vouchers alone gets no field for redeeming codes, but keeps the box for adding a gift
   * card. Parts that don't apply are passed as false, which `BagLayout` neither draws nor counts
   * as height. On phones the checkout button sits in a bar of its own below the layout.
   */
  private _renderCartItemsScreen(basket: Basket) {
    const { isSignedIn, hasGiftCards, wishlistIds, navigator } = this.props;
    return (
      <>
        <BagLayout
          isActiveScene={this.isActive}
          lines={getEntries(basket.Boutiques).map((boutique, index) => (
            <CartBoutiqueSection
              key={index}
              boutique={boutique}
              wishlistIds={wishlistIds}
              isCreditsChecked={isCreditsChecked(basket)}
              {...this.lineEvents}
            />
          ))}
          summary={this._createSummaryView(basket)}
          redeemForm={
            hasGiftCards &&
            !basket.VoucherOnlyBasket && (
              <RedeemCodeForm
                flow={this.redeemFlow}
                buttonType={CvnCtaButton.type.pureBlack}
                onHelpPress={() => this.giftCodeHelp.current?.open()}
              />
            )
          }
          addGiftCard={
            hasGiftCards && (
              <AddGiftCardBox
                denominations={this.getDenominations(basket)}
                value={this.state.giftCardToBeAdded}
                onValuePress={this.pickGiftCardValue}
                onAdd={(card, index) =>
                  navigator.go(buildGiftCardRoute(card, index, getLines(basket)))
                }
              />
            )
          }
          wishlist={
            isSignedIn &&
            wishlistIds.length > 0 && <BagWishlist>{this.wishlist.getListView()}</BagWishlist>
          }
        />
        {!GridLayout.isTablet && (
          <View style={BagStyleFactory.getStyle().checkoutBar}>
            <CheckoutButton itemCount={basket.ItemCount} onPress={this._doCheckout} />
          </View>
        )}
      </>
    );
  }

  private renderModals(basket: Basket) {
    const { hasGiftCards, dispatch, navigator, showTab } = this.props;
    const { openHelp, giftCardToBeAdded } = this.state;
    // Gives the modals the screen's own wrapper, so their requests share its lock and spinner with
    // the taps in the page.
    const sender = { dispatch, wrapWithIndicator: this._wrapWithIndicator };
    // The picker works with texts alone, and the chosen text is what state keeps as
    // `giftCardToBeAdded`.
    const values = this.getDenominations(basket).map(({ text }) => text);
    return (
      <>
        <CouponModal
          ref={this.couponModal}
          applied={getCodedDiscount(basket)}
          navigator={navigator}
          showTab={showTab}
          isActiveScene={this.isActive}
          {...sender}
        />
        <IncompleteOrders
          ref={this.incompleteOrders}
          basketId={basket.Id}
          onFailure={this.showFailure}
          {...sender}
        />
        <ReferralCouponModal isOpen={openHelp === 'referral'} onClosed={this.closeHelp} />
        <ShippingHelpModal isOpen={openHelp === 'shipping'} onClosed={this.closeHelp} />
        {this.wishlist.getModals()}
        {hasGiftCards && values.length > 0 && (
          <CvnPicker
            ref={this.giftCardPicker}
            accessibilityLabel={LabelStore.getLabelWithKey('cartScreen-selectValue')}
            pickerData={values}
            selectedValue={giftCardToBeAdded}
            showTab={showTab}
            onPickerDone={([value]) => this.setState({ giftCardToBeAdded: value })}
          />
        )}
        <GiftCardToolTipModal ref={this.giftCodeHelp} />
        <RedeemModals flow={this.redeemFlow} />
      </>
    );
  }

  /**
   * A filled bag is shown even while it is being fetched again. A loaded one without lines gives
   * the empty page. With nothing loaded, the failure view needs both an ended load and no request
   * under way; before that, the indicator stands in its place.
   */
  private renderBag() {
    const { cart, isFetchingCheckout, switchTab } = this.props;
    if (isFilled(cart.data)) {
      return this._renderCartItemsScreen(cart.data);
    }
    if (isLoaded(cart.data)) {
      return <EmptyBag onShopPress={() => switchTab('shop')} />;
    }
    const isFetching = cart.isFetching || isFetchingCheckout;
    return this.state.hasLoadEnded && !isFetching ? (
      <LoadFailureView onTryAgain={this._loadCartItems} />
    ) : (
      <LoadingIndicator visible={isFetching} />
    );
  }

  override render() {
    // The modals need a filled bag, the messages only a loaded one, so the two are tested
    // separately.
    const basket = this.props.cart.data;
    const title = LabelStore.getLabelWithKey('cartScreen-title');
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('cart', { title })}
        extraStyle={isFilled(basket) && BagStyleFactory.getStyle().page}
        bottomComponents={
          <>
            {isFilled(basket) && this.renderModals(basket)}
            {isLoaded(basket) && <BagMessages ref={this.messages} />}
            <FullScreenSpinner
              visible={this.state.showActionIndicator}
              leavesTapAlone={this.state.isChangingCredits}
            />
          </>
        }
      >
        {this.renderBag()}
      </NavScene>
    );
  }
}

/**
 * No second argument is given, so react-redux passes `dispatch` in as a prop, which the class
 * relies on.
 */
export const CartScreen = connect(select)(Cart);
