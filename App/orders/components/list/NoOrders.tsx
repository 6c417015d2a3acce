import type { StyleProp, ViewStyle } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import type { SwitchTab } from '../../../shell/screen/SceneProps';
import { EmptyView } from '../../../ui/states/EmptyView';

const SAD_BAG = require('../../../res/images/sad-shopping-bag.png');

const getLabel = (name: string) => LabelStore.getLabelWithKey('orderListingScreen-noOrder' + name);

export function NoOrders(props: { switchTab: SwitchTab; style?: StyleProp<ViewStyle> }) {
  return (
    <EmptyView
      image={SAD_BAG}
      title={getLabel('Title')}
      description={getLabel('Content')}
      button={{ text: getLabel('Button'), onPress: () => props.switchTab('shop') }}
      style={props.style}
    />
  );
}
