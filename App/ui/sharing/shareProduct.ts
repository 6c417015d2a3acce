/*
 * Sends a product hint through WhatsApp in fixed steps: ask for permission, shorten the link,
 * build the message, open the chat, report the share. A refused permission or a failed shortening
 * ends the run early, after a toast. Failures of these steps are caught and reported here, so the
 * caller gets no reason back.
 */
import { Platform } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { getCurrencyCode } from '../../core/common/AppConstants';
import { GridLayout } from '../../core/common/GridLayout';
import type { Product } from '../../core/common/types/Product';
import { generateCrashlyticsAndBugsnagError } from '../../core/platform/reporting';
import { requestSharePermission, shareToApp } from '../../core/platform/share';
import { showToast } from '../../core/platform/toast';
import { getCountry } from '../../core/store/StoreAccessors';
import { getWhatsAppUrl, goToExternalLink } from '../../core/utils/links';
import { generateDynamicValue } from '../../core/utils/texts';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';

export interface SharedProduct extends Product {
  /** The price that the product's page shows, such as that of a chosen size. */
  updatedPrice?: number | string | null;
}

const CHANNEL = 'whatsapp';
const SHARE_ERROR = -995;

/**
 * Only null or undefined moves on to the next title; an empty string is kept.
 */
const getTitle = (product: SharedProduct) => product.TranslatedTitle ?? product.Title ?? '';

/** WhatsApp draws texts between asterisks bold and between tildes struck through. */
export function buildProductMessage(product: SharedProduct, shortUrl: string): string {
  const label = labelsOf('productDetailScreen-');
  const { StrikethroughPrice, DiscountInfo } = product;
  const currency = product.CurrencyIsoCode ?? getCurrencyCode();
  // `||` lets an `updatedPrice` of 0, '' or null fall back to `Price`. With 990 and a
  // `StrikethroughPrice` of 1500 in SGD the line reads `*SGD 990* ~SGD 1500~`.
  const lines = [
    `${label('shareMsgComment')} \u{1F609}`,
    '',
    `*${getTitle(product)}*`,
    `*${currency} ${product.updatedPrice || product.Price}*` +
      (StrikethroughPrice ? ` ~${currency} ${StrikethroughPrice}~` : ''),
  ];
  // A discount of 0 is left out just like a missing one.
  if (product.Discount) {
    lines.push(`*${generateDynamicValue(label('shareMsgSale'), [product.Discount])}*`);
  }
  if (product.IppPrice) {
    lines.push(product.IppPrice.DisplayText ?? '');
  }
  // The empty strings pushed here and below become blank lines when the parts are joined.
  if (product.SellbackPrice) {
    lines.push('', `*${label('shareMsgSBValue')}* ${currency} ${product.SellbackPrice}`);
  }
  if (DiscountInfo) {
    const extra = generateDynamicValue(label('shareMsgExtra'), [DiscountInfo.PercentOff ?? 0]);
    lines.push(
      '',
      `*${extra}* \u{270C}\u{FE0F}`,
      `*${label('shareMsgUseCode')}* ${DiscountInfo.Code}`,
    );
  }
  lines.push('', `${label('shareMsgUrl')} ${shortUrl}`);
  return lines.join('\n');
}

/**
 * A request that fails is reported and then counts as a refusal, so both end in the same toast.
 */
async function isPermitted(): Promise<boolean> {
  const title = LabelStore.getLabelWithKey('common-permStorageTitle');
  const isGranted = await requestSharePermission({
    title,
    message: LabelStore.getLabelWithKey('common-permiStorageMsg'),
    confirm: LabelStore.getLabelWithKey('common-ok'),
  }).catch((error) => {
    const name = 'Request storage permission to share on android';
    generateCrashlyticsAndBugsnagError('Android Permission', 'info', name, error, -900);
    return false;
  });
  if (!isGranted) {
    showToast(title);
  }
  return isGranted;
}

/**
 * Gives null after any failure, with the report and the toast already done; the caller only has to
 * stop.
 */
async function shorten(longUrl: string): Promise<string | null> {
  try {
    // Its signature needs digests, which are too much to come with every share button.
    const { ShortUrlService } = await import('../../core/api/ShortUrlService');
    const { shorturl } = await ShortUrlService.shortUrl({ longUrl });
    if (!shorturl) {
      // Thrown inside the `try`, so that an answer without a link is handled like a failed
      // request.
      throw new Error('The answer holds no short link');
    }
    return shorturl;
  } catch (error) {
    const title = `Generate drop a hint URL on ${Platform.OS === 'ios' ? 'iOS' : 'android'}`;
    generateCrashlyticsAndBugsnagError('Yourls', 'warning', title, error, SHARE_ERROR);
    showToast(LabelStore.getLabelWithKey('common-error500'));
    return null;
  }
}

/** "Drop a hint": sends somebody the product with its price and a short link. */
export async function shareProductToWhatsApp(product: SharedProduct, url: string): Promise<void> {
  // Asked first, so that a refusal costs no request for a short link.
  if (!(await isPermitted())) {
    return;
  }
  const shortUrl = await shorten(url);
  if (!shortUrl) {
    return;
  }
  const message = buildProductMessage(product, shortUrl);
  const report = () =>
    AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_DETAIL_SHARE, { product, extraProps: CHANNEL });

  // WhatsApp has no app for iPads.
  if (Platform.OS === 'ios' && GridLayout.isTablet) {
    // Not awaited: the event below is sent whether or not the page opens.
    void goToExternalLink(getWhatsAppUrl(getCountry(), '', message, true) ?? '');
    report();
    return;
  }
  try {
    // The event must come after the await: if the app can't be opened, the `catch` takes over and
    // no share is counted.
    await shareToApp(CHANNEL, { title: getTitle(product), message });
    report();
  } catch (error) {
    const title = 'Open WA from drop a hint';
    generateCrashlyticsAndBugsnagError('Share', 'warning', title, error, SHARE_ERROR);
  }
}
