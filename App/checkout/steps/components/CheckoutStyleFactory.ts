/*
 * Builds one table of styles for the checkout's pages, sections and popups when the module loads.
 * The entries are composed from shared colour, font and border tokens, with a few local pieces
 * spread into several of them. Components read the table through getStyle while rendering and
 * often combine entries in arrays, where the later one wins.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

/**
 * The order of the spreads matters: lineHeight comes last, so 20 holds whatever the font token
 * brings.
 */
const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
/**
 * Begins as text and lets the heavier font override it, so a change to text carries over to
 * whatever the font token doesn't set.
 */
const bold = { ...text, ...Texts.Lato_14_900 } as const;
const note = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18 } as const;
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * Some numbers depend on each other. The tablet column takes 60% of the width and the card starts
 * at 60% plus 4: at a width of 1000 the column ends at 600 and the card runs from 604 to 988, so
 * both percentages must change together. The popup title's right padding of 44 keeps long titles
 * clear of the closing cross.
 */
const base = {
  page: Colors._bgGrey,
  text,
  bold,
  note,
  link: { ...text, ...Texts.Lato_14_900, ...Colors.gold },
  linkArea: { alignSelf: 'flex-start' },
  divider: { height: 12 },
  section: { ...Colors._white, marginTop: 12 },
  block: { paddingHorizontal: 20, paddingVertical: 15, gap: 10 },
  entry: { gap: 4 },
  field: { marginBottom: 0 },
  remarks: { height: 100 },
  spread: { ...row, justifyContent: 'space-between' },
  address: { alignSelf: 'stretch' },
  email: {
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
    field: { flex: 1, marginBottom: 0 },
    button: { width: 84, height: 45 },
    emptyButton: Colors._lightGrey,
  },
  boxes: { ...Colors._white, padding: 12, gap: 12 },
  boutique: {
    styles: { ...Colors._white, ...Shapes.allGreyBorder },
    lines: { paddingHorizontal: 12, paddingBottom: 20 },
    preOrders: Shapes.topGreyBorder,
    line: { marginTop: 12 },
    voucherLine: { marginTop: 20 },
    delivery: { padding: 12, paddingBottom: 15, gap: 15 },
  },
  totals: {
    detail: { ...Colors._white, paddingLeft: 20, paddingRight: 15, paddingTop: 15 },
    credits: { marginBottom: 15 },
    /** Where an arrow takes the room at the end of the line. */
    _folding: { detail: { paddingRight: 20 }, credits: { marginRight: 5 } },
  },
  chosenCard: { styles: { ...row, gap: 10 }, logo: { width: 35, height: 22 } },
  groups: { padding: 6, paddingTop: 9 },
  groupsMark: { marginHorizontal: 12, marginTop: 12 },
  allowedPayments: { ...Colors._grayf5, margin: 6, padding: 12 },
  buttons: { styles: { ...row, gap: 12, padding: 12 }, button: { flex: 1, height: 42 } },
  policies: { ...Colors._white, padding: 20, gap: 15 },
  continue: {
    bar: { ...Colors._white, ...Shapes.topBottomGreyBorder, padding: 10 },
    button: { height: 42 },
    inCard: { paddingLeft: 20, paddingRight: 15, paddingBottom: 20 },
  },
  tablet: {
    column: { width: '60%', paddingLeft: 12, paddingRight: 8, paddingBottom: 20 },
    boxes: { marginTop: 12, gap: 12 },
    card: {
      ...Colors._white,
      ...Shapes.allGreyBorder,
      position: 'absolute',
      top: 12,
      right: 12,
      left: '60%',
      marginLeft: 4,
      maxHeight: '96%',
    },
  },
  popup: {
    title: {
      styles: {
        ...Shapes.bottomGreyBorder,
        paddingLeft: 20,
        paddingRight: 44,
        paddingVertical: 15,
      },
      text: { ...bold, letterSpacing: 1 },
      cross: { top: 15 },
    },
    body: { flexGrow: 1, justifyContent: 'center', paddingVertical: 10 },
    text: { ...text, textAlign: 'center' },
    lead: { ...Colors.red, marginBottom: 10 },
    codes: { alignItems: 'center', gap: 30 },
    code: { alignItems: 'center', paddingHorizontal: 15 },
    description: { ...text, ...Texts.Lato_13_400, textAlign: 'center', marginTop: 3 },
    picture: { height: 122, marginTop: 10 },
  },
} as const;

export const CheckoutStyleFactory = {
  // Hands out the same object on each call, so a change made by one caller would show everywhere;
  // as const forbids that only to the compiler.
  getStyle: () => base,
};
