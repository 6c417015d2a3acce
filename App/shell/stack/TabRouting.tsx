import { Component } from 'react';
import { Platform, TextInput } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { LastPress } from '../../core/common/LastPress';
import { bugsnagBreadcrumb, CorvaneCrashlytics } from '../../core/platform/reporting';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import { getCountry } from '../../core/store/StoreAccessors';
import { type SignInOffer, SignInOfferContext } from '../../ui/states/SignInOffer';
import type { RouteProps } from '../routes/RouteProps';
import { isRouteMainSibling } from '../routes/routeTests';
import { StatusBarStyle } from '../routes/StatusBarStyle';
import { TabHelper } from '../routes/TabHelper';
import { reportFocus } from '../screen/reportFocus';
import type {
  IsActiveScene,
  SceneProps,
  ScreenInstance,
  Shell,
  ShowTab,
  SwitchTab,
} from '../screen/SceneProps';
import { TabletNavBar } from '../bars/TabletNavBar';
import { NavigationDelegate } from './NavigationDelegate';
import { OwnRoute } from './OwnRoute';
import { SceneHost } from './SceneHost';
import { SceneStandIn } from './SceneStandIn';
import {
  buildResetStack,
  buildStackForNextUser,
  chooseTransition,
  isPoppedBackTo,
  isReplacedBy,
} from './stackRules';
import { StackView } from './StackView';
import { TabStack } from './TabStack';

interface TabRoutingProps {
  initialRoute: RouteProps;
  switchTab: SwitchTab;
  showTab: ShowTab;
  routing: Shell;
  getSignInOffer: (route: RouteProps) => SignInOffer;
  isActiveScene: IsActiveScene;
  /** Whether this is the selected tab, or the one that is being selected. */
  isSelected: () => boolean;
  /** Asks for the coach mark that points at the listings' menu. */
  showMainMenuPopOver: () => void;
  /** Tells the name of the route that comes to the front. */
  toRoute: (routeName: string) => void;
}

interface MountedScreen {
  name: string;
  instance: ScreenInstance;
  route: RouteProps;
}

/** How long a screen may take to scroll to its top before the tab goes back to its root. */
const SECOND_LOOK_MS = 500;

/** Parameters that a crash report's trail may show. */
const TRAIL_PARAMETERS = [
  'productId',
  'customTitle',
  'title',
  'boutiqueName',
  'boutiqueUrl',
  'currentStep',
  'code',
  'searchBoxDisplayText',
];

/** Flows whose later pages keep the tab bar hidden, though the pages show it elsewhere. */
const HIDING_FLOWS = GridLayout.isTablet
  ? { start: 'cart', routes: ['sellBack', 'sellBackInfo', 'sellBackRequest', 'order'] }
  : { start: 'paymentResult', routes: ['orderDetail', 'boutiqueDetail'] };

/** The navigation of one tab: its stack, its rules, and what screens are told about it. */
export class TabRouting extends Component<TabRoutingProps> {
  private root = this.props.initialRoute;
  private mountedScreenStack: MountedScreen[] = [];
  private deepLinkScreenProps: RouteProps | null = null;
  private stack = new TabStack(this.root, {
    chooseTransition,
    onWillFocus: (route) => this._onWillFocus(route),
    onDidFocus: (route) => this._onDidFocus(route),
    isSelected: () => this.props.isSelected(),
  });
  private navDelegate = this.createDelegate();
  private sceneProps = new WeakMap<RouteProps, SceneProps>();

  override componentDidMount() {
    this.stack.focusTop();
  }

  _getNavDelegate = () => this.navDelegate;

  getCurrentMountedScreen = (): ScreenInstance | null =>
    this.mountedScreenStack[0]?.instance ?? null;

  /** Keeps a route to open when the tab's root has the focus. */
  _setDeepLinkScreenProps = (route: RouteProps) => {
    this.deepLinkScreenProps = route;
  };

  _onTabSelected = () => this.stack.focusTop();

  isAtWork = () => this.navDelegate.isAtWork();

  /** The member has left: whoever has the device next finds the tab as if it were just opened. */
  startOver = () => {
    const { initialRoute, isSelected } = this.props;
    this.deepLinkScreenProps = null;
    this.stack.completeMove();
    const routes = this.stack.getCurrentRoutes();
    const newRoutes = buildStackForNextUser(initialRoute, routes, isSelected());
    this.root = newRoutes[0];
    this.stack.resetTo(newRoutes);
  };

  private _onWillFocus(route: RouteProps) {
    if (this.props.isSelected()) {
      LastPress.forget();
      this.props.toRoute(route.name);
    }
    if (!TabHelper.isShowTabBar(route.name)) {
      this.props.showTab(false, false);
    }
    this.redrawStaleScreens(route);
  }

  private _onDidFocus(route: RouteProps) {
    leaveTrail(route);
    // Once more, for what changed while the page above slid away.
    this.redrawStaleScreens(route);
    const screen = this.getCurrentMountedScreen();
    if (isRouteMainSibling(route.name) && !(screen instanceof SceneStandIn)) {
      this.props.showMainMenuPopOver();
    }
    StatusBarStyle.setStyle(route.name);

    const onShown = () => {
      // The bar takes its time, and the user may have moved on meanwhile.
      if (screen && this.hasFocus(route)) {
        LastPress.endWithFocus();
        reportFocus(screen);
      }
    };
    const isHidden =
      HIDING_FLOWS.routes.includes(route.name) &&
      this.navDelegate.getCurrentRoutes().some(({ name }) => name === HIDING_FLOWS.start);
    if (isHidden) {
      this.props.showTab(false, false, onShown);
    } else {
      this.props.showTab(TabHelper.isShowTabBar(route.name), true, onShown);
    }
    this.openParkedRoute(route);
  }

