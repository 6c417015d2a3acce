/** An entry of this name in a refine list opens the sort choice instead of a filter. */
export const SORT = { SORTBY: 'Sort by' } as const;

/** The two presses of a double tap are never further apart. */
export const DOUBLE_TAP_MS = 400;

/** Types of payment groups that the checkout tests. */
export const PaymentGroupType = {
  creditCard: 'CreditCard',
  paypal: 'PayPal',
  pace: 'Pace',
  rely: 'Rely',
} as const;

export const PaymentProviderName = {
  stripe: 'Stripe',
  adyen: 'Adyen',
  fennick: 'Fennick',
  pace: 'Pace',
  rely: 'Rely',
} as const;

/** Shipment types of the consignment back office. */
export const ShipmentTypeCode = {
  sendIn: 'send_in',
  pickUp: 'pick_up',
  dropOff: 'drop_off',
  return: 'return',
  selfCollect: 'self_collect',
} as const;

/** Tabs of the sell-back screen. Without the sell-to-us tab, `Submitted` is one less. */
export const SellBackTabView = {
  MyItems: 0,
  SellToCorvane: 1,
  Submitted: 2,
} as const;

export const ShareEventViewTracking = { source: 'games' } as const;

export const SearchBarHeight = 43;
export const SearchBarContentHeight = 28;
export const SearchBarAndroidContentHeight = 24;
export const SearchBarCameraHeight = 18;

/** Milliseconds. */
export const AnimationDurationDefault = 250;

const NO_CURRENCY = '$';
let currencyCode: string = NO_CURRENCY;

/** Set by every profile load; prices of the app's own formatting carry it. */
export function setCurrencyCode(code?: string | null): void {
  currencyCode = code ? code.toUpperCase() : NO_CURRENCY;
}

export function getCurrencyCode(): string {
  return currencyCode;
}
