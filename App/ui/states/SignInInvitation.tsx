/*
 * Invites a guest to sign in, with a second button that just loads again. After each render it
 * also compares the session of the refusal with the current one, and reloads by itself once a
 * member is signed in.
 */
import { useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { Session } from '../../core/api/Session';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnCtaButton } from '../buttons/CvnCtaButton';
import { EmptyView } from './EmptyView';
import { SignInOfferContext } from './SignInOffer';

interface SignInInvitationProps {
  onTryAgain: () => void;
}

/** In place of a member's page that was refused. Wherever somebody signs in, it loads. */
export function SignInInvitation({ onTryAgain }: SignInInvitationProps) {
  const offer = useContext(SignInOfferContext);
  const profile = useSelector((state: RootState) => state.profile.data);
  // With a refusal in session 3 and a count of 4, the offer is renewed and the page loads. With
  // both at 3 nothing happens, which keeps a refusal within the current session from reloading
  // endlessly.
  useEffect(() => {
    if (AuthStatus.isAuthenticated(profile) && offer.refusedIn !== Session.getCount()) {
      offer.renew();
      onTryAgain();
    }
  });
  return (
    <EmptyView
      style={{ flex: 1, justifyContent: 'center' }}
      description={LabelStore.getLabelWithKey('profileScreen-guestTitleLine2')}
      button={[
        { text: LabelStore.getLabelWithKey('common-signin'), onPress: offer.signIn },
        {
          type: CvnCtaButton.type.white,
          text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain'),
          onPress: onTryAgain,
        },
      ]}
    />
  );
}
