/*
 * Gets the prices for a sell request, either for bought items or for products picked from the
 * catalogue. Both thunks dispatch an initialise action, turn its data into a quote with readQuote
 * and return that; a failed request rejects them. The catalogue path also changes what the device
 * stores: it unselects the picks on most 4xx answers and saves the priced ones on success.
 */
import type { ApiError } from '../../../core/common/types/ApiError';
import { DeviceStore } from '../../../core/platform/DeviceStore';
import { SellBackActions } from '../../../core/store/SellBackActions';
import type { AppThunk } from '../../../core/store/types';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { type CataloguePick, getChoice, type PricedPick } from '../../logic/CataloguePick';
import { unselectRefusedPicks } from '../../logic/storedPicks';
import { getSellbackIds, type Quote, readQuote } from '../logic/Quote';

const { sellBackInitialise, sellBackCatalogueInitialise } = SellBackActions.ActionCreator;

export const fetchSellBackQuote =
  (items: RouteProps<'sellBackRequest'>['items'] = []): AppThunk<Promise<Quote>> =>
  async (dispatch) => {
    const sellbackIds = getSellbackIds(items.filter(({ isSelected }) => isSelected));
    const { data } = await dispatch(sellBackInitialise({ sellbackIds }));
    // With three ids sent and two items back, the quote stays as readQuote made it; with three
    // back, the sent ids are put in.
    const quote = readQuote(data);
    // What has been sold in another way meanwhile is missing there.
    return quote.items.length < sellbackIds.length ? quote : { ...quote, sellbackIds };
  };

/** The stored picks get their prices here, and the ids by which they leave once they are sold. */
export const fetchSellToUsQuote =
  (picks: CataloguePick[]): AppThunk<Promise<Quote>> =>
  async (dispatch) => {
    if (picks.length === 0) {
      throw new RangeError('Nothing was picked');
    }
    // Both joined strings come from this one array, so the nth condition belongs to the nth
    // product.
    const choices = picks.map(getChoice);
    const { data } = await dispatch(
      sellBackCatalogueInitialise({
        productIds: choices.map(({ ProductId }) => ProductId).join('_'),
        conditions: choices.map(({ Condition }) => Condition).join('_'),
      }),
    ).catch(async (error: ApiError) => {
      // A missing status becomes NaN, which fails both comparisons, so such a failure leaves the
      // picks selected.
      const status = Number(error.status);
      if (status >= 400 && status < 500 && status !== 401) {
        await unselectRefusedPicks(picks);
      }
      throw error;
    });
    const quote = readQuote(data);
    // Checked before saving, so an answer without items never reaches the store.
    if (quote.items.length === 0) {
      throw new TypeError('The answer prices none of the picks');
    }
    await DeviceStore.saveSellToUs(
      quote.items.filter((item): item is PricedPick => item.Item?.ProductId !== undefined),
    );
    return quote;
  };
