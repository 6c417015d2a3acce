/*
 * Builds the table of styles that the giveaway blocks read whenever they render. Entries that are
 * the same on every device sit in base, and getStyle spreads them and adds those that depend on
 * the window's width and on the kind of device.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, TabularDigits, Texts } from '../../../core/common/styleTokens';
import { getWindowSize } from '../../../core/common/windowSize';

const text = {
  ...Texts.Lato_14_400,
  ...Colors.black,
  lineHeight: 20,
  textAlign: 'center',
} as const;
const smallPrint = { ...Texts.Lato_12_400, ...Colors.grey, textAlign: 'center' } as const;

/**
 * Within an entry the later spread wins: boldText takes the line height and the centring from
 * text, but its font from Lato_14_900.
 */
const base = {
  block: { ...Colors._white, paddingHorizontal: 20, paddingVertical: 24 },
  text,
  boldText: { ...text, ...Texts.Lato_14_900 },
  greyText: { ...text, ...Colors.grey, marginTop: 8 },
  bold: Texts.Lato_14_900,
  title: { ...text, ...Texts.Lato_16_900, marginBottom: 8 },
  note: { ...smallPrint, fontStyle: 'italic', marginTop: 14 },
  copyCell: Colors._black,
  countdown: { ...text, ...TabularDigits, marginTop: 4 },
  maximum: { ...smallPrint, ...Texts.Lato_11_400, maxWidth: 150, marginTop: 4 },
  pagerPage: Colors._bgGrey,
  emptyHistory: Colors._white,
  stepIcon: { width: 50, height: 50, marginBottom: 4 },
  stepNote: smallPrint,
  redeem: {
    bar: { marginTop: 40 },
    yes: { ...Colors._red, borderBottomWidth: 0 },
  },
} as const;

export const ReferralStyleFactory = {
  // The default is worked out at each call, so the widths follow the current window. On a tablet
  // 1024 wide the column gets 512 and each button 0.3125 * 1024 = 320; a phone uses the full width
  // and stacks its buttons.
  getStyle(windowWidth = getWindowSize().width) {
    const { isTablet } = GridLayout;
    const flexDirection = isTablet ? 'row' : 'column';
    return {
      ...base,
      column: { alignSelf: 'center', width: isTablet ? windowWidth / 2 : '100%' },
      buttons: { flexDirection, justifyContent: 'center', gap: 12, marginTop: 24 },
      button: isTablet
        ? { width: 0.3125 * windowWidth, height: 33, paddingTop: 0, paddingBottom: 0 }
        : { height: 44 },
      steps: { ...base.block, flexDirection, gap: 28 },
      step: { alignItems: 'center', gap: 6, flex: isTablet ? 1 : undefined },
    } as const;
  },
};
