/*
 * Holds the styles of the payout form in one object that is built when the module loads and
 * returned as it is at each call. Most of it is plain layout, but information.height has a second
 * use: SalesPaymentContent reads it as a scroll offset.
 */
import { GridLayout } from '../../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
/**
 * The order of the spreads matters: the heavier font comes last, so its keys replace those that
 * text brings along.
 */
const bold = { ...text, ...Texts.Lato_14_900 } as const;

const base = {
  page: { ...Colors._white, flex: 1 },
  titleBlock: { ...Shapes.bottomGreyBorder, padding: 20, gap: 4 },
  title: { ...bold, letterSpacing: 1 },
  groups: { padding: 14 },
  tryAgain: { alignSelf: 'center', width: 240 },
  header: { ...Colors._grayf5, flexDirection: 'row', alignItems: 'center', padding: 12, gap: 12 },
  icon: { width: 25, height: 25 },
  body: { padding: 15, gap: 12 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  creditIcon: { ...Colors._black, width: 16, height: 16, borderRadius: 8 },
  field: { marginBottom: 0 },
  caption: { ...bold, marginBottom: 7 },
  information: { height: 180 },
  text,
  bold,
  remarks: { ...text, ...Colors.grey, ...Texts.Lato_13_400 },
  bar: GridLayout.isTablet ? { borderTopWidth: 0 } : {},
} as const;

export const SalesPaymentStyleFactory = {
  getStyle: () => base,
};
