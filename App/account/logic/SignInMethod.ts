/**
 * Numbers the two ways of signing in, for routes and checks.
 */
export const SignInMethod = { email: 1, mobile: 2 } as const;

export type SignInMethodCode = (typeof SignInMethod)[keyof typeof SignInMethod];
