import { showAlert } from '../../core/platform/systemAlert';
import { LabelStore } from '../../localisation/LabelStore';
import type { RouteProps } from '../routes/RouteProps';
import { getResultLabel } from './stackRules';
import type { TabStack } from './TabStack';

type SceneWillChange = (from: RouteProps, to: RouteProps, isMovingBack: boolean) => void;
type ResetRule = (from: RouteProps, to: RouteProps) => RouteProps[] | null;
type MoveRule = (from: RouteProps, to: RouteProps) => boolean;

/** See `OwnRoute.guard`. */
export interface Guard {
  isAtWork: () => boolean;
  /** Whether the shopper may break off the work by going back. */
  mayLeave: () => boolean;
  /** They have tried to where they may not. */
  onLeave: () => void;
}

/** The `navigator` that every screen of a tab receives. */
export class NavigationDelegate {
  private nextRoute: RouteProps | null | undefined;
  private onSceneWillChange: SceneWillChange = () => undefined;
  private buildResetStack: ResetRule = () => null;
  private isReplaced: MoveRule = () => false;
  private isPoppedTo: MoveRule = () => false;
  private leaveCallbacks = new Set<() => void>();
  private guards = new WeakMap<RouteProps, Guard>();
  private linkListeners = new WeakMap<RouteProps, (path: string) => boolean>();

  /** The stack itself, for the few callers that replace the top route past all rules. */
  constructor(readonly navigator: TabStack) {}

  setOnSceneWillChangeListener(listener: SceneWillChange) {
    this.onSceneWillChange = listener;
    return this;
  }

  overrideRouteStackOn(rule: ResetRule) {
    this.buildResetStack = rule;
    return this;
  }

  replaceRouteOn(rule: MoveRule) {
    this.isReplaced = rule;
    return this;
  }

  popToRouteOn(rule: MoveRule) {
    this.isPoppedTo = rule;
    return this;
  }

  /**
   * Moves to a route by the tab's rules; dropped while the top route is leaving. A stack that starts
   * over keeps the pages that are at work, and the late result of an earlier flow is told over them.
   */
  go = (route: RouteProps) => {
    if (this.isPopping()) {
      return;
    }
    const working = this.getWorkingRoutes();
    const resultLabel = getResultLabel(route);
    if (working.length > 0 && resultLabel) {
      showAlert(LabelStore.getLabelWithKey(resultLabel));
      return;
    }
    this.navigator.completeMove();
    const top = this.navigator.getTopRoute();
    this.nextRoute = { ...route };
    this.onSceneWillChange(top, route, false);

    const newStack = this.buildResetStack(top, route);
    if (newStack) {
      const kept = working.filter((each) => !newStack.includes(each));
      this.navigator.resetTo([...newStack.slice(0, -1), ...kept, ...newStack.slice(-1)]);
    } else if (this.isReplaced(top, route)) {
      this.navigator.replace(route);
    } else {
      const earlier = this.isPoppedTo(top, route) ? this.getPopToRoute(route) : null;
      if (earlier) {
        this.popToRoute(earlier);
      } else {
        this.navigator.push(route);
      }
    }
  };

  /** Like `go`, but a route that is just leaving only delays the move. */
  goWhenSettled = (route: RouteProps) => {
    if (this.isPopping()) {
      this.navigator.whenSettled(() => this.go(route));
    } else {
      this.go(route);
    }
  };

  back = () => {
    const routes = this.getCurrentRoutes();
    if (routes.length === 1) {
      this.nextRoute = null;
      return;
    }
    if (this.isMovingBack()) {
      return;
    }
    const [below, top] = routes.slice(-2);
    if (!this.mayGoBackTo(below)) {
      return;
    }
    this.markPoppingRoute();
    this.nextRoute = { ...below };
    this.onSceneWillChange(top, below, true);
    this.navigator.pop();
  };

  /** Like `back`, but a route that is just leaving only delays the move. */
  backWhenSettled = () => {
    if (this.isMovingBack()) {
      this.navigator.whenSettled(this.back);
    } else {
      this.back();
    }
  };

  replace = (route: RouteProps) => {
    if (this.mayGoBackTo(this.getCurrentRoutes().at(-2))) {
      this.nextRoute = { ...route };
      this.navigator.replace(route);
    }
  };

  popToRoute = (route: RouteProps) => {
    if (this.mayGoBackTo(route)) {
      this.nextRoute = { ...route };
      this.navigator.popToRoute(route);
    }
  };

  push = (route: RouteProps) => {
    if (!this.isPopping()) {
      this.navigator.push(route);
    }
  };

  pop = () => {
    if (
      !this.isRootScreen() &&
      !this.isMovingBack() &&
      this.mayGoBackTo(this.getCurrentRoutes().at(-2))
    ) {
      this.markPoppingRoute();
      this.navigator.pop();
    }
  };

  /** The routes, bottom first, as a list that the caller may reorder. */
  getCurrentRoutes = () => this.navigator.getCurrentRoutes();

  getNextRoute = () => this.nextRoute;

  /** The topmost route of the stack with the same name. */
  getPopToRoute = (route: RouteProps): RouteProps | null =>
    this.getCurrentRoutes()
      .reverse()
      .find(({ name }) => name === route.name) ?? null;

  isRootScreen = () => this.getCurrentRoutes().length === 1;

  /** `index` counts from the end: -1 is the top route, -2 the one below it. */
  replaceNavHistory = ({
    index,
    newRoute,
    onSuccess,
  }: {
    index: number;
    newRoute: RouteProps;
    onSuccess?: () => void;
  }) => {
    this.navigator.replaceAtIndex(newRoute, this.getCurrentRoutes().length + index, onSuccess);
  };

  markPoppingRoute = () => {
    this.navigator.getTopRoute().isPopping = true;
  };

  isPopping = () => Boolean(this.navigator.getTopRoute().isPopping);

  /** For sheets that must not be found open on return: runs once, when the page is next left. */
  whenLeft = (callback: () => void) => {
    this.leaveCallbacks.add(callback);
  };

  guardRoute = (route: RouteProps, guard: Guard) => {
    this.guards.set(route, guard);
  };

  /** See `OwnRoute.hearLinks`. */
  listenToLinks = (route: RouteProps, hear: (path: string) => boolean) => {
    this.linkListeners.set(route, hear);
  };

  /** Whether a page of this stack was all that the link meant. */
  hasHeard = (path: string): boolean =>
    this.getCurrentRoutes().some((route) => this.linkListeners.get(route)?.(path));

  /** Whether a page is at work that must not be cut off. */
  isAtWork = (): boolean => this.getWorkingRoutes().length > 0;

  announceLeave() {
    const callbacks = [...this.leaveCallbacks];
    this.leaveCallbacks.clear();
    callbacks.forEach((callback) => callback());
  }

  /** Without a target: whether even the root may go. */
  private mayGoBackTo(target?: RouteProps): boolean {
    const routes = this.getCurrentRoutes();
    const kept = routes
      .slice(target ? routes.indexOf(target) + 1 : 0)
      .map((route) => this.guards.get(route))
      .filter((guard) => guard?.mayLeave() === false);
    kept.forEach((guard) => guard?.onLeave());
    return kept.length === 0;
  }

  private getWorkingRoutes = () =>
    this.getCurrentRoutes().filter((route) => this.guards.get(route)?.isAtWork());

  private isMovingBack = () => this.isPopping() || this.navigator.isLeaving();
}
