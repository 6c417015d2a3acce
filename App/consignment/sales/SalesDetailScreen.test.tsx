/*
 * Runs the request page in its phone layout against a faked back office and counts what is loaded
 * and sent. Focusing the page causes the first load. A confirmed decision loads the request again
 * to compare its terms, sends the update if they still hold, and loads once more when an answer
 * has come. The tables vary the decision, the terms and the failures around that sequence.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { SellRequestDetail } from '../../core/common/types/SellRequest';
import { reply } from '../../core/testing/fakeServer';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { buildDetail, createSellerStore, fakeBackOffice, pass, press } from '../seller.testing';
import { ActionCode } from './logic/workflowCodes';
import { sendNewPrice } from './requests/sellRequestActions';
import { SalesDetailScreen } from './SalesDetailScreen';

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(GridLayout, 'isTablet', false);
});

/**
 * A function given as detail is called for each load, so a test can answer successive loads
 * differently; a plain object gives the same answer each time.
 */
async function open(detail: SellRequestDetail | (() => unknown), update: object) {
  const sent = fakeBackOffice({ get_request_details: detail, update_request: update });
  const rendered = renderScreen(
    SalesDetailScreen,
    { name: 'salesDetail', salesRequestId: 101 },
    createSellerStore(),
  );
  await rendered.focus();
  return { ...rendered, sent };
}

const OFFERED = buildDetail('st_in_nego', [ActionCode.accept, ActionCode.reject]);
const CHANGED = LabelStore.getLabelWithKey('common-termsChanged');
const EXPIRED = buildDetail('st_item_expired', [ActionCode.changePrice, ActionCode.recontract]);

// The position picks among buttons with the same text: OFFERED shows ACCEPT more than once, with
// consignment at 0 and direct sale at 1.
test.each([
  [
    OFFERED,
    'ACCEPT',
    0,
    { action_code: 'act_nego_accept', sell_offer_accepted_status: 'consignment_accepted' },
  ],
  [
    OFFERED,
    'ACCEPT',
    1,
    { action_code: 'act_nego_accept', sell_offer_accepted_status: 'direct_sell_accepted' },
  ],
  [OFFERED, 'REJECT ALL OFFERS', 0, { action_code: 'act_nego_reject' }],
  [EXPIRED, 'ACT_ITEM_RECONTRACT', 0, { action_code: 'act_item_recontract' }],
])(
  'decision %# is sent once it is confirmed, and the request is loaded before and after',
  async (detail, button, position, fields) => {
    const { sent } = await open(detail, { return_code: 1 });
    fireEvent.press(screen.getAllByText(button)[position]);
    // The button only opens the confirmation, so nothing may have been sent yet.
    expect(sent('update_request')).toEqual([]);
    await press('CONFIRM');
    expect(sent('update_request')).toEqual([
      {
        endpoint: '/api/update_request.json',
        user_id: 'U1',
        country_code: 'SG',
        request_id: 101,
        consignment_selling_price: 0,
        direct_selling_price: 0,
        ...fields,
      },
    ]);
    // One load comes from the focus, one from the check between confirmation and update, and one
    // from the answer.
    expect(sent('get_request_details')).toHaveLength(3);
  },
);

const PROPOSED = buildDetail('st_pending_price_change', [ActionCode.accept], {
  selling_price: 900,
});
/**
 * Keeps the other fields of the first offer, so the result differs from OFFERED's offer just in
 * the fields named.
 */
const offer = (changes: object) => ({ sell_offers: [{ ...OFFERED.sell_offers?.[0], ...changes }] });

