import { getEntries } from '../../core/common/getEntries';
import { getNumber } from '../../core/common/getNumber';
import { isSameId } from '../../core/common/isSameId';
import type { Basket } from '../../core/common/types/Basket';
import type { Identifier } from '../../core/common/types/Identifier';
import type { WishlistItem } from '../../core/common/types/Wishlist';
import type { ProductViewData } from './buildProductViewData';
import {
  findBuyableEntry,
  type InCartVariant,
  NO_INDEX,
  ProductDetailBehavior as Behavior,
  type VariantSelection,
} from './ProductDetailBehavior';

/** What the page would put into the bag now. */
export interface PageSelection {
  inCartVariants: InCartVariant[] | null;
  variantIndex: number;
  /** For the e-gift card, the product of the chosen value. */
  productId: Identifier;
  price: number;
  quantity: number;
  strikethroughPrice: number | null;
  discount: number | null;
  loyaltyCredits: number | null;
  eventId: Identifier | null;
  /** The bag's buttons read UPDATE. */
  isUpdate: boolean;
}

/** All that the selection depends on. */
export interface SelectionInputs extends Pick<PageSelection, 'variantIndex' | 'productId'> {
  viewData: ProductViewData;
  basket?: Basket | null;
  wishlist?: readonly WishlistItem[];
  /** The route's. */
  variantId?: Identifier | null;
  isHasSizeSelection?: boolean;
  isCartEditMode: boolean;
  isVoucher: boolean;
}

export function findWishlistItem(wishlist: SelectionInputs['wishlist'], productId: Identifier) {
  return getEntries(wishlist).find(({ Id }) => isSameId(Id, productId));
}

/** The size that the wishlist keeps for a product. */
export function getWishlistSize(wishlist: SelectionInputs['wishlist'], productId: Identifier) {
  const item = findWishlistItem(wishlist, productId);
  return item?.VariantId || getEntries(item?.Variants).find(({ Selected }) => Selected)?.VariantId;
}

/** The position of the e-gift card's value that is this product, if there is one. */
export function findValueIndex({ variants }: ProductViewData, productId: Identifier) {
  const index = variants.findLastIndex(({ ProductId }) => isSameId(ProductId, productId));
  return index === NO_INDEX ? undefined : index;
}

const getDefaultPrice = ({ viewData }: SelectionInputs) => getNumber(viewData.Price);

const getLines = (basket: SelectionInputs['basket']) =>
  getEntries(basket?.Boutiques).flatMap(({ Items }) => getEntries(Items));

export const isInBag = (basket: SelectionInputs['basket'], lineId?: Identifier | null): boolean =>
  getLines(basket).some(({ Id }) => isSameId(Id, lineId));

function findInCartVariants(inputs: SelectionInputs, index: number) {
  const { basket, viewData, productId, isVoucher } = inputs;
  const lines = getLines(basket);
  return Behavior.getInCartVariant(lines, viewData.variants, index, productId, isVoucher);
}

/** With nothing to choose from, the page chooses. */
function isAutomatic({ viewData, isVoucher }: SelectionInputs): boolean {
  const { variants, isAvailable, totalQuantity } = viewData;
  const hasOneStock = !isVoucher && variants.filter(findBuyableEntry).length === 1;
  return (variants.length === 1 && isAvailable) || totalQuantity === 1 || hasOneStock;
}

/** Among several sizes we never guess: only the route or the wishlist can name one. */
function findStartIndex(inputs: SelectionInputs, inCartVariants: InCartVariant[] | null): number {
  const { viewData, wishlist, productId, variantId, variantIndex } = inputs;
  if (variantId && inCartVariants) {
    return inCartVariants[0].index;
  }
  if (!wishlist?.length) {
    return variantIndex;
  }
  const wanted =
    variantId && variantIndex === NO_INDEX ? variantId : getWishlistSize(wishlist, productId);
  const index = viewData.variants.findLastIndex(({ VariantId }) => isSameId(VariantId, wanted));
  return wanted && index !== NO_INDEX ? index : variantIndex;
}

function describeSelection(
  inputs: SelectionInputs,
  inCartVariants: InCartVariant[] | null,
  { index, p, q, productId, ...rest }: VariantSelection,
): PageSelection {
  const isInBag = Boolean(Behavior.getInCartVariantBySelectedVariantIndex(inCartVariants, index));
  return {
    ...rest,
    inCartVariants,
    variantIndex: index,
    productId: productId ?? inputs.productId,
    price: p,
    quantity: q,
    isUpdate: isInBag || (inputs.isCartEditMode && !inputs.isVoucher),
  };
}

/** What the page preselects from its route, the bag and the wishlist. */
export function resolveSelection(
  inputs: SelectionInputs,
  requestedIndex = inputs.variantIndex,
): PageSelection {
  const { viewData, variantId, isCartEditMode, isVoucher, isHasSizeSelection } = inputs;
  const inCartVariants = findInCartVariants(inputs, requestedIndex);
  const needsSize = viewData.isEnableVariantsSelector && !isAutomatic(inputs);
  const index = needsSize ? findStartIndex(inputs, inCartVariants) : requestedIndex;
  const selection =
    needsSize && index === NO_INDEX
      ? Behavior._getNoneVariant(getDefaultPrice(inputs))
      : Behavior.getCurrentVariant(
          inCartVariants,
          viewData.variants,
          variantId,
          index,
          getDefaultPrice(inputs),
          isCartEditMode,
          isVoucher,
          needsSize || isHasSizeSelection,
        );
  return describeSelection(inputs, inCartVariants, selection);
}

/** The size that the shopper has picked, with its price, its sale event and its line in the bag. */
export function resolvePickedSize(inputs: SelectionInputs, index: number): PageSelection {
  const inCartVariants = findInCartVariants(inputs, index);
  const { variants } = inputs.viewData;
  const selection = Behavior.findIncartItem(
    index,
    inCartVariants,
    variants,
    getDefaultPrice(inputs),
  );
  return describeSelection(inputs, inCartVariants, { index, ...selection });
}

/** The same size, of which the bag holds as many as before. */
export function isSameInBag(one: PageSelection, other: PageSelection): boolean {
  const [held, otherHeld] = [one, other].map(
    ({ inCartVariants, variantIndex }) =>
      Behavior.getInCartVariantBySelectedVariantIndex(inCartVariants, variantIndex)?.cart
        .QuantityInBasket,
  );
  return one.variantIndex === other.variantIndex && held === otherHeld;
}

/** The line of the bag that a confirmed selection changes; none when it has to be added. */
export function findLineToUpdate(
  { inCartVariants, variantIndex, isUpdate }: PageSelection,
  editedLineId?: Identifier | null,
): Identifier | undefined {
  return isUpdate && editedLineId
    ? editedLineId
    : Behavior.getInCartVariantBySelectedVariantIndex(inCartVariants, variantIndex)?.cart.Id;
}
