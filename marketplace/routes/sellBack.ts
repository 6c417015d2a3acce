/*
 * Lets a member sell pieces back for credits, both pieces bought earlier and catalogue pieces
 * graded by condition. A client lists or looks up pieces, asks for the initialise data and posts
 * its choice, which puts one sale for each piece on member.sales; the later routes read and change
 * these entries. The status code guards two of the changes: a sale can be cancelled while it is
 * submitted, and an offer answered while a price change is pending. Accepting such an offer is
 * what moves credits here. The widget route stands apart and pages through products in stock.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { convertBalance } from '../data/countries';
import { buildProductRow } from '../data/productRows';
import { CONDITIONS, PRODUCTS, isInStock } from '../data/products';
import {
  DROP_OFF,
  TIMES,
  buildInitialisation,
  buildSale,
  buildSellBackItem,
  findBoughtPieces,
  findCataloguePiece,
} from '../data/sellBackView';
import { type Body, readBody, readPhoneNumber } from '../readBody';
import { requireMember } from '../requireMember';
import { getSite } from '../site';
import { type Account, type MarketplaceState, type SellBackSale, moveCredits } from '../state';

/**
 * Accepts three types: drop-off and pick-up need a date, pick-up also one of the member's
 * addresses, and send-in neither. The address is stored as text, so a later change to the member's
 * address does not reach the sale. Without a matching address DROP_OFF is used.
 */
function readShipment(body: Body, member: Account): SellBackSale['shipment'] {
  const { ShipmentType, AddressId, DateTimeCompositeId, PhoneNumber } = (body.Shipment ??
    {}) as Body;
  const type = String(ShipmentType ?? '');
  // The composite id joins a date and an index into TIMES with an underscore: 'X_1' gives the date
  // X and TIMES[1]. Without an underscore the index is '', which Number turns into 0; an index
  // beyond the list gives an empty time.
  const [date = '', index = ''] = String(DateTimeCompositeId ?? '').split('_');
  if (!['drop_off', 'pick_up', 'send_in'].includes(type) || (type !== 'send_in' && !date)) {
    throw new ApiFailure(400, 'Validation', 'Please choose how your piece reaches us.');
  }
  const address = member.addresses.find(({ Id }) => String(Id) === String(AddressId));
  if (type === 'pick_up' && !address) {
    throw new ApiFailure(400, 'Validation', 'Please choose an address.');
  }
  return {
    Type: type,
    Address: address ? `${address.Line1}, ${address.Line2}, ${address.PostalCode}` : DROP_OFF,
    ContactNumber: readPhoneNumber(PhoneNumber),
    Date: date,
    Time: TIMES[Number(index)] ?? '',
  };
}

/**
 * Searches the member's own sales, so a foreign id ends as not found. The sale is the stored
 * object, not a copy, which is why the routes below change it by plain assignment.
 */
function findSale(request: FastifyRequest): { member: Account; sale: SellBackSale } {
  const member = requireMember(request);
  const { id } = request.params as { id: string };
  const sale = member.sales.find((entry) => String(entry.id) === id);
  if (!sale) {
    throw buildNotFound('This sale');
  }
  return { member, sale };
}

