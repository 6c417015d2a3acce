/*
 * Gives CtaModal its style table: constant entries, and a box whose width follows the window while
 * its height is left to the content.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';
import { getTabletPopupModalScale } from '../layout/tabletScales';

const centredText = { ...Texts.Lato_14_400, textAlign: 'center' } as const;

const base = {
  imageContainer: {},
  image: { styles: { width: 50, height: 50 } },
  imageText: {
    styles: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1, textAlign: 'center' },
  },
  hintText: { styles: { ...Colors.black, ...centredText, margin: 20 } },
  redBox: { styles: Colors._red3 },
  redBoxText: {
    styles: { ...Colors.red, ...Texts.Lato_14_400 },
    bold: { ...Colors.red, ...Texts.Lato_14_900 },
  },
  gaError: {
    styles: {
      ...Colors._white,
      flexDirection: 'column',
      justifyContent: 'center',
      alignItems: 'center',
      paddingHorizontal: 10,
    },
    hint: { ...Colors.black, ...centredText, marginTop: 20 },
    message: { ...Colors.red, ...centredText, marginTop: 20 },
  },
} as const;

export const CtaModalStyleFactory = {
  getStyle(windowWidth: number) {
    // The share is applied before the 30 come off. On a phone it is 1, so 390 gives 360; a
    // tablet's share of 0.5 would turn 800 into 400 - 30 = 370.
    const share = GridLayout.isTablet ? getTabletPopupModalScale().width : 1;
    return {
      ...base,
      styles: { flexDirection: 'column', width: windowWidth * share - 30 } as const,
    };
  },
};
