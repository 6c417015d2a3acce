/*
 * Fills the bag screen when there is nothing in it: a picture, two texts and a button whose press
 * is left to the owner.
 */
import { labelsOf } from '../../../localisation/LabelStore';
import { EmptyView } from '../../../ui/states/EmptyView';

const SAD_BAG = require('../../../res/images/icon-sad-shopping-bag.png');

const getLabel = labelsOf('cartScreen-');

export function EmptyBag({ onShopPress }: { onShopPress: () => void }) {
  return (
    <EmptyView
      image={SAD_BAG}
      title={getLabel('emptyCartTitle')}
      description={getLabel('emptyCartContent')}
      button={{ text: getLabel('startShopping'), onPress: onShopPress }}
    />
  );
}
