import type { ProductDetailMode } from '../common/ProductDetailMode';
import type { Basket, BasketItem } from '../common/types/Basket';
import type { PaymentResult } from '../common/types/Checkout';
import type { BoutiqueSummary, FetchOptions, SaleEvent } from '../common/types/Listing';
import type { Product, ProductListItem } from '../common/types/Product';
import type { Profile } from '../common/types/Profile';
import type { WishlistItem } from '../common/types/Wishlist';

/** The values only tell events apart; no outside service sees them. */
export const ANALYTICS_EVENTS = {
  HOME: 'HOME',
  HOME_DID_FOCUS: 'HOME_DID_FOCUS',
  PRODUCT_LISTING: 'PRODUCT_LISTING',
  PRODUCT_LISTING_DID_FOCUS: 'PRODUCT_LISTING_DID_FOCUS',
  PRODUCT_FILTER: 'PRODUCT_FILTER',
  PRODUCT_DETAIL: 'PRODUCT_DETAIL',
  PRODUCT_DETAIL_SHARE: 'PRODUCT_DETAIL_SHARE',
  SEARCH: 'SEARCH',
  IMAGE_SEARCH: 'IMAGE_SEARCH',
  IMAGE_SEARCH_CAMERA: 'IMAGE_SEARCH_CAMERA',
  SEARCH_DONE: 'SEARCH_DONE',
  DESIGNER_LISTING: 'DESIGNER_LISTING',
  DESIGNER: 'DESIGNER',
  EVENT_LISTING: 'EVENT_LISTING',
  EVENT_DETAIL: 'EVENT_DETAIL',
  BOUTIQUE_LISTING: 'BOUTIQUE_LISTING',
  BOUTIQUE_DETAIL: 'BOUTIQUE_DETAIL',
  WISHLIST_LISTING: 'WISHLIST_LISTING',
  RECENTLYSOLD_LISTING: 'RECENTLYSOLD_LISTING',
  WEB_LINK: 'WEB_LINK',
  OPEN_APP: 'OPEN_APP',
  OPEN_DEEPLINK: 'OPEN_DEEPLINK',
  CAMPAIGN: 'CAMAPIGN',
  CAMPAIGN_SHARE: 'CAMPAIGN_SHARE',
  SIGN_UP: 'SIGN_UP',
  SIGN_IN: 'SIGN_IN',
  SIGN_OUT: 'SIGN_OUT',
  ADD_CART: 'ADD_CART',
  REMOVE_CART: 'REMOVE_CART',
  ADD_WISHLIST: 'ADD_WISHLIST',
  ADD_VARIANT: 'ADD_VARIANT',
  REMOVE_WISHLIST: 'REMOVE_WISHLIST',
  CART: 'CART',
  CHECKOUT: 'CHECKOUT',
  PAYMENT_INFO: 'PAYMENT_INFO',
  REVIEW_ORDER: 'REVIEW_ORDER',
  ORDER_COMPLETE: 'ORDER_COMPLETE',
  ORDER_FAILED: 'ORDER_FAILED',
  APP_VERSION_CODE_PUSH_LOADED: 'APP_VERSION_CODE_PUSH_LOADED',
  START_UP: 'START_UP',
  CTA_ABFC: '',
  SELL: 'SELL',
  SELL_DID_FOCUS: 'SELL_DID_FOCUS',
  SELL_BACK: 'SELL_BACK',
  SELL_BACK_REQUEST: 'SELL_BACK_REQUEST',
  SELL_BACK_CONFIRM: 'SELL_BACK_CONFIRM',
  SELL_BACK_INFO: 'SELL_BACK_INFO',
  SELL_WHITEGLOVE: 'SELL_WHITEGLOVE',
  SELL_WHITEGLOVE_FORM_COMPLETE: 'SELL_WHITEGLOVE_FORM_COMPLETE',
  SELL_BACK_CONDITION: 'SELL_BACK_CONDITION',
  SELL_CATALOG: 'SELL_CATALOG',
  SELL_CATALOG_LANDING: 'SELL_CATALOG_LANDING',
  LOYALTY: 'LOYALTY',
  MARKETING: 'MARKETING',
  ME: 'ME',
  ME_DID_FOCUS: 'ME_DID_FOCUS',
  ORDER_LISTING: 'ORDER_LISTING',
  ORDER_DETAIL: 'ORDER_DETAIL',
  CTA_WHITEGLOVE: 'CTA_WHITEGLOVE',
  CTA_WARDLYN: 'CTA_WARDLYN',
  CTA_FILTER_CATEGORY: 'CTA_FILTER_CATEGORY',
  CTA_FILTER_FACET: 'CTA_FILTER_FACET',
  CTA_SEARCH: 'CTA_SEARCH',
  CTA_POPULAR_SUGGEST: 'CTA_POPULAR_SUGGEST',
  CTA_DESIGNER_SUGGEST: 'CTA_DESIGNER_SUGGEST',
  CTA_BOUTIQUE_SUGGEST: 'CTA_BOUTIQUE_SUGGEST',
  CTA_HOME_HERO_BANNER: 'CTA_HOME_HERO_BANNER',
  CTA_HOME_CIRCLE_MENU: 'CTA_HOME_CIRCLE_MENU',
  CTA_HOME_EVENT: 'CTA_HOME_EVENT',
  CTA_ADD_TO_BAG: 'CTA_ADD_TO_BAG',
  CTA_SHOPPING_BAG_ICON: 'CTA_SHOPPING_BAG_ICON',
  CTA_SHOPPING_BAG_MODAL: 'CTA_SHOPPING_BAG_MODAL',
  CTA_NOTIFICATION_VIEW_ALL: 'CTA_NOTIFICATION_VIEW_ALL',
  CTA_HOME_FLOATING_BUTTON: 'CTA_HOME_FLOATING_BUTTON',
  CTA_SB_PROMO_LINER: 'CTA_SB_PROMO_LINER',
  CTA_GAME_PLAY: 'CTA_GAME_PLAY',
  CTA_GAME_START: 'CTA_GAME_START',
  CTA_CAMPAIGN_SIGNIN: 'CTA_CAMPAIGN_SIGNIN',
  CTA_CAMPAIGN_SIGNUP: 'CTA_CAMPAIGN_SIGNUP',
  CTA_MKT_STATIC_WEB: 'CTA_MKT_STATIC_WEB',
  CTA_SELL_SERVICES: 'CTA_SELL_SERVICES',
  DY_WIDGET_VISIBLE: 'DY_WIDGET_VISIBLE',
  PRODUCT_IMPRESSION: 'PRODUCT_IMPRESSION',
  PRODUCT_SELECTION: 'PRODUCT_SELECTION',
  NOTIFICATION_BELL: 'NOTIFICATION_BELL',
  APP_UPDATED: 'APP_UPDATED',
  UTM_CAMPAIGN_DETAILS: 'UTM_CAMPAIGN_DETAILS',
} as const;