export function registerSellBackRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/sellback/items', (request) => {
    const site = getSite(request);
    const items = findBoughtPieces(requireMember(request)).map((piece) =>
      buildSellBackItem(piece, site),
    );
    // A piece without a CreditAmount counts as 0; otherwise it would turn the whole total into
    // NaN.
    return {
      Items: items,
      TotalSellbackValue: items.reduce((sum, { CreditAmount }) => sum + (CreditAmount ?? 0), 0),
    };
  });

  // Where the country does not buy back, an empty object tells the client that there is nothing to
  // promote.
  api.get('/sellback/promote', (request) =>
    request.shop.country.buysBack
      ? { Text: 'We buy bags and watches back, for credits.', LinkText: 'Find out more' }
      : {},
  );

  api.get('/sellback/sales/initialise', (request) => {
    const member = requireMember(request);
    const { SellbackIds } = request.query as { SellbackIds?: string | string[] };
    // One id arrives as a string and several as an array; flat() makes a list of both.
    const ids = [SellbackIds ?? []].flat();
    // Ids that match nothing are dropped here, and the rest go on. The route that creates the
    // sales is stricter and refuses the whole request.
    const pieces = findBoughtPieces(member).filter(({ sellbackId }) => ids.includes(sellbackId));
    if (pieces.length === 0) {
      throw buildNotFound('This piece');
    }
    return buildInitialisation(member, pieces, getSite(request));
  });

  api.get('/sellback/sales', (request) => {
    const { pageSize, pageNumber } = request.query as Record<string, string | undefined>;
    const member = requireMember(request);
    const { sales } = member;
    // Missing, zero or unreadable numbers fall back to 25 a page and page 1. With 60 sales, page 3
    // starts at index 50 and holds 10; a page past the end is empty, while Paging still gives the
    // true totals.
    const size = Number(pageSize) || 25;
    const start = ((Number(pageNumber) || 1) - 1) * size;
    return {
      Items: sales
        .slice(start, start + size)
        .map((sale) => buildSale(member, sale, getSite(request))),
      Paging: { TotalItems: sales.length, TotalPages: Math.ceil(sales.length / size) },
    };
  });

  api.post('/sellback/sales', (request) => {
    const member = requireMember(request);
    const site = getSite(request);
    const body = readBody(request);
    const ids = (Array.isArray(body.SellbackIds) ? body.SellbackIds : []).map(String);
    const bought = findBoughtPieces(member);
    // Each id is looked up among the bought pieces first and in the catalogue second; the empty
    // list makes flatMap drop an id that neither knows.
    const pieces = ids.flatMap(
      (id) => bought.find(({ sellbackId }) => sellbackId === id) ?? findCataloguePiece(id) ?? [],
    );
    // A shorter list than the ids means that some piece was not found. The choice is taken as a
    // whole: with two found out of three, nothing is sold.
    if (pieces.length === 0 || pieces.length < ids.length) {
      throw new ApiFailure(400, 'Validation', 'These pieces can no longer be sold back.');
    }
    // Read before a sale is made, so a bad shipment leaves member.sales untouched. The new sales
    // all share this one object. The return route replaces a sale's shipment instead of editing
    // it, and must go on doing so, or the sister sales would change too.
    const shipment = readShipment(body, member);
    const sales = pieces.map((piece): SellBackSale => ({
      id: state.createId(),
      type: piece.type,
      statusCode: 'st_submitted',
      sellbackId: piece.sellbackId,
      productId: piece.product.id,
      variant: piece.variant,
      credit: piece.credit,
      originalCredit: piece.credit,
      createdAt: Date.now(),
      shipment,
    }));
    // New sales go to the front, in the order of the posted ids, so the list and its first page
    // start with the latest.
    member.sales.unshift(...sales);
    const answers = sales.map((sale) => buildSale(member, sale, site));
    // The answer looks like the first sale, but its Items gather the Item of every sale just made.
    return { Resource: { ...answers[0], Items: answers.flatMap(({ Item }) => Item ?? []) } };
  });

  api.get('/sellback/sales/:id', (request) => {
    const { member, sale } = findSale(request);
    return buildSale(member, sale, getSite(request));
  });

  api.put('/sellback/sales/:id/cancel', (request) => {
    const { sale } = findSale(request);
    // Cancelling changes the status, so a second attempt is refused here as well.
    if (sale.statusCode !== 'st_submitted') {
      throw new ApiFailure(400, 'Validation', 'This sale can no longer be cancelled.');
    }
    sale.statusCode = 'st_seller_cancelled';
    return { Status: 'Ok' };
  });

  api.put('/sellback/sales/:id/action', (request) => {
    const { member, sale } = findSale(request);
    if (sale.statusCode !== 'st_sell_back_pending_price_change') {
      throw new ApiFailure(400, 'Validation', 'There is no offer to answer.');
    }
    // Query values are text: anything but 'true', a missing value included, rejects the offer.
    const isAccepted = (request.query as { isAccept?: string }).isAccept === 'true';
    sale.statusCode = isAccepted ? 'st_paid' : 'st_offer_rejected';
    // The status has moved on by now, so the check above refuses a second answer and the credits
    // are paid once.
    if (isAccepted) {
      moveCredits(member, sale.credit, `Sale ${sale.id}`);
    }
    return { Status: 'Ok' };
  });

  api.put('/sellback/sales/:id/return', (request) => {
    const { sale } = findSale(request);
    const body = readBody(request);
    // Puts a new object in place of the old shipment. Empty address parts are filtered out first,
    // so that no stray commas remain.
    sale.shipment = {
      Type: String(body.ShipmentType ?? 'return'),
      Address: [body.Address1, body.Address2, body.PostalCode].filter(Boolean).join(', '),
      ContactNumber: readPhoneNumber(body.PhoneNumber),
      Date: String(body.Date ?? ''),
      Time: String(body.Time ?? ''),
    };
    return { Status: 'Ok' };
  });

  api.get('/sellback/catalogue/:id', (request) => {
    const { id } = request.params as { id: string };
    requireMember(request);
    // A catalogue piece is named by product id and condition, joined by a dash. Each condition is
    // tried, and those without an offer drop out, so an unknown product leaves an empty list.
    const offers = CONDITIONS.flatMap(({ Name }) => findCataloguePiece(`${id}-${Name}`) ?? []);
    if (offers.length === 0) {
      throw buildNotFound('This piece');
    }
    return {
      ProductId: Number(id),
      Conditions: offers.map(({ condition, credit }) => ({
        ConditionId: condition,
        ConditionName: condition,
        ConditionSellbackAmount: convertBalance(credit, request.shop),
      })),
    };
  });

  api.get('/sellback/catalogue/:id/initialise', (request) => {
    const { id } = request.params as { id: string };
    const { conditions = '' } = request.query as { conditions?: string };
    const grades = conditions.split('_');
    // Products and conditions are two parallel lists matched by position: '12_15' with conditions
    // 'A_B' asks for '12-A' and '15-B'. Pairs without an offer drop out, and the rest go on.
    const pieces = id
      .split('_')
      .flatMap((productId, index) => findCataloguePiece(`${productId}-${grades[index]}`) ?? []);
    if (pieces.length === 0) {
      throw buildNotFound('This piece');
    }
    return buildInitialisation(requireMember(request), pieces, getSite(request));
  });

  api.get('/widget', (request) => {
    const { pagesize, pagenumber } = request.query as Record<string, string | undefined>;
    const size = Number(pagesize) || 10;
    const start = ((Number(pagenumber) || 1) - 1) * size;
    // Filters before slicing, so products out of stock leave no gaps in a page.
    return PRODUCTS.filter((product) => product.category.id === 10 && isInStock(product))
      .slice(start, start + size)
      .map((product) => buildProductRow(product, getSite(request)));
  });
}
