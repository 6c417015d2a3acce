/*
 * Draws the home page and runs the start chain that fills it. `start` hands the chain callbacks
 * for content, a cut-off payment and the launch link; content lands in `homeScreenData`, which
 * decides between page, spinner and retry view. A later focus or the app becoming active starts
 * again if content is missing, and the latter refreshes content that is there.
 * `isFetchingHomeScreenData` is shared by start and refresh, and keeps `startAgain` from beginning
 * a second load over a running one. The bar's buttons go through `loadThenOpen`, which waits for
 * an answer before it opens a modal by its ref.
 */
import { createRef } from 'react';
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { connect, shallowEqual } from 'react-redux';
import { VisibilityManager } from '../catalogue/logic/VisibilityManager';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { ApiClient } from '../core/api/ApiClient';
import { isAbandoned } from '../core/api/Session';
import { UserService } from '../core/api/UserService';
import { GridLayout } from '../core/common/GridLayout';
import { inBackground } from '../core/common/inBackground';
import type { PendingCharge } from '../core/common/types/Checkout';
import type { HomeContent } from '../core/common/types/HomeContent';
import { reportFault } from '../core/common/reportFault';
import { getWindowSize } from '../core/common/windowSize';
import { AppStateType } from '../core/platform/AppStateType';
import { DeviceStore } from '../core/platform/DeviceStore';
import { AuthStatus } from '../core/store/AuthStatus';
import { HomeActions } from '../core/store/HomeActions';
import { MainMenuActions } from '../core/store/MainMenuActions';
import { dispatchLoadProfileAction } from '../core/store/dispatchLoadProfileAction';
import { followUp } from '../core/store/followUp';
import { PendingCharges } from '../core/store/PendingCharges';
import { ProfileActions } from '../core/store/ProfileActions';
import { getCountry } from '../core/store/StoreAccessors';
import type { RootState } from '../core/store/types';
import { createGoToLinkFunc } from '../core/utils/links';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { explainFailure, getServerMessages, needsOwnBox } from '../ui/boxes/failureMessages';
import { ProblemModal } from '../ui/boxes/ProblemModal';
import { FullScreenSpinner } from '../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../ui/states/LoadFailureView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { SceneScrollView } from '../ui/scrolling/SceneScrollView';
import { DraggableButton } from './components/DraggableButton';
import { EmailVerifiedModal } from './components/EmailVerifiedModal';
import { ExclusiveCouponModal } from './components/ExclusiveCouponModal';
import { ForceUpdateView } from './components/ForceUpdateView';
import { fetchFirstBanner } from './components/HeroCarousel';
import { HomeBlocks } from './components/HomeBlocks';
import { HomeSearchBar } from './components/HomeSearchBar';
import { NotificationInbox } from './components/NotificationInbox';
import { readVerificationToken } from './logic/readVerificationToken';
import { resumeStart, startHome } from './requests/startHome';

/**
 * `isMenuFailed` is true only after a load has ended in an error with no menu to show. A failed
 * reload over an older menu leaves it false, and so does a load still running.
 */
const select = ({ profile, app, mainMenuList }: RootState) => ({
  profile: profile.data,
  countryIsoCode: profile.currentCountry?.IsoCode ?? '',
  notifications: profile.fetchNotificationsUnread.notifications,
  exclusiveCoupons: profile.fetchCoupon.exclusiveCoupon,
  app,
  menu: mainMenuList.data,
  isMenuFailed: !mainMenuList.data && !mainMenuList.isFetching && Boolean(mainMenuList.error),
});

type HomeProps = ScreenProps<'home', typeof select>;

interface HomeState {
  /** Off while another page or tab covers this one. */
  sliderAnimation: boolean;
  /**
   * Null until the first content arrives. A refresh doesn't clear it, so the old page stays up
   * while a new one is fetched or if that fetch fails.
   */
  homeScreenData: HomeContent | null;
  /**
   * Begins as true because mounting starts the load at once; otherwise the first render would show
   * the retry view.
   */
  isFetchingHomeScreenData: boolean;
  isVerifyingEmail: boolean;
  isEmailVerified: boolean;
  /**
   * The server's own words about a verification link. Either this or `isEmailVerified` opens the
   * e-mail modal, so closing it has to reset both.
   */
  emailVerifyError: string;
  showDraggableButton: boolean;
  showActionIndicator: boolean;
  /** Why the coupons, the inbox or a verification link led to nothing. */
  problem: string;
}

