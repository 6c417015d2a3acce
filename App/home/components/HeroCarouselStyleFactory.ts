import { GridLayout } from '../../core/common/GridLayout';

const base = {
  height: GridLayout.isTablet ? 350 : 344,
  dotsBottom: 10,
  /** Beside the texts on tablets, over the picture on phones. */
  arrows: GridLayout.isTablet ? {} : { height: 44, top: 80 },
  nextArrow: { transform: [{ rotate: '180deg' }] },
} as const;

export const HeroCarouselStyleFactory = {
  getStyle: () => base,
};
