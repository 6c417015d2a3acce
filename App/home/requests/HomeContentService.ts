/*
 * Puts the home page's content request together from optional choices and sends it; each optional
 * part brings its own "&" or is the empty text.
 */
import { get } from '../../core/api/request';
import { queryValue } from '../../core/api/urlParts';
import type { HomeContent } from '../../core/common/types/HomeContent';

interface ContentOptions {
  contentType?: string;
  platform?: string;
  isCMSPreview?: boolean;
  /** Without it the server answers for no country in particular. */
  countryCode?: string | null;
}

export const HomeContentService = {
  listContent({
    contentType = 'CVN_HOME_PAGE',
    platform = 'MBL',
    isCMSPreview = false,
    countryCode,
  }: ContentOptions = {}): Promise<HomeContent> {
    // An empty text still sends the parameter; only null and undefined leave it out.
    const country = countryCode == null ? '' : '&countryCode=' + queryValue(countryCode);
    const preview = isCMSPreview ? '&preview=true' : '';
    return get(`cms?contentType=${contentType}${country}&platform=${platform}${preview}`);
  },
};
