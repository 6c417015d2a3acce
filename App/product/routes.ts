import type { Identifier } from '../core/common/types/Identifier';
import type { NoParameters } from '../shell/routes/RouteProps';

export interface ProductRoutes {
  productDetail: {
    productId: Identifier;
    isVoucher?: boolean;
    variantId?: Identifier | null;
    isHasSizeSelection?: boolean;
    isFromCart?: boolean;
    isSellBackCatalog?: boolean;
    onSubmitProductCallback?: () => void;
  };
  gallery: NoParameters;
  sizeChart: NoParameters;
}
