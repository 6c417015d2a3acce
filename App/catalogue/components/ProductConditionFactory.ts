/*
 * Keeps the looks of the condition ribbon: a coloured band with its text colour, and a picture for
 * each end. Grades are looked up by key and may have no look, whereas the pre-order look is a
 * single fixed one; the measures are common to both.
 */
import type { ImageRequireSource, TextStyle, ViewStyle } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * Used for the row, the end pictures and the band, so that the three pieces join without a step.
 * As the band's line height too, it centres the single line of text.
 */
const CONDITION_LABEL_HEIGHT = 20;

interface RibbonLook {
  band: ViewStyle;
  text: TextStyle;
  left: ImageRequireSource;
  right: ImageRequireSource;
}

/**
 * Keys are in lower case, and the caller must lower its key first. The type admits undefined, so
 * that callers have to handle a grade that isn't listed.
 */
const grades: Record<string, RibbonLook | undefined> = {
  unused: {
    band: { backgroundColor: '#a49d91' },
    text: Colors.white,
    left: require('../../res/images/preowned-popup-unused-left.png'),
    right: require('../../res/images/preowned-popup-unused-right.png'),
  },
  pristine: {
    band: { backgroundColor: '#c4b4a0' },
    text: Colors.white,
    left: require('../../res/images/preowned-popup-pristine-left.png'),
    right: require('../../res/images/preowned-popup-pristine-right.png'),
  },
  mint: {
    band: { backgroundColor: '#d8cec1' },
    text: Colors.black,
    left: require('../../res/images/preowned-popup-mint-left.png'),
    right: require('../../res/images/preowned-popup-mint-right.png'),
  },
  good: {
    band: { backgroundColor: '#e6e0d8' },
    text: Colors.black,
    left: require('../../res/images/preowned-popup-good-left.png'),
    right: require('../../res/images/preowned-popup-good-right.png'),
  },
};

const preOrder: RibbonLook = {
  band: Colors._bgGrey,
  text: Colors.pureBlack,
  left: require('../../res/images/preorder-popup-left.png'),
  right: require('../../res/images/preorder-popup-right.png'),
};

const base = {
  styles: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    height: CONDITION_LABEL_HEIGHT,
  },
  cap: { width: 10, height: CONDITION_LABEL_HEIGHT },
  band: { height: CONDITION_LABEL_HEIGHT, lineHeight: CONDITION_LABEL_HEIGHT },
  prefix: { ...Texts.Lato_10_400, letterSpacing: 0.3, fontStyle: 'italic' },
  grade: { ...Texts.Lato_10_900, letterSpacing: 0.3, fontStyle: 'normal' },
  preOrder: Texts.Lato_10_400,
} as const;

export const ProductConditionFactory = {
  getStyle: () => base,
  /** The ribbon of a pre-owned product's grade; nothing for grades of new products. */
  findGradeLook: (grade: string) => grades[grade],
  getPreOrderLook: () => preOrder,
};
