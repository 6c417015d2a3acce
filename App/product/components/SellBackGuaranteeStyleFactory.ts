/*
 * Holds the styles of the guarantee panel and its coupon cards in one constant object. `getStyle`
 * returns this same object on each call, so a component that needs a variation has to combine
 * styles rather than change an entry. Shared pieces are spread in first, and the keys written
 * after them win.
 */
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

/**
 * `as const` keeps the literal types; widened to `string`, values such as 'row' would no longer
 * fit React Native's style types.
 */
const row = { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' } as const;
const band = { ...Colors._grayf5, paddingLeft: 20, paddingRight: 20 };
/**
 * Has to come first wherever it is spread: `saving` puts green and a heavier type over it, `note`
 * puts grey over it.
 */
const sentence = { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 19 };

/**
 * Some numbers belong together. The -15 margin of `details` matches the header band's padding of
 * 15 and draws the two parts together. `content` is moved by 10, the width of the arrow. The
 * coupon's tick is 20 wide and stands 10 beyond the right edge, so half of it lies outside.
 */
const base = {
  section: { paddingTop: 20 },
  header: {
    band: { ...band, paddingVertical: 15 },
    styles: { alignItems: 'flex-start', minHeight: 0 },
    arrow: { width: 10, height: 10, marginTop: 4, marginLeft: 0 },
    /** Makes up for the arrow, so that the texts stand in the middle of the band. */
    content: { marginLeft: 10 },
  },
  details: { ...band, marginTop: -15, paddingBottom: 15 },
  row: { ...row, flexWrap: 'wrap' },
  paragraph: { marginTop: 8 },
  title: { ...Colors.black, ...Texts.Lato_14_900 },
  dollar: { width: 16, height: 16, marginLeft: 6, marginRight: 3 },
  amount: { ...Colors.green, ...Texts.Lato_14_900 },
  sentence: { ...sentence, textAlign: 'center' },
  bold: Texts.Lato_13_900,
  italic: { fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
  drop: Colors.red,
  plus: { width: 8, height: 8, marginLeft: 1, marginBottom: 6 },
  coupon: {
    spacing: { marginTop: 20 },
    card: {
      ...Colors._white,
      borderRadius: 5,
      borderWidth: 2,
      borderColor: Colors.lineGrey.color,
      overflow: 'hidden',
    },
    _selected: { borderColor: Colors.gold.color },
    header: {
      ...row,
      ...Colors._grey2,
      justifyContent: 'space-between',
      paddingVertical: 10,
      paddingLeft: 15,
      paddingRight: 20,
    },
    period: { ...Colors.black, ...Texts.Lato_14_400 },
    cost: { ...Colors.black, ...Texts.Lato_14_900 },
    benefit: { ...Shapes.topGreyBorder, paddingVertical: 10, paddingHorizontal: 15 },
    benefitRow: { ...row, justifyContent: 'flex-start', flexWrap: 'wrap' },
    saving: { ...sentence, ...Colors.green, ...Texts.Lato_13_900 },
    note: { ...sentence, ...Colors.grey },
    dollar: { width: 12, height: 12 },
    tick: { position: 'absolute', top: 10, right: -10, width: 20, height: 20 },
  },
} as const;

export const SellBackGuaranteeStyleFactory = {
  getStyle: () => base,
};