// The last column is the text that shows the new terms, or null where the change has no bearing on
// the decision, which is then sent straight away.
test.each([
  [OFFERED, 'ACCEPT', offer({ take_back_value: 700 }), 'SGD 700'],
  [OFFERED, 'REJECT ALL OFFERS', offer({ direct_selling_price: 2000 }), 'SGD 2000'],
  [PROPOSED, 'ACCEPT', { selling_price: 300 }, 'Selling Price: SGD 300'],
  [EXPIRED, 'ACT_ITEM_RECONTRACT', offer({ direct_selling_price: 300 }), 'SGD 300'],
  [OFFERED, 'ACCEPT', { contact_number: '9', selling_price: 1, images: ['new'] }, null],
  [OFFERED, 'ACCEPT', offer({ created_at: '2030-01-06', initiator: null }), null],
])(
  'terms that changed before decision %# wait for another one',
  async (detail, button, changes, shown) => {
    // The first load takes the single entry and later ones get the changed detail. With a
    // take_back_value of 700, the check after the first confirmation finds a difference and sends
    // nothing; the check after the second finds 700 again and lets the update go.
    const answers = [detail];
    const { sent } = await open(() => answers.pop() ?? { ...detail, ...changes }, {
      return_code: 1,
    });
    const decide = async () => {
      fireEvent.press(screen.getAllByText(button)[0]);
      await press('CONFIRM');
    };
    await decide();
    expect(sent('update_request')).toHaveLength(shown ? 0 : 1);
    if (shown) {
      expect(screen.getByText(CHANGED)).toBeTruthy();
      fireEvent.press(screen.getByLabelText('Close'));
      expect(screen.getByText(new RegExp(shown))).toBeTruthy();
      await decide();
      expect(sent('update_request')).toHaveLength(1);
    }
  },
);

test('a decision whose terms nobody can tell is taken back after half a minute', async () => {
  const answers: unknown[] = [OFFERED];
  // The load on focus is answered, but the one that checks the terms never settles.
  const { sent } = await open(() => answers.pop() ?? new Promise(() => {}), { return_code: 1 });
  await press('REJECT ALL OFFERS');
  await press('CONFIRM');
  expect(screen.queryByText('REJECT ALL OFFERS')).toBeNull();
  await pass(30000);
  // The buttons are back, so the seller can decide again, and the abandoned decision was not sent.
  expect(screen.getByText('REJECT ALL OFFERS')).toBeTruthy();
  expect(sent('update_request')).toEqual([]);
});

const APOLOGY = LabelStore.getLabelWithKey('common-error500');

// The number counts loads. An answer brings the third one even if it is a refusal or makes no
// sense, while a request that fails stops at two. An undefined message means that this page shows
// no box of its own.
test.each([
  ['refused', { return_code: 0, error_msg: 'Too late.' }, 3, 'Too late.'],
  ['refused without a word', { return_code: 0, error_msg: '' }, 3, APOLOGY],
  ['answered with nonsense', {}, 3, APOLOGY],
  ['failed', reply(503), 2, APOLOGY],
  ['failed, as the shell tells', reply(500), 2, undefined],
])('a decision that is %s', async (_name, answer, loads, message) => {
  const { sent } = await open(OFFERED, answer);
  await press('REJECT ALL OFFERS');
  await press('CONFIRM');
  expect(sent('get_request_details')).toHaveLength(loads);
  expect(screen.queryAllByText(message ?? 'OOPS!')).toHaveLength(message ? 1 : 0);
});

test.each([reply(500), reply(503), {}])(
  'offers that are out of date give way to a failed reload, which can be tried again',
  async (failure) => {
    // Taken in order by the focus, the check before sending, the reload after the answer, and the
    // second try.
    const answers = [OFFERED, OFFERED, failure, EXPIRED];
    await open(() => answers.shift(), { return_code: 1 });
    await press('REJECT ALL OFFERS');
    await press('CONFIRM');
    expect(screen.queryByText('ACCEPT')).toBeNull();
    await press('TRY AGAIN');
    expect(screen.getByText('ACT_ITEM_RECONTRACT')).toBeTruthy();
  },
);

test('under another page it reloads for each change of its own request', async () => {
  const { sent, navigator, testStore } = await open(OFFERED, { return_code: 1 });
  navigator.go({ name: 'salesOffer', salesRequestId: 101, currencyCode: 'SGD' });
  // Each of the two changes to 101 adds a load to the one from the focus, which makes three; the
  // change to 102 adds none.
  for (const id of [101, 101, 102]) {
    await act(() => testStore.dispatch(sendNewPrice(id, 1200)));
    await pass();
  }
  expect(sent('get_request_details')).toHaveLength(3);
});
