import { get } from '../../core/api/request';
import { queryValue } from '../../core/api/urlParts';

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

export const StaticScreenService = {
  getContents(
    languageCode: string,
    countryCode: string,
    path?: string,
  ): Promise<{ Items?: StaticScreenItem[] }> {
    return get(
      'cms?contentType=CVN_STATIC_SCREENS&platform=MBL' +
        `&countryCode=${queryValue(countryCode)}&languageCode=${queryValue(languageCode)}` +
        (path ? '&path=' + queryValue(path) : ''),
    );
  },
};
