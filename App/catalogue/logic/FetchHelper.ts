import type { FetchOptions } from '../../core/common/types/Listing';

interface ProductPage {
  Products?: unknown[];
}

/** What the list showed before a filter was applied. */
interface FormerList<ViewData> {
  viewData: ViewData;
  rawQuery: FetchOptions['rawQuery'];
  pageNumber: number;
}

function throwUnbuilt(operation: string): never {
  throw new Error(`child class to implement FetchHelper.${operation}()`);
}

/**
 * Loads a list page by page and keeps what it shows. Subclasses say how a page is asked for and
 * what becomes of it.
 *
 * Requests can't be called back, and answers can overtake each other. Each load has its number: an
 * answer that belongs to an older order or filter is dropped.
 */
export abstract class FetchHelper<ViewData = unknown, Page extends ProductPage = ProductPage> {
  /** The very record that was handed in, unless a subclass replaces it. */
  protected fetchOptions: FetchOptions;
  protected viewData: ViewData;
  private loadNumber = 0;
  /** Links may start a list at a later page. */
  private firstPageNumber?: number;
  private formerList: FormerList<ViewData> | null = null;

  constructor(
    fetchOptions: FetchOptions,
    protected onFetchUpdated: () => void,
    protected onFetchCompleted: () => void,
    /** Gets the failure, or nothing for a first page without products. */
    protected onFetchError: (error?: unknown) => void,
  ) {
    this.fetchOptions = fetchOptions;
    this.viewData = this.createEmptyViewData();
  }

  /** Starts the request of one page; the answer is an action that carries the page. */
  abstract fetchFunc(options: FetchOptions): Promise<{ data: Page }>;

  /** Called by the constructor, so before the fields of subclasses are set. */
  createEmptyViewData(): ViewData {
    return throwUnbuilt('createEmptyViewData');
  }

  /** The view data with a page added. Fails for an answer that is no page. */
  mapToViewData(_options: FetchOptions, _viewData: ViewData, _page: Page): ViewData {
    return throwUnbuilt('mapToViewData');
  }

  getViewData(): ViewData {
    return throwUnbuilt('getViewData');
  }

  getViewDataCount(): number {
    return throwUnbuilt('getViewDataCount');
  }

  hasNextPage(): boolean {
    return throwUnbuilt('hasNextPage');
  }

  getFetchOptions(): FetchOptions {
    return this.fetchOptions;
  }

  /** Loads the list from its first page. Always completes: failures go to `onFetchError`. */
  async fetch(): Promise<void> {
    const isLatest = this.startLoad();
    this.formerList = null;
    this.firstPageNumber ??= this.fetchOptions.pageNumber;
    this.fetchOptions.pageNumber = this.firstPageNumber;
    try {
      const { data } = await this.fetchFunc(this.fetchOptions);
      if (!isLatest()) {
        return;
      }
      if (data.Products?.length === 0) {
        this.onFetchError();
      }
      this.show(this.mapToViewData(this.fetchOptions, this.createEmptyViewData(), data));
    } catch (error) {
      if (isLatest()) {
        this.onFetchError(error);
      }
    }
  }

  /** Empties the list at once and loads it from page 1. Completes as `fetch` does. */
  reload(): Promise<void> {
    this.startAgain();
    return this.fetch();
  }

  fetchWithSortOptions({ sortBy, sortDesc }: Pick<FetchOptions, 'sortBy' | 'sortDesc'>) {
    Object.assign(this.fetchOptions, { sortBy, sortDesc });
    return this.reload();
  }

  /** Adds the next page. Fails with the request; the same page is then the next one still. */
  async fetchNextPage(): Promise<void> {
    const { loadNumber } = this;
    const pageNumber = this.getPageNumber() + 1;
    const options = { ...this.fetchOptions, pageNumber };
    const { data } = await this.fetchFunc(options);
    if (loadNumber === this.loadNumber && pageNumber === this.getPageNumber() + 1) {
      const viewData = this.mapToViewData(options, this.viewData, data);
      this.fetchOptions.pageNumber = pageNumber;
      this.show(viewData);
    }
  }

  /**
   * Loads the list anew with other filters. Fails with the request, and then shows what it showed
   * before: an empty page would leave no way back.
   */
  async fetchWithFacet(rawQuery: string): Promise<void> {
    const isLatest = this.startLoad();
    this.formerList ??= {
      viewData: this.viewData,
      rawQuery: this.fetchOptions.rawQuery,
      pageNumber: this.getPageNumber(),
    };
    this.fetchOptions.rawQuery = rawQuery;
    this.startAgain();
    try {
      const { data } = await this.fetchFunc(this.fetchOptions);
      if (isLatest()) {
        const viewData = this.mapToViewData(this.fetchOptions, this.viewData, data);
        this.formerList = null;
        this.show(viewData);
      }
    } catch (error) {
      if (isLatest()) {
        this.restoreFormerList();
      }
      throw error;
    }
  }

  private startAgain(): void {
    this.firstPageNumber = 1;
    this.fetchOptions.pageNumber = 1;
    this.viewData = this.createEmptyViewData();
    this.onFetchUpdated();
  }

  private startLoad(): () => boolean {
    const own = ++this.loadNumber;
    return () => own === this.loadNumber;
  }

  private getPageNumber(): number {
    return this.fetchOptions.pageNumber ?? 1;
  }

  private show(viewData: ViewData): void {
    this.viewData = viewData;
    this.onFetchUpdated();
    this.onFetchCompleted();
  }

  private restoreFormerList(): void {
    if (this.formerList) {
      const { viewData, rawQuery, pageNumber } = this.formerList;
      this.formerList = null;
      this.viewData = viewData;
      Object.assign(this.fetchOptions, { rawQuery, pageNumber });
      this.onFetchUpdated();
    }
  }
}
