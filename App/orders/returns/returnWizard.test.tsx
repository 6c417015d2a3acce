/*
 * Drives three steps of a return, the choice of items, the refund method and the collection, each
 * rendered alone with a hand-made route against a fake server. The tests press what a customer
 * sees, then look at the route that a step leads to, at the bodies that reached the server or at
 * the texts on the screen. Time stands still unless a test moves it, so presses on texts go
 * through `press`, which also advances the clock. The two groups each have an `open` that fills
 * server and store before the screen is rendered and focused.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { ShipmentReturnInfo } from '../../core/common/types/Order';
import { createTestStore } from '../../core/testing/createTestStore';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ArrangeCollectionScreen } from './ArrangeCollectionScreen';
import { RefundMethodScreen } from './RefundMethodScreen';
import { ReturnItemScreen } from './ReturnItemScreen';

// Holds for the whole file. The half-minute wait and `setSystemTime` further down depend on it.
jest.useFakeTimers();

const ORDER = 'sg/orders/7';
/**
 * What the item step would hand on. Its id is the 7 in ORDER, and 'M' is the merchant order in the
 * paths below.
 */
const REQUEST = { id: 7, merchantOrderId: 'M', numberOfPackages: 1, items: [{ ItemId: 1 }] };

/** Also waits until the buttons' lock is over and the pickers have moved. */
async function press(text: string | RegExp, index = -1) {
  await act(async () => fireEvent.press(screen.getAllByText(text).at(index)!));
  await act(async () => jest.advanceTimersByTime(2000));
}

/**
 * A picker is found by the text it shows at the moment, be it its prompt or its present value:
 * `pick('1', '3', -1)` opens the last field reading 1 and sets it to 3. The field defaults to the
 * first match, whereas the entry and DONE are the last matches.
 */
async function pick(field: string, entry: string, index = 0) {
  await press(field, index);
  await press(entry);
  await press('DONE');
}

describe('choosing items', () => {
  const METHODS = `GET ${ORDER}/merchantorders/M/refundmethods?`;
  const REASONS = [
    { Id: 'x', Description: 'Other' },
    { Id: 2, Description: 'Too big' },
    { Id: 1, Description: 'Too small' },
  ];

  async function open(ReturnReasons?: typeof REASONS) {
    // Answers exist for Belt alone and for Belt with Coat. In the second the ids must come as 9,
    // 10, although the shipment lists 10 first.
    fakeServer({ [METHODS + 'itemIds=9']: [], [METHODS + 'itemIds=9&itemIds=10']: [] });
    const store = createTestStore();
    store.dispatch({ type: 'FETCH_CONFIGURATION_SUCCESS', data: { ReturnReasons } });
    // Earrings carry no `Returnable` and must therefore not be listed.
    const Items = [
      { Id: 10, Title: 'Coat', Returnable: true },
      { Id: 9, Title: 'Belt', Returnable: true },
      { Id: 8, Title: 'Earrings' },
    ];
    const shipment = { MerchantOrderId: 'M', Items };
    const route = { name: 'returnItem', orderId: 7, shipment, returnInfo: {} } as const;
    const page = renderScreen(ReturnItemScreen, route, store);
    await page.focus();
    return page;
  }

  test('each row has its own reason; they are sent by id, in the packages that are needed', async () => {
    const { getRoutes, navigator } = await open(REASONS);
    expect(screen.queryByText('Earrings')).toBeNull();
    await press('Coat');
    await pick('Select Reason', 'Too big');
    await press('Belt');
    await press('Select Reason');
    // Configured last, with id 1, 'Too small' still comes out at index 1. Index 0 is taken by an
    // entry that is there even without any reasons, as the next test shows.
    expect(screen.getAllByRole('option').at(1)).toHaveTextContent('Too small');
    // DONE without pressing an entry leaves Belt without a reason. Coat already has one, hence the
    // single message after NEXT.
    await press('DONE');
    await press('NEXT');
    expect(screen.getAllByText('Please select a reason')).toHaveLength(1);

    await pick('Select Reason', 'Other');
    await pick('1', '3', -1);
    await press('NEXT');
    const items = [
      { ItemId: 9, ReasonId: 'x', Message: '' },
      { ItemId: 10, ReasonId: 2, Message: '' },
    ];
    expect(getRoutes().at(-1)).toMatchObject({
      requestReturnData: { numberOfPackages: '3', items },
    });

    navigator.back();
    // Unticking Coat leaves one item. The '3' picked for two items is then no longer sent, but the
    // number 1, and the reason given for Belt has survived the way back.
    await press('Coat');
    await press('NEXT');
    expect(getRoutes().at(-1)).toMatchObject({
      requestReturnData: { numberOfPackages: 1, items: [items[0]] },
    });
  });

  test('without ticks or configured reasons there is no way on', async () => {
    await open();
    await press('NEXT');
    expect(screen.getByText('Please select an item.')).toBeTruthy();
    await press('Coat');
    // Ticking a row takes the message away at once, without another NEXT.
    expect(screen.queryByText('Please select an item.')).toBeNull();
    await press('Select Reason');
    expect(screen.getAllByRole('option')).toHaveLength(1);
  });

  test('the choice stands until the refund methods come, for half a minute at most', async () => {
    await open(REASONS);
    await press('Coat');
    await pick('Select Reason', 'Other');
    // This promise never settles, so only the passing of time can end the wait for the refund
    // methods.
    fakeServer({ [METHODS + 'itemIds=10']: () => new Promise(() => {}) });
    await press('NEXT');
    expect(screen.queryByText('Coat')).toBeNull();
    expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy();
    // `press` has already used up 2 seconds, so 32 have passed since NEXT by the time the list
    // must be back. The async variant also lets promises settle between timers.
    await act(() => jest.advanceTimersByTimeAsync(30000));
    expect(screen.getByText('Coat')).toBeTruthy();
  });
});

