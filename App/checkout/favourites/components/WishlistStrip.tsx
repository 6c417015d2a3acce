/*
 * Shows the wishlist entries that are in stock as a horizontal strip of product cells. Entries are
 * filtered and turned into products, and the cells report the height of each designer's name
 * through `keepHeight`. The heights are kept in state and handed back to the strip with their
 * maximum, so that the buttons below the names line up. With nothing in stock only the empty
 * container is drawn, without the header.
 */
import { type ReactElement, useMemo, useState } from 'react';
import { View } from 'react-native';
import type { ProductCellsProps } from '../../../catalogue/components/ProductCells';
import { ProductListStyleFactory } from '../../../catalogue/components/ProductListStyleFactory';
import { ProductStrip } from '../../../catalogue/components/ProductStrip';
import { isSideBySide } from '../../../catalogue/logic/priceRules';
import { readProduct } from '../../../core/api/readProduct';
import { GridLayout } from '../../../core/common/GridLayout';
import type { WishlistItem } from '../../../core/common/types/Wishlist';
import { useWindowSize } from '../../../core/common/windowSize';
import { getWishListMaxProductItemWidth } from '../../../core/utils/screenSize';
import { WishlistStyleFactory } from './WishlistStyleFactory';

interface WishlistStripProps extends Pick<
  ProductCellsProps,
  'wishlistIds' | 'onSelectItem' | 'onClickBottomActionButton'
> {
  entries: WishlistItem[];
  header: ReactElement | null;
}

/**
 * A window 900 wide gives cells of 900 / 4.5 = 200.
 */
const CELLS_ON_TABLETS = 4.5;

/** The favourites that are in stock, in one row whose buttons stand level. */
export function WishlistStrip({ entries, header, ...inputs }: WishlistStripProps) {
  const { width } = useWindowSize();
  // Kept until `entries` changes, so a newly reported height doesn't build all products again.
  const products = useMemo(
    () => entries.filter(({ InStock }) => InStock).map(readProduct),
    [entries],
  );
  // One height for each designer, whose name may take several lines.
  const [heights, setHeights] = useState<Record<string, number>>({});
  // Handing back `known` itself makes React skip the redraw. A new object for an unchanged height
  // would draw the strip again, and cells that then report again would keep it going.
  const keepHeight = (height: number, name: string) =>
    // A covered page measures nothing.
    setHeights((known) =>
      !height || known[name] === height ? known : { ...known, [name]: height },
    );

  const productItemWidth = GridLayout.isTablet ? width / CELLS_ON_TABLETS : undefined;
  const cellWidth = getWishListMaxProductItemWidth(
    { orientation: 'horizontal', productItemWidth },
    ProductListStyleFactory.getStyle(),
  );
  // Only designers now shown count: with names 20 and 40 high the maximum is 40, and it falls to
  // 20 once the taller one's last product leaves. Without products the maximum would be -Infinity,
  // but then no strip is drawn.
  const shownHeights = products.map(({ Designer }) => heights[Designer?.Name ?? ''] ?? 0);

  return (
    <View style={WishlistStyleFactory.getStyle().strip}>
      {products.length > 0 && (
        <ProductStrip
          {...inputs}
          products={products}
          productItemWidth={productItemWidth}
          listHeaderComponent={header}
          shouldShowAddToBagCtaButton
          isFromCart
          isHasPriceWithTwoLine={products.some((product) => !isSideBySide(cellWidth, product))}
          titleHeightList={heights}
          maxTitleHeight={Math.max(...shownHeights)}
          // Cells are drawn as they come into sight: those so far are levelled, and new ones report.
          isFinishRender
          isMustRerender
          onRenderRow={keepHeight}
        />
      )}
    </View>
  );
}
