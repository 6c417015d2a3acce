import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

const headerPadding = { left: 20, right: 15 };
const arrow = {
  width: 18,
  height: 18,
  marginLeft: 5,
  justifyContent: 'center',
  alignItems: 'center',
} as const;

const base = {
  touchable: {
    styles: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      paddingLeft: headerPadding.left,
      paddingRight: headerPadding.right,
    },
    _noBorder: { styles: { borderBottomWidth: 0 } },
  },
  header: {
    /** Some languages need a second line. */
    styles: { flexDirection: 'row', alignItems: 'center', minHeight: 50 },
    /** The caller's own height. */
    _sized: { styles: { minHeight: 0 } },
  },
  arrow: {
    styles: arrow,
    _faq: { styles: { width: 10, height: 10, marginTop: 4 } },
    _noMargin: { styles: { marginLeft: 0 } },
    /** The pictures are drawn for this size and would blur in a larger one. */
    image: { width: '100%', height: '100%', maxWidth: 10, maxHeight: 10 },
  },
  title: {
    styles: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
    _centred: { styles: { textAlign: 'center' } },
  },
  secondTitle: { styles: { ...Colors.black, ...Texts.Lato_14_900 } },
  desc: {
    styles: { ...Colors.black, ...Texts.Lato_14_400, textAlign: 'center', marginTop: 4 },
    _whenToggled: { styles: Texts.Lato_13_400 },
  },
  notes: { styles: { ...Colors.grey, ...Texts.Lato_13_400, textAlign: 'left' } },
  detail: {
    styles: Colors._lineGrey,
    _faq: { styles: Shapes.bottomGreyBorder },
  },
} as const;

/** How far the title is moved right to stand in the middle in spite of the arrow beside it. */
export function getTitleMargin(arrowWidth: number = arrow.width): number {
  return arrowWidth + arrow.marginLeft - (headerPadding.left - headerPadding.right) / 2;
}

export const ToggleBarStyleFactory = {
  getStyle: () => base,
};
