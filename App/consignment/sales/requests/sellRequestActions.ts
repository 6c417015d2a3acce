import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { Identifier } from '../../../core/common/types/Identifier';
import type {
  SellApiResult,
  SellRequestDetail,
  SellRequestUpdateInput,
} from '../../../core/common/types/SellRequest';
import type { RootState } from '../../../core/store/RootReducer';
import { SalesActions } from '../../../core/store/SalesActions';
import type { AppThunk } from '../../../core/store/types';
import type { Amount } from '../../routes';
import { ActionCode } from '../logic/workflowCodes';

export interface ChangeOutcome {
  isDone: boolean;
  /** The back office's own words for a refusal; it may give none. */
  refusal: string;
  /** The request itself failed. */
  error?: ApiError;
}

export function readOutcome(answer: SellApiResult | null | undefined): ChangeOutcome {
  const code = getText(answer?.return_code);
  return { isDone: code === '1', refusal: code === '0' ? getText(answer?.error_msg) : '' };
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

/** Whoever shows the request sees the answer in the store, and loads it again. */
export function changeSellRequest(
  id: Identifier,
  change: SellRequestUpdateInput,
): AppThunk<Promise<ChangeOutcome>> {
  return (dispatch, getState) =>
    dispatch(
      SalesActions.ActionCreator.updateSellRequest({
        ...selectSeller(getState()),
        request_id: id,
        ...change,
      }),
    ).then(
      ({ data }) => readOutcome(data),
      (error: ApiError) => ({ isDone: false, refusal: '', error }),
    );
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
