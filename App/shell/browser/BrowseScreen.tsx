import { Component, createRef } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { getBaseUrl } from '../../core/store/StoreAccessors';
import { goToExternalLink } from '../../core/utils/links';
import { readPaceMessage } from '../../core/utils/readPaceMessage';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { WebPage } from '../../ui/web/WebPage';
import type { WebPageMessage } from '../../ui/web/WebPageProps';
import { BrowseScreenStyleFactory } from './BrowseScreenStyleFactory';
import { getPageTitle } from './getPageTitle';
import { NavBarFactory } from '../bars/NavBarFactory';
import { NavScene } from '../screen/NavScene';
import type { ScreenProps } from '../screen/SceneProps';

interface BrowseScreenState {
  isLoadingAffiliate: boolean;
  /** Where links and redirections have led from the address that was opened. */
  shownAddress?: string;
}

/** A web page inside the app: the storefront's help and legal pages, links that lead elsewhere. */
export class BrowseScreen extends Component<ScreenProps<'browseScreen'>, BrowseScreenState> {
  override state: BrowseScreenState = { isLoadingAffiliate: false };

  private baseUrl = getBaseUrl();
  private page = createRef<WebPage>();

  override componentDidMount() {
    AnalyticsManager.send(ANALYTICS_EVENTS.WEB_LINK, { shortUri: this.props.shortUri });
  }

  private getAddress(): string {
    const { uri, shortUri } = this.props;
    return uri || (this.baseUrl && shortUri ? this.baseUrl + shortUri : '');
  }

  private receiveMessage = ({ text, pageAddress }: WebPageMessage) => {
    const message = readPaceMessage(text, pageAddress, this.getAddress());
    if (message?.type === 'CLOSE') {
      this.props.navigator.back();
    } else if (message?.url) {
      void goToExternalLink(message.url);
    }
  };

  /** The pages of the affiliate programme are slow to come. */
  private showLoading = (address: string, isLoadingAffiliate: boolean) => {
    if (address.includes('affiliate')) {
      this.setState({ isLoadingAffiliate });
    }
  };

  override render() {
    const { html, style, navigator } = this.props;
    const address = this.getAddress();
    const title = getPageTitle(this.state.shownAddress ?? address, this.props.title);
    const navBarBuilder = NavBarFactory.create('browseScreen', {
      title,
      onBackPress: navigator.back,
    });
    if (address) {
      return (
        <NavScene navBarBuilder={navBarBuilder} isForWebWithUri>
          <WebPage
            ref={this.page}
            uri={address}
            style={style}
            title={title}
            onLoadEnd={(shownAddress) => this.setState({ shownAddress })}
            onMessage={this.receiveMessage}
          />
          {this.renderControls()}
        </NavScene>
      );
    }
    if (!html) {
      return <View />;
    }
    return (
      <NavScene
        navBarBuilder={navBarBuilder}
        bottomComponents={<FullScreenSpinner visible={this.state.isLoadingAffiliate} />}
      >
        <WebPage
          html={html}
          style={style}
          title={title}
          onLoadStart={(page) => this.showLoading(page, true)}
          onLoadEnd={(shownAddress) => {
            this.setState({ shownAddress });
            this.showLoading(shownAddress, false);
          }}
        />
      </NavScene>
    );
  }

  private renderControls() {
    const { controls } = BrowseScreenStyleFactory.getStyle();
    const renderButton = (
      name: 'previous' | 'forward' | 'reload',
      icon: ImageSourcePropType,
      onPress: () => void,
    ) => (
      <TouchSurface
        style={controls.button}
        role="button"
        accessibilityLabel={getAccessibilityLabel(name)}
        onPress={onPress}
      >
        <Image source={icon} />
      </TouchSurface>
    );
    return (
      <View style={controls.styles}>
        <View style={controls.row}>
          {renderButton('previous', require('../../res/images/activeLeft.png'), () =>
            this.page.current?.goBack(),
          )}
          {renderButton('forward', require('../../res/images/activeRight.png'), () =>
            this.page.current?.goForward(),
          )}
          {renderButton('reload', require('../../res/images/refresh.png'), () =>
            this.page.current?.reload(),
          )}
        </View>
      </View>
    );
  }
}
