/*
 * Translates a site path into a test that says which products belong on the page, with a sort
 * order, boutique or event where one applies. Boutique and event paths are settled by their second
 * part alone. In other paths each part becomes a test of its own through findTest, and a product
 * must pass them all. A part that means nothing makes the whole path unknown.
 */
import { BOUTIQUES, type Boutique } from './boutiques';
import { CATEGORIES } from './categories';
import { isKnownLocale } from './countries';
import { DESIGNERS } from './designers';
import { EVENTS, type SaleEvent, getEventEnd } from './events';
import { CONDITIONS, type Product } from './products';

/** What a site path such as "/women/bags" shows. */
export interface Listing {
  holds: (product: Product) => boolean;
  sortBy?: string;
  boutique?: Boutique;
  event?: SaleEvent;
}

type Test = Listing['holds'];

const EVERYTHING: Test = () => true;

const NAMED_LISTINGS: Record<string, { holds: Test; sortBy?: string }> = {
  allproducts: { holds: EVERYTHING },
  search: { holds: EVERYTHING },
  newin: { holds: ({ isPreOwned }) => !isPreOwned, sortBy: 'Created' },
  newarrivals: { holds: EVERYTHING, sortBy: 'Created' },
  indemand: { holds: ({ popularity }) => popularity > 55 },
  in: { holds: ({ popularity }) => popularity > 55 },
  women: { holds: ({ gender }) => gender === 'Women' },
  men: { holds: ({ gender }) => gender === 'Men' },
  sale: { holds: ({ percentOff }) => percentOff > 0 },
  outlet: { holds: ({ isClearance }) => isClearance },
  preowned: { holds: ({ isPreOwned }) => isPreOwned },
  'designer-bags': { holds: ({ category }) => category.slug === 'bags' },
  vintage: { holds: ({ vintage }) => vintage != null },
  preorder: { holds: ({ isPreOrder }) => isPreOrder },
  // The sell catalogue: what the marketplace would buy back.
  sell: { holds: ({ sellBackPrice }) => sellBackPrice > 0 },
  catalog: { holds: EVERYTHING },
  'sell-catalog': { holds: EVERYTHING },
};

/** One part of a path: a named listing, a category, a designer or a grade. */
function findTest(part: string): { holds: Test; sortBy?: string } | undefined {
  // `hasOwn` keeps a part such as "constructor" from finding something that each object inherits.
  const named = Object.hasOwn(NAMED_LISTINGS, part) ? NAMED_LISTINGS[part] : undefined;
  if (named) {
    return named;
  }
  // The first match wins: named listings, then categories with their children, then designers,
  // then grades. A slug used in two of these groups reaches only the earlier one.
  for (const { id, slug, children } of CATEGORIES) {
    if (slug === part) {
      return { holds: ({ category }) => category.id === id };
    }
    const child = children.find((entry) => entry.slug === part);
    if (child) {
      // Compares the objects themselves, not their slugs, so products must refer to the very
      // entries of CATEGORIES. Designers and grades work the same way.
      return { holds: ({ subCategory }) => subCategory === child };
    }
  }
  const house = DESIGNERS.find(({ slug }) => slug === part);
  if (house) {
    return { holds: ({ designer }) => designer === house };
  }
  const grade = CONDITIONS.find(({ UrlName }) => UrlName === part);
  return grade && { holds: ({ condition }) => condition === grade };
}

type FoundListing = Listing | 'unknown' | 'ended';

/** `path` comes without its query. */
export function findListing(path: string): FoundListing {
  // Behind "not" a link names campaigns whose pieces it would leave out. Here they stay in.
  const [wanted] = path.toLowerCase().split('/not/');
  const parts = wanted!.split('/').filter(Boolean);
  // A single part is never taken for a locale, so "/in" still reaches the listing of that name.
  if (parts[0] && isKnownLocale(parts[0]) && parts.length > 1) {
    parts.shift();
  }
  const [kind, name] = parts;
  if (kind === 'boutique' || kind === 'boutiques') {
    const boutique = BOUTIQUES.find(({ slug }) => slug === name);
    // A name that is not found is an error, but the bare path lists everything.
    if (!boutique) {
      return name ? 'unknown' : { holds: EVERYTHING };
    }
    return { boutique, holds: (product) => product.boutique === boutique };
  }
  if (kind === 'events') {
    const event = EVENTS.find(({ id }) => id === name);
    if (!event) {
      // The bare path shows the products of all events together.
      return name ? 'unknown' : { holds: (product) => product.event != null };
    }
    // Sales that renew themselves always lie ahead, so this catches those with a length of zero or
    // less.
    if (getEventEnd(event) <= Date.now()) {
      return 'ended';
    }
    return { event, holds: (product) => product.event === event };
  }
  // The prefix only introduces a slug. On its own it leaves no parts, and the listing then holds
  // everything.
  if (kind === 'designers' || kind === 'designer') {
    parts.shift();
  }
  const tests = parts.map(findTest);
  if (tests.some((test) => !test)) {
    return 'unknown';
  }
  // `every` is true for an empty list, so "/" shows all products. The first part that has a sort
  // order decides it: "/newin/bags" holds new bags, sorted by "Created".
  return {
    holds: (product) => tests.every((test) => test!.holds(product)),
    sortBy: tests.find((test) => test?.sortBy)?.sortBy,
  };
}
