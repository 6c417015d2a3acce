/*
 * Supplies the styles shared by the game's pages, links and navigation bar. `base` is built once
 * when the module loads, and `getStyle` adds the button styles that depend on the device and the
 * window's width. Components pick entries by name from the table it returns.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';
import { getWindowSize } from '../../core/common/windowSize';
import { GameColors } from './GameColors';

/**
 * The common ground of `notice`, `rules` and `paragraph`; a change here reaches all three.
 */
const text = {
  ...Texts.Lato_14_400,
  ...Colors.white,
  lineHeight: 20,
  textAlign: 'center',
} as const;
/**
 * Entries that spread this must put their overrides after it, as `largeFaceTitle` does to replace
 * the font.
 */
const title = { ...Texts.Lato_18_900, color: GameColors.accent, textAlign: 'center' } as const;

/**
 * `outlineButton` reads `isTablet` once, at load, unlike the styles in `getStyle`, which read it
 * on each call.
 */
const base = {
  ground: { backgroundColor: GameColors.ground },
  column: { alignItems: 'center', paddingBottom: 30 },
  field: { flex: 1 },
  notice: {
    ...text,
    position: 'absolute',
    top: 0,
    width: '100%',
    paddingVertical: 8,
    paddingHorizontal: 15,
    backgroundColor: GameColors.spent,
  },
  barIcon: { width: 22, height: 22 },
  rulesTitle: { ...title, marginBottom: 14 },
  faceTitle: { ...title, lineHeight: 24, width: 190 },
  largeFaceTitle: { ...title, ...Texts.Lato_22_900, lineHeight: 28, width: 150 },
  historyTitle: { ...title, marginTop: 28, marginBottom: -14 },
  rules: { ...text, maxWidth: 310, marginHorizontal: 15 },
  paragraph: { ...text, maxWidth: 520, marginTop: 28, marginHorizontal: 24 },
  emphasis: { ...Texts.Lato_14_900, color: GameColors.accent },
  rounds: { position: 'relative', marginTop: 20 },
  history: { alignSelf: 'stretch', marginTop: 30 },
  shareBlock: { alignSelf: 'center', width: '100%', maxWidth: 480, paddingHorizontal: 20 },
  copyText: { color: GameColors.ground },
  link: { minHeight: 44, justifyContent: 'center', marginTop: 8, paddingHorizontal: 12 },
  linkText: { ...Texts.Lato_14_900, textAlign: 'center' },
  buttonText: { color: GameColors.ground },
  outlineButton: {
    ...Colors._transparent,
    borderWidth: 1,
    marginTop: GridLayout.isTablet ? 24 : 12,
  },
  outlineButtonText: { color: GameColors.accent },
} as const;

export const GameStyleFactory = {
  // The default is evaluated on each call, so a caller without a width gets the window's width at
  // that moment. On a phone 400 wide the button measures 0.55 * 400 = 220; on tablets it is 205,
  // and two buttons stand side by side.
  getStyle: (windowWidth = getWindowSize().width) => ({
    ...base,
    buttons: { flexDirection: GridLayout.isTablet ? 'row' : 'column', columnGap: 20 } as const,
    button: {
      width: GridLayout.isTablet ? 205 : 0.55 * windowWidth,
      height: 44,
      marginTop: 24,
      backgroundColor: GameColors.accent,
      borderColor: GameColors.accent,
    },
  }),
};
