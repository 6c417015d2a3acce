/*
 * Holds the styles of the card entry form in one constant object, which getStyle returns on every
 * call, so callers must not alter it. Expiry and security code share their row four to six.
 */
import { Colors, Texts } from '../../../../core/common/styleTokens';

const base = {
  styles: { padding: 20, paddingTop: 10 },
  logo: { width: 35, height: 22 },
  row: { flexDirection: 'row', gap: 10 },
  expiry: { flex: 4 },
  code: { flex: 6 },
  save: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 10 },
  text: { ...Colors.black, ...Texts.Lato_14_400, flexShrink: 1 },
  note: { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18 },
} as const;

export const CreditCardFormStyleFactory = {
  getStyle: () => base,
};
