/*
 * Supplies the styles of the winnings ring and the reward list, for a dark or a light page.
 * `getStyle` looks the theme's colours up and builds the whole table from them and the window's
 * width. It also returns the colours and the ring's size as plain values, because the chart takes
 * them as props and not as styles.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletNormalShrinkScale } from '../../../ui/layout/tabletScales';
import { GameColors } from '../GameColors';

/** The game shows winnings on its dark ground, the giveaway on a light one. */
const THEMES = {
  dark: {
    page: GameColors.ground,
    box: GameColors.bar,
    border: GameColors.bar,
    text: Colors.white.color,
    note: Colors.lightGrey.color,
    earned: GameColors.accent,
    onEarned: Colors.pureBlack.color,
    earnedAmount: GameColors.accent,
    spentAmount: Colors.white.color,
  },
  light: {
    page: '#FFF',
    box: Colors.white.color,
    border: Colors.lineGrey.color,
    text: Colors.black.color,
    note: Colors.grey.color,
    earned: Colors.green.color,
    onEarned: Colors.white.color,
    earnedAmount: Colors.black.color,
    spentAmount: Colors.red.color,
  },
};

/**
 * Follows the keys of `THEMES`. A new theme needs the same colour names as the others, since
 * `getStyle` reads them without a fallback.
 */
export type WinningsTheme = keyof typeof THEMES;

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

export const WinningsStyleFactory = {
  getStyle(theme: WinningsTheme, windowWidth: number) {
    const colors = THEMES[theme];
    const { isTablet } = GridLayout;
    // A phone 400 wide gets a ring of 0.8 * 400 = 320, with a disc of 0.6 * 320 = 192 and a corner
    // radius of 0.3 * 320 = 96, half the disc's side, which makes it round. In `WinningsRing` the
    // cover's radius is 0.74 * 160 = 118.4, so a gap in the page's colour shows between disc and
    // ring; enlarging the disc narrows it.
    const size = isTablet ? 300 : 0.8 * windowWidth;
    // The keys of `tones` are the values a reward line may carry as its tone, and `RewardList`
    // indexes by them. A new tone needs an entry here with `badge`, `badgeText` and `amount`.
    return {
      colors,
      ring: {
        size,
        box: { ...centred, alignSelf: 'center', marginTop: 24 },
        disc: {
          ...centred,
          position: 'absolute',
          width: 0.6 * size,
          height: 0.6 * size,
          borderRadius: 0.3 * size,
          backgroundColor: GameColors.light,
        },
        amount: { ...Texts.Lato_26_900, ...Colors.pureBlack, textAlign: 'center' },
      },
      list: {
        width: windowWidth * (isTablet ? getTabletNormalShrinkScale() : 1),
        alignSelf: 'center',
        paddingHorizontal: 15,
        paddingBottom: 20,
      },
      date: { ...Texts.Lato_13_400, color: colors.note, marginTop: 18, marginBottom: 8 },
      box: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 15,
        borderWidth: 1,
        borderColor: colors.border,
        backgroundColor: colors.box,
      },
      details: { flex: 1, alignItems: 'flex-start', gap: 8 },
      badge: Shapes.rectangleLabel,
      badgeText: { ...Texts.Lato_10_900, letterSpacing: 0.5 },
      description: { ...Texts.Lato_14_400, color: colors.text },
      expiry: { ...Texts.Lato_12_400, color: colors.note },
      amount: Texts.Lato_16_900,
      tones: {
        earned: {
          badge: { backgroundColor: colors.earned },
          badgeText: { color: colors.onEarned },
          amount: { color: colors.earnedAmount },
        },
        spent: {
          badge: { backgroundColor: GameColors.spent },
          badgeText: Colors.white,
          amount: { color: colors.spentAmount },
        },
      },
    } as const;
  },
};