  /** The selected tab was tapped again: to the top of the page first, then back to the root. */
  _onTabReselected = (scrollsFirst = true) => {
    const route = this.stack.getNextTopRoute();
    const screen = this.getCurrentMountedScreen();
    if (!screen?._scrollToTopWhenTabReselected) {
      return;
    }
    if (!scrollsFirst || !screen._scrollToTopWhenTabReselected()) {
      this.popToRoot();
    } else {
      setTimeout(() => {
        if (this.hasFocus(route) && !screen._scrollToTopWhenTabReselected?.()) {
          this.popToRoot();
        }
      }, SECOND_LOOK_MS);
    }
    StatusBarStyle.setStyle(route.name);
  };

  _onScreenLeave = () => {
    this.getCurrentMountedScreen()?.onLeave?.();
    this.navDelegate.announceLeave();
    if (Platform.OS === 'android') {
      const { currentlyFocusedInput, blurTextInput } = TextInput.State;
      blurTextInput(currentlyFocusedInput());
    }
  };

  private hasFocus(route: RouteProps): boolean {
    return this.props.isSelected() && this.stack.getNextTopRoute() === route;
  }

  private redrawStaleScreens(route: RouteProps) {
    this.mountedScreenStack
      .filter((screen) => screen.route === route)
      .forEach(({ instance }) => instance.redrawIfStale?.());
  }

  private createDelegate() {
    return new NavigationDelegate(this.stack)
      .setOnSceneWillChangeListener(() => this._onScreenLeave())
      .overrideRouteStackOn((from, to) =>
        buildResetStack(from, to, {
          initialRoute: this.root,
          routes: this.stack.getCurrentRoutes(),
          isSellCatalogShown: FeatureFlags.isShowSellCatalog(getCountry()),
        }),
      )
      .replaceRouteOn(isReplacedBy)
      .popToRouteOn((from, to) => isPoppedBackTo(from, to, GridLayout.isTablet));
  }

  private popToRoot() {
    const routes = this.navDelegate.getCurrentRoutes();
    if (routes.length > 1) {
      this.navDelegate.popToRoute(routes[0]);
    }
  }

  private openParkedRoute(focused: RouteProps) {
    const parked = this.deepLinkScreenProps;
    if (parked && focused === this.stack.getCurrentRoutes()[0]) {
      this.deepLinkScreenProps = null;
      // A link to the root itself, as for an e-mail address to verify, makes no second one.
      const open = parked.name === focused.name ? 'replace' : 'go';
      this.navDelegate[open](parked);
    }
  }

  /** One record for each route, so that a scene is not redrawn by its neighbours' moves. */
  private getSceneProps(route: RouteProps): SceneProps {
    const { switchTab, showTab, routing, isActiveScene } = this.props;
    const props = this.sceneProps.get(route) ?? {
      navigator: this.navDelegate,
      ownRoute: new OwnRoute(this.navDelegate, route),
      switchTab,
      showTab,
      routing,
      isActiveScene,
      pushMountedScreen: (name: string, instance: ScreenInstance) => {
        // A screen may mount under others: one that replaces a covered route, or loads late.
        const routes = this.stack.getCurrentRoutes();
        this.mountedScreenStack = [{ name, instance, route }, ...this.mountedScreenStack].sort(
          (one, other) => routes.indexOf(other.route) - routes.indexOf(one.route),
        );
      },
      popMountedScreen: (instance: ScreenInstance) => {
        this.mountedScreenStack = this.mountedScreenStack.filter(
          (screen) => screen.instance !== instance,
        );
        const next = this.mountedScreenStack[0];
        if (next) {
          StatusBarStyle.setStyle(next.name);
        }
      },
    };
    this.sceneProps.set(route, props);
    return props;
  }

  private renderScene = (route: RouteProps) => (
    <SignInOfferContext value={this.props.getSignInOffer(route)}>
      <SceneHost
        route={route}
        sceneProps={this.getSceneProps(route)}
        onMount={() => this.stack.screenDidMount(route)}
        onUnmount={() => this.stack.screenWillUnmount(route)}
      />
    </SignInOfferContext>
  );

  private hasGlobalBar = (route: RouteProps) =>
    GridLayout.isTablet && isRouteMainSibling(route.name);

  private renderGlobalBar = (route: RouteProps) => (
    <TabletNavBar
      route={route}
      routes={this.stack.getCurrentRoutes()}
      navDelegate={this.navDelegate}
      goBack={this.navDelegate.back}
      gotoSearchScreen={this.openSearch}
    />
  );

  private openSearch = () => this.navDelegate.go({ name: 'search' });

  override render() {
    return (
      <StackView
        stack={this.stack}
        renderScene={this.renderScene}
        hasGlobalBar={this.hasGlobalBar}
        renderGlobalBar={this.renderGlobalBar}
      />
    );
  }
}

function leaveTrail(route: RouteProps) {
  const details: Record<string, unknown> = Object.fromEntries(
    Object.entries(route).filter(
      ([name, value]) => TRAIL_PARAMETERS.includes(name) && value !== undefined,
    ),
  );
  if (route.name === 'eventDetail') {
    const { event } = route;
    details.Title = event.Title ?? '';
    details.Url = event.Url ?? '';
  }
  bugsnagBreadcrumb('Go to ' + route.name, 'navigation', details);
  CorvaneCrashlytics.logMessage('Navigation Go To ' + route.name, details);
}
