import { type Asker, Session } from '../../core/api/Session';
import { Deferred } from '../../core/common/Deferred';
import { LastPress } from '../../core/common/LastPress';
import type { SignInOffer } from '../../ui/states/SignInOffer';
import type { RouteProps } from '../routes/RouteProps';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

interface SignInDeskOptions {
  /** Of the selected tab; none while that is being opened for the first time. */
  getNavigator: () => NavigationDelegate | undefined;
  /**
   * Finds out whom the server takes the user for, and completes when the app has followed: false
   * when the server couldn't be asked.
   */
  goOnWithoutSignIn: () => Promise<boolean>;
  /** Completes when the page in front has heard that it is. */
  whenFocused: () => Promise<void>;
}

/** What the desk knows of a page, all its life. */
class PageOffer implements SignInOffer {
  refusedIn?: number;
  /** In which session the sign-in was left over the page: its own loads don't open it again. */
  declinedIn?: number;

  constructor(readonly signIn: () => void) {}

  renew = () => {
    this.refusedIn = undefined;
  };
}

const hasSignedInSince = (session: number) => Session.isMember() && Session.getCount() !== session;

/** The pages of a tab up to the sign-in, and whether that is open, with or without pages of its own. */
function readStack(navigator?: NavigationDelegate) {
  const routes = navigator?.navigator.getStayingRoutes() ?? [];
  const form = routes.findIndex(({ name }) => name === 'login');
  return { pages: form < 0 ? routes : routes.slice(0, form), isSigningIn: form >= 0 };
}

/**
 * Opens the sign-in for whatever the server refuses, once at a time: a form in front stays as it is.
 * Whoever steps back from it goes on as a guest. The refused loads wait for either (`Session`).
 * What a page loads by itself asks for a sign-in once; a press does so every time.
 */
export class SignInDesk {
  private offers = new WeakMap<RouteProps, PageOffer>();
  /** The tab with the sign-in. */
  private openIn?: NavigationDelegate;
  /** The session in which the server asked for the sign-in that is open, or about to open. */
  private askedIn: number | null = null;
  private isSettling = false;
  /**
   * Settled when the sign-in has been left and the page beneath is in front again: true when there
   * is reason to ask the server once more.
   */
  private end = new Deferred<boolean>();
  /**
   * The same for what was pressed for and isn't public, which ends when nobody signs in: at once for
   * a guest. A member may turn out to have left, and then nothing comes of it on the pages of the next
   * user.
   */
  private pressEnd = new Deferred<boolean>();

  constructor(private options: SignInDeskOptions) {}

  getOffer = (route: RouteProps): PageOffer => {
    const offer = this.offers.get(route) ?? new PageOffer(this.open);
    this.offers.set(route, offer);
    return offer;
  };

  findAsker = (): Asker | undefined => {
    const page = this.getPage();
    if (!page) {
      return undefined;
    }
    let isPressing = LastPress.isFresh();
    return {
      askForSignIn: async (isPublic) => {
        const answer = this.ask(page, isPressing, isPublic);
        // One press opens one sign-in, also when what is sent again is refused again.
        isPressing &&= this.isSettling;
        // Hearing of its focus, a page loads again what has failed, and this would fail again.
        return (await answer) || this.options.whenFocused().then(() => false);
      },
      noteFailure: (isRefused) => {
        page.refusedIn = isRefused ? Session.getCount() : undefined;
      },
    };
  };

  open = () => {
    this.askedIn ??= Session.getCount();
    const navigator = this.options.getNavigator();
    navigator?.navigator.whenSettled(() => {
      if (navigator !== this.options.getNavigator()) {
        this.open();
      } else if (!readStack(navigator).isSigningIn) {
        navigator.go({ name: 'login' });
      }
    });
  };

  /** Another page comes to the front. */
  followFocus = () => {
    const navigator = this.options.getNavigator();
    const wasOpenIn = this.openIn;
    const { isSigningIn } = readStack(navigator);
    this.openIn = isSigningIn ? navigator : undefined;
    if (wasOpenIn && wasOpenIn !== navigator) {
      // A link has led to another tab: nobody finds the form there later, signed in or not.
      wasOpenIn.navigator.resetTo(readStack(wasOpenIn).pages);
    }
    if (this.askedIn === null || isSigningIn) {
      return;
    }
    const hasSignedIn = hasSignedInSince(this.askedIn);
    if (wasOpenIn && (hasSignedIn || !Session.isMember() || wasOpenIn.isPopping())) {
      this.askedIn = null;
      void this.settle(hasSignedIn);
    } else if (!wasOpenIn) {
      // A link has taken the form away from a member, who still has to sign in for what it leads to.
      this.open();
    }
  };

  private async ask(page: PageOffer, isPressing: boolean, isPublic?: boolean): Promise<boolean> {
    if (this.isSettling) {
      await this.end.promise;
      return true;
    }
    if (!isPressing && page.declinedIn === Session.getCount()) {
      return false;
    }
    this.open();
    return (isPressing && !isPublic ? this.pressEnd : this.end).promise;
  }

  private async settle(hasSignedIn: boolean) {
    this.isSettling = true;
    if (!hasSignedIn && !Session.isMember()) {
      this.pressEnd.resolve(false);
    }
    const mayBeAnswered = hasSignedIn || (await this.goOn());
    const end = () => {
      this.isSettling = false;
      this.end.resolve(mayBeAnswered);
      this.pressEnd.resolve(hasSignedIn);
      this.end = new Deferred();
      this.pressEnd = new Deferred();
    };
    // What comes of a load may lead on, which takes a page that is in front.
    const navigator = this.options.getNavigator();
    if (navigator) {
      navigator.navigator.whenSettled(end);
    } else {
      end();
    }
  }

  /** Without a sign-in. Whether the server takes the user for somebody whom it may answer. */
  private async goOn(): Promise<boolean> {
    const session = Session.getCount();
    const page = this.getPage();
    const isKnown = await this.options.goOnWithoutSignIn();
    if (isKnown && !hasSignedInSince(session)) {
      // By now another page may be in front: a member's pages leave with the member.
      for (const left of [page, this.getPage()]) {
        if (left) {
          left.declinedIn = Session.getCount();
        }
      }
    }
    return isKnown && (Session.isMember() || Session.getCount() !== session);
  }

  /** The page in front, or the one beneath the sign-in. */
  private getPage(): PageOffer | undefined {
    const page = readStack(this.options.getNavigator()).pages.at(-1);
    return page && this.getOffer(page);
  }
}
