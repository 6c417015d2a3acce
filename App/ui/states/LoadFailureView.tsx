import { LabelStore } from '../../localisation/LabelStore';
import { EmptyView } from './EmptyView';

interface LoadFailureViewProps {
  /** The general apology unless given. */
  message?: string;
  isUntitled?: boolean;
  onTryAgain: () => void;
}

/** Fills a page whose content didn't come: it says so, and offers to ask again. */
export function LoadFailureView({ message, isUntitled, onTryAgain }: LoadFailureViewProps) {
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
