import type { ApiError } from '../../core/common/types/ApiError';
import type { Profile } from '../../core/common/types/Profile';

/**
 * For loads that are tried again at each focus. A 401 opens the sign-in screen, and closing that is
 * a focus: asked again for the same user, the server would open it again, without a way out.
 */
export class SignInRefusal {
  private refused: { profile?: Profile | null } | null = null;

  note(failure: unknown, profile?: Profile | null): void {
    this.refused = (failure as ApiError | undefined)?.status === 401 ? { profile } : null;
  }

  holdsFor(profile?: Profile | null): boolean {
    return this.refused !== null && this.refused.profile === profile;
  }
}
