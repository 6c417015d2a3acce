import { getNumber } from '../../core/common/getNumber';
import { getText } from '../../core/common/getText';
import type { Address } from '../../core/common/types/Address';
import type { Checkout } from '../../core/common/types/Checkout';
import { asShown } from '../../core/store/asShown';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import type { AppThunk } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { buildFailure } from '../../ui/boxes/failureMessages';
import { getLines, isFilled } from '../bag/logic/bagRules';
import { getBillingAddress, getShippingAddress, readCheckout } from '../steps/logic/readCheckout';

/** The variants that are paid for. */
export const getPieces = (checkout: Checkout): string[] =>
  getLines(checkout).map(({ VariantId, ProductId }) => getText(VariantId ?? ProductId));

/** As the page shows it: its id, and what else the server keeps there, may change with every answer. */
const readAddress = (address: Address = {}) =>
  [
    address.Name,
    address.Line1,
    address.Line2,
    address.Line3,
    address.TownOrCity,
    address.StateOrCounty,
    address.PostalCode,
    address.CountryName,
    address.ContactNumber?.CountryCode,
    address.ContactNumber?.Number,
  ].map(getText);

/** A bag that has been emptied needs more than another press: mostly it was paid for after all. */
const loadCheckout =
  (shown: Checkout): AppThunk<Promise<Checkout>> =>
  async (dispatch) => {
    const checkout = await dispatch(CheckoutActions.ActionCreator.fetchCheckout());
    if (isFilled(shown) && !isFilled(checkout)) {
      throw buildFailure([LabelStore.getLabelWithKey('cartScreen-emptyCartTitle')]);
    }
    return checkout;
  };

/**
 * Lets the shopper pay for what the page shows, and for nothing else. `readWay` gives the way of paying
 * where the server has it from an earlier step, and not from this press. One that it names no more
 * stands as it was.
 */
export function payAsShown<Result>(
  shown: Checkout,
  commit: AppThunk<Promise<Result>>,
  readWay: (checkout: Checkout) => unknown = () => undefined,
): AppThunk<Promise<Result>> {
  const readTerms = (answer: Checkout) => {
    const checkout = readCheckout(answer) ?? {};
    return [
      checkout.Totals?.Total,
      getNumber(checkout.Totals?.CreditsApplied),
      getLines(checkout)
        .map((line) => getText(line.VariantId ?? line.ProductId) + '×' + line.QuantityInBasket)
        .sort(),
      readAddress(getShippingAddress(checkout)),
      readAddress(getBillingAddress(checkout)),
      readWay(checkout) || readWay(shown),
    ];
  };
  return asShown({ shown, load: loadCheckout(shown), readTerms }, commit);
}
