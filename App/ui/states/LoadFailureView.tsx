import { useContext } from 'react';
import { LabelStore } from '../../localisation/LabelStore';
import { EmptyView } from './EmptyView';
import { SignInInvitation } from './SignInInvitation';
import { SignInOfferContext } from './SignInOffer';

interface LoadFailureViewProps {
  /** The general apology unless given. */
  message?: string;
  isUntitled?: boolean;
  onTryAgain: () => void;
}

/**
 * Fills a page whose content didn't come: it says so, and offers to ask again. A member's page that a
 * guest has opened asks for nothing but the sign-in.
 */
export function LoadFailureView({ message, isUntitled, onTryAgain }: LoadFailureViewProps) {
  const { refusedIn } = useContext(SignInOfferContext);
  if (refusedIn !== undefined) {
    return <SignInInvitation onTryAgain={onTryAgain} />;
  }
  return (
    <EmptyView
      style={{ flex: 1, justifyContent: 'center' }}
      image={require('../../res/images/icon-sad-shopping-bag.png')}
      title={isUntitled ? undefined : LabelStore.getLabelWithKey('common-noTitle')}
      description={message ?? LabelStore.getLabelWithKey('common-error500')}
      button={{
        text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain'),
        onPress: onTryAgain,
      }}
    />
  );
}
