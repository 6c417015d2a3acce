import type { WebPageProps } from './WebPageProps';

type Reports = Pick<WebPageProps, 'onLoadStart' | 'onLoadEnd' | 'onNavigationChange'>;

/** A page can be used long before the last of its pictures has come, if it ever comes. */
const PATIENCE_MS = 15000;

/** A link within a page loads nothing, and nothing would tell its end. */
const isWithin = (page: string, address: string) =>
  address.includes('#') && address.split('#')[0] === page.split('#')[0];

/**
 * Makes one order of events of what each platform tells in its own: every address that a page is
 * led to has a start, and every start has its end before the next.
 */
export class PageLoads {
  /** Where the page was led to last. */
  address = '';
  private isLoading = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private getReports: () => Reports,
    /** There is something to see, or nothing more to wait for. */
    private onSettled: () => void,
  ) {}

  /** `isLoading` is false where a page has only changed its address. */
  start(address: string, title = '', isLoading = true) {
    if (this.isLoading && address === this.address) {
      return; // Told when it was asked for, and again when it has come.
    }
    const isOver = !isLoading || isWithin(this.address, address);
    this.reportEnd('');
    this.address = address;
    this.isLoading = true;
    this.timer = setTimeout(() => this.end(), PATIENCE_MS);
    const { onLoadStart, onNavigationChange } = this.getReports();
    onLoadStart?.(address);
    onNavigationChange?.({ address, title, isLoading: true });
    if (isOver) {
      this.end(address, title);
    }
  }

  /** `isLoading` is true where the next page is on its way already. */
  end(address = this.address, title = '', isLoading = false) {
    if (address !== this.address) {
      if (isLoading) {
        return;
      }
      this.start(address, title);
    }
    this.reportEnd(title);
    this.onSettled();
  }

  /** The page is closed. */
  stop() {
    this.isLoading = false;
    clearTimeout(this.timer);
  }

  private reportEnd(title: string) {
    if (this.isLoading) {
      this.stop();
      const { onLoadEnd, onNavigationChange } = this.getReports();
      onLoadEnd?.(this.address);
      onNavigationChange?.({ address: this.address, title, isLoading: false });
    }
  }
}
