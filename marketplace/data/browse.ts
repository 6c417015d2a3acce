/*
 * Answers a request for a page of a listing with its products, the filters beside them and the
 * counts that those filters show. Terms and sort orders of all products are prepared when the
 * module loads. A request then goes through `recallProducts`, which searches only if the same
 * question isn't remembered, and `browse` cuts the page out of the findings. Facets are matched by
 * their position in `FACETS`: the prepared terms, the chosen ids and the hits are all lists in
 * that same order.
 */
import type { Site } from '../site';
import { BOUTIQUES } from './boutiques';
import { CATEGORIES, COLOURS } from './categories';
import { convertToSingaporeDollars } from './countries';
import { DESIGNERS } from './designers';
import type { Listing } from './listing';
import { buildProductRow } from './productRows';
import { CONDITIONS, PRODUCTS, STRAP_TYPES, type Product } from './products';

export interface BrowseQuery {
  /**
   * Without a value the listing's own order applies, and then `sortDesc` is ignored.
   */
  sortBy?: string;
  sortDesc: boolean;
  pageSize: number;
  /**
   * Counted from 1.
   */
  pageNumber: number;
  /**
   * Both limits are in the currency of the shop and belong to the range themselves.
   */
  fromPrice?: number;
  toPrice?: number;
  query?: string;
  /** Chosen term ids by facet name, as they stood in the address. */
  facets: Record<string, string[]>;
  /**
   * Only carried along into the addresses of the facets; it doesn't narrow the products here.
   */
  parentCategory?: string;
}

/**
 * One way to filter. Every id that `getTerm` returns has to be among `terms`, or its hits are
 * counted but never shown.
 */
interface FacetKind {
  name: string;
  displayName: string;
  isHidden?: boolean;
  terms: { id: string; name: string }[];
  /**
   * Returns the id of the term, not its name, and undefined for a product to which the facet
   * doesn't apply.
   */
  getTerm: (product: Product) => string | undefined;
}

const COUNTRIES = [...new Set(BOUTIQUES.map(({ country }) => country))].sort();
const VINTAGES = ['1980s', '1990s', '2000s'];

/**
 * Ids are positions counted from 1, so reordering the names gives other meanings to the ids that
 * an address already holds.
 */
function buildTerms(names: string[]) {
  return names.map((name, index) => ({ id: String(index + 1), name }));
}

/**
 * Must number the names as `buildTerms` does, and be given the same list. Of the three vintages
 * "1990s" gives "2"; a missing or unknown name gives undefined.
 */
function findTermId(names: string[], name: string | undefined): string | undefined {
  const index = name == null ? -1 : names.indexOf(name);
  return index < 0 ? undefined : String(index + 1);
}

const FACETS: FacetKind[] = [
  {
    name: 'Designer',
    displayName: 'Designers',
    terms: [...DESIGNERS]
      .sort((a, b) => a.name.localeCompare(b.name))
      .map(({ id, name }) => ({ id: String(id), name })),
    getTerm: ({ designer }) => String(designer.id),
  },
  {
    name: 'Color',
    displayName: 'Colours',
    terms: COLOURS.map(({ id, name }) => ({ id: String(id), name })),
    getTerm: ({ colour }) => String(colour.id),
  },
  {
    name: 'Condition',
    displayName: 'Conditions',
    terms: CONDITIONS.map(({ Id, Name }) => ({ id: String(Id), name: Name })),
    getTerm: ({ condition }) => String(condition.Id),
  },
  {
    name: 'Gender',
    displayName: 'Genders',
    terms: buildTerms(['Women', 'Men']),
    // The ids follow the order of the two names above: women are 1 and men 2.
    getTerm: ({ gender }) => (gender === 'Women' ? '1' : '2'),
  },
  {
    name: 'Country',
    displayName: 'Countries',
    terms: buildTerms(COUNTRIES),
    getTerm: ({ boutique }) => findTermId(COUNTRIES, boutique.country),
  },
  {
    name: 'Vintage',
    displayName: 'Vintages',
    terms: buildTerms(VINTAGES),
    getTerm: ({ vintage }) => findTermId(VINTAGES, vintage),
  },
  {
    name: 'StrapType',
    displayName: 'Strap Types',
    isHidden: true,
    terms: buildTerms(STRAP_TYPES),
    getTerm: ({ strap }) => findTermId(STRAP_TYPES, strap),
  },
];

/** Terms and categories of every product, worked out once: a listing looks at thousands. */
const TERMS = new Map(
  PRODUCTS.map((product) => [
    product,
    {
      terms: FACETS.map(({ getTerm }) => getTerm(product)),
      category: String(product.category.id),
      subCategory: String(product.subCategory.id),
    },
  ]),
);

