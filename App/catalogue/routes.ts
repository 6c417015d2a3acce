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
  searchResult: {
    /** Percent-encoded when it comes from a link. */
    searchBoxDisplayText?: string;
    /** The path "/sell" searches the sell catalogue. */
    fetchOptions: FetchOptions;
    /** The analytics event that the first results send. */
    tracking?: string;
    asSearchResult?: boolean;
  };
  boutiqueDetail: {
    boutiqueName: string;
    boutiqueUrl: string;
    urlBoutiqueNewest?: string;
    fetchOptions?: FetchOptions;
    /** The description starts expanded. */
    isSpreadAllDescription?: boolean;
  };
  eventListing: { eventId?: string; isFromDeeplink?: boolean };
  eventDetail: { event: SaleEvent; fetchOptions?: FetchOptions };
  filter: {
    termName: string;
    fetchOptions: FetchOptions;
    onFacetApplied: (rawQuery: string) => void;
    /** The filter closes itself when its facets don't come: the list says why. */
    onFailure?: (error: unknown) => void;
  };
  search: {
    /** False in the sell catalogue, which has neither suggestions nor start lists. */
    isNeedSuggestion?: boolean;
    isShowCameraIcon?: boolean;
    /** "/sell" searches the sell catalogue. */
    path?: string;
  };
  boutiqueListing: NoParameters;
  designer: NoParameters;
  wishProductListing: NoParameters;
  recentlySoldListScreen: NoParameters;
  cameraKit: NoParameters;
  imageSearchResult: {
    /** Local address of the picture to search with. */
    image: string;
    /** The title until the first matches have come. */
    boutiqueName: string;
    boutiqueUrl?: string;
  };
}
