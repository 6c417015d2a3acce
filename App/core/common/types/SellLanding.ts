import type { Identifier } from './Identifier';

/** One way of selling, on the sell tab's landing page. */
export interface SellLandingSection {
  /** "sell_to_corvane", "sell_back" or "white_glove". */
  method?: string;
  requirements?: string[];
  /** Stands between two requirements. */
  conjunction?: string;
  button?: string;
}

export interface SellLandingStep {
  title?: string;
  description?: string;
  note?: string;
}

export interface MainLandingData {
  sections?: SellLandingSection[];
  sellbackText?: string;
  sellbackLinkText?: string;
  sectionTitle?: string;
}

/** An example of what a product sells for and what the marketplace pays for it. */
export interface SellCatalogLandingProduct {
  id?: Identifier;
  image?: string;
  brand_name?: string;
  product_name?: string;
  currency?: string;
  final_price?: number | string;
  buying_price?: number | string;
  strikethrough_price?: number | string;
}

export interface SellCatalogLandingData {
  steps?: SellLandingStep[];
  products?: SellCatalogLandingProduct[];
  sellingText?: string;
  buyingText?: string;
  conjunction?: string;
  title1?: string;
  footer1?: string;
  title2?: string;
  buttonText?: string;
}

/** An accepted brand, shown by one of its products. */
export interface WhiteGloveBrand extends SellCatalogLandingProduct {
  /** The picture for tablets. */
  image_tbl?: string;
}

/** A price band with the commission on it. */
export interface WhiteGloveCommission {
  image?: string;
  image_tbl?: string;
  min_price?: number | string;
  max_price?: number | string;
  commission?: number | string;
  commission_percentage?: number | string;
}

export interface WhiteGloveLandingData {
  title1?: string;
  steps?: SellLandingStep[];
  title2?: string;
  buttonText2?: string;
  products2?: WhiteGloveBrand[];
  title3?: string;
  desc3?: string;
  img3?: string;
  title4?: string;
  /** Tab title to its content, in the order of the tabs. */
  products4?: Map<string, { subtitle: string; products: WhiteGloveCommission[] }>;
  title6?: string;
  contactwa6?: string;
  encouragement6?: string;
  buttonText6?: string;
  isCanSubmit?: boolean;
}

/** A block that the document had no content for is an empty object. */
export interface SellLandingContent {
  mainLandingData: MainLandingData;
  sellCatalogLandingData: SellCatalogLandingData;
  whitegloveLandingData: WhiteGloveLandingData;
}