/**
 * Bottom padding of the page, applied only while the floating button is there.
 */
const FLOATING_BUTTON_ROOM = 80;

/** The first page, which also loads what the whole app needs: see startHome. */
class Home extends Screen<HomeProps, HomeState>('home') {
  override state: HomeState = {
    sliderAnimation: true,
    homeScreenData: null,
    isFetchingHomeScreenData: true,
    isVerifyingEmail: false,
    isEmailVerified: false,
    emailVerifyError: '',
    showDraggableButton: true,
    showActionIndicator: false,
    problem: '',
  };

  /** A launch link may lead away before the first focus is told. */
  private wasSeen = false;
  /**
   * Read here for the first render and replaced once the start chain has read the setting. As a
   * plain field it causes no redraw; the new value is used by the next render, such as the one
   * that brings the content.
   */
  private isCMSPreview = ApiClient.isCMSPreview();
  private couponModal = createRef<ExclusiveCouponModal>();
  /**
   * Empty for a guest, since the inbox is rendered only for a signed-in user; hence the `?.` where
   * it is opened.
   */
  private inbox = createRef<NotificationInbox>();
  private appStateSubscription?: NativeEventSubscription;

  override componentDidMount() {
    super.componentDidMount();
    // Kept so that unmounting can remove the listener, which would otherwise go on calling a page
    // that is gone.
    this.appStateSubscription = AppState.addEventListener('change', this.handleAppStateChange);
    const { isFromDeeplink, url, profile } = this.props;
    // Made anew for the next user, the page has only its own content to load.
    void this.start(profile && !isFromDeeplink ? resumeStart : startHome);
    // The columns are worked out from the window's width less 24, once per mount; a later change
    // of width isn't followed here.
    const { cols } = GridLayout.calculate(getWindowSize().width - 24);
    VisibilityManager.setItemsPerRow(cols);

    // Runs beside the start, not after it, with a flag of its own. Its result may therefore be
    // known before there is any content to lay it over.
    if (isFromDeeplink && url) {
      void this.verifyEmail(url);
    }
  }

  /** The page is long, and each focus sets what is mostly set already. */
  override shouldComponentUpdate(
    nextProps: Readonly<HomeProps>,
    nextState: Readonly<HomeState>,
    nextContext: unknown,
  ) {
    // `setState` makes a new state object even when its values are the same, so the values are
    // compared one level deep. Setting `sliderAnimation` to true when it is true already gives an
    // equal state and no redraw. The base class is asked only about real changes: it can hold a
    // redraw back but can't force one.
    const isSame = shallowEqual(this.props, nextProps) && shallowEqual(this.state, nextState);
    return !isSame && super.shouldComponentUpdate(nextProps, nextState, nextContext);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.appStateSubscription?.remove();
  }

  /**
   * The first focus loads nothing, as mounting has just started the load. Later ones restart the
   * slider and make up for what is missing. Because `onLeave` also sets `wasSeen`, a page left
   * before its first focus is treated as a return, and its slider starts again.
   */
  componentDidFocus() {
    const { profile, dispatch } = this.props;
    if (this.wasSeen) {
      this.setState({ sliderAnimation: true });
      // Without content the whole start is repeated, which does nothing if a load is still
      // running. The menu is retried by itself only when the content is already there.
      if (!this.state.homeScreenData) {
        this.startAgain();
      } else if (this.props.isMenuFailed) {
        inBackground(dispatch(MainMenuActions.ActionCreator.loadMainMenu()));
      }
      if (AuthStatus.isAuthenticated(profile)) {
        inBackground(
          dispatch(
            ProfileActions.ActionCreator.loadProfileNotificationsUnread(dispatchLoadProfileAction),
          ),
        );
      }
    }
    this.wasSeen = true;
    // No profile, no event: a first focus that comes before the profile has loaded isn't counted.
    if (profile) {
      AnalyticsManager.send(ANALYTICS_EVENTS.HOME_DID_FOCUS);
    }
  }

  onLeave() {
    this.wasSeen = true;
    this.setState({ sliderAnimation: false });
  }

