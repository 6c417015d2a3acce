/*
 * Builds the navigation around the pages from two fixed tables and the list of designers. Links
 * are paths without a host, while pictures carry the site's origin.
 */
import type { Site } from '../site';
import { DESIGNERS } from './designers';

/**
 * Read by position, title first and link second; the menu keeps this order.
 */
const MENU = [
  ['New In', '/newin'],
  ['Women', '/women'],
  ['Men', '/men'],
  ['Pre-Order', '/preorder'],
  ['Designers', '/designers'],
  ['Boutiques', '/boutiques'],
  ['Events', '/events'],
  ['Outlet', '/boutique/corvane-outlet'],
  ['Sale', '/sale'],
];

/** Title, link and the banner theme of the picture. */
const CIRCLES = [
  ['Women', '/women', 'women'],
  ['Men', '/men', 'men'],
  ['New In', '/newin', 'new-season'],
  ['Boutiques', '/boutiques', 'bags'],
  ['Pre-Order', '/preorder', 'watches'],
  ['Pre-Owned', '/preowned', 'pre-owned'],
];

/** Main menu, round shortcuts, floating button and leading designers. */
export function buildSiteChrome({ origin }: Site) {
  // The leading designers are simply the first twelve in DESIGNERS, so reordering that list
  // changes them.
  return {
    Menu: MENU.map(([Title, MobileLink]) => ({ Title, MobileLink })),
    HomeCircleMenu: CIRCLES.map(([Title, MobileUrlLink, theme]) => ({
      Title,
      MobileUrlLink,
      Image: `${origin}/images/circles/${theme}.webp`,
    })),
    FloatingIcon: [
      { MobileUrlLink: '/game/speeddeals', Image: `${origin}/images/circles/floating.webp` },
    ],
    TopBrands: DESIGNERS.slice(0, 12).map(({ name, slug }) => ({
      Title: name,
      MobileLink: `/designers/${slug}`,
    })),
  };
}
