/*
 * Builds one constant table of styles when the module loads and hands that same object to each
 * caller. Code that needs a variation has to spread it into a new object, since a change would
 * reach all the others.
 */
import { Colors, Texts } from '../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
/**
 * Spread order matters: the heavier font's tokens win over those of `text`.
 */
const bold = { ...text, ...Texts.Lato_14_900 } as const;

const base = {
  text,
  bold,
  bank: {
    styles: { ...Colors._grayf5, borderRadius: 4, padding: 15, marginTop: 15, gap: 6 },
    row: { flexDirection: 'row' },
    title: { ...text, width: 100 },
    value: { ...bold, flex: 1, marginLeft: 8 },
  },
  transfer: {
    styles: { marginTop: 20 },
    fields: { marginTop: 20 },
    value: { marginTop: 15, gap: 4 },
    button: { height: 42 },
  },
  note: { marginTop: 20 },
  notice: {
    styles: { ...Colors._red15, borderRadius: 4, opacity: 0.95, padding: 15, gap: 6 },
    title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    icon: { width: 16, height: 16 },
  },
} as const;

export const PaymentRemarksStyleFactory = {
  getStyle: () => base,
};
