import type { ReturnResult, ShipmentReturnInfo } from '../../../core/common/types/Order';
import type { RequestReturnData } from '../../routes';

/** By the record that all steps of one wizard share, so it is forgotten with the wizard. */
const answers = new WeakMap<ShipmentReturnInfo, Map<string, Promise<ReturnResult>>>();

const getKey = ({ items }: RequestReturnData) => JSON.stringify(items.map(({ ItemId }) => ItemId));

/**
 * The back button leads into the filled wizard, from the result or in mid-request,
 * and its items must not go twice.
 */
export const SubmittedReturns = {
  find: (wizard: ShipmentReturnInfo, request: RequestReturnData) =>
    answers.get(wizard)?.get(getKey(request)),

  /** A request that fails is forgotten, so that it can be sent again. */
  add(wizard: ShipmentReturnInfo, request: RequestReturnData, answer: Promise<ReturnResult>) {
    answers.set(wizard, new Map(answers.get(wizard)).set(getKey(request), answer));
    answer.catch(() => answers.get(wizard)?.delete(getKey(request)));
    return answer;
  },
};
