/*
 * Holds the styles of the event list, with the choice between tablet and phone made once, as the
 * module loads.
 */
import { GridLayout } from '../../../core/common/GridLayout';

/**
 * `getBannerSize` counts on the side padding: 40 for both sides, and on tablets 20 more as the gap
 * between two banners.
 */
const base = {
  page: { flex: 1 },
  list: {
    paddingTop: 20,
    paddingHorizontal: 20,
    ...(GridLayout.isTablet
      ? ({ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' } as const)
      : ({ alignItems: 'center' } as const)),
  },
} as const;

export const EventListingStyleFactory = {
  getStyle: () => base,
};
