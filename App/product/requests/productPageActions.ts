/*
 * Supplies the product page's thunks and reports: loading its data, reporting visits and promotion
 * presses, fetching instalment plans and changing the bag. The loaders return what the page shows,
 * shaped by the builders in logic, so the page awaits the dispatch for its result. Vouchers and
 * products share the same entry points and part ways on a flag or the screen mode. Errors of
 * awaited requests are not caught here and reach the caller.
 */
import { ANALYTICS_EVENTS, ANALYTICS_PAGE } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { parseContent } from '../../core/api/parseContent';
import { getText } from '../../core/common/getText';
import { inBackground } from '../../core/common/inBackground';
import { ProductDetailMode } from '../../core/common/ProductDetailMode';
import type { Identifier } from '../../core/common/types/Identifier';
import { CartActions } from '../../core/store/CartActions';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import { ProductActions } from '../../core/store/ProductActions';
import { SellBackActions } from '../../core/store/SellBackActions';
import { getCountry } from '../../core/store/StoreAccessors';
import type { AppThunk } from '../../core/store/types';
import {
  buildProductViewData,
  buildVoucherViewData,
  type IppContent,
  type ProductViewData,
} from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import type { PageSelection } from '../logic/resolveSelection';
import { PromotionMessageActions } from './PromotionMessageActions';

const { loadProduct, loadVouchers, getIppContent } = ProductActions.ActionCreator;
const { loadCart, addCart, updateCart } = CartActions.ActionCreator;

/** The page needs the bag too: without it, it would add a second line of what is there already. */
export function loadViewData(
  productId: Identifier,
  isVoucher: boolean,
): AppThunk<Promise<ProductViewData | null>> {
  return async (dispatch, getState) => {
    const { cart, profile } = getState();
    // Both loads run side by side, and a failure of either rejects the whole. Only the first
    // result is taken, because the bag's goes to the store. A bag that is already there puts null
    // in its place, which Promise.all lets through.
    const [viewData] = await Promise.all([
      isVoucher
        ? dispatch(loadVouchers()).then((voucher) =>
            buildVoucherViewData(voucher, profile.data?.CountryIsoCode),
          )
        : dispatch(loadProduct(productId)).then(buildProductViewData),
      cart.data ? null : dispatch(loadCart(false, { profile })),
    ]);
    // Not awaited, so the page doesn't wait for the promotion to show its product.
    inBackground(dispatch(SellBackActions.ActionCreator.getSellBackPromotion()));
    return viewData;
  };
}

/** The e-gift card's page counts as no visit to a product. */
export function reportVisit(
  viewData: ProductViewData,
  screenMode: ProductDetailMode,
): AppThunk<void> {
  return (_dispatch, getState) => {
    if (screenMode !== ProductDetailMode.PD_MODE_VOUCHER) {
      const { profile, cart } = getState();
      const report = { profile, product: { ...viewData }, cart, screenMode };
      AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_DETAIL, report);
    }
  };
}

export function reportPromotionPress(): void {
  const extraProps = { pageType: ANALYTICS_PAGE.PRODUCT_DETAIL.TYPE };
  AnalyticsManager.send(ANALYTICS_EVENTS.CTA_SB_PROMO_LINER, { extraProps });
}

/** The banks' plans, or the provider's estimate where its calculator is switched on. */
export function loadInstalments(
  price = 0,
): AppThunk<Promise<Pick<ProductViewData, 'ippContent' | 'IppPrice'>>> {
  // Both branches return the same shape, but only the estimate carries an IppPrice. The banks'
  // plans bring ippContent alone.
  return async (dispatch, getState) => {
    if (!FeatureFlags.isShowAffirm(getCountry())) {
      const answer = await dispatch(getIppContent(getState().profile.data?.CorvaneLanguage ?? ''));
      return { ippContent: parseContent<IppContent>(answer) };
    }
    // The provider is asked in whole cents, and the product can fall just short of them: 19.99 *
    // 100 gives 1998.9999999999998, which Math.round turns into 1999.
    const { data } = await dispatch(
      PromotionMessageActions.ActionCreator.getPromotionMessage(0.1, Math.round(price * 100), 12),
    );
    const start = getProductLabel('promotion-startingAt');
    // Joined to the amount without a space, so a space between them has to come with the label.
    const end = getProductLabel('promotion-withAffirm');
    return {
      IppPrice: { DisplayText: `${start} $${getText(data.payment_string)}${end}`, IsAffirm: true },
      ippContent: { option: [{ bankdisplay: 'Affirm', terms: [getText(data.disclosure)] }] },
    };
  };
}

/**
 * Shapes the added item for the analytics report. A product keeps its whole view data, with the
 * selected price written over both price and Price, while a voucher is put together from the few
 * fields it has.
 */
function buildAddedProduct(
  viewData: ProductViewData,
  selection: PageSelection,
  isVoucher: boolean,
) {
  const { productId, price, quantity } = selection;
  if (!isVoucher) {
    return { ...viewData, price, Price: price, QuantityInBasket: quantity };
  }
  // The translated label serves as category and as fallback title. ParentCategoryEn stays in
  // English whatever the language.
  const category = getProductLabel('giftVoucher');
  return {
    Id: productId,
    Price: price,
    Title: viewData.Title ?? category,
    Tracking: { ParentCategory: category, ParentCategoryEn: 'Gift Vouchers' },
    QuantityInBasket: quantity,
  };
}

interface BagChange {
  viewData: ProductViewData;
  selection: PageSelection;
  isVoucher: boolean;
  /** The line to update; without it the selection is added. */
  lineId?: Identifier;
}

export function putIntoBag({
  viewData,
  selection,
  isVoucher,
  lineId,
}: BagChange): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { productId, variantIndex, quantity, eventId } = selection;
    // Undefined when the index points at no variant, as with an empty list, and it is then passed
    // on as such.
    const variantId = viewData.variants[variantIndex]?.VariantId;
    const { profile } = getState();
    // Compared with undefined and not tested for truth, so a line whose id is 0 would still be
    // updated. An update ends here and sends no ADD_CART event.
    if (lineId !== undefined) {
      await dispatch(updateCart(lineId, variantId, quantity, profile));
      return;
    }
    // A voucher goes in without an event. If this call rejects, nothing is reported as added.
    await dispatch(addCart(productId, variantId, quantity, isVoucher ? null : eventId, profile));
    const product = buildAddedProduct(viewData, selection, isVoucher);
    // Reads the cart from the store again, so that the report has its state after the adding,
    // while the profile is the one read at the start.
    AnalyticsManager.send(ANALYTICS_EVENTS.ADD_CART, { product, cart: getState().cart, profile });
  };
}
