import type { AppDispatch, RootState } from '../../core/store/types';
import type { RouteName, RouteProps } from '../routes/RouteProps';
import type { NavigationDelegate } from '../stack/NavigationDelegate';
import type { OwnRoute } from '../stack/OwnRoute';

export type TabKey = 'home' | 'shop' | 'cart' | 'sell' | 'favourites' | 'me';

/** Shows or hides the tab bar; the callback runs once the change is made. */
export type ShowTab = (isShown: boolean, isAnimated?: boolean, onDone?: () => void) => void;

export type SwitchTab = (
  tab: TabKey,
  scrollsFirst?: boolean,
  onSwitched?: (result: { nextTabNavDelegate: NavigationDelegate }) => void,
) => void;

export type IsActiveScene = (screen: unknown, needsForeground?: boolean) => boolean;

/** What the tabs' frame does for a screen beside changing the tab. */
export interface Shell {
  /** Brings an in-app path on screen, in the tab that it belongs to. */
  handleDeepLink: (path: string | null | undefined) => void;
}

/** What every screen receives from its tab, beside the fields of its route. */
export interface SceneProps {
  navigator: NavigationDelegate;
  ownRoute: OwnRoute;
  switchTab: SwitchTab;
  showTab: ShowTab;
  routing: Shell;
  isActiveScene: IsActiveScene;
  /** Another one with each language. */
  labels?: RootState['label']['data'];
  pushMountedScreen: (name: string, screen: ScreenInstance) => void;
  popMountedScreen: (screen: ScreenInstance) => void;
}

/**
 * All that a screen receives: its route, its tab's services and, when it is connected, `dispatch`
 * and what its `Select` function takes from the store.
 */
export type ScreenProps<Name extends RouteName, Select = undefined> = RouteProps<Name> &
  SceneProps &
  (Select extends (state: RootState) => infer Selected
    ? Selected & { dispatch: AppDispatch }
    : unknown);

/** The hooks that the shell calls on a screen that has them. */
export interface ScreenInstance {
  /** Once, before the first `componentDidFocus`: the place to load what the page shows. */
  componentDidFirstFocus?: () => void;
  componentDidFocus?: () => void;
  onLeave?: () => void;
  /** True when the screen was not at its top and has started to scroll there. */
  _scrollToTopWhenTabReselected?: () => boolean;
  /** Draws what changed while the screen was covered. */
  redrawIfStale?: () => void;
}
