/*
 * Lays out a product or voucher line from smaller parts, with the picture on the left and the
 * texts beside it. `OrderItem` picks between the wishlist layout and `GoodsLine` by the
 * `isWishList` flag, and `GoodsLine` hands the item, or single values of it, to the parts. It
 * holds no state itself: flags and callbacks in the props decide which parts may appear, and
 * presses go back out through callbacks in the props or on the item.
 */
import { Image, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { ProductConditionLabel } from '../../catalogue/components/ProductConditionLabel';
import { getText } from '../../core/common/getText';
import type { Identifier } from '../../core/common/types/Identifier';
import type { OrderLineItem, Shipment } from '../../core/common/types/Order';
import { isPreOrderProduct } from '../../core/utils/productRules';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { getDesignerName } from '../logic/lineRules';
import { LineCredits, LineDiscounts, LineRebates } from './orderItem/LineBenefits';
import { LineFact, LineHeading, LinePicture, LinePrices } from './orderItem/LineParts';
import { ReturnLabel } from './orderItem/ReturnLabel';
import { SellBackOffer } from './orderItem/SellBackOffer';
import { WishlistLine, type WishlistLineProps } from './orderItem/WishlistLine';
import { OrderItemStyleFactory } from './OrderItemStyleFactory';

const QR_ICON = require('../../res/images/qr-icon.png');

/** Lines of the bag and the checkout get this shape from `buildOrderLine`. */
export interface OrderItemLine extends OrderLineItem {
  /**
   * Without it the picture gets no press handler, so the item itself decides whether its picture
   * can be pressed.
   */
  onProductImagePress?: (
    productId: Identifier,
    isVoucher: boolean | undefined,
    variantId: Identifier | undefined,
  ) => void;
}

interface GoodsLineProps {
  /**
   * The optional `false` lets callers leave the flag out, and TypeScript still tells the two prop
   * types apart by it.
   */
  isWishList?: false;
  item: OrderItemLine;
  /** Not bought yet: "You pay" instead of "You paid", and no word of returns. */
  isFromCart?: boolean;
  /**
   * Only tightens the margin below the ribbon, from 8 to 5.
   */
  isFromCheckout?: boolean;
  /** In the list of orders: the picture is centred, and credits are left out. */
  isFromListing?: boolean;
  showDiscounts?: boolean;
  showRebates?: boolean;
  showStrikePrice?: boolean;
  /** Needs the `navigator`. */
  enableSellBack?: boolean;
  isCreditsChecked?: boolean;
  /**
   * Read only by the return label, so it has no effect while `isFromCart` is true.
   */
  shipment?: Pick<Shipment, 'Status'>;
  /**
   * Takes the place of the default picture style instead of adding to it, so it has to bring its
   * own width and height.
   */
  imageStyle?: ImageStyle & { width: number; height: number };
  RightSectionStyle?: StyleProp<ViewStyle>;
  onViewReturnDetail?: () => void;
  /**
   * The QR button is drawn only when this is given, and a press passes the whole line back.
   */
  onPressQrCode?: (item: OrderItemLine) => void;
  navigator?: NavigationDelegate;
}

/** One line of goods, wherever it stands: bag, checkout, orders, returns, wishlist. */
export function OrderItem(props: GoodsLineProps | (WishlistLineProps & { isWishList: true })) {
  return props.isWishList ? <WishlistLine {...props} /> : <GoodsLine {...props} />;
}

/**
 * `isFromCart` is true by default, so a page of orders must pass false to get the "paid" wording
 * and the return label. Discounts, rebates and the list price are on unless turned off, while
 * selling back must be turned on. A quantity of 0 is treated like a missing one.
 */
function GoodsLine({
  item,
  isFromCart = true,
  isFromCheckout = false,
  isFromListing = false,
  showDiscounts = true,
  showRebates = true,
  showStrikePrice = true,
  enableSellBack = false,
  isCreditsChecked,
  shipment,
  imageStyle,
  RightSectionStyle,
  onViewReturnDetail,
  onPressQrCode,
  navigator,
}: GoodsLineProps) {
  const table = OrderItemStyleFactory.getStyle();
  // The default covers a line without `ProductId`, since the first argument of the press callback
  // isn't optional.
  const { ProductId = '', IsVoucherItem, VariantId, onProductImagePress } = item;
  // A voucher never gets a ribbon, even when it is marked as pre-owned.
  const hasRibbon = !IsVoucherItem && Boolean(item.IsPreOwned || isPreOrderProduct(item));
  // A voucher shows a fixed label where goods show their designer.
  const brand = IsVoucherItem
    ? LabelStore.getLabelWithKey('common-corvane')
    : getDesignerName(item);

  return (
    <View style={table.styles}>
      <View style={table.row}>
        <LinePicture
          line={item}
          style={imageStyle ?? (IsVoucherItem ? table.image._giftCard : table.image.styles)}
          isCentred={isFromListing}
          onPress={
            onProductImagePress && (() => onProductImagePress(ProductId, IsVoucherItem, VariantId))
          }
        />
        <View style={[table.texts, RightSectionStyle]}>
          {hasRibbon && (
            <ProductConditionLabel
              item={item}
              style={[table.ribbon.styles, isFromCheckout && table.ribbon._review]}
            />
          )}
          <LineHeading brand={brand} title={getText(item.Title)} />
          <View style={table.facts}>
            <LineFact labelKey="orderItem-quantity" value={item.Quantity || ''} />
            <LineFact labelKey="orderItem-size" value={item.Variant} />
          </View>
          <LinePrices line={item} isBought={!isFromCart} showListPrice={showStrikePrice} />
          {showDiscounts && <LineDiscounts line={item} isBought={!isFromCart} />}
          {!isFromListing && <LineCredits line={item} isCreditsChecked={isCreditsChecked} />}
          {showRebates && <LineRebates line={item} isBought={!isFromCart} />}
          <LineFact labelKey="orderItem-status" value={item.DisplayStatus} />
          {!isFromCart && (
            <ReturnLabel line={item} shipment={shipment} onViewDetails={onViewReturnDetail} />
          )}
        </View>
        {onPressQrCode && (
          <TouchSurface
            style={table.qrButton.styles}
            onPress={() => onPressQrCode(item)}
            role="button"
            accessibilityLabel={getAccessibilityLabel('qrCode')}
          >
            <Image source={QR_ICON} style={table.qrButton.image} />
          </TouchSurface>
        )}
      </View>
      {enableSellBack && <SellBackOffer line={item} navigator={navigator} />}
    </View>
  );
}
