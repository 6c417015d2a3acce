/*
 * Turns the marketing menu into the main menu's rows, and a chosen row into a route. Links are
 * compared whole with MAIN_MENU_ROUTES, so '/men' stays while '/men?x=1' is dropped.
 */
import type { MenuItem } from '../../core/common/types/Product';
import { getCountry } from '../../core/store/StoreAccessors';
import { LabelStore } from '../../localisation/LabelStore';
import { MAIN_MENU_ROUTES } from '../routes/mainMenuRoutes';
import { mapUrlToScreenProps } from '../routes/mapUrlToScreenProps';
import type { RouteProps } from '../routes/RouteProps';

export interface MainMenuEntry {
  displayName: string;
  mobileLink: string;
}

/** "BROWSE ALL", then those of the marketing menu's entries that lead to a part of the shop. */
export function buildMainMenuEntries(menuList: MenuItem[] = []): MainMenuEntry[] {
  const browseAll = {
    displayName: LabelStore.getLabelWithKey('productListScreen-shopAll'),
    mobileLink: '/allproducts',
  };
  // An item without a link gets '', which is no menu route, so the filter removes it. "BROWSE ALL"
  // passes the same filter and stays because '/allproducts' is listed.
  return [browseAll, ...menuList]
    .map(({ displayName = '', mobileLink = '' }) => ({ displayName, mobileLink }))
    .filter(({ mobileLink }) => MAIN_MENU_ROUTES.includes(mobileLink));
}

export function buildMainMenuRoute({ displayName, mobileLink }: MainMenuEntry): RouteProps | null {
  return mapUrlToScreenProps(mobileLink, { displayName, countryIsoCode: getCountry() });
}
