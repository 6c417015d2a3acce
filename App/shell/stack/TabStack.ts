import type { RouteProps } from '../routes/RouteProps';
import type { TransitionName } from './stackRules';

/** A move that is being shown: `route` slides in over the others, or out of their way. */
export interface Transition {
  route: RouteProps;
  isLeaving: boolean;
}

export interface TabStackOptions {
  chooseTransition: (route: RouteProps, routes: RouteProps[]) => TransitionName;
  onWillFocus: (route: RouteProps) => void;
  onDidFocus: (route: RouteProps) => void;
  /** Whether the tab is the selected one: no page of another tab has the focus. */
  isSelected: () => boolean;
}

/** Draws a change and calls back once it stands on the screen. */
type Draw = (whenDrawn: () => void) => void;

/**
 * The routes of one tab, bottom first: the truth that the stack view draws.
 *
 * A popped route stays in the list until its transition has ended, so that moves can see that the
 * top is leaving. A move that begins during a transition ends that transition at once. Each move
 * reports will-focus of its new top at once, and did-focus when the transition has ended, the
 * scenes that left are gone, the new top's screen is mounted and the tab is selected.
 */
export class TabStack {
  transition: Transition | null = null;
  private routes: RouteProps[];
  private transitions = new WeakMap<RouteProps, TransitionName>();
  private mounted = new WeakSet<RouteProps>();
  private focusDue: RouteProps | null = null;
  /** The route that the running transition uncovers. */
  private target: RouteProps | null = null;
  /** The end of a move is on its way to the screen: no page has heard of its focus yet. */
  private isDrawing = false;
  private settledCallbacks: (() => void)[] = [];
  private draw: Draw = (whenDrawn) => whenDrawn();

  constructor(
    initialRoute: RouteProps,
    private options: TabStackOptions,
  ) {
    this.routes = [initialRoute];
  }

  setDraw(draw: Draw) {
    this.draw = draw;
  }

  getCurrentRoutes(): RouteProps[] {
    return [...this.routes];
  }

  getTopRoute(): RouteProps {
    return this.routes[this.routes.length - 1];
  }

  /** The route that is on top, or will be when the running transition has ended. */
  getNextTopRoute(): RouteProps {
    return this.target ?? this.getTopRoute();
  }

  /** The routes without those that are sliding out. */
  getStayingRoutes(): RouteProps[] {
    return this.routes.slice(0, this.routes.indexOf(this.getNextTopRoute()) + 1);
  }

  isLeaving(): boolean {
    return this.target !== null;
  }

  /** The tab was opened or selected: whatever is on top of it has the focus. */
  focusTop() {
    this.focusDue = this.getNextTopRoute();
    this.options.onWillFocus(this.focusDue);
    this.settle();
  }

  /** During a transition: the route that lies under the moving one. */
  getRouteBeneath(): RouteProps | null {
    return this.target ?? this.routes[this.routes.length - 2] ?? null;
  }

  /** How the route comes and goes, all its life. */
  getTransitionName = (route: RouteProps) => this.transitions.get(route) ?? 'fromRight';

  push(pushed: RouteProps) {
    this.completeMove();
    // Entries are told apart by reference, so a record that is in the stack already is copied.
    const route = this.routes.includes(pushed) ? { ...pushed } : pushed;
    this.routes = [...this.routes, route];
    this.transitions.set(route, this.options.chooseTransition(route, this.routes));
    this.begin(route, { route, isLeaving: false });
  }

  pop() {
    if (this.routes.length > 1) {
      this.popToRoute(this.routes[this.routes.length - 2]);
    }
  }

  /** Goes back to a record of the stack, found by reference. */
  popToRoute(target: RouteProps) {
    const beneath = this.routes.slice(0, this.routes.indexOf(this.getNextTopRoute()));
    if (!beneath.includes(target)) {
      return;
    }
    this.completeMove();
    this.target = target;
    this.begin(target, { route: this.getTopRoute(), isLeaving: true });
  }

  replace(route: RouteProps) {
    this.completeMove();
    this.replaceAtIndex(route, this.routes.length - 1);
  }

  replaceAtIndex(route: RouteProps, index: number, onReplaced?: () => void) {
    this.completeMove();
    const isTop = index === this.routes.length - 1;
    const transition = this.transitions.get(this.routes[index]);
    if (transition) {
      this.transitions.set(route, transition);
    }
    this.routes = this.routes.map((other, position) => (position === index ? route : other));
    if (isTop) {
      this.begin(route, null, onReplaced);
    } else {
      this.draw(() => onReplaced?.());
    }
  }

  /** Puts a whole new stack in place at once, without a transition. Surviving scenes stay. */
  resetTo(routes: RouteProps[]) {
    this.completeMove();
    routes.forEach((route, index) => {
      if (!this.transitions.has(route)) {
        this.transitions.set(
          route,
          this.options.chooseTransition(route, routes.slice(0, index + 1)),
        );
      }
    });
    this.routes = routes;
    this.begin(this.getTopRoute(), null);
  }

  /** Called by the view when the transition has been shown to its end. */
  endTransition() {
    if (this.transition) {
      this.completeMove();
      this.drawMove();
    }
  }

  /** Brings a running move to its end at once, for the next move to start from where it leads. */
  completeMove() {
    const { target } = this;
    this.transition = null;
    this.target = null;
    if (target) {
      const kept = this.routes.indexOf(target) + 1;
      this.routes.slice(kept).forEach((route) => delete route.isPopping);
      this.routes = this.routes.slice(0, kept);
    }
  }

  /** Screens load when they are first opened: the focus waits for the screen that is to hear it. */
  screenDidMount(route: RouteProps) {
    this.mounted.add(route);
    this.settle();
  }

  screenWillUnmount(route: RouteProps) {
    this.mounted.delete(route);
    if (route === this.getTopRoute()) {
      // The next screen in its place, as after a failure, has its own first focus.
      this.focusDue = route;
    }
  }

  /** Runs the callback when no move is under way. */
  whenSettled(callback: () => void) {
    if (this.transition || this.isDrawing) {
      this.settledCallbacks.push(callback);
    } else {
      callback();
    }
  }

  private begin(focus: RouteProps, transition: Transition | null, whenDrawn?: () => void) {
    this.transition = transition;
    this.focusDue = focus;
    this.options.onWillFocus(focus);
    this.drawMove(whenDrawn);
  }

  private drawMove(whenDrawn?: () => void) {
    this.isDrawing = true;
    this.draw(() => {
      this.isDrawing = false;
      whenDrawn?.();
      this.settle();
    });
  }

  private settle() {
    if (this.transition) {
      return;
    }
    const route = this.focusDue;
    const isTop = route === this.getTopRoute();
    if (route && isTop && this.mounted.has(route) && this.options.isSelected()) {
      this.focusDue = null;
      this.options.onDidFocus(route);
    }
    this.settledCallbacks.splice(0).forEach((callback) => callback());
  }
}
