/*
 * Covers selling items back: listing what can be sold, preparing and submitting a sale, following
 * it up, and quoting from the catalogue. A sale starts from owned items through
 * `initialiseSellBack` or from catalogue products through `initialSellBackCatalogue`, and both
 * yield the same kind of initialisation. `submitSellBack` then creates the sale, which can be
 * loaded, cancelled, answered or returned by its id.
 */
import { getEntries } from '../common/getEntries';
import { getText } from '../common/getText';
import type { Identifier } from '../common/types/Identifier';
import type { ProductListItem } from '../common/types/Product';
import type {
  SellBackCatalogueQuote,
  SellBackInitialisation,
  SellBackItemList,
  SellBackPromotion,
  SellBackReturnInput,
  SellBackSale,
  SellBackSaleList,
  SellBackSubmissionInput,
  SellBackSubmissionResult,
} from '../common/types/SellBack';
import { rejectEmptyAnswer } from './rejectEmptyAnswer';
import { get, getInTime, post, put } from './request';
import { pathPart, queryValue } from './urlParts';

export const SellBackService = {
  listSellBackItems() {
    return get<SellBackItemList>('sellback/items');
  },

  listSellBackSales({
    pageSize = 25,
    pageNumber = 1,
  }: { pageSize?: number; pageNumber?: number } = {}) {
    // Pages count from 1 by default, with 25 sales on each.
    return get<SellBackSaleList>(
      `sellback/sales?pageSize=${queryValue(pageSize)}&pageNumber=${queryValue(pageNumber)}`,
    );
  },

  initialiseSellBack({ sellbackIds = [] }: { sellbackIds?: Identifier[] } = {}) {
    // Ids 3 and 4 become `SellbackIds=3&SellbackIds=4`. An empty list is allowed and leaves
    // nothing behind the "?".
    const query = sellbackIds.map((id) => 'SellbackIds=' + queryValue(id)).join('&');
    return getInTime<SellBackInitialisation>('sellback/sales/initialise?' + query);
  },

  async submitSellBack(input: SellBackSubmissionInput) {
    // The delivery details are grouped under `Shipment`, with the ids beside them, and a missing
    // list of ids is sent as an empty one. For the check below, one item with an id is enough,
    // even when several were submitted.
    const answer = await post<SellBackSubmissionResult>('sellback/sales', {
      Shipment: {
        ShipmentType: input.shipmentType,
        AddressId: input.addressId,
        DateTimeCompositeId: input.dateTimeCompositeId,
        PhoneNumber: input.phoneNumber,
        Instructions: input.instructions,
      },
      SellbackIds: input.sellbackIds ?? [],
    });
    // An answer that names no sell doesn't say that one was made.
    return rejectEmptyAnswer(answer, ({ Resource }) =>
      getEntries(Resource?.Items).some(({ Id }) => getText(Id)),
    );
  },

  getSellBack({ id }: { id: Identifier }) {
    return getInTime<SellBackSale>('sellback/sales/' + pathPart(id));
  },

  cancelSellBack({ id }: { id: Identifier }) {
    return put<unknown>(`sellback/sales/${pathPart(id)}/cancel`);
  },

  /** The seller's answer to a price that the marketplace has changed. */
  acceptOrCancelSellBackPriceChange({ id, isAccepting }: { id: Identifier; isAccepting: boolean }) {
    // Accepting and declining share this address, and the flag is written out in both cases, as
    // `isAccept=true` or `isAccept=false`.
    return put<unknown>(`sellback/sales/${pathPart(id)}/action?isAccept=${isAccepting}`);
  },

  /** Arranges how an item that was not bought comes back to the seller. */
  returnSellBack(input: SellBackReturnInput) {
    // The keys are the server's names for the form's fields. Optional ones that are undefined drop
    // out when the body becomes JSON.
    return put<unknown>(`sellback/sales/${pathPart(input.id)}/return`, {
      Date: input.date,
      Time: input.time,
      Address1: input.address1,
      PostalCode: input.postalCode,
      Remarks: input.remarks,
      ShipmentType: input.shipmentType,
      PhoneNumber: input.phoneNumber,
      Address2: input.address2,
      City: input.city,
      State: input.state,
    });
  },

  getSellBackCatalogueItem({ id }: { id: Identifier }) {
    return get<SellBackCatalogueQuote>('sellback/catalogue/' + pathPart(id));
  },

  /** A strip of suggestions, which nobody misses: anything but a list counts as none. */
  async getSellBackCatalogueWidget() {
    // Just the shape of the answer is forgiven here. A request that fails still rejects, so the
    // caller has to handle that itself.
    return getEntries(
      await get<ProductListItem[]>('widget?sellbacks=false&pagenumber=1&pagesize=10'),
    );
  },

  /** Both lists joined by "_", in the same order: "101_102" and "Mint_Good". */
  initialSellBackCatalogue({
    productIds,
    conditions,
  }: {
    productIds: string;
    conditions?: string;
  }) {
    // The products are part of the path and so are required, while the conditions are a parameter
    // that is left out when not given. Because the two lists are matched by position, the example
    // above asks for `sellback/catalogue/101_102/initialise?conditions=Mint_Good`, with 101 as
    // "Mint" and 102 as "Good".
    return getInTime<SellBackInitialisation>(
      `sellback/catalogue/${pathPart(productIds)}/initialise` +
        (conditions ? '?conditions=' + queryValue(conditions) : ''),
    );
  },

  getSellBackPromotion() {
    return get<SellBackPromotion>('sellback/promote');
  },
};
