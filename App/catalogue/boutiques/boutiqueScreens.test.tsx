/*
 * Tests the boutique directory, a boutique's page and the holiday text. The screens are rendered
 * against a fake server whose keys are whole requests, so a changed page size or sort order fails
 * to match. Most of the cases feed in failures or malformed answers and check what the user still
 * sees, which routes were opened or which requests went out.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { settle } from '../late.testing';
import { BoutiqueDetailScreen } from './BoutiqueDetailScreen';
import { BoutiqueListScreen } from './BoutiqueListScreen';
import { buildHolidayText } from './logic/boutiqueTexts';

const getPage = (number: number) => `GET sg/boutiques?pageSize=10&pageNumber=${number}`;
/**
 * Gives House 0 up to House count - 1, all with the same link. Its query and fragment are there
 * for the route test, which checks what becomes of them.
 */
const buildDesigners = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, n) => [`House ${n}`, '/house?a=1#b']));
/**
 * Eight designers, one more than the seven that still all get chips. It has no IsMessagingEnabled,
 * so its page shows no message button.
 */
const sette = { Id: 5, Name: 'Via Sette', Url: '/boutique/sette', Designers: buildDesigners(8) };

async function reachBottom() {
  const size = { width: 390, height: 800 };
  // Content and view are equally high and the offset is 0, so 800 - 0 - 800 = 0 counts as the
  // bottom.
  const nativeEvent = { contentOffset: { y: 0 }, contentSize: size, layoutMeasurement: size };
  const [list] = screen.UNSAFE_getAllByType(ScrollView);
  fireEvent.scroll(list, { nativeEvent });
  // The second event comes while the first one's request is still open and must not cause another.
  fireEvent.scroll(list, { nativeEvent });
  await settle();
}

test('the directory asks for one page at a time, and for a failed one again', async () => {
  let second: unknown = reply(503);
  // Page 2 is answered by a function, which reads the variable at request time; assigning it later
  // changes what the retry gets.
  const requests = fakeServer({ [getPage(1)]: { Boutiques: [sette] }, [getPage(2)]: () => second });
  await renderScreen(BoutiqueListScreen, { name: 'boutiqueListing' }).focus();
  await reachBottom();
  // One null entry and one boutique with fields of the wrong type: the name must still be drawn.
  second = { Boutiques: [null, { Name: 'Rue Vieille', Designers: 'none', Description: {} }] };
  await reachBottom();
  await reachBottom();
  // The last character of the path is the page number. Page 2 appears twice because its first
  // answer was a 503; page 3 shows that the counter moved on after the retry.
  expect(requests.map(({ path }) => path.at(-1))).toEqual(['1', '2', '2', '3']);
  expect(screen.getByText('RUE VIEILLE')).toBeTruthy();
});

test('a page without a list adds nothing; one with something else in its place fails', async () => {
  // Taken in turn: the malformed answer comes first, the good one after TRY AGAIN.
  const answers = [{ Boutiques: 'none' }, { Boutiques: [sette] }];
  fakeServer({ [getPage(1)]: () => answers.shift(), [getPage(2)]: { Boutiques: null } });
  await renderScreen(BoutiqueListScreen, { name: 'boutiqueListing' }).focus();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  await settle();
  await reachBottom();
  expect(screen.getByText('VIA SETTE')).toBeTruthy();
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
});

test('seven designers have chips, and "..." opens the boutique expanded', async () => {
  const seven = { Name: 'Seven', Designers: buildDesigners(7) };
  fakeServer({ [getPage(1)]: { Boutiques: [sette, seven] } });
  const { focus, getRoutes } = renderScreen(BoutiqueListScreen, { name: 'boutiqueListing' });
  await focus();
  // Only the boutique with eight designers has a House 7, and it is left to the "..." chip.
  expect(screen.queryByText('House 7')).toBeNull();
  fireEvent.press(screen.getByText('...'));
  fireEvent.press(screen.getAllByText('House 6')[0]);
  // Leaves out the first two routes. In the brand's url both the "?" and the "#" of the link have
  // become "&".
  expect(getRoutes().slice(2)).toMatchObject([
    { boutiqueUrl: '/boutique/sette', isSpreadAllDescription: true },
    { name: 'genericLink', url: '/house&a=1&b', title: 'House 6' },
  ]);
});

describe("a boutique's page", () => {
  // The page makes two requests for the same path, told apart by sorting and page size: this one
  // for the boutique, the next for the list.
  const HEAD = 'GET sg/browse?path=/boutique/sette&sortBy=SortOrder&pageSize=10&pageNumber=1';
  const LIST =
    'GET sg/browse?path=/boutique/sette&sortBy=Created&sortDesc=true&pageSize=24&pageNumber=1';
  const buildAnswer = (TotalItems: number) => ({
    Products: [{ Id: 1, Title: 'Tote' }],
    Facets: [{ Name: 'Color', DisplayName: 'Colours' }],
    Context: { Boutique: { Summary: sette }, Paging: { TotalItems } },
  });

  async function open(head: unknown, list: unknown = buildAnswer(1)) {
    fakeServer({ [HEAD]: head, [LIST]: list });
    const page = renderScreen(BoutiqueDetailScreen, {
      name: 'boutiqueDetail',
      boutiqueUrl: sette.Url,
      boutiqueName: 'sette',
    });
    await page.focus();
    await settle();
    return page;
  }

  test('has its refine bar, and its name leads to the form even with messaging off', async () => {
    const { getRoutes } = await open(buildAnswer(1));
    expect(screen.getByText('COLOURS')).toBeTruthy();
    expect(screen.queryByText('MESSAGE')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'VIA SETTE' }));
    // The form itself isn't checked: the tap is known to have worked by the login route it leads
    // to.
    expect(getRoutes().at(-1)?.name).toBe('login');
  });

  // An undefined list falls back to the default good answer, so the first three cases fail through
  // the boutique's request alone. In the last, that request succeeds and the list's fails.
  test.each([
    ['that has no items', buildAnswer(0), undefined],
    ['without a summary', { Context: { Paging: { TotalItems: 3 } } }, undefined],
    ['that fails', reply(503), undefined],
    ['whose list fails', buildAnswer(1), reply(503)],
  ])('%s is not found', async (_case, head, list) => {
    await open(head, list);
    expect(screen.getByText('IT’S A MISMATCH!')).toBeTruthy();
  });
});

// A message counts only in holiday mode, where it replaces the sentence with the date. With
// neither message nor date the sentence remains, with nothing before its full stop.
test.each([
  [{ InHolidayMode: false, Message: 'Away' }, /^$/],
  [{ InHolidayMode: true, Message: 'Away' }, /^Away$/],
  [{ InHolidayMode: true, EndDate: '2027-03-05T12:00:00Z' }, /holiday till Mar 05, 2027\.$/],
  [{ InHolidayMode: true }, /holiday till \.$/],
])('the holiday %j reads %s', (HolidaySettings, text) => {
  expect(buildHolidayText({ HolidaySettings })).toMatch(text);
});
