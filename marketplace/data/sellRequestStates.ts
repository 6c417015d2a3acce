/**
 * Describes each state of a consigned piece by the text shown for it, its step in the progress bar
 * and the codes of the actions open to the seller. ACTION_TEXTS gives those codes their wording.
 * The order of the keys matters: createConsignedPieces walks them and derives a piece's id and age
 * from the position, so moving a state changes both.
 */
const NEGOTIATION = ['act_nego_accept', 'act_nego_reject', 'act_nego_user_reoffer'];
/**
 * Several states share this one array, directly or spread into a longer list, so it must not be
 * changed in place.
 */
const RETURN = ['act_return_initialization'];

/**
 * A state without actions gets an empty list, so callers can map over it unchecked.
 */
const state = (text: string, progress: string, actions: string[] = []) => ({
  text,
  progress,
  actions,
});

/** The demonstration member has a piece in each, in this order: what waits for her comes first. */
export const SELL_STATES = {
  st_in_nego: state('Offer for you', 'fe_review_offer', NEGOTIATION),
  st_on_sale: state('On sale', 'fe_on_sale', ['act_change_price', ...RETURN]),
  st_sold: state('Sold', 'fe_get_paid', ['act_payment_select']),
  st_paid: state('Paid', 'fe_get_paid'),
  st_in_nego_rejected: state('Offer declined', 'fe_review_offer', RETURN),
  st_item_expired: state('Not sold in time', 'fe_on_sale', [
    'act_change_price',
    'act_item_recontract',
    ...RETURN,
  ]),
  st_pending_price_change: state('New price proposed', 'fe_on_sale', [
    'act_nego_accept',
    'act_nego_reject',
  ]),
  st_authentication_failed: state('Not accepted', 'fe_verification', RETURN),
  st_in_nego_user_offer: state('Counter offer sent', 'fe_review_offer'),
  st_pickup_scheduled: state('Collection booked', 'fe_submit_item'),
  st_pickup_failed: state('Collection missed', 'fe_submit_item'),
  st_authentication_passed: state('Verified', 'fe_verification'),
  st_in_nego_accepted: state('Offer accepted', 'fe_review_offer'),
  st_send_for_production: state('Being photographed', 'fe_review_offer'),
  st_payment_selected: state('Payout chosen', 'fe_get_paid'),
  st_pending_payment_approval: state('Payout being approved', 'fe_get_paid'),
  st_pending_payment: state('Payout on its way', 'fe_get_paid'),
  st_waiting_for_collection: state('Ready for you to collect', 'fe_review_offer'),
  st_collected: state('Collected', 'fe_review_offer'),
  st_return_new: state('Return booked', 'fe_review_offer'),
  st_return_assigned: state('Courier assigned', 'fe_review_offer'),
  st_return_dispatched: state('On its way back', 'fe_review_offer'),
  st_return_failed: state('Return missed', 'fe_review_offer'),
  st_return_success: state('Returned', 'fe_review_offer'),
};

/**
 * Derived from the keys, so a state added above is valid here at once.
 */
export type SellState = keyof typeof SELL_STATES;

/**
 * Keyed by plain string: a code without a text still compiles, and buildSellRequestDetail then
 * shows the code itself.
 */
export const ACTION_TEXTS: Record<string, string> = {
  act_nego_accept: 'Accept',
  act_nego_reject: 'Decline',
  act_nego_user_reoffer: 'Make a counter offer',
  act_return_initialization: 'Return my item',
  act_change_price: 'Change price',
  act_item_recontract: 'Take the credits',
  act_payment_select: 'Choose how to be paid',
};
