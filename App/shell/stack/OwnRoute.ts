import type { RouteProps } from '../routes/RouteProps';
import type { Guard, NavigationDelegate } from './NavigationDelegate';

/**
 * A screen's own place in its stack. By the time an answer comes, the shopper may have gone back,
 * or the sign-in may lie on top: a plain `back` would then close somebody else's screen.
 */
export class OwnRoute {
  constructor(
    private navigator: NavigationDelegate,
    private route: RouteProps,
  ) {}

  isOnTop = (): boolean =>
    !this.hasLeft() && this.navigator.getCurrentRoutes().at(-1) === this.route;

  /** True from the moment that the screen begins to slide out. */
  hasLeft = (): boolean => !this.navigator.navigator.getStayingRoutes().includes(this.route);

  /**
   * For work that must not be cut off: while it lasts nobody takes the screen away but the shopper,
   * and they only where they may.
   */
  guard(guard: Guard) {
    this.navigator.guardRoute(this.route, guard);
  }

  /** For a page to which another app leads back: true for a link that asks for nothing else. */
  hearLinks(hear: (path: string) => boolean) {
    this.navigator.listenToLinks(this.route, hear);
  }

  close() {
    if (this.isOnTop()) {
      this.navigator.back();
    } else if (!this.hasLeft()) {
      const stack = this.navigator.navigator;
      stack.resetTo(stack.getStayingRoutes().filter((route) => route !== this.route));
    }
  }
}
