/*
 * Builds the addresses for product lists, single products, vouchers and content pages, and posts
 * requests for private viewings. Reading goes through `getPublic`, and the one write goes through
 * `post`. For lists, the options pass through `buildBrowsePath`, which leaves out what was not
 * chosen and relies on small helpers for sorting and price bounds. Most answers are handed on as
 * they come, but the menu answer is cut down and renamed before a caller sees it.
 */
import { getEntries } from '../common/getEntries';
import { readTexts } from '../common/readTexts';
import type { Identifier } from '../common/types/Identifier';
import type { FetchOptions } from '../common/types/Listing';
import type {
  BrowseResult,
  HtmlContent,
  MainMenuData,
  PrivateViewRequest,
  Product,
  RecentlySoldResult,
  VoucherProduct,
} from '../common/types/Product';
import { ApiClient } from './ApiClient';
import { getPublic, post } from './request';
import { pathPart, queryValue } from './urlParts';

/** The site chrome as the content service sends it, with much that no screen draws. */
interface SiteChrome {
  Menu?: MainMenuData['mainMenu'];
  HomeCircleMenu?: MainMenuData['circleMenu'];
  FloatingIcon?: MainMenuData['floatingIcon'];
}

interface ContentOptions {
  contentType?: string;
  platform?: string;
}

/** A link's own sorting wins over the list's, key and direction each for itself. */
function buildSorting(path: string, { sortBy, sortDesc }: FetchOptions): string {
  const key = sortBy && !path.includes('sortBy') ? '&sortBy=' + queryValue(sortBy) : '';
  // A false `sortDesc` adds nothing, just like a missing one, so this step only ever writes a
  // descending order. The search for the name in the path is a plain substring test.
  const direction =
    sortDesc && !path.includes('sortDesc') ? '&sortDesc=' + queryValue(sortDesc) : '';
  return key + direction;
}

function buildBound(name: string, price?: number | null): string {
  // Zero is a real bound, while null, undefined and negative numbers mean none: 0 and 500 give
  // `&fromPrice=0&toPrice=500`, and -1 gives nothing.
  return price != null && price >= 0 ? `&${name}=${price}` : '';
}

/**
 * `path` and `rawQuery` are URL text by design: paths bring their own query, and facet selections
 * their own "&", ":" and ";".
 */
function buildBrowsePath(options: FetchOptions): string {
  const { pageSize, pageNumber, fromPrice, toPrice } = options;
  // A link's fragment is never sent, and would take the parameters behind it along.
  const [path] = (options.path ?? 'allproducts').split('#');
  // The address already has its "?" before `path=`, so what follows can start with "&" even when
  // the path has no query of its own. Unlike a price, a page size or page number of 0 counts as
  // not given.
  return (
    'browse?path=' +
    path +
    buildSorting(path, options) +
    (pageSize ? '&pageSize=' + queryValue(pageSize) : '') +
    (pageNumber ? '&pageNumber=' + queryValue(pageNumber) : '') +
    buildBound('fromPrice', fromPrice) +
    buildBound('toPrice', toPrice) +
    (options.query ? '&query=' + queryValue(options.query) : '') +
    (options.rawQuery || '')
  );
}

export const BrowseService = {
  listProducts(options: FetchOptions = {}) {
    return getPublic<BrowseResult>(buildBrowsePath(options));
  },

  loadProduct({ id }: { id: Identifier }) {
    return getPublic<Product>('product/' + pathPart(id));
  },

  loadProductRecentlySold({ pageNumber }: { pageNumber?: number } = {}) {
    return getPublic<RecentlySoldResult>(
      'recentlysoldproducts?' + (pageNumber ? 'pageNumber=' + queryValue(pageNumber) : ''),
    );
  },

  loadVouchers() {
    return getPublic<VoucherProduct>('vouchers');
  },

  async listMainMenu({
    contentType = 'CVN_SITE_CHROME',
    platform = 'MBL',
    isCMSPreview = false,
  }: ContentOptions & { isCMSPreview?: boolean } = {}): Promise<MainMenuData> {
    const chrome = await getPublic<SiteChrome>(
      `cms?contentType=${queryValue(contentType)}&platform=${queryValue(platform)}` +
        (isCMSPreview ? '&preview=true' : ''),
    );
    // The three parts get the app's own names, and their entries keep just the fields listed here.
    // A further field of the menu has to be added to its list before a screen can use it.
    return {
      mainMenu: getEntries(chrome.Menu).map((entry) => readTexts(entry, ['Title', 'MobileLink'])),
      circleMenu: getEntries(chrome.HomeCircleMenu).map((entry) =>
        readTexts(entry, ['Title', 'MobileUrlLink', 'Image']),
      ),
      floatingIcon: getEntries(chrome.FloatingIcon).map((entry) =>
        readTexts(entry, ['MobileUrlLink', 'Image']),
      ),
    };
  },

  /** The instalment plans of the banks. */
  getIppContent({
    contentType = 'CVN_HTML_IPP_INFO',
    platform = 'MBL',
    languageCode,
  }: ContentOptions & { languageCode: string }) {
    return getPublic<HtmlContent>(
      `cms/html?contentType=${queryValue(contentType)}&platform=${queryValue(platform)}` +
        `&languageCode=${queryValue(languageCode)}`,
    );
  },

  getSizeGuideContent({
    contentType = 'CVN_HTML_SIZE_CHART',
    platform = 'MBL',
  }: ContentOptions = {}) {
    return getPublic<HtmlContent>(
      `cms?contentType=${queryValue(contentType)}&platform=${queryValue(platform)}`,
    );
  },

  requestPrivateView({ id, request }: { id: Identifier; request: PrivateViewRequest }) {
    // The order of the spread matters: a `locale` inside `request` would be overwritten by the
    // profile's, while an `id` inside it would replace the one in the body, though not the one in
    // the path.
    return post<unknown>(`product/${pathPart(id)}/requestprivateview`, {
      id,
      ...request,
      locale: ApiClient.getProfileLocale(),
    });
  },
};
