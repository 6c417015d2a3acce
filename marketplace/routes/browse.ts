/*
 * Serves the read-only side of the catalogue: product listings, boutiques, the designer index,
 * running events and search suggestions. A listing request goes through findListing first, which
 * settles whether the path leads anywhere, then through readBrowseQuery, and the cleaned values go
 * to browse together with the site. The handlers keep nothing between requests. Paging numbers
 * pass through readNumber, so unusable input falls back to a default instead of failing.
 */
import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { BOUTIQUES } from '../data/boutiques';
import { type BrowseQuery, browse } from '../data/browse';
import { buildBoutiqueSummary, buildSaleEvent } from '../data/cards';
import { CATEGORIES } from '../data/categories';
import { DESIGNERS } from '../data/designers';
import { EVENTS, getEventEnd } from '../data/events';
import { findListing } from '../data/listing';
import { getSite } from '../site';

/**
 * A key that is repeated in the query string arrives as an array, hence the union.
 */
type Parameters = Record<string, string | string[] | undefined>;

const DEFAULT_PAGE_SIZE = 24;
const LARGEST_PAGE = 200;

/**
 * Number('') is 0, so the empty string has to be ruled out by hand. Zero itself passes, which is
 * why callers that can't use it follow up with || and the others with ??.
 */
function readNumber(value: string | undefined): number | undefined {
  const number = Number(value);
  return value == null || value === '' || Number.isNaN(number) || number < 0 ? undefined : number;
}

/**
 * The keys come from links that people wrote by hand, so their case doesn't count. A path may
 * carry parameters of its own ("/sale?sortBy=Prices"); they hold over those of the request.
 */
function readBrowseQuery(parameters: Parameters, path: string): BrowseQuery {
  // Splitting on both marks and dropping the first piece leaves the parameters alone:
  // "/sale?sortBy=Prices&q=bag" becomes "sortBy=Prices&q=bag".
  const inPath = new URLSearchParams(path.split(/[?&]/).slice(1).join('&'));
  const values: Record<string, string> = {};
  const facets: Record<string, string[]> = {};
  // A facet keeps the case of its name after "f:", while other keys are lowercased. Repeated
  // facets are joined and split again, so "f:size=S,M" and two separate "f:size" entries both give
  // ['S', 'M'].
  const take = (key: string, value: string | string[] | undefined) => {
    const text = Array.isArray(value) ? value.join(';') : (value ?? '');
    if (key.startsWith('f:')) {
      facets[key.slice(2)] = text.split(/[;,]/).filter(Boolean);
    } else {
      values[key.toLowerCase()] = text;
    }
  };
  // The order matters: the path is taken second so that its values overwrite those of the request.
  // A facet given in both places is replaced whole, not merged.
  Object.entries(parameters).forEach(([key, value]) => take(key, value));
  inPath.forEach((value, key) => take(key, value));

  // A size of 0 counts as missing and gives 24; further down 500 is cut to 200 and 30.7 to 30. The
  // page number starts at 1, so 0 gives the first page.
  const pageSize = readNumber(values.pagesize) || DEFAULT_PAGE_SIZE;
  return {
    ...(values.sortby && { sortBy: values.sortby }),
    sortDesc: values.sortdesc === 'true',
    pageSize: Math.min(LARGEST_PAGE, Math.floor(pageSize)),
    pageNumber: Math.max(1, Math.floor(readNumber(values.pagenumber) ?? 1)),
    fromPrice: readNumber(values.fromprice),
    toPrice: readNumber(values.toprice),
    query: values.query || values.q,
    facets,
    parentCategory: values.parentcategory,
  };
}

/**
 * Only the text is lowercased here; the caller must pass words in lower case already.
 */
function matches(text: string, words: string): boolean {
  return text.toLowerCase().includes(words);
}

