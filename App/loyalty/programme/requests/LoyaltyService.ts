/*
 * Fetches the programme's content and its questions from the same CMS endpoint, told apart by
 * content type. The content is normalised before it is returned, the questions are checked but
 * otherwise left as they came.
 */
import { rejectEmptyAnswer } from '../../../core/api/rejectEmptyAnswer';
import { getPublic } from '../../../core/api/request';
import { queryValue } from '../../../core/api/urlParts';
import type { LoyaltyContent, LoyaltyFaqContent } from '../logic/LoyaltyContent';
import { readLoyaltyContent } from '../logic/readLoyaltyContent';

export interface LoyaltyQuery {
  platform?: string;
  languageCode?: string;
  countryCode?: string;
}

/**
 * The defaults replace undefined alone; a missing country or language is still sent, as an empty
 * parameter.
 */
const buildPath = (
  contentType: string,
  { platform = 'MBL', languageCode = '', countryCode = '' }: LoyaltyQuery,
) =>
  `cms?contentType=${contentType}&platform=${queryValue(platform)}` +
  `&countryCode=${queryValue(countryCode)}&languageCode=${queryValue(languageCode)}`;

export const LoyaltyService = {
  getLoyaltyContent: (query: LoyaltyQuery) =>
    getPublic<LoyaltyContent>(buildPath('CVN_HTML_LOYALTY', query)).then(readLoyaltyContent),

  async getLoyaltyFAQ(query: LoyaltyQuery) {
    const answer = await getPublic<LoyaltyFaqContent>(buildPath('CVN_HTML_LOYALTY_FAQ', query));
    // Asks for a list, not for entries in it, so an empty one passes.
    return rejectEmptyAnswer(answer, ({ Data }) => Array.isArray(Data?.Items));
  },
};
