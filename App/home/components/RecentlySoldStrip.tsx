/*
 * Shows recently sold products as a strip under a heading, with an optional link to the full list.
 * The products become tiles for the strip, and a pressed tile's id is turned back into its
 * product, whose address is opened as a deep link. The link to the list has two possible places,
 * depending on device and page. An owner can move the strip through scrollTo and follow it through
 * onScroll.
 */
import { Component, createRef } from 'react';
import { Image, View } from 'react-native';
import { ProductStrip } from '../../catalogue/components/ProductStrip';
import { GridLayout } from '../../core/common/GridLayout';
import type { Identifier } from '../../core/common/types/Identifier';
import type { RecentlySoldItem } from '../../core/common/types/Product';
import { getWindowSize } from '../../core/common/windowSize';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnText } from '../../ui/text/CvnText';
import type { ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { ScriptText } from '../../ui/text/ScriptText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { hasPlainHeadings } from '../logic/hasPlainHeadings';
import { getSoldProductPath } from '../../catalogue/recentlySold/logic/getSoldProductPath';
import { buildSoldTiles } from '../logic/soldProducts';
import { RecentlySoldStripStyleFactory } from './RecentlySoldStripStyleFactory';

interface RecentlySoldStripProps extends Pick<SceneProps, 'navigator' | 'routing'> {
  products: RecentlySoldItem[];
  corvaneLanguage: string;
  isSellPage: boolean;
  /**
   * Governs only whether the link is drawn; where it goes depends on the device and on isSellPage.
   */
  showViewAllLink: boolean;
  onScroll?: (event: ScrollEvent) => void;
}

/**
 * Tiles are sized so that four and a half fit the window's width: 900 / 4.5 = 200 each.
 */
const TABLET_COLUMNS = 4.5;
/**
 * One shared array, so the strip receives the same reference on every render instead of a new
 * empty list.
 */
const NO_IDS: string[] = [];

/** What was sold for its owners lately, for prices that invite to do the same. */
export class RecentlySoldStrip extends Component<RecentlySoldStripProps> {
  private strip = createRef<ProductStrip>();

  /**
   * Does nothing while the strip isn't mounted.
   */
  scrollTo = (offset: number) => this.strip.current?.scrollTo({ offset, animated: true });

  /**
   * Tile ids count from 1 in the order of the products, so id 3 opens products[2]. This must stay
   * in step with the ids that buildSoldTiles gives out.
   */
  private openProduct = (id: Identifier) => {
    // An id outside the list or one that isn't a number finds no product, and then, as with a
    // product without an address, the press has no effect.
    const url = this.props.products[Number(id) - 1]?.ProductUrl;
    if (url) {
      this.props.routing.handleDeepLink(getSoldProductPath(url));
    }
  };

  private viewAll = () => this.props.navigator.go({ name: 'recentlySoldListScreen' });

  /** Starts with the second tile centred, on tablets with the second and the third. */
  private getCentring() {
    // Works out the width in which the strip centres its tiles. A phone 390 wide gives 390 - 24 =
    // 366, or 350 on the sell page; a tablet 1000 wide gives 600 - 60 = 540, or 560 on the sell
    // page.
    const { isTablet } = GridLayout;
    const { width } = getWindowSize();
    // The sell page is tested first, so its 40 holds on phones and tablets alike.
    const margins = this.props.isSellPage ? 40 : isTablet ? 60 : 24;
    return {
      isScrollToCenter: true,
      listingWidth: (isTablet ? 0.6 * width : width) - margins,
      itemCenterCount: isTablet ? 2 : 1,
    };
  }

  override render() {
    const { products, isSellPage, showViewAllLink, onScroll } = this.props;
    const { isTablet } = GridLayout;
    const { styles, headingRow, box } = RecentlySoldStripStyleFactory.getStyle();
    // Decides the place of the link: beside the heading on the tablet sell page, below the strip
    // everywhere else. Both places test this flag, in opposite senses, so the link is never drawn
    // twice. The frame around the strip is dropped when the link is in the heading.
    const isLinkInHeading = isTablet && isSellPage;
    // On phones the item width is left undefined, so the strip settles it by itself.
    return (
      <View style={styles}>
        {isLinkInHeading ? (
          <View style={headingRow.styles}>
            {this.renderHeading()}
            <View style={headingRow.line} />
            {showViewAllLink && this.renderViewAll()}
          </View>
        ) : (
          this.renderHeading()
        )}
        <View style={[box.styles, !isLinkInHeading && box._framed]}>
          <ProductStrip
            ref={this.strip}
            products={buildSoldTiles(products)}
            productItemWidth={isTablet ? getWindowSize().width / TABLET_COLUMNS : undefined}
            scrollToCenter={this.getCentring()}
            recentlySoldItem
            shouldHideCtaButton
            shouldShowAddToBagCtaButton={false}
            wishlistIds={NO_IDS}
            onSelectItem={this.openProduct}
            onScroll={onScroll}
          />
        </View>
        {showViewAllLink && !isLinkInHeading && this.renderViewAll()}
      </View>
    );
  }

  private renderHeading() {
    const { heading } = RecentlySoldStripStyleFactory.getStyle();
    const getLabel = labelsOf('homeScreen-');
    // Languages with plain headings get one label in one style. The others get two, the second in
    // a script face, and the shared heading role keeps both parts under one heading.
    return (
      <View style={heading.styles} role="heading">
        {hasPlainHeadings(this.props.corvaneLanguage) ? (
          <CvnText style={heading.first}>{getLabel('recentlySoldCN')}</CvnText>
        ) : (
          <>
            <CvnText style={heading.first}>{getLabel('recently')}</CvnText>
            <ScriptText style={heading.second}>{getLabel('sold')}</ScriptText>
          </>
        )}
      </View>
    );
  }

  /**
   * Used for both places of the link, so its look and target are the same in either.
   */
  private renderViewAll() {
    const { all } = RecentlySoldStripStyleFactory.getStyle();
    return (
      <TouchSurface style={all.styles} role="link" onPress={this.viewAll}>
        <CvnText style={all.text}>
          {LabelStore.getLabelWithKey('homeScreen-viewWhiteGloveItems')}
        </CvnText>
        <Image source={require('../../res/images/icon-down-black.png')} style={all.arrow} alt="" />
      </TouchSurface>
    );
  }
}
