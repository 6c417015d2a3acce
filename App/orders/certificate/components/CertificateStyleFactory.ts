/*
 * Holds the styles shared by the certificate screen, its body and the ownership history. They are
 * built once when the module loads, including the choice between tablet and phone.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { resizeProductDetailImage } from '../../../core/utils/images';

/**
 * In these spreads the later entry wins, so a variant lists its base first and its own changes
 * after it.
 */
const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };
const small = { ...text, ...Texts.Lato_12_400, lineHeight: 16 };
/**
 * The assertion keeps 'row' a literal type; as a plain string it would not fit the flexDirection
 * of a style.
 */
const row = {
  ...Colors._white,
  ...Shapes.bottomGreyBorder,
  ...Shapes.linePadding,
  flexDirection: 'row',
  gap: 15,
} as const;
/**
 * As high as the 16-point line height of the history's texts, so that icon and first line sit
 * level.
 */
const icon = { width: 16, height: 16 };

const base = {
  page: Colors._bgGrey,
  /** The tablets' swiper is far higher than its picture, which stands in its middle. */
  picture: GridLayout.isTablet
    ? ({
        ...Colors._white,
        height: resizeProductDetailImage('').style.height + 40,
        justifyContent: 'center',
        overflow: 'hidden',
      } as const)
    : Colors._white,
  status: {
    styles: { ...Colors._black, ...Shapes.linePadding },
    text: { ...Colors.white, ...Texts.Lato_14_900, letterSpacing: 1, textAlign: 'center' },
  },
  row,
  text,
  value: { ...text, ...Colors.grey, flex: 1, textAlign: 'right' },
  vid: {
    styles: { ...row, alignItems: 'center', marginVertical: 12 },
    icon: { width: 20, height: 20 },
    text: { ...small, flex: 1, minWidth: 0 },
  },
  heading: { ...text, ...Texts.Lato_14_900, letterSpacing: 1 },
  history: {
    styles: { ...Colors._white, paddingHorizontal: 20, paddingTop: 20 },
    line: { flexDirection: 'row', gap: 8 },
    icon,
    time: { ...small, ...Colors.grey, width: 72 },
    rail: { alignItems: 'center' },
    connector: { ...Colors._lineGrey, width: 1, flex: 1 },
    _first: Colors._black,
    texts: { flex: 1, minWidth: 0, gap: 6, paddingBottom: 20 },
    title: { ...text, lineHeight: 16 },
    transaction: { flexDirection: 'row', gap: 4 },
    transactionId: { ...small, ...Colors.gold, flex: 1, minWidth: 0 },
  },
} as const;

export const CertificateStyleFactory = {
  // Every caller gets the same object, so it must not be changed in place.
  getStyle: () => base,
};
