import { ProductDetailMode } from '../../core/common/ProductDetailMode';
import type { ApiError } from '../../core/common/types/ApiError';
import type { ProductListItem } from '../../core/common/types/Product';
import type { ProductRoutes } from '../routes';
import type { ProductViewData } from './buildProductViewData';
import { NO_INDEX } from './ProductDetailBehavior';
import type { PageSelection } from './resolveSelection';

type ProductRoute = ProductRoutes['productDetail'];

export interface ProductPageState extends PageSelection {
  productViewData: ProductViewData | null;
  isFetching: boolean;
  noProductFound: boolean;
  /** The shopper chose the size: from then on neither the bag nor the wishlist changes it. */
  isSizePicked: boolean;
  /** The page was opened to edit one line of the bag. */
  isCartEditMode: boolean;
  isOpenCart: boolean;
  isOpenOffer: boolean;
  /** Each operation replaces all of them with its own. */
  errors: {
    makeOfferError?: ApiError;
    cartError?: ApiError;
    footerFailure?: { error: unknown };
    sizeError?: string;
  };
  isShowCtaSpinner: boolean;
  /** The last change of the bag was an update, not an add. */
  isUpdateAction: boolean;
  /** Recommendations, in the sell catalogue. */
  whatsNewItems?: ProductListItem[];
}

export function detectScreenMode({
  isVoucher,
  isSellBackCatalog,
}: ProductRoute): ProductDetailMode {
  if (isVoucher) {
    return ProductDetailMode.PD_MODE_VOUCHER;
  }
  return isSellBackCatalog ? ProductDetailMode.PD_MODE_SB_CATALOG : ProductDetailMode.PD_MODE_PDP;
}

export function buildInitialState(route: ProductRoute): ProductPageState {
  const isCartEditMode = Boolean(
    route.baseId && route.productId && route.variantId && route.quantity,
  );
  return {
    productViewData: null,
    isFetching: isCartEditMode,
    noProductFound: false,
    inCartVariants: null,
    variantIndex: route.variantIndex ?? NO_INDEX,
    productId: route.productId,
    price: 0,
    quantity: 0,
    strikethroughPrice: null,
    discount: null,
    loyaltyCredits: null,
    eventId: null,
    isUpdate: false,
    isSizePicked: false,
    isCartEditMode,
    isOpenCart: route.isOpenCart ?? false,
    isOpenOffer: route.isOpenOffer ?? false,
    errors: {},
    isShowCtaSpinner: false,
    isUpdateAction: false,
  };
}
