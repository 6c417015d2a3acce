/*
 * Draws the bag sheet from the page's state and keeps none of its own: presses go up through the
 * callbacks, and a new quantity, price or error shows once the parent passes it in. The highest
 * quantity for the chosen position is worked out on each render and feeds both the confirm label
 * and the quantity button. Lines that are already in the bag are listed above the price, and the
 * size list arrives as a finished node.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getText } from '../../core/common/getText';
import { decorateNumber } from '../../core/utils/money';
import { ActionBar } from '../../ui/buttons/ActionBar';
import { ErrorMessage } from '../../ui/inputs/ErrorMessage';
import { CvnText } from '../../ui/text/CvnText';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getLastPieceLabel, getProductLabel } from '../logic/getProductLabel';
import { NO_INDEX, ProductDetailBehavior } from '../logic/ProductDetailBehavior';
import type { ProductPageState } from '../logic/ProductPageState';
import { ProductSheet } from './ProductSheet';
import { QuantityButton } from './QuantityButton';
import { SheetStyleFactory } from './SheetStyleFactory';

interface CartModalProps {
  state: ProductPageState;
  viewData: ProductViewData;
  isVoucher: boolean;
  /**
   * Left empty, it also takes away the dividing line beneath it.
   */
  variantSelector: ReactNode;
  onAdd: (maxValue: number) => void;
  onSub: () => void;
  /**
   * The button is marked disabled while the quantity is 0 or less.
   */
  onCtaConfirm: () => void;
  onCtaCancel: () => void;
  onClosed: () => void;
}

/**
 * Two pieces of size M read as 2, the plural label, (M) and the closing label. An empty size drops
 * the brackets, and a quantity of 0 or 1 takes the singular.
 */
function InBagBar({ quantity = 0, size }: { quantity?: number; size: string }) {
  const { inBag } = SheetStyleFactory.getStyle();
  return (
    <View style={inBag.styles}>
      <CvnText style={inBag.text}>
        {`${getText(quantity)} ${getProductLabel(quantity > 1 ? 'items' : 'item')}`}
        {size ? (
          <>
            {' ('}
            <CvnText style={inBag.size}>{size}</CvnText>
            {') '}
          </>
        ) : null}
        {` ${getProductLabel('alreadyInCart')}`}
      </CvnText>
    </View>
  );
}

function chooseConfirmLabel({ quantity, isUpdate, variantIndex }: ProductPageState, max: number) {
  // A positive quantity settles the label without a look at the stock, and this is the one branch
  // that can read as an update.
  if (quantity > 0) {
    return isUpdate ? 'update' : 'cartModal-addToBag';
  }
  // Quantity 0 has two meanings. With no size chosen yet the label stays that of adding; a chosen
  // size reads sold out when its maximum is 0 as well.
  return variantIndex === NO_INDEX || max > 0 ? 'cartModal-addToBag' : 'cartModal-soldOut';
}

/** The bag sheet: price, size and quantity, before the product is added or its line updated. */
export function CartModal({
  state,
  viewData,
  isVoucher,
  variantSelector,
  onAdd,
  onSub,
  onCtaConfirm,
  onCtaCancel,
  onClosed,
}: CartModalProps) {
  const table = SheetStyleFactory.getStyle();
  const { variantIndex, price, quantity } = state;
  const { variants, variantsDescription } = viewData;
  const maxQuantity = ProductDetailBehavior.getMaxQuantity(variantIndex, variants, isVoucher);
  // A position outside the list, NO_INDEX included, gives undefined here, and the price is then
  // formatted like a product's.
  const value = isVoucher ? variants[variantIndex] : undefined;
  // A card of 100 in SGD reads "SGD 100": the currency comes from the chosen value, the number
  // from the state.
  const priceText = value ? `${getText(value.Amount?.Currency)} ${price}` : decorateNumber(price);
  // Swiping is off while a bag line is edited. The cart error goes to the sheet and also under the
  // quantity button. Position is enough as a key for the bag rows, because InBagBar holds no
  // state.
  return (
    <ProductSheet
      isOpen={state.isOpenCart}
      swipeToClose={!state.isCartEditMode}
      onClosed={onClosed}
      accessibilityLabel={getProductLabel('cartModal-addToBag')}
      failure={state.errors.cartError}
      foot={
        <ActionBar
          clickLockTime={0}
          other={{ text: getProductLabel('cancel'), onPress: onCtaCancel }}
          main={{
            text: getProductLabel(chooseConfirmLabel(state, maxQuantity)),
            isDisabled: quantity <= 0,
            onPress: onCtaConfirm,
          }}
        />
      }
    >
      {state.inCartVariants?.map(({ index, cart }, position) => (
        <InBagBar
          key={position}
          quantity={cart.QuantityInBasket}
          size={variantsDescription[index]}
        />
      ))}
      <View style={table.column}>
        <View style={table.section}>
          <CvnText style={table.heading}>
            {`${getProductLabel('cartModal-price')}: ${priceText}`}
          </CvnText>
          {!isVoucher && (
            <CvnText style={table.note}>{getProductLabel('cartModal-cartNote')}</CvnText>
          )}
        </View>
        <View style={table.line} />
        {variantSelector}
        {variantSelector ? <View style={table.line} /> : null}
        <View style={table.section}>
          <View style={table.headingRow}>
            <CvnText style={table.heading}>{getProductLabel('cartModal-quantity')}</CvnText>
            {viewData.totalQuantity === 1 && (
              <CvnText style={table.stock}>{getLastPieceLabel()}</CvnText>
            )}
          </View>
          <QuantityButton
            currValue={quantity}
            maxValue={maxQuantity}
            isAvailable={viewData.isAvailable}
            onAdd={onAdd}
            onSub={onSub}
          />
          <ErrorMessage error={state.errors.cartError} containerStyle={table.error} />
        </View>
      </View>
    </ProductSheet>
  );
}
