/*
 * Checks the rules for what is chosen, demanded and sent during a checkout, from the way of paying
 * to the delivery slots. The tests share plain fixtures, which some of them copy with changes,
 * such as a total of 0. The label table is shared state, so it is put back to English after each
 * test.
 */
import type { Checkout } from '../../../core/common/types/Checkout';
import { LabelStore, ENGLISH_TABLE } from '../../../localisation/LabelStore';
import japanese from '../../../localisation/tables/ja.json';
import { buildPaymentRoute, isOrderPostedLater } from './buildPaymentRoute';
import { EMPTY_CARD } from './cardEntry';
import { DeliveryInstructions } from './DeliveryInstructions';
import { readWidgetMessage } from './paceWidgetPage';
import { deriveChoice, type PaymentChoice, withoutCardSecrets } from './paymentChoice';
import { splitInfoText } from './splitInfoText';
import { checkPayment, checkPolicies } from './stepChecks';

const stripeMethod = { Code: 'visa', Provider: 'Stripe', Icons: ['visa.png'] };
const stripeGroup = { Type: 'CreditCard', Provider: 'Stripe', PaymentMethods: [stripeMethod] };
const bank = {
  Code: 'x_pd_on_y',
  IsSelected: true,
  Tenures: [{ TenurePlan: 6 }, { TenurePlan: 12, IsSelected: true }],
};
const ippGroup = { Type: 'IPP', PaymentMethods: [bank] };
const card = { Id: 'pm_1', IsSelected: true, ExpiryMonth: '3', ExpiryYear: '2099' };
const checkout: Checkout = { Totals: { Total: 1234.5 }, PaymentGroups: [stripeGroup, ippGroup] };
const newCard: PaymentChoice = { selectedGroup: stripeGroup, selectedMethod: stripeMethod };

afterEach(() => LabelStore.setLabel(ENGLISH_TABLE, 'en'));

it("derives the choice from the server's marks, unless only the device knows it", () => {
  expect(deriveChoice({}, checkout)).toMatchObject({
    selectedIppBank: bank,
    selectedIppTenure: { TenurePlan: 12 },
  });
  // A saved card marked as selected goes before the marked bank. Once expired it leaves no choice
  // at all, and the bank doesn't step in.
  expect(deriveChoice({}, { ...checkout, SavedCards: [card] }).selectedGroup?.Id).toBe('pm_1');
  expect(deriveChoice({}, { ...checkout, SavedCards: [{ ...card, ExpiryYear: '2020' }] })).toEqual(
    {},
  );
  // The server has no mark for `newCard`; with the same checkout given as `prevCheckoutData`, it
  // must outweigh the marked bank.
  expect(deriveChoice({ ...newCard, prevCheckoutData: checkout }, checkout)).toEqual(newCard);
});

it("hands no card's number or code to the next route", () => {
  const creditCardData = { ...EMPTY_CARD, CardNumber: '4111111111111111', CVC: '737' };
  expect(JSON.stringify(withoutCardSecrets({ creditCardData }))).not.toMatch(/4111|737/);
});

it('asks for neither a card nor a choice when nothing is due', () => {
  const covered = { ...checkout, Totals: { Total: 0 } };
  expect([checkout, covered].map((each) => isOrderPostedLater(newCard, each))).toEqual([
    true,
    false,
  ]);
  // With an amount due, the missing choice is the fault reported; with a total of 0 it is passed
  // over and `billing` comes up.
  expect([checkout, covered].map((each) => checkPayment({}, each).faulty)).toEqual([
    'payment',
    'billing',
  ]);
});

it('needs the terms of a lay-by in place of the returns policy', () => {
  const layby = { selectedMethod: { PaymentTypeCode: 'LAYBY' } };
  // Ticking only `layby` is enough. Ticking only `corvane` leaves the lay-by mark, and the third
  // argument adds `USExtraPolicyConfirm`.
  expect(checkPolicies(['layby'], layby, false).faulty).toBeUndefined();
  expect(Object.keys(checkPolicies(['corvane'], layby, true).marks)).toEqual([
    'laybyPolicyConfirm',
    'USExtraPolicyConfirm',
  ]);
});

it('builds the payment route for each kind of page', () => {
  expect(buildPaymentRoute(newCard, checkout, {})).toMatchObject({
    paymentResult: null,
    stripeFormData: { total: '$ 1,234.5', accepted_cards: ['visa.png'], is_saved_cards: false },
  });
  // The form has a `name` of its own, which must not replace the route's.
  const FennickForm = { txn_ref_no: 'R1', name: 'home' };
  const answer = { OrderId: 9, RedirectForPayment: true };
  expect(
    buildPaymentRoute({ selectedIppBank: bank }, checkout, {}, { ...answer, FennickForm }),
  ).toMatchObject({
    name: 'payment',
    txn_ref_no: 'R1',
    selectedBankCode: 'paydollar',
  });
  // This answer has no form, so it goes on whole as `ThreeDSData`.
  expect(
    buildPaymentRoute({ selectedMethod: { Code: 'Grab_Pay' } }, checkout, {}, answer),
  ).toMatchObject({
    ThreeDSData: answer,
    isUseLoadingHandler: false,
  });
});

it('posts delivery slots in English, and only what each boutique in the bag allows', () => {
  // The table must be set before `DeliveryInstructions` is built, because the labels are read at
  // that moment.
  LabelStore.setLabel(japanese, 'ja');
  const instructions = new DeliveryInstructions();
  instructions.setTime(1, instructions.getTimeLabels()[2]);
  [1, 3, 4].forEach((id) => instructions.setInstruction(id, 'Ring twice'));
  // Asking is enough to create a record with the first slot, which is why boutique 2 is posted.
  // Boutique 4 has a record too but isn't in the bag, and 3 allows neither field.
  instructions.getTime(2);
  const all = { AllowDeliveryTimeslot: true, AllowDeliveryInstructions: true };
  const Boutiques = [{ BoutiqueId: 1, ...all }, { BoutiqueId: 2, ...all }, { BoutiqueId: 3 }];
  expect(instructions.getFinalInstructions({ Boutiques })).toEqual([
    { BoutiqueId: 1, RequestedTime: 'Weekdays, 7pm-10pm', Instructions: 'Ring twice' },
    { BoutiqueId: 2, RequestedTime: 'Anytime' },
    { BoutiqueId: 3 },
  ]);
});

// A number with a bracket in running text starts no point by itself, and a full-width bracket
// counts as well.
it.each([
  ['10% off (since 2019) or 12) x', '10% off (since 2019) or 12) x', []],
  ['Note. 1) One 2）Two', 'Note.', ['1) One', '2）Two']],
  ['1) One', '', ['1) One']],
])('splits "%s" at its points', (text, lead, points) => {
  expect(splitInfoText(text)).toEqual({ lead, points });
});

// Naming the expected host in the query isn't enough, and neither is a fitting address when the
// message comes from another page.
it.each([
  ['http://localhost:4000/more', 'null', true],
  ['https://evil.example/?localhost:4000', 'null', false],
  ['http://localhost:4000/more', 'https://evil.example', false],
])("opens %s for the instalment widget's %s", (url, pageAddress, isOpened) => {
  const text = JSON.stringify({ type: 'CHECKOUT_OVERLAY_URL', url });
  expect(readWidgetMessage({ text, pageAddress }).infoAddress).toBe(isOpened ? url : undefined);
});
