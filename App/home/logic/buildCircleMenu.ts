/*
 * Builds the round shortcuts: a list from the content is cut and mapped, otherwise a built-in list
 * is put together from labels, bundled pictures and the country's code.
 */
import type { ImageURISource } from 'react-native';
import type { MainMenuData } from '../../core/common/types/Product';
import { LabelStore } from '../../localisation/LabelStore';

export interface CircleMenuItem {
  title: string;
  link?: string;
  image: ImageURISource;
}

/**
 * Cuts the content's list; the built-in one cannot grow beyond six anyway.
 */
const MOST_ITEMS = 6;
export const CIRCLE_SIZE = 62;

/** Shops with boutiques of their own and with pre-orders. */
const FULL_SHOPS = ['SG', 'TW', 'HK', 'AU', 'MY'];

const IMAGES = {
  women: require('../../res/images/home-women.png'),
  men: require('../../res/images/home-men.png'),
  newIn: require('../../res/images/new-in.png'),
  inDemand: require('../../res/images/in-demand.png'),
  sale: require('../../res/images/home-sale.png'),
  preOwned: require('../../res/images/home-brand-new.png'),
};

/** The shortcuts of the content editors, or those that the app brings for the country. */
export function buildCircleMenu(
  menus: MainMenuData['circleMenu'],
  country: string,
): CircleMenuItem[] {
  // An empty list counts like a missing one and leads to the built-in shortcuts.
  if (menus?.length) {
    return menus.slice(0, MOST_ITEMS).map(({ Title = '', MobileUrlLink, Image }) => ({
      title: Title,
      link: MobileUrlLink,
      image: { uri: Image ?? '' },
    }));
  }
  const build = (name: string, link: string, image: ImageURISource): CircleMenuItem => ({
    title: LabelStore.getLabelWithKey('mainMenu-' + name),
    link,
    image,
  });
  // The first three are the same for all countries. HK goes on with boutiques, pre-order and
  // pre-owned, ID with in-demand, pre-order and pre-owned, while CN stops at five after in-demand
  // and outlet. An empty country changes the in-demand link to /in.
  return [
    build('Women', '/women', IMAGES.women),
    build('Men', '/men', IMAGES.men),
    build('NewIn', '/newin', IMAGES.newIn),
    FULL_SHOPS.includes(country)
      ? build('Boutiques', '/mkt-app/mfl', IMAGES.inDemand)
      : build('InDemand', country ? '/indemand' : '/in', IMAGES.inDemand),
    FULL_SHOPS.includes(country) || country === 'ID'
      ? build('PreOrder', '/preorder', IMAGES.sale)
      : build('Outlet', '/boutique/corvane-outlet', IMAGES.sale),
    ...(country === 'CN' ? [] : [build('PreOwned', '/preowned', IMAGES.preOwned)]),
  ];
}
