import type { Identifier } from '../../../core/common/types/Identifier';
import { changeAction } from '../../../core/store/change';
import { followUp } from '../../../core/store/followUp';
import { requestAction } from '../../../core/store/requestAction';
import { CreditActions } from '../../credits/requests/CreditActions';
import { GiftCardService } from './GiftCardService';

const ActionCreator = {
  checkValue: (code: string) =>
    requestAction({
      success: 'REDEEM_CHECKVALUE_SUCCESS',
      failure: 'REDEEM_CHECKVALUE_FAIL',
      call: () => GiftCardService.checkVoucher({ code }),
    }),

  /** The card's value is at once among the credits that other pages show. */
  redeemGiftCard: (code: string) =>
    changeAction({
      success: 'REDEEM_GIFTCARD_SUCCESS',
      failure: 'REDEEM_GIFTCARD_FAIL',
      call: () => GiftCardService.redeem({ code }),
      onAnswer: (_answer, dispatch) =>
        void dispatch(followUp(CreditActions.ActionCreator.listCredit())),
    }),

  shareGiftCard: (id: Identifier | undefined, email: string, message: string) =>
    changeAction({
      success: 'SHARE_GIFTCARD_SUCCESS',
      failure: 'SHARE_GIFTCARD_FAIL',
      call: () => GiftCardService.share({ id, email, message }),
    }),
};

/** No slice keeps these answers: the caller reads them from the action that it gets back. */
export const GiftCardActions = { ActionCreator };
