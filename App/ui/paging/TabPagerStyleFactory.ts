import type { ViewStyle } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';
import { TabHeight } from './tabPagerHeights';

const base = {
  header: {
    styles: {
      ...Colors._white,
      borderBottomWidth: 1,
      borderColor: Colors.lineGrey.color,
      elevation: 0,
      height: TabHeight,
    },
    row: { flexDirection: 'row', minWidth: '100%', height: '100%' },
  },
  tab: {
    styles: { flex: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 6 },
    /** In a row that scrolls, tabs are as wide as their texts. */
    _scrolling: { styles: { flexGrow: 1, flexBasis: 'auto', paddingHorizontal: 16 } },
    text: { ...Colors.black, ...Texts.Lato_13_900, textAlign: 'center', letterSpacing: 1 },
    _disabled: { text: Colors.lightGrey },
  },
  indicator: { styles: { ...Colors._pureBlack, position: 'absolute', bottom: 0, height: 3 } },
  page: { styles: Colors._transparent },
} as const;

/** Browsers page by the rest position of a scroll; phones don't know these entries. */
export const SNAP_PAGES = { scrollSnapType: 'x mandatory' } as ViewStyle;
export const SNAP_PAGE = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;

export const TabPagerStyleFactory = {
  getStyle: () => base,
};
