import { Linking } from 'react-native';
import { goToExternalLink } from './links';

/** Such an address would run a script or read the device's files. */
const UNSAFE_LINK = /^(?:javascript|vbscript|file|filesystem|content|data|blob|about|intent):/i;

/** Android's pages wrap a link to an app so, and the system has no handler for the wrapping. */
const INTENT_LINK = /^intent:(.*)#Intent;(.*)$/i;

function readPageAddress(encoded = ''): string {
  try {
    const address = decodeURIComponent(encoded);
    return /^https?:/i.test(address) ? address : '';
  } catch {
    return '';
  }
}

/** What the link leads to, and the page for those who lack the app. */
function readAppLink(link: string): { address: string; page: string } {
  const [, target, fields] = INTENT_LINK.exec(link) ?? [];
  if (fields === undefined) {
    return { address: link, page: '' };
  }
  const findField = (name: string) =>
    fields
      .split(';')
      .find((field) => field.startsWith(name))
      ?.slice(name.length);
  // A link that names a component means one that its app may show nobody else.
  const isForComponent = findField('component=') !== undefined || findField('SEL') !== undefined;
  const scheme = isForComponent ? undefined : findField('scheme=');
  return {
    address: scheme ? `${scheme}:${target}` : link,
    page: readPageAddress(findField('S.browser_fallback_url=')),
  };
}

/**
 * Opens the app that a payment's page leads to, such as a bank's or a wallet's. The system isn't
 * asked first: it would say no to every scheme that isn't declared, and nobody knows them all.
 */
export async function openAppLink(link: string): Promise<boolean> {
  const { address, page } = readAppLink(link);
  if (UNSAFE_LINK.test(address)) {
    return false;
  }
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return goToExternalLink(page);
  }
}
