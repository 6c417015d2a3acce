import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import { SellBackActions } from '../../../core/store/SellBackActions';
import type { AppThunk } from '../../../core/store/types';
import { buildSaleDetail, type SaleDetail } from '../logic/SaleDetail';

/** A new offer is accepted or rejected; a sell without one is cancelled. */
export type SaleDecision = 'accept' | 'reject' | 'cancel';

const { getSellBackDetail, cancelSellBack, acceptOrCancelSellBackPriceChange } =
  SellBackActions.ActionCreator;

export const fetchSale =
  (id: Identifier): AppThunk<Promise<SaleDetail>> =>
  async (dispatch) => {
    const { data } = await dispatch(getSellBackDetail({ id }));
    if (!getText(data?.Id) && !getText(data?.Status)) {
      throw new TypeError('The answer holds no sell');
    }
    return buildSaleDetail(data);
  };

export const sendDecision = (id: Identifier, decision: SaleDecision) =>
  decision === 'cancel'
    ? cancelSellBack({ id })
    : acceptOrCancelSellBackPriceChange({ id, isAccepting: decision === 'accept' });
