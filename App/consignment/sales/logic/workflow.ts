/*
 * Translates one sell request record into everything its view shows. readWorkflow reads the state,
 * the actions, their labels and the offers once, and bundles them as Facts. Each find function
 * looks at these facts and returns its section or undefined, and buildSections puts the results in
 * order. The same facts feed the summary, while the history and the values for changing a price
 * come straight from the record. Nothing is stored between calls and the record is left unaltered,
 * so it can be read again at any time.
 */
import { ShipmentTypeCode } from '../../../core/common/AppConstants';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { SellPrice, SellRequestDetail } from '../../../core/common/types/SellRequest';
import { ApiConfig } from '../../../core/platform/ApiConfig';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { pickLabel } from '../../logic/pickLabel';
import type { Amount, ConsignmentRoutes, PriceChangeParameters } from '../../routes';
import { capitaliseWords, getGradeTitle } from './salesTexts';
import { ActionCode, PROGRESS_STEP_CODES } from './workflowCodes';

/*
 * The back office owns a request's state and lists what may be done with it. Here its record
 * becomes the sections and buttons of the view; no transition is ever decided on the device.
 */

export interface Offer {
  consignmentPrice?: Amount;
  takeBackValue?: Amount;
  /**
   * Missing for an entry that comes from a price change, and for an offer whose direct price is 0.
   */
  directPrice?: Amount;
  initiator: string;
  date: string;
}

export interface OffersSection {
  kind: 'offers';
  introKey?: string;
  /** What the consignment box shows, which isn't always the current offer. */
  consignment?: { selling_price?: Amount; take_back_value?: Amount };
  /**
   * The three flags mirror the listed actions and don't depend on each other, so an offers section
   * may well have no button.
   */
  canAccept: boolean;
  canReject: boolean;
  canCounter: boolean;
}

export interface PriceChangeSection {
  kind: 'priceChange';
  /**
   * Empty when neither the action nor its usual position has a label.
   */
  changeLabel: string;
  /** An item on sale may also be taken back. */
  returnLabel?: string;
  /** The earlier direct-sell offer may still be taken. */
  recontractLabel?: string;
}

export interface LogisticsSection {
  kind: 'logistics';
  descriptionKey?: string;
  /**
   * Left out after a failed pick-up or return, when the description stands alone.
   */
  appointment?: { isCourier: boolean; address: string; date: string; time: string };
}

export type DetailsSection =
  | { kind: 'verification' }
  | LogisticsSection
  | PriceChangeSection
  | { kind: 'payoutPrompt'; label: string }
  | { kind: 'payoutInformation'; text: string }
  | { kind: 'return'; textKey: string; label: string }
  | { kind: 'acceptedOffer'; offerType: string }
  | OffersSection;

export interface RequestSummary {
  images: string[];
  grade: string;
  brand: string;
  category: string;
  submitted: string;
  status: string;
  contactNumber: string;
  /** Set while the item can be found in the catalogue. */
  listing?: { sku: string; price?: SellPrice };
}

export interface Workflow {
  /** -1: no step is reached. */
  step: number;
  currencyCode: string;
  summary: RequestSummary;
  isSummaryOpen: boolean;
  /** Phones show them all, tablets the first. */
  sections: DetailsSection[];
  /**
   * The first entry of the offers, or the first price change when the record has no offers.
   */
  currentOffer?: Offer;
  /**
   * Empty for a failed pick-up with a shipment, although currentOffer is still set.
   */
  history: Offer[];
  priceChange: Omit<PriceChangeParameters, 'salesRequestId'>;
}

/** What the rules for the sections look at. */
interface Facts {
  detail: SellRequestDetail;
  state: string;
  currentOffer?: Offer;
  /** The codes of the allowed actions, in the back office's order. */
  actions: string[];
  /**
   * The position is a fallback for the label only: it counts from 0 in the list of actions and
   * never decides whether a button appears.
   */
  getButtonLabel: (action: string, position: number) => string;
}

/**
 * In these states the payout is described as selected. 'st_paid' is left out because it has other
 * wording and is tested by itself.
 */
const PAYOUT_CHOSEN_STATES = [
  'st_payment_selected',
  'st_pending_payment_approval',
  'st_pending_payment',
];
/**
 * A return gets its own section only here. On sale it is a button of the price change, and during
 * a negotiation the action alone shows nothing.
 */
