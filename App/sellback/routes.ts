import type { SellBackTabView } from '../core/common/AppConstants';
import type { FetchOptions } from '../core/common/types/Listing';
import type { NoParameters } from '../shell/routes/RouteProps';

export interface SellBackRoutes {
  sellBack: {
    tabView?: (typeof SellBackTabView)[keyof typeof SellBackTabView];
    isShowSellToCorvane?: boolean;
  };
  sellBackRequestConfirm: { fromSellbackCatalog?: boolean };
  sellbackCatalogListing: { fetchOptions?: FetchOptions; isInitialScreen?: boolean };
  sellLanding: { needShowBack?: boolean };
  sellBackRequest: NoParameters;
  sellBackDetail: NoParameters;
  sellBackInfo: NoParameters;
  sellBackCondition: NoParameters;
  sellCatalogLandingScreen: NoParameters;
}
