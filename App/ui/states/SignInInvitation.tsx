import { useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnCtaButton } from '../buttons/CvnCtaButton';
import { EmptyView } from './EmptyView';
import { SignInOfferContext } from './SignInOffer';

interface SignInInvitationProps {
  onTryAgain: () => void;
}

/** In place of a member's page that a guest has opened. Wherever the guest signs in, it loads. */
export function SignInInvitation({ onTryAgain }: SignInInvitationProps) {
  const { isDeclined, renew, signIn } = useContext(SignInOfferContext);
  // Drawn again with each profile, and so after a sign-in.
  useSelector((state: RootState) => state.profile.data);
  useEffect(() => {
    if (!isDeclined()) {
      onTryAgain();
    }
  });

  const askAgain = () => {
    renew();
    onTryAgain();
  };
  return (
    <EmptyView
      style={{ flex: 1, justifyContent: 'center' }}
      description={LabelStore.getLabelWithKey('profileScreen-guestTitleLine2')}
      button={[
        { text: LabelStore.getLabelWithKey('common-signin'), onPress: signIn },
        {
          type: CvnCtaButton.type.white,
          text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain'),
          onPress: askAgain,
        },
      ]}
    />
  );
}
