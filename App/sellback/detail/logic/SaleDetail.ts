import type { SellBackSale } from '../../../core/common/types/SellBack';
import { readSale } from '../../logic/readSellRecords';

/** Who inspects the items for the marketplace. */
const ATELIER = 'Dadidiv';

export interface SaleDetail extends SellBackSale {
  /** The inspection has made an offer of its own at some time. */
  isHasAtelierOffer: boolean;
}

/** The server lists a history oldest first; the seller reads the latest first. */
export function buildSaleDetail(answer: SellBackSale): SaleDetail {
  const sale = readSale(answer);
  return {
    ...sale,
    History: sale.History && [...sale.History].reverse(),
    isHasAtelierOffer: sale.History?.some(({ Initiator }) => Initiator === ATELIER) ?? false,
  };
}
