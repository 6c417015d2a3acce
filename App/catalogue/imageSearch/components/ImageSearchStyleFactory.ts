/*
 * Holds the fixed styles for the picture, the bar and its chips in image search. The record is
 * built once, when the module loads: the tablet choice is made then, and `getStyle` hands out the
 * same object each time. `_selected` entries hold only what a chosen chip adds or replaces.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Texts } from '../../../core/common/styleTokens';

const base = {
  picture: {
    frame: GridLayout.isTablet
      ? ({ width: '50%', aspectRatio: 40 / 29 } as const)
      : ({ width: '100%', aspectRatio: 0.8 } as const),
    styles: { position: 'absolute', width: '100%', height: '100%' },
  },
  bar: {
    styles: { ...Colors._white, height: 50 },
    content: { height: 48, paddingHorizontal: 20, columnGap: 10 },
  },
  chip: {
    touch: { justifyContent: 'center' },
    styles: {
      ...Colors._bgGrey,
      flexDirection: 'row',
      alignItems: 'center',
      height: 23,
      borderRadius: 11.5,
      paddingHorizontal: 10,
    },
    _selected: Colors._gold,
    title: {
      styles: { ...Texts.Lato_14_400, ...Colors.black, maxWidth: 300 },
      _selected: { ...Texts.Lato_14_900, ...Colors.white, marginRight: 4 },
    },
    tick: { width: 15, height: 15 },
  },
} as const;

export const ImageSearchStyleFactory = {
  getStyle: () => base,
};
