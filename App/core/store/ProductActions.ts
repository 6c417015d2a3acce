/*
 * Sends the requests of the product pages and hands each answer to whoever dispatched the action.
 * Reads go through requestAction and the member's own requests through changeAction, which get the
 * types for their started, success and failure actions. The size guide uses neither: it dispatches
 * no action and turns a failure into a value, so its caller must tell content, error and null
 * apart.
 */
import { BrowseService } from '../api/BrowseService';
import { NegotiationApi } from '../api/NegotiationApi';
import { parseContent } from '../api/parseContent';
import type { ApiError } from '../common/types/ApiError';
import type { Identifier } from '../common/types/Identifier';
import type { PrivateViewRequest, SizeGuideContent } from '../common/types/Product';
import { changeAction } from './change';
import { requestAction } from './requestAction';
import type { AppThunk } from './types';

const ActionType = {
  LOADING_PRODUCT: 'LOADING_PRODUCT',
  LOAD_PRODUCT_SUCCESS: 'LOAD_PRODUCT_SUCCESS',
  LOAD_PRODUCT_FAIL: 'LOAD_PRODUCT_FAIL',
  LOADING_VOUCHER: 'LOADING_VOUCHER',
  LOAD_VOUCHER_SUCCESS: 'LOAD_VOUCHER_SUCCESS',
  LOAD_VOUCHER_FAIL: 'LOAD_VOUCHER_FAIL',
  LOADING_PRODUCT_IPP: 'LOADING_PRODUCT_IPP',
  LOAD_PRODUCT_IPP_SUCCESS: 'LOAD_PRODUCT_IPP_SUCCESS',
  LOAD_PRODUCT_IPP_FAIL: 'LOAD_PRODUCT_IPP_FAIL',
  MAKING_OFFER: 'MAKING_OFFER',
  MAKE_OFFER_SUCCESS: 'MAKE_OFFER_SUCCESS',
  MAKE_OFFER_FAILED: 'MAKE_OFFER_FAILED',
  REQUEST_PRIVATE_VIEW: 'REQUEST_PRIVATE_VIEW',
  REQUEST_PRIVATE_VIEW_SUCCESS: 'REQUEST_PRIVATE_VIEW_SUCCESS',
  REQUEST_PRIVATE_VIEW_FAILED: 'REQUEST_PRIVATE_VIEW_FAILED',
} as const;

const ActionCreator = {
  /** Gives the product itself. */
  loadProduct: (id: Identifier) =>
    requestAction({
      started: ActionType.LOADING_PRODUCT,
      success: ActionType.LOAD_PRODUCT_SUCCESS,
      failure: ActionType.LOAD_PRODUCT_FAIL,
      call: () => BrowseService.loadProduct({ id }),
      // Takes the product out of the answer's `data`, so callers needn't know the envelope.
      result: ({ data }) => data,
    }),

  /** Gives the e-gift card with its values. */
  loadVouchers: () =>
    requestAction({
      started: ActionType.LOADING_VOUCHER,
      success: ActionType.LOAD_VOUCHER_SUCCESS,
      failure: ActionType.LOAD_VOUCHER_FAIL,
      call: () => BrowseService.loadVouchers(),
      // As with a product, the caller gets the inner `data`.
      result: ({ data }) => data,
    }),

  /** Gives the content service's answer, whose `Html` is still a text. */
  getIppContent: (languageCode: string) =>
    requestAction({
      started: ActionType.LOADING_PRODUCT_IPP,
      success: ActionType.LOAD_PRODUCT_IPP_SUCCESS,
      failure: ActionType.LOAD_PRODUCT_IPP_FAIL,
      call: () => BrowseService.getIppContent({ languageCode }),
      // The success action carries the whole answer under `ippContent`, while the caller gets only
      // its `data` from `result` below.
      successFields: (ippContent) => ({ ippContent }),
      result: ({ data }) => data,
    }),

  /** Never fails, and raises no alert: a failed request gives its error in the content's place. */
  getSizeGuideContent: (): AppThunk<Promise<SizeGuideContent | ApiError | null>> => () =>
    BrowseService.getSizeGuideContent().then(
      (answer) => parseContent<SizeGuideContent>(answer),
      (error: ApiError) => error,
    ),

  makeOffer: (id: Identifier, amount: number) =>
    changeAction({
      started: ActionType.MAKING_OFFER,
      success: ActionType.MAKE_OFFER_SUCCESS,
      failure: ActionType.MAKE_OFFER_FAILED,
      // Awaits without returning, so a success gives no value whatever the server answers. A
      // rejection still passes through and counts as a failure.
      call: async () => {
        await NegotiationApi.makeOffer({ id, amount });
      },
    }),

  requestPrivateView: (id: Identifier, request: PrivateViewRequest) =>
    changeAction({
      started: ActionType.REQUEST_PRIVATE_VIEW,
      success: ActionType.REQUEST_PRIVATE_VIEW_SUCCESS,
      failure: ActionType.REQUEST_PRIVATE_VIEW_FAILED,
      // Unlike makeOffer, this passes the service's answer on.
      call: () => BrowseService.requestPrivateView({ id, request }),
    }),
};

/** No slice keeps these answers: each caller holds its own. */
export const ProductActions = { ActionType, ActionCreator };
