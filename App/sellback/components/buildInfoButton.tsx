import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import type { NavBarOptions } from '../../shell/bars/NavBarFactory';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import { SpokenImage } from '../../ui/pictures/SpokenImage';

/** The right button of a bar, which leads to the explanation of sell back. */
export function buildInfoButton(navigator: NavigationDelegate): NavBarOptions {
  return {
    rightComponent: (
      <SpokenImage
        source={require('../../res/images/sell-back-info-icon.png')}
        accessibilityLabel={getAccessibilityLabel('help')}
      />
    ),
    onRightPress: () => navigator.go({ name: 'sellBackInfo' }),
  };
}
