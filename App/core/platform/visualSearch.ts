import { NativeEventEmitter } from 'react-native';
import { developmentLog } from './developmentLog';
import { nativeModule } from './nativeModule';
import { searchByPicture } from './visualSearchByHttp';

export interface VisualSearchProduct {
  /** Its last part after a "-" is the product's id. */
  product_url: string;
  im_url: string;
  price: number | string;
  /** The price to pay. */
  discounted_price: number | string;
  title: string;
  category: string;
}

/** Products, product types seen in the picture, and, where known, how many products there are. */
export type VisualSearchResult = [
  products: VisualSearchProduct[],
  productTypes: string[],
  totalItems?: number,
];

export type VisualSearchCallback = (result: VisualSearchResult) => void;

export interface VisualSearchFilter {
  country?: string;
}

interface VisualSearchModule {
  start: (startSettings: unknown) => void;
  searchById: (productId: string) => void;
  searchByUrl: (url: string, productType: string) => void;
  searchByUri: (
    uri: string,
    productType: string,
    pageNumber: number,
    filter: VisualSearchFilter,
  ) => void;
  searchByPath: (path: string, productType: string) => void;
  searchByColor: (color: string) => void;
  /** Counted by the event emitter. */
  addListener: (event: string) => void;
  removeListeners: (count: number) => void;
}

const log =
  (operation: string) =>
  (...details: unknown[]) =>
    developmentLog('Visual search', operation, ...details);

/** Builds without the search service's SDK ask a server, which only knows pictures. */
const VisenzeNativeModule = nativeModule<VisualSearchModule>('VisenzeNativeModule', {
  start: log('start'),
  searchById: log('by id'),
  searchByUrl: searchByPicture,
  searchByUri: searchByPicture,
  searchByPath: searchByPicture,
  searchByColor: log('by colour'),
  addListener: () => undefined,
  removeListeners: () => undefined,
});

const ALL_PRODUCT_TYPES = 'all';

let currentCallback: VisualSearchCallback | undefined;
let isSubscribed = false;

/** Results don't say which search they answer, so the latest search gets them all. */
function follow(callback: VisualSearchCallback): void {
  currentCallback = callback;
  if (!isSubscribed) {
    isSubscribed = true;
    new NativeEventEmitter(VisenzeNativeModule).addListener('VisenzeResultEvent', (result) =>
      currentCallback?.(result as VisualSearchResult),
    );
  }
}

/** Finds products that look like a picture. A search that fails never calls back. */
export const VisenzeBridge = {
  start(startSettings: unknown): void {
    VisenzeNativeModule.start(startSettings);
  },

  searchById(productId: string, callback: VisualSearchCallback): void {
    follow(callback);
    VisenzeNativeModule.searchById(productId);
  },

  searchByUrl(url: string, callback: VisualSearchCallback, productType = ALL_PRODUCT_TYPES): void {
    follow(callback);
    VisenzeNativeModule.searchByUrl(url, productType);
  },

  /** The one search that comes in pages, counted from 1. */
  searchByUri(
    uri: string,
    callback: VisualSearchCallback,
    productType = ALL_PRODUCT_TYPES,
    pageNumber = 1,
    filter: VisualSearchFilter = {},
  ): void {
    follow(callback);
    VisenzeNativeModule.searchByUri(uri, productType, pageNumber, filter);
  },

  searchByPath(
    path: string,
    callback: VisualSearchCallback,
    productType = ALL_PRODUCT_TYPES,
  ): void {
    follow(callback);
    VisenzeNativeModule.searchByPath(path, productType);
  },

  searchByColor(color: string, callback: VisualSearchCallback): void {
    follow(callback);
    VisenzeNativeModule.searchByColor(color);
  },
};
