/*
 * Runs the two search screens against a fake server and checks what they show, request, open and
 * report. The cases turn on order: answers that come late, failures after good answers, and empty
 * results set against failed ones.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createLateAnswer, settle } from '../late.testing';
import { SearchResultScreen } from './SearchResultScreen';
import { SearchScreen } from './SearchScreen';

/**
 * The count is the service's default page size, so the key has to change along with it.
 */
const suggest = (text: string) => `GET sg/suggest?q=${text}&count=10`;

// Of the four texts "t" and "to" ask nothing. The answer for "tote" comes first and is empty, then
// the late one for "tot" still fills the page.
test('suggestions begin at three letters and are shown as they arrive', async () => {
  const late = createLateAnswer();
  const requests = fakeServer({ [suggest('tot')]: late.wait, [suggest('tote')]: {} });
  const { focus, getRoutes } = renderScreen(SearchScreen, { name: 'search' });
  await focus();
  for (const text of ['t', 'to', 'tot', 'tote']) {
    fireEvent.changeText(screen.getByLabelText('Search All'), text);
  }
  await screen.findByText('OOPS!');
  expect(requests.filter(({ path }) => path.includes('suggest'))).toHaveLength(2);

  // Four entries test the limit of three, and the second "?" in the address has to survive the
  // change of the first.
  const Popular = [1, 2, 3, 4].map((n) => ({ DisplayName: `Totes ${n}`, Url: '/search?q=a?b' }));
  await late.give({ Popular, Designers: 'none' });
  expect(screen.queryByText('Totes 4')).toBeNull();
  fireEvent.press(screen.getByText('Totes 3'));
  expect(getRoutes().at(-1)).toMatchObject({
    searchBoxDisplayText: 'Totes 3',
    fetchOptions: { path: '/search&q=a?b' },
  });
});

// The failure for "tote" is tried twice: after a filled answer, whose row stays, and after an
// empty one, where the page for no results has to go.
test('suggestions that fail leave the former ones, and never pass for no results', async () => {
  fakeServer({
    [suggest('tot')]: { Popular: [{ DisplayName: 'Totes', Url: '/totes' }] },
    [suggest('totx')]: {},
    [suggest('tote')]: reply(503),
  });
  await renderScreen(SearchScreen, { name: 'search' }).focus();
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Search All'), text);
    await settle();
  };
  await type('tot');
  await type('tote');
  screen.getByText('Totes');
  screen.getByText(/something is wrong/);
  await type('totx');
  screen.getByText('SEARCH AGAIN');
  await type('tote');
  expect(screen.queryByText('SEARCH AGAIN')).toBeNull();
});

// The first done key meets an empty box and must open nothing. The array has to match in length
// too, so exactly one route may follow the first two.
test("the sell catalogue's search asks nothing until the done key", async () => {
  const requests = fakeServer({});
  const { focus, getRoutes } = renderScreen(SearchScreen, {
    name: 'search',
    isNeedSuggestion: false,
    path: '/sell',
  });
  await focus();
  const box = screen.getByLabelText('Search your product in Sell Catalog');
  fireEvent(box, 'submitEditing');
  fireEvent.changeText(box, 'tote');
  fireEvent(box, 'submitEditing');
  expect(requests).toEqual([]);
  expect(getRoutes().slice(2)).toMatchObject([{ fetchOptions: { query: 'tote', path: '/sell' } }]);
});

// An empty product list is a completed search and is reported once; a 503 or a list that is no
// list shows the failure page and reports nothing.
test.each([
  [undefined, { Products: [] }, 'SEARCH AGAIN', 1],
  ['/sell', { Products: [] }, /CAN'T FIND THE ITEM/, 1],
  [undefined, reply(503), 'IT’S A MISMATCH!', 0],
  ['/sell', { Products: 'none' }, 'IT’S A MISMATCH!', 0],
])('a search under %s that is answered with %j says %s', async (path, answer, text, reports) => {
  // The spy outlives a case, so its calls are cleared, or earlier reports would be counted again.
  const send = jest.spyOn(AnalyticsManager, 'send').mockClear();
  fakeServer({
    [`GET sg/browse?path=${path ?? 'allproducts'}&pageSize=24&pageNumber=1&query=ab`]: answer,
  });
  const { focus } = renderScreen(SearchResultScreen, {
    name: 'searchResult',
    fetchOptions: { query: 'ab', path },
    tracking: 'SEARCH_DONE',
  });
  await focus();
  await settle();
  expect(screen.getByText(text)).toBeTruthy();
  expect(send.mock.calls.filter(([event]) => event === 'SEARCH_DONE')).toHaveLength(reports);
});
