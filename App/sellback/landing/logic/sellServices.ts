/*
 * Maps each selling method to its report data and to the route it opens. A caller looks the method
 * up in SELL_SERVICES, passes the entry to reportServiceChoice and calls its buildRoute; the two
 * steps don't depend on each other.
 */
import { AnalyticsManager } from '../../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../../core/analytics/analyticsEvents';
import type { RecentlySoldItem } from '../../../core/common/types/Product';
import { DeviceStore } from '../../../core/platform/DeviceStore';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { buildCatalogueRoute } from '../../logic/sellRoutes';

/** The ways of selling, as the landing page's sections name them. */
export const SellType = {
  SellBackCatalog: 'sell_to_corvane',
  SellBack: 'sell_back',
  WhiteGlove: 'white_glove',
} as const;

interface ServiceLink {
  mobileLink: string;
  destination: string;
}

interface SellService extends ServiceLink {
  /**
   * May be a promise, as for white glove, so the result has to be awaited before navigating.
   */
  buildRoute: () => RouteProps | Promise<RouteProps>;
}

/**
 * Kept apart from the map so that this link can be reported without looking up a method; the map's
 * entry spreads it, which keeps both reports alike.
 */
export const SELL_BACK_LINK: ServiceLink = { mobileLink: '/sell/sellback', destination: 'SB' };

/** With the recently sold items that the home page has left on the device. */
async function buildWhiteGloveRoute(): Promise<RouteProps> {
  try {
    // With nothing saved, the text 'null' parses to null, so the route carries null instead of
    // ending in the catch.
    const saved = (await DeviceStore.getSavedRecentlySold()) ?? 'null';
    const recentlySoldItems: RecentlySoldItem[] | null = JSON.parse(saved);
    return { name: 'whiteGlove', recentlySoldItems };
  } catch {
    // A failed read or broken JSON costs only the items; the page still opens.
    return { name: 'whiteGlove' };
  }
}

/**
 * The key type admits undefined, so a section without a method can be looked up too and simply
 * finds nothing.
 */
export const SELL_SERVICES = new Map<string | undefined, SellService>([
  [
    SellType.SellBackCatalog,
    { mobileLink: '/sell/catalog', destination: 'SC', buildRoute: buildCatalogueRoute },
  ],
  [SellType.SellBack, { ...SELL_BACK_LINK, buildRoute: () => ({ name: 'sellBackInfo' }) }],
  [
    SellType.WhiteGlove,
    { mobileLink: '/sell/white-glove', destination: 'WG', buildRoute: buildWhiteGloveRoute },
  ],
]);

export function reportServiceChoice({ mobileLink, destination }: ServiceLink): void {
  AnalyticsManager.send(ANALYTICS_EVENTS.CTA_SELL_SERVICES, {
    extraProps: { mobileLink, destination },
  });
}
