/*
 * Shows the ways to sell that the caller has switched on: header and links in the left view, cards
 * and a strip of sold items in the right one. The methods field is the hub. Built once from
 * activeMethods, it feeds the links and the cards and helps decide whether the strip appears. On
 * the home page the strip stands alone, and a parent can move it through scrollTo.
 */
import { Component, createRef } from 'react';
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { RecentlySoldItem } from '../../core/common/types/Product';
import { SdkConfig } from '../../core/platform/SdkConfig';
import { getCountry } from '../../core/store/StoreAccessors';
import { createGoToLinkFunc, goToExternalLink } from '../../core/utils/links';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnSplitView } from '../../ui/layout/CvnSplitView';
import { CvnText } from '../../ui/text/CvnText';
import type { ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { AtelierFooter } from './AtelierFooter';
import { RecentlySoldStrip } from './RecentlySoldStrip';
import { SellMethodCard, type SellSectionEntry } from './SellMethodCard';
import { SellStyleFactory } from './SellStyleFactory';

interface SellMethodsSectionProps extends Pick<SceneProps, 'navigator' | 'routing'> {
  style?: StyleProp<ViewStyle>;
  /**
   * Missing or empty, it leaves the strip out.
   */
  products?: RecentlySoldItem[];
  /** Entries of `SellMethodsSection.MethodCode`; read once, when the section is made. */
  activeMethods: number[];
  /** Only the strip of items sold lately. */
  isHomePage?: boolean;
  /** With the workshops at the end. */
  isSellPage?: boolean;
  /**
   * Counts as true when it is left out.
   */
  showViewAllLink?: boolean;
  /**
   * Matched to the methods by name, so its order has no effect. A method without an entry gets no
   * card but keeps its link in the left view.
   */
  sellSection?: SellSectionEntry[];
  corvaneLanguage: string;
  onScroll?: (event: ScrollEvent) => void;
}

const MethodCode = { WHITE_GLOVE: 1, SELL_BACK: 2, WARDLYN: 3 } as const;

/** How to sell through us: white glove, sell back, and the sister app for private sellers. */
export class SellMethodsSection extends Component<SellMethodsSectionProps> {
  static readonly MethodCode = MethodCode;

  /**
   * Stays empty while renderStrip returns null, so code that uses it must allow for that.
   */
  private strip = createRef<RecentlySoldStrip>();

  /**
   * Field initialisers run after the constructor of Component has set this.props, which is why
   * activeMethods can be read here. The order of this list, not that of activeMethods, is the
   * order on screen: [3, 1] still puts white glove before wardlyn. The arrow functions read
   * this.props when they are called, so a press uses the current navigator.
   */
  private methods = [
    {
      code: MethodCode.WHITE_GLOVE,
      label: 'sellMethod-whiteGlove',
      entryName: 'white_glove',
      openMethod: () => this.props.navigator.go({ name: 'whiteGlove' }),
    },
    {
      code: MethodCode.SELL_BACK,
      label: 'sellMethod-sellBack',
      entryName: 'sell_back',
      openMethod: () => this.props.navigator.go({ name: 'sellBackInfo' }),
    },
    {
      code: MethodCode.WARDLYN,
      label: 'sellMethod-wardlyn',
      entryName: 'wardlyn',
      // The void drops the result, so nothing here waits for the link to open.
      openMethod: () => void goToExternalLink(SdkConfig.wardlynAppLink),
    },
  ].filter(({ code }) => this.props.activeMethods.includes(code));

  /**
   * Does nothing and returns undefined while no strip is shown.
   */
  scrollTo = (offset: number) => this.strip.current?.scrollTo(offset);

  override render() {
    const { style, navigator, isHomePage, isSellPage } = this.props;
    // Comes before the home page case, so without an active method the strip is missing there too,
    // even if there are products.
    if (this.methods.length === 0) {
      return null;
    }
    const { styles } = SellStyleFactory.getStyle();
    // When renderStrip gives null, the styled view remains without content.
    if (isHomePage) {
      return <View style={[styles, style]}>{this.renderStrip()}</View>;
    }
    // The workshops go under the links in the left view on tablets, but below the whole split view
    // on phones.
    const { isTablet } = GridLayout;
    return (
      <View style={[styles, style]}>
        <CvnSplitView>
          <CvnSplitView.LeftView weight={0.4}>
            {this.renderHeader()}
            {this.renderMethodLinks()}
            {isSellPage && isTablet && <AtelierFooter navigator={navigator} />}
          </CvnSplitView.LeftView>
          <CvnSplitView.RightView weight={0.6}>
            {this.renderCards()}
            {this.renderStrip()}
          </CvnSplitView.RightView>
        </CvnSplitView>
        {isSellPage && !isTablet && <AtelierFooter navigator={navigator} />}
      </View>
    );
  }

  private renderHeader() {
    const { header } = SellStyleFactory.getStyle();
    const getLabel = labelsOf('sellMethod-');
    return (
      <View style={header.styles}>
        <CvnText style={header.title}>{getLabel('sell')}</CvnText>
        <CvnText style={header.subtitle}>{getLabel('onCorvane')}</CvnText>
        <View style={header.rule} />
        <CvnText style={header.description}>{getLabel('sellDescription')}</CvnText>
      </View>
    );
  }

  private renderMethodLinks() {
    const { method, arrow } = SellStyleFactory.getStyle();
    return (
      <View style={method.styles}>
        {this.methods.map(({ code, label, openMethod }) => (
          <TouchSurface key={code} style={method.link} role="link" onPress={openMethod}>
            <CvnText style={method.text}>{LabelStore.getLabelWithKey(label)}</CvnText>
            <Image source={require('../../res/images/arrow-small-down.png')} style={arrow} alt="" />
          </TouchSurface>
        ))}
      </View>
    );
  }

  private renderCards() {
    const { sellSection = [], navigator } = this.props;
    return this.methods.map(({ code, entryName, openMethod }) => {
      // With duplicate names the first entry wins.
      const entry = sellSection.find(({ name }) => name === entryName);
      if (!entry) {
        return null;
      }
      // A card follows the editors' cta_link, whereas the link row in the left view opens the
      // method's fixed scene. For wardlyn both use openMethod, and cta_link plays no part.
      const openEntry = createGoToLinkFunc({ props: { navigator } }, entry.cta_link, {
        displayName: entry.title,
        countryIsoCode: getCountry(),
      });
      return (
        <SellMethodCard
          key={code}
          entry={entry}
          onPress={code === MethodCode.WARDLYN ? openMethod : openEntry}
        />
      );
    });
  }

  private renderStrip() {
    const { products = [], showViewAllLink = true, isSellPage = false } = this.props;
    // The strip depends on white glove: with activeMethods [2, 3] it is absent, however many
    // products there are.
    const hasWhiteGlove = this.methods.some(({ code }) => code === MethodCode.WHITE_GLOVE);
    if (!hasWhiteGlove || products.length === 0) {
      return null;
    }
    return (
      <RecentlySoldStrip
        ref={this.strip}
        products={products}
        corvaneLanguage={this.props.corvaneLanguage}
        isSellPage={isSellPage}
        showViewAllLink={showViewAllLink}
        navigator={this.props.navigator}
        routing={this.props.routing}
        onScroll={this.props.onScroll}
      />
    );
  }
}
