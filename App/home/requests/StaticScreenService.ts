import { getAtOnce } from '../../core/api/request';
import { queryValue } from '../../core/api/urlParts';
import { getEntries } from '../../core/common/getEntries';
import { readTexts } from '../../core/common/readTexts';

/** A marketing page of the content editors. */
export interface StaticScreenItem {
  /** Short path that identifies the page. */
  Url?: string;
  Title?: string;
  Image?: string;
  Description?: string;
  /** Caption and in-app path of the call to action. */
  TextLink?: string;
  UrlLink?: string;
}

const TEXTS = ['Url', 'Title', 'Image', 'Description', 'TextLink', 'UrlLink'] as const;

export const StaticScreenService = {
  async getContents(
    languageCode: string,
    countryCode: string,
    path?: string,
  ): Promise<{ Items: StaticScreenItem[] }> {
    const { Items } = await getAtOnce<{ Items?: StaticScreenItem[] }>(
      'cms?contentType=CVN_STATIC_SCREENS&platform=MBL' +
        `&countryCode=${queryValue(countryCode)}&languageCode=${queryValue(languageCode)}` +
        (path ? '&path=' + queryValue(path) : ''),
    );
    return { Items: getEntries(Items).map((item) => readTexts(item, TEXTS)) };
  },
};
