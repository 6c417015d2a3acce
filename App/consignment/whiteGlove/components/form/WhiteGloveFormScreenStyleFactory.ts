/*
 * Holds the form's styles in one constant table, built when the module loads. `getStyle` returns
 * the same object at each call, so it must not be changed in place.
 */
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const note = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18 } as const;
const title = { ...Colors.black, ...Texts.Lato_14_900 } as const;

/**
 * `heading` spreads `title`, so a change to the title's colour or font reaches the box headings
 * too.
 */
const base = {
  page: Colors._bgGrey,
  content: { width: '100%', maxWidth: 716, alignSelf: 'center', paddingVertical: 12, gap: 12 },
  box: { ...Colors._white, ...Shapes.topBottomGreyBorder, padding: 20, gap: 18 },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 7 },
  title,
  heading: { ...title, letterSpacing: 1, marginBottom: 6 },
  note,
  field: { marginBottom: 0 },
  description: { height: 86 },
  /** The cards keep room around themselves for their tick. */
  cards: { margin: -6 },
} as const;

export const WhiteGloveFormScreenStyleFactory = {
  getStyle: () => base,
};
