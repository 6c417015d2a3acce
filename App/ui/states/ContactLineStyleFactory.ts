import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

const { isTablet } = GridLayout;

const base = {
  text: { styles: { width: isTablet ? 310 : 305 } },
  row: {
    styles: {
      flexDirection: 'row',
      justifyContent: 'center',
      alignItems: 'center',
      minWidth: 44,
      minHeight: 44,
    },
  },
  label: {
    styles: {
      ...Colors.black,
      ...Texts.Lato_14_900,
      textDecorationLine: 'underline',
      marginLeft: 3,
    },
    /** Its mark hangs lower in its picture than the others. */
    _whatsApp: { styles: { marginTop: 3 } },
  },
  wechat: {
    styles: { alignItems: 'center', marginTop: 3 },
    row: { styles: { flexDirection: 'row', alignItems: 'center' } },
    label: {
      styles: {
        ...Colors.black,
        ...(isTablet ? Texts.Lato_14_900 : Texts.Lato_12_900),
        marginLeft: 2,
      },
    },
    id: {
      styles: {
        ...Colors.black,
        ...(isTablet ? Texts.Lato_14_400 : Texts.Lato_12_400),
        left: 8,
        marginTop: isTablet ? -6 : -2,
      },
    },
  },
} as const;

/** The ways to reach the customer care below the texts of an empty page. */
export const ContactLineStyleFactory = {
  getStyle: () => base,
};
