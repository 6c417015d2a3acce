/*
 * Draws one wishlist entry as a line of goods, with a cross in the corner that removes it. The
 * entry goes through `buildWishlistLine`, and the ids of the resulting line are bound into the
 * callbacks, so the owner of the list hears of a product and a size by id. The row keeps no state
 * of its own: changes come in by props and the shopper's wishes go out by callbacks.
 */
import { memo, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { WishlistItem } from '../../../core/common/types/Wishlist';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { OrderItem } from '../../components/OrderItem';
import { buildWishlistLine } from '../logic/buildWishlistLine';
import { WishlistStyleFactory } from './WishlistStyleFactory';

interface WishlistRowProps {
  entry: WishlistItem;
  isLast: boolean;
  /** Why the entry's last change wasn't made. */
  refusal?: ReactNode;
  navigator?: NavigationDelegate;
  /** Only makes the row draw its texts again when it changes. */
  labels?: unknown;
  onOpen: (productId: Identifier, variantId?: Identifier | null) => void;
  onRemove: (productId: Identifier) => void;
  onSaveSize: (productId: Identifier, variantId?: Identifier) => void;
  onAddToBag: (productId: Identifier, variantId?: Identifier | null) => void;
}

/**
 * `memo` compares props one by one by identity, so a changed entry must be a new object, and
 * callbacks made afresh at each draw of the list would draw each row again.
 */
export const WishlistRow = memo(function WishlistRow(props: WishlistRowProps) {
  const { row } = WishlistStyleFactory.getStyle();
  const line = buildWishlistLine(props.entry);
  const { Id, VariantId } = line;
  return (
    <View style={[row.styles, props.isLast && row._last]}>
      <OrderItem
        isWishList
        item={{
          ...line,
          // The saved size travels with the product; without one `VariantId` is empty, which the
          // callback's type allows.
          onPressAddToBag: () => props.onAddToBag(Id, VariantId),
          onPressAddVariant: props.onSaveSize,
          onProductImagePress: () => props.onOpen(Id, VariantId),
        }}
        variantIndex={line.VariantSelected?.SelectedIndex ?? -1}
        navigator={props.navigator}
      />
      {props.refusal}
      <TouchSurface
        style={row.remove}
        onPress={() => props.onRemove(Id)}
        role="button"
        accessibilityLabel={`${getAccessibilityLabel('remove')}, ${getText(line.Title)}`}
      >
        <Image source={require('../../../res/images/icon-close-black.png')} style={row.cross} />
      </TouchSurface>
    </View>
  );
});
