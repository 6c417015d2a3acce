/*
 * Holds the text, row and box styles that the sell components draw with, built from the shared
 * tokens. One object is made at load and returned by every getStyle call, so it must not be
 * changed by those who use it.
 */
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

/** The colour of selling through the catalogue. */
export const CATALOGUE_BLUE = '#70abd7';

const normal = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
const bold = { ...Colors.black, ...Texts.Lato_14_900, lineHeight: 20 } as const;
const small = { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 18 } as const;
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * In these spreads the later entry wins: note takes small and then replaces its black with grey,
 * which the reverse order would undo. The picture size is also what ProductPicture requests its
 * image for.
 */
const base = {
  fill: { flex: 1 },
  row,
  greyPage: Colors._bgGrey,
  text: {
    normal,
    bold,
    small,
    heading: { ...bold, letterSpacing: 1 },
    note: { ...small, ...Colors.grey },
    designer: { ...Colors.black, ...Texts.Lato_12_900, letterSpacing: 0.5 },
    large: { ...Colors.black, ...Texts.Lato_24_900 },
    grey: Colors.grey,
    centred: { textAlign: 'center' },
  },
  credits: { ...row, gap: 4 },
  summary: {
    styles: { padding: 16, gap: 14 },
    product: { flexDirection: 'row', gap: 16 },
    picture: { width: 60, height: 90 },
    texts: { flex: 1, justifyContent: 'center', gap: 4 },
    value: { ...row, flexWrap: 'wrap', gap: 6 },
    facts: { ...Shapes.topGreyBorder, paddingTop: 14, gap: 10 },
    caption: { flex: 45 },
    fact: { ...row, flex: 55, gap: 6 },
  },
  importantNote: {
    styles: { ...Colors._red5, borderRadius: 5, padding: 16, gap: 6 },
    heading: { ...row, gap: 6 },
  },
} as const;

/** What all sell screens share. */
export const SellStyleFactory = {
  getStyle: () => base,
};
