import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { dropFrameHistory } from '../../core/platform/backButton';
import { PageLoads } from './PageLoads';
import { prependScript } from './pageText';
import type { WebPageControls, WebPageProps } from './WebPageProps';
import { Spinner } from '../states/Spinner';

const HTML_ADDRESS = 'about:srcdoc';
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
 * The page opens a channel of its own to the app, which ends with it: the pages that it leads to
 * can neither speak in its name nor hear what it is told.
 */
function buildBridge(secret: string): string {
  return `(function () {
    var channel = new MessageChannel();
    channel.port1.onmessage = function (event) {
      var script = document.createElement('script');
      script.textContent = event.data;
      document.head.appendChild(script);
    };
    window.postToApp = function (text) { channel.port1.postMessage(String(text)); };
    window.ReactNativeWebView = { postMessage: window.postToApp };
    parent.postMessage('${secret}', '*', [channel.port2]);
  })();`;
}

/**
 * A web page, or a page's text, inside the app. A browser tells nothing of another site's page but
 * that it has loaded, so the address reported is the one that was opened, unless the page posts its
 * own.
 */
export class WebPage
  extends Component<WebPageProps, { isLoading: boolean }>
  implements WebPageControls
{
  override state = { isLoading: true };

  private frame = createRef<HTMLIFrameElement>();
  private loads = new PageLoads(
    () => this.props,
    () => this.state.isLoading && this.setState({ isLoading: false }),
  );
  /** How many pages lie behind and before the current one. */
  private behind = 0;
  private before = 0;
  /** The next load was asked for here and is no new page. */
  private isMoving = true;
  private historyLength = window.history.length;
  private secret = window.crypto.getRandomValues(new Uint32Array(4)).join('-');
  private port?: MessagePort;

  override componentDidMount() {
    window.addEventListener('message', this.receiveMessage);
    this.loads.start(this.getAddress());
  }

  override componentWillUnmount() {
    window.removeEventListener('message', this.receiveMessage);
    this.port?.close();
    this.loads.stop();
    if (this.behind + this.before > 0 || window.history.length !== this.historyLength) {
      dropFrameHistory();
    }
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
    const { src, srcDoc = '' } = this.getSource();
    const frame = this.frame.current;
    this.isMoving = true;
    if (frame && src) {
      frame.contentWindow?.location.replace(src);
    } else if (frame) {
      frame.srcdoc = srcDoc;
    }
  };

  runScript = (script: string) => this.port?.postMessage(script);

  private getAddress = () => this.props.uri || HTML_ADDRESS;

  private getSource(): { src?: string; srcDoc?: string; sandbox: string } {
    const { uri, html = '', onMessage } = this.props;
    if (uri || !onMessage) {
      return { ...(uri ? { src: uri } : { srcDoc: html }), sandbox: buildSandbox(uri) };
    }
    // A data address is of no origin whatever the sandbox allows, so the text can't reach into the
    // app, while the pages that it leads to keep theirs, by which their messages are judged.
    const page = prependScript(html, buildBridge(this.secret));
    return {
      src: 'data:text/html;charset=utf-8,' + encodeURIComponent(page.toWellFormed()),
      sandbox: SANDBOX + ' allow-same-origin',
    };
  }

  private onLoad = () => {
    if (!this.isMoving) {
      this.behind += 1;
      this.before = 0;
    }
    this.isMoving = false;
    this.loads.end(this.getAddress());
  };

  private receiveMessage = ({ source, origin, data, ports }: MessageEvent) => {
    if (!source || source !== this.frame.current?.contentWindow) {
      return;
    }
    const { onMessage, onNavigationChange } = this.props;
    const text = typeof data === 'string' ? data : (JSON.stringify(data) ?? '');
    if (text === this.secret && ports[0]) {
      this.port = ports[0];
      this.port.onmessage = (event: MessageEvent<string>) =>
        this.props.onMessage?.({ text: event.data, pageAddress: HTML_ADDRESS, isFromHtml: true });
    } else if (onNavigationChange && text.startsWith(origin + '/')) {
      // A page is believed about its address only as far as its own site goes.
      this.loads.end(text);
    } else {
      onMessage?.({ text, pageAddress: origin });
    }
  };

  override render() {
    const { style, title, scrollEnabled } = this.props;
    return (
      <View style={[{ flex: 1 }, style]}>
        <iframe
          ref={this.frame}
          title={title}
          {...this.getSource()}
          scrolling={scrollEnabled === false ? 'no' : undefined}
          style={{ flex: 1, border: 0, width: '100%', minHeight: 0 }}
          onLoad={this.onLoad}
        />
        {this.state.isLoading && (
          <Spinner style={[StyleSheet.absoluteFill, Colors._white]} color={Colors.grey.color} />
        )}
      </View>
    );
  }
}