export function registerBrowseRoutes(api: FastifyInstance) {
  api.get('/browse', (request) => {
    const parameters = request.query as Parameters;
    // The path is taken out so that it isn't read as a search parameter along with the others.
    const { path = '/allproducts', ...others } = parameters;
    const wholePath = String(path);
    // The lookup sees only the part before the first ? or &; readBrowseQuery and browse get the
    // whole path.
    const listing = findListing(wholePath.split(/[?&]/)[0]!);
    if (listing === 'unknown') {
      throw buildNotFound(wholePath);
    }
    // No Location header: a browser would follow it, and the app has its own page for this.
    if (listing === 'ended') {
      throw new ApiFailure(301, 'EventEnded', 'This event has ended.');
    }

    const site = getSite(request);
    const query = readBrowseQuery(others, wholePath);
    // Paging is split off because the answer carries it inside Context, not beside the other
    // fields.
    const { Paging, ...answer } = browse(wholePath, listing, query, site);
    return {
      ...answer,
      Context: {
        Paging,
        Boutique: listing.boutique && { Summary: buildBoutiqueSummary(listing.boutique, site) },
        Event: listing.event && buildSaleEvent(listing.event, site),
      },
    };
  });

  api.get('/boutiques', (request) => {
    const { pageSize, pageNumber } = request.query as Record<string, string | undefined>;
    const size = readNumber(pageSize) || 10;
    // Page 3 with 10 to a page starts at index 20; a missing page or page 0 starts at 0. A page
    // past the end gives an empty list, while TotalItems still counts every boutique.
    const start = (Math.max(1, readNumber(pageNumber) ?? 1) - 1) * size;
    const site = getSite(request);
    return {
      Boutiques: BOUTIQUES.slice(start, start + size).map((one) => buildBoutiqueSummary(one, site)),
      Context: { Paging: { TotalItems: BOUTIQUES.length } },
    };
  });

  api.get('/designers/all/all', () => {
    // A Map keeps the order in which keys were added, so walking the sorted names also puts the
    // groups in order.
    const groups = new Map<string, { Name: string; Url: string }[]>();
    // sort works in place, so it gets a copy and the shared list keeps its own order.
    const sorted = [...DESIGNERS].sort((a, b) => a.name.localeCompare(b.name));
    for (const { name, slug } of sorted) {
      // Names that don't begin with a plain a to z, accented letters included, share the '0-9'
      // group.
      const letter = /^[a-z]/i.test(name) ? name[0]!.toUpperCase() : '0-9';
      groups.set(letter, [
        ...(groups.get(letter) ?? []),
        { Name: name, Url: `/designers/${slug}` },
      ]);
    }
    return { DesignerGroups: [...groups].map(([Name, Designers]) => ({ Name, Designers })) };
  });

  api.get('/events', (request) => {
    const site = getSite(request);
    // An event that ends at this very moment is already left out.
    const running = EVENTS.filter((event) => getEventEnd(event) > Date.now());
    return { Events: running.map((event) => buildSaleEvent(event, site)) };
  });

  api.get('/suggest', (request) => {
    const { q = '', count } = request.query as Record<string, string | undefined>;
    // Every text includes the empty string, so a blank search returns the first entries of each
    // list.
    const words = q.trim().toLowerCase();
    const size = readNumber(count) || 10;
    // Each category is followed by its own children, so a parent that matches comes before them
    // when the list is cut to size.
    const kinds = CATEGORIES.flatMap(({ slug, name, children }) => [
      { DisplayName: name, Url: `/${slug}` },
      ...children.map((child) => ({ DisplayName: child.name, Url: `/${slug}/${child.slug}` })),
    ]);
    return {
      Popular: kinds.filter(({ DisplayName }) => matches(DisplayName, words)).slice(0, size),
      Designers: DESIGNERS.filter(({ name }) => matches(name, words))
        .slice(0, size)
        .map(({ name, slug }) => ({ DisplayName: name, Url: `/designers/${slug}` })),
      Boutiques: BOUTIQUES.filter(({ name }) => matches(name, words))
        .slice(0, size)
        .map(({ name, slug }) => ({ DisplayName: name, Url: `/boutique/${slug}` })),
    };
  });
}
