import type { WebPageProps } from '../../ui/web/WebPageProps';

export interface WebPageParameters {
  title?: string;
  /** A whole address. */
  uri?: string;
  /** A path of the storefront's web site. */
  shortUri?: string;
  style?: WebPageProps['style'];
}

export interface BrowserRoutes {
  browseScreen: WebPageParameters & {
    /** The text of a page, shown when there is no address. */
    html?: string;
  };
}
