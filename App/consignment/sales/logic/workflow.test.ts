/*
 * Checks how readWorkflow turns a state, its allowed actions and the rest of the record into
 * sections, button labels, offers and a progress step. The records come from buildDetail, whose
 * third argument sets further fields of the record. The sections are compared in order, because
 * that order is part of the result.
 */
import type { SellRequestDetail } from '../../../core/common/types/SellRequest';
import { buildDetail } from '../../seller.testing';
import { readWorkflow } from './workflow';
import { ActionCode } from './workflowCodes';

/**
 * One shipment of the courier type is enough to bring up the logistics section in the states that
 * allow it.
 */
const SHIPPED = { shipment_history: [{ type: { code: 'return' }, address: 'Home' }] };
const { changePrice, recontract, startReturn, selectPayment, accept } = ActionCode;

// Each row gives a state, its actions, changes to the record and the expected kinds. The two
// payment rows differ in one point: with the same shipment, 'st_pending_payment' shows logistics
// and 'st_paid' doesn't. The last row removes the offers, leaving no section at all.
test.each<[string, string[], SellRequestDetail, string[]]>([
  ['st_in_nego', [accept], {}, ['offers']],
  ['st_in_nego', [startReturn], {}, ['offers']],
  ['st_send_for_production', [], {}, ['acceptedOffer']],
  ['st_authentication_passed', [], {}, ['verification', 'offers']],
  ['st_authentication_failed', [startReturn], {}, ['return']],
  ['st_on_sale', [changePrice, startReturn], {}, ['priceChange']],
  ['st_item_expired', [changePrice, recontract, startReturn], {}, ['priceChange', 'return']],
  ['st_sold', [selectPayment], {}, ['payoutPrompt']],
  ['st_pending_payment', [selectPayment], SHIPPED, ['logistics', 'payoutInformation']],
  ['st_paid', [], SHIPPED, ['payoutInformation']],
  ['st_new', [], { sell_offers: [] }, []],
])('%s with %j has its sections', (state, actions, changes, kinds) => {
  const { sections, isSummaryOpen } = readWorkflow(buildDetail(state, actions, changes));
  expect(sections.map(({ kind }) => kind)).toEqual(kinds);
  // The summary opens by itself only when there is nothing else to show.
  expect(isSummaryOpen).toBe(kinds.length === 0);
});

test('a button says what it does, wherever its action is listed', () => {
  const expired = readWorkflow(
    buildDetail('st_item_expired', [changePrice, recontract, startReturn]),
  );
  // The item has expired, so the return is a section of its own and not a second button beside the
  // price change.
  expect(expired.sections).toMatchObject([
    {
      changeLabel: 'ACT_CHANGE_PRICE',
      recontractLabel: 'ACT_ITEM_RECONTRACT',
      returnLabel: undefined,
    },
    { label: 'ACT_RETURN_INITIALIZATION' },
  ]);
  // With the actions listed the other way round, a label taken by position would put the words for
  // a return on the price button.
  const reversed = buildDetail('st_on_sale', [startReturn, changePrice]);
  expect(readWorkflow(reversed).sections).toMatchObject([
    { changeLabel: 'ACT_CHANGE_PRICE', returnLabel: 'ACT_RETURN_INITIALIZATION' },
  ]);

  // The label stands on an entry without a code, and the action has no label. Payment is found at
  // index 1, where the label is empty, so the one at position 0 is used, in capitals.
  const wf_constant_code_actions = [
    { labels: { ja: { label: 'first' } } },
    { wf_constant_code_action: selectPayment },
  ];
  expect(readWorkflow({ wf_constant_code_actions }, 'ja').sections).toEqual([
    { kind: 'payoutPrompt', label: 'FIRST' },
  ]);
});

test('price changes follow the offers in the history, and the record stays as it came', () => {
  const detail = buildDetail('st_on_sale', [], { sell_prices: [{ selling_price: 900 }] });
  // Read once before the checked call: if reading added the price changes to the record itself,
  // the second history would hold more than two entries.
  readWorkflow(detail);
  expect(readWorkflow(detail).history).toMatchObject([
    { consignmentPrice: 1000 },
    { consignmentPrice: 900, initiator: 'System' },
  ]);
});

// The box shows 800 and 600 from the request, while the current offer keeps its own 1000.
test("a proposed price shows the request's own prices, beside an unchanged current offer", () => {
  const own = { selling_price: 800, take_back_value: 600 };
  expect(readWorkflow(buildDetail('st_pending_price_change', [accept], own))).toMatchObject({
    sections: [{ introKey: undefined, consignment: own, canAccept: true, canCounter: false }],
    currentOffer: { consignmentPrice: 1000 },
  });
});

test('a failed pick-up has neither appointment nor history', () => {
  expect(readWorkflow(buildDetail('st_pickup_failed', [], SHIPPED))).toMatchObject({
    sections: [{ appointment: undefined }],
    history: [],
  });
});

// The state is 'st_paid' in all rows, yet the step differs: no progress bar gives 0 and an unknown
// code gives -1.
test.each([
  [null, 0],
  [{ code: 'fe_on_sale' }, 3],
  [{ code: 'fe_other' }, -1],
])('the progress bar %j alone gives step %i', (progress_bar, step) => {
  expect(readWorkflow(buildDetail('st_paid', [], { progress_bar })).step).toBe(step);
});

// Values of the wrong type, such as an object for a list or a number for a grade, must come out as
// empty lists and texts instead of throwing.
test('a record that makes no sense has nothing to offer', () => {
  const record = JSON.parse(
    '{"sell_offers":{},"images":"a","wf_constant_code_actions":[null],"vintage_grade":7,"brand_name":{}}',
  );
  expect(readWorkflow(record)).toMatchObject({
    sections: [],
    summary: { images: [], brand: '', grade: '', status: '', submitted: '' },
  });
});