export type AnalyticsEvent = (typeof ANALYTICS_EVENTS)[keyof typeof ANALYTICS_EVENTS];

export const ANALYTICS_PAGE = {
  HOME: { TYPE: 'home' },
  PRODUCT_DETAIL: { TYPE: 'pdp' },
  CAMPAIGN: { TYPE: 'campaign' },
  MARKETING: { TYPE: 'mkt' },
  SELL: { TYPE: 'sell' },
} as const;

/** The profile with the way in which its user signed in or up, as the sender knows it. */
export interface AnalyticsProfile extends Profile {
  SignInMethod?: string | null;
  SignUpMethod?: string;
}

/** A page of results. */
export interface AnalyticsResults {
  Products?: { Id?: ProductListItem['Id'] }[];
}

/** Products that came into view, or the one that was tapped, in a list. */
export interface AnalyticsProductList {
  productList: { item: ProductListItem & { Index?: number } }[];
}

export interface AnalyticsSellBackSubmission {
  CreditAmount: number;
  /** The submitted items' ids, joined by commas. */
  Id: string;
}

/** The bag slice's state, the checkout slice's state, or a bag wrapped as `data`. */
export interface AnalyticsCart {
  data?: Pick<Basket, 'ItemCount' | 'Boutiques'> | null;
}

export interface AnalyticsPayload {
  /** The profile itself for the sign-in events, the profile slice's state for a product page. */
  profile?: AnalyticsProfile | { data?: Profile | null } | null;
  fetchOptions?: FetchOptions;
  product?:
    | Product
    | (Product & { QuantityInBasket?: number })
    | BasketItem
    | AnalyticsResults
    | AnalyticsProductList
    | AnalyticsSellBackSubmission
    | null;
  boutiqueSummary?: BoutiqueSummary;
  brandUrl?: string;
  event?: SaleEvent;
  searchKeyword?: string;
  wishlist?: WishlistItem;
  paymentResult?: PaymentResult;
  cart?: AnalyticsCart | null;
  /** An in-app path or an absolute web address. */
  shortUri?: string | null;
  orderId?: number | string;
  /** A share channel, a campaign id, a list's title or a record: the event's handler says which. */
  extraProps?: unknown;
  screenMode?: (typeof ProductDetailMode)[keyof typeof ProductDetailMode];
  /** Senders may add what no handler reads yet. */
  [field: string]: unknown;
}
