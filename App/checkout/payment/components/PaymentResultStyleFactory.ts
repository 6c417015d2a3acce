/*
 * Joins a constant table with a `content` style that is worked out on each call, because on
 * tablets it depends on the window's width. Callers that use other entries can leave the width
 * out.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletNormalShrinkScale } from '../../../ui/layout/tabletScales';

const centred = {
  ...Colors.black,
  ...Texts.Lato_14_400,
  lineHeight: 20,
  textAlign: 'center',
} as const;
const bold = { ...centred, ...Texts.Lato_14_900 } as const;
/**
 * The line height stands last because `centred` brings 20 with it.
 */
const small = { ...centred, ...Texts.Lato_13_400, lineHeight: 18 } as const;

const base = {
  text: centred,
  bold,
  banner: {
    styles: { alignItems: 'center' },
    image: { width: 50, height: 50, marginBottom: 15 },
    title: { ...bold, letterSpacing: 1 },
    hint: { marginTop: 10 },
  },
  order: {
    styles: { ...Colors._grayf5, borderRadius: 4, padding: 20, gap: 15 },
  },
  fraudText: { ...small, ...Colors.lightGrey },
  hint: { styles: { alignItems: 'center' }, text: { ...small, ...Colors.grey } },
  bottomBar: {
    styles: { ...Colors._white, ...Shapes.topGreyBorder, flexDirection: 'row', height: 50 },
    button: { flex: 1, borderWidth: 0 },
  },
} as const;

export const PaymentResultStyleFactory = {
  // On a tablet the added 40 makes up for the two side paddings of 20: a width of 1000 at a scale
  // of 0.5 gives 540, with 500 left for the content.
  getStyle: (windowWidth = 0) => ({
    ...base,
    content: {
      ...Colors._white,
      width: GridLayout.isTablet ? windowWidth * getTabletNormalShrinkScale() + 40 : '100%',
      alignSelf: 'center',
      paddingHorizontal: 20,
      paddingVertical: 40,
      gap: 20,
    } as const,
  }),
};
