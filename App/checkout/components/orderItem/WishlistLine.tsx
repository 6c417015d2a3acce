/*
 * Draws one favourite with its picture, facts, size choice and a single main button whose meaning
 * follows the picked size. The saved size arrives as a position, and the pick is local state that
 * starts there. A different size in stock turns the button into a save through onPressAddVariant;
 * once the parent passes the new saved position down, the pick is reset and the same button adds
 * to the bag. The handlers travel on the item and are optional.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { OrderLineItem } from '../../../core/common/types/Order';
import { LabelStore } from '../../../localisation/LabelStore';
import { HorizontalScroll } from '../../../product/components/HorizontalScroll';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getDesignerName } from '../../logic/lineRules';
import { OrderItemStyleFactory } from '../OrderItemStyleFactory';
import { LineFact, LineHeading, LinePicture, LinePrices } from './LineParts';

const CLICK_LOCK_MS = 250;

/** A favourite as the wishlist prepares it for its row. `Quantity` is the stock that is left. */
export interface WishlistLineItem extends Pick<
  OrderLineItem,
  'Designer' | 'Title' | 'ImageUrl' | 'Quantity' | 'ListAmount'
> {
  Id: Identifier;
  VariantId?: Identifier | null;
  Variants?: {
    VariantId?: Identifier;
    Description?: string;
    Availability?: { Selected?: boolean; InStock?: boolean }[];
  }[];
  /**
   * Texts of the size buttons. They must keep the order of `Variants`, because the index picked
   * here is looked up there.
   */
  variantsDescription?: string[];
  isHasSizeSelection?: boolean;
  /** The size that is saved with the favourite. */
  VariantSelected?: { Description?: string; SelectedIndex?: number };
  onPressAddToBag?: (item: WishlistLineItem) => void;
  onPressAddVariant?: (id: Identifier, variantId: Identifier | undefined) => void;
  /**
   * The literal types pin down the two constants that the row passes along with the ids.
   */
  onProductImagePress?: (
    id: Identifier,
    isVoucher: false,
    variantId: Identifier | null | undefined,
    isHasSizeSelection: true,
  ) => void;
}

export interface WishlistLineProps {
  item: WishlistLineItem;
  /** Position of the saved size, -1 for none. */
  variantIndex?: number;
  /**
   * Controls whether the list price appears at all; it is passed on as showListPrice and strikes
   * nothing by itself.
   */
  showStrikePrice?: boolean;
  navigator?: NavigationDelegate;
}

/** A favourite goes into the bag in its saved size only: another pick is saved first. */
export function WishlistLine({
  item,
  variantIndex: savedIndex = -1,
  showStrikePrice = true,
  navigator,
}: WishlistLineProps) {
  const table = OrderItemStyleFactory.getStyle();
  // The pick is stored with the saved position it was made against, so that a later change of that
  // position can be noticed.
  const [pick, setPick] = useState({ savedIndex, index: savedIndex });
  // Setting state during render makes React run this component again before its children, so no
  // frame shows the outdated pick. The condition ends the repetition, since the new state holds
  // the current position. With 1 saved and 3 picked, a save that brings savedIndex to 3 resets the
  // pick to 3, and the button goes from update to add to bag.
  if (pick.savedIndex !== savedIndex) {
    setPick({ savedIndex, index: savedIndex });
  }
  const choose = (index: number) => setPick({ savedIndex, index });

  const { Id, VariantId, onProductImagePress } = item;
  const variants = getEntries(item.Variants);
  // Only the first availability entry is consulted. An index of -1 or past the end finds no
  // variant and counts as not in stock.
  const isInStock = (index: number) => Boolean(variants[index]?.Availability?.[0]?.InStock);
  const isAvailable = isInStock(pick.index);
  // With size 0 saved, picking 2 in stock gives the update button, and picking 2 out of stock
  // gives the sold-out one. A pick of -1 is neither changed nor sold out: the button keeps its
  // add-to-bag text but is disabled until a size is chosen.
  const isChanged = isAvailable && pick.index !== savedIndex;
  const isSoldOut = pick.index >= 0 && !isAvailable;
  const buttonKey = isChanged
    ? 'OrderDetailScreen-UPDATE'
    : isSoldOut
      ? 'productListScreen-soldOut'
      : 'productDetailScreen-cartModal-addToBag';

  // The button can read variants[pick.index] unchecked, because isChanged implies stock and so an
  // existing variant. The picture's handler stays undefined when the item has none, which makes
  // LinePicture draw a plain view instead of a link.
  return (
    <View style={[table.styles, table.row]}>
      <LinePicture
        line={item}
        style={table.image.styles}
        onPress={onProductImagePress && (() => onProductImagePress(Id, false, VariantId, true))}
      />
      <View style={table.texts}>
        <LineHeading brand={getDesignerName(item)} title={getText(item.Title)} />
        {item.isHasSizeSelection && (
          <LineFact labelKey="orderItem-size" value={item.VariantSelected?.Description} />
        )}
        <LinePrices line={{ ListAmount: item.ListAmount }} showListPrice={showStrikePrice} />
        {item.isHasSizeSelection && (
          <HorizontalScroll
            isWishList
            buttonArray={item.variantsDescription ?? []}
            selectedIndex={pick.index}
            isInStock={isInStock}
            onIndexChange={choose}
            navigator={navigator}
          />
        )}
        {item.Quantity === 1 && (
          <CvnText style={table.wishlist.lastOne} numberOfLines={1}>
            {LabelStore.getLabelWithKey('wishProductListingScreen-OnlyOneLeft')}
          </CvnText>
        )}
        <View style={table.wishlist.buttons}>
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            smallStyle
            buttonText={LabelStore.getLabelWithKey(buttonKey)}
            buttonStyle={[table.wishlist.button, !isAvailable && table.wishlist._inactive]}
            buttonDisabled={!isAvailable}
            clickLockTime={CLICK_LOCK_MS}
            onPress={() =>
              isChanged
                ? item.onPressAddVariant?.(Id, variants[pick.index].VariantId)
                : item.onPressAddToBag?.(item)
            }
          />
          {isChanged && (
            <TouchSurface onPress={() => choose(savedIndex)} hitSlop={10} role="button">
              <CvnText style={table.wishlist.cancel}>
                {LabelStore.getLabelWithKey('selectAddressScreen-cancelBtn')}
              </CvnText>
            </TouchSurface>
          )}
        </View>
      </View>
    </View>
  );
}
