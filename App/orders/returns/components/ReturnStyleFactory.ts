/*
 * Builds the style table that the return steps share, once, when the module loads. Small text and
 * row styles come first and are spread into the larger groups, where a later entry wins over an
 * earlier one.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletNormalShrinkScale } from '../../../ui/layout/tabletScales';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };
/**
 * The second spread must follow `text`, so that the heavier font replaces the regular one while
 * the colour stays.
 */
const bold = { ...text, ...Texts.Lato_14_900 };
const note = { ...text, ...Colors.grey };
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * The tablet branch is settled here as well: a scale of 0.8 gives a centred column of width "80%".
 * A scale that changed later wouldn't reach these styles.
 */
const base = {
  page: Colors._bgGrey,
  column: GridLayout.isTablet
    ? ({
        width: `${getTabletNormalShrinkScale() * 100}%`,
        alignSelf: 'center',
        paddingTop: 60,
        paddingBottom: 50,
      } as const)
    : { paddingBottom: 20 },
  text,
  bold,
  note,
  panel: { ...Colors._white, ...Shapes.bottomGreyBorder, padding: 20, gap: 8 },
  cards: { ...Colors._white, ...Shapes.bottomGreyBorder, padding: 14 },
  buttons: { styles: { flexDirection: 'row' }, button: { flex: 1, height: 49 } },
  caption: { row, title: { ...bold, flex: 1, letterSpacing: 1 } },
  item: {
    styles: { ...row, gap: 15 },
    form: { gap: 7, marginTop: 10 },
    remarksTitle: { ...row, justifyContent: 'space-between', marginTop: 9 },
    optional: { ...text, ...Colors.lightGrey },
    remarks: { height: 100 },
    remarksBlock: { marginBottom: 0 },
  },
  refund: {
    header: { ...row, ...Shapes.bottomGreyBorder, padding: 15, gap: 12 },
    icon: { width: 25, height: 25 },
    title: { ...bold, flexShrink: 1 },
    body: { padding: 15, gap: 6 },
    line: { ...row, flexWrap: 'wrap', gap: 5 },
    credits: { width: 16, height: 16 },
  },
  policy: {
    styles: { padding: 20, gap: 8 },
    condition: { flexDirection: 'row', gap: 8 },
    tick: { width: 12, height: 12, marginTop: 4 },
    text: { ...note, flexShrink: 1 },
    agreement: { ...row, gap: 10, marginTop: 10 },
    link: { textDecorationLine: 'underline' },
  },
} as const;

/** Of the three steps of a return. */
export const ReturnStyleFactory = {
  // Hands out the same object on each call, so references stay stable between renders, and nobody
  // may alter what they get.
  getStyle: () => base,
};
