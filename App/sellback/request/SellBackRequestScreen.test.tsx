/*
 * Drives the sell request form through a fake server, from the first quote to the confirmation.
 * The helpers open the page with a standard quote, press texts and fill in the shortest valid
 * form, and each test replaces just the answers it cares about. The cases cover the choice of
 * dates and times, quotes that fail, requests that are refused or still running when the seller
 * leaves, catalogue picks kept in device storage, and terms that change between showing and
 * selling. What counts is mostly which requests were posted and which route is on top at the end.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { keyValueStorage } from '../../core/platform/keyValueStorage';
import { fakeServer, reply, unreadableReply } from '../../core/testing/fakeServer';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackRequestScreen } from './SellBackRequestScreen';

/**
 * Only id 1 appears in the query because the second item that open passes is not selected.
 */
const INITIALISE = 'GET sg/sellback/sales/initialise?SellbackIds=1';
const SUBMIT = 'POST sg/sellback/sales';
const SOLD = { Resource: { Items: [{ Id: 101 }] } };
/**
 * The standard quote offers two ways. Sending in needs no date, while a drop-off has two days with
 * a different time each, which lets a test tell whose times are on show.
 */
const QUOTE = {
  Items: [{ SellbackId: 1, CreditAmount: 900 }],
  Shipping: [
    { ShipmentType: 'send_in' },
    {
      ShipmentType: 'drop_off',
      CollectionDates: [
        { Date: 'Monday', Times: [{ Time: 'Morning' }] },
        { Date: 'Tuesday', Times: [{ Time: 'Evening' }] },
      ],
    },
  ],
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Also waits for sheets to move and for buttons to unlock. */
async function press(text: string) {
  await act(async () => fireEvent.press(screen.getByText(text)));
  await act(() => jest.advanceTimersByTimeAsync(2000));
}

/**
 * The given answers are spread last, so a test can replace the standard quote under the same key.
 * The quote is requested on focus, not on mount, which is why focus is awaited before the page is
 * handed over. getPosts filters the request log at the time of the call, so it also sees later
 * requests.
 */
async function open(answers: object, route: object = {}) {
  const requests = fakeServer({ [INITIALISE]: QUOTE, ...answers });
  const items = [{ SellbackId: 1, isSelected: true }, { SellbackId: 2 }];
  const page = renderScreen(SellBackRequestScreen, { name: 'sellBackRequest', items, ...route });
  await page.focus();
  return { ...page, getPosts: () => requests.filter(({ method }) => method === 'POST') };
}

/**
 * The shortest way to a valid form: a method without dates, a phone number and the agreed terms.
 * It ends with the first attempt to sell.
 */
async function sendIn() {
  await press('Send In');
  fireEvent.changeText(screen.getByLabelText(/Contact Number/), '8111 0000');
  fireEvent.press(screen.getByRole('checkbox'));
  await press('SELL NOW');
}

test('times belong to their date, which has to be chosen first', async () => {
  await open({});
  await press('Drop Off');
  await press('Select Time');
  expect(screen.getByText('Please select a date')).toBeTruthy();

  const choose = async (field: string, entry: string) => {
    await press(field);
    await press(entry);
    await press('DONE');
  };
  await choose('Select Date', 'Monday');
  expect(screen.queryByText('Please select a date')).toBeNull();
  await choose('Select Time', 'Morning');
  // The date field now shows its chosen value, so it is found by the text 'Monday' rather than by
  // 'Select Date'.
  await choose('Monday', 'Tuesday');
  await press('Select Time');
  // The new day offers its own times only, and the 'Morning' chosen for Monday has gone from the
  // field as well.
  expect(screen.getByText('Evening')).toBeTruthy();
  expect(screen.queryByText('Morning')).toBeNull();
});

test('a day that has passed while the form stood open has to be chosen anew', async () => {
  // Months count from zero, so this is 4 March at 23:00. The clock later moves to 5 March at
  // 01:00, two hours on but past midnight, and the chosen day is over.
  jest.setSystemTime(new Date(2024, 2, 4, 23));
  const CollectionDates = [{ Date: 'Mon, 04 Mar 2024', Times: [{ Time: 'Noon' }] }];
  const Shipping = [{ ShipmentType: 'drop_off', CollectionDates }];
  const { getPosts } = await open({ [INITIALISE]: { ...QUOTE, Shipping } });
  for (const text of ['Drop Off', 'Select Date', 'Mon, 04 Mar 2024', 'DONE']) {
    await press(text);
  }
  for (const text of ['Select Time', 'Noon', 'DONE']) {
    await press(text);
  }
  fireEvent.press(screen.getByRole('checkbox'));
  jest.setSystemTime(new Date(2024, 2, 5, 1));
  await press('SELL NOW');
  // Validation stops the sale before anything is posted, and clears the day together with its
  // time.
  expect(getPosts()).toEqual([]);
  expect(screen.getByText('Please select a date')).toBeTruthy();
  expect(screen.queryByText(/^Mon, 04|^Noon/)).toBeNull();
});

test('a quote that fails is explained, and asked for again at the next focus', async () => {
  // The server calls a function for its answer, so reassigning this variable changes what the next
  // request gets.
  let answer: unknown = reply(400, { Errors: [{ Message: 'No longer sellable.' }] });
  const { focus } = await open({ [INITIALISE]: () => answer });
  expect(screen.getByText('No longer sellable.')).toBeTruthy();
  await press('OK');
  expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  answer = QUOTE;
  // Focusing asks again only because no form exists yet; with a form on the page it would leave
  // the quote alone.
  await focus();
  expect(screen.getByText('SELL NOW')).toBeTruthy();
});

test('nothing is sold on a quote without prices', async () => {
  await open({ [INITIALISE]: { ...QUOTE, Items: null } });
  expect(screen.getByText(/something is wrong/)).toBeTruthy();
  // Hidden elements are included, since a button that was merely covered by the error box would
  // otherwise escape the query.
  expect(screen.queryByText('SELL NOW', { includeHiddenElements: true })).toBeNull();
});

// A null stands for no box at all: the test then looks for the box's 'OOPS!' heading and expects
// none. The other rows expect their words exactly once.
test.each([
  [reply(409, { message: 'Sold already.' }), /^Sold already/],
  [reply(502), /something is wrong/],
  [reply(500), null],
])('a refused request is explained unless the shell does that (%#)', async (answer, words) => {
  await open({ [SUBMIT]: answer });
  await sendIn();
  expect(screen.queryAllByText(words ?? 'OOPS!')).toHaveLength(words ? 1 : 0);
});

test('only an answer with sells confirms, and no way leads back into the form', async () => {
  // The first request gets an unreadable answer and the second a proper one.
  const answers = [unreadableReply, SOLD];
  const { getRoutes } = await open({ [SUBMIT]: () => answers.shift() });
  await sendIn();
  expect(getRoutes().at(-1)?.name).toBe('sellBackRequest');
  await press('OK');

  // The form keeps its entries after the failure, so a single press is enough to send it again.
  await press('SELL NOW');
  // Arrays have to match in length too, so this also proves that the form's route has left the
  // stack: only home lies beneath the confirmation.
  expect(getRoutes()).toMatchObject([{ name: 'home' }, { returnResult: { data: SOLD } }]);
});

test.each([
  ['taken', SOLD, 'sellBackRequestConfirm', []],
  ['refused', reply(409, { Errors: [{ Message: 'Sold already.' }] }), 'home', ['Sold already.']],
])('who goes back in mid-request learns that it was %s', async (_name, answer, page, told) => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  // The request stays open until the test calls end, which leaves time to go back while it is
  // still running. The resolver replaces this placeholder once the request is made.
  let end = (_answer: unknown) => {};
  const { getRoutes, navigator } = await open({
    [SUBMIT]: () => new Promise((resolve) => (end = resolve)),
  });
  await sendIn();
  navigator.back();
  await act(async () => end(answer));
  expect(getRoutes().at(-1)?.name).toBe(page);
  // A refusal reaches the seller through the native alert, as the form with its own error box is
  // no longer on top. Success needs no words because the confirmation opens.
  expect(alert.mock.calls.map(([, message]) => message)).toEqual(told);
});

