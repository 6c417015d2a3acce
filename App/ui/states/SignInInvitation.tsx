import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { EmptyView } from './EmptyView';

interface SignInInvitationProps {
  /** Asks for the page's content again. */
  onSignIn: () => void;
}

/** In place of a member's page that a guest has opened. Wherever the guest signs in, it loads. */
export function SignInInvitation({ onSignIn }: SignInInvitationProps) {
  const isSignedIn = useSelector(({ profile }: RootState) =>
    AuthStatus.isAuthenticated(profile.data),
  );
  const wasSignedIn = useRef(isSignedIn);
  useEffect(() => {
    if (isSignedIn && !wasSignedIn.current) {
      onSignIn();
    }
    wasSignedIn.current = isSignedIn;
  });
  return (
    <EmptyView
      style={{ flex: 1, justifyContent: 'center' }}
      description={LabelStore.getLabelWithKey('profileScreen-guestTitleLine2')}
      button={{ text: LabelStore.getLabelWithKey('common-signin'), onPress: onSignIn }}
    />
  );
}
