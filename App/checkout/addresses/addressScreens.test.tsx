/*
 * Drives both address screens through labels and presses, with a fake server behind a shopper
 * store. The tests judge the outcome by the requests that were sent, in their order, and by the
 * number of routes left, which shows whether a screen has closed. Each describe has its own open
 * helper: the one for the list also focuses it and forgets the requests of loading, while the one
 * for the form records from the start.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createShopperStore, isShown, press, refuse } from '../shopper.testing';
import { EditAddressScreen } from './EditAddressScreen';
import { SelectAddressScreen } from './SelectAddressScreen';

/**
 * Also the expected contact number of the address typed in by fill, so both have to stay in step.
 */
const ContactNumber = { Number: '81234567', CountryCode: '65' };
const HOME = { Id: 1, Name: 'Ann', Line1: 'Home', IsAddressValid: true, ContactNumber };
const OFFICE = { ...HOME, Id: 2, Line1: 'Office' };

/**
 * No dialog opens; the mock records title, message and buttons instead. mockClear empties the
 * record before each test and keeps the empty implementation.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation();
beforeEach(() => alert.mockClear());

/**
 * The answers of a test come last in the spread, so they replace the defaults for the same method
 * and path.
 */
function serve(answers: Record<string, unknown>) {
  const requests = fakeServer({
    'GET sg/addressbook': [HOME, OFFICE],
    'GET sg/checkout': {},
    ...answers,
  });
  // getSent reads the list at the moment of the call, so it includes requests made after serve
  // returned.
  return { requests, getSent: () => requests.map(({ method, path }) => `${method} ${path}`) };
}

describe('the list', () => {
  async function open(route: Partial<RouteProps<'selectAddress'>>, answers = {}) {
    const testStore = await createShopperStore();
    const server = serve(answers);
    const list = renderScreen(SelectAddressScreen, { name: 'selectAddress', ...route }, testStore);
    // The first focus triggers the load; without it the list would stay hidden and nothing could
    // be pressed.
    await list.focus();
    // Emptied in place, because the fake server goes on adding to this same array. The counts in
    // the tests then start after loading.
    server.requests.length = 0;
    return { ...list, ...server };
  }

  // The three cases are no earlier choice, which takes the first address; an id of another type,
  // which still finds the office; and an unknown id, which comes back unchanged.
  test.each([
    [undefined, HOME],
    [{ Id: '2' }, OFFICE],
    [{ Id: 9 }, { Id: 9 }],
  ])('a caller that had %j gets its address without a request', async (selectedAddress, chosen) => {
    const onAddressSelected = jest.fn();
    const { requests, getRoutes } = await open({ selectedAddress, onAddressSelected });
    await press('USE THIS ADDRESS');
    expect(onAddressSelected.mock.calls).toEqual([[chosen]]);
    expect([requests.length, getRoutes().length]).toEqual([0, 1]);
  });

  test('the checkout takes the tapped address; after a refusal the list stays', async () => {
    // Read anew at each request through the function below, so the test can turn the refusal into
    // a success halfway.
    let answer: unknown = refuse('Not this one');
    const { requests, getSent, getRoutes } = await open(
      { billing: true },
      { 'PUT sg/checkout/billingaddress': () => answer },
    );
    fireEvent.press(screen.getByText('Office'));
    await press('USE THIS ADDRESS');
    // Two routes mean that the list is still open after the refusal.
    expect([isShown('Not this one'), getRoutes().length]).toEqual([true, 2]);
    await press('OK. BACK TO SELECT ADDRESS');
    answer = {};
    await press('USE THIS ADDRESS');
    // Index 0 is the refused request and index 1 the accepted one; the checkout is fetched at
    // index 2, so the refusal caused no fetch.
    expect(requests[1].body).toEqual({ AddressId: 2 });
    expect([getSent()[2], getRoutes().length]).toEqual(['GET sg/checkout', 1]);
  });

  test('an address is deleted only after the question', async () => {
    const { getSent } = await open({ isSelectingView: false }, { 'DELETE sg/addressbook/2': {} });
    await press('EDIT');
    // Index 1 is the second remove button, the one of the office with id 2.
    await press('Remove Address', 'button', 1);
    expect(getSent()).toEqual([]);
    // The third argument of the alert holds the buttons, and the first of them is the one that
    // deletes.
    await act(async () => alert.mock.calls[0][2]?.[0].onPress?.());
    expect(getSent()).toEqual(['DELETE sg/addressbook/2', 'GET sg/addressbook', 'GET sg/checkout']);
  });
});

