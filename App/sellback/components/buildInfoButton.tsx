import { Image } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import type { NavBarOptions } from '../../shell/bars/NavBarFactory';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';

/** The right button of a bar, which leads to the explanation of sell back. */
export function buildInfoButton(navigator: NavigationDelegate): NavBarOptions {
  return {
    rightComponent: (
      <Image
        source={require('../../res/images/sell-back-info-icon.png')}
        accessibilityLabel={getAccessibilityLabel('help')}
      />
    ),
    onRightPress: () => navigator.go({ name: 'sellBackInfo' }),
  };
}
