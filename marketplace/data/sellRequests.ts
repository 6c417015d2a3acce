/*
 * Makes the demonstration pieces and turns them into the rows and details that the sell screens
 * read. createConsignedPieces derives offers, price history, payout and shipment from the state
 * alone, so that they fit each other. The two builders then read a piece without changing it, and
 * take texts, progress and actions from SELL_STATES by its state. Amounts stay numbers in
 * Singapore dollars, and times stay milliseconds until formatTime writes them.
 */
import type { LabelsByLanguage, SellRequestDetail } from '../../App/core/common/types/SellRequest';
import type { Account } from '../state';
import { getCommissionPercent } from './loyalty';
import { PRODUCTS, type Product } from './products';
import { ACTION_TEXTS, SELL_STATES, type SellState } from './sellRequestStates';
import { DAY } from './time';

/**
 * Wraps a text under the language and the field name: english('label', 'Sold') gives { en: {
 * label: 'Sold' } }.
 */
function english<Field extends string>(field: Field, text: string): LabelsByLanguage<Field> {
  // The cast is needed because TypeScript widens a computed key to any string and loses the name
  // of the field.
  return { en: { [field]: text } as { [Name in Field]?: string } };
}

interface PieceOffer {
  by: 'Corvane' | 'You';
  price: number;
  /**
   * Null in the member's own counter offer, which names a consignment price only.
   */
  directPrice: number | null;
  madeAt: number;
}

/** A piece that a seller gave us to sell; amounts in Singapore dollars. */
export interface ConsignedPiece {
  id: number;
  product: Product;
  /**
   * Decides the text, the progress and the allowed actions, which are looked up when needed and
   * not stored here.
   */
  state: SellState;
  price: number;
  offerType: 'Consignment' | 'Direct Sell';
  createdAt: number;
  /** Both lists have the newest first. */
  offers: PieceOffer[];
  priceHistory: { price: number; changedAt: number }[];
  /**
   * Absent until a payout has been chosen; the detail then shows empty texts and a dash.
   */
  payout?: { mode: string; details: string; identityNumber: string };
  shipment?: { code: string; address: string; date: string; time: string };
}

export const COLLECTION_PLACE =
  'Corvane Client Care, 12 Larkhill Arcade, Level 4, Singapore 104111';

const EARLIER_PAYOUT = {
  mode: 'Bank transfer',
  details: 'Merlion Bank, 012-345678-9',
  identityNumber: 'S0000001I',
};

/**
 * Tells the kind of appointment from the name of the state, so a renamed state can change its
 * shipment without an error from the compiler.
 */
function buildShipment(state: SellState, time: number): ConsignedPiece['shipment'] {
  // The first ten characters of the formatted time are the date, such as 2024-03-05.
  const appointment = { date: formatTime(time).slice(0, 10), time: '1pm - 4pm' };
  // Matches both st_waiting_for_collection and st_collected. States with "pickup" in their name
  // don't match.
  if (state.includes('collect')) {
    return { ...appointment, code: 'self_collect', address: COLLECTION_PLACE };
  }
  return state.startsWith('st_return') || state === 'st_pickup_failed'
    ? { ...appointment, code: 'return', address: '18 Nassim Crescent, #07-02, 258421' }
    : undefined;
}

/**
 * Makes one piece for each state, with ids from 3001 in the order of SELL_STATES. Each call builds
 * new pieces and lists, but the products and EARLIER_PAYOUT are shared between them.
 */
export function createConsignedPieces(): ConsignedPiece[] {
  const bags = PRODUCTS.filter(({ category, isPreOwned }) => category.id === 10 && isPreOwned);
  return (Object.keys(SELL_STATES) as SellState[]).map((state, index) => {
    // Starts at the forty-first bag and wraps around at the end of the list: with 50 bags, index
    // 12 takes bag 2. There must be at least one bag.
    const product = bags[(40 + index) % bags.length]!;
    const { price } = product;
    const { progress } = SELL_STATES[state];
    // Each piece is nine days older than the one before: index 0 was made 9 days ago, index 2 was
    // made 27 days ago.
    const createdAt = Date.now() - (index + 1) * 9 * DAY;
    // The direct price is 60 per cent of the price, rounded: 1,255 gives 753.
    const offers: PieceOffer[] = [
      { by: 'Corvane', price, directPrice: Math.round(price * 0.6), madeAt: createdAt + DAY },
    ];
    // The counter offer came a day after ours, so it goes to the front to keep the newest first.
    if (state === 'st_in_nego_user_offer') {
      offers.unshift({
        by: 'You',
        price: price + 200,
        directPrice: null,
        madeAt: createdAt + 2 * DAY,
      });
    }
    // These two steps imply that a price was set, so such a piece gets both offers and a price
    // history.
    const wasListed = progress === 'fe_on_sale' || progress === 'fe_get_paid';
    return {
      id: 3001 + index,
      product,
      state,
      price,
      offerType: 'Consignment',
      createdAt,
      offers: wasListed || progress === 'fe_review_offer' ? offers : [],
      priceHistory: wasListed ? [{ price, changedAt: createdAt + 4 * DAY }] : [],
      payout: progress === 'fe_get_paid' && state !== 'st_sold' ? EARLIER_PAYOUT : undefined,
      shipment: buildShipment(state, createdAt + 6 * DAY),
    };
  });
}

