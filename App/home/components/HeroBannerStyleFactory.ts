/*
 * A fixed style table for a hero banner, holding two arrangements of the same title, description
 * and buttons: laid over the picture, or in a bordered block beneath it. The picture, second
 * button and preview label have entries of their own outside both arrangements. The table is built
 * once when the module loads and shared by its callers, so none of them may change it.
 */
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

/**
 * Sets no width, so a line appears only where a style adds one, as the block does for its top
 * edge.
 */
const greyLine = { borderStyle: 'solid', borderColor: Colors.lineGrey.color } as const;

const base = {
  image: { styles: Colors._bgGrey },
  /** Tablets: the texts lie over the picture. */
  overlay: {
    styles: { position: 'absolute', top: 40, right: 40, bottom: 40, left: 40 },
    title: { ...Texts.Lato_22_900, textAlign: 'center' },
    description: { ...Texts.Lato_14_400, marginTop: 5 },
    buttons: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      alignItems: 'center',
      marginTop: 20,
    },
  },
  /** Phones: the texts stand on white under the picture. */
  block: {
    styles: {
      ...Colors._white,
      ...greyLine,
      flex: 1,
      justifyContent: 'center',
      alignItems: 'center',
      paddingHorizontal: 20,
      paddingBottom: 20,
      borderTopWidth: Borders.solid.borderWidth,
    },
    divider: { borderBottomWidth: Borders.solid.borderWidth },
    title: { ...Texts.Georgia_18_400, textAlign: 'center' },
    description: { ...Texts.Lato_14_400, textAlign: 'center', marginTop: 3 },
    buttons: { flexDirection: 'row', marginTop: 10 },
  },
  secondButton: { styles: { marginLeft: 10 } },
  preview: {
    styles: {
      ...Colors._bgGrey,
      position: 'absolute',
      top: 15,
      right: 0,
      width: 100,
      height: 33,
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { ...Colors.pureBlack, ...Texts.Lato_14_900 },
  },
} as const;

export const HeroBannerStyleFactory = {
  getStyle: () => base,
};