// A 400 deselects the pick that has no price yet, whereas a 503 leaves it selected. The pick that
// already has a SellbackId stays as it was in both cases.
test.each([
  [400, false],
  [503, true],
])('after a %i, a pick without a price is still selected: %s', async (status, isSelected) => {
  const priced = { SellbackId: 'S1', Item: { ProductId: 1, Condition: 'Good', isSelected: true } };
  const plain = { ProductId: 2, Condition: 'Mint', isSelected: true };
  const catalogData = [priced, plain];
  await keyValueStorage.setItem('selltous-product-data', JSON.stringify(catalogData));
  // Ids and conditions are joined in the same order, so the first condition belongs to the first
  // product: 1 with Good, 2 with Mint.
  await open(
    { 'GET sg/sellback/catalogue/1_2/initialise?conditions=Good_Mint': reply(status, {}) },
    { catalogData },
  );
  const stored = await keyValueStorage.getItem('selltous-product-data');
  expect(JSON.parse(stored ?? '')).toEqual([priced, { ...plain, isSelected }]);
});

test('picks are priced on the device before the form shows, and leave it once sold', async () => {
  const catalogData = [
    { ProductId: 101, Condition: 'Mint', isSelected: true },
    { ProductId: 205, Condition: 'Good', isSelected: true },
  ];
  const Items = catalogData.map(({ ProductId }) => ({
    SellbackId: 'S' + ProductId,
    CreditAmount: ProductId,
    Item: { ProductId },
  }));
  const read = () => keyValueStorage.getItem('selltous-product-data');
  await keyValueStorage.setItem('selltous-product-data', JSON.stringify(catalogData));
  const { getPosts, getRoutes } = await open(
    {
      'GET sg/sellback/catalogue/101_205/initialise?conditions=Mint_Good': { ...QUOTE, Items },
      [SUBMIT]: SOLD,
    },
    { catalogData },
  );
  // The stored picks have their SellbackIds before anything is sold, and the original pick is kept
  // under Item.
  expect(JSON.parse((await read()) ?? '')).toMatchObject([
    { SellbackId: 'S101', Item: catalogData[0] },
    { SellbackId: 'S205', Item: catalogData[1] },
  ]);

  await sendIn();
  expect(getPosts()[0].body).toMatchObject({ SellbackIds: ['S101', 'S205'] });
  // Selling removes both picks from storage. The route's total is the sum of their credits, 101 +
  // 205 = 306.
  expect(await read()).toBe('[]');
  expect(getRoutes().at(-1)).toMatchObject({ fromSellbackCatalog: true, totalCreditAmount: 306 });
});