/**
 * What is left for the seller after commission, in whole dollars. At 15 per cent, 999 gives 999 *
 * 85 / 100 = 849.15, so 849.
 */
export function computeTakeBack(price: number, member: Account): number {
  return Math.round((price * (100 - getCommissionPercent(price, member))) / 100);
}

/**
 * Returns the array from SELL_STATES itself, so callers must only read it.
 */
export function getAllowedActions(piece: ConsignedPiece): string[] {
  return SELL_STATES[piece.state].actions;
}

/**
 * Writes UTC as "2024-03-05 09:30:00", without milliseconds or zone. An invalid time makes
 * toISOString throw.
 */
function formatTime(time: number): string {
  return new Date(time).toISOString().slice(0, 19).replace('T', ' ');
}

function buildState({ state }: ConsignedPiece) {
  return { wf_constant_code_state: state, labels: english('label', SELL_STATES[state].text) };
}

function buildGrade({ product: { condition } }: ConsignedPiece) {
  return { code: condition.UrlName, labels: english('title', condition.Name) };
}

/**
 * The short form for the list. The picture's address loses its "http:" or "https:", so it starts
 * with two slashes and takes the scheme of the page around it.
 */
export function buildSellRequestRow(piece: ConsignedPiece, origin: string) {
  const { product } = piece;
  return {
    id: piece.id,
    created_at: formatTime(piece.createdAt),
    wf_constant_code_states: buildState(piece),
    brand_name: product.designer.name,
    thumbnail_image: `${origin}/images/products/${product.id}/front.webp`.replace(/^https?:/, ''),
    parent_category: {
      name: product.category.name,
      labels: english('name', product.category.name),
    },
    vintage_grade: buildGrade(piece),
  };
}

/**
 * The long form for one piece. Commission depends on the price as well as the member, so the
 * take-back value is worked out anew for each offer and each past price. The ratio is a fraction
 * here: 15 per cent becomes 0.15.
 */
export function buildSellRequestDetail(piece: ConsignedPiece, member: Account): SellRequestDetail {
  const { product, shipment, payout } = piece;
  return {
    id: piece.id,
    erp_sku: `CV-${product.id}`,
    sku: `WG-${piece.id}`,
    brand_name: product.designer.name,
    parent_category_name: product.category.name,
    description: product.title,
    created_at: formatTime(piece.createdAt),
    images: ['front', 'side', 'detail'].map((view) => `${product.id}-${view}.webp`),
    progress_bar: { code: SELL_STATES[piece.state].progress },
    wf_constant_code_states: buildState(piece),
    wf_constant_code_actions: getAllowedActions(piece).map((code) => ({
      wf_constant_code_action: code,
      labels: english('label', ACTION_TEXTS[code] ?? code),
    })),
    sell_offers: piece.offers.map(({ by, price, directPrice, madeAt }) => ({
      consignment_selling_price: price,
      direct_selling_price: directPrice,
      take_back_value: computeTakeBack(price, member),
      initiator: { labels: english('label', by) },
      created_at: formatTime(madeAt),
    })),
    sell_prices: piece.priceHistory.map(({ price, changedAt }) => ({
      selling_price: price,
      take_back_value: computeTakeBack(price, member),
      created_at: formatTime(changedAt),
    })),
    offer_type: piece.offerType,
    vintage_grade: buildGrade(piece),
    commission_ratio: getCommissionPercent(piece.price, member) / 100,
    gst: 0.09,
    take_back_value: computeTakeBack(piece.price, member),
    selling_price: piece.price,
    payment_mode: payout?.mode ?? '',
    payment_information: payout?.details ?? '-',
    identification_number: payout?.identityNumber ?? '',
    contact_country_code: '+65',
    contact_area_code: '',
    contact_number: '81234567',
    currency_code: 'SGD',
    shipment_history: shipment
      ? [{ type: { code: shipment.code }, address: shipment.address, date: shipment.date }]
      : [],
    shipment_time: shipment?.time ?? null,
  };
}
