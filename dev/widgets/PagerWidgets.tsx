/*
 * Shows TabPager at a fixed height, at the height of its page, and with more tabs than fit in a
 * row. The pages are plain bordered boxes of a known height, with that number written in them, so
 * it is easy to see how the pager sizes them.
 */
import { View } from 'react-native';
import { Colors } from '../../App/core/common/styleTokens';
import { LabelStore } from '../../App/localisation/LabelStore';
import { TabPager } from '../../App/ui/paging/TabPager';
import { Sample } from './Sample';
import { SampleText } from './SampleText';

/**
 * These are label keys, not texts. They are looked up on each render, so the tabs follow the
 * language that is set.
 */
const TITLES = [
  'eventListingScreen-Current',
  'eventListingScreen-EndingSoon',
  'creditScreen-history',
];

/**
 * Takes at most three heights, one for each title, and uses the position as key.
 */
function buildRoutes(heights: number[]) {
  return heights.map((height, index) => ({
    key: String(index),
    title: LabelStore.getLabelWithKey(TITLES[index]),
    content: (
      <View style={{ height, padding: 20, borderWidth: 1, borderColor: Colors.gold.color }}>
        <SampleText>{height}</SampleText>
      </View>
    ),
  }));
}

export function PagerWidgets() {
  // Chosen against the frame of 200 in the first sample: 300 is too high for it, while 120 and 60
  // leave room. The second sample opens on the 300 page and disables the third tab on copies, so
  // the shared routes stay unchanged. The last one joins two sets whose keys both run from "0" to
  // "2", and therefore numbers them afresh from "0" to "5"; repeated keys would mix up the tabs.
  const routes = buildRoutes([120, 300, 60]);
  return (
    <>
      <Sample name="TabPager: fills 200" isWide>
        <View style={{ height: 200 }}>
          <TabPager navigation={{ index: 0, routes }} />
        </View>
      </Sample>
      <Sample name="TabPager: as high as its page; second tab first, third disabled" isWide>
        <TabPager
          navigation={{
            index: 1,
            routes: routes.map((route, index) => ({ ...route, isDisabled: index === 2 })),
          }}
          parentIsScrollView
          adjustPageHeightMode={TabPager.AdjustPageHeightMode.FIT_CONTENT}
          pageStyle={Colors._bgGrey}
        />
      </Sample>
      <Sample name="TabPager: row of tabs that scrolls" isWide>
        <View style={{ height: 160 }}>
          <TabPager
            navigation={{
              index: 0,
              routes: [...routes, ...buildRoutes([50, 50, 50])].map((route, index) => ({
                ...route,
                key: String(index),
              })),
            }}
            isShowSellToCorvane
          />
        </View>
      </Sample>
    </>
  );
}