/** Ascending; "SortOrder" and "SalesRank" are the popularity. */
const ORDERS: Record<string, Product[]> = {
  created: [...PRODUCTS].sort((a, b) => a.createdAt - b.createdAt || a.id - b.id),
  prices: [...PRODUCTS].sort((a, b) => a.price - b.price || a.id - b.id),
  popularity: [...PRODUCTS].sort((a, b) => a.popularity - b.popularity),
};

/**
 * The prepared lists are shared by all requests, so the result is either a reversed copy or the
 * list itself, which callers must not change. A listing sorted by prices starts with the dearest
 * unless the query names an order.
 */
function getOrdered(listing: Listing, query: BrowseQuery): Product[] {
  const key = (query.sortBy ?? listing.sortBy ?? '').toLowerCase();
  // A listing with an order of its own begins with the newest.
  const isDescending = query.sortBy == null || query.sortDesc;
  // Popularity has one useful direction, whichever the address asks for.
  if (key !== 'created' && key !== 'prices') {
    // Any key other than the two above ends here, an empty or unknown one included.
    return ORDERS.popularity!.toReversed();
  }
  return isDescending ? ORDERS[key]!.toReversed() : ORDERS[key]!;
}

/**
 * Prepares words and limits once and returns the test for a single product. "Lumière bags" becomes
 * "lumiere" and "bag", and both have to occur. Losing the last letter does no harm to "dress",
 * since "dres" is still found in it. An empty query leaves no words and so lets every text pass.
 */
function buildMatcher({ query, fromPrice, toPrice }: BrowseQuery, { shop }: Site) {
  const words = (query ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean)
    // "bags" also finds "bag".
    .map((word) => (word.length > 3 ? word.replace(/s$/, '') : word));
  // The limits are converted instead of the prices, so this happens once for a search and not for
  // each product.
  const from = fromPrice == null ? 0 : convertToSingaporeDollars(fromPrice, shop);
  const to = toPrice == null ? Infinity : convertToSingaporeDollars(toPrice, shop);
  // A consigned piece is looked up by its product code.
  return ({ id, price, searchText }: Product) =>
    price >= from &&
    price <= to &&
    words.every((word) => searchText.includes(word) || word === `cv-${id}`);
}

/** The present selection as text for an address, without one facet's part. */
function buildSelectionText(query: BrowseQuery, leftOut: string): string {
  // Ids 3 and 7 of the colours become "&f:Color=3;7". Leaving out a facet's own part gives the
  // address that clears it and keeps the rest.
  const facets = Object.entries(query.facets)
    .filter(([name, ids]) => name !== leftOut && ids.length > 0)
    .map(([name, ids]) => `&f:${name}=${ids.join(';')}`);
  const parent =
    leftOut !== 'Categories' && query.parentCategory
      ? `&parentcategory=${query.parentCategory}`
      : '';
  return parent + facets.join('');
}

/**
 * A product without a term is passed over, so "undefined" never becomes an entry of its own.
 */
function increase(hits: Map<string, number>, id: string | undefined) {
  if (id != null) {
    hits.set(id, (hits.get(id) ?? 0) + 1);
  }
}

interface Findings {
  products: Product[];
  /** Hits by term id, for each of the facets. */
  hits: Map<string, number>[];
  /**
   * Holds main and sub-categories together, so their ids must not overlap.
   */
  categoryHits: Map<string, number>;
}

/**
 * Finds the products and counts the facets in one pass. A term counts what choosing it would
 * show: the other facets apply to it, its own doesn't.
 */
function findProducts(listing: Listing, query: BrowseQuery, site: Site): Findings {
  const isMatch = buildMatcher(query, site);
  // An empty list stands for a facet without a choice, which excludes nothing.
  const chosen = FACETS.map(({ name }) => query.facets[name] ?? []);
  const categories = query.facets.Categories ?? [];
  const products: Product[] = [];
  const hits = FACETS.map(() => new Map<string, number>());
  const categoryHits = new Map<string, number>();

  for (const product of getOrdered(listing, query)) {
    if (!listing.holds(product) || !isMatch(product)) {
      continue;
    }
    // Looked up by the object itself, so the ordered lists have to hold the same products as
    // `PRODUCTS`, not copies.
    const { terms, category, subCategory } = TERMS.get(product)!;
    // How many facets reject the product, and the last that did. With a colour and a gender
    // chosen, one that fails only the colour is counted under its own colour, as choosing that
    // would show it. One that fails both is counted nowhere.
    let misses = 0;
    let missed = -1;
    for (let index = 0; index < chosen.length; index += 1) {
      const wanted = chosen[index]!;
      // A product without a term in a chosen facet counts as a miss.
      if (wanted.length > 0 && !wanted.includes(terms[index] ?? '')) {
        misses += 1;
        missed = index;
      }
    }
    // Categories are counted before their own choice is applied; after it, the categories that
    // weren't chosen would lose their hits and disappear from the list.
    if (misses === 0) {
      increase(categoryHits, category);
      increase(categoryHits, subCategory);
    }
    const isInCategory =
      categories.length === 0 || categories.includes(category) || categories.includes(subCategory);
    if (!isInCategory) {
      continue;
    }
    if (misses === 0) {
      products.push(product);
      hits.forEach((counts, index) => increase(counts, terms[index]));
    } else if (misses === 1) {
      increase(hits[missed]!, terms[missed]);
    }
  }
  return { products, hits, categoryHits };
}

