import type { Identifier } from './Identifier';

/** Texts by shop language ("en", "zh-cn", …); "en" is the one to fall back to. */
export type LabelsByLanguage<Field extends string> = Record<
  string,
  { [Name in Field]?: string } | undefined
>;

/** A request's state and its display name. */
export interface WorkflowState {
  /** "st_paid", "st_on_sale", … */
  wf_constant_code_state?: string;
  labels?: LabelsByLanguage<'label'>;
}

/** Something the seller may do now. */
export interface WorkflowAction {
  /** "act_nego_accept", "act_change_price", … */
  wf_constant_code_action?: string;
  labels?: LabelsByLanguage<'label'>;
}

export interface VintageGrade {
  /** Empty when the item has no grade. */
  code?: string;
  labels?: LabelsByLanguage<'title'>;
}

export interface SellOffer {
  /** Null when the offer has no consignment part. */
  consignment_selling_price?: number | null;
  consignment_message?: string;
  /** Null when the offer has no direct-sell part. */
  direct_selling_price?: number | null;
  direct_sell_message?: string;
  take_back_value?: number;
  initiator?: { labels?: LabelsByLanguage<'label'> };
  created_at?: string;
}

export interface SellPrice {
  selling_price?: number;
  take_back_value?: number;
  created_at?: string;
}

export interface ShipmentHistoryEntry {
  type?: { code?: string };
  address?: string;
  date?: string;
}

/** A row of the seller's list of requests. */
export interface SellRequest {
  id?: number;
  created_at?: string;
  wf_constant_code_states?: WorkflowState;
  brand_name?: string;
  /** An address without its scheme. */
  thumbnail_image?: string;
  parent_category?: { name?: string; labels?: LabelsByLanguage<'name'> };
  vintage_grade?: VintageGrade;
}

export interface SellRequestList {
  sell_requests?: SellRequest[];
  total_record?: number;
}

export interface SellRequestDetail {
  id?: Identifier;
  erp_sku?: string;
  /** The request's own code; it contains the request's id. */
  sku?: string;
  brand_name?: string;
  parent_category_name?: string;
  description?: string;
  created_at?: string;
  /** File names. */
  images?: string[];
  progress_bar?: { code?: string } | null;
  wf_constant_code_states?: WorkflowState;
  wf_constant_code_actions?: WorkflowAction[];
  /** The current offer first. */
  sell_offers?: SellOffer[];
  sell_prices?: SellPrice[];
  /** "Consignment" or "Direct Sell". */
  offer_type?: string;
  vintage_grade?: VintageGrade;
  commission_ratio?: number;
  gst?: number;
  take_back_value?: number;
  selling_price?: number;
  payment_mode?: string;
  payment_information?: string;
  identification_number?: string;
  contact_country_code?: string;
  contact_area_code?: string;
  contact_number?: string;
  currency_code?: string;
  /** Only the first entry is shown. */
  shipment_history?: ShipmentHistoryEntry[];
  shipment_time?: string | null;
}

/** The back office refuses with a success status: `return_code` 0 and a text to show. */
export interface SellApiResult {
  return_code?: number;
  error_msg?: string;
}

export interface PreferredTimes {
  preferred_times?: string[];
}

export interface PaymentOption {
  /** The option with `id` 15 pays in store credits. */
  id?: Identifier;
  name?: string;
  /** A template for the seller's payment information. */
  description?: string;
  payment_amount?: number | string;
  remarks?: string;
}

export interface PaymentOptions extends SellApiResult {
  payment_options?: PaymentOption[];
}

export interface LatestPaymentDetails {
  payment_mode?: string;
  payment_information?: string;
  identification_number?: string;
}

export interface ShipmentTypeOption {
  id?: Identifier;
  code?: string;
  labels?: LabelsByLanguage<'name'>;
  remarks?: string;
}

export interface ShipmentTypes {
  shipment_types?: ShipmentTypeOption[];
}

export interface TakeBackValueInput {
  user_id?: Identifier;
  selling_price?: number | string;
  request_id?: Identifier;
}

export interface TakeBackValue {
  /** The first entry answers for the price asked about. */
  prices?: { take_back_value?: number }[];
}

export interface AcceptedBrands {
  categories?: {
    labels?: LabelsByLanguage<'name'>;
    brands?: { brand_name?: string }[];
  }[];
}

/** Everything that a change of a sell request may carry. */
export interface SellRequestUpdateInput {
  user_id?: Identifier;
  country_code?: string;
  sell_offer_accepted_status?: string;
  request_id?: Identifier;
  action_code?: string;
  shipment_type_code?: string;
  shipment_date?: string;
  shipment_time?: string;
  address_street1?: string | null;
  address_street2?: string | null;
  city?: string | null;
  state?: string | null;
  postal_code?: string | null;
  consignment_selling_price?: number | string | null;
  direct_selling_price?: number | string | null;
  consignment_message?: string | null;
  direct_sell_message?: string | null;
  payment_mode?: string;
  payment_information?: string;
  new_selling_price?: number | string | null;
  identification_number?: string;
}
