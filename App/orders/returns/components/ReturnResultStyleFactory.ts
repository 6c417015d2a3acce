/*
 * Holds the styles of the return result screen and its step boxes. Everything, including the
 * choice between tablet and phone, is worked out once on loading, and getStyle returns that one
 * shared object, so callers must not change it.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Texts } from '../../../core/common/styleTokens';
import { getTabletNormalShrinkScale } from '../../../ui/layout/tabletScales';

/**
 * Read once, so a change of this value after loading wouldn't reach the styles.
 */
const { isTablet } = GridLayout;
const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };
const bold = { ...text, ...Texts.Lato_14_900 };
const box = { borderRadius: 5, padding: 16 };

/**
 * Later entries win within each style: greyBox ends up with a padding of 20 and not the 16 from
 * box. On a tablet the column's width is a share of its parent, so a scale of 0.8 gives "80%"; on
 * a phone a margin is used instead.
 */
const base = {
  loadingPage: Colors._bgGrey,
  column: isTablet
    ? ({
        width: `${getTabletNormalShrinkScale() * 100}%`,
        alignSelf: 'center',
        paddingVertical: 60,
        gap: 15,
      } as const)
    : { margin: 20, gap: 15 },
  picture: { width: 70, height: 70, alignSelf: 'center', marginTop: 10 },
  heading: { ...Colors.black, ...Texts.Lato_16_900, letterSpacing: 1, textAlign: 'center' },
  text,
  bold,
  centred: { ...text, textAlign: 'center' },
  note: { ...text, ...Colors.grey },
  underlined: { textDecorationLine: 'underline' },
  important: { ...bold, ...Colors.red },
  greyBox: { ...box, ...Colors._grayf5, padding: 20, gap: 16 },
  whiteBox: { ...box, ...Colors._white, gap: 12 },
  warning: {
    styles: { ...box, ...Colors._red15, gap: 8 },
    title: { flexDirection: 'row', gap: 8 },
    icon: { width: 16, height: 16, marginTop: 2 },
    text: { ...bold, flex: 1 },
  },
  download: { height: 40, paddingHorizontal: 8, marginRight: isTablet ? 125 : 0 },
  rma: { alignItems: 'center', gap: 4 },
  slipLink: { padding: 6 },
} as const;

export const ReturnResultStyleFactory = {
  getStyle: () => base,
};
