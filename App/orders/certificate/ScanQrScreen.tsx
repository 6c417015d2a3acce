/*
 * Scans QR codes with the camera and opens the certificate screen for a code that holds a
 * certificate link. Focus starts the permission request and turns reading on; a recognised link
 * turns reading off and navigates; coming back to the screen turns it on again. The camera is
 * mounted only while access is granted and reading is on.
 */
import { Platform } from 'react-native';
import { CameraCaptureScreen } from '../../catalogue/camera/components/CameraCapture';
import type {
  CameraOptions,
  ReadCodeEvent,
} from '../../catalogue/camera/components/NativeCameraView';
import { CameraAccess, type Permission } from '../../catalogue/camera/logic/CameraAccess';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import {
  checkStoragePermission,
  requestStoragePermission,
} from '../../core/platform/storagePermission';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { readCertificateLink } from './logic/readCertificateLink';

const CAMERA_OPTIONS: CameraOptions = {
  flashMode: 'auto',
  focusMode: 'off',
  zoomMode: 'off',
  ratioOverlay: '1:1',
  ratioOverlayColor: 'black',
};

/** In place of the photo library. Current versions need none, and so ask for the camera alone. */
const ANDROID_STORAGE: Permission = {
  // Turns the platform's answer into a yes or no: every result other than 'granted' counts as a
  // refusal.
  isAllowed: async () => (await checkStoragePermission()) === 'granted',
  askPermission: async () => (await requestStoragePermission()) === 'granted',
};

interface ScanQrState {
  focused: boolean;
  isAllowed: boolean;
  /** The camera rests while a certificate covers it. */
  isReading: boolean;
}

/** Opens the certificate that a QR code names. */
export class ScanQrScreen extends Screen<ScreenProps<'scanQr'>, ScanQrState>('scanQr') {
  override state: ScanQrState = { focused: false, isAllowed: false, isReading: false };

  private access = new CameraAccess(
    (isAllowed) => this.setState({ isAllowed }),
    Platform.OS === 'android' ? ANDROID_STORAGE : undefined,
  );
  /** The camera reports a code for as long as it sees it. */
  private lastText = '';

  componentDidFocus() {
    // Forgetting the last text lets the same code be scanned again after its certificate is
    // closed.
    this.lastText = '';
    // The state still says unfocused on the first visit alone, so later returns neither send the
    // event nor start the access request again.
    if (!this.state.focused) {
      AnalyticsManager.send(ANALYTICS_EVENTS.IMAGE_SEARCH_CAMERA);
      void this.access.start();
    }
    this.setState({ focused: true, isReading: true });
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.access.stop();
  }

  private _onReadCode = ({ nativeEvent: { codeStringValue: text } }: ReadCodeEvent) => {
    // Codes seen while another screen lies on top are dropped without being remembered, so they
    // can still be read later.
    if (text === this.lastText || !this._isOnTop()) {
      return;
    }
    // Stored before parsing, so an unrelated code held in view is parsed once and not at every
    // report. As a plain field it takes effect at once, whereas state might not have changed
    // before the next report, which could then open a second certificate.
    this.lastText = text;
    const ids = readCertificateLink(text);
    if (ids) {
      this.setState({ isReading: false });
      this.props.navigator.go({ name: 'productCertificate', ...ids });
    }
  };

  override render() {
    const { isAllowed, isReading } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('scanQr', {
          title: LabelStore.getLabelWithKey('productCertificateScreen-scanCertificateInformation'),
          onBackPress: this.props.navigator.back,
        })}
      >
        {isAllowed && isReading && (
          <CameraCaptureScreen
            cameraOptions={CAMERA_OPTIONS}
            scanBarcode
            showFrame
            laserColor="blue"
            onReadCode={this._onReadCode}
          />
        )}
      </NavScene>
    );
  }
}
