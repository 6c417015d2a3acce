/*
 * Supplies the fixed styles of the style radar: its heading, its pages and the carousel's
 * controls. StyleRadar adds indicatorRoom to the carousel's height and passes indicatorBottom on
 * as the place of the dots.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * Read once at load, so the choices below do not follow a later change of the flag.
 */
const { isTablet } = GridLayout;

const base = {
  header: {
    styles: { flexDirection: 'row', alignItems: 'center', marginTop: 35, marginBottom: 20 },
    line: { ...Colors._lineGrey, flex: 1, height: 1, marginHorizontal: 12 },
    plain: { ...Colors.black, ...Texts.Lato_22_900 },
    first: { ...Colors.black, ...Texts.Lato_22_900, letterSpacing: 1.6 },
    second: { ...Colors.black, ...Texts.Quentin_40_400, letterSpacing: -1.3 },
  },
  page: { flexDirection: 'row', justifyContent: isTablet ? 'space-between' : 'center' },
  indicatorBottom: isTablet ? 30 : 10,
  /** On phones a card may need all its height, so the page number stands below it. */
  indicatorRoom: isTablet ? 0 : 32,
  previousArrow: { transform: [{ rotate: '90deg' }] },
  nextArrow: { transform: [{ rotate: '270deg' }] },
} as const;

export const StyleRadarStyleFactory = {
  getStyle: () => base,
};