const RETURNABLE_STATES = ['st_in_nego_rejected', 'st_authentication_failed', 'st_item_expired'];
const ACCEPTED_STATES = ['st_in_nego_accepted', 'st_send_for_production'];
const FAILED_SHIPMENT_STATES = ['st_pickup_failed', 'st_return_failed'];

/**
 * A state that isn't listed still has a logistics section if there is a shipment, only without a
 * description. That is the case for 'st_pending_payment'.
 */
const LOGISTICS_TEXTS = new Map([
  ['st_waiting_for_collection', 'SalesDetailScreen-SelfCollectInProgressDesc'],
  ['st_collected', 'SalesDetailScreen-SelfCollectCompletedDesc'],
  ['st_pickup_failed', 'SalesDetailScreen-PickUpFailedDesc'],
  ['st_return_new', 'SalesDetailScreen-PickUpInProgressDesc'],
  ['st_return_assigned', 'SalesDetailScreen-PickUpInProgressDesc'],
  ['st_return_dispatched', 'SalesDetailScreen-PickUpInProgressDesc'],
  ['st_return_failed', 'SalesDetailScreen-ReturnFailedDesc'],
  ['st_return_success', 'SalesDetailScreen-PickUpCompletedDesc'],
]);

const readDate = (date: unknown) => formatDateString(getText(date));

/** A counter offer carries a direct price of 0, which is no more an offer than null is. */
const readPrice = (price: Amount | null | undefined) =>
  price && getText(price) ? price : undefined;

/**
 * Offers come before price changes whatever their dates, and each list keeps the back office's
 * order. The first entry becomes the current offer, so sorting or swapping the lists would change
 * which prices the seller is asked about.
 */
function readOffers(detail: SellRequestDetail, language?: string): Offer[] {
  const offers = getEntries(detail.sell_offers).map((offer) => ({
    consignmentPrice: readPrice(offer.consignment_selling_price),
    takeBackValue: offer.take_back_value,
    directPrice: readPrice(offer.direct_selling_price),
    initiator: pickLabel(offer.initiator?.labels, 'label', language),
    date: readDate(offer.created_at),
  }));
  // The entries are new objects in a new list, which keeps sell_prices as it came for the price
  // change parameters.
  const priceChanges = getEntries(detail.sell_prices).map((price) => ({
    consignmentPrice: readPrice(price.selling_price),
    takeBackValue: price.take_back_value,
    initiator: 'System',
    date: readDate(price.created_at),
  }));
  return [...offers, ...priceChanges];
}

function findLogistics({ detail, state }: Facts): LogisticsSection | undefined {
  // Only the first shipment counts. Its address and date are used, but the time is taken from the
  // request itself.
  const [shipment] = getEntries(detail.shipment_history);
  // Once the seller is paid, the shipment no longer matters and the payout information stands
  // alone.
  if (!shipment || state === 'st_paid') {
    return undefined;
  }
  const appointment = {
    isCourier: shipment.type?.code === ShipmentTypeCode.return,
    address: getText(shipment.address),
    date: readDate(shipment.date),
    time: getText(detail.shipment_time),
  };
  return {
    kind: 'logistics',
    descriptionKey: LOGISTICS_TEXTS.get(state),
    appointment: FAILED_SHIPMENT_STATES.includes(state) ? undefined : appointment,
  };
}

function findPriceChange({
  state,
  actions,
  currentOffer,
  getButtonLabel,
}: Facts): PriceChangeSection | undefined {
  if (!actions.includes(ActionCode.changePrice)) {
    return undefined;
  }
  // An item that has expired may be returned too, but findReturn gives it a section of its own;
  // without the test of the state it would have two buttons.
  const canReturn = state === 'st_on_sale' && actions.includes(ActionCode.startReturn);
  // Counts only as the second action in the list, and only with a direct price to go back to. A
  // direct price of 0 was already read as undefined, so it brings no button.
  const canRecontract = actions[1] === ActionCode.recontract && currentOffer?.directPrice;
  return {
    kind: 'priceChange',
    changeLabel: getButtonLabel(ActionCode.changePrice, 0),
    returnLabel: canReturn ? getButtonLabel(ActionCode.startReturn, 1) : undefined,
    recontractLabel: canRecontract ? getButtonLabel(ActionCode.recontract, 1) : undefined,
  };
}

