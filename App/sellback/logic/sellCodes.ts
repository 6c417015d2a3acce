/** The steps of a sell. It ends with either the payment or the return. */
export const StatusType = {
  Collection: 'Collection',
  Verification: 'Verification',
  Payment: 'Payment',
  Return: 'Return',
} as const;

export type SellStep = keyof typeof StatusType;

export const StatusResultType = {
  IN_PROGRESS: 'in_progress',
  SUCCESS: 'success',
  FAILED: 'failed',
  NONE: '',
} as const;

/** How an item travels: the first three to the marketplace, the last two back to its seller. */
export const CollectionType = {
  none: null,
  DropOff: 'drop_off',
  PickUp: 'pick_up',
  SendIn: 'send_in',
  SendInSubmitted: 'send_shipping_kit',
  Return: 'return',
  SelfCollect: 'self_collect',
} as const;

/** The codes with texts of their own; all others show through the sell's `Status` alone. */
export const SellBackStatusCode = {
  cancelled_by_system: 'st_cancelled',
  cancelled_by_seller: 'st_seller_cancelled',
  verify_pending_pricechange: 'st_sell_back_pending_price_change',
} as const;

export const SellBackType = { sellback: 'Sellback', sellToUs: 'SellToUs' } as const;

export const isSendIn = (type?: string) =>
  type === CollectionType.SendIn || type === CollectionType.SendInSubmitted;
