import { Platform } from 'react-native';
import { GridLayout } from '../core/common/GridLayout';
import { Colors, NavBarHeight, Shapes, TabBarHeight } from '../core/common/styleTokens';
import { getWindowSize } from '../core/common/windowSize';
import { getTabletImageScale } from '../ui/layout/tabletScales';

const BLOCK_MARGIN = 20;

/** The product page's frame: its panes, the box of its pictures and the gaps between its blocks. */
export const ProductDetailStyleFactory = {
  getStyle() {
    const { isTablet } = GridLayout;
    const isIos = Platform.OS === 'ios';
    const window = getWindowSize();
    const paneWidth = window.width / (isTablet ? 2 : 1);
    const imageWidth = paneWidth - (isTablet && isIos ? 2 * BLOCK_MARGIN : 0);
    // A phone held sideways shows the whole picture between the bars.
    const freeHeight = window.height - NavBarHeight - TabBarHeight;
    const phoneSpinnerTop = isIos ? 60 : 40;
    return {
      imageBox: {
        width: imageWidth,
        height: isTablet
          ? imageWidth * getTabletImageScale()
          : Math.min(imageWidth * 1.2, freeHeight),
      },
      fill: { flex: 1 },
      picturePane: { alignItems: 'center' },
      contentPane: Colors._bgGrey,
      scrollContent: { padding: isTablet ? 12 : 0 },
      /** The phones' bar lies over the page. */
      underBar: { flex: 1, marginTop: isTablet ? 0 : NavBarHeight },
      loadingIndicator: { marginTop: isTablet ? 0 : phoneSpinnerTop },
      vipBadge: { left: 15, top: isTablet ? 15 : NavBarHeight },
      blockDivider: {
        ...Colors._bgGrey,
        ...(!isTablet && Shapes.topBottomGreyBorder),
        height: 12,
      },
    } as const;
  },
};
