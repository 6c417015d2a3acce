/*
 * Lays out the home page's editorial content from top to bottom: banners, new products, then the
 * remaining blocks inside DrawnNext. Data comes in through props and is handed down, and the
 * blocks navigate with the navigator and routing they are given. The component is memoised, so a
 * parent's redraw passes through only when one of the props has changed by reference.
 */
import { memo } from 'react';
import { FeaturedEvents } from '../../catalogue/components/FeaturedEvents';
import { ProductListCard } from '../../catalogue/components/ProductListCard';
import { GridLayout } from '../../core/common/GridLayout';
import type { CorStylePromotion, HomeContent } from '../../core/common/types/HomeContent';
import type { MainMenuData } from '../../core/common/types/Product';
import { FeatureFlags } from '../../core/store/FeatureFlags';

import { createGoToLinkFunc } from '../../core/utils/links';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { DrawnNext } from '../../ui/layout/DrawnNext';
import { CircleMenu } from './CircleMenu';
import { HeroCarousel } from './HeroCarousel';
import { SellMethodsSection } from './SellMethodsSection';
import { StyleRadar } from './StyleRadar';

/**
 * The body doesn't read labels, but the prop takes part in the memo comparison: a new labels
 * object redraws the texts that are looked up in LabelStore.
 */
interface HomeBlocksProps extends Pick<SceneProps, 'navigator' | 'routing' | 'labels'> {
  /**
   * The banners, new products, promotions and white glove items are read without guards, so the
   * content must be loaded before this is drawn. A list with nothing in it should be empty, not
   * absent.
   */
  content: HomeContent;
  /** Absent until the main menu has been loaded. */
  menu?: MainMenuData;
  /**
   * Serves the circle menu, decides whether the white glove method is active, and is the key that
   * remounts the sell section.
   */
  country: string;
  corvaneLanguage?: string;
  autoplay: boolean;
  isCMSPreview: boolean;
}

/** What the content editors have put on the home page, from the banners down. */
export const HomeBlocks = memo(function HomeBlocks({
  content,
  menu,
  country,
  corvaneLanguage = 'en',
  autoplay,
  isCMSPreview,
  navigator,
  routing,
}: HomeBlocksProps) {
  // One flag decides both whether the product card is drawn and whether the banners drop their
  // bottom divider, so the two can't disagree.
  const hasNewProducts = content.NewProducts.length > 0;
  // Shows a promotion's terms from the HTML that came with the content, under the text of the link
  // that was pressed; StyleRadar calls it.
  const openTerms = ({ PopupLinkText, PopupMessage }: CorStylePromotion) =>
    navigator.go({ name: 'browseScreen', title: PopupLinkText, html: PopupMessage });
  // Without a menu only the circle menu is left out, and the blocks after it are still drawn.
  // Where white gloves can't be submitted for the country, the sell section gets an empty list of
  // methods but keeps its products.
  return (
    <>
      <HeroCarousel
        banners={content.HeroBanners}
        autoplay={autoplay}
        isCMSPreview={isCMSPreview}
        // The new products, which follow, have a line of their own.
        hideBottomDivider={hasNewProducts}
        navigator={navigator}
        routing={routing}
      />
      {hasNewProducts && (
        <ProductListCard
          navigator={navigator}
          products={content.NewProducts}
          titleLine1={LabelStore.getLabelWithKey('homeScreen-ProductListCardTitle1')}
          titleLine2={LabelStore.getLabelWithKey('homeScreen-ProductListCardTitle2')}
        />
      )}
      <DrawnNext>
        {menu && (
          <CircleMenu
            menus={menu.circleMenu}
            country={country}
            createGoToLinkFunc={(link, options) =>
              createGoToLinkFunc({ props: { navigator } }, link, options)
            }
          />
        )}
        <FeaturedEvents events={content.FeaturedEvents} navigator={navigator} />
        <StyleRadar
          promotions={content.CorStyle}
          autoplay={autoplay}
          corvaneLanguage={corvaneLanguage}
          navigator={navigator}
          onTermsPress={openTerms}
        />
        <SellMethodsSection
          // The section reads its methods once, and they change with the country.
          key={country}
          isHomePage
          style={{ paddingTop: GridLayout.isTablet ? 50 : 47 }}
          products={content.WhiteGloves.Items}
          activeMethods={
            FeatureFlags.isCanSubmitWhiteGloves(country)
              ? [SellMethodsSection.MethodCode.WHITE_GLOVE]
              : []
          }
          corvaneLanguage={corvaneLanguage}
          navigator={navigator}
          routing={routing}
        />
      </DrawnNext>
    </>
  );
});
