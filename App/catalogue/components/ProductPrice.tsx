/*
 * Lays out a product's price and its former price, side by side or stacked. The rules in
 * priceRules decide on colour and layout, and the style table is made for the width of the cell.
 */
import { View } from 'react-native';
import type { ProductListItem } from '../../core/common/types/Product';
import { decorateNumber } from '../../core/utils/money';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { hasFormerPrice, isReduced, isSideBySide } from '../logic/priceRules';
import { ProductItemStyleFactory } from './ProductItemStyleFactory';

interface ProductPriceProps {
  item: ProductListItem;
  itemWidth: number;
  /** Another cell of the row shows two lines: leave room for the second one. */
  hasTwoLines?: boolean;
}

/** The price and, where the product was reduced, the former one. */
export function ProductPrice({ item, itemWidth, hasTwoLines }: ProductPriceProps) {
  const table = ProductItemStyleFactory.getStyle(itemWidth);
  const { styles, amount, from, red, black, row, left, right } = table.price;
  const colour = isReduced(item) ? red : black;
  const isOneRow = isSideBySide(itemWidth, item);
  // Fills up cells that take one line: those with both prices in a row and those without a former
  // price. A stacked pair has its two lines already. If a neighbour shows two lines, a cell with a
  // single price gets the empty line and ends level with it.
  const emptyLine = hasTwoLines && (isOneRow || !hasFormerPrice(item)) && (
    <View style={table.emptyLine} />
  );
  const formerPrice = hasFormerPrice(item) && (
    <CvnText style={[table.formerPrice, isOneRow && right]} numberOfLines={1}>
      {decorateNumber(item.StrikethroughPrice)}
    </CvnText>
  );
  // The "from" label is nested in the same text, so it shares the one line and is cut off together
  // with the amount.
  const price = (
    <CvnText style={[styles, amount, colour, isOneRow && left]} numberOfLines={1}>
      {item.IsFromPrice && (
        <CvnText style={from}>{LabelStore.getLabelWithKey('productListScreen-From')} </CvnText>
      )}
      {decorateNumber(item.Price)}
    </CvnText>
  );
  return (
    <>
      {isOneRow ? (
        <View style={row}>
          {price}
          {formerPrice}
        </View>
      ) : (
        <>
          {price}
          {formerPrice}
        </>
      )}
      {emptyLine}
    </>
  );
}
