/*
 * Draws one line of the bag: the delivery estimate, the product, the edit and wishlist buttons,
 * the guarantee and the cross that removes the line. The row keeps no state of its own. Each press
 * goes back to the owner through a callback, and those for editing, moving, removing and the
 * guarantee hand over the same BasketItem that was passed in. Only the product part sees a
 * converted form, which buildOrderLine makes from that item.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { BasketItem, SellbackInsuranceOption } from '../../../core/common/types/Basket';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { labelsOf } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { LineGuarantee } from '../../components/LineGuarantee';
import { OrderItem, type OrderItemLine } from '../../components/OrderItem';
import { buildOrderLine } from '../../logic/lineRules';
import { BagStyleFactory } from './BagStyleFactory';

const CROSS = require('../../../res/images/icon-close-black.png');
const FILLED_HEART = require('../../../res/images/icon-heart-filled.png');
const HEART = require('../../../res/images/icon-heart-outline.png');

export interface CartRowEvents {
  onEditCartItem: (line: BasketItem) => void;
  onMoveToWishList: (line: BasketItem) => void;
  onRemoveCartItem: (line: BasketItem) => void;
  /**
   * Typed after OrderItemLine because the row doesn't call it: it is put into the line object that
   * OrderItem receives.
   */
  onProductImagePress: OrderItemLine['onProductImagePress'];
  onSelectSellBackGuaranteeCoupon: (option: SellbackInsuranceOption, line: BasketItem) => void;
}

/** What all rows of the bag are given alike. */
export interface CartRowInputs extends CartRowEvents {
  /**
   * Product ids as strings, since the row compares them with a strict includes.
   */
  wishlistIds: string[];
  isCreditsChecked: boolean;
}

interface CartItemRowProps extends CartRowInputs {
  item: BasketItem;
  /**
   * An empty string leaves the estimate out altogether, so no blank text stands above the box.
   */
  estimatedDelivery: string;
  isLast: boolean;
}

const getLabel = labelsOf('cartScreen-');

export function CartItemRow(props: CartItemRowProps) {
  // The other callbacks are read from props at the moment of the press, inside closures that add
  // the item.
  const { item, estimatedDelivery, isLast, wishlistIds, onProductImagePress } = props;
  const table = BagStyleFactory.getStyle().line;
  // The id is turned into a string first, because includes doesn't convert: 4711 would not be
  // found in ['4711']. The result only picks the filled or the outlined heart; a press calls
  // onMoveToWishList in both cases. Voucher items get no such button.
  const isFavourite = wishlistIds.includes(String(item.ProductId));
  return (
    <View style={[table.styles, isLast && table._last]}>
      {estimatedDelivery !== '' && <CvnText style={table.estimate}>{estimatedDelivery}</CvnText>}
      <View style={table.box}>
        <View style={table.body}>
          <OrderItem
            item={{ ...buildOrderLine(item), onProductImagePress }}
            isCreditsChecked={props.isCreditsChecked}
          />
          <View style={table.buttons}>
            <CvnCtaButton
              buttonText={getLabel('edit')}
              buttonStyle={table.edit}
              buttonTextStyle={table.buttonText}
              onPress={() => props.onEditCartItem(item)}
            />
            {!item.IsVoucherItem && (
              <CvnCtaButton buttonStyle={table.move} onPress={() => props.onMoveToWishList(item)}>
                <Image source={isFavourite ? FILLED_HEART : HEART} style={table.heart} />
                <CvnText style={table.buttonText} numberOfLines={1}>
                  {getLabel('moveToFavorites')}
                </CvnText>
              </CvnCtaButton>
            )}
          </View>
        </View>
        <LineGuarantee
          line={item}
          isHideDescAtStart={false}
          styleToogleable={{ containerContent: table.guarantee }}
          onSelectCoupon={(option) => props.onSelectSellBackGuaranteeCoupon(option, item)}
        />
        <TouchSurface
          style={table.remove.styles}
          onPress={() => props.onRemoveCartItem(item)}
          role="button"
          accessibilityLabel={`${getAccessibilityLabel('remove')}, ${getText(item.ProductTitle)}`}
        >
          <Image source={CROSS} style={table.remove.image} />
        </TouchSurface>
      </View>
    </View>
  );
}
