/*
 * Holds the constant styles of the coupon list, its buttons and its items. CouponItem picks a
 * frame from item.frame by the look it has worked out, and CouponModal also does arithmetic with
 * list.paddingVertical, so that value must stay a number.
 */
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const title = {
  ...Texts.Lato_14_900,
  ...Colors.black,
  letterSpacing: 1,
  textAlign: 'center',
} as const;
const note = { ...Texts.Lato_13_400, ...Colors.grey, textAlign: 'center' } as const;
const dashed = { borderWidth: 2, borderStyle: 'dashed' } as const;

/**
 * The keys of item.frame must match those of ICONS in CouponItem. The icon's offsets of -8 let it
 * stick out over the top right corner of the item.
 */
const base = {
  list: { alignItems: 'center', paddingVertical: 20 },
  card: { marginBottom: 15 },
  note: { ...note, lineHeight: 18, marginTop: 5, marginHorizontal: 30 },
  buttons: {
    styles: { ...Shapes.topGreyBorder, flexDirection: 'row' },
    button: { flex: 1, height: 49, borderWidth: 0 },
  },
  item: {
    styles: { marginBottom: 10 },
    box: { minHeight: 80, alignItems: 'center', justifyContent: 'center', padding: 10 },
    frame: {
      normal: { ...dashed, borderColor: Colors.lightGrey.color },
      locked: { ...dashed, ...Colors._grey2, borderColor: Colors.lineGrey.color },
      chosen: {
        borderWidth: 3,
        borderColor: Colors.gold.color,
        backgroundColor: 'rgba(152, 122, 82, 0.05)',
      },
      wrong: {
        borderWidth: 3,
        borderColor: Colors.red.color,
        backgroundColor: 'rgba(255, 0, 0, 0.05)',
      },
    },
    title,
    input: { ...title, width: 200, height: 24, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
    description: { ...note, ...Colors.black, marginTop: 5 },
    _grey: Colors.grey,
    icon: { position: 'absolute', top: -8, right: -8, width: 20, height: 20 },
    error: { marginTop: 8 },
  },
} as const;

export const CouponStyleFactory = {
  // Hands out the same object on each call, so callers must not change it.
  getStyle: () => base,
};
