/*
 * Sends analytics events and user properties to the vendor's tag manager, or to the development
 * log when `loadVendor` has none. The choice is made once, while the module loads. Callers go
 * through `FirebaseTagManagerModule`, which also hands out the names of events and parameters as
 * `kFIRConstant`.
 */
import { developmentLog } from './developmentLog';
import { loadVendor } from './vendors/loadVendor';

/** The analytics service's names of its standard events and parameters. */
const constants = {
  kFIREventViewItem: 'view_item',
  kFIREventBeginCheckout: 'begin_checkout',
  kFIREventEcommercePurchase: 'ecommerce_purchase',
  kFIREventAddToCart: 'add_to_cart',
  kFIREventRemoveFromCart: 'remove_from_cart',
  kFIREventViewSearchResults: 'view_search_results',
  kFIREventSelectContent: 'select_content',
  kFIRParameterCurrency: 'currency',
  kFIRParameterCheckoutStep: 'checkout_step',
  kFIRParameterItemList: 'item_list',
  kFIRParameterItemID: 'item_id',
  kFIRParameterItemName: 'item_name',
  kFIRParameterItemCategory: 'item_category',
  kFIRParameterItemBrand: 'item_brand',
  kFIRParameterPrice: 'price',
  kFIRParameterIndex: 'index',
  kFIRParameterQuantity: 'quantity',
  kFIRParameterTransactionID: 'transaction_id',
  kFIRParameterValue: 'value',
  kFIRParameterShipping: 'shipping',
  kFIRParameterCoupon: 'coupon',
};

/**
 * What the vendor's module must offer. Property values arrive here already as texts, while event
 * parameters pass through unchanged.
 */
export interface TagManagerModule {
  push: (event: string, parameters: Record<string, unknown>) => void;
  setUserProperty: (name: string, value: string) => void;
}

const tagManager: TagManagerModule = loadVendor('firebase')?.tagManager ?? {
  push: (event, parameters) => developmentLog('Tag manager', event, parameters),
  setUserProperty: (name, value) => developmentLog('Tag manager', 'property', name, value),
};

/**
 * A user property that is null or undefined is sent as an empty text, while 0 and false go out as
 * `0` and `false`.
 */
export const FirebaseTagManagerModule = {
  push: (event: string, parameters: Record<string, unknown>): void =>
    tagManager.push(event, parameters),

  /** The service only takes texts. */
  setUserProperty: (name: string, value: unknown): void =>
    tagManager.setUserProperty(name, value == null ? '' : String(value)),

  kFIRConstant: constants,
};
