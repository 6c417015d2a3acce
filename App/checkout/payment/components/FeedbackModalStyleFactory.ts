/*
 * Gives the feedback modal its styles: a fixed table, plus a box worked out from the window's size
 * at each call.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletPopupModalScale } from '../../../ui/layout/tabletScales';

/**
 * Spread first wherever it is used, so what follows wins: the title replaces the 400 weight with
 * the 900 one.
 */
const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;

const base = {
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20, gap: 8 },
  image: { width: 50, height: 50 },
  title: { ...text, ...Texts.Lato_14_900, letterSpacing: 1 },
  subTitle: { ...text, textAlign: 'center' },
  entry: {
    ...text,
    ...Shapes.allGreyBorder,
    alignSelf: 'stretch',
    flexGrow: 1,
    minHeight: 80,
    marginTop: 6,
    padding: 10,
    textAlignVertical: 'top',
  },
  bar: { ...Shapes.topGreyBorder, flexDirection: 'row', height: 48 },
  separator: { ...Colors._lineGrey, width: 2 },
  button: { flex: 1, borderWidth: 0 },
  withHeart: {
    styles: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    heart: { width: 16, height: 16 },
    text: { ...text, ...Texts.Lato_14_900, letterSpacing: 1 },
  },
} as const;

export const FeedbackModalStyleFactory = {
  getStyle(windowWidth: number, windowHeight: number) {
    const scale = getTabletPopupModalScale();
    // Tablets take a share of both sides. A phone of 390 by 800 gets 360 by 320; the modal may
    // still raise that height for a scene.
    const box = GridLayout.isTablet
      ? { width: windowWidth * scale.width, height: windowHeight * scale.contactModalHeight }
      : { width: windowWidth - 30, height: windowHeight * 0.4 };
    // Only `box` is new; the other styles are the same objects for every caller and must not be
    // changed in place.
    return { ...base, box };
  },
};
