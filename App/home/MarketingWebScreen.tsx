/*
 * Shows a web page whose address is either given as `uri` or joined from the site's address and
 * `shortUri`. The address is fixed when the component is created; with none, an empty view is
 * drawn. Requests made in the page pass through `followLink`, and the address reported at the end
 * of a load feeds the bar's title.
 */
import { Component } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { settings } from '../core/platform/settings';
import { getBaseUrl } from '../core/store/StoreAccessors';
import type { RootState } from '../core/store/types';
import { webViewToAppLinkHandler } from '../core/utils/links';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { getPageTitle } from '../shell/browser/getPageTitle';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { WebPage } from '../ui/web/WebPage';

const select = ({ profile }: RootState) => ({
  countryCode: profile.data?.CountryIsoCode,
});

type MarketingWebProps = ScreenProps<'marketingWebScreen', typeof select>;

/** A campaign page of the web site, whose links in the app's own scheme open in the app. */
class MarketingWeb extends Component<MarketingWebProps, { shownAddress?: string }> {
  override state: { shownAddress?: string } = {};

  /**
   * Has to stand before `address`, since fields are set in order and `getAddress` reads it.
   */
  private siteAddress = this.getSiteAddress();
  private address = this.getAddress();

  override componentDidMount() {
    const { shortUri, uri } = this.props;
    AnalyticsManager.send(ANALYTICS_EVENTS.WEB_LINK, { shortUri: shortUri || uri });
  }

  /** Campaign pages are published on the live site only, so acceptance tests read them there. */
  private getSiteAddress(): string {
    const baseUrl = getBaseUrl();
    // On the test host with country `sg`, the result is the live domain followed by `/sg`;
    // elsewhere the base address is used as it is.
    return baseUrl.includes(settings.storefront.uatHost)
      ? `${settings.api.websiteDomain}/${this.props.countryCode ?? ''}`
      : baseUrl;
  }

  private getAddress(): string {
    const { uri, shortUri } = this.props;
    // `uri` wins. The two parts are joined without a slash, so `shortUri` has to bring its own.
    return uri || (this.siteAddress && shortUri ? this.siteAddress + shortUri : '');
  }

  private followLink = (mobileLink: string): boolean => {
    const { navigator, title = '' } = this.props;
    // The handler's boolean is returned to `WebPage` as the answer to its load request.
    return webViewToAppLinkHandler({ props: { navigator } }, mobileLink, () =>
      AnalyticsManager.send(ANALYTICS_EVENTS.CTA_MKT_STATIC_WEB, {
        extraProps: { mobileLink, title },
      }),
    );
  };

  override render() {
    const { style, title, uri, navigator } = this.props;
    if (!this.address) {
      return <View />;
    }
    const ownTitle = uri ? title : this.address;
    const navBarBuilder = NavBarFactory.create(null, {
      title: getPageTitle(this.state.shownAddress ?? this.address, ownTitle),
      onBackPress: navigator.back,
    });
    return (
      <NavScene navBarBuilder={navBarBuilder} isForWebWithUri>
        <WebPage
          uri={this.address}
          style={style}
          title={title}
          onLoadRequest={this.followLink}
          onLoadEnd={(shownAddress) => this.setState({ shownAddress })}
        />
      </NavScene>
    );
  }
}

export const MarketingWebScreen = connect(select)(MarketingWeb);
