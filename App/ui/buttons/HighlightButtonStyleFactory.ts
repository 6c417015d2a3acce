/*
 * Holds the styles of a row of cells, with the variants of each part nested under it. The variants
 * of a cell set just fill and border and have to be laid over the cell's own styles, while those
 * of the text are complete and can stand alone, as ActionBar uses them.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const line = { borderColor: Colors.lineGrey.color } as const;
const text = { ...Texts.Lato_14_900, letterSpacing: 1 } as const;
/**
 * The cell sets `borderBottomWidth` itself, and a single side wins over `borderWidth`, so both
 * must be 0.
 */
const noBorder = { borderWidth: 0, borderBottomWidth: 0 } as const;

const base = {
  tabBar: {
    styles: { flexDirection: 'row', height: 48, borderTopWidth: 1, ...line },
    keyboardUp: { styles: { borderBottomWidth: 1, ...line } },
  },
  tabBarCell: {
    styles: {
      ...Colors._white,
      flex: 1,
      justifyContent: 'center',
      alignItems: 'center',
      borderBottomWidth: 1,
      ...line,
    },
    active: { styles: { ...Colors._pureBlack, ...noBorder } },
    goldActive: { styles: { ...Colors._gold, ...noBorder } },
    disabled: { styles: { ...Colors._grey, ...noBorder } },
  },
  tabBarWishCell: {
    styles: {
      width: 50,
      justifyContent: 'center',
      alignItems: 'center',
      borderRightWidth: 1,
      borderBottomWidth: 1,
      ...line,
    },
  },
  tabBarCellText: {
    styles: { ...Colors.black, ...text },
    active: { styles: { ...Colors.white, ...text } },
    disabled: { styles: { ...Colors.lightGrey, ...text } },
  },
} as const;

/** The bar of one or two actions under a screen's content and at the foot of message boxes. */
export const HighlightButtonStyleFactory = {
  getStyle: () => ({ ...base }),
};
