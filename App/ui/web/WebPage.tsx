import { Component, createRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { Colors } from '../../core/common/styleTokens';
import { goToExternalLink } from '../../core/utils/links';
import type { WebPageControls, WebPageProps } from './WebPageProps';

/** Addresses that a web page itself can show. Others, such as "mailto:", belong to other apps. */
const PAGE_ADDRESS = /^(?:https?|about|data|blob|file):/i;

/** A web page, or a page's text, inside the app. */
export class WebPage extends Component<WebPageProps> implements WebPageControls {
  private view = createRef<WebView>();

  goBack = () => this.view.current?.goBack();

  goForward = () => this.view.current?.goForward();

  reload = () => this.view.current?.reload();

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
    const { uri, html = '', style, title, onLoadStart, onLoadEnd, onMessage } = this.props;
    return (
      <WebView
        ref={this.view}
        source={uri ? { uri } : { html }}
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
        onMessage={
          onMessage &&
          (({ nativeEvent }) => onMessage({ text: nativeEvent.data, pageAddress: nativeEvent.url }))
        }
      />
    );
  }
}

const renderLoading = () => (
  <ActivityIndicator style={[StyleSheet.absoluteFill, Colors._white]} color={Colors.grey.color} />
);
