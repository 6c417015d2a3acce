/**
 * Judges sign-in by token or profile; a missing one counts as signed out.
 */
export const AuthStatus = {
  hasNoToken: (token?: string | null): boolean => !token,

  isAuthenticated: (profile?: { AuthenticationStatus?: string } | null): boolean =>
    profile?.AuthenticationStatus === 'Authenticated',
};
