import type { Address } from './Address';
import type { Basket, BasketBoutique, Discount } from './Basket';
import type { Identifier } from './Identifier';
import type { Coupon } from './Profile';

/** The bag with its addresses and payment choices. */
export interface Checkout extends Omit<Basket, 'Boutiques'> {
  Boutiques?: CheckoutBoutique[];
  SavedAddresses?: CheckoutAddress[];
  PaymentGroups?: PaymentGroup[];
  SavedCards?: SavedCard[];
  EmailAddressRequired?: boolean;
  CountryCheckoutMessage?: string;
  AllowedPaymentsMessage?: string;
  /** Unless empty: the only first six digits with which a new card is accepted. */
  RestrictedBinNumbers?: string[];
  /** Unless empty: the only brands of which a new card is accepted. */
  RestrictedPaymentMethods?: string[];
}

export interface CheckoutBoutique extends BasketBoutique {
  BoutiqueId?: Identifier;
  AllowDeliveryTimeslot?: boolean;
  AllowDeliveryInstructions?: boolean;
}

/** The flags mark the addresses chosen for this checkout. */
export interface CheckoutAddress extends Address {
  ShippingAddress?: boolean;
  BillingAddress?: boolean;
}

export interface PaymentGroup {
  Id?: Identifier;
  /** Some of the values are in PaymentGroupType; saved cards are shown as type "SavedCard". */
  Type?: string;
  /** One of PaymentProviderName. */
  Provider?: string;
  Name?: string;
  Enabled?: boolean;
  /** Why the group is disabled. */
  Message?: string;
  IsSelected?: boolean;
  GroupInfoMessage?: string;
  /** On an "Online" group: card details are entered in the app. */
  InlineCreditCardPayment?: boolean;
  PaymentMethods?: PaymentMethod[];
}

export interface PaymentMethod {
  /** Card brand or bank; sent as `PaymentMethodId` when the method is chosen. */
  Code?: string;
  Name?: string;
  Provider?: string;
  /** "layby" in any case marks an instalment method. */
  PaymentTypeCode?: string;
  Enabled?: boolean;
  IsSelected?: boolean;
  Icons?: string[];
  Logo?: string;
  /** `Remarks` is JSON text with help texts by country. */
  DisplayInfo?: { Name?: string; Remarks?: string };
  /** The bank approves at once. */
  IsOnline?: boolean;
  Tenures?: Tenure[];
}

export interface Tenure {
  /** Number of months. */
  TenurePlan?: number;
  IsSelected?: boolean;
}

export interface SavedCard {
  /** Begins with "pm_" for a card of the provider "Stripe"; any other belongs to "Adyen". */
  Id?: string;
  IsSelected?: boolean;
  BinNumber?: string;
  CardLastFourDigits?: string;
  ExpiryMonth?: string;
  ExpiryYear?: string;
  PaymentMethodId?: string;
  Logo?: string;
  Icons?: string[];
}

export interface CheckoutCoupon extends Coupon {
  /** Can be used on this bag; the others are shown disabled. */
  Applicable?: boolean;
  Exclusive?: boolean;
}

/** For a saved card only `CardId`, `CardBinNumber` and `PaymentMethodId` are sent. */
export interface CardRecord {
  CardId?: string;
  CardBinNumber?: string;
  CardLastFourDigits?: string;
  CardName?: string;
  ExpiryMonth?: string;
  ExpiryYear?: string;
  SaveCard?: boolean;
  PaymentMethodId?: string;
  /** Enciphered on the device with the provider's public key. */
  CardEncrypted?: string;
}

export interface DeliveryInstruction {
  BoutiqueId?: Identifier;
  RequestedTime?: string;
  Instructions?: string;
}

export interface CheckoutOrderInput {
  contactNumber?: string | null;
  /** "IPH" on iOS, "ADR" on Android. */
  channel?: string;
  deliveryInstructions?: DeliveryInstruction[];
  identityNumber?: string | null;
}

/** The second post of an order, after the bank has checked the card holder. */
export interface Checkout3DSInput extends CheckoutOrderInput {
  card3DSResponse?: string | null;
  card3DSHash?: string | null;
  card3DSId?: string | null;
  orderId?: Identifier | null;
}

/** With neither redirect flag set the order is confirmed at once. */
export interface PostCheckoutResponse extends GatewayForm {
  OrderId?: Identifier;
  RedirectFor3DS?: boolean;
  RedirectForPayment?: boolean;
  PaymentRedirectUrl?: string;
  /** Posted to `PaymentRedirectUrl`. */
  PaymentForm?: Record<string, string>;
  /** For confirming the payment on the device. */
  ClientSecret?: string;
}

/** A charge that the app makes itself, as the server knows it. The client secret stays out of it. */
export interface PendingCharge {
  orderId: Identifier;
  intentId: string;
  /** The variants that are paid for; unknown in older records, as is the time. */
  pieces?: string[];
  /** In milliseconds by the device's clock. */
  chargedAt?: number;
}

/** The form of the hosted payment gateway. */
export interface GatewayForm {
  FennickForm?: Record<string, string>;
  FennickSignature?: string;
  /** Preferred over `PaymentRedirectUrl` for the instalment providers. */
  FennickUrl?: string;
}

export type LaybyPaymentForm = GatewayForm;

export interface PaymentResult {
  Id?: Identifier;
  CreatedAt?: string;
  /** "PaymentTaken", "PaymentPartiallyTaken", "PaymentPending", "FraudPending", "PaymentFailed"… */
  Status?: string;
  /** The first entry is shown and reported. */
  Payments?: { PaymentType?: string; Description?: string }[];
  /** `Remarks` is JSON text with bank-transfer instructions. */
  PaymentInstructions?: { Remarks?: string };
  /** Shown as a web page. */
  PaymentMethodInstructions?: string;
  GrandTotal?: number;
  SgdOrderTotal?: number;
  ShippingTotal?: number;
  Credits?: { Total?: number };
  /** The second entry is reported as the coupon. */
  Discounts?: Discount[];
  Boutiques?: { DeliveryTime?: string }[];
  /** The user's balance after the order. */
  CreditsBalance?: number;
}
