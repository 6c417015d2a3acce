/*
 * Groups the promotions into pages and shows them in a carousel under a heading with a line on
 * either side. The window's width gives the image height and the overlap, from which the
 * carousel's height follows; the style factory adds room for the page number. Without promotions
 * nothing is drawn, not even the heading. A card's popup link comes back to the caller through
 * onTermsPress, together with its promotion.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { CorStylePromotion } from '../../core/common/types/HomeContent';
import { useWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { Carousel } from '../../ui/paging/Carousel';
import { CvnText } from '../../ui/text/CvnText';
import { ScriptText } from '../../ui/text/ScriptText';
import { hasPlainHeadings } from '../logic/hasPlainHeadings';
import { PromotionCard } from './PromotionCard';
import { PromotionCardStyleFactory } from './PromotionCardStyleFactory';
import { StyleRadarStyleFactory } from './StyleRadarStyleFactory';

/**
 * One picture serves both buttons; the styles turn it by 90 degrees for the previous page and by
 * 270 for the next.
 */
const ARROW = require('../../res/images/icon-down-section.png');

interface StyleRadarProps extends Pick<SceneProps, 'navigator'> {
  promotions: CorStylePromotion[];
  autoplay: boolean;
  corvaneLanguage?: string;
  onTermsPress: (promotion: CorStylePromotion) => void;
}

/** The editorial promotions: one on each page on phones, two side by side on tablets. */
export function StyleRadar({
  promotions,
  autoplay,
  corvaneLanguage,
  navigator,
  onTermsPress,
}: StyleRadarProps) {
  // Hooks must run in the same order on every render, so this call stands before the early return.
  const { width } = useWindowSize();
  if (promotions.length === 0) {
    return null;
  }
  const style = StyleRadarStyleFactory.getStyle();
  const { imageHeight, overlap } = PromotionCardStyleFactory.getSizes(width);
  // Room for two image heights that share the overlap: with images of 200 and an overlap of 40 it
  // is 360. The arrows start at a quarter of this height, which leaves indicatorRoom out of
  // account.
  const height = 2 * imageHeight - overlap;
  const perPage = GridLayout.isTablet ? 2 : 1;
  // The last page may be short: five promotions on a tablet give ceil(2.5) = 3 pages, and slice(4,
  // 6) returns the one that is left. The index handed to a card runs on through the pages, so the
  // second card of the second page gets 1 * 2 + 1 = 3.
  const pages = Array.from({ length: Math.ceil(promotions.length / perPage) }, (_, page) =>
    promotions.slice(page * perPage, (page + 1) * perPage),
  );
  return (
    <View>
      <Header isPlain={hasPlainHeadings(corvaneLanguage)} />
      <Carousel
        width={width}
        height={height + style.indicatorRoom}
        autoplay={autoplay}
        paginationNumber
        dotsBottom={style.indicatorBottom}
        prevButton={pages.length > 1 && <Image source={ARROW} style={style.previousArrow} />}
        nextButton={<Image source={ARROW} style={style.nextArrow} />}
        ctrlButtonStyle={{ top: height / 4, height: 44 }}
      >
        {pages.map((page, pageIndex) => (
          <View key={pageIndex} style={style.page}>
            {page.map((promotion, index) => (
              <PromotionCard
                key={index}
                promotion={promotion}
                imgHeight={imageHeight}
                index={pageIndex * perPage + index}
                navigator={navigator}
                onPopupLinkPress={() => onTermsPress(promotion)}
              />
            ))}
          </View>
        ))}
      </Carousel>
    </View>
  );
}

/**
 * The script part is nested in the first text, so the two labels flow as a single heading. The
 * plain variant has one label of its own instead of joining the two.
 */
function Header({ isPlain }: { isPlain: boolean }) {
  const { header } = StyleRadarStyleFactory.getStyle();
  return (
    <View style={header.styles}>
      <View style={header.line} />
      {isPlain ? (
        <CvnText style={header.plain} role="heading">
          {LabelStore.getLabelWithKey('homeScreen-styleRadarCN')}
        </CvnText>
      ) : (
        <CvnText style={header.first} role="heading">
          {LabelStore.getLabelWithKey('homeScreen-cor')}
          <ScriptText style={header.second}>
            {LabelStore.getLabelWithKey('homeScreen-style')}
          </ScriptText>
        </CvnText>
      )}
      <View style={header.line} />
    </View>
  );
}
