import { readError } from '../common/readError';
import { Session } from './Session';

/**
 * For loads that are tried again at each focus. A 401 opens the sign-in screen, and closing that is
 * a focus: asked again before anybody has signed in, the server would open it again, without end.
 */
export class SignInRefusal {
  private refusedIn: number | null = null;

  note(failure: unknown): void {
    this.refusedIn = readError(failure).status === 401 ? Session.getCount() : null;
  }

  holds(): boolean {
    return this.refusedIn === Session.getCount();
  }
}
