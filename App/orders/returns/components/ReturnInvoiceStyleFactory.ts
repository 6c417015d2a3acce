/*
 * Holds the fixed styles of the return invoice, with page, letterhead, sections and tables grouped
 * by part. They are built once on loading, and getStyle hands out that same object each time, so
 * callers must not change it.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 18 };
/**
 * The spread order counts: the heavier font replaces the one from text, while colour and line
 * height are kept.
 */
const bold = { ...text, ...Texts.Lato_13_900 };

/**
 * In the table, lastCell has to be applied after cell, whose bottom padding of 8 it replaces with
 * 8 + 22 = 30.
 */
const base = {
  page: { marginHorizontal: 20 },
  letterhead: {
    styles: { alignItems: 'center', marginVertical: 30, gap: 4 },
    logo: { width: 137, height: 30, marginBottom: 12 },
    text: { ...Colors.black, ...Texts.Georgia_13_400, textAlign: 'center' },
  },
  section: {
    styles: { marginBottom: 30 },
    title: { ...Colors.black, ...Texts.Lato_16_900, letterSpacing: 1 },
  },
  table: {
    styles: { ...Shapes.allGreyBorder, marginTop: 10 },
    row: { flexDirection: 'row' },
    cell: { paddingHorizontal: 10, paddingVertical: 8 },
    rightCell: { flex: 1, borderLeftWidth: 1, borderColor: Colors.lineGrey.color },
    lastCell: { paddingBottom: 8 + 22 },
    header: { ...Colors._grayf5, ...Shapes.bottomGreyBorder },
    footer: Shapes.topGreyBorder,
    text,
    bold,
    total: { ...bold, textAlign: 'right' },
  },
} as const;

export const ReturnInvoiceStyleFactory = {
  getStyle: () => base,
};
