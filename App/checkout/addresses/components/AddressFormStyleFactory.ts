/*
 * Keeps the styles of an address form and of the warning about an old saved address in one
 * constant table. Each `getStyle` call returns that same object, so its users share it and must
 * layer their own styles over it instead of changing it.
 */
import { Colors, Texts } from '../../../core/common/styleTokens';

/**
 * Spread this first where a colour must differ: `warning.text` adds black after it, and the later
 * key replaces the grey.
 */
const note = { ...Texts.Lato_13_400, ...Colors.grey, lineHeight: 18 } as const;

const base = {
  page: Colors._white,
  content: {
    styles: { padding: 20, paddingBottom: 30 },
    _tablet: { alignSelf: 'center', width: '60%' },
  },
  advice: { ...note, marginBottom: 20 },
  title: {
    styles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, marginBottom: 7 },
    text: { ...Texts.Lato_14_900, ...Colors.black },
    note: { ...Texts.Lato_14_900, ...Colors.grey },
  },
  addressLine: { marginBottom: 10 },
  poBoxNote: { ...note, marginTop: -10, marginBottom: 20 },
  sideBySide: { styles: { flexDirection: 'row', columnGap: 10 }, half: { flex: 1 } },
  choice: { styles: { marginBottom: 20 }, message: { marginTop: 9 } },
  failure: { marginBottom: 12 },
  saveButton: { height: 44 },
  warning: {
    styles: {
      flexDirection: 'row',
      alignItems: 'center',
      padding: 20,
      backgroundColor: 'rgba(255, 0, 0, 0.1)',
    },
    icon: { width: 40, height: 40, marginRight: 15 },
    texts: { flex: 1 },
    title: { ...Texts.Lato_13_900, ...Colors.black, letterSpacing: 0.5 },
    text: { ...note, ...Colors.black, marginTop: 3 },
  },
} as const;

export const AddressFormStyleFactory = {
  getStyle: () => base,
};