  /** Who signs in only now may have had a payment cut off, of which a guest's start knew nothing. */
  override componentDidChangeProps({ profile }: HomeProps) {
    // The argument holds the previous props, so this is true only on the change from not signed in
    // to signed in. The check on the old `profile` below leaves out a profile that arrives for the
    // first time.
    const hasSignedIn =
      AuthStatus.isAuthenticated(this.props.profile) && !AuthStatus.isAuthenticated(profile);
    if (profile && hasSignedIn) {
      // The search may find no charge, and then nothing opens.
      inBackground(
        this.props
          .dispatch(PendingCharges.findCutOff())
          .then((charge) => charge && this.resumePayment(charge)),
      );
    }
  }

  /**
   * The order's id goes in twice, for the result page and for the check, and `intentId` travels on
   * under the name `card3DSId`.
   */
  private resumePayment({ orderId, intentId: card3DSId }: PendingCharge) {
    this.props.navigator.goWhenSettled({
      name: 'paymentResult',
      paymentResult: { orderId },
      evidence: { check: { orderId, card3DSId } },
    });
  }

  /**
   * Both chains take the same callbacks, so the caller only picks which one runs. Content reaches
   * the state through `showContent`, which also ends the loading flag; the `catch` ends it for a
   * chain that throws, so that the retry view can appear.
   */
  private async start(chain: typeof startHome) {
    const { dispatch, routing, initUrl } = this.props;
    /** Of a charge that nobody can settle the page opens at every start: links open over it. */
    let isPaymentFresh = false;
    try {
      await dispatch(
        chain({
          onPreviewRead: (isCMSPreview) => {
            this.isCMSPreview = isCMSPreview;
          },
          onContent: this.showContent,
          resumePayment: (charge) => {
            // Noted before the payment page opens, since `openLaunchLink` reads it later in the
            // same run. A charge still held keeps the launch link from covering its result; with
            // any other charge, or none, the link is followed.
            isPaymentFresh = dispatch(PendingCharges.isHolding(charge));
            this.resumePayment(charge);
          },
          openLaunchLink: () => {
            if (!isPaymentFresh) {
              routing.handleDeepLink(initUrl);
            }
          },
        }),
      );
    } catch (error) {
      reportFault('Home', error);
      this.setState({ isFetchingHomeScreenData: false });
    }
  }

  /**
   * Focus, the retry button and the app's return all lead here, so a running load makes the call
   * do nothing. Unlike on mount, the choice of chain depends on the profile alone, not on
   * `isFromDeeplink`.
   */
  private startAgain = () => {
    if (!this.state.isFetchingHomeScreenData) {
      this.setState({ isFetchingHomeScreenData: true });
      void this.start(this.props.profile ? resumeStart : startHome);
    }
  };

  private handleAppStateChange = (appState: AppStateStatus) => {
    // The event also tells of the app going inactive or into the background, when nothing should
    // be loaded.
    if (appState !== AppStateType.active) {
      return;
    }
    // Separate from the content below: on hold, both the profile and the content are asked for.
    if (this.isOnHold()) {
      // Whether the shop has opened again comes with the profile, a guest's as well.
      const { loadProfileNotificationsUnread } = ProfileActions.ActionCreator;
      const refresh = loadProfileNotificationsUnread(dispatchLoadProfileAction);
      void this.props.dispatch(followUp(refresh));
    }
    if (this.state.homeScreenData) {
      void this.refresh();
    } else if (this._isOnTop()) {
      // Existing content is refreshed even under another page, but a missing page is started again
      // only when this one is in front, because the start may navigate.
      this.startAgain();
    }
  };

  /** Nobody has asked for it, nor may see it: an apology would lie over whatever page is in front. */
  private async refresh() {
    const { dispatch, profile } = this.props;
    // Shows the small indicator above the content, and also stops `startAgain` from loading
    // alongside.
    this.setState({ isFetchingHomeScreenData: true });
    const { fetchHomeScreen } = HomeActions.ActionCreator;
    const answer = await dispatch(followUp(fetchHomeScreen(profile?.CountryIsoCode)));
    // An empty answer counts as a failure: the old content stays and only the indicator goes.
    if (answer) {
      this.showContent(answer.data);
    } else {
      this.setState({ isFetchingHomeScreenData: false });
    }
  }

  /**
   * Shared by the start and the refresh. The first banner is requested before the state changes,
   * so its fetch is under way when the page is drawn, and the lists are saved only after that
   * drawing.
   */
  private showContent = (homeScreenData: HomeContent) => {
    fetchFirstBanner(homeScreenData.HeroBanners);
    this.setState({ homeScreenData, isFetchingHomeScreenData: false }, () => {
      // The sell pages show the sold items before their own answer comes.
      const { WhiteGloves, NewProducts } = homeScreenData;
      // An empty list isn't written, so it can't replace one saved earlier. The same goes for the
      // new products below.
      if (WhiteGloves.Items.length > 0) {
        void DeviceStore.saveRecentlySold(WhiteGloves.Items);
      }
      if (NewProducts.length > 0) {
        void DeviceStore.saveWhatsNew(NewProducts);
      }
    });
  };

