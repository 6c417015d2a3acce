/*
 * Builds the marketing page's styles once, when the module loads, with sizes chosen by `isTablet`.
 */
import { GridLayout } from '../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../core/common/styleTokens';

const { isTablet } = GridLayout;
/**
 * 155 on a tablet, 20 otherwise. Off tablets the title block takes 0 instead, as its text is
 * padded by 20.
 */
const sides = isTablet ? 155 : 20;

const base = {
  banner: { width: '100%', height: isTablet ? 350 : 180 },
  title: {
    styles: { ...Shapes.topGreyBorder, paddingTop: 25, marginHorizontal: isTablet ? sides : 0 },
    text: {
      ...Colors.black,
      ...Texts.Lato_14_400,
      textAlign: 'center',
      lineHeight: 20,
      paddingHorizontal: 20,
      paddingBottom: 25,
    },
  },
  description: {
    styles: { ...Shapes.topGreyBorder, marginHorizontal: sides, paddingVertical: 25 },
    text: { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 21 },
  },
  action: {
    styles: { ...Colors._bgGrey, paddingTop: 10 },
    button: { height: 44 },
  },
} as const;

export const MarketingStaticScreenStyleFactory = {
  // Hands out the same object at each call.
  getStyle: () => base,
};
