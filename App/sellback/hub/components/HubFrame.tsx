/*
 * Puts a banner with texts for the current tab above the hub's pages. The header depends on a
 * total value being known, the texts on the tab. On iOS the whole is wrapped in a scroll view
 * whose content is higher than its window by just the header, so scrolling can push the header out
 * and leave the pages the full height. Elsewhere header and pages are simply stacked.
 */
import { type ReactNode, useState } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { SellBackTabView } from '../../../core/common/AppConstants';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import { Picture } from '../../../ui/pictures/Picture';
import { CvnText } from '../../../ui/text/CvnText';
import { Credits } from '../../components/Credits';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import type { HubTab } from '../logic/hubTabs';
import { SellBackStyleFactory } from './SellBackStyleFactory';

const BANNER = GridLayout.isTablet
  ? require('../../../res/images/tablet-pre-login-2.png')
  : require('../../../res/images/sellback-listing-banner.png');

interface HubFrameProps {
  tab: HubTab;
  /** What all bought items would bring. Without it there is no header. */
  totalValue?: number;
  children: ReactNode;
}

/** The header over the hub's tabs. iOS hands scrolling on to an outer view, so there it can leave. */
export function HubFrame({ tab, totalValue, children }: HubFrameProps) {
  // Stays 0 until the first layout on iOS, and isn't used on other platforms.
  const [height, setHeight] = useState(0);
  const { header } = SellBackStyleFactory.getStyle();
  // A total of 0 still shows the header. A missing or negative one hides it.
  const hasHeader = totalValue !== undefined && totalValue >= 0;
  const content = (
    <>
      {hasHeader && (
        <View style={header.styles}>
          <Picture source={BANNER} style={header.picture} />
          <View style={header.texts}>
            <HeaderTexts tab={tab} totalValue={totalValue} />
          </View>
        </View>
      )}
      {children}
    </>
  );
  if (Platform.OS !== 'ios') {
    return content;
  }
  // The content is as high as the window plus the header. With a window of 600 and a header of 150
  // it is 750, so it scrolls by 150 and the pages then fill all 600. Without a header both are 600
  // and nothing moves.
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ height: height + (hasHeader ? header.styles.height : 0) }}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {content}
    </ScrollView>
  );
}

/**
 * Only the tab of bought items shows the amount; on the others the total merely decided that there
 * is a header.
 */
function HeaderTexts({ tab, totalValue }: Omit<HubFrameProps, 'children'>) {
  const { header } = SellBackStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  const title = (key: string) => (
    <CvnText style={[header.title, text.centred]}>{LabelStore.getLabelWithKey(key)}</CvnText>
  );
  const explanation = (key: string) => (
    <CvnText style={[text.normal, text.centred]}>{LabelStore.getLabelWithKey(key)}</CvnText>
  );
  switch (tab) {
    case SellBackTabView.MyItems:
      return (
        <>
          {title('common-sellBack')}
          <View style={header.value}>
            <CvnText style={header.valueText}>
              {LabelStore.getLabelWithKey('SellBackScreen-now')}
            </CvnText>
            <Credits amount={totalValue} icon="redLarge" textStyle={header.valueText} />
          </View>
        </>
      );
    case SellBackTabView.SellToCorvane:
      return (
        <>
          {title('SellBackConditionScreen-title')}
          {explanation('SellBackScreen-selectTheItemsYouWish')}
        </>
      );
    // Any tab other than the two above gets the text about the history, without a title.
    default:
      return explanation('SellBackScreen-belowYouMayFindYourHistory');
  }
}
