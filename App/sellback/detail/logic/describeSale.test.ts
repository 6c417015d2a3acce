/*
 * Checks what the seller is told at each point of a sell, by running table rows through the
 * describing functions. Each row gives step results, a shipment type and further fields, then the
 * expected subtitle, appointment titles and note. Sells are built with buildSaleDetail, so the
 * flag for an offer by the inspection is worked out from the history as in the app. The expected
 * texts are the English labels, so a change of wording there can fail a row.
 */
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { getAppointmentTitles, getHeading, getNotes, getSubtitle } from './describeSale';
import { buildSaleDetail } from './SaleDetail';

const [BUSY, DONE, FAILED] = ['in_progress', 'success', 'failed'];
/**
 * Listed oldest first, as the server does. The second initiator is the one that buildSaleDetail
 * looks for, so a sell with this history counts as having had an offer from the inspection.
 */
const OFFERED = { History: [{ Initiator: 'Seller' }, { Initiator: 'Dadidiv' }] };
const OPEN_OFFER = { StatusCode: 'st_sell_back_pending_price_change' };
/**
 * Two different amounts make a passed inspection read as an accepted offer; the row with just 800
 * and no original reads as plainly verified.
 */
const LOWERED = { OriginalCreditAmount: 1000, CreditAmount: 800 };

/**
 * The further fields are spread last, so a row can replace the status or the shipment as well as
 * add to them.
 */
const build = (Icons: SellBackSale['Icons'], Type: string, more: SellBackSale = {}) =>
  buildSaleDetail({ Status: 'As it stands', Icons, Shipment: { Type }, ...more });

// prettier-ignore
test.each<[SellBackSale['Icons'], string, SellBackSale, RegExp, string | null, string | null]>([
  [{ Collection: BUSY }, 'drop_off', {}, /following drop off details/, 'Drop Off Address, Drop Off Date', 'deadline'],
  [{ Collection: BUSY }, 'pick_up', {}, /following collection details/, 'Pick Up Address, Pick Up Date', 'We will be collecting'],
  [{ Collection: BUSY }, 'send_shipping_kit', {}, /^$/, 'Send In Address', null],
  [{ Collection: DONE }, 'drop_off', {}, /successfully collected/, 'Drop Off Address, Drop Off Date', 'Item will be verified'],
  [{ Collection: DONE }, 'pick_up', { StatusCode: 'st_cancelled' }, /successfully collected/, 'Pick Up Address, Pick Up Date', null],
  [{ Collection: FAILED }, 'pick_up', {}, /^$/, null, null],
  [{ Verification: BUSY }, 'drop_off', OPEN_OFFER, /like to re-offer/, 'Drop Off Address, Drop Off Date', null],
  [{ Verification: FAILED }, 'return', OFFERED, /return by Courier/, 'Pick Up Address, Pick Up Date', null],
  [{ Verification: FAILED }, 'self_collect', {}, /by Self Collection/, 'Address, Self Collection Date', null],
  [{ Verification: FAILED }, 'drop_off', OFFERED, /rejected our offer/, null, null],
  [{ Verification: FAILED }, 'pick_up', {}, /did not pass/, null, null],
  [{ Verification: DONE }, 'drop_off', LOWERED, /^You have accepted/, null, null],
  [{ Verification: DONE }, 'drop_off', { CreditAmount: 800 }, /^Your item has been/, null, null],
  [{ Verification: FAILED, Return: BUSY }, 'drop_off', {}, /by Self Collection/, 'Address, Self Collection Date', null],
  [{ Verification: FAILED, Return: DONE }, 'return', {}, /successfully returned/, 'Pick Up Address, Pick Up Date', null],
  [{ Verification: DONE, Payment: DONE }, 'pick_up', {}, /deposited credits/, null, 'payout'],
])('%j by %s with %j', (icons, shipment, more, subtitle, titles, note) => {
  const sale = build(icons, shipment, more);
  // A pattern of /^$/ asks for no subtitle at all.
  expect(getSubtitle(sale)).toMatch(subtitle);
  const found = getAppointmentTitles(sale);
  // Address and date are joined, and an absent date is filtered out, so a parcel gives 'Send In
  // Address' alone. The time title isn't compared.
  expect(found && [found.address, found.date].filter(Boolean).join(', ')).toBe(titles);
  const { box, text } = getNotes(sale);
  // The box name goes before the text: 'payout' and 'deadline' are matched as boxes, and the text
  // beside a payout isn't looked at. A null note expects neither box nor text.
  expect(box ?? text ?? null).toEqual(note && expect.stringContaining(note));
});

// The three cases change one condition at a time: an offer with no return arranged, the same offer
// with a return, and a refusal without an offer. Just the first replaces the status; the others
// show it in capitals.
test('a rejected offer reads as cancelled until its return is arranged', () => {
  const refused = { Verification: FAILED };
  expect(getHeading(build(refused, 'drop_off', OFFERED))).toBe('SELL REQUEST CANCELLED');
  expect(getHeading(build(refused, 'return', OFFERED))).toBe('AS IT STANDS');
  expect(getHeading(build(refused, 'drop_off'))).toBe('AS IT STANDS');
});
