import type { Identifier } from './Identifier';

/** Describes one product listing: what to ask for, how sorted, and which page. */
export interface FetchOptions {
  /** Site path such as "/sale"; it may carry its own query text. */
  path?: string;
  /** Server sort key: "Created", "Prices", "SortOrder", "SalesRank". */
  sortBy?: string;
  /** A text when it was read from a link. */
  sortDesc?: boolean | string;
  pageSize?: number;
  /** From 1. */
  pageNumber?: number;
  /** A negative bound means none; 0 is a bound. */
  fromPrice?: number;
  toPrice?: number;
  /** Search text as typed. */
  query?: string | null;
  /** Facet selection in URL form: "&f:Color=2&parentcategory=7". */
  rawQuery?: string | null;
}

export interface HolidaySettings {
  InHolidayMode?: boolean;
  Message?: string;
  EndDate?: string;
}

export interface BoutiqueSummary {
  Id?: Identifier;
  Name?: string;
  /** Site path of the boutique's page. */
  Url?: string;
  ImageUrl?: string;
  AltImageUrl?: string;
  Country?: string;
  ItemCount?: number;
  Description?: string;
  /** Designer name to the designer's link path. */
  Designers?: Record<string, string>;
  IsMessagingEnabled?: boolean;
  HolidaySettings?: HolidaySettings;
}

export interface SaleEvent {
  Id?: Identifier;
  /** "Current" or "EndingSoon". */
  EventType?: string;
  /** "FirstDibs" events have no countdown on their page. */
  EventClassification?: string;
  Title?: string;
  SubTitle?: string;
  Blurb?: string;
  Description?: string;
  GenericText?: string;
  BannerLabel?: string;
  /** #RRGGBB or #RRGGBBAA. */
  BannerBackgroundColour?: string;
  PrimaryBannerUrl?: string;
  StartsAt?: string;
  EndsAt?: string;
  Url?: string;
  ShowTicker?: boolean;
  IsExclusiveVIPEvent?: boolean;
}

export interface FacetTerm {
  Id?: Identifier;
  Name?: string;
  Hits?: number;
  Selected?: boolean;
}

export interface Facet {
  /** Key used in queries: "Designer", "Color", "Condition", … */
  Name?: string;
  DisplayName?: string;
  Hidden?: boolean;
  Selected?: boolean;
  /** The present selection without this facet, as query text. */
  ClearUrl?: string;
  Terms?: FacetTerm[];
}

export interface Subcategory extends FacetTerm {
  ParentId?: Identifier;
  Depth?: number;
}

export interface Category extends FacetTerm {
  /** The query to send when the category is chosen. */
  Url?: string;
  Depth?: number;
  Children?: Subcategory[];
}

export interface CategoryFacet extends Omit<Facet, 'Terms'> {
  Categories?: Category[];
}

export interface Paging {
  PageNumber?: number;
  TotalItems?: number;
  TotalPages?: number;
}
