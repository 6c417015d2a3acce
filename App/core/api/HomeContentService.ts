import { getPublic } from './request';
import { queryValue } from './urlParts';
import { getEntries } from '../common/getEntries';
import type { HomeContent } from '../common/types/HomeContent';

interface ContentOptions {
  contentType?: string;
  platform?: string;
  isCMSPreview?: boolean;
  /** Without it the server answers for no country in particular. */
  countryCode?: string | null;
}

export const HomeContentService = {
  async listContent({
    contentType = 'CVN_HOME_PAGE',
    platform = 'MBL',
    isCMSPreview = false,
    countryCode,
  }: ContentOptions = {}): Promise<HomeContent> {
    const country = countryCode == null ? '' : '&countryCode=' + queryValue(countryCode);
    const preview = isCMSPreview ? '&preview=true' : '';
    const content = await getPublic<Partial<HomeContent>>(
      `cms?contentType=${contentType}${country}&platform=${platform}${preview}`,
    );
    return {
      HeroBanners: getEntries(content.HeroBanners),
      NewProducts: getEntries(content.NewProducts),
      FeaturedEvents: getEntries(content.FeaturedEvents),
      CorStyle: getEntries(content.CorStyle),
      WhiteGloves: { Items: getEntries(content.WhiteGloves?.Items) },
    };
  },
};
