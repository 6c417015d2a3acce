import { getRandomValues } from 'expo-crypto';
import { Component, createRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { Colors } from '../../core/common/styleTokens';
import { goToExternalLink } from '../../core/utils/links';
import { prependScript } from './pageText';
import type { WebPageControls, WebPageProps } from './WebPageProps';
import { Spinner } from '../states/Spinner';

/** Addresses that a web page itself can show. Others, such as "mailto:", belong to other apps. */
const PAGE_ADDRESS = /^(?:https?|about|data|blob|file):/i;

const FORWARD_MESSAGES = `window.postMessage = function (data) {
  window.ReactNativeWebView.postMessage(typeof data === 'string' ? data : JSON.stringify(data));
}; true;`;

function createSecret(): string {
  const numbers = new Uint32Array(4);
  getRandomValues(numbers);
  return numbers.join('-') + ':';
}

/** A web page, or a page's text, inside the app. */
export class WebPage extends Component<WebPageProps> implements WebPageControls {
  private view = createRef<WebView>();
  /** Known to the page given as `html` alone, whose address tells it from no other. */
  private secret = createSecret();

  goBack = () => this.view.current?.goBack();

  goForward = () => this.view.current?.goForward();

  reload = () => this.view.current?.reload();

  runScript = (script: string) =>
    this.view.current?.injectJavaScript(
      `if (window.pageSecret === '${this.secret}') { ${script} } true;`,
    );

  private getSource() {
    const { uri, html = '', baseUrl, onMessage } = this.props;
    const bridge = `window.pageSecret = '${this.secret}';
      window.postToApp = function (text) { ReactNativeWebView.postMessage(pageSecret + text); };`;
    return uri ? { uri } : { html: onMessage ? prependScript(html, bridge) : html, baseUrl };
  }

  private receiveMessage = ({ nativeEvent: { data, url } }: WebViewMessageEvent) => {
    const isFromHtml = data.startsWith(this.secret);
    const text = isFromHtml ? data.slice(this.secret.length) : data;
    this.props.onMessage?.({ text, pageAddress: url, isFromHtml });
  };

  private allowLoad = ({ url }: { url: string }): boolean => {
    if (this.props.onLoadRequest?.(url) === false) {
      return false;
    }
    if (!PAGE_ADDRESS.test(url)) {
      void goToExternalLink(url);
      return false;
    }
    return true;
  };

  override render() {
    const { style, title, scrollEnabled, forwardsWindowMessages, onMessage } = this.props;
    const { onLoadStart, onLoadEnd, onNavigationChange, onLoadFailure } = this.props;
    const forwarder = forwardsWindowMessages ? FORWARD_MESSAGES : undefined;
    return (
      <WebView
        ref={this.view}
        source={this.getSource()}
        scrollEnabled={scrollEnabled}
        injectedJavaScriptBeforeContentLoaded={forwarder}
        injectedJavaScript={forwarder}
        style={style}
        accessibilityLabel={title}
        // Every address is asked about, so that none is opened elsewhere unasked.
        originWhitelist={['*']}
        javaScriptEnabled
        domStorageEnabled
        startInLoadingState
        renderLoading={renderLoading}
        onShouldStartLoadWithRequest={this.allowLoad}
        onLoadStart={({ nativeEvent }) => onLoadStart?.(nativeEvent.url)}
        onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent.url)}
        onNavigationStateChange={(page) =>
          onNavigationChange?.({ address: page.url, title: page.title, isLoading: page.loading })
        }
        onError={({ nativeEvent: { url, code, description, loading } }) =>
          onLoadFailure?.({ address: url, code, description, isLoading: loading })
        }
        onMessage={onMessage && this.receiveMessage}
      />
    );
  }
}

const renderLoading = () => (
  <Spinner style={[StyleSheet.absoluteFill, Colors._white]} color={Colors.grey.color} />
);
