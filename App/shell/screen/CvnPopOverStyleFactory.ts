/*
 * Computes the styles of `CvnPopOver` for a given window width. Each kind of hint has its own
 * entry with the place of its box and the margin of its triangle, while the box, the triangles and
 * the two bars are shared. Nothing is cached, so a new width needs a new call.
 */
import { Platform } from 'react-native';
import { SearchBarHeight } from '../../core/common/AppConstants';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, NavBarHeight, TabBarHeight, Texts } from '../../core/common/styleTokens';

const POINTER = { width: 20, height: 10 };
/**
 * Taken off each distance from the top. On iOS the main menu's hint starts at `NavBarHeight - 5 +
 * 10`, 5 below the bar's height, and elsewhere 10 below it.
 */
const UP = Platform.OS === 'ios' ? 5 : 0;

const centred = { ...Colors.black, textAlign: 'center', lineHeight: 20 } as const;
/**
 * A view without size of its own, so that only its borders show. With both sides transparent, one
 * coloured border at the top or bottom becomes a triangle, 20 wide at its base and 10 high.
 */
const pointer = {
  width: 0,
  height: 0,
  borderLeftWidth: POINTER.width / 2,
  borderRightWidth: POINTER.width / 2,
  borderLeftColor: 'transparent',
  borderRightColor: 'transparent',
} as const;

/** Where the camera icon of a search bar stands, as a share of the window's width. */
const CAMERA_COLUMN = GridLayout.isTablet
  ? { home: 0.93, others: 0.88 }
  : { home: 0.9, others: 0.74 };

export const CvnPopOverStyleFactory = {
  getStyle(windowWidth: number) {
    // A strip of the full window width. Each user adds `top` or `bottom`, which decides the edge
    // that it hangs from.
    const place = { position: 'absolute', left: 0, width: windowWidth } as const;
    // Puts the tip, not the left corner, at the given share of the width. In a window of 400, a
    // share of 0.7 gives a margin of 280 - 10 = 270, and half the triangle's width further on the
    // tip stands at 280.
    const pointAt = (share: number) =>
      ({ alignSelf: 'flex-start', marginLeft: windowWidth * share - POINTER.width / 2 }) as const;
    return {
      styles: {
        position: 'absolute',
        top: 0,
        left: 0,
        width: windowWidth,
        backgroundColor: 'rgba(0, 0, 0, 0.4)',
        zIndex: 50,
      },
      bars: [
        { ...place, top: 0, height: NavBarHeight },
        { ...place, bottom: 0, height: TabBarHeight },
      ],
      box: {
        styles: {
          ...Colors._white,
          width: windowWidth - 20,
          marginHorizontal: 10,
          padding: 20,
          borderRadius: 5,
          alignItems: 'center',
        },
        title: { ...centred, ...Texts.Lato_14_900, letterSpacing: 1 },
        heading: { ...centred, ...Texts.Georgia_18_900, lineHeight: 40 },
        text: { ...centred, ...Texts.Lato_14_400, marginTop: 4 },
      },
      pointerUp: {
        styles: {
          ...pointer,
          borderBottomWidth: POINTER.height,
          borderBottomColor: Colors.white.color,
        },
      },
      pointerDown: {
        styles: { ...pointer, borderTopWidth: POINTER.height, borderTopColor: Colors.white.color },
      },
      mainMenuModal: {
        styles: { ...place, top: NavBarHeight - UP + 10, alignItems: 'center' },
        pointer: {},
      },
      sellBack: {
        styles: { ...place, bottom: TabBarHeight + 8 },
        // The middle of the fourth of five tabs.
        pointer: pointAt(0.7),
      },
      imageSearch: {
        styles: { ...place, top: NavBarHeight - UP },
        pointer: pointAt(CAMERA_COLUMN.others),
        home: {
          styles: { top: NavBarHeight + SearchBarHeight - UP },
          pointer: pointAt(CAMERA_COLUMN.home),
        },
      },
    } as const;
  },
};
