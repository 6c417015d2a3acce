import { Session } from '../../core/api/Session';
import type { SignInOffer } from '../../ui/states/SignInOffer';
import type { RouteProps } from '../routes/RouteProps';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

interface SignInDeskOptions {
  /** Of the selected tab. */
  getNavigator: () => NavigationDelegate | undefined;
  /** Finds out whom the server takes the user for, and completes when the app has followed. */
  goOnWithoutSignIn: () => Promise<unknown>;
}

/**
 * Opens the sign-in for whatever the server refuses, once at a time: a form in front stays as it is.
 * Whoever leaves it goes on as a guest. The refused loads wait for either (`Session`).
 */
export class SignInDesk {
  /** In which session the sign-in was left over a page: its loads don't open it again. */
  private declined = new WeakMap<RouteProps, number>();
  private offers = new WeakMap<RouteProps, SignInOffer>();
  private isOpen = false;
  /** The session in which the server asked for the sign-in that is open, or about to open. */
  private askedIn: number | null = null;
  private isSettling = false;

  constructor(private options: SignInDeskOptions) {}

  /** For the page of a route: one record for all its life. */
  getOffer = (route: RouteProps): SignInOffer => {
    const offer = this.offers.get(route) ?? {
      isDeclined: () => this.declined.get(route) === Session.getCount(),
      renew: () => void this.declined.delete(route),
      signIn: this.open,
    };
    this.offers.set(route, offer);
    return offer;
  };

  isDeclined = (): boolean => {
    const front = this.getFront();
    return !this.isSettling && front !== undefined && this.getOffer(front).isDeclined();
  };

  /** Loads come by themselves, also under a form of the sign-in that lies over the first one. */
  openForLoad = () => {
    if (!this.isOpen && !this.isSettling) {
      this.open();
    }
  };

  open = () => {
    this.askedIn ??= Session.getCount();
    const navigator = this.options.getNavigator();
    navigator?.navigator.whenSettled(() => {
      if (this.getFront()?.name !== 'login') {
        navigator.go({ name: 'login' });
      }
    });
  };

  /** Another page comes to the front. */
  followFocus = () => {
    const wasOpen = this.isOpen;
    const routes = this.options.getNavigator()?.navigator.getStayingRoutes() ?? [];
    this.isOpen = routes.some(({ name }) => name === 'login');
    if (wasOpen && !this.isOpen && this.askedIn !== null) {
      const hasSignedIn = Session.isMember() && Session.getCount() !== this.askedIn;
      this.askedIn = null;
      void this.settle(hasSignedIn);
    }
  };

  private async settle(hasSignedIn: boolean) {
    this.isSettling = true;
    if (!hasSignedIn) {
      this.decline();
      await this.options.goOnWithoutSignIn();
      // By now another page may be in front: a member's pages leave with the member.
      this.decline();
    }
    // What comes of a load may lead on, which takes a page that is in front.
    this.options.getNavigator()?.navigator.whenSettled(() => {
      this.isSettling = false;
      Session.endSignIn();
    });
  }

  private getFront = () => this.options.getNavigator()?.navigator.getNextTopRoute();

  private decline() {
    const front = this.getFront();
    if (front) {
      this.declined.set(front, Session.getCount());
    }
  }
}