const PIECE = { SellbackId: 1, CreditAmount: 900, Item: { Title: 'Tote' } };
const OTHER = { SellbackId: 2, CreditAmount: 330, Item: { Title: 'Clutch' } };

// The third column is the total after the change, or null where the seller needn't be asked again.
// A new value gives 280 + 330 = 610, and a piece that has gone leaves 330. Another order or expiry
// date doesn't count as a change of terms, so that request goes out at the first press.
test.each([
  ['has another value', [{ ...PIECE, CreditAmount: 280 }, OTHER], '610', [1, 2]],
  ['was sold in another way', [OTHER], '330', [2]],
  ['has other dates', [OTHER, { ...PIECE, CreditExpiryDate: '2030-01-06' }], null, [1, 2]],
])('a piece that %s meanwhile', async (_name, Items, total, sold) => {
  // The first call pops the only entry; later calls find the list empty and get the renewed quote.
  const answers: object[] = [{ ...QUOTE, Items: [PIECE, OTHER] }];
  const { getPosts } = await open(
    {
      [INITIALISE + '&SellbackIds=2']: () => answers.pop() ?? { ...QUOTE, Items },
      [SUBMIT]: SOLD,
    },
    { items: [1, 2].map((SellbackId) => ({ SellbackId, isSelected: true })) },
  );
  await sendIn();
  // With changed terms the first press posts nothing and shows the new total. Only a second press,
  // made with the new total in view, sells.
  if (total) {
    expect(getPosts()).toEqual([]);
    expect(screen.getByText(LabelStore.getLabelWithKey('common-termsChanged'))).toBeTruthy();
    await press('OK');
    expect(screen.getAllByText(total)).not.toEqual([]);
    await press('SELL NOW');
  }
  expect(getPosts().map(({ body }) => body)).toMatchObject([
    { SellbackIds: sold, Shipment: { PhoneNumber: expect.stringContaining('81110000') } },
  ]);
});

/**
 * Offers one day with one time, so a renewed quote can differ in exactly one of the day, the time
 * and the id.
 */
const buildDropOff = (Date: string, Time: string, CompositeId: string) => ({
  ...QUOTE,
  Shipping: [
    { ShipmentType: 'drop_off', CollectionDates: [{ Date, Times: [{ Time, CompositeId }] }] },
  ],
});

// The last column is the warning expected after the renewal. The same day and time under a new id
// passes silently and the new id is sent. A choice that is no longer offered is dropped, and the
// warning names the first thing to choose again: the time, the day or the whole method.
test.each([
  ['has another id', buildDropOff('Monday', 'Morning', 'new'), null],
  ['has gone', buildDropOff('Monday', 'Evening', 'new'), 'Please select a time'],
  ['has gone with its day', buildDropOff('Tuesday', 'Morning', 'new'), 'Please select a date'],
  [
    'has gone with its way',
    { ...QUOTE, Shipping: [{ ShipmentType: 'send_in' }] },
    'Please select your collection method',
  ],
])('a chosen time that %s meanwhile', async (_name, renewed, missing) => {
  const answers: object[] = [buildDropOff('Monday', 'Morning', 'old')];
  const { getPosts } = await open({
    [INITIALISE]: () => answers.pop() ?? renewed,
    [SUBMIT]: SOLD,
  });
  for (const text of ['Drop Off', 'Select Date', 'Monday', 'DONE']) {
    await press(text);
  }
  for (const text of ['Select Time', 'Morning', 'DONE']) {
    await press(text);
  }
  fireEvent.press(screen.getByRole('checkbox'));
  await press('SELL NOW');
  if (missing) {
    expect(screen.getByText(LabelStore.getLabelWithKey('common-termsChanged'))).toBeTruthy();
    await press('OK');
    // The box only says that the terms have changed. It takes another press to run the validation,
    // which then shows what has to be chosen and still posts nothing.
    await press('SELL NOW');
    expect(screen.getByText(missing)).toBeTruthy();
  }
  expect(getPosts().map(({ body }) => body)).toMatchObject(
    missing ? [] : [{ Shipment: { DateTimeCompositeId: 'new' } }],
  );
});
