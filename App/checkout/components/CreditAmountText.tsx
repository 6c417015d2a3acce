/*
 * Draws an amount of store credits as a row of up to three parts: a text, the dollar icon and a
 * second text. One colour name picks both the text colour and the matching icon, and an empty or
 * absent text is left out.
 */
import { Image, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { CvnText } from '../../ui/text/CvnText';
import { OrderItemStyleFactory } from './OrderItemStyleFactory';

/**
 * Metro resolves `require` at build time, so each path is written out in full and can't be put
 * together from the colour name.
 */
const LOOKS = {
  black: { text: Colors.black, icon: require('../../res/images/dollar-black.png') },
  grey: { text: Colors.grey, icon: require('../../res/images/dollar-grey.png') },
  green: { text: Colors.green2, icon: require('../../res/images/dollar-green.png') },
  red: { text: Colors.red, icon: require('../../res/images/dollar-red.png') },
};

interface CreditAmountTextProps {
  textBefore?: string;
  /** The sign of store credits, between the texts. */
  isHasSymbol?: boolean;
  textAfter?: string;
  color?: keyof typeof LOOKS;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Store credits have a sign of their own instead of a currency. */
export function CreditAmountText({
  textBefore,
  isHasSymbol,
  textAfter,
  color = 'black',
  textStyle,
  style,
}: CreditAmountTextProps) {
  const table = OrderItemStyleFactory.getStyle().creditAmount;
  const look = LOOKS[color];
  // Later styles win, so `textStyle` can override the colour of the look.
  const text = [table.text, look.text, textStyle];
  return (
    <View style={[table.styles, style]}>
      {textBefore ? <CvnText style={[text, table.before]}>{textBefore}</CvnText> : null}
      {isHasSymbol && <Image source={look.icon} style={table.icon} />}
      {textAfter ? <CvnText style={text}>{textAfter}</CvnText> : null}
    </View>
  );
}

// `as const` keeps the literal types, so that these values fit the `color` prop.
CreditAmountText.COLORS = { BLACK: 'black', GREY: 'grey' } as const;
