import { SellBackService } from '../../core/api/SellBackService';
import { isAbandoned } from '../../core/api/Session';
import { isSameId } from '../../core/common/isSameId';
import { readError } from '../../core/common/readError';
import { reportFault } from '../../core/common/reportFault';
import type { SellBackSale } from '../../core/common/types/SellBack';
import type { PricedPick } from '../logic/CataloguePick';
import { getRecords } from '../logic/readSellRecords';

/**
 * The seller's latest sells; none known when the server can't tell, which nobody is waiting for. It
 * fails where the seller has to sign in or has left, so that nothing is sold for anybody else.
 */
export async function fetchLatestSells(): Promise<SellBackSale[] | undefined> {
  try {
    const { Items } = await SellBackService.listSellBackSales();
    return Array.isArray(Items) ? getRecords(Items) : undefined;
  } catch (error) {
    if (isAbandoned(error) || readError(error).status === 401) {
      throw error;
    }
    reportFault('Latest sells', error);
    return undefined;
  }
}

/** Whether the sell has come of the pick since that was sent. The server names only the product. */
export function isSellOf({ Id, Type, Item }: SellBackSale, pick: PricedPick): boolean {
  return (
    Type === 'SellToUs' &&
    pick.SellsBefore !== undefined &&
    !pick.SellsBefore.some((id) => isSameId(id, Id)) &&
    Item?.Title === pick.Item.Title &&
    Item?.Designer?.Name === pick.Item.Designer?.Name
  );
}
