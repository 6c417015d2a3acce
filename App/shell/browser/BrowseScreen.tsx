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
import { NavBarFactory } from '../bars/NavBarFactory';
import { NavScene } from '../screen/NavScene';
import type { ScreenProps } from '../screen/SceneProps';

/** A web page inside the app: the storefront's help and legal pages, links that lead elsewhere. */
export class BrowseScreen extends Component<
  ScreenProps<'browseScreen'>,
  { isLoadingAffiliate: boolean }
> {
  override state = { isLoadingAffiliate: false };

  private baseUrl = getBaseUrl();
  private page = createRef<WebPage>();
  private navBarBuilder = NavBarFactory.create('browseScreen', {
    title: this.props.title,
    onBackPress: () => this.props.navigator.back(),
  });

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
    const { html, style, title } = this.props;
    const address = this.getAddress();
    if (address) {
      return (
        <NavScene navBarBuilder={this.navBarBuilder} isForWebWithUri>
          <WebPage
            ref={this.page}
            uri={address}
            style={style}
            title={title}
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
        navBarBuilder={this.navBarBuilder}
        bottomComponents={<FullScreenSpinner visible={this.state.isLoadingAffiliate} />}
      >
        <WebPage
          html={html}
          style={style}
          title={title}
          onLoadStart={(page) => this.showLoading(page, true)}
          onLoadEnd={(page) => this.showLoading(page, false)}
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
