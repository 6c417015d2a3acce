import { getRandomValues } from 'expo-crypto';
import { Component, createRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import type {
  ShouldStartLoadRequest,
  WebViewNativeEvent,
  WebViewOpenWindowEvent,
  WebViewProgressEvent,
} from 'react-native-webview/lib/WebViewTypes';
import { Colors } from '../../core/common/styleTokens';
import { goToExternalLink } from '../../core/utils/links';
import { openAppLink } from '../../core/utils/openAppLink';
import { PageLoads } from './PageLoads';
import { prependScript, toScriptLiteral } from './pageText';
import type { WebPageControls, WebPageProps } from './WebPageProps';
import { LoadFailureView } from '../states/LoadFailureView';
import { Spinner } from '../states/Spinner';

/** Addresses that a web page itself can show. Others, such as "mailto:", belong to other apps. */
const PAGE_ADDRESS = /^(?:https?|about|data|blob):/i;

const FORWARD_MESSAGES = `window.postMessage = function (data) {
  window.ReactNativeWebView.postMessage(typeof data === 'string' ? data : JSON.stringify(data));
}; true;`;

function createSecret(): string {
  const numbers = new Uint32Array(4);
  getRandomValues(numbers);
  return numbers.join('-') + ':';
}

interface WebPageState {
  isLoading: boolean;
  /** Views so far, since each gets a key of its own. */
  viewCount: number;
  /** Where a new view goes on. */
  address?: string;
}

/** A web page, or a page's text, inside the app. */
export class WebPage extends Component<WebPageProps, WebPageState> implements WebPageControls {
  override state: WebPageState = { isLoading: true, viewCount: 0 };

  private view = createRef<WebView>();
  private loads = new PageLoads(
    () => this.props,
    () => this.state.isLoading && this.setState({ isLoading: false }),
  );
  /** Known to the page given as `html` alone, whose address tells it from no other. */
  private secret = createSecret();

  override componentDidMount() {
    this.startLoading();
  }

  override componentWillUnmount() {
    this.loads.stop();
  }

  goBack = () => this.view.current?.goBack();

  goForward = () => this.view.current?.goForward();

  reload = () => {
    this.setState({ isLoading: true });
    this.view.current?.reload();
  };

  runScript = (script: string) =>
    this.view.current?.injectJavaScript(
      `if (window.pageSecret === '${this.secret}') { ${script} } true;`,
    );

  private startLoading = () => {
    const { uri, baseUrl } = this.props;
    this.loads.start(this.state.address || uri || baseUrl || 'about:blank');
  };

  /**
   * The system ends pages for their memory, mostly while another app is in front, and leaves a white
   * view. Android's is of no more use then, and on iOS no reload brings back a page given as `html`.
   */
  private receiveProcessEnd = () => {
    this.props.onProcessEnd?.();
    const address = this.props.uri && this.loads.address;
    this.setState(
      ({ viewCount }) => ({ isLoading: true, viewCount: viewCount + 1, address }),
      this.startLoading,
    );
  };

  private getSource() {
    const { uri, html = '', baseUrl, onMessage } = this.props;
    const bridge = `window.pageSecret = '${this.secret}';
      window.postToApp = function (text) { ReactNativeWebView.postMessage(pageSecret + text); };`;
    return uri
      ? { uri: this.state.address || uri }
      : { html: onMessage ? prependScript(html, bridge) : html, baseUrl };
  }

  private receiveMessage = ({ nativeEvent: { data, url } }: WebViewMessageEvent) => {
    const isFromHtml = data.startsWith(this.secret);
    const text = isFromHtml ? data.slice(this.secret.length) : data;
    this.props.onMessage?.({ text, pageAddress: url, isFromHtml });
  };

  private isAllowed(url: string): boolean {
    if (this.props.onLoadRequest?.(url) === false) {
      return false;
    }
    if (!PAGE_ADDRESS.test(url)) {
      void (this.props.opensApps ? openAppLink(url) : goToExternalLink(url));
      return false;
    }
    return true;
  }

  /**
   * The load begins here for both systems: Android tells nothing more of it until the page has come,
   * and of a page that only passes on it tells nothing at all.
   */
  private allowLoad = ({ url, isTopFrame }: ShouldStartLoadRequest): boolean => {
    // Android asks about frames within the page only where they lead to another app.
    if (isTopFrame === false && PAGE_ADDRESS.test(url)) {
      return true;
    }
    const isAllowed = this.isAllowed(url);
    if (isAllowed) {
      this.loads.start(url);
    } else if (isTopFrame !== false) {
      // A load that was redirected here ends without a word from the system.
      this.loads.end();
    }
    return isAllowed;
  };

  /** There is one window only. iOS loads the page in this one's place by itself, Android nowhere. */
  private openWindow = ({ nativeEvent: { targetUrl: url } }: WebViewOpenWindowEvent) => {
    if (this.isAllowed(url) && /^https?:/i.test(url)) {
      this.view.current?.injectJavaScript(`location.assign(${toScriptLiteral(url)}); true;`);
    }
  };

  /** Android also reports a start when a page changes its address, and then no end. */
  private receiveStart = ({ url, title, loading }: WebViewNativeEvent) =>
    this.loads.start(url, title, loading);

  /** Of a load that was broken off only the progress tells the end. */
  private receiveProgress = ({ nativeEvent: { progress, title } }: WebViewProgressEvent) => {
    if (progress === 1) {
      this.loads.end(undefined, title);
    }
  };

  private receiveEnd = ({ url, title, loading }: WebViewNativeEvent) =>
    this.loads.end(url, title, loading);

  private renderFailure = () => (
    <View style={[StyleSheet.absoluteFill, Colors._white]}>
      <LoadFailureView onTryAgain={this.reload} />
    </View>
  );

  override render() {
    const { style, title, scrollEnabled, forwardsWindowMessages, onMessage } = this.props;
    const forwarder = forwardsWindowMessages ? FORWARD_MESSAGES : undefined;
    return (
      <View style={[{ flex: 1 }, style]}>
        <WebView
          key={this.state.viewCount}
          ref={this.view}
          source={this.getSource()}
          scrollEnabled={scrollEnabled}
          injectedJavaScriptBeforeContentLoaded={forwarder}
          injectedJavaScript={forwarder}
          accessibilityLabel={title}
          // Every address is asked about, so that none is opened elsewhere unasked.
          originWhitelist={['*']}
          javaScriptEnabled
          domStorageEnabled
          // Its own cover would stay for good where a reload is broken off.
          renderLoading={renderNothing}
          renderError={this.renderFailure}
          onShouldStartLoadWithRequest={this.allowLoad}
          onOpenWindow={Platform.OS === 'android' ? this.openWindow : undefined}
          onLoadStart={({ nativeEvent }) => this.receiveStart(nativeEvent)}
          onLoadProgress={this.receiveProgress}
          onLoadEnd={({ nativeEvent }) => this.receiveEnd(nativeEvent)}
          onError={({ nativeEvent }) => {
            this.receiveEnd(nativeEvent);
            const { url, code, description, loading } = nativeEvent;
            this.props.onLoadFailure?.({ address: url, code, description, isLoading: loading });
          }}
          onContentProcessDidTerminate={this.receiveProcessEnd}
          onRenderProcessGone={this.receiveProcessEnd}
          onMessage={onMessage && this.receiveMessage}
        />
        {this.state.isLoading && (
          <Spinner style={[StyleSheet.absoluteFill, Colors._white]} color={Colors.grey.color} />
        )}
      </View>
    );
  }
}

const renderNothing = () => <></>;
