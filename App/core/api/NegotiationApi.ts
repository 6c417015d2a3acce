import type { Identifier } from '../common/types/Identifier';
import { post } from './request';

export const NegotiationApi = {
  /** An amount that is no number travels as null: the server has the last word on it. */
  makeOffer: ({ id, amount }: { id: Identifier; amount: number }) =>
    post<unknown>('negotiations', { ProductId: id, Amount: amount }),
};
