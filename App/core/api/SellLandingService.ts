/*
 * Fetches the sell pages' CMS answer for a platform, country and language, picks the one document
 * that suits them, and builds the screen content from it. A failure at any of these steps rejects
 * the promise that the caller holds.
 */
import type { SellLandingContent } from '../common/types/SellLanding';
import { buildSellLandingContent, chooseDocument } from './sellLandingDocument';
import type { SellLandingAnswer } from './sellLandingDocument';
import { getPublicInTime } from './request';
import { queryValue } from './urlParts';

interface SellLandingOptions {
  platform?: string;
  languageCode: string;
  countryCode: string;
  isMacauUser?: boolean;
}

export const SellLandingService = {
  /** The texts, steps and showcased products of the sell pages, for one country and language. */
  async getSellLandingContent({
    platform = 'MBL',
    languageCode,
    countryCode,
    isMacauUser = false,
  }: SellLandingOptions): Promise<SellLandingContent> {
    const answer = await getPublicInTime<SellLandingAnswer>(
      `cms?contentType=CVN_SELL_SERVICES_APPS&platform=${queryValue(platform)}` +
        `&countryCode=${queryValue(countryCode)}&languageCode=${queryValue(languageCode)}`,
    );
    // The Macau flag is not part of the request; it only changes what is built from the document.
    return buildSellLandingContent(chooseDocument(answer, languageCode, countryCode), isMacauUser);
  },
};
