import { getText } from '../../core/common/getText';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';

interface SellerProps {
  /** Tells one member from another; null for a guest. */
  seller: string | null;
}

export const selectSeller = ({ profile: { data } }: RootState): SellerProps => ({
  seller: AuthStatus.isAuthenticated(data) ? getText(data?.Email) : null,
});

/** Screens stay in their tabs over a sign-out, but what they show isn't for the next user. */
export const hasSellerLeft = (before: SellerProps, now: SellerProps) =>
  before.seller !== null && before.seller !== now.seller;
