import type { RouteProps } from '../../shell/routes/RouteProps';
import type { SceneProps } from '../../shell/screen/SceneProps';

/**
 * A screen's own place in its stack. By the time an answer comes, the shopper may have gone back,
 * or the sign-in may lie on top: a plain `back` would then close somebody else's screen.
 */
export class OwnRoute {
  private route?: RouteProps;

  constructor(
    private navigator: SceneProps['navigator'],
    isOwn: (route: RouteProps) => boolean,
  ) {
    this.route = navigator.getCurrentRoutes().findLast(isOwn);
  }

  isOnTop = (): boolean =>
    !this.hasLeft() && this.navigator.getCurrentRoutes().at(-1) === this.route;

  /** True from the moment that the screen begins to slide out. */
  hasLeft = (): boolean => {
    const routes = this.navigator.getCurrentRoutes();
    const staying = routes.slice(0, routes.indexOf(this.navigator.navigator.getNextTopRoute()) + 1);
    return !this.route || !staying.includes(this.route);
  };

  /** Asks `mayLeave` before the shopper goes back past the screen, by whatever button. */
  guard(mayLeave: () => boolean) {
    if (this.route) {
      this.navigator.guardRoute(this.route, mayLeave);
    }
  }

  close() {
    if (this.isOnTop()) {
      this.navigator.back();
    } else if (!this.hasLeft()) {
      const routes = this.navigator.getCurrentRoutes();
      this.navigator.navigator.resetTo(routes.filter((route) => route !== this.route));
    }
  }
}
