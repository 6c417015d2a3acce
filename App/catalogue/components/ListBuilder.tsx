import type { ReactElement } from 'react';
import type { FetchOptions } from '../../core/common/types/Listing';
import type { ShowTab, SwitchTab } from '../../shell/screen/SceneProps';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import type { ListFailure } from '../../ui/states/FloatingFailureNote';
import type { FetchHelper } from '../logic/FetchHelper';

/** What a builder asks of its list view once it stands on the page. */
export interface ListViewInstance {
  _showTopSpinner: (isShown: boolean) => void;
  _showBottomSpinner: (isShown: boolean) => void;
  /** For a failure that leaves the list standing; nothing takes the last one away. */
  _showFailure: (failure?: ListFailure) => void;
  scrollTo: (position: { offset: number; animated?: boolean }) => void;
  /** Draws the fetcher's present data. */
  forceUpdate: () => void;
}

/**
 * Puts a paged list together for a screen: the screen sets what it needs, calls `build` and places
 * the parts. The first page loads when the list view comes on the page.
 */
export abstract class ListBuilder<Helper extends FetchHelper = FetchHelper> {
  navigator?: NavigationDelegate;
  switchTab?: SwitchTab;
  showTab: ShowTab = () => undefined;
  fetchOptions: FetchOptions = {};
  /** Set by the subclass before its list view is drawn. */
  fetchHelper!: Helper;
  listView: ReactElement | null = null;
  listRef: ListViewInstance | null = null;
  onDataFetchCompleted?: (
    viewData: ReturnType<Helper['getViewData']>,
    options: FetchOptions,
  ) => void;
  onDataFetchError?: (error?: unknown) => void;
  isLoading = false;
  isError = false;
  /** The latest load under each spinner: an older one leaves the spinner alone when it ends. */
  private topLoad: Promise<unknown> | null = null;
  private nextPageLoad: Promise<unknown> | null = null;

  setNavigator(navigator: NavigationDelegate): this {
    this.navigator = navigator;
    return this;
  }

  setSwitchTab(switchTab: SwitchTab): this {
    this.switchTab = switchTab;
    return this;
  }

  setTabVisibility(showTab: ShowTab): this {
    this.showTab = showTab;
    return this;
  }

  setFetchOptions(options: FetchOptions | undefined): this {
    this.fetchOptions = { ...this.fetchOptions, ...options };
    return this;
  }

  setFetchCompletedCallback(callback: this['onDataFetchCompleted']): this {
    this.onDataFetchCompleted = callback;
    return this;
  }

  /** Called with the failure, or with nothing for a list without products. */
  setFetchErrorCallback(callback: this['onDataFetchError']): this {
    this.onDataFetchError = callback;
    return this;
  }

  getListView() {
    return this.listView;
  }

  build(): this {
    throw new Error('not implement ListBuilder.build()');
  }

  _onListViewRef = (instance: ListViewInstance | null) => {
    if (!instance || instance === this.listRef) {
      return;
    }
    this.listRef = instance;
    this.isError = false;
    // After a failure the spinner stays until the screen puts its own page in the list's place.
    void this.loadUnderTopSpinner(this.fetchHelper.fetch(), () => this.isError);
  };

  _onBuildError = (isError: boolean) => {
    this.isError = isError;
  };

  /** Loads the next page, one at a time. */
  updateViewOnEndReached = async () => {
    if (this.isLoading) {
      return;
    }
    this.isLoading = true;
    this.listRef?._showBottomSpinner(true);
    this.listRef?._showFailure();
    const load = this.fetchHelper.fetchNextPage();
    this.nextPageLoad = load;
    // The same page is asked for again at the next end of the list.
    const failure = await load.then(
      () => undefined,
      (error: unknown) => ({ error, tryAgain: this.loadNextPageIfAny }),
    );
    if (this.nextPageLoad === load) {
      this.endNextPage();
      this.listRef?._showFailure(failure);
    }
  };

  /* What a builder hands its fetcher, unless it has more to do. */

  protected drawList = () => this.listRef?.forceUpdate();

  protected tellError = (error?: unknown) => this.onDataFetchError?.(error);

  /** For lists whose screen has no say in the paging. */
  protected loadNextPageIfAny = () => {
    if (this.fetchHelper.hasNextPage()) {
      void this.updateViewOnEndReached();
    }
  };

  /** For loads that replace the list. Whether they failed is the fetcher's to tell. */
  protected async loadUnderTopSpinner(load: Promise<unknown>, staysShown = () => false) {
    this.topLoad = load;
    // A page of the former list is of no use any more, and must not hold up the new one's.
    this.endNextPage();
    this.listRef?._showTopSpinner(true);
    this.listRef?._showFailure();
    await load.catch(() => undefined);
    if (this.topLoad === load && !staysShown()) {
      this.listRef?._showTopSpinner(false);
    }
  }

  /** A filter that fails brings the former list back, which must not pass for the filtered one. */
  protected applyFilter = async (rawQuery: string) => {
    const load = this.fetchHelper.fetchWithFacet(rawQuery);
    await this.loadUnderTopSpinner(load);
    await load.catch((error: unknown) => {
      if (this.topLoad === load) {
        this.listRef?._showFailure({ error, tryAgain: () => void this.applyFilter(rawQuery) });
      }
    });
  };

  private endNextPage() {
    this.nextPageLoad = null;
    this.isLoading = false;
    this.listRef?._showBottomSpinner(false);
  }
}
