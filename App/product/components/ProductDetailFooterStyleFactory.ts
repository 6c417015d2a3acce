/*
 * Adapts the shared highlight button styles to the product footer: the bar and cells are taken
 * over, most borders go, and the buttons divide the width equally. Each call builds a new object,
 * because the text style depends on the number of buttons.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';
import { HighlightButtonStyleFactory } from '../../ui/buttons/HighlightButtonStyleFactory';

export const ProductDetailFooterStyleFactory = {
  /** Three buttons share a phone's width only in smaller type. */
  getStyle(buttonCount: number) {
    const { tabBar, tabBarCell, tabBarWishCell } = HighlightButtonStyleFactory.getStyle();
    // Three buttons on a phone are crowded; two, or three on a tablet, are not. `text` is then
    // `false`, which React Native ignores as a style.
    const isCrowded = buttonCount > 2 && !GridLayout.isTablet;
    const button = { flex: 1, borderWidth: 0, paddingHorizontal: 2 };
    return {
      bar: { ...tabBar.styles, ...Colors._white },
      heartCell: { ...tabBarWishCell.styles, borderWidth: 0, borderBottomWidth: 0 },
      heart: { width: 24, height: 24 },
      spinner: Colors.grey,
      whiteButton: { ...button, borderRightWidth: 1 },
      blackButton: { ...button, ...tabBarCell.active.styles },
      soldOut: { ...button, ...tabBarCell.disabled.styles },
      text: isCrowded && { ...Texts.Lato_11_900, letterSpacing: 0.3 },
    };
  },
};
