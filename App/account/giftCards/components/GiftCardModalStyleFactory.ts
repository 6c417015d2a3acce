/*
 * Holds the styles of the gift card boxes. All are fixed but `box`, which `getStyle` works out
 * from the window size at each call.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const title = {
  ...Colors.black,
  ...Texts.Lato_14_900,
  letterSpacing: 1,
  textAlign: 'center',
} as const;
const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };
const note = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18 };

/**
 * In `help.body`, no growing keeps a short text from stretching the box, and shrinking lets a long
 * one scroll within its `maxHeight`.
 */
const base = {
  header: { ...Shapes.bottomGreyBorder, paddingVertical: 21, paddingHorizontal: 45 },
  title,
  paragraph: { ...text, textAlign: 'center', padding: 20 },
  notice: {
    styles: { alignItems: 'center', paddingTop: 40, paddingBottom: 20 },
    icon: { width: 50, height: 50 },
    title: { ...title, marginTop: 15, marginHorizontal: 20 },
    button: { height: 48 },
  },
  help: {
    body: { flexGrow: 0, flexShrink: 1 },
    sections: Shapes.topGreyBorder,
    steps: { ...Colors._grey2, ...Shapes.bottomGreyBorder, padding: 20, gap: 12 },
    step: { flexDirection: 'row' },
    stepNumber: { ...text, width: 20 },
    stepText: { ...text, flex: 1 },
    note,
    footer: { ...note, padding: 20 },
  },
} as const;

export const GiftCardModalStyleFactory = {
  // A phone window of 390 by 844 gives a width of 366 and a height of at most 716. Without
  // arguments the height limit is -128, so leave them out only where `box` isn't read.
  getStyle: (windowWidth = 0, windowHeight = 0) => ({
    ...base,
    box: { width: GridLayout.isTablet ? 376 : windowWidth - 24, maxHeight: windowHeight - 128 },
  }),
};