/**
 * So many searches are kept at most; each holds its whole list of products, not just a page.
 */
const REMEMBERED = 100;
const remembered = new Map<string, Findings>();

/** The catalogue doesn't change: scrolling through a listing finds its products once. */
function recallProducts(path: string, listing: Listing, query: BrowseQuery, site: Site): Findings {
  // All pages of a search share one entry, because page number and size don't change what is
  // found.
  const pageless = { ...query, pageNumber: 0, pageSize: 0 };
  // The path stands for the listing, whose `holds` is a function and can't be written into the
  // key. So one path must always mean the same listing. The currency belongs to it because the
  // price limits are converted with it.
  const key = JSON.stringify([path, pageless, site.shop.country.currency]);
  const findings = remembered.get(key) ?? findProducts(listing, query, site);
  // Removing and adding the key again moves it to the end of the map. The first key is thus the
  // one unused for longest, and that is the one dropped below.
  remembered.delete(key);
  remembered.set(key, findings);
  if (remembered.size > REMEMBERED) {
    remembered.delete(remembered.keys().next().value!);
  }
  return findings;
}

/**
 * A main category is also marked as selected when only one of its children was chosen. Those
 * without hits are left out, even chosen ones. The `Url` replaces the present choice of categories
 * and keeps the other facets.
 */
function buildCategoryFacet(query: BrowseQuery, hits: Map<string, number>) {
  const chosen = query.facets.Categories ?? [];
  const clearUrl = buildSelectionText(query, 'Categories');
  return {
    Name: 'Categories',
    DisplayName: 'Categories',
    Selected: chosen.length > 0,
    ClearUrl: clearUrl,
    Categories: CATEGORIES.filter(({ id }) => hits.has(String(id))).map((category) => ({
      Id: category.id,
      Name: category.name,
      Hits: hits.get(String(category.id)) ?? 0,
      Selected:
        chosen.includes(String(category.id)) ||
        category.children.some(({ id }) => chosen.includes(String(id))),
      Url: `${clearUrl}&f:Categories=${category.id}`,
      Depth: 1,
      Children: category.children
        .filter(({ id }) => hits.has(String(id)))
        .map(({ id, name }) => ({
          Id: id,
          ParentId: category.id,
          Name: name,
          Hits: hits.get(String(id)) ?? 0,
          Selected: chosen.includes(String(id)),
          Depth: 2,
        })),
    })),
  };
}

/**
 * A chosen term stays in the list with 0 hits, so that it can still be taken back. Facets left
 * without terms are dropped only after the mapping, since `index` has to match the position in
 * `hits`.
 */
function buildFacets(query: BrowseQuery, hits: Map<string, number>[]) {
  return FACETS.map((facet, index) => {
    const chosen = query.facets[facet.name] ?? [];
    return {
      Name: facet.name,
      DisplayName: facet.displayName,
      Hidden: facet.isHidden ?? false,
      Selected: chosen.length > 0,
      ClearUrl: buildSelectionText(query, facet.name),
      Terms: facet.terms
        .filter(({ id }) => hits[index]!.has(id) || chosen.includes(id))
        .map(({ id, name }) => ({
          Id: Number(id),
          Name: name,
          Hits: hits[index]!.get(id) ?? 0,
          Selected: chosen.includes(id),
        })),
    };
  }).filter(({ Terms }) => Terms.length > 0);
}

export function browse(path: string, listing: Listing, query: BrowseQuery, site: Site) {
  const { products, hits, categoryHits } = recallProducts(path, listing, query, site);
  // Page 2 with 48 to a page starts at 48 and ends before 96. A page beyond the last gives an
  // empty list, while the totals stay the same.
  const start = (query.pageNumber - 1) * query.pageSize;
  // Built from the whole search, not from the page, and used twice: as the filters to offer and,
  // reduced to the chosen terms, as the active ones.
  const facets = buildFacets(query, hits);
  return {
    Products: products
      .slice(start, start + query.pageSize)
      .map((product) => buildProductRow(product, site)),
    CategoryFacet: buildCategoryFacet(query, categoryHits),
    Facets: facets,
    ActiveFilters: facets
      .filter(({ Selected }) => Selected)
      .map(({ Name, Terms }) => ({
        Name,
        Values: Terms.filter(({ Selected }) => Selected).map((term) => term.Name),
      })),
    Paging: {
      PageNumber: query.pageNumber,
      PageSize: query.pageSize,
      TotalItems: products.length,
      TotalPages: Math.ceil(products.length / query.pageSize),
    },
  };
}
