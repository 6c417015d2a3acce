import { isAbandoned } from '../../../core/api/Session';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { reportFault } from '../../../core/common/reportFault';
import type { Identifier } from '../../../core/common/types/Identifier';
import type {
  SellApiResult,
  SellRequestDetail,
  SellRequestUpdateInput,
} from '../../../core/common/types/SellRequest';
import type { RootState } from '../../../core/store/RootReducer';
import { followUp } from '../../../core/store/followUp';
import { SalesActions } from '../../../core/store/SalesActions';
import type { AppThunk } from '../../../core/store/types';
import { LabelStore } from '../../../localisation/LabelStore';
import { getUntoldText, needsOwnBox } from '../../../ui/boxes/failureMessages';
import type { Amount } from '../../routes';
import { ActionCode } from '../logic/workflowCodes';

export interface ChangeOutcome {
  isDone: boolean;
  /** What the seller is to be told. The back office may refuse without a word. */
  problem: string;
  /** The request failed, and it is not for the screen to say so. */
  needsNoWords?: boolean;
}

export function readOutcome(answer: SellApiResult | null | undefined): ChangeOutcome {
  const code = Number.parseInt(getText(answer?.return_code), 10);
  if (Number.isNaN(code)) {
    return { isDone: false, problem: LabelStore.getLabelWithKey('common-error500') };
  }
  return { isDone: code === 1, problem: code === 0 ? getText(answer?.error_msg) : '' };
}

/** For requests that pass the store by. */
export function readFailure(failure: unknown): ChangeOutcome {
  reportFault('Back office', failure);
  const needsNoWords = isAbandoned(failure);
  return needsNoWords ? { isDone: false, problem: '', needsNoWords } : readOutcome(undefined);
}

/** A change that wasn't made is always told: in the back office's words, else with an apology. */
export function explainOutcome({ isDone, problem, needsNoWords }: ChangeOutcome): string {
  return isDone || needsNoWords ? '' : problem || LabelStore.getLabelWithKey('common-error500');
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

/** Whoever shows the request sees the answer in the store, and reloads it. */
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
      (error) => ({
        isDone: false,
        problem: getUntoldText(error),
        needsNoWords: !needsOwnBox(error),
      }),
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
