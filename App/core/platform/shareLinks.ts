/*
 * Builds the address that opens another app with the shared content filled in. `SHARE_LINKS` picks
 * the fields for each app, and `buildLink` encodes them into a query.
 */
import { settings } from './settings';
import type { ShareApp, ShareContent } from './share';

/** One text for apps that take nothing else. */
export function joinMessageAndUrl({ message = '', url = '' }: ShareContent): string {
  // The space keeps the address from running into the last word; a message that ends in a space or
  // line break needs none.
  const separator = message && url && !/\s$/.test(message) ? ' ' : '';
  return message + separator + url;
}

function buildLink(base: string, values: Record<string, string>): string {
  // Empty values are left out, so an e-mail without subject and title gets no `subject=` at all.
  const query = Object.entries(values)
    .filter(([, value]) => value !== '')
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${base}?${query.join('&')}`;
}

/** Every app takes what is shared through a link of its own. */
export const SHARE_LINKS: Record<ShareApp, (content: ShareContent) => string> = {
  whatsapp: (content) =>
    buildLink(settings.chat.whatsAppPhoneUrl, { text: joinMessageAndUrl(content) }),
  facebook: ({ url = '', message = '' }) =>
    buildLink('https://www.facebook.com/sharer/sharer.php', { u: url, quote: message }),
  twitter: ({ url = '', message = '' }) =>
    buildLink('https://twitter.com/intent/tweet', { text: message, url }),
  instagram: (content) => buildLink('instagram://sharesheet', { text: joinMessageAndUrl(content) }),
  email: (content) =>
    buildLink('mailto:', {
      subject: content.subject || content.title || '',
      body: joinMessageAndUrl(content),
    }),
};
