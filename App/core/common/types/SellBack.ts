import type { Address } from './Address';
import type { Identifier } from './Identifier';
import type { Paging } from './Listing';

/** Collection methods of a sell-back request. */
export type SellBackShipmentType = 'drop_off' | 'pick_up' | 'send_in';

/** Conditions in which the marketplace buys catalogue products. */
export type SellBackCondition = 'Unused' | 'Pristine' | 'Mint' | 'Good';

export interface SellBackProduct {
  ProductId?: Identifier;
  ImageUrl?: string;
  Designer?: { Name?: string };
  Title?: string;
  /** Size text. */
  Variant?: string;
  Condition?: string;
  /** Set by the client while the seller picks items; never sent. */
  isSelected?: boolean;
}

/** An item that can be sold back now. */
export interface SellBackItem {
  SellbackId?: Identifier;
  /** Store credits offered now. */
  CreditAmount?: number;
  ExtraPercentage?: number;
  CreditExpiryDate?: string;
  NextCreditActiveDate?: string;
  NextCreditAmount?: number;
  SellbackGuaranteeExpiresOn?: string;
  /** Size text. */
  Variant?: string;
  Item?: SellBackProduct;
}

export interface SellBackItemList {
  Items?: SellBackItem[];
  TotalSellbackValue?: number;
  holdingPage?: boolean;
}

/** Result of one stage of a sale: "in_progress", "success", "failed" or "". */
export type SellBackStageResult = string;

export interface SellBackSale {
  Id?: Identifier;
  /** "Sellback" or "SellToUs". */
  Type?: string;
  Status?: string;
  /** "st_cancelled", "st_sell_back_pending_price_change", … */
  StatusCode?: string;
  Icons?: {
    Collection?: SellBackStageResult;
    Verification?: SellBackStageResult;
    Return?: SellBackStageResult;
    Payment?: SellBackStageResult;
  };
  CanCancel?: boolean;
  CanResubmit?: boolean;
  /** The entitlement the sale was made from; a resubmission starts from it. */
  SellbackId?: Identifier;
  Shipment?: {
    /** "drop_off", "pick_up", "send_in", "send_shipping_kit", "return" or "self_collect". */
    Type?: string;
    Address?: string;
    ContactNumber?: string;
    Date?: string;
    Time?: string;
  };
  /** The sold item, in lists of sales and in a sale's own answer. */
  Item?: SellBackSaleItem;
  /** The sales just made, in the answer of a submission. */
  Items?: SellBackSaleItem[];
  History?: {
    CreatedAt?: string;
    /** "Dadidiv" marks an offer made by the marketplace. */
    Initiator?: string;
    SellValue?: number;
  }[];
  CreatedAt?: string;
  CreditAmount?: number;
  /** The value before a price change. */
  OriginalCreditAmount?: number;
  holdingPage?: boolean;
}

export interface SellBackSaleItem {
  Id?: Identifier;
  CreditAmount?: number;
  ImageUrl?: string;
  Designer?: { Name?: string };
  Title?: string;
  Variant?: string;
}

export interface SellBackSaleList {
  Items?: SellBackSale[];
  Paging?: Paging;
  holdingPage?: boolean;
}

export interface SellBackCollectionDate {
  Date?: string;
  Times?: {
    Time?: string;
    /** Stands for this date and time in a submission. */
    CompositeId?: Identifier;
  }[];
}

export interface SellBackShippingOption {
  ShipmentType?: SellBackShipmentType;
  Address?: Address | string;
  Label?: string;
  CollectionDates?: SellBackCollectionDate[];
}

export interface SellBackInitialisation {
  Shipping?: SellBackShippingOption[];
  DefaultAddress?: Address | null;
  Items?: SellBackItem[];
  holdingPage?: boolean;
}

export interface SellBackSubmissionInput {
  shipmentType?: SellBackShipmentType;
  /** Null for drop-off, absent for send-in. */
  addressId?: Identifier | null;
  dateTimeCompositeId?: Identifier;
  phoneNumber?: string;
  instructions?: string;
  sellbackIds?: Identifier[];
}

export interface SellBackSubmissionResult {
  Resource?: SellBackSale;
  holdingPage?: boolean;
}

export interface SellBackReturnInput {
  id: Identifier;
  date?: string;
  time?: string;
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  remarks?: string;
  shipmentType?: string;
  phoneNumber?: string;
}

/** What the marketplace pays for a catalogue product, by condition. */
export interface SellBackCatalogueQuote {
  ProductId?: Identifier;
  Conditions?: {
    ConditionId?: SellBackCondition;
    ConditionName?: string;
    ConditionSellbackAmount?: number;
  }[];
  holdingPage?: boolean;
}

/** One-line notice on the product page that leads to the sell-back screen. */
export interface SellBackPromotion {
  /** Without it nothing is shown. */
  Text?: string;
  LinkText?: string;
  holdingPage?: boolean;
}
