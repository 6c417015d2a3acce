import type { Address } from './Address';
import type { Discount, LineItem } from './Basket';
import type { Identifier } from './Identifier';

/** Sell-back state of an order line. */
export interface SellbackInfo {
  CanBeSoldBack?: boolean;
  /** The sell-back request made for the line, once there is one. */
  Id?: Identifier;
  /** Starts a sell-back request. */
  SellbackId?: Identifier;
  CreditAmount?: number;
  NextCreditActiveDate?: string;
  NextCreditAmount?: number;
  SellbackGuaranteeExpiresOn?: string;
  CreditExpiryDate?: string;
}

export interface OrderLineItem extends LineItem {
  Title?: string;
  Quantity?: number;
  /** Size text. */
  Variant?: string;
  ListAmount?: number;
  SaleAmount?: number;
  /** "C" marks a pre-order product. */
  ProductGroup?: string;
  Category?: { Parent?: { UrlName?: string } };
  Condition?: { Id?: Identifier };
  Tracking?: { ParentCategoryId?: Identifier };
  Status?: string;
  DisplayStatus?: string;
  Returnable?: boolean;
  /** Last day of return. */
  BuyerProtectionEndDate?: string;
  /** Present when the line has a return request. */
  ReturnInfo?: { ReturnId?: Identifier } | null;
  SellbackInfo?: SellbackInfo | null;
}

export interface OrderSummary {
  Id?: Identifier;
  CreatedAt?: string;
  OrderTotal?: number;
  Status?: string;
  DisplayStatus?: string;
  Items?: OrderLineItem[];
}

export interface OrderList {
  Orders?: OrderSummary[];
  holdingPage?: boolean;
}

export interface Shipment {
  ShipmentId?: Identifier;
  MerchantOrderId?: Identifier;
  Status?: string;
  CanReturnItems?: boolean;
  CanTrackShipment?: boolean;
  IsVoucherShipment?: boolean;
  DeliveredOn?: string;
  CollectedOn?: string;
  EstimatedDelivery?: string;
  Courier?: string;
  TrackingId?: string;
  Items?: OrderLineItem[];
}

/** One boutique's part of an order. */
export interface OrderBoutique {
  /** The boutique order's own reference. */
  Id?: Identifier;
  BoutiqueId?: Identifier;
  BoutiqueName?: string;
  IsMessagingEnabled?: boolean;
  DeliveryTime?: string;
  DeliveryInstructions?: string;
  Shipments?: Shipment[];
}

export interface OrderPayment {
  /** "OfflineBankTransfer", … */
  PaymentType?: string;
  Description?: string;
  /** Months of an instalment plan. */
  TenurePlan?: number | string;
  BankReferenceNumber?: string;
  PayerInitial?: string;
  /** The transfer has arrived: its confirmation can't be changed any more. */
  OfflinePaymentReceived?: boolean;
  /** The transfer has been dealt with: no confirmation is asked for. */
  OfflinePaymentProcessed?: boolean;
}

/** One instalment of an order. */
export interface LaybyPayment {
  Amount?: { Amount?: number };
  /** "Paid", "Pending", "New"; anything else is on hold. */
  Status?: string;
  PaidAt?: string;
  PaymentDueAt?: string;
}

export interface Order {
  Id?: Identifier;
  CreatedAt?: string;
  Status?: string;
  DisplayStatus?: string;
  ItemCount?: number;
  GrandTotal?: number;
  ItemTotal?: number;
  ShippingTotal?: number;
  SellbackInsuranceTotal?: number;
  InsuranceTotal?: number;
  Credits?: { Total?: number };
  EarnedCreditsTotal?: number;
  Discounts?: Discount[];
  ShippingAddress?: Address;
  BillingAddress?: Address;
  PhoneNumber?: string;
  /** Only the first is shown. */
  Payments?: OrderPayment[];
  /** `Remarks` is JSON text with the instructions for a bank transfer. */
  PaymentInstructions?: { Remarks?: string } | null;
  LaybyPayments?: LaybyPayment[];
  Boutiques?: OrderBoutique[];
  holdingPage?: boolean;
}

