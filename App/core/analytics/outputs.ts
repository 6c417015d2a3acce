import { getText } from '../common/getText';
import type { FetchOptions } from '../common/types/Listing';
import { reportFault } from '../common/reportFault';
import { DeviceStore } from '../platform/DeviceStore';
import { AnalyticsDataHelper } from './AnalyticsDataHelper';
import type { AnalyticsCart } from './analyticsEvents';
import { AppsFlyer } from './AppsFlyer';
import { Gtm, type EventRecord } from './Gtm';
import { OS } from './OS';

/** The steps that the handlers share. */

export function pushToGtm(record: EventRecord): void {
  Gtm.push({ ...record });
}

export function pushPageView(pageType: string, pageName: string, fields: EventRecord = {}): void {
  pushToGtm({ event: 'pageView', pageType, pageName, ...fields });
}

/** What the push service and the attribution service are told of the same deed. */
export function trackAction(outcome: string, attributionEvent: string, values?: EventRecord): void {
  OS.trackOutcome(outcome);
  AppsFlyer.trackEvent(attributionEvent, values);
}

export function pushEcommerceEvent(
  name: string,
  source: Parameters<typeof AnalyticsDataHelper.setEnhancedEcommerceProduct>[0],
  parameters: EventRecord = {},
  currency = '',
): void {
  Gtm.pushFirebaseEvent(name, {
    items: AnalyticsDataHelper.setEnhancedEcommerceProduct(source),
    [Gtm.kFIRConstant.kFIRParameterCurrency]: currency,
    ...parameters,
  });
}

/** The bag's SKUs, readable. Empty when the list was cut in the middle of an escaped character. */
export function getBagSkus(cart?: AnalyticsCart | null): string {
  try {
    return decodeURIComponent(AnalyticsDataHelper.getListProduct({ cart }).product_sku ?? '');
  } catch {
    return '';
  }
}

async function getAnalyticsCurrency(): Promise<string> {
  const user = (await DeviceStore.loadUser()) as
    { currentCountry?: { CurrencyIsoCode?: string }; CurrencyIsoCode?: string } | null | undefined;
  return user?.currentCountry?.CurrencyIsoCode || getText(user?.CurrencyIsoCode).toUpperCase();
}

/** Runs a step once a value has been read from the device; a failing step ends only itself. */
export function afterReading<Value>(reading: Promise<Value>, step: (value: Value) => void): void {
  reading.then(step).catch((error: unknown) => reportFault('Analytics', error));
}

export function afterCurrency(step: (currency: string) => void): void {
  afterReading(getAnalyticsCurrency(), step);
}

const CATEGORY_PATHS = ['/men', '/women', '/newin', '/indemand', '/sale', '/preowned'];

/** Page type and name of the listings that are reported; the others give nothing. */
export function getListingPageInfo(
  { path = '', rawQuery, query }: FetchOptions,
  base: string,
): { pageType: string; pageName: string } | undefined {
  const isAllProducts = path === '/allproducts' && !rawQuery && !query;
  if (isAllProducts || CATEGORY_PATHS.includes(path)) {
    return { pageType: path.slice(1), pageName: base + path };
  }
  if (path.includes('/boutique/corvane-outlet')) {
    return { pageType: '', pageName: base + '/outlet' };
  }
  return undefined;
}
