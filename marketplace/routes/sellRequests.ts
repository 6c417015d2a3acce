/*
 * Plays the consignment back office: one POST route whose endpoint field picks the operation, and
 * a list of brands by category. The pieces of each member live in a Map that
 * registerSellRequestRoutes creates, so changes last as long as the process. An update goes
 * through updatePiece, which asks getAllowedActions whether the action is possible and then
 * changes the piece in place. Refusals of an update come back as an ordinary answer with
 * return_code 0, while an unknown piece or method throws.
 */
import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { CATEGORIES } from '../data/categories';
import { DESIGNERS } from '../data/designers';
import {
  COLLECTION_PLACE,
  type ConsignedPiece,
  buildSellRequestDetail,
  buildSellRequestRow,
  computeTakeBack,
  createConsignedPieces,
  getAllowedActions,
} from '../data/sellRequests';
import { type Body, readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { getOrigin } from '../site';
import type { Account } from '../state';

/**
 * The counterpart of refuse: return_code 1 means success. The same object is returned by each
 * successful update, so it must stay unchanged.
 */
const DONE = { return_code: 1, error_msg: '' };

/** The back office refuses with a success status and a text to show. */
function refuse(message: string) {
  return { return_code: 0, error_msg: message };
}

/** The specialists meet a seller halfway at once, up to half as much again as they offered. */
function answerCounterOffer(piece: ConsignedPiece, price: number) {
  // The negated test also catches NaN, which Number gives for a missing or unreadable price; price
  // <= 0 would let it through. The upper limit itself is allowed: at 1000 the seller may ask for
  // up to 1500.
  if (!(price > 0) || price > piece.price * 1.5) {
    return refuse('We could not sell your piece at this price. Please name another.');
  }
  const madeAt = Date.now();
  // An offer of 1000 and a wish of 1400 meet at 1200. The next limit follows the new price and is
  // then 1800. This runs before the entry below, which records the new price.
  piece.price = Math.round((piece.price + price) / 2);
  // Newest first, with the answer above the seller's price that prompted it, although both bear
  // the same time. The old first offer is read before unshift moves it, so its direct price
  // carries over.
  piece.offers.unshift(
    {
      by: 'Corvane',
      price: piece.price,
      directPrice: piece.offers[0]?.directPrice ?? null,
      madeAt,
    },
    { by: 'You', price, directPrice: null, madeAt },
  );
  return DONE;
}

/**
 * Sets the state, the price and the history together so that they agree. A price change comes
 * through here too and adds its own history entry.
 */
function putOnSale(piece: ConsignedPiece, price: number) {
  piece.state = 'st_on_sale';
  piece.price = price;
  piece.priceHistory.unshift({ price, changedAt: Date.now() });
}

function updatePiece(piece: ConsignedPiece, body: Body) {
  const action = String(body.action_code);
  // The check comes before any change, so the cases below need not look at the state again.
  if (!getAllowedActions(piece).includes(action)) {
    return refuse('This is no longer possible.');
  }
  switch (action) {
    case 'act_nego_accept':
    case 'act_item_recontract':
      // Accepting has two outcomes: on consignment the piece goes on sale at its present price,
      // and any other status, a missing one included, makes it a direct sale.
      if (body.sell_offer_accepted_status === 'consignment_accepted') {
        putOnSale(piece, piece.price);
      } else {
        piece.state = 'st_in_nego_accepted';
        piece.offerType = 'Direct Sell';
      }
      break;
    case 'act_nego_reject':
      piece.state = 'st_in_nego_rejected';
      break;
    case 'act_nego_user_reoffer':
      // Returned directly because a counter-offer can be refused and brings its own answer. The
      // state stays as it is, so the talks can go on.
      return answerCounterOffer(piece, Number(body.consignment_selling_price));
    case 'act_change_price':
      // Catches NaN in the same way as the counter-offer does, but sets no upper limit.
      if (!(Number(body.new_selling_price) > 0)) {
        return refuse('Please enter a price.');
      }
      putOnSale(piece, Number(body.new_selling_price));
      break;
    case 'act_payment_select':
      piece.state = 'st_payment_selected';
      piece.payout = {
        mode: String(body.payment_mode ?? ''),
        details: String(body.payment_information ?? '-'),
        identityNumber: String(body.identification_number ?? ''),
      };
      break;
    case 'act_return_initialization':
      // Any code but self_collect, a missing one included, is handled as a return by courier. The
      // codes are those that SHIPMENT_TYPES offers.
      piece.state =
        body.shipment_type_code === 'self_collect' ? 'st_waiting_for_collection' : 'st_return_new';
      piece.shipment = {
        code: String(body.shipment_type_code ?? 'return'),
        address: [body.address_street1, body.address_street2, body.postal_code]
          .filter(Boolean)
          .join(', '),
        date: String(body.shipment_date ?? ''),
        time: String(body.shipment_time ?? ''),
      };
  }
  return DONE;
}

const SHIPMENT_TYPES = [
  { id: 1, code: 'return', name: 'By courier', remarks: 'Free of charge' },
  { id: 2, code: 'self_collect', name: 'I collect it myself', remarks: COLLECTION_PLACE },
];

/**
 * Credits bring five per cent more than money: a take-back value of 1000 gives 1050 in credits,
 * rounded to a whole number, and 1000 by transfer or cheque. Both money options spread the same
 * object, so their amounts cannot drift apart.
 */
function buildPaymentOptions({ price }: ConsignedPiece, member: Account) {
  const cash = { payment_amount: computeTakeBack(price, member), remarks: '' };
  return [
    {
      id: 15,
      name: 'Corvane credits',
      description: '',
      payment_amount: Math.round(cash.payment_amount * 1.05),
      remarks: 'Five per cent more, to spend with us.',
    },
    {
      id: 3,
      name: 'Bank transfer',
      description: 'Bank:\nAccount holder:\nAccount number:',
      ...cash,
    },
    { id: 4, name: 'Cheque', description: 'Payable to:\nPostal address:', ...cash },
  ];
}

/** Nobody works on Sundays. */
function getSlots(date: unknown): string[] {
  // A date without a time is parsed as midnight UTC, so the weekday is read in UTC as well; local
  // time could fall on the day before. An unreadable date gives NaN, which is not 0, and gets the
  // usual slots.
  return new Date(String(date)).getUTCDay() === 0 ? [] : ['10am - 1pm', '1pm - 4pm', '4pm - 7pm'];
}

/** One address for the consignment back office; `endpoint` names the method. */
export function registerSellRequestRoutes(api: FastifyInstance) {
  const piecesByMember = new Map<string, ConsignedPiece[]>();
  // Makes the list at the first request and keeps it, so later requests find the pieces as they
  // were left instead of a fresh set.
  const getPieces = (memberId: string) => {
    // Only the demonstration member and her copies have sold something before.
    const pieces =
      piecesByMember.get(memberId) ?? (memberId.startsWith('demo') ? createConsignedPieces() : []);
    piecesByMember.set(memberId, pieces);
    return pieces;
  };

  api.post('/account/sell', (request) => {
    const member = requireMember(request);
    const pieces = getPieces(member.id);
    const body = readBody(request);
    // A function rather than a value because several methods send no request_id: the lookup, and
    // its not-found failure, happen just in the cases that call it.
    const findPiece = () => {
      const piece = pieces.find(({ id }) => String(id) === String(body.request_id));
      if (!piece) {
        throw buildNotFound('This request');
      }
      return piece;
    };
    // Takes the method out of a path such as /api/get_all_requests.json. Text of another form
    // gives undefined and ends in the default case, like an unknown name.
    switch (/^\/api\/(\w+)\.json$/.exec(String(body.endpoint))?.[1]) {
      case 'get_all_requests': {
        // Missing or unreadable numbers mean 10 a page and page 1. The total counts all pieces,
        // not just those of the page.
        const size = Number(body.per_page) || 10;
        const start = ((Number(body.page) || 1) - 1) * size;
        const rows = pieces.slice(start, start + size);
        return {
          sell_requests: rows.map((piece) => buildSellRequestRow(piece, getOrigin(request))),
          total_record: pieces.length,
        };
      }
      case 'get_request_details':
        return buildSellRequestDetail(findPiece(), member);
      case 'update_request':
        return updatePiece(findPiece(), body);
      case 'get_preferred_times':
        return { preferred_times: getSlots(body.shipment_date) };
      case 'get_payment_options':
        return { payment_options: buildPaymentOptions(findPiece(), member) };
      case 'get_seller_latest_payment_details': {
        // The first piece in the list that has a payout supplies the details; without one the
        // three fields are empty strings.
        const payout = pieces.find((piece) => piece.payout)?.payout;
        return {
          payment_mode: payout?.mode ?? '',
          payment_information: payout?.details ?? '',
          identification_number: payout?.identityNumber ?? '',
        };
      }
      case 'get_shipment_types':
        return {
          shipment_types: SHIPMENT_TYPES.map(({ name, ...type }) => ({
            ...type,
            labels: { en: { name } },
          })),
        };
      case 'get_take_back_value':
        // A missing or unreadable price counts as 0 instead of passing NaN on.
        return {
          prices: [{ take_back_value: computeTakeBack(Number(body.selling_price) || 0, member) }],
        };
      default:
        throw new ApiFailure(400, 'Validation', 'The back office has no such method.', 'endpoint');
    }
  });

  // Lists for each category the designers who make it and have a level of at least 0.9, by name.
  // The sort works on the new array from map, so DESIGNERS keeps its order.
  api.get('/account/sell/brands', () => ({
    categories: CATEGORIES.map(({ id, name }) => ({
      labels: { en: { name } },
      brands: DESIGNERS.filter(({ makes, level }) => makes.includes(id) && level >= 0.9)
        .map((designer) => designer.name)
        .sort()
        .map((brand_name) => ({ brand_name })),
    })),
  }));
}
