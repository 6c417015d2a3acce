/*
 * Wraps the camera of expo-camera, takes pictures and, if asked, reads QR codes. The parent calls
 * capture through a ref, while codes come back through onReadCode. Scanning waits for a decoder
 * that is prepared after mounting and tried again until it loads; the live picture doesn't wait
 * for it.
 */
import { type BarcodeScanningResult, type BarcodeSettings, CameraView } from 'expo-camera';
import { Component, createRef } from 'react';
import { View } from 'react-native';
import { inBackground } from '../../../core/common/inBackground';
import { photoLibrary } from '../../../core/platform/photoLibrary';
import { prepareQrDecoder } from '../../../core/platform/qrDecoder';
import { CameraStyleFactory } from './CameraStyleFactory';

export type FlashMode = 'auto' | 'on' | 'off';

/** The view is always square, focuses by itself and never zooms: only the flash can be set. */
export interface CameraOptions {
  /**
   * The one option that is passed on to the camera.
   */
  flashMode?: FlashMode;
  focusMode?: 'on' | 'off';
  zoomMode?: 'on' | 'off';
  ratioOverlay?: string;
  ratioOverlayColor?: string;
}

export interface ScannerOptions {
  /**
   * Margin on both the left and the right of the frame, 30 if not given, which makes the frame 60
   * narrower than the view.
   */
  offsetForScannerFrame?: number;
  heightForScannerFrame?: number;
  /**
   * Used only where frameColor isn't given; white is the last resort.
   */
  colorForScannerFrame?: string;
}

export interface CapturedPicture {
  uri: string;
  width: number;
  height: number;
}

export interface ReadCodeEvent {
  nativeEvent: { codeStringValue: string };
}

export interface ScanningProps {
  scanBarcode?: boolean;
  /** A frame to aim with, crossed by a line in `laserColor`. */
  showFrame?: boolean;
  laserColor?: string;
  frameColor?: string;
  surfaceColor?: string;
  scannerOptions?: ScannerOptions;
  /** Called again and again while a code is in sight. */
  onReadCode?: (event: ReadCodeEvent) => void;
}

interface NativeCameraViewProps extends ScanningProps {
  cameraOptions: CameraOptions;
  facing: 'back' | 'front';
}

const QR_CODES: BarcodeSettings = { barcodeTypes: ['qr'] };
/**
 * Pause between a failed attempt to prepare the decoder and the next.
 */
const RETRY_MS = 2000;

/** The camera's live picture. */
export class NativeCameraView extends Component<NativeCameraViewProps, { canDecode: boolean }> {
  override state = { canDecode: false };

  private camera = createRef<CameraView>();
  private retry?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    // The decoder is prepared only here, so scanBarcode has to be set from the first render for
    // codes to be read.
    if (this.props.scanBarcode) {
      this.prepareDecoder();
    }
  }

  override componentWillUnmount() {
    // A waiting retry would otherwise run for a view that is gone.
    clearTimeout(this.retry);
  }

  /** The picture also goes to the photo library; it is of use even where that fails. */
  async capture(): Promise<CapturedPicture> {
    const picture = await this.camera.current?.takePictureAsync({ imageType: 'jpg' });
    // Covers a camera that isn't mounted as well as one that returns nothing. Callers must handle
    // the rejection.
    if (!picture) {
      throw new Error('The camera gave no picture');
    }
    // Not awaited, so the picture is returned without waiting for the library to store it.
    inBackground(photoLibrary.save(picture.uri));
    return picture;
  }

  /**
   * Success sets canDecode, and the render that follows turns scanning on. A failure leads to
   * another attempt after the pause, with no limit on their number.
   */
  private prepareDecoder = () => {
    prepareQrDecoder().then(
      () => this.setState({ canDecode: true }),
      () => {
        // The ref is empty once the view is unmounted, so an attempt that fails after that starts
        // no new timer, which nothing would clear.
        if (this.camera.current) {
          this.retry = setTimeout(this.prepareDecoder, RETRY_MS);
        }
      },
    );
  };

  /**
   * Passes on just the text of the code, in the event shape that onReadCode expects.
   */
  private reportCode = ({ data }: BarcodeScanningResult) =>
    this.props.onReadCode?.({ nativeEvent: { codeStringValue: data } });

  override render() {
    const { cameraOptions, facing, scanBarcode, showFrame, surfaceColor } = this.props;
    const { liveView } = CameraStyleFactory.getStyle();
    // Settings and handler are given to the camera together, and only when scanning is both wanted
    // and possible.
    const isScanning = scanBarcode && this.state.canDecode;
    return (
      <View style={[liveView, { backgroundColor: surfaceColor }]}>
        <CameraView
          ref={this.camera}
          style={liveView}
          facing={facing}
          flash={cameraOptions.flashMode}
          // The package's "on" focuses once and locks; "off" follows the subject.
          autofocus="off"
          barcodeScannerSettings={isScanning ? QR_CODES : undefined}
          onBarcodeScanned={isScanning ? this.reportCode : undefined}
        />
        {scanBarcode && showFrame && this.renderScannerFrame()}
      </View>
    );
  }

  /**
   * Drawn as soon as scanning is asked for, even before the decoder is ready. Its holder lies over
   * the whole picture but lets touches through.
   */
  private renderScannerFrame() {
    const { scannerOptions = {}, frameColor, laserColor } = this.props;
    const {
      offsetForScannerFrame: marginHorizontal = 30,
      heightForScannerFrame: height = 200,
      colorForScannerFrame = 'white',
    } = scannerOptions;
    const { holder, frame, laser } = CameraStyleFactory.getStyle().scanner;
    const borderColor = frameColor ?? colorForScannerFrame;
    return (
      <View style={holder}>
        <View style={[frame, { marginHorizontal, height, borderColor }]}>
          <View style={[laser, { backgroundColor: laserColor }]} />
        </View>
      </View>
    );
  }
}
