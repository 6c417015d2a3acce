/*
 * Holds the styles of the selling cards, built from shared colour, shape and text tokens. A few
 * base text styles are extended step by step and then placed in one table, grouped by kind of
 * card. Components fetch the table through getStyle and pick their group, as the brand and step
 * cards do.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const centred = { ...Colors.black, textAlign: 'center' } as const;
/**
 * The maximum width keeps long text within its card, since the cards centre their children instead
 * of stretching them.
 */
const small = { ...centred, ...Texts.Lato_12_400, lineHeight: 17, maxWidth: '100%' } as const;
/**
 * In these spreads the later entry wins, so the heavier font must follow the style that it
 * extends.
 */
const smallBold = { ...small, ...Texts.Lato_12_900 } as const;
/**
 * Red has to come after smallBold to replace the black inherited from centred. Both the brand and
 * the sold cards use this style, so a change reaches the two.
 */
const price = { ...smallBold, ...Colors.red } as const;

/**
 * Built once when the module loads, so isTablet is read at that moment and not per render.
 * White-glove steps get flex 1 on tablets to share a row evenly; on phones the spread of false
 * adds nothing. The brand card and its picture are both 175 wide and should change together. The
 * commission box is positioned absolutely, 24 above the bottom, so it overlays its parent and
 * takes no space in the layout.
 */
const base = {
  step: {
    styles: {
      ...Colors._white2,
      ...Shapes.topBottomGreyBorder,
      alignItems: 'center',
      padding: 20,
      gap: 8,
    },
    _whiteGlove: {
      ...Colors._grayf5,
      alignItems: 'center',
      padding: 20,
      gap: 6,
      ...(GridLayout.isTablet && { flex: 1 }),
    },
    title: { ...centred, ...Texts.Lato_16_900 },
    whiteGloveTitle: { ...centred, ...Texts.Lato_14_900 },
    description: { ...centred, ...Texts.Lato_14_400, lineHeight: 20 },
    example: {
      ...Colors._white,
      alignSelf: 'stretch',
      alignItems: 'center',
      marginTop: 8,
      padding: 12,
      gap: 8,
    },
    examplePicture: { maxWidth: '100%' },
    note: { ...small, ...Colors.grey },
  },
  brand: {
    styles: { width: 175, alignItems: 'center', gap: 2 },
    picture: { width: 175, height: 175 },
    name: { ...smallBold, marginTop: 6 },
    product: small,
    offer: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    tag: { ...Shapes.rectangleLabel, ...Colors._grey, ...Colors.white, ...Texts.Lato_10_900 },
    upTo: { ...small, ...Colors.grey },
    formerPrice: { ...small, ...Colors.grey, textDecorationLine: 'line-through' },
    price,
  },
  commission: {
    styles: Colors._white,
    box: {
      position: 'absolute',
      bottom: 24,
      padding: 12,
      gap: 2,
      borderRadius: 6,
      backgroundColor: 'rgba(238, 238, 238, 0.88)',
    },
    price: { ...centred, ...Texts.Lato_13_400, lineHeight: 18 },
    share: { ...centred, ...Texts.Lato_13_900, lineHeight: 18 },
  },
  sold: {
    styles: { alignItems: 'center', paddingHorizontal: 12, gap: 2 },
    designer: { ...smallBold, marginTop: 6 },
    title: { ...small, fontStyle: 'italic' },
    price,
  },
} as const;

/** The cards of the pages that explain selling. */
export const SellCardStyleFactory = {
  // Hands out the same object on each call, so a change made to it by one caller would show up in
  // the others.
  getStyle: () => base,
};
