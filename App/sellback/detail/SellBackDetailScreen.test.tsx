/*
 * Runs the page of one sale against a fake server and reads the outcome from the screen, the
 * routes, the list's callback and the PUT requests sent. open renders and focuses the page, press
 * taps a button and moves the clock on, and getChanges tells which decisions reached the server.
 * The tests differ in how the same GET answers over time, since the page fetches the sale on
 * opening, before it sends a decision and after.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackDetailScreen } from './SellBackDetailScreen';

const SALE = 'GET sg/sellback/sales/7';
const WAITING = {
  Id: 7,
  Type: 'Sellback',
  Status: 'Waiting',
  CanCancel: true,
  Icons: { Collection: 'in_progress', Verification: '' },
  Shipment: { Type: 'drop_off' },
};

/**
 * The status code is what makes this an open offer, which brings the ACCEPT button and turns a
 * cancel into a rejection.
 */
const OFFERED = {
  ...WAITING,
  StatusCode: 'st_sell_back_pending_price_change',
  CreditAmount: 1450,
};

beforeAll(() => {
  GridLayout.isTablet = false;
});

// press moves the clock by hand, which works only with fake timers.
beforeEach(() => jest.useFakeTimers());

/** Waits out the button's lock as well. */
async function press(text: string) {
  await act(async () => fireEvent.press(screen.getByText(text)));
  await act(() => jest.advanceTimersByTimeAsync(2000));
}

async function open(answers: Record<string, unknown>) {
  const requests = fakeServer(answers);
  const onCancelSellback = jest.fn();
  const route = { name: 'sellBackDetail', resourceId: 7, onCancelSellback } as const;
  const { focus, getRoutes } = renderScreen(SellBackDetailScreen, route);
  // The page loads on its first focus and not on mounting, so without this no sale would be
  // requested.
  await focus();
  const getChanges = () =>
    requests.filter(({ method }) => method === 'PUT').map(({ path }) => path);
  return { onCancelSellback, getRoutes, getChanges };
}

test('a cancel is asked for first, is told to the list, and can be submitted again', async () => {
  // The GET reads this variable at each request, so the cancel below can change what the reload
  // finds.
  let sale: object = WAITING;
  const { onCancelSellback, getRoutes, getChanges } = await open({
    [SALE]: () => sale,
    'PUT sg/sellback/sales/7/cancel': () => {
      const Icons = { Collection: 'failed' };
      sale = { ...WAITING, Icons, CanCancel: false, CanResubmit: true, SellbackId: 55 };
      return {};
    },
  });
  await press('CANCEL SELL');
  // Nothing may be sent before the confirmation.
  expect(getChanges()).toEqual([]);
  await press('CONFIRM');
  expect(onCancelSellback).toHaveBeenCalledWith(expect.objectContaining({ CanResubmit: true }));

  await press('SUBMIT AGAIN');
  expect(getRoutes().at(-1)).toEqual({
    name: 'sellBackRequest',
    items: [{ isSelected: true, SellbackId: 55 }],
  });
});

test('the same button rejects an open offer, which stays when that fails', async () => {
  const reject = 'sg/sellback/sales/7/action?isAccept=false';
  const { getChanges } = await open({
    [SALE]: OFFERED,
    ['PUT ' + reject]: reply(400, { Errors: [{ Message: 'The offer has expired.' }] }),
  });
  await press('CANCEL SELL');
  await press('CONFIRM');
  expect(getChanges()).toEqual([reject]);
  // The refusal's own message must reach the user.
  expect(screen.getByText('The offer has expired.')).toBeTruthy();
  // Hidden elements are included because a box may cover the page; what counts is that the offer
  // is still there.
  expect(screen.getByText('ACCEPT', { includeHiddenElements: true })).toBeTruthy();
});

test('an offer whose answer was taken is not offered again when the reload fails', async () => {
  // Taken in order: the first load, the check before sending, the failed reload after the PUT, and
  // the retry.
  const answers = [OFFERED, OFFERED, reply(500), { ...WAITING, Status: 'Paid' }];
  const { onCancelSellback } = await open({
    [SALE]: () => answers.shift(),
    'PUT sg/sellback/sales/7/action?isAccept=true': {},
  });
  await press('ACCEPT');
  await press('CONFIRM');
  // Hidden elements are searched too, so this proves that the button is gone and not merely
  // covered.
  expect(screen.queryByText('ACCEPT', { includeHiddenElements: true })).toBeNull();
  await press('TRY AGAIN');
  expect(onCancelSellback).toHaveBeenLastCalledWith(expect.objectContaining({ Status: 'Paid' }));
});

test.each([
  ['ACCEPT', { CreditAmount: 1225 }, /^1,?225$/],
  ['CANCEL SELL', { CreditAmount: 2000 }, /^2,?000$/],
  ['ACCEPT', { StatusCode: 'st_paid', Status: 'Paid' }, 'PAID'],
  ['ACCEPT', { Status: 'New offer', CreatedAt: '2020-01-06' }, null],
])('%s answers the offer that stands on the page, and not %j', async (button, changes, shown) => {
  // Popped once for the first load; every later GET finds this empty and gets the changed offer.
  // In the first row the page shows 1450 while the server already says 1225.
  const answers: object[] = [OFFERED];
  const { getChanges, onCancelSellback } = await open({
    [SALE]: () => answers.pop() ?? { ...OFFERED, ...changes },
    'PUT sg/sellback/sales/7/action?isAccept=true': {},
    'PUT sg/sellback/sales/7/action?isAccept=false': {},
  });
  const decide = async () => {
    await press(button);
    await press('CONFIRM');
  };
  await decide();
  // A changed amount or status code must hold the decision back. The last row changes only the
  // status text and the date, which leaves the offer as it was, so its PUT goes out at once.
  expect(getChanges()).toHaveLength(shown ? 0 : 1);
  expect(onCancelSellback).toHaveBeenLastCalledWith(expect.objectContaining(changes));
  if (shown) {
    expect(screen.getByText(LabelStore.getLabelWithKey('common-termsChanged'))).toBeTruthy();
    await act(async () => fireEvent.press(screen.getByLabelText('Close')));
    expect(screen.getAllByText(shown)).not.toEqual([]);
    // Once the new terms are on the page, deciding again must send exactly one PUT. Where the
    // change has taken the button away there is nothing left to decide.
    if (screen.queryByText(button)) {
      await decide();
      expect(getChanges()).toHaveLength(1);
    }
  }
});

test('the history shows latest first, in its own order of fields, past what makes no sense', async () => {
  const History = [
    { Initiator: 'Seller', SellValue: 0 },
    null,
    { SellValue: 80, Initiator: 'Dadidiv' },
  ];
  await open({ [SALE]: { ...WAITING, History, Item: { Title: {}, Designer: 3 }, Icons: 'none' } });
  // The pattern would also catch a 0, so the expected list proves that a sell value of zero isn't
  // shown. The null entry is passed over, and the odd title, designer and icons must not break the
  // page.
  const texts = screen.getAllByText(/^(Seller|Dadidiv|80|0)$/).map(({ children }) => children[0]);
  expect(texts).toEqual(['80', 'Dadidiv', 'Seller']);
});
