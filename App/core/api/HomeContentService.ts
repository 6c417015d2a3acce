/*
 * Fetches the content of the home page and shapes it into the five sections of `HomeContent`.
 * Products and events go through their own readers, while banners, promotions and sold items are
 * cut down to the text fields listed in the constants. The sections are read independently, so one
 * that is missing doesn't keep the others from being shown.
 */
import { readEvent } from './readEvent';
import { readProduct } from './readProduct';
import { getPublic } from './request';
import { queryValue } from './urlParts';
import { getEntries } from '../common/getEntries';
import { readTexts } from '../common/readTexts';
import type { HomeContent } from '../common/types/HomeContent';

interface ContentOptions {
  contentType?: string;
  platform?: string;
  isCMSPreview?: boolean;
  /** Without it the server answers for no country in particular. */
  countryCode?: string | null;
}

// prettier-ignore
const PROMOTION_TEXTS = [
  'SubTitle', 'Title', 'TitleFontColor', 'Description', 'DescriptionFontColor', 'BannerUrl',
  'LinkText', 'MobileLink', 'PopupLinkText', 'PopupMessage',
] as const;

// prettier-ignore
const BANNER_TEXTS = [
  'Title', 'TitleFontColor', 'Description', 'DescriptionFontColor', 'BannerUrl',
  'LinkText', 'MobileLink', 'ButtonColor', 'LinkTextFontColor',
  'LinkText2', 'MobileLink2', 'ButtonColor2', 'LinkTextFontColor2',
] as const;

const SOLD_TEXTS = ['Title', 'DesignerName', 'ImageUrl', 'ProductUrl'] as const;

export const HomeContentService = {
  async listContent({
    contentType = 'CVN_HOME_PAGE',
    platform = 'MBL',
    isCMSPreview = false,
    countryCode,
  }: ContentOptions = {}): Promise<HomeContent> {
    // Null and undefined both leave the parameter out. With "SG" the address is
    // `cms?contentType=CVN_HOME_PAGE&countryCode=SG&platform=MBL`.
    const country = countryCode == null ? '' : '&countryCode=' + queryValue(countryCode);
    const preview = isCMSPreview ? '&preview=true' : '';
    const content = await getPublic<Partial<HomeContent>>(
      `cms?contentType=${contentType}${country}&platform=${platform}${preview}`,
    );
    // `WhiteGloves` is the one section that wraps its list in an object. The wrapper is rebuilt
    // even when the server sends none, so `Items` can be read without a check.
    return {
      HeroBanners: getEntries(content.HeroBanners).map((banner) => readTexts(banner, BANNER_TEXTS)),
      NewProducts: getEntries(content.NewProducts).map(readProduct),
      FeaturedEvents: getEntries(content.FeaturedEvents).map(readEvent),
      CorStyle: getEntries(content.CorStyle).map((promotion) =>
        readTexts(promotion, PROMOTION_TEXTS),
      ),
      WhiteGloves: {
        Items: getEntries(content.WhiteGloves?.Items).map((item) => readTexts(item, SOLD_TEXTS)),
      },
    };
  },
};
