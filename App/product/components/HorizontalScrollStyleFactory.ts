/*
 * Works out the styles of a row of square buttons from the length of the first button's label. The
 * fixed styles sit in one shared object, and `getStyle` spreads them into a new object beside the
 * parts that depend on the label: the button's side, the slot width and the styles of the words. A
 * caller has to pass the same first label for the whole row, or the buttons won't match the slot.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * Counted on both sides of a button, so the gap in the row and the extra width in `slot` are both
 * 14. Change them only through this constant, or the slots drift away from the buttons.
 */
const BUTTON_MARGIN = 7;
const ROW_TOP = 15;

/** From the longest first label that a size of button takes to that size. */
const BUTTON_SIZES = [
  { upTo: 2, side: 40 },
  { upTo: 4, side: 42 },
  { upTo: 6, side: 50 },
  { upTo: 11, side: 58 },
];
const LARGEST_SIDE = 62;

const base = {
  container: {
    styles: { ...Colors._white, paddingHorizontal: 20, paddingVertical: 22 },
    _wishList: { paddingHorizontal: 0, paddingBottom: 0, paddingTop: 10, paddingRight: '10%' },
  },
  header: {
    styles: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    title: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
    /** A line of text in a place for the finger. */
    link: { padding: 12, margin: -12 },
    linkText: { ...Colors.grey, ...Texts.Lato_14_400, textDecorationLine: 'underline' },
  },
  row: {
    styles: { flexDirection: 'row', alignItems: 'center', marginTop: ROW_TOP },
    content: { flexGrow: 1, justifyContent: 'center' },
    buttons: { flexDirection: 'row', gap: 2 * BUTTON_MARGIN },
  },
  arrow: {
    styles: { width: 20, height: 30, justifyContent: 'center', alignItems: 'center' },
    _idle: { opacity: 0.15 },
    image: { width: 16, height: 16 },
  },
  error: {
    ...Colors.red,
    ...Texts.Lato_13_400,
    fontStyle: 'italic',
    textAlign: 'center',
    marginTop: 12,
  },
} as const;

export const HorizontalScrollStyleFactory = {
  /** The first label decides for all buttons: a product's sizes are of one kind. */
  getStyle(firstLabel = '') {
    // `find` stops at the first entry that fits, so the entries must stay in ascending order of
    // `upTo`. A label of 6 characters gets 50 and a slot of 64; one of 12 fits no entry and gets
    // 62; an empty label gets 40.
    const side = BUTTON_SIZES.find(({ upTo }) => firstLabel.length <= upTo)?.side ?? LARGEST_SIDE;
    // Recognised by the side alone, so no entry of the table may use the largest side too.
    const isLong = side === LARGEST_SIDE;
    const word = { ...Colors.black, textAlign: 'center', maxWidth: side } as const;
    return {
      ...base,
      /** From one button to the next. */
      slot: side + 2 * BUTTON_MARGIN,
      button: {
        styles: { width: side, height: side, justifyContent: 'center', alignItems: 'center' },
        _selected: { ...Colors._pureBlack, borderRadius: side / 2 },
        firstWord: { ...word, ...(isLong ? Texts.Lato_11_900 : Texts.Lato_12_900) },
        secondWord: { ...word, ...(isLong ? Texts.Lato_13_900 : Texts.Lato_14_900) },
        soldOutWord: {
          ...Colors.lightGrey,
          ...(isLong ? Texts.Lato_13_400 : Texts.Lato_14_400),
          textDecorationLine: 'line-through',
        },
        selectedWord: Colors.white,
      } as const,
    };
  },
};
