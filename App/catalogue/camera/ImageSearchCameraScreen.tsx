/*
 * Shows the camera for an image search and opens the search results with the photo taken or
 * picked. The first focus starts CameraAccess, whose reports decide whether the camera may be
 * drawn; focusing and leaving decide whether it is drawn now. A press in the camera comes back as
 * an event, getPicture turns it into an image address, and the screen navigates if it is still on
 * top.
 */
import { Platform } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { inBackground } from '../../core/common/inBackground';
import { reportFault } from '../../core/common/reportFault';
import { cropToSquare, pickPhoto } from '../../core/platform/photoEditing';
import { photoLibrary } from '../../core/platform/photoLibrary';
import { LabelStore } from '../../localisation/LabelStore';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { type BottomButtonEvent, CameraCaptureScreen } from './components/CameraCapture';
import type { CameraOptions } from './components/NativeCameraView';
import { CameraAccess } from './logic/CameraAccess';

interface CameraScreenState {
  /**
   * True only while both the camera and the photo library are allowed.
   */
  isGranted: boolean;
  /** The camera is off while the screen is covered. */
  isShown: boolean;
  newestPhoto?: string;
}

/**
 * The limit handed to pickPhoto for a picture from the gallery; camera shots don't use it.
 */
const LONGEST_SIDE = 500;
const OUTLET = '/boutique/corvane-outlet';

const CAMERA_OPTIONS: CameraOptions = {
  flashMode: 'auto',
  focusMode: 'off',
  zoomMode: 'off',
  ratioOverlay: '1:1',
  ratioOverlayColor: '#00000077',
};

const FLASH_IMAGES = {
  auto: require('../../res/images/camera-flash-auto.png'),
  on: require('../../res/images/camera-flash-on.png'),
  off: require('../../res/images/camera-flash-off.png'),
};

/**
 * The gallery button opens the picker, which may give no picture. A camera shot is cropped to a
 * square on Android and used as it is on other platforms.
 */
async function getPicture(event: BottomButtonEvent): Promise<string | undefined> {
  if (event.type === 'left') {
    return pickPhoto(LONGEST_SIDE);
  }
  return Platform.OS === 'android' ? cropToSquare(event.image) : event.image.uri;
}

/** Takes or picks the photo to search with. */
export class ImageSearchCameraScreen extends Screen<ScreenProps<'cameraKit'>, CameraScreenState>(
  'cameraKit',
) {
  override state: CameraScreenState = { isGranted: false, isShown: false };

  private access?: CameraAccess;

  componentDidFocus() {
    this.setState({ isShown: true });
    // Later focuses only switch the camera back on: a second CameraAccess would ask again and add
    // another app state listener.
    if (!this.access) {
      AnalyticsManager.send(ANALYTICS_EVENTS.IMAGE_SEARCH_CAMERA);
      this.access = new CameraAccess(this.handleAccess);
      void this.access.start();
    }
  }

  onLeave() {
    this.setState({ isShown: false });
  }

  /**
   * Ends the app state listener; after stop, a permission answer that is still on its way is no
   * longer reported.
   */
  override componentWillUnmount() {
    super.componentWillUnmount();
    this.access?.stop();
  }

  /**
   * Runs after every check and answer, so the newest photo is also looked up again whenever the
   * app returns with both permissions.
   */
  private handleAccess = (isGranted: boolean) => {
    this.setState({ isGranted });
    if (isGranted) {
      inBackground(photoLibrary.findNewest().then((newestPhoto) => this.setState({ newestPhoto })));
    }
  };

  private onBottomButtonPressed = async (event: BottomButtonEvent) => {
    const image = await getPicture(event).catch((error: unknown) => reportFault('Photo', error));
    // Of two quick shots only the first is searched with.
    if (image && this._isOnTop()) {
      this.props.navigator.go({
        name: 'imageSearchResult',
        image,
        boutiqueName: LabelStore.getLabelWithKey('cameraScreen-searchResultTitle'),
        boutiqueUrl: OUTLET,
        url: OUTLET,
      });
    }
  };

  /**
   * Without permission or focus the camera component is removed, not just hidden. It therefore
   * starts afresh on return, with automatic flash, the back camera and an empty list of pictures.
   */
  override render() {
    const { isGranted, isShown, newestPhoto } = this.state;
    return (
      isGranted &&
      isShown && (
        <CameraCaptureScreen
          cameraOptions={CAMERA_OPTIONS}
          flashImages={FLASH_IMAGES}
          navBackImage={require('../../res/images/icon-nav-white-back.png')}
          captureButtonImage={require('../../res/images/camera-capture.png')}
          cameraFlipImage={require('../../res/images/camera-flip.png')}
          galleryImage={newestPhoto}
          titleText={LabelStore.getLabelWithKey('cameraScreen-takeShotTitle')}
          onTopButtonPressed={this.props.navigator.back}
          onBottomButtonPressed={this.onBottomButtonPressed}
        />
      )
    );
  }
}
