import { ProductDetailMode } from '../../core/common/ProductDetailMode';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory, type ScreenNavBar } from '../../shell/bars/NavBarFactory';
import { buildProductLink } from '../logic/buildProductLink';
import { getProductLabel } from '../logic/getProductLabel';
import type { ProductPageState } from '../logic/ProductPageState';

/** The scroll offset at which the phones' bar is opaque and shows the title. */
const OPAQUE_AT = 320;

interface BarInputs {
  prevBuilder?: ScreenNavBar;
  badgeCount?: number;
  onBackPress: () => void;
  onCartPress: () => void;
}

/** Only a product is shared, and nothing of the sell catalogue leads to the bag. */
export function buildProductBar(
  { productViewData: viewData, isCartEditMode, noProductFound }: ProductPageState,
  mode: ProductDetailMode,
  { onCartPress, ...inputs }: BarInputs,
): ScreenNavBar {
  const isVoucher = mode === ProductDetailMode.PD_MODE_VOUCHER;
  const shareOptions = {
    message: LabelStore.getLabelWithKey('common-shareButtonMessage'),
    url: viewData ? buildProductLink(viewData) : '',
    productData: viewData,
  };
  return NavBarFactory.create('productDetail', {
    ...inputs,
    autoHide: OPAQUE_AT,
    // The way out of an edit is the bag sheet, which a page without its product doesn't have.
    editMode: isCartEditMode && !noProductFound,
    title: isVoucher ? getProductLabel('giftCard-title') : viewData?.Title,
    onCartPress: mode === ProductDetailMode.PD_MODE_SB_CATALOG ? undefined : onCartPress,
    shareOptions: mode === ProductDetailMode.PD_MODE_PDP ? shareOptions : undefined,
  });
}
