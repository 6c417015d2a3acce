/*
 * Draws one boutique's card: a header, the ordinary lines, then the pre-orders, with a divider
 * only where both groups have lines. The remaining inputs are passed on to each row untouched, and
 * `memo` skips the drawing while all inputs are identical, so callers should keep their references
 * stable.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { GridLayout } from '../../../core/common/GridLayout';
import type { BasketBoutique, BasketItem } from '../../../core/common/types/Basket';
import { isVoucherOnlyBoutique } from '../../../core/utils/productRules';
import { CheckoutBoutiqueHeader } from '../../components/CheckoutBoutiqueHeader';
import { getEstimateText } from '../../logic/getEstimateText';
import { splitPreOrders } from '../../logic/lineRules';
import { BagStyleFactory } from './BagStyleFactory';
import { CartItemRow, type CartRowInputs } from './CartItemRow';

/** The lines that one boutique sends. Its inputs stay the same while the screen's boxes open. */
export const CartBoutiqueSection = memo(function CartBoutiqueSection({
  boutique,
  ...rowInputs
}: CartRowInputs & { boutique: BasketBoutique }) {
  const { boutique: table, _tabletCard } = BagStyleFactory.getStyle();
  const items = getEntries(boutique.Items);
  const { ordinary, preOrders } = splitPreOrders(items);
  // Judged over all the lines together; a boutique of vouchers alone shows no delivery estimate.
  const isShipped = !isVoucherOnlyBoutique(items);

  // Called once per group, so `index` starts again: with two ordinary lines and one pre-order, the
  // first and third rows carry an estimate, and the second and third count as last.
  const renderRows = (lines: BasketItem[]) =>
    lines.map((line, index) => (
      <CartItemRow
        key={line.Id ?? index}
        item={line}
        estimatedDelivery={index === 0 && isShipped ? getEstimateText(line) : ''}
        isLast={index === lines.length - 1}
        {...rowInputs}
      />
    ));

  // The header prefers the first line if that names its boutique, and falls back on the boutique
  // itself, also when there are no lines.
  return (
    <View style={[table.styles, GridLayout.isTablet && _tabletCard]}>
      <CheckoutBoutiqueHeader
        boutique={items[0]?.BoutiqueName ? items[0] : boutique}
        extraStyle={table.heading}
      />
      {renderRows(ordinary)}
      {ordinary.length > 0 && preOrders.length > 0 && <View style={table.divider} />}
      {renderRows(preOrders)}
    </View>
  );
});
