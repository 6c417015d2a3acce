/*
 * Holds the fixed styles of the titled form field, nested by the part they belong to.
 */
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

/** The hint's icon is small; the finger needs this much around it. */
const TOUCH_MARGIN = 14;

/**
 * The hint's padding makes 16 + 2 * 14 = 44 to touch, and the negative margins take it back from
 * the layout: 5 stays free at the left and 6 below. Likewise the accessory's 44 less 2 * 12 adds
 * only 20 to the row.
 */
const base = {
  styles: { flexDirection: 'column', marginBottom: 20 },
  title: {
    styles: { flexDirection: 'row', alignItems: 'center' },
    text: { ...Colors.black, ...Texts.Lato_14_900, marginBottom: 7 },
  },
  hintButton: {
    styles: {
      flexDirection: 'row',
      padding: TOUCH_MARGIN,
      margin: -TOUCH_MARGIN,
      marginLeft: 5 - TOUCH_MARGIN,
      marginBottom: 6 - TOUCH_MARGIN,
    },
    image: { width: 16, height: 16 },
  },
  frame: {
    styles: { ...Borders.solid, borderColor: Colors.lightGrey.color },
    _error: { ...Borders.solid, borderColor: Colors.red.color },
  },
  readOnlyBox: {
    styles: {
      ...Colors._gray95,
      ...Borders.solid,
      borderColor: Colors.lightGrey.color,
      flexDirection: 'row',
      alignItems: 'center',
      paddingTop: 13,
      paddingBottom: 12,
      paddingHorizontal: 15,
    },
    text: { ...Colors.grey, ...Texts.Lato_14_400, flexGrow: 1, flexShrink: 1, minWidth: 0 },
    /** A row 20 high in a place for the finger. */
    accessory: { height: 44, marginVertical: -12 },
  },
  errorMessage: { styles: { marginTop: 9 } },
} as const;

/**
 * The copy is shallow: the nested styles are shared by all callers and must not be changed.
 */
export const CvnTextFieldStyleFactory = {
  getStyle: () => ({ ...base }),
};
