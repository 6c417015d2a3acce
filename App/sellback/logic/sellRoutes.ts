import { FeatureFlags } from '../../core/store/FeatureFlags';
import { getCountry } from '../../core/store/StoreAccessors';
import type { RouteProps } from '../../shell/routes/RouteProps';

/** The hub as the current country has it: with the sell-to-us tab where there is a catalogue. */
export function buildHubRoute(tabView?: RouteProps<'sellBack'>['tabView']): RouteProps<'sellBack'> {
  return {
    name: 'sellBack',
    tabView,
    isShowSellToCorvane: FeatureFlags.isShowSellCatalog(getCountry()),
  };
}

export const SELL_CATALOGUE_PATH = '/sell';

export function buildCatalogueRoute(): RouteProps<'sellbackCatalogListing'> {
  return { name: 'sellbackCatalogListing', fetchOptions: { path: SELL_CATALOGUE_PATH } };
}

export function buildFaqRoute(title: string): RouteProps<'browseScreen'> {
  return { name: 'browseScreen', title, shortUri: '/faq#faq_sellback' };
}
