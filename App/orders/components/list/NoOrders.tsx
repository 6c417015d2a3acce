/*
 * Fills the order list when there is nothing to list, with a button that switches to the shop tab.
 * The same view serves for a failed load: giving onTryAgain adds a retry button, though the title
 * and text stay the same.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { labelsOf, LabelStore } from '../../../localisation/LabelStore';
import type { SwitchTab } from '../../../shell/screen/SceneProps';
import { EmptyView } from '../../../ui/states/EmptyView';

const SAD_BAG = require('../../../res/images/sad-shopping-bag.png');

const getLabel = labelsOf('orderListingScreen-');

interface NoOrdersProps {
  switchTab: SwitchTab;
  /** Given when the list didn't come. */
  onTryAgain?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function NoOrders({ switchTab, onTryAgain, style }: NoOrdersProps) {
  const shop = { text: getLabel('noOrderButton'), onPress: () => switchTab('shop') };
  const tryAgain = {
    text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain'),
    onPress: onTryAgain,
  };
  // Retry comes first when it is offered. Without onTryAgain the tryAgain entry is left unused, so
  // its undefined handler never reaches a button.
  return (
    <EmptyView
      image={SAD_BAG}
      title={getLabel('noOrderTitle')}
      description={getLabel('noOrderContent')}
      button={onTryAgain ? [tryAgain, shop] : shop}
      style={style}
    />
  );
}
