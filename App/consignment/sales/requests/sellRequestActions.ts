/*
 * Reads one sell request and sends the seller's changes to it through the store. Every change here
 * goes through changeSellRequest, which adds the seller and the id, dispatches the update and
 * turns a refusal into an error. Decisions and counter-offers also give it a guard, which loads
 * the request again and hands the old and the new terms to asShown along with the pending update.
 * Reading goes through fetchDetail, on which both the plain load and the guards rest.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type {
  SellApiResult,
  SellRequestDetail,
  SellRequestUpdateInput,
} from '../../../core/common/types/SellRequest';
import { asShown } from '../../../core/store/asShown';
import type { RootState } from '../../../core/store/RootReducer';
import { change } from '../../../core/store/change';
import { followUp } from '../../../core/store/followUp';
import { SalesActions } from '../../../core/store/SalesActions';
import type { AppThunk } from '../../../core/store/types';
import { LabelStore } from '../../../localisation/LabelStore';
import { buildFailure } from '../../../ui/boxes/failureMessages';
import type { Amount, CounterOfferParameters } from '../../routes';
import { getOfferToCounter, readWorkflow, type Workflow } from '../logic/workflow';
import { ActionCode, type Decision, DECISIONS } from '../logic/workflowCodes';

/** The back office refuses in a good answer, and may do so without a word. */
export function rejectRefusal(answer: SellApiResult | null | undefined): void {
  // An answer without a readable code gives NaN, which is not 1 and so counts as a refusal too.
  const code = Number.parseInt(getText(answer?.return_code), 10);
  if (code !== 1) {
    // Only code 0 brings its own message. A code of 2 with an error_msg still shows the general
    // label, and so does a 0 with an empty one.
    const reason = code === 0 ? getText(answer?.error_msg) : '';
    throw buildFailure([reason || LabelStore.getLabelWithKey('common-error500')]);
  }
}

/**
 * Thunks call this when they run and not when they are built, so they send the member of that
 * moment. Without a profile both values are undefined.
 */
function selectSeller({ profile }: RootState) {
  return { user_id: profile.data?.ExternalId, country_code: profile.data?.CountryIsoCode };
}

/**
 * Lets a failure through: loadSellRequest turns it into undefined, while fetchWorkflow passes it
 * on, so that a guard never takes a failed load for a workflow.
 */
function fetchDetail(id: Identifier): AppThunk<Promise<SellRequestDetail>> {
  return async (dispatch, getState) => {
    const input = { ...selectSeller(getState()), request_id: id };
    const { data } = await dispatch(SalesActions.ActionCreator.getSellRequestDetail(input));
    return data;
  };
}

/** Gives nothing after a failure, which the store has dealt with. */
export function loadSellRequest(id: Identifier): AppThunk<Promise<SellRequestDetail | undefined>> {
  return (dispatch) => dispatch(fetchDetail(id)).catch(() => undefined);
}

/** The same after a change. */
export const reloadSellRequest = (id: Identifier) => followUp(loadSellRequest(id));

/** Whoever shows the request sees the answer in the store, also a refusal, and reloads it. */
export function changeSellRequest(
  id: Identifier,
  update: SellRequestUpdateInput,
  guard?: Parameters<typeof SalesActions.ActionCreator.updateSellRequest>[1],
): AppThunk<Promise<void>> {
  return change(async (dispatch, getState) => {
    // The update is spread last, so a field of the same name in it would win over the seller's and
    // the id.
    const input = { ...selectSeller(getState()), request_id: id, ...update };
    const { data } = await dispatch(SalesActions.ActionCreator.updateSellRequest(input, guard));
    // A refusal comes as a fulfilled dispatch, so without this step the caller would take it for
    // success.
    rejectRefusal(data);
  });
}

const fetchWorkflow =
  (id: Identifier): AppThunk<Promise<Workflow>> =>
  async (dispatch, getState) =>
    readWorkflow(await dispatch(fetchDetail(id)), getState().profile.data?.CorvaneLanguage);

/** Decides on the offers as they are `shown`, and not on what they have become meanwhile. */
export function sendDecision(id: Identifier, decision: Decision, shown: Workflow) {
  // The terms are the offer together with all sections of the workflow, which is wider than the
  // two values that sendCounterOffer looks at.
  const readTerms = (workflow: Workflow) => [getOfferToCounter(id, workflow), workflow.sections];
  return changeSellRequest(id, DECISIONS[decision], (update) =>
    asShown({ shown, load: fetchWorkflow(id), readTerms }, update),
  );
}

/** The offer may have become better than the seller's own price. */
export function sendCounterOffer(
  price: number,
  shown: CounterOfferParameters,
  show?: (offer: CounterOfferParameters) => void,
) {
  const id = shown.salesRequestId;
  // Loads the offer in the same shape as `shown`, so that readTerms can be applied to either.
  const load: AppThunk<Promise<CounterOfferParameters>> = async (dispatch) =>
    getOfferToCounter(id, await dispatch(fetchWorkflow(id)));
  // Only these two values stand for the terms; the rest of what getOfferToCounter gives is left
  // out of them.
  const readTerms = ({ consignmentSellingPrice, takeBackValue }: CounterOfferParameters) => [
    consignmentSellingPrice,
    takeBackValue,
  ];
  return changeSellRequest(
    id,
    {
      action_code: ActionCode.counterOffer,
      consignment_selling_price: price,
      direct_selling_price: 0,
    },
    (update) => asShown({ shown, load, show, readTerms }, update),
  );
}

/**
 * Goes without a guard, so the request is not loaded again before the new price is sent.
 */
export function sendNewPrice(id: Identifier, price: number) {
  return changeSellRequest(id, { action_code: ActionCode.changePrice, new_selling_price: price });
}

/** What the seller would get at that price. */
export function fetchQuote(id: Identifier, price: number): AppThunk<Promise<Amount | undefined>> {
  // Changes nothing, so it passes changeSellRequest by. A failed call rejects the promise, and
  // only an answer without a value gives undefined.
  return async (dispatch, getState) => {
    const { user_id } = selectSeller(getState());
    const { data } = await dispatch(
      SalesActions.ActionCreator.getTakeBackValue({
        user_id,
        selling_price: price,
        request_id: id,
      }),
    );
    // Just the first price counts, as only one was asked for. An empty text becomes undefined, so
    // the caller has a single case of no quote.
    return getText(getEntries(data?.prices)[0]?.take_back_value) || undefined;
  };
}
