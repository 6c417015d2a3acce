/*
 * Holds the styles that the size chart's tables, measuring guide and bag drawings share. The grid
 * is the delicate part: its fixed names and its scrolling values are laid out in separate
 * containers, and line up only because both build on the same `cell`.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * A fixed height rather than one that follows the text, since neither side of the grid can see how
 * high the other's rows grow.
 */
const ROW_HEIGHT = 56;
const COLUMN_WIDTH = 80;

/**
 * Lines are drawn only below and to the right, so that neighbouring cells don't double them.
 */
const cell = {
  height: ROW_HEIGHT,
  justifyContent: 'center',
  borderBottomWidth: 1,
  borderRightWidth: 1,
  borderColor: Colors.lineGrey.color,
} as const;
const text = { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 19 };
const bold = { ...text, ...Texts.Lato_13_900 };

const base = {
  fill: { ...Colors._white, flex: 1 },
  page: { paddingBottom: 30 },
  titleBar: { ...Colors._pureBlack, height: 56, justifyContent: 'center', paddingHorizontal: 12 },
  title: { ...bold, ...Colors.white, letterSpacing: 1 },
  note: { ...text, paddingHorizontal: 12, paddingVertical: 16 },
  headerBar: { backgroundColor: '#d5d4d5', height: 45, justifyContent: 'center' },
  header: { ...Colors.black, ...Texts.Lato_14_900, textAlign: 'center' },
  grid: {
    row: { flexDirection: 'row' },
    nameCell: { ...cell, ...Colors._grayf5, width: 110, paddingHorizontal: 12 },
    /** Columns widen together where the window has more room than they need. */
    scrolled: { flexGrow: 1, flexDirection: 'column' },
    // Width and growth both follow the span. With headings of spans 2 and 1 in a room of 360, the
    // bases 160 and 80 share the spare 120 as 80 and 40, giving 240 and 120; the three value cells
    // below become 120 each, so the edges still meet.
    getCell: (span: number) =>
      ({ ...cell, width: span * COLUMN_WIDTH, flexGrow: span, alignItems: 'center' }) as const,
    groupCell: Colors._grayf5,
    text,
    bold,
  },
  guide: {
    styles: {
      paddingHorizontal: 20,
      paddingVertical: 30,
      gap: 8,
      width: '100%',
      maxWidth: 600,
      alignSelf: 'center',
    },
    title: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1, marginBottom: 4 },
    line: { flexDirection: 'row', gap: 10 },
    bullet: { ...Colors._pureBlack, width: 5, height: 5, borderRadius: 3, marginTop: 7 },
    picture: { alignSelf: 'center', marginVertical: 12 },
    point: { flexDirection: 'row', gap: 12, marginTop: 6 },
    numeral: { width: 20, height: 20 },
    words: { flex: 1 },
    bold,
    text,
    description: { ...text, ...Colors.grey },
  },
  bags: {
    styles: { ...Colors._bgGrey, gap: 12 },
    section: Colors._white,
    title: {
      ...Colors.black,
      ...Texts.Lato_16_900,
      textAlign: 'center',
      marginTop: 27,
      marginBottom: 10,
    },
  },
} as const;

export const SizeChartScreenStyleFactory = {
  getStyle: () => base,
};
