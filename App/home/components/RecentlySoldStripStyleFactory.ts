import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

const HEADING_HEIGHT = 48;

const base = {
  styles: { ...Colors._white, marginHorizontal: 12, paddingBottom: 30 },
  /** The heading interrupts the upper edge of the box around the products. */
  heading: {
    styles: {
      ...Colors._white,
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      height: HEADING_HEIGHT,
      paddingHorizontal: 12,
      zIndex: 1,
    },
    first: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
    second: { ...Colors.red3, ...Texts.Quentin_36_400, marginLeft: 6 },
  },
  /** On the tablet's sell page the link to all of them stands beside the heading. */
  headingRow: {
    styles: { flexDirection: 'row', alignItems: 'center' },
    line: { ...Colors._lineGrey, flex: 1, height: 1, marginHorizontal: 12 },
  },
  box: {
    styles: { overflow: 'hidden' },
    _framed: { ...Shapes.allGreyBorder, marginTop: -HEADING_HEIGHT / 2, paddingTop: 34 },
  },
  all: {
    styles: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      height: 44,
      marginTop: 6,
      gap: 4,
    },
    text: { ...Colors.black, ...Texts.Lato_12_900, letterSpacing: 1 },
    arrow: { transform: [{ rotate: '270deg' }] },
  },
} as const;

export const RecentlySoldStripStyleFactory = {
  getStyle: () => base,
};
