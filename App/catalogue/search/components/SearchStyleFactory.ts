/*
 * Holds the styles of the search screen and its cards in one constant object, which getStyle hands
 * out unchanged.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const text = { ...Texts.Lato_14_400, ...Colors.black } as const;

/**
 * Built once when the module loads, so the invitation's width, 310 on a tablet and 270 elsewhere,
 * is fixed from then on. The const assertion keeps values such as 'center' as literals, which the
 * style types ask for.
 */
const base = {
  page: { ...Colors._bgGrey, flex: 1 },
  failure: { paddingVertical: 12, paddingHorizontal: 20 },
  card: {
    styles: { ...Colors._white, ...Shapes.bottomGreyBorder, marginBottom: 12, paddingBottom: 10 },
    title: {
      ...Texts.Lato_14_900,
      ...Colors.black,
      letterSpacing: 1,
      margin: 20,
      marginBottom: 10,
    },
    row: { height: 40, justifyContent: 'center', paddingHorizontal: 20 },
    text,
    match: Texts.Lato_14_900,
  },
  invitation: {
    styles: { ...Colors._white, flex: 1, alignItems: 'center', justifyContent: 'center' },
    image: { width: 50, height: 50 },
    text: {
      ...text,
      width: GridLayout.isTablet ? 310 : 270,
      marginTop: 20,
      lineHeight: 20,
      textAlign: 'center',
    },
  },
} as const;

export const SearchStyleFactory = {
  getStyle: () => base,
};
