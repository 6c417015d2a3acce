import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import { asShown } from '../../../core/store/asShown';
import { SellBackActions } from '../../../core/store/SellBackActions';
import type { AppThunk } from '../../../core/store/types';
import { isOfferOpen } from '../logic/describeSale';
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

/** Decides on the sell as it is `shown`, and not on an offer that was changed meanwhile. */
export const sendDecision = (
  id: Identifier,
  decision: SaleDecision,
  shown: SaleDetail,
  show: (sale: SaleDetail) => void,
): AppThunk<Promise<unknown>> =>
  asShown(
    {
      shown,
      load: fetchSale(id),
      show,
      readTerms: (sale) => [isOfferOpen(sale), sale.CreditAmount],
    },
    decision === 'cancel'
      ? cancelSellBack({ id })
      : acceptOrCancelSellBackPriceChange({ id, isAccepting: decision === 'accept' }),
  );
