/*
 * Supplies the styles of the result sheet. What doesn't depend on the window sits in `base`, built
 * once, while `getStyle` adds the sheet and the button for the given width. The sheet starts from
 * the shared modal's styles, and the entries after the spread replace its ground and corners.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';
import { CtaModalStyleFactory } from '../../ui/boxes/CtaModalStyleFactory';
import { GameColors } from './GameColors';

/**
 * `scroll` doesn't grow but may shrink, so a short sheet hugs its content and a tall one scrolls.
 */
const base = {
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', paddingTop: 36, paddingBottom: 14, paddingHorizontal: 18 },
  title: {
    ...Texts.Lato_16_900,
    ...Colors.pureBlack,
    lineHeight: 22,
    marginHorizontal: 20,
    textAlign: 'center',
  },
  reward: { ...Texts.Lato_36_900, color: GameColors.teal, marginTop: 8, textAlign: 'center' },
  rounds: { position: 'relative', marginTop: 18, backgroundColor: '#18181826' },
  roundsText: { color: GameColors.ground },
  noRoundsText: { color: '#18181880' },
  share: { alignSelf: 'stretch' },
  buttonText: Colors.white,
  close: { top: 14, right: 14 },
} as const;

export const GameShareModalStyleFactory = {
  // A phone 400 wide gets a button of 0.55 * 400 = 220; a tablet 800 wide gets 0.55 * 800 * 0.5 =
  // 220 too.
  getStyle: (windowWidth: number) => ({
    ...base,
    sheet: {
      ...CtaModalStyleFactory.getStyle(windowWidth).styles,
      ...Shapes.allGreyBorder,
      backgroundColor: GameColors.sheet,
      borderRadius: 12,
    },
    button: {
      width: 0.55 * windowWidth * (GridLayout.isTablet ? 0.5 : 1),
      height: 40,
      marginTop: 22,
      backgroundColor: GameColors.teal,
      borderColor: GameColors.teal,
    },
  }),
};
