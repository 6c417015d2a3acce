import type { Identifier } from '../core/common/types/Identifier';
import type { NoParameters } from '../shell/routes/RouteProps';

export interface ProductRoutes {
  productDetail: {
    /** The empty text for the e-gift card. */
    productId: Identifier;
    /** The size to preselect; together with `baseId` and `quantity`, that of the edited bag line. */
    variantId?: Identifier | null;
    quantity?: number;
    /** The bag line that the page edits. */
    baseId?: Identifier;
    /** Position of the size or the e-gift card's value to preselect. */
    variantIndex?: number;
    isVoucher?: boolean;
    isSellBackCatalog?: boolean;
    /** The bag sheet is open from the start. */
    isOpenCart?: boolean;
    isOpenOffer?: boolean;
    /** The caller has chosen the size, as the wishlist's rows do. */
    isHasSizeSelection?: boolean;
    /** An e-gift card then shows the value whose product is `productId`. */
    isFromOrder?: boolean;
    /** The page leaves its stack when it leads to the bag's tab. */
    isMustGoBackAfterOpenCart?: boolean;
    /** Handed on to the choice of the condition in the sell catalogue. */
    onSubmitProductCallback?: () => void;
    /** Some callers give these; the page has no use for them. */
    isFromCart?: boolean;
    isHaveVariant?: boolean;
  };
  gallery: {
    images: string[];
    /** The size at which the images were asked for. */
    pixels: { width: number; height: number };
    initialPage: number;
  };
  sizeChart: NoParameters;
}
