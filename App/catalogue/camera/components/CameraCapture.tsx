/*
 * Lays the camera's controls over a square live picture and reports presses to the parent. Flash
 * mode and camera side live in the state and flow down to NativeCameraView as props; a shot goes
 * the other way, through a ref to its capture method. Each picture is added to a list that goes
 * along with every bottom button event. The props decide which images and controls appear.
 */
import { Component, createRef, type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StatusBar, View } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { Picture } from '../../../ui/pictures/Picture';
import { CvnText } from '../../../ui/text/CvnText';
import { CameraStyleFactory } from './CameraStyleFactory';
import {
  type CameraOptions,
  type CapturedPicture,
  type FlashMode,
  NativeCameraView,
  type ScanningProps,
} from './NativeCameraView';

/** "left" is the gallery button. `captureImages` are all pictures so far, oldest first. */
export type BottomButtonEvent = { captureImages: CapturedPicture[] } & (
  { type: 'left' } | { type: 'capture'; captureRetakeMode: false; image: CapturedPicture }
);

interface CameraCaptureScreenProps extends ScanningProps {
  /**
   * Read once, when the component is created; later changes to this prop have no effect.
   */
  cameraOptions?: CameraOptions;
  /**
   * Leaves just the live picture, without the title and both rows of buttons.
   */
  hideControls?: boolean;
  flashImages?: Record<FlashMode, ImageSourcePropType>;
  navBackImage?: ImageSourcePropType;
  titleText?: string;
  /** Local address of the photo in the gallery button. */
  galleryImage?: string;
  /** Switches the capture button on; the button itself is drawn. */
  captureButtonImage?: ImageSourcePropType;
  /**
   * Without this image there is no button to change the camera, and the back camera stays in use.
   */
  cameraFlipImage?: ImageSourcePropType;
  /** "left" is the back button. */
  onTopButtonPressed?: (event: { type: 'left' }) => void;
  onBottomButtonPressed?: (event: BottomButtonEvent) => void;
}

interface CameraCaptureScreenState {
  cameraOptions: CameraOptions;
  /**
   * Index into FLASH_MODES; it picks the flash button's image and label.
   */
  flashPosition: number;
  facing: 'back' | 'front';
}

/**
 * Used as a whole when no options are given; an options object from the parent isn't filled up
 * from here.
 */
const DEFAULT_OPTIONS: CameraOptions = { flashMode: 'auto', focusMode: 'on', zoomMode: 'on' };
/**
 * The order in which presses go through the modes. FLASH_LABELS and flashImages need an entry for
 * each of them.
 */
const FLASH_MODES = ['auto', 'on', 'off'] as const;
const FLASH_LABELS = { auto: 'flashAuto', on: 'flashOn', off: 'flashOff' } as const;

/**
 * The full-screen camera. It asks for no permission (see CameraAccess) and leaves it to its screen
 * what a picture or a code is for.
 */
export class CameraCaptureScreen extends Component<
  CameraCaptureScreenProps,
  CameraCaptureScreenState
