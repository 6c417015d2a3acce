/*
 * Fetches the affiliate page for one country and language and reduces the answer to two texts,
 * with `Html` as the one that must not be empty.
 */
import { rejectEmptyAnswer } from '../../../core/api/rejectEmptyAnswer';
import { get } from '../../../core/api/request';
import { queryValue } from '../../../core/api/urlParts';
import { getText } from '../../../core/common/getText';

export const AffiliateContentService = {
  /** The page of the affiliate programme. Its `Url` serves as its title. */
  async htmlContent(languageCode = '', countryCode = '') {
    // The first ten characters of the ISO form are year, month and day, counted in UTC.
    const today = new Date().toISOString().slice(0, 10);
    const answer = await get<{ Url?: string; Html?: string }>(
      `cms?contentType=CVN_STATIC_PAGES&platform=MBL&date=${today}` +
        `&countryCode=${queryValue(countryCode)}&languageCode=${queryValue(languageCode)}&path=affiliate`,
    );
    return rejectEmptyAnswer({ Url: getText(answer.Url), Html: getText(answer.Html) }, 'Html');
  },
};
