import { Component, createRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import type { WebPageControls, WebPageProps } from './WebPageProps';

const SANDBOX = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/**
 * Pages of other sites keep their storage and cookies. A page of the app's own origin, or a text
 * shown without an address, could use the same right to reach into the app.
 */
function buildSandbox(uri = ''): string {
  const isOtherSite =
    /^https?:/i.test(uri) && URL.canParse(uri) && new URL(uri).origin !== window.location.origin;
  return isOtherSite ? SANDBOX + ' allow-same-origin' : SANDBOX;
}

/**
 * A web page, or a page's text, inside the app. A browser tells nothing of another site's page but
 * that it has loaded, so the address reported is the one that was opened.
 */
export class WebPage
  extends Component<WebPageProps, { isLoading: boolean }>
  implements WebPageControls
{
  override state = { isLoading: true };

  private frame = createRef<HTMLIFrameElement>();
  /** How many pages lie behind and before the current one. */
  private behind = 0;
  private before = 0;
  /** The next load was asked for here and is no new page. */
  private isMoving = true;

  override componentDidMount() {
    window.addEventListener('message', this.receiveMessage);
    this.props.onLoadStart?.(this.getAddress());
  }

  override componentWillUnmount() {
    window.removeEventListener('message', this.receiveMessage);
  }

  goBack = () => {
    if (this.behind > 0) {
      this.behind -= 1;
      this.before += 1;
      this.isMoving = true;
      window.history.back();
    }
  };

  goForward = () => {
    if (this.before > 0) {
      this.before -= 1;
      this.behind += 1;
      this.isMoving = true;
      window.history.forward();
    }
  };

  reload = () => {
    const { uri, html = '' } = this.props;
    const frame = this.frame.current;
    this.isMoving = true;
    if (frame && uri) {
      frame.contentWindow?.location.replace(uri);
    } else if (frame) {
      frame.srcdoc = html;
    }
  };

  private getAddress = () => this.props.uri || 'about:srcdoc';

  private onLoad = () => {
    if (!this.isMoving) {
      this.behind += 1;
      this.before = 0;
    }
    this.isMoving = false;
    this.setState({ isLoading: false });
    this.props.onLoadEnd?.(this.getAddress());
  };

  private receiveMessage = ({ source, origin, data }: MessageEvent) => {
    if (source && source === this.frame.current?.contentWindow) {
      const text = typeof data === 'string' ? data : JSON.stringify(data);
      this.props.onMessage?.({ text, pageAddress: origin });
    }
  };

  override render() {
    const { uri, html, style, title } = this.props;
    return (
      <View style={[{ flex: 1 }, style]}>
        <iframe
          ref={this.frame}
          title={title}
          sandbox={buildSandbox(uri)}
          {...(uri ? { src: uri } : { srcDoc: html })}
          style={{ flex: 1, border: 0, width: '100%' }}
          onLoad={this.onLoad}
        />
        {this.state.isLoading && (
          <ActivityIndicator
            style={[StyleSheet.absoluteFill, Colors._white]}
            color={Colors.grey.color}
          />
        )}
      </View>
    );
  }
}
