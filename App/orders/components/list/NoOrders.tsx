import type { StyleProp, ViewStyle } from 'react-native';
import { labelsOf } from '../../../localisation/LabelStore';
import type { SwitchTab } from '../../../shell/screen/SceneProps';
import { EmptyView } from '../../../ui/states/EmptyView';

const SAD_BAG = require('../../../res/images/sad-shopping-bag.png');

const getLabel = labelsOf('orderListingScreen-');

interface NoOrdersProps {
  switchTab: SwitchTab;
  style?: StyleProp<ViewStyle>;
}

export function NoOrders({ switchTab, style }: NoOrdersProps) {
  return (
    <EmptyView
      image={SAD_BAG}
      title={getLabel('noOrderTitle')}
      description={getLabel('noOrderContent')}
      button={{ text: getLabel('noOrderButton'), onPress: () => switchTab('shop') }}
      style={style}
    />
  );
}