/** An unfinished order that holds credits of the shopper. */
export interface PendingOrder {
  OrderId?: Identifier;
  OrderDate?: string;
  OrderTotal?: number;
  CreditsUsed?: number;
}

export interface GiftVoucher {
  Id?: Identifier;
  Code?: string;
  /** "Pending" while the voucher is neither redeemed nor shared. */
  Status?: string;
  RedemptionValue?: { Currency?: string; Amount?: number };
  ShareInfo?: { Email?: string; Message?: string } | null;
}

/** A place with the dates and times at which items can be handed over. */
export interface CollectionPoint {
  Address?: Address | string;
  Dates?: string[];
  Times?: string[];
}

export interface ShipmentReturnInfo {
  MerchantOrderId?: Identifier;
  ShipmentId?: Identifier;
  Items?: OrderLineItem[];
  CanDropOff?: boolean;
  DropOffAddressesInfo?: CollectionPoint[];
  CanPickup?: boolean;
  PickupAddressInfo?: CollectionPoint;
  CanSendIn?: boolean;
  /** Dates and times depend on the pick-up address: another address asks for them again. */
  DateTimeChanged?: boolean;
}

export interface PickUpDateTime {
  Dates?: string[];
  Times?: string[];
}

export interface RefundMethod {
  /** "Credits" or "Original". */
  MethodName?: string;
  DisplayMethodName?: string;
  Remark?: string;
  /** How much of the refund goes each way. */
  Items?: { MethodName?: string; DisplayMethodName?: string; Amount?: number }[];
}

export interface ReturnedItem {
  ItemId?: Identifier;
  ReasonId?: Identifier | null;
  Message?: string;
}

export interface ReturnRequest {
  MerchantOrderId?: Identifier;
  NumberOfPackages?: number | string;
  Items?: ReturnedItem[];
  RefundMethod?: string;
  Collection?: {
    /** Without blanks here; the answer writes "Pick Up", "Drop Off" and "Send In". */
    CollectionType?: 'PickUp' | 'DropOff' | 'SendIn';
    CollectionDate?: string;
    CollectionTime?: string;
    ContactNumber?: string;
    ContactName?: string;
    ContactEmail?: string | null;
  };
  ReturnAddressId?: Identifier;
}

export interface ReturnNextStep {
  /** "Step" for a numbered step, "Warning" for an alert. */
  Type?: string;
  StepNumber?: number;
  Title?: string;
  AdditionalInfo?: { Title?: string; Details?: string }[];
}

/** A return request as the server keeps it. */
export interface ReturnResult {
  Id?: Identifier;
  OrderId?: Identifier;
  /** The return authorisation number; it holds "RTN". */
  ReferenceNumber?: string;
  /** "Send In", "Drop Off" or "Pick Up". */
  CollectionType?: string;
  CollectionDate?: string;
  CollectionTime?: string;
  CollectionAddress?: Address;
  BillingAddress?: Address & { PhoneNumber?: string };
  ShippingAddress?: Address;
  IsSameAsDeliveryAddress?: boolean;
  IsLocalReturn?: boolean;
  /** The items go to the marketplace's own address. */
  IsBuyBackReturn?: boolean;
  NextSteps?: ReturnNextStep[];
  TrackingNumber?: string;
  CourierName?: string;
  CreatedAt?: string;
  Reason?: string;
  MerchantOrderId?: Identifier;
  Items?: { Title?: string; MerchantProductCode?: string; SellerAmount?: number }[];
  TotalItemsAmount?: number;
  Shipments?: { DeliveredOn?: string; TrackingId?: string; Courier?: string }[];
}

export interface TrackingEvent {
  Date?: string;
  Time?: string;
  Description?: string;
  Location?: string;
}