/**
 * Joins the opening, the payout mode, the identity number and the payment details into one text.
 * No space is put between opening and mode, so the label has to end with its own. For a paid
 * request with the number 12 and the details "Account 5", the text ends in "12.", a line break and
 * "Account 5"; before payment the full stop after 12 is missing.
 */
function describePayout(detail: SellRequestDetail, isPaid: boolean): string {
  const opening = LabelStore.getLabelWithKey(
    isPaid
      ? 'SalesDetailScreen-PaymentCompletedDescription'
      : 'SalesDetailScreen-PaymentSelectedDescription',
  );
  const identity = `${LabelStore.getLabelWithKey('SalesDetailScreen-IdentificationNumber')}: ${getText(detail.identification_number) || '-'}`;
  const information = getText(detail.payment_information);
  // A dash is what checkPayout sends for a credit payout, so it stands for no details and isn't
  // shown.
  const ending = information && information !== '-' ? `${isPaid ? '.' : ''}\n${information}` : '';
  return `${opening}${getText(detail.payment_mode)}.\n\n${identity}${ending}`;
}

function findPayment({
  detail,
  state,
  actions,
  getButtonLabel,
}: Facts): DetailsSection | undefined {
  // Tested before the actions, because selecting a payment may still be listed after a choice was
  // made. The prompt would otherwise come back in place of the chosen payout.
  if (state === 'st_paid' || PAYOUT_CHOSEN_STATES.includes(state)) {
    return { kind: 'payoutInformation', text: describePayout(detail, state === 'st_paid') };
  }
  return actions.includes(ActionCode.selectPayment)
    ? { kind: 'payoutPrompt', label: getButtonLabel(ActionCode.selectPayment, 0) }
    : undefined;
}

function findReturn({ state, actions, getButtonLabel }: Facts): DetailsSection | undefined {
  // Both are needed: the action must be allowed and the state must be one that shows the return by
  // itself.
  if (!actions.includes(ActionCode.startReturn) || !RETURNABLE_STATES.includes(state)) {
    return undefined;
  }
  return {
    kind: 'return',
    textKey:
      state === 'st_authentication_failed'
        ? 'SalesDetailScreen-ReturnFailedInspectionText'
        : 'SalesDetailScreen-ReturnRejectOfferText',
    label: getButtonLabel(ActionCode.startReturn, 0),
  };
}

function findOffers({ detail, state, actions, currentOffer }: Facts): DetailsSection | undefined {
  // Without an offer there is nothing to accept or refuse, even if such actions are listed.
  if (!currentOffer) {
    return undefined;
  }
  // An accepted offer is shown by its type alone, and the listed actions add no buttons to it.
  if (ACCEPTED_STATES.includes(state)) {
    return { kind: 'acceptedOffer', offerType: getText(detail.offer_type) };
  }
  const { consignmentPrice, takeBackValue } = currentOffer;
  const isPriceChange = state === 'st_pending_price_change';
  const introKey =
    state === 'st_in_nego_user_offer'
      ? 'SalesDetailScreen-SalesOfferDescUserNego'
      : 'SalesDetailScreen-SalesOfferDescAtelierNego';
  // A proposed price stands on the request itself, while the current offer still holds the earlier
  // one. With 800 on the request and 1000 in the offer, the box shows 800.
  const prices = isPriceChange
    ? { selling_price: detail.selling_price, take_back_value: detail.take_back_value }
    : { selling_price: consignmentPrice, take_back_value: takeBackValue };
  // Whether there is a consignment box depends on the current offer's price even during a price
  // change: an offer with only a direct price has none.
  return {
    kind: 'offers',
    introKey: isPriceChange ? undefined : introKey,
    consignment: consignmentPrice ? prices : undefined,
    canAccept: actions.includes(ActionCode.accept),
    canReject: actions.includes(ActionCode.reject),
    canCounter: actions.includes(ActionCode.counterOffer),
  };
}

/**
 * The order here is the order on the screen, and its first section is the only one that tablets
 * show. An expired item with all its actions gives the price change and then the return, and its
 * offers are no longer a section.
 */
