/*
 * Shows a product, a voucher or a piece of the sell catalogue, and lets the shopper pick a size,
 * fill the bag, make an offer or start a sale. The first focus loads the view data; the selection
 * is then worked out from that data with the bag and the wishlist, and again after a press on a
 * size, a change to the bag or a return to the page. Content, footer and sheets read that one
 * selection from the state. Refusals land in `errors` of the same state, under a key that tells
 * which part of the page shows them.
 */
import { createRef } from 'react';
import type { View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { inBackground } from '../core/common/inBackground';
import { isVip } from '../core/common/memberType';
import { oneAtATime } from '../core/common/oneAtATime';
import { ProductDetailMode } from '../core/common/ProductDetailMode';
import { reportFault } from '../core/common/reportFault';
import { showAlert } from '../core/platform/systemAlert';
import { AuthStatus } from '../core/store/AuthStatus';
import { CartActions } from '../core/store/CartActions';
import { followUp } from '../core/store/followUp';
import { inPlace } from '../core/store/inPlace';
import { ProductActions } from '../core/store/ProductActions';
import { SellBackActions } from '../core/store/SellBackActions';
import type { RootState } from '../core/store/types';
import type { ScreenNavBar } from '../shell/bars/NavBarFactory';
import type { RouteProps } from '../shell/routes/RouteProps';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { getUntoldFailure, needsOwnBox } from '../ui/boxes/failureMessages';
import { FloatingFailureNote } from '../ui/states/FloatingFailureNote';
import { FullScreenSpinner } from '../ui/states/FullScreenSpinner';
import { buildProductBar } from './components/buildProductBar';
import { HorizontalScroll } from './components/HorizontalScroll';
import { ProductDetailFooter } from './components/ProductDetailFooter';
import { WaitingPage } from './components/WaitingPage';
import { ProductDetailContent } from './content/ProductDetailContent';
import { ProductPanes } from './content/ProductPanes';
import type { ProductViewData } from './logic/buildProductViewData';
import { describeFooter } from './logic/describeFooter';
import { getProductLabel } from './logic/getProductLabel';
import { NO_INDEX, ProductDetailBehavior } from './logic/ProductDetailBehavior';
import {
  buildInitialState,
  detectScreenMode,
  type ProductPageState,
} from './logic/ProductPageState';
import {
  findLineToUpdate,
  findValueIndex,
  isInBag,
  isSameInBag,
  resolvePickedSize,
  resolveSelection,
} from './logic/resolveSelection';
import { CartModal } from './modals/CartModal';
import { ModalRegistry } from './modals/ModalRegistry';
import { OfferModal } from './modals/OfferModal';
import { ProductModals } from './modals/ProductModals';
import {
  loadInstalments,
  loadViewData,
  putIntoBag,
  reportPromotionPress,
  reportVisit,
} from './requests/productPageActions';

const { getSellBackCatalogueItem, getSellBackCatalogueWidget } = SellBackActions.ActionCreator;
const { loadCart } = CartActions.ActionCreator;
const { makeOffer } = ProductActions.ActionCreator;

/**
 * `isAuthenticated` is derived here from the profile's data, which gives componentDidChangeProps a
 * plain value to compare before and after a sign-in.
 */
const select = ({ cart, profile, wishlist, sellback, app }: RootState) => ({
  cart,
  profile,
  wishlist: wishlist.data,
  promotion: sellback.promotion,
  showSellCatalogInfo: app.showPDPSellCatalogInfo,
  isAuthenticated: AuthStatus.isAuthenticated(profile.data),
});

type ProductDetailProps = ScreenProps<'productDetail', typeof select>;

/** A product, the e-gift card, or a piece of the sell catalogue. */
class ProductDetail extends Screen<ProductDetailProps, ProductPageState>('productDetail') {
  /**
   * The opening props are read once, at construction; a later change of props doesn't rebuild this
   * state.
   */
  override state = buildInitialState(this.props);

  /**
   * Fixed for the life of the screen. The two flags below are derived from it, and fields are
   * initialised in order, so it has to stand before them.
   */
  private mode = detectScreenMode(this.props);
  private isVoucher = this.mode === ProductDetailMode.PD_MODE_VOUCHER;
  private isCatalogue = this.mode === ProductDetailMode.PD_MODE_SB_CATALOG;
  /**
   * Handed to the content and to ProductModals, so that dialogs are opened by name. The offer and
   * the bag sheet follow `isOpenOffer` and `isOpenCart` in the state instead.
   */
  private modals = new ModalRegistry();
  /**
   * Attached to the size selector on the page, not to the one in the bag sheet; askForSize scrolls
   * to it.
   */
  private selectSize = createRef<View>();
  private navBar?: ScreenNavBar;
  /** The page's entry in its stack, from the first focus on. */
  private route?: RouteProps;
  /** The outcome of a load that ended while the page was covered. */
  private showOnReturn?: () => void;

  /**
   * The first focus starts the load. A later one shows a result that was held back while the page
   * was covered; if there is none, the selection is worked out again, because the bag may have
   * changed on another screen.
   */
  componentDidFocus() {
    const { showOnReturn } = this;
    // Cleared at once, so that a held-back result is shown a single time and the focus after it
    // takes the recalculating branch.
    this.showOnReturn = undefined;
    if (!this.route) {
      // leave() later compares the top of the stack with this very entry.
      this.route = this.props.navigator.getCurrentRoutes().at(-1);
      void this.forbidReRenderByPropsUpdate(this._loadViewData);
    } else if (showOnReturn) {
      showOnReturn();
    } else if (this.props.cart.data) {
      // Read before _setViewStates, whose result may replace the quantity. If the shopper had set
      // 3 and the recalculation gives 1, the update queued after it restores 3, provided
      // isSameInBag holds.
      const { state: before } = this;
      this._setViewStates();
      // A quantity that the shopper has set outlasts the size guide and the sign-in.
      this.setState((now) => (isSameInBag(before, now) ? { quantity: before.quantity } : null));
    }
  }

  /** What a guest was refused says nothing to the member. */
  override componentDidChangeProps({ isAuthenticated }: ProductDetailProps) {
    // True just on the step from guest to member, as the argument holds the former props. Signing
    // out leaves the messages alone.
    if (this.props.isAuthenticated && !isAuthenticated) {
      this.setState({ errors: {} });
    }
  }

  /**
   * Fetches the view data, then shows it or, if another page lies on top, leaves the showing to
   * componentDidFocus.
   */
  private _loadViewData = async () => {
    const { dispatch, productId, isFromOrder } = this.props;
    this.setState({ isFetching: true });
    const viewData = await dispatch(loadViewData(productId, this.isVoucher)).catch(
      (error: unknown) => {
        // The failure becomes null instead of a rejection, so the steps below still run: the
        // loading state ends and `noProductFound` is set.
        reportFault('Product', error);
        return null;
      },
    );
    const show = () => {
      // The data must enter the state before _setViewStates is called, since that returns without
      // a selection while `productViewData` is missing.
      this.setState({ isFetching: false, productViewData: viewData, noProductFound: !viewData });
      if (viewData) {
        // A voucher that comes from an order starts on the value found for its `productId`.
        // Otherwise the index is undefined and the `variantIndex` already in the state is used.
        const isOrderedValue = this.isVoucher && isFromOrder;
        this._setViewStates(isOrderedValue ? findValueIndex(viewData, productId) : undefined);
        // Part of show(), so a page that was covered when its data came is reported as visited
        // once it is really shown.
        dispatch(reportVisit(viewData, this.mode));
        inBackground(this.completePage(viewData));
      }
    };
    if (this._isOnTop()) {
      show();
    } else {
      // The state isn't touched here: `isFetching` stays true until the page is focused again and
      // runs this closure.
      this.showOnReturn = show;
    }
  };

  /** What the page does well without: nothing of it is waited for, and no failure is shown. */
  private async completePage(viewData: ProductViewData) {
    const { dispatch } = this.props;
    // A catalogue piece gets the widget's items; other products, vouchers included, get their
    // instalments.
    if (this.isCatalogue) {
      const { data } = await dispatch(getSellBackCatalogueWidget());
      this.setState({ whatsNewItems: data });
    } else {
      const instalments = await dispatch(loadInstalments(viewData.Price));
      // The view data is written anew with the instalments laid over it, so on a shared field name
      // the instalments win. The chosen variant and the quantity lie outside this object and are
      // kept.
      this.setState({ productViewData: { ...viewData, ...instalments } });
    }
  }

  /** Works out the selection from the newest bag, for the given variant or the present one. */
  private _setViewStates = (index?: number) =>
    this.setState((state, { cart, wishlist, variantId, isHasSizeSelection }) => {
      // State and props come from the updater's arguments, so a call made right after another
      // setState already sees its result.
      const { productViewData: viewData } = state;
      if (!viewData) {
        return null;
      }
      const route = { variantId, isHasSizeSelection, isVoucher: this.isVoucher };
      // Later entries win: the route's values and the checked `viewData` replace fields of the
      // same name from the state.
      const inputs = { ...state, ...route, viewData, basket: cart.data, wishlist };
      // _onIndexChange sets the flag, so a size that was pressed is resolved by resolvePickedSize,
      // and an untouched page by resolveSelection. A voucher's value comes through
      // `onSelectVoucher` straight to this method and doesn't set it.
      const resolve = state.isSizePicked ? resolvePickedSize : resolveSelection;
      // With `??` an index of 0, the first variant, counts as given; `||` would discard it.
      return resolve(inputs, index ?? state.variantIndex);
    });

  private _onIndexChange = (index: number) => {
    // Has to come before _setViewStates, which chooses its resolver by `isSizePicked`. Just the
    // size message is emptied; the other messages stay.
    this.setState(({ errors }) => ({ isSizePicked: true, errors: { ...errors, sizeError: '' } }));
    this._setViewStates(index);
  };

  /**
   * The limit is checked inside the updater, so quick presses can't overshoot: with `max` 3 and a
   * quantity of 2, two presses give 3, and the second one changes nothing.
   */
  private _add = (max: number) =>
    this.setState(({ quantity }) => (quantity < max ? { quantity: quantity + 1 } : null));

  /**
   * Stops at 1. A quantity of 0 also fails the test and stays 0.
   */
  private _sub = () =>
    this.setState(({ quantity }) => (quantity > 1 ? { quantity: quantity - 1 } : null));

  private _onPressCart = oneAtATime(async (viewData: ProductViewData) => {
    // A snapshot of the press: a size or quantity changed while the request is under way doesn't
    // alter what was sent.
    const { state: selection, isVoucher } = this;
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_ADD_TO_BAG);
    // NO_INDEX stands for a size not yet picked. This returns before the spinner and the clearing
    // of messages, but after the analytics call, so a refused press is counted too.
    if (selection.variantIndex === NO_INDEX || selection.quantity <= 0) {
      showAlert(getProductLabel('modalMessage-requiredSizeAndQuantity'));
      return;
    }
    const { cart, baseId } = this.props;
    // An edit stands while the bag isn't loaded or still holds `baseId`. If a loaded bag has lost
    // that line, null is passed on and findLineToUpdate has just the selection to go by.
    const isEdit = selection.isCartEditMode && (!cart.data || isInBag(cart.data, baseId));
    const lineId = findLineToUpdate(selection, isEdit ? baseId : null);
    // An undefined `lineId` means an addition. The answer is kept in the state because
    // ProductModals needs it after the request has ended.
    this.setState({ isShowCtaSpinner: true, isUpdateAction: lineId !== undefined, errors: {} });
    try {
      await this.forbidReRenderByPropsUpdate(() =>
        this.props.dispatch(putIntoBag({ viewData, selection, isVoucher, lineId })),
      );
    } catch (failure) {
      this.tellRefusal(failure, 'cartError');
      // An addition depends on no existing line, so the bag is loaded again just for a refused
      // update. The press doesn't wait for that load.
      if (lineId !== undefined && needsOwnBox(failure)) {
        void this.reloadBag();
      }
      return;
    }
    // The callback runs once the closing of the sheet is committed, so the success dialog isn't
    // opened in the same update. The selection is brought in line with the changed bag first.
    this.setState({ isShowCtaSpinner: false, isOpenCart: false, errors: {} }, () => {
      this._setViewStates();
      this.modals.open('cartSuccessModal');
    });
  });

  /**
   * Another device may have taken the line out: then the next press adds the size and the quantity
   * that stand on the page.
   */
  private async reloadBag() {
    const { dispatch, profile } = this.props;
    if (await dispatch(followUp(inPlace(loadCart(false, { profile }))))) {
      // Read after the load, so that changes made during the wait count, and put back last because
      // _setViewStates may replace it. The flag sends a product with sizes through
      // resolvePickedSize, and a voucher through resolveSelection.
      const { quantity } = this.state;
      this.setState({ isSizePicked: !this.isVoucher });
      this._setViewStates();
      this.setState({ quantity });
    }
  }

  /**
   * A refusal returns early and leaves the sheet open with its message. `onAccepted` runs after
   * the request has succeeded and before the sheet is told to close.
   */
  private _onMakeOffer = oneAtATime(async (amount: number, onAccepted: () => void) => {
    this.setState({ isShowCtaSpinner: true, errors: {} });
    try {
      await this.props.dispatch(makeOffer(this.state.productId, amount));
    } catch (failure) {
      this.tellRefusal(failure, 'makeOfferError');
      return;
    }
    onAccepted();
    this.setState({ isShowCtaSpinner: false, isOpenOffer: false }, () =>
      this.modals.open('offerSuccessModal'),
    );
  });

  /** On the sheet that sent the request. */
  private tellRefusal(failure: unknown, place: 'cartError' | 'makeOfferError') {
    // The object replaces the former messages instead of joining them, so the latest refusal
    // stands alone.
    this.setState({ isShowCtaSpinner: false, errors: { [place]: getUntoldFailure(failure) } });
  }

  /** A guest signs in on the way. Whoever went elsewhere meanwhile isn't pulled back. */
  private sellToUs = oneAtATime(async () => {
    const { dispatch, navigator, productId, onSubmitProductCallback } = this.props;
    const { data } = await dispatch(getSellBackCatalogueItem({ id: productId }));
    // Asked after the wait, because the page may by then be covered or already on its way out. A
    // failed request isn't caught here but by watch().
    if (this._isOnTop() && !navigator.isPopping()) {
      navigator.goWhenSettled({
        name: 'sellBackCondition',
        sellbackInfo: data,
        onSubmitProductCallback,
      });
    }
  });

  /** The heart and the quote have no sheet to tell of their failure: a note does, as in lists. */
  private watch = (request: Promise<unknown>) => {
    // An earlier note is taken down as the new request starts. The promise passed in must be the
    // one that can reject, since this is where its failure is caught.
    this.closeNote();
    request.catch((error: unknown) => this.setState({ errors: { footerFailure: { error } } }));
  };

  private closeNote = () =>
    this.setState(({ errors }) => ({ errors: { ...errors, footerFailure: undefined } }));

  private openCart = () => {
    if (this._isShowVipBadge()) {
      this.modals.open('vipAccessOnlyModal');
    } else {
      // A voucher's sheet opens without messages. For other products the last refusal is still
      // there when the sheet is opened again.
      this.setState(({ errors }) => ({ isOpenCart: true, errors: this.isVoucher ? {} : errors }));
    }
  };

  private closeCart = () => this.setState({ isOpenCart: false });

  private askForSize = () => {
    // The message appears in the selector on the page, so the page is scrolled there for the
    // shopper to see it.
    this.setState({ errors: { sizeError: getProductLabel('noSelectedSize') } });
    this.navScene?._scrollToRef(this.selectSize.current);
  };

  /** Several ways out may end here at once; none of them takes the page beneath along. */
  private leave = () => {
    const { navigator } = this.props;
    // Compares the entry itself, not its name. After a first call has taken the page off the
    // stack, the top is another entry and a second call does nothing.
    if (navigator.getCurrentRoutes().at(-1) === this.route) {
      navigator.back();
    }
  };

  private goToBag(event: (typeof ANALYTICS_EVENTS)[keyof typeof ANALYTICS_EVENTS]) {
    AnalyticsManager.send(event);
    this.props.switchTab('cart');
    this.modals.close('cartSuccessModal');
    // In edit mode the closing dialog may lead to leave() as well; its check on the stack makes
    // the double call harmless.
    if (this.props.isMustGoBackAfterOpenCart) {
      this.leave();
    }
  }

  /**
   * An arrow field keeps its `this` and its identity when it is passed to the panes and the
   * modals.
   */
  private isActive = () => this._isActiveScene();

  private _isShowVipBadge(): boolean {
    // Missing view data counts as no VIP event. The result does more than draw a badge: openCart
    // uses it to keep the bag sheet shut for other members.
    const isForVips = Boolean(this.state.productViewData?.IsInExclusiveVipEvent);
    return isForVips && !isVip(this.props.profile.data?.MemberType) && !this.isCatalogue;
  }

  private _createNavBarBuilder() {
    // Runs on each render. The former bar goes back in as `prevBuilder`, which is why the result
    // is kept in a field.
    this.navBar = buildProductBar(this.state, this.mode, {
      prevBuilder: this.navBar,
      badgeCount: this.props.cart.itemCount,
      onBackPress: this.props.navigator.back,
      onCartPress: () => this.goToBag(ANALYTICS_EVENTS.CTA_SHOPPING_BAG_ICON),
    });
    return this.navBar;
  }

  private _createVariantSelector(viewData: ProductViewData, isOnPage: boolean) {
    // Drawn on the page and in the bag sheet with the same index and handler, so a pick in one
    // shows in the other. The ref and the size message go to the page's copy alone, since a ref
    // holds one view.
    const { isEnableVariantsSelector, variantsDescription, variants } = viewData;
    return isEnableVariantsSelector ? (
      <HorizontalScroll
        navigator={this.props.navigator}
        buttonArray={variantsDescription}
        selectedIndex={this.state.variantIndex}
        isInStock={(index) => ProductDetailBehavior.isVariantButtonInStock(index, variants)}
        onIndexChange={this._onIndexChange}
        {...(isOnPage && { ref: this.selectSize, errorMessage: this.state.errors.sizeError })}
      />
    ) : null;
  }

  private _createProductContent(viewData: ProductViewData) {
    // A promotion without `Text` is passed to the content as null, the same as no promotion.
    const { navigator, promotion, isAuthenticated, showSellCatalogInfo } = this.props;
    return (
      <ProductPanes
        isVoucher={this.isVoucher}
        hasVipBadge={this._isShowVipBadge()}
        isActiveScene={this.isActive}
        navigator={navigator}
        productViewData={viewData}
        variantIndex={this.state.variantIndex}
        note={
          <FloatingFailureNote failure={this.state.errors.footerFailure} onClose={this.closeNote} />
        }
      >
        <ProductDetailContent
          productViewData={viewData}
          mode={this.mode}
          selection={this.state}
          navigator={navigator}
          modals={this.modals}
          variantSelector={this._createVariantSelector(viewData, true)}
          onSelectVoucher={this._setViewStates}
          notificationMessage={promotion?.Text ? promotion : null}
          onPressNotification={reportPromotionPress}
          isAuthenticated={isAuthenticated}
          showSellCatalogInfo={showSellCatalogInfo}
          whatsNewItems={this.state.whatsNewItems}
        />
      </ProductPanes>
    );
  }

  private _createTabBar(viewData: ProductViewData) {
    const { state: selection, isVoucher, modals } = this;
    const { wishlist, profile } = this.props;
    // An unknown country counts as one without gift vouchers, and the voucher page then has no
    // footer.
    if (isVoucher && !profile.currentCountry?.GiftVouchersEnabled) {
      return null;
    }
    const isVipOnly = this._isShowVipBadge();
    // With sizes on offer, the heart asks for one until a variant is picked, then opens its
    // dialog. Products without a selector are given no handler below.
    const onHeartWithSizes =
      selection.variantIndex === NO_INDEX ? this.askForSize : () => modals.open('updateWishModal');
    return (
      <ProductDetailFooter
        {...describeFooter({ viewData, selection, wishlist, isVoucher, isVipOnly })}
        isVoucher={isVoucher}
        isSellBackCatalog={this.isCatalogue}
        onWishListBtnPress={viewData.isEnableVariantsSelector ? onHeartWithSizes : undefined}
        onPrivateViewingBtnPress={() => modals.open('privateRequestModal')}
        onOfferBtnPress={() => this.setState({ isOpenOffer: true })}
        onCartBtnPress={this.openCart}
        onSellToUsBtnPress={() => this.watch(this.sellToUs())}
        onWishListRequest={this.watch}
      />
    );
  }

  private _createModals(viewData: ProductViewData) {
    // In edit mode, cancelling the sheet or closing the success dialog leaves the page; otherwise
    // the shopper stays on it. `onClosed` just resets the flag in both cases.
    const { state } = this;
    return (
      <>
        <OfferModal
          isOpen={state.isOpenOffer}
          price={state.price}
          error={state.errors.makeOfferError}
          onCtaConfirm={(amount, onAccepted) => void this._onMakeOffer(amount, onAccepted)}
          onClose={() => this.setState({ isOpenOffer: false })}
        />
        <CartModal
          state={state}
          viewData={viewData}
          isVoucher={this.isVoucher}
          variantSelector={this._createVariantSelector(viewData, false)}
          onAdd={this._add}
          onSub={this._sub}
          onCtaConfirm={() => void this._onPressCart(viewData)}
          onCtaCancel={state.isCartEditMode ? this.leave : this.closeCart}
          onClosed={this.closeCart}
        />
        <ProductModals
          modals={this.modals}
          viewData={viewData}
          productId={state.productId}
          navigator={this.props.navigator}
          showTab={this.props.showTab}
          isAuthenticated={this.props.isAuthenticated}
          isActiveScene={this.isActive}
          isUpdateAction={state.isUpdateAction}
          onViewBag={() => this.goToBag(ANALYTICS_EVENTS.CTA_SHOPPING_BAG_MODAL)}
          onCartSuccessClosed={state.isCartEditMode ? this.leave : undefined}
        />
        <FullScreenSpinner visible={state.isShowCtaSpinner} />
      </>
    );
  }

  override render() {
    const { cart, navigator, switchTab } = this.props;
    // Content, sheets and footer all wait for the view data. Until then WaitingPage covers both
    // loading and not found; a bag being fetched counts as loading, a bag being updated doesn't.
    const { productViewData: viewData, isFetching, noProductFound } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this._createNavBarBuilder()}
        bottomComponents={viewData && this._createModals(viewData)}
      >
        {viewData ? (
          this._createProductContent(viewData)
        ) : (
          <WaitingPage
            isLoading={isFetching || (cart.isFetching && !cart.isUpdating)}
            noProductFound={noProductFound}
            navigator={navigator}
            onGoHome={() => switchTab('home')}
          />
        )}
        {viewData && this._createTabBar(viewData)}
      </NavScene>
    );
  }
}

/**
 * Without a second argument, connect passes `dispatch` itself as a prop, and the class sends its
 * requests with it.
 */
export const ProductDetailScreen = connect(select)(ProductDetail);
