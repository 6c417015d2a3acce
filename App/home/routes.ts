import type { InboxNotification } from '../core/common/types/Profile';
import type { WebPageParameters } from '../shell/browser/routes';

export interface HomeRoutes {
  home: {
    /** The path that the app was launched with; only the first home page carries it. */
    initUrl?: string | null;
    /** Set, with `url`, on a home page that an e-mail's verification link has opened. */
    isFromDeeplink?: boolean;
  };
  notificationList: {
    notificationList?: InboxNotification[] | null;
    /** Nobody has loaded the list before. */
    isOpenDirectly?: boolean;
  };
  marketingStaticScreen: {
    /** Short path of the page; without it the first page is shown. */
    url?: string;
    title?: string;
    needShowBack?: boolean;
  };
  marketingWebScreen: WebPageParameters;
}
