/*
 * Returns the fixed marketing pages, with pictures that point at the site's own origin.
 */
import type { Site } from '../site';

/** Marketing pages that the clients draw themselves; `Url` is the last part of "/mkt/…". */
export function buildStaticScreens({ origin }: Site) {
  // Built anew on each call because the origin differs by site. The links to follow are paths
  // without a host, and `Url` has no leading slash.
  return [
    {
      Url: 'authenticity',
      Title: 'Our promise of authenticity',
      Image: `${origin}/images/banners/bags.webp`,
      Description:
        'Eleven specialists examine every pre-owned piece: stitching, stamps, hardware, lining ' +
        'and smell. What leaves our atelier is what its maker intended, or your money back, ' +
        'for as long as you own it.',
      TextLink: 'Shop pre-owned',
      UrlLink: '/preowned',
    },
    {
      Url: 'mfl',
      Title: 'Boutiques of the month',
      Image: `${origin}/images/banners/women.webp`,
      Description: 'Six family-run boutiques, and what they would keep for themselves.',
      TextLink: 'Meet them',
      UrlLink: '/boutiques',
    },
  ];
}
