import type { ReturnResult, ShipmentReturnInfo } from '../../../core/common/types/Order';
import type { RequestReturnData } from '../../routes';

/** By the record that all steps of one wizard share, so it is forgotten with the wizard. */
const answers = new WeakMap<ShipmentReturnInfo, Map<string, ReturnResult>>();

const getKey = ({ items }: RequestReturnData) => JSON.stringify(items.map(({ ItemId }) => ItemId));

/** The back button leads from the result into the filled wizard, whose items must not go twice. */
export const SubmittedReturns = {
  find: (wizard: ShipmentReturnInfo, request: RequestReturnData) =>
    answers.get(wizard)?.get(getKey(request)),

  add(wizard: ShipmentReturnInfo, request: RequestReturnData, answer: ReturnResult): void {
    answers.set(wizard, new Map(answers.get(wizard)).set(getKey(request), answer));
  },
};
