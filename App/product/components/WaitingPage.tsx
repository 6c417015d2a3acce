/*
 * Fills the product page while there is no product to show, with either the not-found view or a
 * loading indicator. It only chooses between them; the parent owns both flags and the ways out.
 */
import { View } from 'react-native';
import { ListingNotFoundView } from '../../catalogue/components/ListingNotFoundView';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { ProductDetailStyleFactory } from '../ProductDetailStyleFactory';

interface WaitingPageProps extends Pick<SceneProps, 'navigator'> {
  isLoading: boolean;
  noProductFound: boolean;
  onGoHome: () => void;
}

/** Stands where the product isn't there yet, or won't be. */
export function WaitingPage({ isLoading, noProductFound, ...ways }: WaitingPageProps) {
  const { underBar, loadingIndicator } = ProductDetailStyleFactory.getStyle();
  // `noProductFound` is asked first, so it wins even while `isLoading` is true. `ways` holds the
  // navigator and `onGoHome`, which the not-found view receives unchanged.
  return noProductFound ? (
    <View style={underBar}>
      <ListingNotFoundView {...ways} />
    </View>
  ) : (
    <LoadingIndicator visible={isLoading} extraStyle={loadingIndicator} />
  );
}
