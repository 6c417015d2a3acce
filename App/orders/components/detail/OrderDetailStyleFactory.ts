/*
 * Holds the styles shared by the parts of the order detail page. The table is built once, when the
 * module loads, from a few base styles that are spread into larger ones, and every call hands out
 * that same object. Sizes that depend on the tablet check are therefore settled at load time.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

/**
 * In these spreads the later entry wins, so bold and note start from this style and replace only
 * what their own colour or font sets.
 */
const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };
const bold = { ...text, ...Texts.Lato_14_900 };
const note = { ...text, ...Colors.grey, ...Texts.Lato_13_400 };
/**
 * Without 'as const' the values would widen to plain strings, which React Native's style types
 * don't accept for flexDirection and alignItems.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;
const spread = { ...row, justifyContent: 'space-between', gap: 10 } as const;
const block = { ...Colors._white, ...Shapes.bottomGreyBorder, ...Shapes.linePadding };

const base = {
  page: Colors._bgGrey,
  text,
  bold,
  note,
  block,
  header: {
    styles: { ...block, ...spread, marginBottom: 12 },
    titles: { gap: 4 },
    number: { ...Colors.black, ...Texts.Lato_18_900 },
  },
  fact: {
    styles: { ...block, flexDirection: 'row', gap: 10 },
    label: { ...text, ...Colors.grey, width: GridLayout.isTablet ? 180 : 125 },
    value: { flex: 1, flexDirection: 'row' },
  },
  instalment: {
    styles: { ...block, ...spread },
    texts: { flexShrink: 1 },
    box: { ...row, justifyContent: 'center', width: 110, height: 36, gap: 6 },
    _idle: Colors._bgGrey,
    state: { ...Colors.grey, ...Texts.Lato_12_900, letterSpacing: 1 },
    _paid: Colors.black,
    tick: { width: 14, height: 14 },
  },
  boutique: {
    styles: { marginBottom: GridLayout.isTablet ? 0 : 12 },
    header: { ...block, gap: 8 },
    titleRow: spread,
    name: { ...bold, letterSpacing: 1, flexShrink: 1 },
    message: { paddingHorizontal: 14 },
  },
  shipment: {
    header: { ...block, ...Colors._grey2, gap: 10 },
    caption: spread,
    buttons: { flexDirection: 'row', gap: 10 },
    button: GridLayout.isTablet ? { width: 200 } : { flex: 1 },
    item: { ...block, gap: 12 },
  },
  disabledButton: { ...Colors._lineGrey, borderColor: Colors.lineGrey.color },
  disabledText: Colors.grey,
  total: {
    summary: { ...Colors._white, paddingHorizontal: 20, paddingTop: 15, paddingBottom: 5 },
    credits: { marginBottom: 15, marginRight: 5 },
  },
} as const;

/**
 * Callers share one object, so a change made to it would show up in every component that uses it.
 */
export const OrderDetailStyleFactory = {
  getStyle: () => base,
};
