import { requestAction } from '../../../core/store/requestAction';
import { type LoyaltyQuery, LoyaltyService } from './LoyaltyService';

/** No slice keeps the answers: they pass through the store so that the shell hears of failures. */
const ActionCreator = {
  getLoyaltyContent: (query: LoyaltyQuery) =>
    requestAction({
      success: 'GET_LOYALTY_SUCCESS',
      failure: 'GET_LOYALTY_FAIL',
      call: () => LoyaltyService.getLoyaltyContent(query),
    }),

  getLoyaltyFAQ: (query: LoyaltyQuery) =>
    requestAction({
      success: 'GET_LOYALTY_FAQ_SUCCESS',
      failure: 'GET_LOYALTY_FAQ_FAIL',
      call: () => LoyaltyService.getLoyaltyFAQ(query),
    }),
};

export const LoyaltyActions = { ActionCreator };
