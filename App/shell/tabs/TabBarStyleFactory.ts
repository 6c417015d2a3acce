import { Colors, TabBarHeight, Unscrollable } from '../../core/common/styleTokens';

const bar = { ...Colors._white2, height: TabBarHeight } as const;

const base = {
  frame: { ...Unscrollable, flex: 1 },
  /** Badges may reach over the bar's edge. */
  _show: { ...bar, bottom: 0, overflow: 'visible', shadow: { backgroundColor: '#DDDDDD' } },
  _hide: { ...bar, bottom: -100, overflow: 'hidden' },
  scene: {
    _show: { marginBottom: TabBarHeight },
    // Just above 0: a scene always has an inset, with the bar or without.
    _hide: { marginBottom: 0.1 },
  },
  icon: {},
  redDot: { position: 'absolute', top: -1, right: -6 },
} as const;

export const TabBarStyleFactory = {
  getStyle: () => base,
};
