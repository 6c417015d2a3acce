import type { SaleEvent } from './Listing';
import type { ProductListItem, RecentlySoldItem } from './Product';

export type FontAttribute = 'bold' | 'italic' | 'underline' | 'strike';

/** One slide at the top of the home page. Sizes, alignment and button styles hold on tablets. */
export interface HeroBannerItem {
  BannerUrl?: string;
  /** A line break is written as a backslash and an "n", "&" as "&amp;". */
  Title?: string;
  TitleFontSize?: string;
  TitleFontColor?: string;
  TitleFontAttributes?: FontAttribute[];
  Description?: string;
  DescriptionFontSize?: string;
  DescriptionFontColor?: string;
  DescriptionFontAttributes?: FontAttribute[];
  /** "top", "middle" or "bottom". */
  VerticalAlignment?: string;
  /** "left", "center" or "right". */
  HorizontalAlignment?: string;
  LinkText?: string;
  MobileLink?: string;
  /** "solid", "outline" or "text". */
  ButtonStyle?: string;
  ButtonColor?: string;
  LinkTextFontColor?: string;
  LinkTextFontSize?: string;
  LinkText2?: string;
  MobileLink2?: string;
  ButtonStyle2?: string;
  ButtonColor2?: string;
  LinkTextFontColor2?: string;
  LinkTextFontSize2?: string;
}

/** An editorial promotion of the home page. */
export interface CorStylePromotion {
  SubTitle?: string;
  Title?: string;
  Description?: string;
  BannerUrl?: string;
  MobileLink?: string;
  LinkText?: string;
  TitleFontColor?: string;
  DescriptionFontColor?: string;
  /** Caption of the link to the promotion's terms. */
  PopupLinkText?: string;
  /** The terms as HTML. */
  PopupMessage?: string;
}

/** The home page as the content editors put it together for a country. */
export interface HomeContent {
  HeroBanners: HeroBannerItem[];
  NewProducts: ProductListItem[];
  FeaturedEvents: SaleEvent[];
  CorStyle: CorStylePromotion[];
  WhiteGloves: { Items: RecentlySoldItem[] };
}
