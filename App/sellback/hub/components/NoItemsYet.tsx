/*
 * Tells the seller that there is nothing to sell, alike for the bought items and the catalogue
 * picks.
 */
import { LabelStore } from '../../../localisation/LabelStore';
import { EmptyView } from '../../../ui/states/EmptyView';

export function NoItemsYet() {
  return (
    <EmptyView
      image={require('../../../res/images/icon-sad-shopping-bag.png')}
      title={LabelStore.getLabelWithKey('SellBackScreen-emptyTitle')}
      description={LabelStore.getLabelWithKey('SellBackScreen-emptyDescription')}
    />
  );
}
