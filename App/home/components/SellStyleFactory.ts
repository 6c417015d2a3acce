/*
 * Holds the looks of the selling section, its cards and the workshops' footer. The fixed styles
 * form one shared object made when the module loads, while a card's picture depends on the window
 * and is measured on each call of getPictureStyle. Both parts rely on the same side margin and
 * tablet flag, so a change to either affects them together.
 */
import { StyleSheet } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

/**
 * Copied once at load: a later change of GridLayout.isTablet does not reach these styles, though a
 * component that reads the flag while rendering would see it.
 */
const { isTablet } = GridLayout;
const centred = { textAlign: 'center' } as const;
/**
 * Margin of a card and padding of the footer. The footer's tiles take most of it back with 5 - 20
 * = -15, which leaves them 5 from the edge.
 */
const side = 20;

/**
 * Later properties win over the tokens spread before them. In _textsAtBottom, top: undefined
 * cancels the 30 of card.texts; with both top and bottom set, the block would stretch between
 * them.
 */
const base = {
  styles: Colors._white,
  header: {
    styles: { alignItems: 'center', paddingHorizontal: side },
    title: { ...Colors.black, ...Texts.DeVinneBT_64_400, ...centred },
    subtitle: { ...Colors.black, ...Texts.Georgia_16_400, ...centred },
    rule: { ...Colors._pureBlack, width: 30, height: 3, marginVertical: 20 },
    description: {
      ...Colors.black,
      ...Texts.Georgia_14_400,
      ...centred,
      fontStyle: 'italic',
      lineHeight: 21,
      marginBottom: 25,
    },
  },
  method: {
    styles: { ...Shapes.topGreyBorder, marginHorizontal: side },
    link: {
      ...Shapes.bottomGreyBorder,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 50,
    },
    text: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
  },
  card: {
    styles: { margin: side },
    texts: isTablet
      ? ({ position: 'absolute', top: 30, left: 30 } as const)
      : ({ position: 'absolute', top: 30, left: 0, right: 0, alignItems: 'center' } as const),
    /** The sister app's picture has its free space at the bottom. */
    _textsAtBottom: isTablet ? {} : { top: undefined, bottom: 30 },
    title: { ...Texts.DeVinneBT_26_400 },
    header: { ...Texts.Lato_13_400, marginTop: 5 },
    description: {
      ...Colors.black,
      ...Texts.Lato_13_400,
      lineHeight: 20,
      marginTop: 15,
    },
    link: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14, gap: 4 },
    linkText: { ...Colors.black, ...Texts.Lato_12_900, letterSpacing: 1 },
  },
  text: {
    atelierText: {
      ...Colors.grey,
      ...Texts.Lato_13_400,
      ...centred,
      lineHeight: 19,
      width: isTablet ? 304 : undefined,
    },
    bitmapText: { ...Colors.white, ...Texts.Lato_14_900, ...centred },
  },
  footer: {
    styles: { ...Colors._grayf4, alignItems: 'center', padding: side, gap: 15 },
    /** Two of the pictures take nearly the whole width of a phone. */
    tiles: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: 4,
      marginHorizontal: 5 - side,
    },
    row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 15 },
    rowText: { ...Colors.black, ...Texts.Lato_11_400, flex: 1 },
    smallText: { ...Texts.Lato_10_400, width: undefined },
  },
  /** Lies over a workshop's picture, which has its own size. */
  bitmapImage: {
    styles: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 10,
    },
  },
  /** Our arrows point down; links point to the right. */
  arrow: { transform: [{ rotate: '270deg' }] },
} as const;

/**
 * Each call of getStyle hands out the same object, so callers must not change it.
 */
export const SellStyleFactory = {
  getStyle: () => base,

  /** The picture of a way of selling, and the width that its text has there. */
  getPictureStyle(windowWidth: number) {
    // A phone's picture is square and leaves the card's margin on both sides: a window of 375
    // gives 335 by 335. On tablets the factor equals the 0.6 weight of the section's right view. A
    // window of 1024 gives 0.6 * 974 = 584.4 by 176 and a header 262.2 wide, which with the texts'
    // left offset of 30 ends at the middle of the picture.
    const width = isTablet ? 0.6 * (windowWidth - 50) : windowWidth - 2 * side;
    return {
      image: { width, height: isTablet ? 176 : width },
      header: { width: isTablet ? width / 2 - 30 : undefined },
    };
  },
};