describe('the form', () => {
  async function open(route: Partial<RouteProps<'editAddress'>>, answers = {}) {
    const testStore = await createShopperStore();
    const server = serve({ 'POST sg/addressbook': { Resource: { Id: 3 } }, ...answers });
    const form = renderScreen(EditAddressScreen, { name: 'editAddress', ...route }, testStore);
    return { ...form, ...server };
  }

  function fill() {
    // The leading blank and the hyphen are there on purpose: the request is expected to carry
    // 'Ann' and '81234567'.
    fireEvent.changeText(screen.getByLabelText('Full Name'), ' Ann');
    fireEvent.changeText(screen.getByLabelText('Address 1'), '1 Cluny Rise');
    fireEvent.changeText(screen.getByLabelText('Contact Number'), '8123-4567');
  }

  test('a new address at the checkout is added once and set at once', async () => {
    const { requests, getSent, getRoutes } = await open(
      { isFromCheckout: true, billing: true },
      { 'PUT sg/checkout/billingaddress': {} },
    );
    await press('SAVE ADDRESS');
    // The first press meets an empty form, so the device's check answers and no request goes out.
    expect([isShown('Please enter your name'), requests.length]).toEqual([true, 0]);
    fill();
    await press('SAVE ADDRESS');
    // Lets pending promises settle, so the next press comes after the save and not during it. That
    // press must not add the address again.
    await act(() => new Promise((resolve) => setTimeout(resolve)));
    await press('SAVE ADDRESS');
    expect(requests.slice(0, 2).map(({ body }) => body)).toEqual([
      { Name: 'Ann', Line1: '1 Cluny Rise', CountryId: 1, ContactNumber },
      { AddressId: 3 },
    ]);
    // After the adding and the setting exactly two requests may follow; a second adding would show
    // up here.
    expect(getSent().slice(2)).toEqual(['GET sg/addressbook', 'GET sg/checkout']);
    expect(getRoutes()).toHaveLength(1);
  });

  test('an address that was added but could not be set leaves the form, with the reason', async () => {
    const { getSent, getRoutes } = await open(
      { isFromCheckout: true },
      { 'PUT sg/checkout/shippingaddress': refuse('No deliveries there') },
    );
    fill();
    await press('SAVE ADDRESS');
    // The second argument of the alert is its message.
    expect(alert.mock.calls[0][1]).toBe('No deliveries there');
    expect([getSent().at(-1), getRoutes().length]).toEqual(['GET sg/checkout', 1]);
  });

  test('a form that was covered when it was saved closes when it is seen again', async () => {
    const { navigator, getRoutes, focus } = await open(
      { address: HOME },
      { 'PUT sg/addressbook/1': {} },
    );
    navigator.go({ name: 'login' });
    await press('SAVE ADDRESS');
    // Three routes: the one below, the form and the sign-in. The save has succeeded but must not
    // close anything yet.
    expect(getRoutes()).toHaveLength(3);
    navigator.back();
    await focus();
    // Going back removed the sign-in, and the focus then closed the form, which leaves one route
    // of three.
    expect(getRoutes()).toHaveLength(1);
  });

  test.each([
    [true, ['GET sg/addressbook', 'GET sg/checkout']],
    [false, ['GET sg/addressbook']],
  ])('after a change while choosing (%s), though the list fails', async (isSelectingView, sent) => {
    const { getSent } = await open(
      { address: HOME, isSelectingView },
      { 'PUT sg/addressbook/1': {}, 'GET sg/addressbook': reply(503) },
    );
    await press('SAVE ADDRESS');
    // The first request is the change itself. The list answers 503, yet the checkout is still
    // fetched while choosing.
    expect(getSent().slice(1)).toEqual(sent);
  });

  // An error with a place at its input shows its own text. A failure without details, or one for
  // the second address line, which has no such place, shows the general text.
  test.each([
    [refuse('Too short', 'address.PhoneNumber'), 'Too short'],
    [reply(502), /try again/i],
    [refuse('Too long', 'address.Line2'), /try again/i],
  ])('a failed save keeps the entries and says so', async (answer, text) => {
    const { getRoutes } = await open({ address: HOME }, { 'PUT sg/addressbook/1': answer });
    await press('SAVE ADDRESS');
    expect([isShown(text), getRoutes().length]).toEqual([true, 2]);
    expect(screen.getByDisplayValue('Home')).toBeTruthy();
  });
});
