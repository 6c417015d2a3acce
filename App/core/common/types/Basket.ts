import type { Identifier } from './Identifier';
import type { VoucherProduct } from './Product';

/**
 * The bag as the server keeps it; every bag change answers with the whole of it. Fields that are
 * not named here stay in the record and in the saved copy.
 */
export interface Basket {
  Id?: Identifier;
  ItemCount?: number;
  /** The lines grouped by selling boutique; absent or empty when the bag is empty. */
  Boutiques?: BasketBoutique[];
  Discounts?: Discount[];
  /** Earned as credits; shown after the discounts. */
  RebateDiscounts?: Discount[];
  Totals?: BasketTotals;
  AvailableCredits?: number;
  MaxCreditsApplicable?: number | string;
  /** Nothing but e-gift vouchers: checkout skips shipping. */
  VoucherOnlyBasket?: boolean;
  GiftVouchers?: VoucherProduct;
  /** Only the first entry counts. */
  AppliedCampaigns?: AppliedCampaign[];
  ValidationMessages?: string[];
  holdingPage?: boolean;
}

export interface BasketBoutique {
  BoutiqueName?: string;
  Items?: BasketItem[];
}

export interface BasketTotals {
  ItemTotal?: number;
  ShippingTotal?: number;
  /** The sell-back guarantee: this one when it isn't zero, else `InsuranceTotal`. */
  SellbackInsuranceTotal?: number;
  InsuranceTotal?: number;
  CreditsApplied?: number;
  /** Zero: no payment is needed. */
  Total?: number;
  EarnedCreditsTotal?: number;
  SubTotal?: number;
}

export interface AppliedCampaign {
  CampaignId?: Identifier;
  Name?: string;
  Amount?: number;
  Applied?: boolean;
}

/** What bag lines and order lines have in common; one row draws both. */
export interface LineItem {
  Id?: Identifier;
  ProductId?: Identifier;
  VariantId?: Identifier;
  MerchantProductId?: Identifier;
  Designer?: string | { Name?: string };
  ImageUrl?: string;
  IsVoucherItem?: boolean;
  IsPreOwned?: boolean;
  /** "preorder" marks a pre-order line; the first present of the two counts. */
  StockClassification?: string;
  Classification?: string;
  SaleAmountExcludingCredits?: number;
  Discounts?: Discount[];
  /** Servers send texts or whole records. */
  NotApplicableDiscounts?: (Discount | string)[];
  DiscountTotal?: number;
  RebateDiscounts?: Discount[];
  RebateTotal?: number;
  LoyaltyCreditsAwarded?: number;
  EarnedCreditsTotal?: number;
  CreditsAttached?: number;
  CreditsApplied?: number;
  /** Credits can't be used on this line. */
  NoCredits?: boolean;
}

/** One bag line. Its price to pay is `SaleAmountExcludingCredits` when present. */
export interface BasketItem extends LineItem {
  BoutiqueId?: Identifier;
  BoutiqueName?: string;
  QuantityInBasket?: number;
  ProductTitle?: string;
  /** List price of one unit. */
  Price?: number;
  /** After promotions. */
  PayablePrice?: number;
  Variants?: BasketItemVariant[];
  EstimatedDelivery?: string;
  Tracking?: {
    ParentCategory?: string;
    Category?: string;
    Gender?: string;
    Designer?: string;
  };
  CategoryPath?: string[];
  SellbackInsurance?: SellbackInsurance;
  SellbackPrice?: number;
  SellbackNextPrice?: number;
  SellbackNextPriceDate?: string;
  ValidationMessages?: string[];
}

export interface BasketItemVariant {
  VariantId?: Identifier;
  /** The size. */
  Description?: string;
  Availability?: { InStock?: boolean }[];
}

/** The offer to buy the product back at a fixed price within a period. */
export interface SellbackInsurance {
  Amount?: number;
  Applicable?: boolean;
  IsNonSellbackGuaranteeRule?: boolean;
  Options?: SellbackInsuranceOption[];
}

export interface SellbackInsuranceOption {
  /** "SixMonths", "TwelveMonths" or the name of another period. */
  Period?: string;
  Cost?: { Currency?: string; Amount?: number };
  Savings?: { Amount?: number };
  Selected?: boolean;
}

/** A discount row of a bag, a checkout, a line or an order. */
export interface Discount {
  /** A discount on the whole bag with a code is the applied coupon. */
  Code?: string;
  Description?: string;
  Amount?: number;
  /** The bag leaves the row out; checkout and orders show it. */
  IsHidden?: boolean;
}
