/*
 * Answers requests for page content by looking up contentType in one table of builders. The chosen
 * builder runs anew for each request with that request's site, and both addresses behave alike.
 */
import type { FastifyInstance } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { AFFILIATE_PAGE } from '../data/affiliatePage';
import { SIZE_CHART } from '../data/guides';
import { buildHomeContent } from '../data/homeContent';
import { LOYALTY_FAQ, buildLoyalty } from '../data/loyalty';
import { buildInstalmentPlans } from '../data/paymentGroups';
import { buildSellServices } from '../data/sellServices';
import { buildSiteChrome } from '../data/siteChrome';
import { buildStaticScreens } from '../data/staticScreens';
import { type Site, getSite } from '../site';
import { buildRecentlySold } from './product';

const HOME_PAGE_SOLD = 12;

/**
 * An entry added here is served at both addresses without further wiring.
 */
const CONTENT: Record<string, (site: Site) => unknown> = {
  CVN_SITE_CHROME: buildSiteChrome,
  // The home page shows at most 12 of the recently sold pieces.
  CVN_HOME_PAGE: (site) =>
    buildHomeContent(site, buildRecentlySold(site, 1).slice(0, HOME_PAGE_SOLD)),
  CVN_STATIC_SCREENS: (site) => ({ Items: buildStaticScreens(site) }),
  CVN_STATIC_PAGES: () => AFFILIATE_PAGE,
  // The chart travels as JSON text inside Html, so the client has to parse that field a second
  // time.
  CVN_HTML_SIZE_CHART: () => ({ Html: JSON.stringify(SIZE_CHART) }),
  CVN_HTML_IPP_INFO: (site) => ({ Html: JSON.stringify(buildInstalmentPlans(site)) }),
  CVN_HTML_LOYALTY: buildLoyalty,
  CVN_HTML_LOYALTY_FAQ: () => LOYALTY_FAQ,
  CVN_SELL_SERVICES_APPS: (site) => ({ CVN_SELL_SERVICES_APPS: buildSellServices(site) }),
};

export function registerCmsRoutes(api: FastifyInstance) {
  for (const address of ['/cms', '/cms/html']) {
    api.get(address, (request) => {
      const { contentType = '' } = request.query as { contentType?: string };
      // A plain lookup would also find inherited names such as "toString" and call them as
      // builders.
      if (!Object.hasOwn(CONTENT, contentType)) {
        throw buildNotFound(`The content "${contentType}"`);
      }
      return CONTENT[contentType]!(getSite(request));
    });
  }
}
