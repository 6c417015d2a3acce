import { Dimensions, Platform } from 'react-native';
import { GridLayout } from '../core/common/GridLayout';
import { Colors, NavBarHeight, Shapes } from '../core/common/styleTokens';
import { getTabletImageScale } from '../ui/layout/tabletScales';

const BLOCK_MARGIN = 20;

/** The product page's frame: its panes, the box of its pictures and the gaps between its blocks. */
export const ProductDetailStyleFactory = {
  getStyle() {
    const { isTablet } = GridLayout;
    const isIos = Platform.OS === 'ios';
    const paneWidth = Dimensions.get('window').width / (isTablet ? 2 : 1);
    const imageWidth = paneWidth - (isTablet && isIos ? 2 * BLOCK_MARGIN : 0);
    const phoneSpinnerTop = isIos ? 60 : 40;
    return {
      imageBox: {
        width: imageWidth,
        height: imageWidth * (isTablet ? getTabletImageScale() : 1.2),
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
