/*
 * Drives the return form from the choice of a method to the result page, with a fake back office
 * and fake timers. The helpers open the form with "return" chosen, pick an address through the
 * pushed route, and pick a day by calling the date picker's handler directly. The tests then look
 * at the requests sent, the texts on show and the routes, above all at whether a day, its slot and
 * its method stay together.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { CvnDatePicker } from '../../ui/pickers/CvnDatePicker';
import { createSellerStore, fakeBackOffice, pass, press } from '../seller.testing';
import { getEarliestReturnDate } from './logic/returnRules';
import { SalesArrangeReturnScreen } from './SalesArrangeReturnScreen';

// Noon on Thursday, 7 March 2024, as months count from 0. The dates in the tests depend on it.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 7, 12) }));

const NO_SCHEDULE = 'Please reselect another date excluding weekends & public holiday';
const HOME = { Line1: '18 Nassim Crescent', Line2: '#07-02', TownOrCity: 'Singapore' };

async function open(update_request: object = { return_code: 1 }) {
  const sent = fakeBackOffice({
    get_shipment_types: {
      shipment_types: ['return', 'self_collect'].map((code) => ({
        code,
        labels: { en: { name: code } },
        remarks: 'The Arcade',
      })),
    },
    // 13 March is the one day whose request fails; the others have the single slot 10am.
    get_preferred_times: ({ shipment_date }) =>
      shipment_date === '2024-03-13' ? reply(500) : { preferred_times: ['10am'] },
    update_request,
  });
  const rendered = renderScreen(
    SalesArrangeReturnScreen,
    { name: 'salesArrangeReturn', salesRequestId: 101 },
    createSellerStore(),
  );
  await rendered.focus();
  await press('return');
  return { ...rendered, sent };
}

/**
 * Plays the address page: it calls the callback that the form put in the route, then goes back to
 * the form.
 */
async function chooseAddress({ getRoutes, navigator }: Awaited<ReturnType<typeof open>>) {
  await press('Select or add a new address');
  const route = getRoutes().at(-1);
  act(() => {
    if (route?.name === 'selectAddress') {
      route.onAddressSelected?.(HOME);
      navigator.back();
    }
  });
}

/**
 * The default wait equals the slot loader's delay of 350 ms, so the request goes out within it. A
 * shorter wait leaves the question pending.
 */
function chooseDate(date: string, wait = 350) {
  act(() => screen.UNSAFE_getByType(CvnDatePicker).props.onDateChange(date));
  return pass(wait);
}

// From Thursday the 7th, the 9th is a Saturday and the 11th a Monday. Singapore takes the
// Saturday, and with that day blocked the answer passes over Sunday to Monday. The Malaysian row
// expects Monday even though that day is in the list.
test.each([
  ['SG', null, '2024-03-09'],
  ['SG', '{"dates":["2024/03/09"]}', '2024-03-11'],
  ['TW', 'unreadable', '2024-03-11'],
  ['MY', '{"dates":["2024/03/11"]}', '2024-03-11'],
])('on a Thursday in %s with %s blocked, the earliest day is %s', (country, blocked, day) => {
  expect(getEarliestReturnDate(country, blocked)).toBe(day);
});

// HOME has no postal code, which is sent as a dash. Self collection sends the method's remarks as
// the street and nulls for the rest.
test.each([
  ['return', { address_street1: HOME.Line1, address_street2: '#07-02', postal_code: '-' }],
  [
    'self_collect',
    {
      address_street1: 'The Arcade',
      address_street2: null,
      city: null,
      state: null,
      postal_code: null,
    },
  ],
])('%s sends its own place only', async (method, place) => {
  const opened = await open();
  // No day is chosen yet, so pressing the time runs the checks, and the missing address is told
  // first.
  await press('Select time');
  expect(screen.getByText('Please select return address.')).toBeTruthy();
  await chooseAddress(opened);
  // For self_collect this changes the method after an address was given; the address stays in the
  // form's state but must not be sent.
  await press(method);
  await chooseDate('2024-03-12');
  await press('SUBMIT');
  expect(opened.sent('get_preferred_times')).toMatchObject([
    { country_code: 'sg', shipment_type_code: method },
  ]);
  expect(opened.sent('update_request')).toMatchObject([
    { shipment_date: '2024-03-12', shipment_time: '10am', ...place },
  ]);
  expect(opened.getRoutes().at(-1)).toMatchObject({
    name: 'salesArrangeReturnResult',
    selectedTime: '10am',
  });
});

test('a slot never goes with another day or method than its own', async () => {
  const { sent } = await open();
  // 100 ms is less than the loader's delay, so the change of method cancels the question before it
  // is asked.
  await chooseDate('2024-03-12', 100);
  await press('self_collect');
  expect(sent('get_preferred_times')).toEqual([]);

  await chooseDate('2024-03-12');
  // The 12th had brought 10am. The failed 13th must take it away again, and its error keeps the
  // form from being sent.
  await chooseDate('2024-03-13');
  await press('SUBMIT');
  expect(screen.getByText(NO_SCHEDULE)).toBeTruthy();
  expect(screen.getByText('Select time')).toBeTruthy();
  expect(sent('update_request')).toEqual([]);
});

test('a date is shown as soon as it is chosen, and goes with its own slot or not at all', async () => {
  const { sent } = await open();
  await press('self_collect');
  await chooseDate('2024-03-12');
  // With no wait the slots are still being asked for, so the submit below does nothing and shows
  // no complaint.
  await chooseDate('2024-03-14', 0);
  expect(screen.getByText('2024-03-14')).toBeTruthy();
  await press('SUBMIT');
  expect(sent('update_request')).toEqual([]);
  expect(screen.queryByText(/^Please select/)).toBeNull();

  await pass(2000);
  await press('SUBMIT');
  expect(sent('update_request')).toMatchObject([{ shipment_date: '2024-03-14' }]);
});

test('a day that has passed while the form stood open has to be chosen anew', async () => {
  const { sent } = await open();
  await press('self_collect');
  await chooseDate('2024-03-12');
  // An hour into 13 March the chosen 12th is over, though it was valid when picked.
  jest.setSystemTime(new Date(2024, 2, 13, 1));
  await press('SUBMIT');
  expect(sent('update_request')).toEqual([]);
  expect(screen.getByText('Please select your collect date.')).toBeTruthy();
  expect(screen.queryByText(/^2024-03-12|^10am/)).toBeNull();

  await chooseDate('2024-03-14');
  await press('SUBMIT');
  expect(sent('update_request')).toMatchObject([{ shipment_date: '2024-03-14' }]);
});

test('a refusal is told', async () => {
  // The refusal comes in the body of an ordinary answer, by its return_code of 0.
  await open({ return_code: 0, error_msg: 'It has just been sold.' });
  await press('self_collect');
  await chooseDate('2024-03-12');
  await press('SUBMIT');
  expect(screen.getByText('It has just been sold.')).toBeTruthy();
});

test('a form that was covered while it was sent gives way to the result all the same', async () => {
  const { navigator, getRoutes } = await open();
  await press('self_collect');
  await chooseDate('2024-03-12');
  // Pressed without waiting, so that the login page covers the form while the request is still
  // open.
  fireEvent.press(screen.getByText('SUBMIT'));
  act(() => navigator.go({ name: 'login' }));
  await pass(0);
  expect(getRoutes().map(({ name }) => name)).toEqual([
    'home',
    'login',
    'salesArrangeReturnResult',
  ]);
});
