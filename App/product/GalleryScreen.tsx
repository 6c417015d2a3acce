/*
 * Shows a product's pictures in a pager whose pages can each be zoomed, with a page number and a
 * back button on top. The layout pass measures the room, and the pager is drawn once that size is
 * known and the screen has had focus. Each page records its zoom as it moves, and the pager
 * consults that record before it turns a page.
 */
import { ReactNativeZoomableView } from '@openspacelabs/react-native-zoomable-view';
import { Image, type LayoutChangeEvent, View } from 'react-native';
import { getAccessibilityLabel } from '../localisation/accessibilityLabels';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { TouchSurface } from '../ui/buttons/TouchSurface';
import { PlaceholderImage } from '../ui/pictures/PlaceholderImage';
import { CvnText } from '../ui/text/CvnText';
import { GalleryStyleFactory } from './gallery/GalleryStyleFactory';
import { ImagePager } from './gallery/ImagePager';
import { canTurnPage, type Zoom } from './logic/canTurnPage';

const BACK = require('../res/images/icon-nav-back.png');
const MAX_ZOOM = 4;

interface GalleryState {
  /**
   * Never set back, so the pager stays mounted, with its page and zoom, when the screen loses
   * focus.
   */
  focused: boolean;
  size: { width: number; height: number } | null;
}

/** A product's pictures on the whole screen, to be zoomed with two fingers or a double tap. */
export class GalleryScreen extends Screen<ScreenProps<'gallery'>, GalleryState>('gallery') {
  override state: GalleryState = { focused: false, size: null };

  /** By page. No state: nothing is drawn from it, and it changes with every move of a finger. */
  private zooms: Zoom[] = [];

  componentDidFocus() {
    this.setState({ focused: true });
  }

  private measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A layout without width is skipped: the pager keeps its last usable size, or waits for a
    // first one.
    if (layout.width > 0) {
      this.setState({ size: { width: layout.width, height: layout.height } });
    }
  };

  private renderPage = (uri: string, index: number) => (
    <View key={index} style={GalleryStyleFactory.getStyle().page}>
      <ReactNativeZoomableView
        minZoom={1}
        maxZoom={MAX_ZOOM}
        zoomStep={1}
        disablePanOnInitialZoom
        visualTouchFeedbackEnabled={false}
        onPanResponderTerminationRequest={() => true}
        onTransform={({ zoomLevel: scale, offsetX, originalWidth: width }) => {
          // The offset is multiplied by the zoom to get the distance moved on the screen: an
          // offset of 30 at zoom 2 is stored as 60.
          this.zooms[index] = { scale, translationX: offsetX * scale, width };
        }}
      >
        <PlaceholderImage
          source={{ uri }}
          style={this.state.size}
          contentFit="contain"
          draggable={false}
          alt={`${getAccessibilityLabel('picture')} ${index + 1}`}
        />
      </ReactNativeZoomableView>
    </View>
  );

  /**
   * The back button does not wait for focus or size, so the screen can be left at once. `canTurn`
   * reads `zooms` at the moment of the gesture and passes undefined for a page that has not
   * reported a transform yet.
   */
  override render() {
    const { images, initialPage, navigator } = this.props;
    const { focused, size } = this.state;
    const table = GalleryStyleFactory.getStyle();
    return (
      <View style={table.styles} onLayout={this.measure}>
        {focused && size && (
          <ImagePager
            {...size}
            initialPage={initialPage}
            canTurn={(travel, page) => canTurnPage(travel, this.zooms[page])}
            renderPagination={(page, count) => (
              <CvnText style={table.pageNumber} aria-live="polite">
                {`${page + 1} / ${count}`}
              </CvnText>
            )}
          >
            {images.map(this.renderPage)}
          </ImagePager>
        )}
        <TouchSurface
          style={table.backButton}
          onPress={navigator.back}
          role="button"
          accessibilityLabel={getAccessibilityLabel('back')}
        >
          <Image source={BACK} />
        </TouchSurface>
      </View>
    );
  }
}
