import { NavBarHeight } from '../../core/common/styleTokens';
import { getWindowSize } from '../../core/common/windowSize';

/** Height of the row of tabs. */
export const TabHeight = 49;

/** How high a pager in a scrolling page makes itself for the tab that is shown. */
export const AdjustPageHeightMode = {
  /** As high as the page, and at least what the window leaves between the bars. */
  FULL_SCREEN: 0,
  FIT_CONTENT: 1,
  /** As high as the highest page so far. */
  MAX_CONTENT: 2,
} as const;

interface MeasuredPage {
  isEmpty?: boolean;
  /** What an empty page takes in full-screen mode. */
  spaceAround?: number;
}

/** The heights of pages by key, the tabs included; pages that weren't measured have none. */
export type PageHeights = Record<string, number | undefined>;

function getFreeHeight(page: MeasuredPage | undefined, tabBarHeight: number): number {
  return page?.isEmpty
    ? (page.spaceAround ?? 0)
    : getWindowSize().height - tabBarHeight - NavBarHeight;
}

export function getPagerHeight(
  mode: number,
  heights: PageHeights,
  key: string,
  page: MeasuredPage | undefined,
  tabBarHeight: number,
): number | undefined {
  switch (mode) {
    case AdjustPageHeightMode.FIT_CONTENT:
      return heights[key];
    case AdjustPageHeightMode.MAX_CONTENT: {
      const known = Object.values(heights).filter((height) => height !== undefined);
      return known.length > 0 ? Math.max(...known) : undefined;
    }
    default:
      return Math.max(heights[key] ?? 0, getFreeHeight(page, tabBarHeight));
  }
}
