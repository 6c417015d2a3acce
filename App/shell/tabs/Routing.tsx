import { Component, createRef, type RefObject } from 'react';
import { AppState, type AppStateStatus, type LayoutRectangle, View } from 'react-native';
import { connect } from 'react-redux';
import { Session } from '../../core/api/Session';
import { Deferred } from '../../core/common/Deferred';
import { getAge } from '../../core/common/getAge';
import { hideSecrets } from '../../core/common/hideSecrets';
import { AppStateType } from '../../core/platform/AppStateType';
import { addBackListener } from '../../core/platform/backButton';
import { forgetLaunchAddress } from '../../core/platform/launchAddress';
import { type SyncStatus } from '../../core/platform/overTheAir';
import { sendLog } from '../../core/platform/reporting';
import { showToast } from '../../core/platform/toast';
import { AppActions } from '../../core/store/AppActions';
import { AuthStatus } from '../../core/store/AuthStatus';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import {
  GlobalAppEmitter,
  GlobalAppEvent,
  type GlobalAppSubscription,
} from '../../core/store/GlobalAppEmitter';
import { ProfileActions } from '../../core/store/ProfileActions';
import type { AppDispatch, RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { getLastTap, shieldLastTap } from '../../ui/buttons/TapShield';
import { CvnEffect } from '../../ui/layout/CvnEffect';
import { chooseDeepLinkTarget } from '../links/deepLinkTarget';
import { FailureBoxes } from './FailureBoxes';
import { FirstBrowsePopOver } from './FirstBrowsePopOver';
import { Layer } from '../stack/Layer';
import { checkForUpdate } from '../start/overTheAirCheck';
import { mapUrlToScreenProps } from '../routes/mapUrlToScreenProps';
import type { RouteProps } from '../routes/RouteProps';
import { isRouteMainSibling } from '../routes/routeTests';
import { TabHelper } from '../routes/TabHelper';
import { PressSensor } from './PressSensor';
import { SafeAreaFrame } from './SafeAreaFrame';
import type { ShowTab, SwitchTab, TabKey } from '../screen/SceneProps';
import { SignInDesk } from './SignInDesk';
import { TabRouting } from '../stack/TabRouting';
import { TabBar } from './TabBar';
import { TabBarStyleFactory } from './TabBarStyleFactory';

const TAB_BAR_ANIMATION_MS = 150;
/** A second press of the back button within this time leaves the app. */
const LEAVE_WINDOW_MS = 2000;

interface RoutingProps {
  initUrl: string | null;
  currentCountry: string;
  cartItemCount: number;
  isLoggedIn: boolean;
  creditsBalance: number;
  coupons: string[];
  /** An order is being posted or confirmed, on whatever page. */
  isPaying: boolean;
  codepushConfig: RootState['app']['codepushConfig'];
  /** Redraws the bar's texts with the language. */
  labels: RootState['label']['data'];
  setCodepushSyncStatus: (status: SyncStatus) => void;
  goOnWithoutSignIn: () => Promise<boolean>;
}

interface RoutingState {
  selectedTab: TabKey;
  /** Tabs whose contents exist: made when first selected, then kept. */
  openedTabs: TabKey[];
  isTabBarShowing: boolean;
  /** The name of the route in front. */
  toRoute: string;
  rootViewLayout: LayoutRectangle | null;
  showMainMenuPopOver: boolean;
}

/**
 * The frame of the whole app: the tab bar, a stack of screens for each tab, and what belongs to no
 * tab. It answers the app-wide events, the back button and the links that open the app.
 */
export class Routing extends Component<RoutingProps, RoutingState> {
  override state: RoutingState = {
    selectedTab: 'home',
    openedTabs: ['home'],
    isTabBarShowing: false,
    toRoute: 'home',
    rootViewLayout: null,
    showMainMenuPopOver: false,
  };
  /** The tab being selected: set before the selected tab changes. */
  private nextTab: TabKey = 'home';
  /** What the bar was last told, since the state follows later. */
  private isTabBarShowing = false;
  /** The last tap on the bar. */
  private barTap?: ReturnType<typeof getLastTap>;
  /** Until it is over, the page in front hasn't heard that it is. */
  private barMove = Promise.resolve();
  private navigators: Record<TabKey, RefObject<TabRouting | null>> = {
    home: createRef(),
    shop: createRef(),
    cart: createRef(),
    sell: createRef(),
    favourites: createRef(),
    me: createRef(),
  };
  private rootRoutes: Record<TabKey, RouteProps> & { home: RouteProps<'home'> } = {
    home: { name: 'home', initUrl: this.props.initUrl },
    shop: mapUrlToScreenProps('/allproducts', { displayName: 'SHOP ALL' }) as RouteProps,
    cart: { name: 'cart' },
    sell: { name: 'sellLanding' },
    favourites: { name: 'wishProductListing' },
    me: { name: 'profile' },
  };
  private showTabOf = Object.fromEntries(
    Object.keys(this.rootRoutes).map((tab) => [tab, this.buildShowTab(tab as TabKey)]),
  ) as Record<TabKey, ShowTab>;
  private signInDesk = new SignInDesk({
    getNavigator: () => this.getNavigator(this.nextTab)?._getNavDelegate(),
    goOnWithoutSignIn: this.props.goOnWithoutSignIn,
    whenFocused: () => this.barMove,
  });
  private appState: AppStateStatus = AppStateType.active;
  private lastToastAt: number | null = null;
  private subscriptions: GlobalAppSubscription[] = [];

  override componentDidMount() {
    this.subscriptions = [
      AppState.addEventListener('change', this.onAppStateChange),
      addBackListener(this._shouldNotExitApp),
      GlobalAppEmitter.addListener(GlobalAppEvent.NEEDLOGIN, this.signInDesk.open),
      GlobalAppEmitter.addListener(GlobalAppEvent.MEMBER_LEFT, this.startOver),
      Session.setSignInDesk(this.signInDesk),
    ];
    this._downloadCodepushUpdate();
  }

  override componentDidUpdate(prevProps: RoutingProps) {
    if (prevProps.currentCountry !== this.props.currentCountry) {
      this.keepFourthTab();
    }
  }

  override componentWillUnmount() {
    this.subscriptions.forEach((subscription) => subscription.remove());
  }

  /** Selects a tab. The callback gets the navigator of the tab that is selected then. */
  switchTab: SwitchTab = (tab, scrollsFirst, onSwitched) => {
    this._onTabSelected(tab, scrollsFirst, onSwitched);
  };

  /**
   * Whether a screen is the one in front of the user; with `needsForeground` false also while the
   * app itself is in the background.
   */
  isActiveScene = (screen: unknown, needsForeground = true): boolean =>
    screen != null &&
    this.navigators[this.nextTab].current?.getCurrentMountedScreen() === screen &&
    (!needsForeground || this.appState === AppStateType.active);

  /** Brings an in-app path on screen, in the tab that it belongs to. */
  handleDeepLink = (path: string | null | undefined) => {
    sendLog('Handle deeplink: ' + hideSecrets(path ?? ''));
    // A home page that is made anew must not open the launch link again.
    if (path === this.rootRoutes.home.initUrl) {
      this.rootRoutes.home.initUrl = null;
      forgetLaunchAddress();
    }
    const route = mapUrlToScreenProps(path);
    if (!path || !route) {
      return;
    }
    const { tab, action } = chooseDeepLinkTarget(route);
    const hearingTab = (Object.keys(this.navigators) as TabKey[]).find((each) =>
      this.getNavigator(each)?._getNavDelegate().hasHeard(path),
    );
    const tabInFront = hearingTab ?? this.getExistingTab(tab);
    if (hearingTab || this.getNavigator(tabInFront)?.isAtWork()) {
      // The tab stays as it stands: its page has the link, or is at work and not to be taken away.
      if (tabInFront !== this.nextTab) {
        this.switchTab(tabInFront);
      }
      return;
    }
    if (tab === 'sell' && action === 'none' && this.nextTab === 'sell') {
      return; // a seller is not sent back to the start by a link to where they are
    }
    this.switchTab(tab, false, ({ nextTabNavDelegate: navigator }) => {
      if (action === 'open') {
        this.deeplinkGoTo(route, tab);
      } else if (action === 'replace') {
        navigator.replace(route);
      } else if (action === 'root' && !navigator.isRootScreen()) {
        navigator.popToRoute(navigator.getCurrentRoutes()[0]);
      }
    });
  };

  /** Opens a route on the root of the tab that is selected now. */
  deeplinkGoTo = (route: RouteProps | null, tab: TabKey) => {
    const navigator = this.getNavigator(this.nextTab)?._getNavDelegate();
    if (!route || !navigator) {
      return;
    }
    const [root, ...others] = navigator.getCurrentRoutes();
    if (others.length > 0) {
      this.getNavigator(this.getExistingTab(tab))?._setDeepLinkScreenProps(route);
      navigator.popToRoute(root);
    } else if (root.name === route.name) {
      navigator.replace(route);
    } else {
      navigator.go(route);
    }
  };

  _downloadCodepushUpdate = () => {
    const { codepushConfig, setCodepushSyncStatus } = this.props;
    void checkForUpdate(codepushConfig, setCodepushSyncStatus, this.isAtWork);
  };

  private isAtWork = () =>
    this.props.isPaying ||
    Object.values(this.navigators).some(({ current }) => current?.isAtWork());

  /** Whether the press of the back button is used up; the system leaves the app otherwise. */
  _shouldNotExitApp = (): boolean => {
    const navigator = this.getNavigator(this.nextTab)?._getNavDelegate();
    if (!navigator) {
      return false;
    }
    if (!navigator.isRootScreen()) {
      navigator.back();
      return true;
    }
    if (this.lastToastAt !== null && getAge(this.lastToastAt) < LEAVE_WINDOW_MS) {
      return false;
    }
    this.lastToastAt = Date.now();
    showToast(LabelStore.getLabelWithKey('common-clickBackAgainForLeavingCorvane'));
    return true;
  };

  private onAppStateChange = (appState: AppStateStatus) => {
    this.appState = appState;
    if (appState === AppStateType.active) {
      this._downloadCodepushUpdate();
    }
  };

  private startOver = () => {
    // Before the first profile there is only the first page, which is waiting for it.
    if (this.props.currentCountry) {
      Object.values(this.navigators).forEach(({ current }) => current?.startOver());
    }
  };

  private onTabPress = (tab: TabKey) => {
    this.barTap = getLastTap();
    this._onTabSelected(tab, true);
  };

  private _onTabSelected(
    requestedTab: TabKey,
    scrollsFirst?: boolean,
    onSwitched?: Parameters<SwitchTab>[2],
  ) {
    const tab = this.getExistingTab(requestedTab);
    const previousTab = this.nextTab;
    this.nextTab = tab;

    // A tab that is opened for the first time reports the focus of its root by itself.
    const navigator = this.getNavigator(tab);
    navigator?._onTabSelected();
    if (tab === previousTab) {
      navigator?._onTabReselected(scrollsFirst);
    } else {
      this.getNavigator(previousTab)?._onScreenLeave();
    }
    this.setState(
      ({ openedTabs }) => ({
        selectedTab: tab,
        openedTabs: openedTabs.includes(tab) ? openedTabs : [...openedTabs, tab],
      }),
      () => {
        const delegate = this.getNavigator(tab)?._getNavDelegate();
        if (delegate) {
          onSwitched?.({ nextTabNavDelegate: delegate });
        }
      },
    );
  }

  /** Shows or hides the bar on behalf of a tab; only the tab being selected is heard. */
  private buildShowTab(tab: TabKey): ShowTab {
    return (isShown, isAnimated, onDone) => {
      if (tab !== this.nextTab || isShown === this.isTabBarShowing) {
        onDone?.();
        return;
      }
      this.isTabBarShowing = isShown;
      if (isAnimated) {
        CvnEffect.trigger(CvnEffect.showTabFast);
      }
      const move = new Deferred();
      this.barMove = move.promise;
      const end = () => {
        move.resolve();
        onDone?.();
      };
      this.setState({ isTabBarShowing: isShown }, () => {
        if (isAnimated) {
          setTimeout(end, TAB_BAR_ANIMATION_MS);
        } else {
          end();
        }
      });
    };
  }

  private getNavigator(tab: TabKey): TabRouting | null {
    return this.navigators[tab].current;
  }

  /** Where selling is offered the fourth tab is sell, elsewhere the favourites. */
  private getFourthTab(): TabKey {
    return FeatureFlags.isShowSellTab(this.props.currentCountry) ? 'sell' : 'favourites';
  }

  private getExistingTab(tab: TabKey): TabKey {
    return tab === 'sell' || tab === 'favourites' ? this.getFourthTab() : tab;
  }

  /** After a change of country the fourth tab may be another one: stay on the one that exists. */
  private keepFourthTab() {
    CvnEffect.trigger(CvnEffect.showTabFast);
    const isKnown = this.props.currentCountry !== '';
    if (isKnown && this.getExistingTab(this.nextTab) !== this.nextTab) {
      this.switchTab(this.nextTab);
    }
  }

  private setRoute = (toRoute: string) => {
    // The bar stays under the finger: two quick taps of a tab lead to its first page.
    if (getLastTap() !== this.barTap || !TabHelper.isShowTabBar(toRoute)) {
      shieldLastTap();
    }
    this.signInDesk.followFocus();
    this.setState((state) => (state.toRoute === toRoute ? null : { toRoute }));
  };

  private showMainMenuPopOver = () => this.setState({ showMainMenuPopOver: true });

  override render() {
    const { currentCountry, cartItemCount, isLoggedIn, creditsBalance, coupons } = this.props;
    const { selectedTab, openedTabs, toRoute, rootViewLayout } = this.state;
    const isBarShown = this.state.isTabBarShowing && currentCountry !== '';
    const sceneStyle = TabBarStyleFactory.getStyle().scene;
    return (
      <PressSensor>
        <SafeAreaFrame routeName={toRoute} isSignedIn={isLoggedIn}>
          <View
            style={TabBarStyleFactory.getStyle().frame}
            onLayout={({ nativeEvent }) => this.setState({ rootViewLayout: nativeEvent.layout })}
          >
            <View style={[{ flex: 1 }, isBarShown ? sceneStyle._show : sceneStyle._hide]}>
              {openedTabs.map((tab) => (
                <Layer key={tab} isShown={tab === selectedTab}>
                  <TabRouting
                    ref={this.navigators[tab]}
                    initialRoute={this.rootRoutes[tab]}
                    switchTab={this.switchTab}
                    showTab={this.showTabOf[tab]}
                    routing={this}
                    getSignInOffer={this.signInDesk.getOffer}
                    isActiveScene={this.isActiveScene}
                    isSelected={() => tab === this.nextTab}
                    showMainMenuPopOver={this.showMainMenuPopOver}
                    toRoute={this.setRoute}
                  />
                </Layer>
              ))}
            </View>
            <TabBar
              tabs={[
                'home',
                'shop',
                'cart',
                ...(currentCountry ? [this.getFourthTab()] : []),
                'me',
              ]}
              selectedTab={selectedTab}
              isShown={isBarShown}
              bagCount={cartItemCount}
              hasRedDot={isLoggedIn && (creditsBalance > 0 || coupons.length > 0)}
              onPress={this.onTabPress}
            />
            <FailureBoxes />
            {/* Not over a page that opens by itself, such as the sign-in, and has no such menu. */}
            {this.state.showMainMenuPopOver && isRouteMainSibling(toRoute) && (
              <FirstBrowsePopOver rootViewLayout={rootViewLayout} />
            )}
          </View>
        </SafeAreaFrame>
      </PressSensor>
    );
  }
}

const NO_COUPONS: string[] = [];

export const ConnectedRouting = connect(
  ({ cart, profile, app, label, checkout }: RootState) => ({
    cartItemCount: cart.itemCount ?? 0,
    currentCountry: profile.currentCountry?.IsoCode ?? '',
    creditsBalance: profile.data?.CreditsBalance ?? 0,
    isLoggedIn: AuthStatus.isAuthenticated(profile.data),
    coupons: profile.data?.Coupons ?? NO_COUPONS,
    isPaying: checkout.postCheckout.isPosting || checkout.confirmCheckout.isConfirming,
    codepushConfig: app.codepushConfig,
    labels: label.data,
  }),
  (dispatch: AppDispatch) => ({
    setCodepushSyncStatus: (codepushSyncStatus: SyncStatus) => {
      dispatch(AppActions.ActionCreator.setAppStatus({ codepushSyncStatus }));
    },
    goOnWithoutSignIn: () =>
      dispatch(ProfileActions.ActionCreator.goOnWithoutSignIn(dispatchLoadProfileAction)),
  }),
  null,
  { forwardRef: true },
)(Routing);
