/*
 * Builds the route objects that lead to a boutique's page and to a brand's listing, from a
 * boutique's data or from a chip's name and link.
 */
import { getText } from '../../../core/common/getText';
import type { BoutiqueSummary } from '../../../core/common/types/Listing';
import type { RouteProps } from '../../../shell/routes/RouteProps';

export function buildBoutiqueRoute({ Url, Name }: BoutiqueSummary): RouteProps<'boutiqueDetail'> {
  return { name: 'boutiqueDetail', boutiqueUrl: getText(Url), boutiqueName: getText(Name) };
}

/** A listing's path carries its options behind "&", whatever the link had. */
export function buildBrandRoute(name: string, link: string): RouteProps<'genericLink'> {
  // The g flag replaces every match: "/brand?a=1#b" becomes "/brand&a=1&b".
  return { name: 'genericLink', url: link.replace(/[?|#]/g, '&'), title: name };
}
