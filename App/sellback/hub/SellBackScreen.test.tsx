/*
 * Drives the whole hub screen against a fake server and the device's key-value storage, and judges
 * it by the texts shown, the routes opened and the requests counted. `open` renders and focuses
 * the screen with default answers, which a test can replace. The tests then press, scroll or focus
 * again. An answer given as a function is asked at each request, so the server can change its mind
 * between two focuses.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { keyValueStorage } from '../../core/platform/keyValueStorage';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackScreen } from './SellBackScreen';

const ITEMS = 'GET sg/sellback/items';
const getPage = (number: number) => `GET sg/sellback/sales?pageSize=25&pageNumber=${number}`;
/**
 * TotalPages is what the tests vary: `buildPage([], 2)` is an empty page with another one behind
 * it. The sells carry an Id alone, so a row is found by its number, as in '#31'.
 */
const buildPage = (ids: number[], TotalPages = 1) => ({
  Items: ids.map((Id) => ({ Id })),
  Paging: { TotalItems: 30, TotalPages },
});
const TOTE = { SellbackId: 1, CreditAmount: 900, Item: { Title: 'Tote' } };
const CLUTCH = { SellbackId: 2, CreditAmount: 400, Item: { Title: 'Clutch' } };

const press = (element: Parameters<typeof fireEvent.press>[0]) =>
  act(async () => fireEvent.press(element));

/**
 * The test's own answers are spread last, so they replace a default under the same key.
 */
async function open(answers: object, route: Partial<RouteProps<'sellBack'>> = {}) {
  const requests = fakeServer({
    [ITEMS]: { Items: [TOTE, CLUTCH] },
    [getPage(1)]: buildPage([]),
    ...answers,
  });
  const hub = renderScreen(SellBackScreen, { name: 'sellBack', ...route });
  await hub.focus();
  // Lets the pending answers arrive and be drawn before the test looks at the screen.
  await act(async () => undefined);
  const count = (key: string) => requests.filter(({ path }) => 'GET ' + path === key).length;
  return { ...hub, count };
}

test("the footer sells what is ticked, a row's button its own item alone", async () => {
  const { getRoutes, navigator } = await open({});
  // 900 is the Tote's credit, which stands on the row's own button, so this press sells without
  // ticking.
  await press(screen.getByText('900'));
  expect(getRoutes().at(-1)).toMatchObject({ items: [{ SellbackId: 1, isSelected: true }] });
  navigator.back();
  // The button marked only the copy that it handed over. Had it ticked the item in the hub as
  // well, the footer would show here.
  expect(screen.queryByText(/ITEM\(S\)/)).toBeNull();

  await press(screen.getByText('Clutch'));
  await press(screen.getByText('SELL BACK 1 ITEM(S)'));
  // The footer hands over all bought items, and the ticks tell which of them are meant.
  expect(getRoutes().at(-1)).toMatchObject({
    items: [expect.not.objectContaining({ isSelected: true }), { SellbackId: 2, isSelected: true }],
  });
});

test('a pick that the other hub has changed follows the next tap, which tells that hub', async () => {
  const store = (isSelected: boolean) =>
    keyValueStorage.setItem(
      'selltous-product-data',
      JSON.stringify([{ SellbackId: 5, Item: { ProductId: 9, Title: 'Satchel', isSelected } }]),
    );
  await store(true);
  await keyValueStorage.setItem('selltous-lastdate-select-item', String(Date.now()));
  // With `isFromCatalog` this hub listens to the flag ending in '-profile-catalog', and a tap here
  // sets the one without '-catalog'.
  const { focus } = await open({}, { isShowSellToCorvane: true, isFromCatalog: true, tabView: 1 });
  expect(screen.getByText('SELL TO US 1 ITEM(S)')).toBeTruthy();

  await store(false);
  // Without this flag the second focus would keep the picks that the hub already holds, and the
  // footer would stay.
  await keyValueStorage.setItem('selltous-need-refresh-on-profile-catalog', 'true');
  await focus();
  expect(screen.queryByText(/ITEM\(S\)/)).toBeNull();

  await press(screen.getByText('Satchel'));
  expect(screen.getByText('SELL TO US 1 ITEM(S)')).toBeTruthy();
  expect(await keyValueStorage.getItem('selltous-product-data')).toContain('"isSelected":true');
  expect(await keyValueStorage.getItem('selltous-need-refresh-on-profile')).toBe('true');
});

// The second case is a good answer with a bad body: 'soon' is no array, so it has to end in the
// same failure view as the 503.
test.each([
  ['fail', reply(503)],
  ['make no sense', { Items: 'soon' }],
])(
  'items that %s pass for no empty list, and load at the next focus only',
  async (_name, first) => {
    let answer: unknown = first;
    const { focus, count } = await open({ [ITEMS]: () => answer });
    expect(screen.getByText('TRY AGAIN')).toBeTruthy();
    answer = { Items: [TOTE] };
    await focus();
    expect(screen.getByText('Tote')).toBeTruthy();
    await focus();
    // The items were asked for twice, at the failure and at the focus after it; the third focus
    // found them loaded. The sells came well the first time, so no focus asked for them again.
    expect([count(ITEMS), count(getPage(1))]).toEqual([2, 1]);
  },
);

// Page 1 is empty but names 2 pages, so page 2 is requested without any scrolling. Its 503 shows
// the failure view, and the next focus repeats the request.
test('an empty first page leads on, and a page that failed is asked for again', async () => {
  let second: unknown = reply(503);
  const { focus } = await open(
    { [getPage(1)]: buildPage([], 2), [getPage(2)]: () => second },
    { tabView: 2 },
  );
  expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  second = buildPage([31], 2);
  await focus();
  expect(await screen.findByText('#31')).toBeTruthy();
});

test('scrolling loads the next page, says when it fails, and stops when there is none', async () => {
  const answers = [reply(503), buildPage([2], 2)];
  const { count } = await open(
    {
      [getPage(1)]: buildPage([1], 2),
      // Each request takes the next answer: first the 503, then the page with sell 2.
      [getPage(2)]: () => answers.shift(),
      'GET sg/sellback/sales/1': { Id: 1 },
    },
    { tabView: 2 },
  );
  // The list is 12 higher than its window and scrolled by 12, so 512 - 500 - 12 leaves 0 to the
  // end, as after a pull on a short list.
  const nativeEvent = {
    contentOffset: { y: 12 },
    contentSize: { height: 512 },
    layoutMeasurement: { height: 500 },
  };
  // The first pull fails and shows the note, the second loads page 2 and the note goes, and the
  // third finds no further page.
  for (let pull = 0; pull < 3; pull++) {
    await act(async () => fireEvent.scroll(screen.getByText('#1'), { nativeEvent }));
    expect(screen.queryAllByText(/something is wrong/)).toHaveLength(pull === 0 ? 1 : 0);
  }
  expect(screen.getByText('#2')).toBeTruthy();
  expect([count(getPage(2)), count(getPage(3))]).toEqual([2, 0]);
});
