import { Image, type StyleProp, type TextStyle, View } from 'react-native';
import { getText } from '../../core/common/getText';
import { CvnText } from '../../ui/text/CvnText';
import { SellStyleFactory } from './SellStyleFactory';

const ICONS = {
  black: require('../../res/images/dollar-black.png'),
  blackLarge: require('../../res/images/dollar-black-large.png'),
  red: require('../../res/images/dollar-red.png'),
  redLarge: require('../../res/images/dollar-red-large.png'),
};

interface CreditsProps {
  amount?: number | string;
  icon?: keyof typeof ICONS;
  /** In place of the icon's own size. */
  iconSize?: number;
  textStyle?: StyleProp<TextStyle>;
}

/** Store credits are no money: they stand as a plain number after their icon. */
export function Credits({ amount, icon = 'black', iconSize, textStyle }: CreditsProps) {
  const { credits, text } = SellStyleFactory.getStyle();
  return (
    <View style={credits}>
      <Image source={ICONS[icon]} style={iconSize ? { width: iconSize, height: iconSize } : null} />
      <CvnText style={textStyle ?? text.bold}>{getText(amount)}</CvnText>
    </View>
  );
}
