/*
 * Holds the styles of the sell-back contact cell in one constant object, which `getStyle` hands
 * out at each call, so callers combine its entries and must not change them. The choices between
 * tablet and phone are made once, as the module loads.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

const { isTablet } = GridLayout;

/**
 * Not all entries are styles: `extraHeight` is a plain number that the cell adds to its width to
 * get its height. `as const` keeps values such as 'center' as literal types, which the style props
 * demand.
 */
const base = {
  styles: {
    ...Colors._white,
    marginBottom: 12,
    paddingHorizontal: isTablet ? 45 : 20,
    justifyContent: 'center',
    alignItems: 'center',
  },
  /** Under the products' pictures stand their names. */
  extraHeight: 93,
  belowRow: { marginTop: 10 },
  blank: { ...Colors._white, marginTop: 10, marginBottom: 12 },
  heading: {
    ...(isTablet ? Texts.Georgia_16_400 : Texts.Georgia_14_400),
    ...Colors.black,
    lineHeight: isTablet ? 25 : 20,
    textAlign: 'center',
  },
  rule: { ...Colors._pureBlack, width: 67, height: 2, marginVertical: 20 },
  text: {
    ...(isTablet ? Texts.Lato_14_400 : Texts.Lato_12_400),
    ...Colors.black,
    textAlign: 'center',
  },
  contact: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  contactName: {
    ...Texts.Lato_14_900,
    ...Colors.black,
    marginLeft: 3,
    textDecorationLine: 'underline',
  },
  weChat: { alignItems: 'center' },
  weChatTitle: { ...Texts.Lato_12_900, ...Colors.black, marginLeft: 3 },
  weChatId: { ...Texts.Lato_12_400, ...Colors.black, marginLeft: 8, marginTop: 2 },
} as const;

export const SellbackContactCellStyleFactory = {
  getStyle: () => base,
};
