import type { LabelsByLanguage, SellRequestDetail } from '../../App/core/common/types/SellRequest';
import { PRODUCTS, type Product } from './products';
import { DAY } from './time';

const COMMISSION = 0.25;

function english<Field extends string>(field: Field, text: string): LabelsByLanguage<Field> {
  return { en: { [field]: text } as { [Name in Field]?: string } };
}

type SellState =
  | 'st_in_nego'
  | 'st_on_sale'
  | 'st_sold'
  | 'st_payment_selected'
  | 'st_paid'
  | 'st_in_nego_rejected'
  | 'st_pickup_scheduled'
  | 'st_returning';

/** A piece that a seller gave us to sell; amounts in Singapore dollars. */
export interface ConsignedPiece {
  id: number;
  product: Product;
  state: SellState;
  price: number;
  directPrice: number;
  createdAt: number;
  priceHistory: { price: number; changedAt: number }[];
  payoutMode: string;
  payoutDetails: string;
  identityNumber: string;
  shipment?: { code: string; address: string; date: string; time: string };
}

const STATES: Record<SellState, { text: string; progress: string; actions: string[] }> = {
  st_pickup_scheduled: { text: 'Collection booked', progress: 'fe_submit_item', actions: [] },
  st_in_nego: {
    text: 'Offer for you',
    progress: 'fe_review_offer',
    actions: ['act_nego_accept', 'act_nego_reject', 'act_nego_user_reoffer'],
  },
  st_in_nego_rejected: {
    text: 'Offer declined',
    progress: 'fe_review_offer',
    actions: ['act_return_initialization'],
  },
  st_on_sale: {
    text: 'On sale',
    progress: 'fe_on_sale',
    actions: ['act_change_price', 'act_return_initialization'],
  },
  st_sold: { text: 'Sold', progress: 'fe_get_paid', actions: ['act_payment_select'] },
  st_payment_selected: { text: 'Payment on its way', progress: 'fe_get_paid', actions: [] },
  st_paid: { text: 'Paid', progress: 'fe_get_paid', actions: [] },
  st_returning: { text: 'On its way back', progress: 'fe_review_offer', actions: [] },
};

const ACTION_TEXTS: Record<string, string> = {
  act_nego_accept: 'Accept',
  act_nego_reject: 'Decline',
  act_nego_user_reoffer: 'Make a counter offer',
  act_return_initialization: 'Return my item',
  act_change_price: 'Change price',
  act_payment_select: 'Choose how to be paid',
};

export function createConsignedPieces(): ConsignedPiece[] {
  const states: SellState[] = [
    'st_in_nego',
    'st_on_sale',
    'st_sold',
    'st_paid',
    'st_in_nego_rejected',
  ];
  const bags = PRODUCTS.filter(({ category, isPreOwned }) => category.id === 10 && isPreOwned);
  return states.map((state, index) => {
    const product = bags[40 + index]!;
    const createdAt = Date.now() - (index + 1) * 9 * DAY;
    return {
      id: 3001 + index,
      product,
      state,
      price: product.price,
      directPrice: Math.round(product.price * 0.6),
      createdAt,
      priceHistory: state === 'st_on_sale' ? [{ price: product.price, changedAt: createdAt }] : [],
      payoutMode: state === 'st_paid' ? 'Bank transfer' : '',
      payoutDetails: state === 'st_paid' ? 'Merlion Bank, 012-345678-9' : '-',
      identityNumber: '',
    };
  });
}

export function computeTakeBack(price: number): number {
  return Math.round(price * (1 - COMMISSION));
}

export function getAllowedActions(piece: ConsignedPiece): string[] {
  return STATES[piece.state].actions;
}

function formatTime(time: number): string {
  return new Date(time).toISOString();
}

function buildState({ state }: ConsignedPiece) {
  return { wf_constant_code_state: state, labels: english('label', STATES[state].text) };
}

function buildGrade({ product: { condition } }: ConsignedPiece) {
  return { code: condition.UrlName, labels: english('title', condition.Name) };
}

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

export function buildSellRequestDetail(piece: ConsignedPiece): SellRequestDetail {
  const { product, shipment } = piece;
  return {
    id: piece.id,
    erp_sku: `CV-${product.id}`,
    sku: `WG-${piece.id}`,
    brand_name: product.designer.name,
    parent_category_name: product.category.name,
    description: product.title,
    created_at: formatTime(piece.createdAt),
    images: ['front', 'side', 'detail'].map((view) => `${product.id}-${view}.webp`),
    progress_bar: { code: STATES[piece.state].progress },
    wf_constant_code_states: buildState(piece),
    wf_constant_code_actions: getAllowedActions(piece).map((code) => ({
      wf_constant_code_action: code,
      labels: english('label', ACTION_TEXTS[code] ?? code),
    })),
    sell_offers: [
      {
        consignment_selling_price: piece.price,
        consignment_message: '',
        direct_selling_price: piece.directPrice,
        direct_sell_message: '',
        take_back_value: computeTakeBack(piece.price),
        initiator: { labels: english('label', 'Corvane') },
        created_at: formatTime(piece.createdAt + DAY),
      },
    ],
    sell_prices: piece.priceHistory.map(({ price, changedAt }) => ({
      selling_price: price,
      take_back_value: computeTakeBack(price),
      created_at: formatTime(changedAt),
    })),
    offer_type: 'Consignment',
    vintage_grade: buildGrade(piece),
    commission_ratio: COMMISSION,
    gst: 0.09,
    take_back_value: computeTakeBack(piece.price),
    selling_price: piece.price,
    payment_mode: piece.payoutMode,
    payment_information: piece.payoutDetails,
    identification_number: piece.identityNumber,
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
