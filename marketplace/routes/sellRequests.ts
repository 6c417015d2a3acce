import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { CATEGORIES } from '../data/categories';
import { DESIGNERS } from '../data/designers';
import {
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

const DONE = { return_code: 1, error_msg: '' };

/** The back office refuses with a success status and a text to show. */
function refuse(message: string) {
  return { return_code: 0, error_msg: message };
}

function updatePiece(piece: ConsignedPiece, body: Body) {
  const action = String(body.action_code);
  if (!getAllowedActions(piece).includes(action)) {
    return refuse('This is no longer possible.');
  }
  switch (action) {
    case 'act_nego_accept':
      piece.state =
        body.sell_offer_accepted_status === 'direct_sell_accepted' ? 'st_sold' : 'st_on_sale';
      break;
    case 'act_nego_reject':
      piece.state = 'st_in_nego_rejected';
      break;
    case 'act_nego_user_reoffer':
    case 'act_change_price': {
      const price = Number(body.new_selling_price || body.consignment_selling_price);
      if (!(price > 0)) {
        return refuse('Please enter a price.');
      }
      piece.price = price;
      piece.priceHistory.unshift({ price, changedAt: Date.now() });
      break;
    }
    case 'act_payment_select':
      piece.state = 'st_payment_selected';
      piece.payoutMode = String(body.payment_mode ?? '');
      piece.payoutDetails = String(body.payment_information ?? '-');
      piece.identityNumber = String(body.identification_number ?? '');
      break;
    case 'act_return_initialization':
      piece.state = 'st_returning';
      piece.shipment = {
        code: String(body.shipment_type_code ?? 'return'),
        address: [body.address_street1, body.postal_code].filter(Boolean).join(', '),
        date: String(body.shipment_date ?? ''),
        time: String(body.shipment_time ?? ''),
      };
  }
  return DONE;
}

const SHIPMENT_TYPES = [
  { id: 1, code: 'return', name: 'By courier', remarks: 'Free of charge' },
  { id: 2, code: 'self_collect', name: 'I collect it myself', remarks: '12 Larkhill Arcade' },
];

const PAYMENT_OPTIONS = [
  { id: 15, name: 'Corvane credits' },
  { id: 3, name: 'Bank transfer' },
  { id: 4, name: 'Cheque' },
];

/** One address for the consignment back office; `endpoint` names the method. */
export function registerSellRequestRoutes(api: FastifyInstance) {
  const piecesByMember = new Map<string, ConsignedPiece[]>();
  const getPieces = (memberId: string) => {
    // Only the demonstration member has sold something before.
    const pieces =
      piecesByMember.get(memberId) ?? (memberId === 'demo' ? createConsignedPieces() : []);
    piecesByMember.set(memberId, pieces);
    return pieces;
  };

  api.post('/account/sell', (request) => {
    const pieces = getPieces(requireMember(request).id);
    const body = readBody(request);
    const findPiece = () => {
      const piece = pieces.find(({ id }) => String(id) === String(body.request_id));
      if (!piece) {
        throw buildNotFound('This request');
      }
      return piece;
    };
    switch (/^\/api\/(\w+)\.json$/.exec(String(body.endpoint))?.[1]) {
      case 'get_all_requests': {
        const size = Number(body.per_page) || 10;
        const start = ((Number(body.page) || 1) - 1) * size;
        const rows = pieces.slice(start, start + size);
        return {
          sell_requests: rows.map((piece) => buildSellRequestRow(piece, getOrigin(request))),
          total_record: pieces.length,
        };
      }
      case 'get_request_details':
        return buildSellRequestDetail(findPiece());
      case 'update_request':
        return updatePiece(findPiece(), body);
      case 'get_preferred_times':
        return { preferred_times: ['10am - 1pm', '1pm - 4pm', '4pm - 7pm'] };
      case 'get_payment_options':
        return { payment_options: PAYMENT_OPTIONS };
      case 'get_seller_latest_payment_details':
        return { payment_mode: '', payment_information: '', identification_number: '' };
      case 'get_shipment_types':
        return {
          shipment_types: SHIPMENT_TYPES.map(({ name, ...type }) => ({
            ...type,
            labels: { en: { name } },
          })),
        };
      case 'get_take_back_value':
        return { prices: [{ take_back_value: computeTakeBack(Number(body.selling_price) || 0) }] };
      default:
        throw new ApiFailure(400, 'Validation', 'The back office has no such method.', 'endpoint');
    }
  });

  api.get('/account/sell/brands', () => ({
    categories: CATEGORIES.map(({ id, name }) => ({
      labels: { en: { name } },
      brands: DESIGNERS.filter(({ makes, level }) => makes.includes(id) && level >= 0.9).map(
        (designer) => ({ brand_name: designer.name }),
      ),
    })),
  }));
}
