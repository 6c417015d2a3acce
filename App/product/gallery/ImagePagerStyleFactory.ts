/*
 * Styles for the pager's frame, pages and dots, built once at load, so that each call of
 * `getStyle` returns the same object.
 */
import { Platform, StyleSheet } from 'react-native';
import { Shapes, Unscrollable } from '../../core/common/styleTokens';

const { styles: dot, active, pdp } = Shapes.swiperDot.basic;
/**
 * Lies over the pages, so it must let touches through to them.
 */
const overlay = {
  position: 'absolute',
  justifyContent: 'center',
  alignItems: 'center',
  pointerEvents: 'none',
} as const;

/** Tells browsers which drags are theirs to scroll with, and that none selects anything. */
const leaveToBrowser = (touchAction: string): object | undefined =>
  Platform.OS === 'web' ? { touchAction, userSelect: 'none' } : undefined;

/**
 * A horizontal pager leaves up and down drags to the browser's scrolling; a vertical one keeps
 * both directions.
 */
const base = {
  frame: {
    styles: { overflow: 'hidden', ...Unscrollable },
    _horizontal: leaveToBrowser('pan-y'),
    _vertical: leaveToBrowser('none'),
  },
  page: StyleSheet.absoluteFill,
  dots: {
    row: { ...overlay, flexDirection: 'row', left: 0, right: 0, bottom: 10 },
    column: { ...overlay, top: 0, bottom: 0, left: 8, gap: 2 },
    dot: { ...dot, ...pdp.styles },
    activeDot: { ...active, ...pdp.active },
  },
} as const;

export const ImagePagerStyleFactory = {
  getStyle: () => base,
};
