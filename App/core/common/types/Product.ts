import type { Identifier } from './Identifier';
import type { BoutiqueSummary, CategoryFacet, Facet, Paging, SaleEvent } from './Listing';

export interface Designer {
  Id?: Identifier;
  Name?: string;
  UrlName?: string;
}

/** A condition grade: the text itself, or a record whose `UrlName` is the grade's key. */
export type ProductCondition = string | { Id?: Identifier; Name?: string; UrlName?: string };

/** A promotion code that takes a further percentage off. */
export interface DiscountInfo {
  PercentOff?: number;
  Code?: string;
}

/** Category names as analytics reports them, in English and in the shopper's language. */
export interface ProductTracking {
  ParentCategory?: string;
  Category?: string;
  ParentCategoryEn?: string;
  CategoryEn?: string;
  Gender?: string;
  Designer?: string;
}

/** A product as lists show it. */
export interface ProductListItem {
  Id?: Identifier;
  Base64Id?: string;
  Title?: string;
  Designer?: Designer;
  ImageUrl?: string;
  Url?: string;
  Price?: number;
  RetailPrice?: number;
  /** 0 or absent when there is none. */
  StrikethroughPrice?: number;
  SellbackPrice?: number;
  SellbackNextPrice?: number;
  SellbackNextPriceDate?: string;
  /** Price offered in the sell-back catalogue. */
  SellbackCataloguePrice?: number;
  /** The price is the lowest of several. */
  IsFromPrice?: boolean;
  Discount?: number;
  DiscountInfo?: DiscountInfo;
  InStock?: boolean;
  Quantity?: number;
  /** "Clearance", "preorder", … */
  StockClassification?: string;
  Classification?: string;
  Condition?: ProductCondition;
  IsPreOwned?: boolean;
  IsInExclusiveVipEvent?: boolean;
  /** On wishlist items: the chosen size. */
  VariantId?: Identifier | null;
  DefaultVariantId?: Identifier;
  MerchantId?: Identifier;
  MerchantProductId?: Identifier;
  BoutiqueName?: string;
  BoutiqueUrl?: string;
  IsCorvaneMerchant?: boolean;
  IsOutletMerchant?: boolean;
  IsMessagingEnabled?: boolean;
  NoDiscounts?: boolean;
  Returnable?: boolean;
  WishlistCount?: number;
  Color?: string;
  Gender?: { Name?: string }[];
  ProductGroup?: string;
  SetLiveOn?: string;
  Tracking?: ProductTracking;
  /** Set by the client on the contact tile that closes the sell-back catalogue. */
  IsDummyLastItem?: boolean;
  /** Set by the client: position in the list, from 1, for analytics. */
  Index?: number;
}

/** One price source of a variant: the usual price, or a sale event's. */
export interface VariantAvailability {
  InStock?: boolean;
  QuantityAvailable?: number;
  AvailableOnMobile?: boolean;
  Price?: number;
  /** The event that sets this price; null for the usual price. */
  EventId?: Identifier | null;
  StrikethroughPrice?: number;
  Discount?: number;
  LoyaltyCreditsAwarded?: number;
  NoDiscounts?: boolean;
}

export interface ProductVariant {
  VariantId?: Identifier;
  /** The size label; empty for a product without sizes. */
  Description?: string;
  Availability?: VariantAvailability[];
}

/** A sale event in which a product is priced. */
export interface ProductEvent {
  EventId?: Identifier;
  Title?: string;
  EndsAt?: string;
  AvailableOnMobile?: boolean;
  IsAvailable?: boolean;
}

/** An instalment line of the product page, worded by the server. */
export interface InstalmentPrice {
  DisplayText?: string;
  IsAffirm?: boolean;
}

export interface ProductAttribute {
  AttributeType?: string;
  Name?: string;
}

/** A product with all that its page shows. */
export interface Product extends ProductListItem {
  /** The title in the shopper's language. */
  TranslatedTitle?: string;
  CurrencyIsoCode?: string;
  Description?: string;
  Boutique?: BoutiqueSummary;
  SecondaryImageUrls?: string[];
  /** No store credits on this product. */
  NoCredits?: boolean;
  QtyAvailable?: number;
  Variants?: ProductVariant[];
  Events?: ProductEvent[];
  Attributes?: ProductAttribute[];
  CategoryPath?: string[];
  AllowNegotiations?: boolean;
  IsPrivateViewable?: boolean;
  EstimatedDelivery?: string;
  LaybyPrice?: InstalmentPrice;
  IppPrice?: InstalmentPrice;
  IsNonSellbackGuaranteeRule?: boolean;
  EligibleForInsurancePlus?: boolean;
}

/** One page of a product listing. */
export interface BrowseResult {
  Products?: ProductListItem[];
  Context?: {
    Paging?: Paging;
    /** On a boutique's path. */
    Boutique?: { Summary?: BoutiqueSummary };
    /** On an event's path. */
    Event?: SaleEvent;
  };
  CategoryFacet?: CategoryFacet;
  Facets?: Facet[];
  /** Passed on to analytics as it comes. */
  ActiveFilters?: unknown;
  holdingPage?: boolean;
}

/** An e-gift card of one value; each value is a product of its own. */
export interface VoucherVariant {
  VariantId?: Identifier;
  ProductId?: Identifier;
  Amount?: { Currency?: string; Amount?: number };
  QuantityAvailable?: number;
  ImageUrl?: string;
  Description?: string;
}

export interface VoucherProduct {
  Title?: string;
  Price?: number;
  ImageUrl?: string;
  Url?: string;
  Description?: string;
  Variants?: VoucherVariant[];
}

export interface RecentlySoldItem {
  ProductId?: Identifier;
  ImageUrl?: string;
  Price?: number;
  Title?: string;
  /** The full web address of the product's page. */
  ProductUrl?: string;
  DesignerName?: string;
}

export interface RecentlySoldResult {
  Products?: RecentlySoldItem[];
  Context?: { Paging?: Paging };
  holdingPage?: boolean;
}

/** One entry of the main menu as the shell draws it. */
export interface MenuItem {
  displayName?: string;
  mobileLink?: string;
}

/** The marketing content around every page: main menu, home circle menu, floating icon. */
export interface MainMenuData {
  mainMenu?: { Title?: string; MobileLink?: string }[];
  circleMenu?: { Title?: string; MobileUrlLink?: string; Image?: string }[];
  /** Only the first is drawn. */
  floatingIcon?: { MobileUrlLink?: string; Image?: string }[];
}

/** A content page whose `Html` holds JSON text. */
export interface HtmlContent {
  Html?: string;
  holdingPage?: boolean;
}

export interface PrivateViewRequest {
  Message?: string;
  /** "+65 81234567". */
  PhoneNumber?: string;
}

/** The size tables as the content service keeps them: the women's category, then the men's. */
export interface SizeGuideContent {
  category?: { types?: SizeGuideTable[] }[];
}

export interface SizeGuideTable {
  name?: string;
  display?: string;
  /** The columns; those with the same `display` form a group. */
  sizes?: { display?: string; countries?: { display?: string; value?: string }[] }[];
}
