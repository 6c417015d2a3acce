import { Session } from '../../core/api/Session';

const isRefusal = (failure: unknown) =>
  typeof failure === 'object' && failure !== null && 'status' in failure && failure.status === 401;

/**
 * For loads that are tried again at each focus. A 401 opens the sign-in screen, and closing that is
 * a focus: asked again before anybody has signed in, the server would open it again, without end.
 */
export class SignInRefusal {
  private refusedIn: number | null = null;

  note(failure: unknown): void {
    this.refusedIn = isRefusal(failure) ? Session.getCount() : null;
  }

  holds(): boolean {
    return this.refusedIn === Session.getCount();
  }
}
