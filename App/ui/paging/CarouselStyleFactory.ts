import { StyleSheet } from 'react-native';
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

const { basic, heroBanner } = Shapes.swiperDot;
const overlay = { position: 'absolute', left: 0, right: 0, alignItems: 'center' } as const;

/** Touches beside the arrows are the page's. Browsers know that from created styles. */
const { arrows } = StyleSheet.create({
  arrows: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});

const base = {
  /** Pages that reach above or below the carousel are drawn whole, those beside it are not. */
  frame: { styles: { overflow: 'hidden' } },
  dots: {
    styles: { ...overlay, flexDirection: 'row', justifyContent: 'center', pointerEvents: 'none' },
    dot: { ...basic.styles, ...heroBanner.styles },
    activeDot: { ...basic.active, ...heroBanner.active },
  },
  pageNumber: {
    styles: { ...overlay, pointerEvents: 'none' },
    strip: { ...Colors._white, paddingHorizontal: 12, paddingVertical: 3 },
    text: { ...Colors.black, ...Texts.Georgia_11_400, letterSpacing: 1 },
  },
  arrows: {
    styles: arrows,
    arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  },
} as const;

export const CarouselStyleFactory = {
  getStyle: () => base,
};
