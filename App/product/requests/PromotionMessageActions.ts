/*
 * Wraps the request for an instalment estimate in a store action with its own success and failure
 * types.
 */
import { requestAction } from '../../core/store/requestAction';
import { PromotionMessageService } from './PromotionMessageService';

const ActionCreator = {
  getPromotionMessage: (decimalApproximation: number, amountInCents: number, terms: number) =>
    requestAction({
      success: 'GET_PROMOTION_MESSAGE_SUCCESS',
      failure: 'GET_PROMOTION_MESSAGE_FAIL',
      // Passed as a function, so that requestAction decides when the request starts.
      call: () =>
        PromotionMessageService.getPromotionMessage({ decimalApproximation, amountInCents, terms }),
    }),
};

export const PromotionMessageActions = { ActionCreator };
