/**
 * Maps the status code stored on a sale to the text and step results that the app displays, and
 * tells which codes mean that the sale was called off. Collection and Verification appear in every
 * entry. The third step is Payment while the sale may still succeed and Return once the piece is
 * refused, and called-off sales have no third step.
 */
const [DONE, BUSY, FAILED] = ['success', 'in_progress', 'failed'];

/** Every point that a sale can reach, with the results of its steps. */
// prettier-ignore
export const SALE_STATUSES = {
  st_submitted: { text: 'Waiting for your piece', icons: { Collection: BUSY, Verification: '', Payment: '' } },
  st_collected: { text: 'Collected', icons: { Collection: DONE, Verification: '', Payment: '' } },
  st_verifying: { text: 'Being inspected', icons: { Collection: DONE, Verification: BUSY, Payment: '' } },
  st_sell_back_pending_price_change: { text: 'New offer', icons: { Collection: DONE, Verification: BUSY, Payment: '' } },
  st_verified: { text: 'Verified', icons: { Collection: DONE, Verification: DONE, Payment: '' } },
  st_paid: { text: 'Credits paid', icons: { Collection: DONE, Verification: DONE, Payment: DONE } },
  st_offer_rejected: { text: 'Offer declined', icons: { Collection: DONE, Verification: FAILED, Return: '' } },
  st_verification_failed: { text: 'Not accepted', icons: { Collection: DONE, Verification: FAILED, Return: '' } },
  st_returning: { text: 'On its way back', icons: { Collection: DONE, Verification: FAILED, Return: BUSY } },
  st_returned: { text: 'Returned', icons: { Collection: DONE, Verification: FAILED, Return: DONE } },
  st_cancelled: { text: 'Not collected', icons: { Collection: FAILED, Verification: '' } },
  st_seller_cancelled: { text: 'Cancelled', icons: { Collection: FAILED, Verification: '' } },
};

/**
 * Taken from the table's keys, so a new entry extends the type by itself. Looking up a code of
 * this type therefore needs no fallback, and buildSale has none.
 */
export type SaleStatusCode = keyof typeof SALE_STATUSES;

/** The piece never left its owner, who may sell it again. */
export const isCalledOff = (code: SaleStatusCode) =>
  code === 'st_cancelled' || code === 'st_seller_cancelled';
