/*
 * Prepares a navigation bar in the game's colours, with a back button on the left and a sound
 * button on the right. Each button exists only if its callback is given. The configured builder
 * itself is returned, for a scene to take as its `navBarBuilder`.
 */
import { Image } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { NavBarBuilder } from '../../shell/bars/NavBarBuilder';
import { GameColors } from './GameColors';
import { GameStyleFactory } from './GameStyleFactory';

const BACK = require('../assets/button-back.png');
const SOUND_OFF = require('../assets/button-sound-off.png');
const SOUND_ON = require('../assets/button-sound-on.png');

/** The dark bar of the game's screens. */
export function createNavBar(
  title: string,
  onBack?: () => void,
  onMute?: () => void,
  muted?: boolean,
): NavBarBuilder {
  const { barIcon } = GameStyleFactory.getStyle();
  const builder = new NavBarBuilder()
    .setTitleText(title)
    .setBackgroundColor(GameColors.bar)
    .setTitleColor(GameColors.accent);
  if (onBack) {
    builder.setLeftButton({
      component: <Image source={BACK} style={barIcon} />,
      accessibilityLabel: getAccessibilityLabel('back'),
      onPress: onBack,
    });
  }
  if (onMute) {
    // The picture shows the present state and the label names what a press does: when muted, the
    // sound-off icon carries the label 'soundOn'. An undefined `muted` counts as sound on.
    builder.setRightButton({
      component: <Image source={muted ? SOUND_OFF : SOUND_ON} style={barIcon} />,
      accessibilityLabel: getAccessibilityLabel(muted ? 'soundOn' : 'soundOff'),
      onPress: onMute,
    });
  }
  return builder;
}
