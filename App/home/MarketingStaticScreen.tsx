/*
 * Shows one marketing page, from the editors' content if there is any for the path and otherwise
 * from the web site. Each focus starts a load until one has been answered; without a language or
 * country it goes straight to the site's page. `load` looks for the entry that fits `url` and
 * stores it as `page`, or calls `showWebPage`. `render` follows `webAddress`: when set, the web
 * view is drawn, and when null, the native layout.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { reportFault } from '../core/common/reportFault';
import { getBaseUrl, getCountry } from '../core/store/StoreAccessors';
import type { RootState } from '../core/store/types';
import { createGoToLinkFunc } from '../core/utils/links';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { CvnCtaButton } from '../ui/buttons/CvnCtaButton';
import { CvnText } from '../ui/text/CvnText';
import { FullScreenSpinner } from '../ui/states/FullScreenSpinner';
import { PlaceholderImage } from '../ui/pictures/PlaceholderImage';
import { SceneScrollView } from '../ui/scrolling/SceneScrollView';
import { WebPage } from '../ui/web/WebPage';
import { findMarketingPage } from './logic/findMarketingPage';
import { MarketingStaticScreenStyleFactory } from './MarketingStaticScreenStyleFactory';
import { type StaticScreenItem, StaticScreenService } from './requests/StaticScreenService';

/**
 * Both are undefined until there is a profile, which is what sends the first focus to the web
 * page.
 */
const select = ({ profile }: RootState) => ({
  languageCode: profile.data?.CorvaneLanguage,
  countryCode: profile.data?.CountryIsoCode,
});

type MarketingStaticProps = ScreenProps<'marketingStaticScreen', typeof select>;

interface MarketingStaticState {
  isLoading: boolean;
  /**
   * Null while the first load runs. With the web page it holds nothing but the title, for the bar.
   */
  page: StaticScreenItem | null;
  /** The site's own page, shown when the content editors have none for the path. */
  webAddress: string | null;
}

/**
 * An entry with nothing but its `Url` would draw an empty page, so it counts as having no content
 * and the site's page is shown.
 */
const hasContent = ({ Title, Image, Description, TextLink, UrlLink }: StaticScreenItem) =>
  Boolean(Title || Image || Description || TextLink || UrlLink);

/** A marketing page: picture, text and one call to action. */
class MarketingStatic extends Screen<MarketingStaticProps, MarketingStaticState>(
  'marketingStaticScreen',
) {
  override state: MarketingStaticState = { isLoading: true, page: null, webAddress: null };

  /**
   * Set when a load has ended, well or badly, so that later focuses don't repeat it. The fallback
   * for a missing language or country leaves it false: once the profile is there, the next focus
   * asks for the content after all.
   */
  private isAnswered = false;

  componentDidFocus() {
    const { languageCode, countryCode } = this.props;
    if (this.isAnswered) {
      return;
    }
    if (languageCode && countryCode) {
      void this.load(languageCode, countryCode);
    } else {
      // The content can't be asked for yet; the site's page needs neither.
      this.showWebPage();
    }
  }

  private async load(languageCode: string, countryCode: string) {
    const { url } = this.props;
    // A failed request is reported and then treated like an answer without a fitting entry, which
    // ends at the web page and not in an error.
    const answer = await StaticScreenService.getContents(languageCode, countryCode, url).catch(
      (error: unknown) => reportFault('Marketing page', error),
    );
    this.isAnswered = true;
    const page = findMarketingPage(answer?.Items, url);
    // Counted for every entry found, even one without content whose place the web page takes.
    if (page) {
      AnalyticsManager.send(ANALYTICS_EVENTS.MARKETING, { shortUri: page.Url });
    }
    if (page && hasContent(page)) {
      // Clearing `webAddress` matters when an earlier focus has already put up the web page, which
      // `render` would otherwise go on preferring.
      this.setState({ isLoading: false, page, webAddress: null });
    } else {
      this.showWebPage();
    }
  }

  private showWebPage() {
    const { url = '', title } = this.props;
    // The path is appended after `/mkt/`, so a `url` of `sale` gives the base address followed by
    // `/mkt/sale`.
    this.setState({
      isLoading: false,
      page: { Title: title },
      webAddress: `${getBaseUrl()}/mkt/${url}`,
    });
  }

  /**
   * `createGoToLinkFunc` only builds the handler; the trailing call runs it. The link is read at
   * press time, from the page then shown.
   */
  private openAction = () => {
    const { UrlLink, TextLink } = this.state.page ?? {};
    createGoToLinkFunc({ props: { navigator: this.props.navigator } }, UrlLink, {
      displayName: TextLink,
      countryIsoCode: getCountry(),
    })();
  };

  override render() {
    const { needShowBack, navigator } = this.props;
    const { isLoading, page, webAddress } = this.state;
    const navBarBuilder = NavBarFactory.create('marketingStaticScreen', {
      title: page?.Title,
      onBackPress: needShowBack ? navigator.back : undefined,
    });
    // Checked first, because `page` is set in this case too.
    if (webAddress) {
      return (
        <NavScene ref={this.setNavScene} navBarBuilder={navBarBuilder} isForWebWithUri>
          <WebPage uri={webAddress} title={page?.Title} />
        </NavScene>
      );
    }
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBarBuilder}>
        {/* The spinner covers the page but not the bar, whose back button stays in reach. */}
        <View style={{ flex: 1 }}>
          {page && this.renderPage(page)}
          <FullScreenSpinner visible={isLoading} />
        </View>
      </NavScene>
    );
  }

  private renderPage({ Title, Image, Description, TextLink, UrlLink }: StaticScreenItem) {
    const style = MarketingStaticScreenStyleFactory.getStyle();
    // Either a label or a link is enough for the button. It is placed outside the scroll view, so
    // it stays put while the text moves.
    const hasAction = Boolean(TextLink || UrlLink);
    return (
      <>
        <SceneScrollView style={{ flex: 1 }}>
          {Boolean(Image || Title) && (
            <PlaceholderImage
              source={Image ? { uri: Image } : undefined}
              style={style.banner}
              contentFit="cover"
              alt=""
            />
          )}
          {Boolean(Title) && (
            <View style={style.title.styles}>
              <CvnText style={style.title.text}>{Title}</CvnText>
            </View>
          )}
          {Boolean(Description) && (
            <View style={style.description.styles}>
              <CvnText style={style.description.text}>{Description}</CvnText>
            </View>
          )}
        </SceneScrollView>
        {hasAction && (
          <View style={style.action.styles}>
            <CvnCtaButton
              type={CvnCtaButton.type.black}
              buttonText={TextLink?.toUpperCase() ?? ''}
              buttonStyle={style.action.button}
              onPress={this.openAction}
            />
          </View>
        )}
      </>
    );
  }
}

export const MarketingStaticScreen = connect(select)(MarketingStatic);
