import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';
import { CIRCLE_SIZE } from '../logic/buildCircleMenu';

const base = {
  styles: { ...Colors._bgGrey, height: 112, alignItems: 'center' },
  row: {
    flexDirection: 'row',
    height: '100%',
    // A single line leaves the circles a little above the middle, two fill the band.
    paddingTop: 11,
    gap: GridLayout.isTablet ? 30 : 19,
  },
  scrolled: { paddingHorizontal: 16 },
  item: {
    styles: { width: CIRCLE_SIZE, alignItems: 'center' },
    circle: {
      ...Colors._white,
      width: CIRCLE_SIZE,
      height: CIRCLE_SIZE,
      borderRadius: CIRCLE_SIZE / 2,
      overflow: 'hidden',
    },
    image: { width: CIRCLE_SIZE, height: CIRCLE_SIZE },
    /** Longer captions than the circle reach into the space beside it. */
    caption: { width: CIRCLE_SIZE + 18, marginTop: 5 },
    text: { ...Colors.pureBlack, ...Texts.Lato_12_900, textAlign: 'center' },
  },
} as const;

export const CircleMenuStyleFactory = {
  getStyle: () => base,
};
