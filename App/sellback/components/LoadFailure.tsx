import { LabelStore } from '../../localisation/LabelStore';
import { EmptyView } from '../../ui/states/EmptyView';

/** Takes the place of what didn't load, so that nobody takes it for empty. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <EmptyView
      image={require('../../res/images/icon-sad-shopping-bag.png')}
      button={{
        text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain'),
        onPress: onRetry,
      }}
    />
  );
}
