import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { BagStyleFactory } from './BagStyleFactory';

/** The strip of favourites at the foot of the bag, under its heading. */
export function BagWishlist({ children }: { children: ReactNode }) {
  const table = BagStyleFactory.getStyle().wishlist;
  return (
    <View style={table.styles}>
      <CvnText style={table.heading} role="heading">
        {LabelStore.getLabelWithKey('cartScreen-favorites')}
      </CvnText>
      {children}
    </View>
  );
}
