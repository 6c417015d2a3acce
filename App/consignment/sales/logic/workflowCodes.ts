/**
 * Holds the codes that a seller's actions on a sell request carry to the back office, and the
 * codes of the progress steps. DECISIONS builds on ActionCode: both ways of accepting send the
 * same action code and differ only in the status beside it.
 */
export const ActionCode = {
  accept: 'act_nego_accept',
  reject: 'act_nego_reject',
  counterOffer: 'act_nego_user_reoffer',
  changePrice: 'act_change_price',
  recontract: 'act_item_recontract',
  selectPayment: 'act_payment_select',
  startReturn: 'act_return_initialization',
} as const;

/** In the order of the step indicator. */
export const PROGRESS_STEP_CODES = [
  'fe_submit_item',
  'fe_verification',
  'fe_review_offer',
  'fe_on_sale',
  'fe_get_paid',
];

/** What each of the seller's decisions on an offer sends. */
export const DECISIONS = {
  accept_consignment: {
    action_code: ActionCode.accept,
    sell_offer_accepted_status: 'consignment_accepted',
  },
  accept_direct_offer: {
    action_code: ActionCode.accept,
    sell_offer_accepted_status: 'direct_sell_accepted',
  },
  act_item_recontract: { action_code: ActionCode.recontract },
  reject: { action_code: ActionCode.reject },
} as const;

/**
 * Follows the keys of DECISIONS, so an entry added there can be passed to sendDecision at once.
 */
export type Decision = keyof typeof DECISIONS;