function buildSections(facts: Facts): DetailsSection[] {
  const verification: DetailsSection[] =
    facts.state === 'st_authentication_passed' ? [{ kind: 'verification' }] : [];
  // The finders that don't apply return undefined, and getEntries drops those, so the length tells
  // whether any of them found something.
  const later = getEntries([
    findLogistics(facts),
    findPriceChange(facts),
    findPayment(facts),
    findReturn(facts),
  ]);
  // Whatever comes after the negotiation takes the place of its offers.
  return [...verification, ...(later.length > 0 ? later : getEntries([findOffers(facts)]))];
}

function buildSummary({ detail, state, actions }: Facts, language?: string): RequestSummary {
  // Only a consignment item on sale has a listing; the type has to match exactly, capital letter
  // included.
  const isListed = state === 'st_on_sale' && detail.offer_type === 'Consignment';
  // The first price change goes with the listing only while the price may be changed, and is
  // undefined if there has been none.
  const price = actions.includes(ActionCode.changePrice)
    ? getEntries(detail.sell_prices)[0]
    : undefined;
  // The three parts of the contact number are joined without a separator, and a missing part
  // leaves no gap: "65", nothing and "1234" give "651234".
  return {
    images: getEntries(detail.images).map((name) => ApiConfig.wgImageUrl + getText(name)),
    grade: getGradeTitle(detail.vintage_grade, language),
    brand: getText(detail.brand_name),
    category: capitaliseWords(getText(detail.parent_category_name)),
    submitted: readDate(detail.created_at),
    status: pickLabel(detail.wf_constant_code_states?.labels, 'label', language),
    contactNumber: [detail.contact_country_code, detail.contact_area_code, detail.contact_number]
      .map(getText)
      .join(''),
    listing: isListed ? { sku: getText(detail.erp_sku), price } : undefined,
  };
}

export function readWorkflow(detail: SellRequestDetail, language?: string): Workflow {
  const state = getText(detail.wf_constant_code_states?.wf_constant_code_state);
  const listed = getEntries(detail.wf_constant_code_actions);
  // Codes and labels are two lists with the same indices, since getButtonLabel finds a code in one
  // and reads its label from the other. Filtering or sorting just one of them would give buttons
  // the wrong words.
  const actions = listed.map((action) => getText(action.wf_constant_code_action));
  const labels = listed.map((action) => pickLabel(action.labels, 'label', language).toUpperCase());
  // Read before the facts, whose current offer is the first entry of this list.
  const offers = readOffers(detail, language);
  const facts: Facts = {
    detail,
    state,
    actions,
    currentOffer: offers[0],
    // An action without a label borrows the one at its button's usual place in the list.
    getButtonLabel: (action, position) => labels[actions.indexOf(action)] || labels[position] || '',
  };
  const sections = buildSections(facts);
  const progress = detail.progress_bar?.code;
  // The verification section belongs to another state, so after a failed pick-up the logistics
  // come first whenever there is a shipment. Without one, the history stays visible.
  const neverArrived = state === 'st_pickup_failed' && sections[0]?.kind === 'logistics';
  // A record without a progress code begins at step 0, whereas a code that isn't among the known
  // steps gives -1 through indexOf. The state has no influence on the step.
  return {
    step: progress ? PROGRESS_STEP_CODES.indexOf(progress) : 0,
    currencyCode: getText(detail.currency_code),
    summary: buildSummary(facts, language),
    isSummaryOpen: sections.length === 0,
    sections,
    currentOffer: facts.currentOffer,
    history: neverArrived ? [] : offers,
    priceChange: {
      salesSellPrice: getEntries(detail.sell_prices),
      salesRationChangePrice: detail.commission_ratio,
      gst: detail.gst,
    },
  };
}

/** What a seller sees who names another price. */
export function getOfferToCounter(
  salesRequestId: Identifier,
  { currencyCode, currentOffer }: Workflow,
): ConsignmentRoutes['salesOffer'] {
  // Without a current offer the three amounts are undefined, but the request and its currency are
  // still passed on.
  return {
    salesRequestId,
    currencyCode,
    consignmentSellingPrice: currentOffer?.consignmentPrice,
    directSellPrice: currentOffer?.directPrice,
    takeBackValue: currentOffer?.takeBackValue,
  };
}