  private async verifyEmail(url: string) {
    const token = readVerificationToken(url);
    // An ordinary launch link has no token and leaves the state untouched, so no indicator flashes
    // up.
    if (token === null) {
      return;
    }
    this.setState({ isVerifyingEmail: true });
    try {
      const { Resource } = await UserService.doEmailVerification(token);
      this.setState({
        isEmailVerified: Resource?.IsEmailVerified === true,
        isVerifyingEmail: false,
      });
    } catch (error) {
      // Without the server's word the link may well be good, so it isn't said to have failed.
      const [emailVerifyError = ''] = getServerMessages(error);
      // One of three outcomes. If the server sent words, they go to the e-mail modal and `problem`
      // stays empty. An abandoned request shows nothing. Anything else, such as an empty message
      // list, puts the first explanation into the general problem box.
      const problem = emailVerifyError || isAbandoned(error) ? '' : explainFailure(error)[0];
      this.setState({ emailVerifyError, problem, isVerifyingEmail: false });
    }
  }

  private openSearch = () => this.props.navigator.go({ name: 'search' });

  /**
   * Returns the press handler with the link already bound, so it is called during render. The
   * event goes out before the navigation.
   */
  private openFloatingIcon = (mobileLink?: string) => () => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_HOME_FLOATING_BUTTON, {
      extraProps: { mobileLink, pageType: 'home' },
    });
    createGoToLinkFunc({ props: { navigator: this.props.navigator } }, mobileLink, {
      countryIsoCode: getCountry(),
    })();
  };

  /**
   * Nothing sets this back, so the button stays away until the page is made anew; the extra bottom
   * padding goes with it.
   */
  private hideDraggableButton = () => this.setState({ showDraggableButton: false });

  private openShop = () => this.props.switchTab('shop');

  private closeEmailModal = () => this.setState({ isEmailVerified: false, emailVerifyError: '' });

  private clearProblem = () => this.setState({ problem: '' });

  /** The bar's buttons ask the server first. Whoever has left meanwhile is shown nothing. */
  private async loadThenOpen<Answer>(request: Promise<Answer>, open: (answer: Answer) => void) {
    // The request is already running when it is passed in. `open` is called inside the `try`, so
    // an error it throws is handled like a failed request.
    this.setState({ showActionIndicator: true });
    try {
      const answer = await request;
      if (this._isOnTop()) {
        open(answer);
      }
    } catch (error) {
      // A failure that needs no box of its own is dropped here without a message.
      if (this._isOnTop() && needsOwnBox(error)) {
        this.setState({ problem: explainFailure(error)[0] });
      }
    }
    // Reached after success and failure alike, and also when the user has left, so the spinner
    // isn't still there on return.
    this.setState({ showActionIndicator: false });
  }

  /**
   * The answer itself is ignored: the modal gets its coupons from the store, through
   * `exclusiveCoupons`.
   */
  private openCoupons = () =>
    this.loadThenOpen(this.props.dispatch(ProfileActions.ActionCreator.loadExclusiveCoupon()), () =>
      this.couponModal.current?.open(),
    );

  private openNotifications = () => {
    const { dispatch, navigator } = this.props;
    const { loadNotificationsUnread, clearUnreadNotificationCount } = ProfileActions.ActionCreator;
    AnalyticsManager.send(ANALYTICS_EVENTS.NOTIFICATION_BELL);
    return this.loadThenOpen(dispatch(loadNotificationsUnread()), ({ data }) => {
      // The count is cleared whatever came back. With at least one notification the inbox opens
      // over the page; with none the full list opens instead.
      dispatch(clearUnreadNotificationCount());
      if (data.length > 0) {
        this.inbox.current?.open();
      } else {
        navigator.go({ name: 'notificationList' });
      }
    });
  };

  /** The shop is closed for a while. */
  private isOnHold = () => Boolean(this.props.app.title && this.props.profile?.holdingPage);

  override render() {
    const { app, showTab } = this.props;
    const { homeScreenData } = this.state;
    // Takes the place of the page and its overlays, with a bar that has no coupon or bell
    // handlers. The content stays in the state, so the page can come back without a new load.
    if (this.isOnHold() || app.shouldForceUpdateApp) {
      return (
        <NavScene ref={this.setNavScene} navBarBuilder={NavBarFactory.create('home')}>
          <ForceUpdateView
            changes={app.latestAppChanges}
            ctaLink={app.ctaLink}
            ctaText={app.ctaText}
            title={app.title}
            subtitle={app.subtitle}
            showTab={showTab}
          />
        </NavScene>
      );
    }
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this.buildNavBar()}
        bottomComponents={this.renderOverlays()}
      >
        {homeScreenData ? this.renderPage(homeScreenData) : this.renderWithoutContent()}
      </NavScene>
    );
  }

  private renderWithoutContent() {
    return this.state.isFetchingHomeScreenData ? (
      <LoadingIndicator visible />
    ) : (
      <LoadFailureView onTryAgain={this.startAgain} />
    );
  }

  /**
   * Asked by both the page and the overlays, so that the button and the room kept for it come and
   * go together. Only the first icon of the menu counts, and it needs an image.
   */
  private getFloatingIcon() {
    const { homeScreenData, showDraggableButton } = this.state;
    const icon = this.props.menu?.floatingIcon?.[0];
    return homeScreenData && showDraggableButton && icon?.Image ? icon : undefined;
  }

  /**
   * A guest gets a count of 0 and no bell handler, while the coupon button works for both.
   */
  private buildNavBar() {
    const { profile } = this.props;
    const isSignedIn = AuthStatus.isAuthenticated(profile);
    return NavBarFactory.create('home', {
      rightButtonText: profile?.Coupons?.[0] ?? '',
      onCouponPress: this.openCoupons,
      leftNotifCount: isSignedIn ? (profile?.UnreadNotificationCount ?? 0) : 0,
      onNotifPress: isSignedIn ? this.openNotifications : undefined,
    });
  }

  private renderPage(content: HomeContent) {
    const { navigator, routing, profile, menu, countryIsoCode, labels } = this.props;
    return (
      <SceneScrollView
        // The page's last link can be scrolled clear of the button that floats over it.
        contentContainerStyle={this.getFloatingIcon() && { paddingBottom: FLOATING_BUTTON_ROOM }}
      >
        <HomeSearchBar onPress={this.openSearch} />
        <LoadingIndicator visible={this.state.isFetchingHomeScreenData} />
        <LoadingIndicator visible={this.state.isVerifyingEmail} />
        <HomeBlocks
          content={content}
          menu={menu}
          country={countryIsoCode}
          corvaneLanguage={profile?.CorvaneLanguage}
          autoplay={this.state.sliderAnimation}
          isCMSPreview={this.isCMSPreview}
          labels={labels}
          navigator={navigator}
          routing={routing}
        />
      </SceneScrollView>
    );
  }

  private renderOverlays() {
    const { exclusiveCoupons, notifications, profile, navigator } = this.props;
    const { homeScreenData, isEmailVerified, emailVerifyError } = this.state;
    const icon = this.getFloatingIcon();
    // The inbox is mounted for signed-in users only, and the same value keys the coupon modal:
    // when it flips, React discards the modal with its open state and builds a new one.
    const isSignedIn = AuthStatus.isAuthenticated(profile);
    return (
      <>
        {icon && (
          <DraggableButton
            image={icon.Image}
            onPress={this.openFloatingIcon(icon.MobileUrlLink)}
            onClose={this.hideDraggableButton}
          />
        )}
        <ExclusiveCouponModal
          // It stays open under other tabs, but not for whoever has the device next.
          key={String(isSignedIn)}
          ref={this.couponModal}
          exclusiveCoupons={exclusiveCoupons}
          shopButtonAction={this.openShop}
        />
        {isSignedIn && (
          <NotificationInbox ref={this.inbox} notifications={notifications} navigator={navigator} />
        )}
        <EmailVerifiedModal
          isOpen={homeScreenData !== null && (isEmailVerified || emailVerifyError !== '')}
          error={emailVerifyError}
          onClosed={this.closeEmailModal}
        />
        <ProblemModal message={this.state.problem} onClose={this.clearProblem} />
        <FullScreenSpinner visible={this.state.showActionIndicator} />
      </>
    );
  }
}

export const HomeScreen = connect(select)(Home);
