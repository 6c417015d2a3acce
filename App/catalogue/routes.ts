import type { FetchOptions, SaleEvent } from '../core/common/types/Listing';
import type { NoParameters } from '../shell/routes/RouteProps';

export interface CatalogueRoutes {
  productListing: { fetchOptions?: FetchOptions };
  genericLink: {
    url: string;
    title: string;
    fetchOptions?: FetchOptions;
    /** The analytics event that a loaded listing sends. */
    tracking?: string;
    /** The link leads to something that isn't offered here. */
    isGenericError?: boolean;
  };
  searchResult: { searchBoxDisplayText?: string; fetchOptions: FetchOptions };
  boutiqueDetail: {
    boutiqueName: string;
    boutiqueUrl: string;
    urlBoutiqueNewest?: string;
    fetchOptions: FetchOptions;
  };
  eventListing: { eventId?: string; isFromDeeplink?: boolean };
  eventDetail: { event: SaleEvent; fetchOptions: FetchOptions };
  filter: {
    termName: string;
    fetchOptions: FetchOptions;
    onFacetApplied: (rawQuery: string) => void;
  };
  search: NoParameters;
  boutiqueListing: NoParameters;
  designer: NoParameters;
  wishProductListing: NoParameters;
  recentlySoldListScreen: NoParameters;
  cameraKit: NoParameters;
  imageSearchResult: NoParameters;
}
