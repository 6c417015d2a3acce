/*
 * Holds the styles of the tracking page and its two layouts in one object, built when the module
 * loads, so the page colour for tablet or phone is settled then. `day` serves the list, `table`
 * the table, and both build on `text`.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };

/**
 * `table.columns` goes by position and belongs to the four COLUMNS of the table. The widths add up
 * to 96%, and `justifyContent` centres them in the row.
 */
const base = {
  page: GridLayout.isTablet ? Colors._white : Colors._bgGrey,
  text,
  bold: { ...text, ...Texts.Lato_14_900 },
  day: {
    styles: { marginBottom: 12 },
    title: { flex: 1 },
    noSecondTitle: { flex: 0 },
    row: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      flexDirection: 'row',
      paddingVertical: 15,
    },
    time: { ...text, width: '27%', textAlign: 'center' },
    event: { flex: 1, paddingRight: 20 },
    place: { ...text, ...Colors.grey, ...Texts.Lato_12_400 },
  },
  table: {
    styles: { ...Shapes.allGreyBorder, margin: 30 },
    header: { ...Colors._grayf5, borderTopWidth: 0 },
    row: {
      ...Shapes.topGreyBorder,
      flexDirection: 'row',
      justifyContent: 'center',
      paddingVertical: 15,
    },
    heading: { ...text, ...Texts.Lato_12_900, letterSpacing: 1 },
    columns: [{ width: '30%' }, { width: '16%' }, { width: '16%' }, { width: '34%' }],
  },
} as const;

export const TrackOrderStyleFactory = {
  getStyle: () => base,
};
