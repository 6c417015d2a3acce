import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  /** Fills what is left of a row, and in a column is as high as its lines. */
  styles: { flexGrow: 1, flexShrink: 1 },
  firstLine: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  text: { ...Texts.Lato_14_400, ...Colors.black, lineHeight: 20 },
  warning: { ...Texts.Georgia_13_400, ...Colors.red, fontStyle: 'italic', lineHeight: 20 },
  updateLink: {
    styles: { flexDirection: 'row', alignItems: 'center' },
    icon: { width: 16, height: 16 },
    text: { ...Texts.Lato_13_900, ...Colors.red, marginLeft: 5 },
  },
} as const;

export const AddressViewStyleFactory = {
  getStyle: () => base,
};