test('even a single refund method has to be chosen', async () => {
  const refundMethod = { MethodName: 'Original', DisplayMethodName: 'Visa' };
  const { focus, getRoutes } = renderScreen(RefundMethodScreen, {
    name: 'refundMethod',
    refundMethods: [refundMethod],
    returnInfo: {},
    requestReturnData: REQUEST,
  });
  await focus();
  await press('NEXT');
  expect(screen.getByText('Please select the refund method.')).toBeTruthy();
  await press('Visa');
  await press('NEXT');
  // The whole method object travels on to the next step, not just its name.
  expect(getRoutes().at(-1)).toMatchObject({ name: 'arrangeCollection', refundMethod });
});

describe('arranging the collection', () => {
  const SUBMIT = `POST ${ORDER}/requestreturn`;
  // The 6 is the id of the address that the last test selects. The addresses set up in `open` have
  // the ids 4 and 5.
  const SLOTS = `GET ${ORDER}/merchantorders/M/shipments/S/pickupdatetime?adddressBookId=6`;
  const slots = { Dates: ['Monday'], Times: ['Noon'] };
  const appointment = { CollectionDate: 'Monday', CollectionTime: 'Noon' };
  const phone = { CountryCode: '60', Number: '123' };

  // Each argument overrides part of a complete default: answers by request, fields of the profile,
  // fields of the return info. The spread is shallow, so a `PickupAddressInfo` in `changes`
  // replaces the default one whole; that is how a case gets rid of its contact number.
  async function open(answers = {}, profile = {}, changes: ShipmentReturnInfo = {}) {
    const requests = fakeServer({ [SUBMIT]: { Id: 1, OrderId: 7 }, ...answers });
    const store = createTestStore();
    const data = { FirstName: 'Ada', TelephoneNumber: '8123', ...profile };
    store.dispatch({ type: 'FETCH_PROFILE_SUCCESS', data });
    const returnInfo: ShipmentReturnInfo = {
      MerchantOrderId: 'M',
      ShipmentId: 'S',
      CanDropOff: true,
      DropOffAddressesInfo: [{ Address: { Id: 4, Name: 'Salon' }, ...slots }],
      CanPickup: true,
      PickupAddressInfo: { Address: { Id: 5, ContactNumber: phone }, ...slots },
      CanSendIn: true,
      DateTimeChanged: true,
      ...changes,
    };
    const route = {
      name: 'arrangeCollection',
      returnInfo,
      requestReturnData: REQUEST,
      refundMethod: { MethodName: 'Credits' },
    } as const;
    const page = renderScreen(ArrangeCollectionScreen, route, store);
    await page.focus();
    // Ticked for all tests of this group, so none of them shows what an unticked box does.
    fireEvent.press(screen.getByRole('checkbox'));
    // Requests without a body drop out through the empty array, so loading slots does not count as
    // sending. The list is read afresh at each call.
    const getBodies = () => requests.flatMap(({ body }) => body ?? []);
    return { ...page, route, getBodies };
  }

  // Fits only cards whose slots offer Monday and Noon, as `slots` does.
  async function book(card: string) {
    await press(card);
    await pick('Select Date', 'Monday');
    await pick('Select Time', 'Noon');
  }

  // Columns: the card's title, changes to the return info, the expected collection and the address
  // id. An address given as plain text has neither name nor id, so the title is bare and the id
  // undefined. A pick-up address with a phone gives '+60 123'; without one, the profile's '8123'
  // is used as it stands.
  test.each<[string, ShipmentReturnInfo, object, number | undefined]>([
    ['Drop Off - Salon', {}, { CollectionType: 'DropOff' }, 4],
    [
      'Drop Off',
      { DropOffAddressesInfo: [{ Address: '1 Quay', ...slots }] },
      { CollectionType: 'DropOff' },
      undefined,
    ],
    ['Pick Up', {}, { CollectionType: 'PickUp', ContactNumber: '+60 123' }, 5],
    [
      'Pick Up',
      { PickupAddressInfo: { Address: { Id: 5 }, ...slots } },
      { CollectionType: 'PickUp', ContactNumber: '8123' },
      5,
    ],
  ])('%s with %j is sent as %j', async (card, changes, collection, ReturnAddressId) => {
    const { getBodies } = await open({}, {}, changes);
    await book(card);
    await press('SUBMIT');
    // `toEqual` treats an undefined property like an absent one, so the second case passes whether
    // or not the body has the key `ReturnAddressId`.
    expect(getBodies()).toEqual([
      {
        MerchantOrderId: 'M',
        NumberOfPackages: 1,
        Items: REQUEST.items,
        RefundMethod: 'Credits',
        Collection: { ...appointment, ...collection },
        ReturnAddressId,
      },
    ]);
  });

  // Without a country in the profile the form holds the request back; with 'cn' the same form is
  // sent with a null e-mail address.
  test.each([
    [undefined, 0],
    ['cn', 1],
  ])('in %s a send-in without e-mail address makes %d requests', async (CountryIsoCode, count) => {
    const { getBodies } = await open({}, { CountryIsoCode });
    await press('Send In');
    fireEvent.changeText(screen.getByLabelText('Contact Number'), '9-1a1');
    await press('SUBMIT');
    // Of the typed '9-1a1' only the digits remain, behind '+65'. The profile has a first name
    // only, and the space after 'Ada' is part of the expected value.
    const Collection = {
      CollectionType: 'SendIn',
      ContactNumber: '+65 911',
      ContactName: 'Ada ',
      ContactEmail: null,
    };
    // `Array(0).fill(…)` is an empty list, so this one line covers both cases.
    expect(getBodies()).toEqual(Array(count).fill(expect.objectContaining({ Collection })));
  });

  test('a day that has passed while the form stood open is neither sent nor offered', async () => {
    const Dates = ['Mon, 04 Mar 2024', 'Tue, 05 Mar 2024'];
    // Months count from zero: this is 4 March at 23:00, local time.
    jest.setSystemTime(new Date(2024, 2, 4, 23));
    const { getBodies } = await open(
      {},
      {},
      { PickupAddressInfo: { Address: { Id: 5 }, Dates, Times: slots.Times } },
    );
    await press('Pick Up');
    await pick('Select Date', Dates[0]);
    await pick('Select Time', 'Noon');
    // Two hours on it is 5 March. Setting the time fires no timers, so the form still holds the
    // choice of the day before when SUBMIT is pressed.
    jest.setSystemTime(new Date(2024, 2, 5, 1));
    await press('SUBMIT');
    expect(getBodies()).toEqual([]);
    expect(screen.getByText('Please select a date')).toBeTruthy();
    expect(screen.queryByText(Dates[0])).toBeNull();

    await pick('Select Date', Dates[1]);
    // Only the date was picked anew. The time chosen before still counts, or nothing would be
    // sent.
    await press('SUBMIT');
    expect(getBodies()).toMatchObject([{ Collection: { CollectionDate: Dates[1] } }]);
  });

  test('a refused request can be sent again, an accepted one can no more be reached', async () => {
    // The server asks the function at each request, so reassigning `answer` below changes what the
    // second SUBMIT gets.
    let answer: unknown = reply(400, { Errors: [{ Message: 'Fully booked.' }] });
    const { getRoutes } = await open({ [SUBMIT]: () => answer });
    await book('Pick Up');
    await press('SUBMIT');
    expect(screen.getByText('Fully booked.')).toBeTruthy();
    await press('OK');

    answer = { Id: 1 };
    await press('SUBMIT');
    // Matching an array also checks its length: the form has left the stack, and going back from
    // the result leads home.
    expect(getRoutes()).toMatchObject([{ name: 'home' }, { returnResult: answer }]);
  });

  test('an empty answer is no return', async () => {
    // The request itself succeeds, but without an Id the answer does not count as accepted: the
    // customer gets the general message and stays on the form.
    const { getRoutes } = await open({ [SUBMIT]: {} });
    await book('Pick Up');
    await press('SUBMIT');
    expect(screen.getByText(/something is wrong/)).toBeTruthy();
    expect(getRoutes().at(-1)?.name).toBe('arrangeCollection');
  });

  test.each([
    ['taken', { Id: 1 }, 'returnResult', []],
    ['refused', reply(400, { Errors: [{ Message: 'Too late.' }] }), 'home', ['Too late.']],
  ])('who goes back in mid-request learns that it was %s', async (_name, answer, page, told) => {
    // Both cases spy on the same method, and without `mockClear` the calls of the first could be
    // counted in the second.
    const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
    // Replaced by the promise's own `resolve` as soon as the request reaches the server.
    let end = (_answer: unknown) => {};
    const first = await open({ [SUBMIT]: () => new Promise((resolve) => (end = resolve)) });
    await book('Pick Up');
    await press('SUBMIT');
    first.navigator.back();

    // From the same form, opened again, nothing can be sent before the answer.
    const again = renderScreen(ArrangeCollectionScreen, first.route, first.testStore);
    await again.focus();
    expect(screen.queryByText('SUBMIT')).toBeNull();
    await act(async () => end(answer));
    expect(screen.getByText('SUBMIT')).toBeTruthy();
    // The first form is closed by now. An accepted return still leads from home to its result,
    // while a refusal leaves the customer at home and is told in an alert.
    expect(first.getRoutes().at(-1)?.name).toBe(page);
    expect(alert.mock.calls.map(([, message]) => message)).toEqual(told);
  });

  // New slots replace the old ones; after a failure or an empty answer the old Monday stays on
  // offer. In all three cases the date chosen before the change is dropped.
  test.each([
    ['come', { Dates: ['Friday'], Times: [] }, 'Friday'],
    ['fail', reply(400, {}), 'Monday'],
    ['are an empty answer', {}, 'Monday'],
  ])('when the slots of another address %s, none is chosen', async (_name, answer, offered) => {
    const { getBodies, getRoutes, navigator } = await open({ [SLOTS]: answer });
    await book('Pick Up');
    await press('Select or add a new address');
    const list = getRoutes().at(-1);
    // Plays the part of the address list by calling the callback that its route carries. The check
    // of the name also narrows the route's type, without which `onAddressSelected` could not be
    // read.
    await act(async () => list?.name === 'selectAddress' && list.onAddressSelected?.({ Id: 6 }));
    navigator.back();
    expect(screen.queryByText('(Same as Delivery Address)')).toBeNull();

    await press('SUBMIT');
    expect(getBodies()).toEqual([]);
    await press('Select Date');
    // The selected entry is the prompt itself, which means that no date is chosen.
    expect(screen.getByRole('option', { selected: true })).toHaveTextContent('Select Date');
    expect(screen.getByText(offered)).toBeTruthy();
  });
});
