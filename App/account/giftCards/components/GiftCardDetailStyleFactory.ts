/*
 * Holds the styles of a card's header, its box with the two actions, and its terms. Tablet or
 * phone is settled once, when the module loads, and `getStyle` then returns the same object each
 * time. That lets a component read its part outside of rendering.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const { isTablet } = GridLayout;
/**
 * Shared by the card and the terms, so that their edges line up: 144 at either side on a tablet,
 * 20 elsewhere.
 */
const inColumn = { marginHorizontal: isTablet ? 144 : 20, marginTop: isTablet ? 40 : 15 };
const text = { ...Colors.black, ...Texts.Lato_14_400 };
const small = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 19 };

/**
 * In the spreads below the later entry wins: `terms.title` takes all of `small`, then lays the
 * heavier font over it.
 */
const base = {
  header: {
    styles: {
      height: isTablet ? 360 : 240,
      justifyContent: 'center',
      alignItems: isTablet ? 'center' : 'flex-end',
      paddingHorizontal: 20,
      gap: 8,
    },
    picture: Shapes.imageBehind,
    logo: { width: 91, height: 20 },
    currency: { ...Colors.black, ...Texts.Georgia_36_400 },
    amount: Texts.Georgia_48_400,
    expiry: { ...Colors.grey, ...Texts.Georgia_13_400, fontStyle: 'italic' },
  },
  card: {
    styles: { ...inColumn, ...Shapes.allGreyBorder, borderRadius: 10, overflow: 'hidden' },
    details: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      paddingHorizontal: 20,
      paddingVertical: 15,
      gap: 8,
    },
    detail: text,
    detailName: Texts.Lato_14_900,
    actions: { ...Colors._grayf5, flexDirection: 'row' },
    action: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      height: 48,
      gap: 8,
    },
    divider: { ...Colors._lineGrey, width: 1 },
    actionText: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
    _inert: Colors.lightGrey,
  },
  terms: {
    styles: { ...inColumn, paddingTop: 10, paddingBottom: 40, gap: 4 },
    title: { ...small, ...Texts.Lato_13_900 },
    line: { flexDirection: 'row', gap: 8 },
    bullet: small,
    text: { ...small, flex: 1 },
  },
} as const;

export const GiftCardDetailStyleFactory = {
  getStyle: () => base,
};