> {
  override state: CameraCaptureScreenState = {
    cameraOptions: this.props.cameraOptions ?? DEFAULT_OPTIONS,
    flashPosition: 0,
    facing: 'back',
  };

  /**
   * Also kept from the first props, so the scanner frame doesn't follow later changes.
   */
  private scannerOptions = this.props.scannerOptions;
  private liveView = createRef<NativeCameraView>();
  /**
   * Held outside the state because nothing drawn depends on it, so a new picture causes no render.
   */
  private captureImages: CapturedPicture[] = [];

  /**
   * Moves to the next mode and changes position and options in one update, so that button and
   * camera agree. The updater form lets quick presses each build on the one before.
   */
  private onSetFlash = () =>
    this.setState(({ cameraOptions, flashPosition: former }) => {
      // The remainder wraps the index: 0 gives 1, 1 gives 2, and 2 gives 3 % 3 = 0, which is
      // "auto" again.
      const flashPosition = (former + 1) % FLASH_MODES.length;
      const flashMode = FLASH_MODES[flashPosition];
      return { flashPosition, cameraOptions: { ...cameraOptions, flashMode } };
    });

  private onSwitchCameraPressed = () =>
    this.setState(({ facing }) => ({ facing: facing === 'back' ? 'front' : 'back' }));

  private onCaptureImagePressed = async () => {
    // Without a mounted view, or when the capture fails, image is undefined: the press then has no
    // effect and the parent hears nothing.
    const image = await this.liveView.current?.capture().catch(() => undefined);
    if (image) {
      // A new array instead of a push, so the list handed out with an earlier event doesn't grow
      // afterwards.
      this.captureImages = [...this.captureImages, image];
      this.props.onBottomButtonPressed?.({
        type: 'capture',
        captureImages: this.captureImages,
        captureRetakeMode: false,
        image,
      });
    }
  };

  /**
   * Chooses no photo itself; the parent opens the gallery on "left".
   */
  private onGalleryPressed = () =>
    this.props.onBottomButtonPressed?.({ type: 'left', captureImages: this.captureImages });

  /**
   * The props are spread onto the live view first and the state's values follow, so the chosen
   * flash mode wins over the cameraOptions the parent passed. The scanning props reach the view
   * through the same spread.
   */
  override render() {
    const { hideControls } = this.props;
    const { cameraOptions, facing } = this.state;
    return (
      <View style={CameraStyleFactory.getStyle().styles}>
        <StatusBar hidden />
        <Viewfinder>
          <NativeCameraView
            {...this.props}
            ref={this.liveView}
            cameraOptions={cameraOptions}
            scannerOptions={this.scannerOptions}
            facing={facing}
          />
        </Viewfinder>
        {!hideControls && this.renderTopButtons()}
        {!hideControls && this.renderBottomButtons()}
      </View>
    );
  }

  private renderTopButtons() {
    const { navBackImage, flashImages, titleText, onTopButtonPressed } = this.props;
    const { top } = CameraStyleFactory.getStyle();
    // Image and label both come from this mode, so they show the present setting and not the one a
    // press would bring.
    const flashMode = FLASH_MODES[this.state.flashPosition];
    return (
      <View>
        <View style={top.row}>
          <TouchSurface
            style={top.button}
            onPress={() => onTopButtonPressed?.({ type: 'left' })}
            {...describeButton('back', navBackImage ?? onTopButtonPressed)}
          >
            {navBackImage && <Image source={navBackImage} />}
          </TouchSurface>
          <TouchSurface
            style={top.button}
            onPress={this.onSetFlash}
            {...describeButton(FLASH_LABELS[flashMode], flashImages)}
          >
            {flashImages && <Image source={flashImages[flashMode]} />}
          </TouchSurface>
        </View>
        <CvnText style={top.title}>{titleText}</CvnText>
      </View>
    );
  }

  /**
   * The two side areas have the same width and are drawn even when empty, which keeps the capture
   * button in the middle. The gallery area gets its outline only when the parent listens for
   * bottom buttons.
   */
  private renderBottomButtons() {
    const { galleryImage, captureButtonImage, cameraFlipImage, onBottomButtonPressed } = this.props;
    const { bottom } = CameraStyleFactory.getStyle();
    return (
      <View style={bottom.row}>
        <View style={bottom.side}>
          <TouchSurface
            style={[bottom.round, onBottomButtonPressed && bottom._outlined]}
            onPress={this.onGalleryPressed}
            {...describeButton('photoLibrary', onBottomButtonPressed)}
          >
            {galleryImage ? (
              <Picture source={{ uri: galleryImage }} style={bottom.picture} />
            ) : null}
          </TouchSurface>
        </View>
        {captureButtonImage && (
          <TouchSurface
            style={bottom.capture}
            onPress={this.onCaptureImagePressed}
            {...describeButton('takePhoto', captureButtonImage)}
          />
        )}
        <View style={bottom.side}>
          {cameraFlipImage && (
            <TouchSurface
              onPress={this.onSwitchCameraPressed}
              {...describeButton('switchCamera', cameraFlipImage)}
            >
              <Image source={cameraFlipImage} style={bottom.picture} resizeMode="contain" />
            </TouchSurface>
          )}
        </View>
      </View>
    );
  }
}

/** An area that shows nothing and leads nowhere isn't announced as a button. */
function describeButton(name: Parameters<typeof getAccessibilityLabel>[0], purpose: unknown) {
  // Purpose counts only as present or absent: callers pass the image or handler that gives the
  // area its use. Without one it also leaves the tab order.
  return purpose
    ? ({ role: 'button', accessibilityLabel: getAccessibilityLabel(name) } as const)
    : ({ accessible: false, tabIndex: -1 } as const);
}

/**
 * A function component because useWindowSize is a hook, which the class above can't call. The
 * frame's side is worked out again at each render.
 */
function Viewfinder({ children }: { children: ReactNode }) {
  return (
    <View style={CameraStyleFactory.getStyle().backdrop}>
      <View style={CameraStyleFactory.getFrameStyle(useWindowSize())}>{children}</View>
    </View>
  );
}
