import { readTexts } from '../common/readTexts';
import { md5 } from '../platform/digest';
import { settings } from '../platform/settings';
import { ApiClient } from './ApiClient';

interface ShortUrlAnswer {
  shorturl?: string;
  longurl?: string;
}

/** One signed form post. The service accepts a signature only together with its own time. */
async function request(fields: Record<string, string>): Promise<ShortUrlAnswer> {
  const { baseUrl, signatureToken } = settings.shortLinks;
  const timestamp = String(Math.round(Date.now() / 1000));
  const signed = { format: 'json', timestamp, signature: md5(timestamp + signatureToken) };
  const answer = await new Promise<ShortUrlAnswer | null>((resolve, reject) =>
    ApiClient.postFormData(baseUrl + '/yourls-api.php', { ...signed, ...fields }, resolve, reject),
  );
  return readTexts(answer ?? {}, ['shorturl', 'longurl']);
}

/** Shortens addresses before they are shared, and finds the long ones behind short links. */
export const ShortUrlService = {
  shortUrl: ({ longUrl }: { longUrl: string }) => request({ action: 'shorturl', url: longUrl }),

  retrieveUrl: ({ shortUrlOrId }: { shortUrlOrId: string }) =>
    request({ action: 'expand', shorturl: shortUrlOrId }),
};
