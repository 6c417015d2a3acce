import type { SellBackTabView } from '../core/common/AppConstants';
import type { Identifier } from '../core/common/types/Identifier';
import type { FetchOptions } from '../core/common/types/Listing';
import type {
  SellBackCatalogueQuote,
  SellBackItem,
  SellBackSale,
  SellBackSubmissionResult,
} from '../core/common/types/SellBack';
import type { NoParameters } from '../shell/routes/RouteProps';
import type { CataloguePick } from './logic/CataloguePick';

export interface SellBackRoutes {
  sellBack: {
    tabView?: (typeof SellBackTabView)[keyof typeof SellBackTabView];
    isShowSellToCorvane?: boolean | null;
    /** Two hubs may be open at once; this tells the catalogue's from the other. */
    isFromCatalog?: boolean;
  };
  sellBackRequest: {
    /** Bought items, of which the selected ones are sold. Their `SellbackId` is enough. */
    items?: (SellBackItem & { isSelected?: boolean })[];
    /** Products of the catalogue; with them `items` doesn't count. */
    catalogData?: CataloguePick[] | null;
  };
  sellBackRequestConfirm: {
    returnResult?: { data?: SellBackSubmissionResult };
    fromSellbackCatalog?: boolean;
    totalCreditAmount?: number;
  };
  sellBackDetail: {
    resourceId: Identifier;
    /** Gets the sell as it is after the seller has acted on it. */
    onCancelSellback?: (sale: SellBackSale) => void;
  };
  sellBackCondition: {
    sellbackInfo?: SellBackCatalogueQuote | null;
    /** Called once the pick is saved, just before the request form opens. */
    onSubmitProductCallback?: (() => void) | null;
  };
  sellbackCatalogListing: { fetchOptions?: FetchOptions; isInitialScreen?: boolean };
  sellLanding: { needShowBack?: boolean };
  sellBackInfo: NoParameters;
  sellCatalogLandingScreen: NoParameters;
}
