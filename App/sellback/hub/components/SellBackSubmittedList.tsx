/*
 * Joins the list view of submitted sales to the helper that loads them. `build` hands the fetch
 * options to the helper, so they must be set before it runs, and `getListView` needs the helper
 * that `build` made.
 */
import { ListBuilder } from '../../../catalogue/components/ListBuilder';
import type { Identifier } from '../../../core/common/types/Identifier';
import { SellBackSubmittedFetchHelper } from '../logic/SellBackSubmittedFetchHelper';
import { SellBackListView } from './SellBackListView';

/** Builds the list of the submitted sells. */
export class SellBackSubmittedList extends ListBuilder<SellBackSubmittedFetchHelper> {
  private onItemSelected?: (id: Identifier) => void;

  setOnItemSelected(onItemSelected: (id: Identifier) => void): this {
    this.onItemSelected = onItemSelected;
    return this;
  }

  override build(): this {
    this.fetchHelper = new SellBackSubmittedFetchHelper(
      this.fetchOptions,
      this.drawList,
      () => this.handlePage(),
      this.tellError,
    );
    return this;
  }

  override getListView() {
    // The callbacks look up the helper and the handler when they are called, not when the view is
    // made.
    return (
      <SellBackListView
        ref={this._onListViewRef}
        getViewData={() => this.fetchHelper.getViewData()}
        hasNextPage={() => this.fetchHelper.hasNextPage()}
        onEndReached={this.updateViewOnEndReached}
        onItemSelected={(id) => this.onItemSelected?.(id)}
      />
    );
  }

  /** Pages may come empty with sells behind them: the screen hears of the first that tells more. */
  private handlePage() {
    const { fetchHelper } = this;
    // With 0 rows held on page 1 of 2 and 30 sales in total, the next page is fetched and nobody
    // is told yet.
    if (fetchHelper.getViewDataCount() === 0 && fetchHelper.hasNextPage()) {
      this.forceCallFirstPage();
    } else {
      this.onDataFetchCompleted?.(fetchHelper.getViewData(), fetchHelper.getFetchOptions());
    }
  }

  private forceCallFirstPage() {
    // The error is handled before the promise goes under the spinner, so the spinner waits on one
    // that ends normally.
    const load = this.fetchHelper.fetchNextPage();
    void this.loadUnderTopSpinner(load.catch((error: unknown) => this.onDataFetchError?.(error)));
  }
}
