/*
 * Mounts the app's outer layers and brings outside events into them. The shell is drawn only once
 * the persisted store is restored and the launch link is settled; until then an empty view stands
 * in its place. Links from the launch, from later openings and from attribution meet in openLink,
 * which hands them to the mounted shell or keeps them in state for it. Unmounting releases the
 * link manager and the listeners collected at mounting.
 */
import { Component, createRef } from 'react';
import { AppState, type AppStateStatus, Platform, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { hideSecrets } from '../../core/common/hideSecrets';
import { inBackground } from '../../core/common/inBackground';
import { AppStateType } from '../../core/platform/AppStateType';
import {
  Attribution,
  type AttributionData,
  startAttribution,
} from '../../core/platform/attribution';
import { loadFonts } from '../../core/platform/fonts';
import { PushNotifications, type PushEvent } from '../../core/platform/pushNotifications';
import { sendLog } from '../../core/platform/reporting';
import { SdkConfig } from '../../core/platform/SdkConfig';
import { Persistor, Store } from '../../core/store/Store';
import { SystemDialogHost } from '../../ui/boxes/SystemDialogHost';
import { TapShield } from '../../ui/buttons/TapShield';
import { DeepLinkManager } from '../links/DeepLinkManager';
import { loadLaterParts } from './loadLaterParts';
import { ConnectedRouting, type Routing } from '../tabs/Routing';

interface RootState {
  isRestored: boolean;
  /** Not known yet, no link, or the in-app path of the link that launched the app. */
  initUrl: string | null | undefined;
}

const PUSH_EVENTS: PushEvent[] = ['received', 'opened', 'ids', 'inAppMessageClicked'];

/** What the platform starts: the store, the links and services from outside, and the shell. */
export class Root extends Component<object, RootState> {
  /**
   * Restoring may already be finished when this is built; then the shell waits for the launch link
   * alone.
   */
  override state: RootState = { isRestored: Persistor.isRestored(), initUrl: undefined };
  private routing = createRef<Routing>();
  private appState: AppStateStatus = AppState.currentState;
  private subscriptions: { remove: () => void }[] = [];

  override componentDidMount() {
    inBackground(loadFonts());
    inBackground(Persistor.whenRestored.then(() => this.setState({ isRestored: true })));
    loadLaterParts();

    DeepLinkManager.register();
    inBackground(
      DeepLinkManager.getLaunchUrl((launchPath) => {
        sendLog('Init app with url: ' + (launchPath && hideSecrets(launchPath)));
        // A link that openLink has stored in the meantime wins over the launch link. Without
        // either, undefined becomes null, which is what lets the shell be drawn.
        this.setState(({ initUrl }) => ({ initUrl: initUrl ?? launchPath }));
      }, this.openLink),
    );

    PushNotifications.start(SdkConfig.onesignalAppId);
    // The attribution calls return a plain function, wrapped here so that every entry is released
    // through the same remove().
    this.subscriptions = [
      AppState.addEventListener('change', this.onAppStateChange),
      { remove: Attribution.onInstallConversionData(this.onInstallConversionData) },
      { remove: Attribution.onAppOpenAttribution(this.onAppOpenAttribution) },
      // Opened messages lead nowhere by themselves; the log tells that they came.
      ...PUSH_EVENTS.map((event) =>
        PushNotifications.addListener(event, () => sendLog('Push notification ' + event)),
      ),
    ];
    // Started after the listeners are in place, so that data delivered early finds them.
    startAttribution();
  }

  override componentWillUnmount() {
    DeepLinkManager.unregister();
    this.subscriptions.forEach((subscription) => subscription.remove());
  }

  /**
   * An arrow field, so it keeps its instance when passed on as a callback. A null path that comes
   * before the shell is dropped: stored, it would end the wait for the launch link too soon.
   */
  private openLink = (path: string | null) => {
    if (this.routing.current) {
      this.routing.current.handleDeepLink(path);
    } else if (path) {
      // The shell isn't there yet: it opens the last link that came, as its launch link.
      this.setState({ initUrl: path });
    }
  };

  private onInstallConversionData = (data: AttributionData) => {
    // String() accepts both the boolean true and the text 'true'. Later launches deliver their
    // data too, but must not open the install's link again.
    if (String(data.is_first_launch) === 'true') {
      this.openLink(DeepLinkManager.handleIncomingLink(data.af_dp));
    }
  };

  private onAppOpenAttribution = ({ scheme, host, path, af_dp }: AttributionData) => {
    const isWhole = Platform.OS === 'ios' && scheme && host && path;
    this.openLink(
      DeepLinkManager.handleIncomingLink(isWhole ? `${scheme}://${host}${path}` : af_dp),
    );
  };

  private onAppStateChange = (appState: AppStateStatus) => {
    // Only a change into the active state counts as opening. An app that was already active when
    // this was built sends nothing until it has left that state and come back.
    if (this.appState !== AppStateType.active && appState === AppStateType.active) {
      if (Platform.OS === 'ios') {
        Attribution.trackAppLaunch();
      }
      AnalyticsManager.send(ANALYTICS_EVENTS.OPEN_APP);
    }
    // Stored after the comparison above, which needs the previous state.
    this.appState = appState;
  };

  override render() {
    const { isRestored, initUrl } = this.state;
    return (
      <Provider store={Store}>
        <SafeAreaProvider>
          {isRestored && initUrl !== undefined ? (
            <ConnectedRouting ref={this.routing} initUrl={initUrl} />
          ) : (
            <View />
          )}
          <SystemDialogHost />
          <TapShield />
        </SafeAreaProvider>
      </Provider>
    );
  }
}
