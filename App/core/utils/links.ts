import { Linking, Platform } from 'react-native';
import type { MapOptions } from '../../shell/routes/mapUrlToScreenProps';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { getEntries } from '../common/getEntries';
import { GridLayout } from '../common/GridLayout';
import { settings } from '../platform/settings';
import { isStringEmpty } from './texts';

type RouteMapper = (url: string, options: MapOptions) => RouteProps | null;

/** A screen, or a component that got its screen's navigator. */
interface LinkingComponent {
  readonly props: {
    readonly navigator?: { go(route: RouteProps): void };
  };
}

let mapUrlToRoute: RouteMapper = () => {
  throw new Error('Links open only after registerRouteMapper');
};

/** The shell knows the routes; it hands its mapping in at start. */
export function registerRouteMapper(mapper: RouteMapper): void {
  mapUrlToRoute = mapper;
}

/** Gives the handler that opens a link of the content in the app; an empty one opens all products. */
export function createGoToLinkFunc(
  component: LinkingComponent,
  url?: string | null,
  options: MapOptions = {},
): () => void {
  const open = (path: string, mapOptions: MapOptions) => {
    const { props } = component;
    const route = { ...props, ...mapUrlToRoute(path, mapOptions) };
    props.navigator?.go(route as RouteProps);
  };
  if (!url) {
    return () => open('/allproducts', { displayName: 'All Products' });
  }
  // In-app paths carry their query behind "&".
  const path = /^https?:\/\//i.test(url) ? url : url.replace('?', '&');
  return () => {
    if (isStringEmpty(options.displayName)) {
      options.displayName = '';
    }
    open(path, options);
  };
}

/** How addresses begin that belong to the app, as part of a pattern. */
export const APP_SCHEME = '(?:vovedevara|vedudodiruvudi)://';

const APP_LINK = new RegExp('^' + APP_SCHEME);

/**
 * Decides about an address that a web view wants to load: app links open in the app and give
 * false, everything else is the web view's and gives true.
 */
export function webViewToAppLinkHandler(
  component: LinkingComponent,
  url: string,
  onAppLink: () => void = () => {},
): boolean {
  if (!APP_LINK.test(url)) {
    return true;
  }
  onAppLink();
  const path = url.split(':/')[1];
  createGoToLinkFunc(component, path)();
  return false;
}

/** Browsers claim to open everything, but lead nowhere where an app of that name is missing. */
const canOpen = async (url: string) =>
  Platform.OS === 'web' ? /^(?:https?|mailto|tel|sms):/i.test(url) : Linking.canOpenURL(url);

/** Tells whether the system could open the address. */
export async function goToExternalLink(url: string): Promise<boolean> {
  try {
    if (!(await canOpen(url))) {
      return false;
    }
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

const WHATSAPP_COUNTRIES = ['sg', 'au', 'nz', 'my', 'hk', 'id', 'us', 'ca', 'kw'];

/** A chat with the customer care, or null in countries where it is reached by other means. */
export function getWhatsAppUrl(
  countryCode: string,
  phone: string,
  text: string,
  force = false,
): string | null {
  if (!force && !WHATSAPP_COUNTRIES.includes(countryCode.toLowerCase())) {
    return null;
  }
  const number = phone.replace('+', '').replace(/\s/g, '');
  const message = encodeURIComponent(text);
  const { whatsAppWebUrl, whatsAppPhoneUrl } = settings.chat;
  return GridLayout.isTablet
    ? `${whatsAppWebUrl}?phone=${number}&text=${message}`
    : `${whatsAppPhoneUrl}${number}?text=${message}`;
}

export function getWeChatContact<Contact extends { Type?: string }>(
  contacts: readonly Contact[] | null | undefined,
): Contact[] | null {
  const entries = getEntries(contacts);
  return entries.length > 0 ? entries.filter(({ Type }) => Type === 'WeChat') : null;
}

/** "https://shop.example:8443/sg?x=1" gives "https://shop.example:8443"; other texts stay. */
export function getHostNameWithProtocol<Url>(url: Url): Url | string {
  if (typeof url !== 'string') {
    return url;
  }
  const [, scheme, host] = /^([a-z][a-z\d+.-]*:\/\/)(?:[^/?#]*@)?([^/?#]+)/i.exec(url) ?? [];
  return scheme ? scheme + host : url;
}

/** The query's values as they stand in the address, not decoded. */
export function getOrderData(url: string): Record<string, string> {
  const [, query = ''] = /\?([\s\S]*)/.exec(url) ?? [];
  const pairs = query.split('&').map((part) => part.split('='));
  return Object.fromEntries(pairs.filter((pair) => pair.length === 2));
}

interface PaymentReturn {
  orderId?: string;
  transactionId?: string;
  /** The provider itself says that nothing was paid. */
  isDeclined: boolean;
}

/**
 * What the address tells by which a payment's provider leads back. Decoded, since requests encode it
 * anew; a broken escape stays as it came.
 */
export function readReturn(address: string): PaymentReturn {
  const { orderId, transactionId } = getOrderData(address);
  const decode = (text?: string) => {
    try {
      return text && decodeURIComponent(text);
    } catch {
      return text;
    }
  };
  return {
    orderId: decode(orderId),
    transactionId: decode(transactionId),
    isDeclined: /status=(?:failed|cancelled)|charge_failed|authorise_declined/.test(address),
  };
}

/** The storefront's product pages end with the product's id: gives the in-app path of such a page. */
export function findProductPath(path: string): string | undefined {
  const productId = /-(\d{6,10})$/.exec(path)?.[1];
  return productId && '/productId/' + productId;
}
