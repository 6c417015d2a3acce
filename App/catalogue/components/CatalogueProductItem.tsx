/*
 * Draws one product as a cell that is a single link: price badge, picture, then designer and
 * title. The cell's width goes to the style factory, and the picture size in the table that comes
 * back also decides which image is asked for. No state is kept, and a press is left to the parent.
 */
import { View } from 'react-native';
import type { ProductListItem } from '../../core/common/types/Product';
import { resizeImage } from '../../core/utils/images';
import { CvnText } from '../../ui/text/CvnText';
import { PlaceholderImage } from '../../ui/pictures/PlaceholderImage';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { ProductItemStyleFactory } from './ProductItemStyleFactory';
import { SellUpToBadge } from './SellUpToBadge';

interface CatalogueProductItemProps {
  item: ProductListItem;
  itemWidth: number;
  isFirstRow?: boolean;
  isLastRow?: boolean;
  onPress: () => void;
}

/** A product of the sell-back catalogue: what the marketplace pays for it, and nothing to buy. */
export function CatalogueProductItem({
  item,
  itemWidth,
  isFirstRow,
  isLastRow,
  onPress,
}: CatalogueProductItemProps) {
  const table = ProductItemStyleFactory.getStyle(itemWidth);
  // A null or undefined price goes to the badge as 0. A missing designer leaves an empty text
  // line, as the text itself is still drawn.
  const { card, firstRow, lastRow, badgeRow, details, text } = table.catalogue;
  // Read from the style table, so that the box and the requested image can't differ in size.
  const { width, height } = table.image;
  return (
    <TouchSurface
      style={[card, { width: itemWidth }, isFirstRow && firstRow, isLastRow && lastRow]}
      activeStyle={null}
      onPress={onPress}
      role="link"
    >
      <View style={badgeRow}>
        <SellUpToBadge price={item.SellbackCataloguePrice ?? 0} />
      </View>
      <PlaceholderImage
        style={table.image}
        source={{ uri: resizeImage(item.ImageUrl, width, height).url }}
      />
      <View style={details}>
        <CvnText style={[table.designer.styles, text]} numberOfLines={1}>
          {item.Designer?.Name?.toLocaleUpperCase()}
        </CvnText>
        <CvnText style={[table.title, text]} numberOfLines={1}>
          {item.Title}
        </CvnText>
      </View>
    </TouchSurface>
  );
}
