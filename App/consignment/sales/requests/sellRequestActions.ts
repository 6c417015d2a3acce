import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type {
  SellApiResult,
  SellRequestDetail,
  SellRequestUpdateInput,
} from '../../../core/common/types/SellRequest';
import type { RootState } from '../../../core/store/RootReducer';
import { change } from '../../../core/store/change';
import { followUp } from '../../../core/store/followUp';
import { SalesActions } from '../../../core/store/SalesActions';
import type { AppThunk } from '../../../core/store/types';
import { LabelStore } from '../../../localisation/LabelStore';
import { buildFailure } from '../../../ui/boxes/failureMessages';
import type { Amount } from '../../routes';
import { ActionCode } from '../logic/workflowCodes';

/** The back office refuses in a good answer, and may do so without a word. */
export function rejectRefusal(answer: SellApiResult | null | undefined): void {
  const code = Number.parseInt(getText(answer?.return_code), 10);
  if (code !== 1) {
    const reason = code === 0 ? getText(answer?.error_msg) : '';
    throw buildFailure([reason || LabelStore.getLabelWithKey('common-error500')]);
  }
}

function selectSeller({ profile }: RootState) {
  return { user_id: profile.data?.ExternalId, country_code: profile.data?.CountryIsoCode };
}

/** Gives nothing after a failure, which the store has dealt with. */
export function loadSellRequest(id: Identifier): AppThunk<Promise<SellRequestDetail | undefined>> {
  return (dispatch, getState) =>
    dispatch(
      SalesActions.ActionCreator.getSellRequestDetail({
        ...selectSeller(getState()),
        request_id: id,
      }),
    ).then(
      ({ data }) => data,
      () => undefined,
    );
}

/** The same after a change. */
export const reloadSellRequest = (id: Identifier) => followUp(loadSellRequest(id));

/** Whoever shows the request sees the answer in the store, also a refusal, and reloads it. */
export function changeSellRequest(
  id: Identifier,
  update: SellRequestUpdateInput,
): AppThunk<Promise<void>> {
  return change(async (dispatch, getState) => {
    const { data } = await dispatch(
      SalesActions.ActionCreator.updateSellRequest({
        ...selectSeller(getState()),
        request_id: id,
        ...update,
      }),
    );
    rejectRefusal(data);
  });
}

export function sendCounterOffer(id: Identifier, price: number) {
  return changeSellRequest(id, {
    action_code: ActionCode.counterOffer,
    consignment_selling_price: price,
    direct_selling_price: 0,
  });
}

export function sendNewPrice(id: Identifier, price: number) {
  return changeSellRequest(id, { action_code: ActionCode.changePrice, new_selling_price: price });
}

/** What the seller would get at that price. */
export function fetchQuote(id: Identifier, price: number): AppThunk<Promise<Amount | undefined>> {
  return async (dispatch, getState) => {
    const { user_id } = selectSeller(getState());
    const { data } = await dispatch(
      SalesActions.ActionCreator.getTakeBackValue({
        user_id,
        selling_price: price,
        request_id: id,
      }),
    );
    return getText(getEntries(data?.prices)[0]?.take_back_value) || undefined;
  };
}
