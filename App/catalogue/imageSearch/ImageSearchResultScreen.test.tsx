/*
 * Runs the image search screen against a spied visual search, so that each test decides when and
 * with what a search is answered. It covers paging, the row of product types and a failing search.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VisenzeBridge, type VisualSearchResult } from '../../core/platform/visualSearch';
import { fakeServer } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ProductListView } from '../components/ProductListView';
import { settle } from '../late.testing';
import { ImageSearchResultScreen } from './ImageSearchResultScreen';

/**
 * A price above the discounted 900 marks a reduced product: 1200 is expected back as
 * StrikethroughPrice, while an equal price gives 0.
 */
const buildMatch = (id: number, price = 900) => ({
  product_url: `https://shop.example/sg/red-tote-${id}`,
  im_url: '',
  price,
  discounted_price: '900',
  title: `Tote ${id}`,
  category: 'Bags',
});

/**
 * The focus is needed because the screen builds its list on first focus, not on mounting.
 */
async function open() {
  const page = renderScreen(ImageSearchResultScreen, {
    name: 'imageSearchResult',
    image: 'file:///photo.jpg',
    boutiqueName: 'IMAGE SEARCH',
  });
  await page.focus();
  return page;
}

/**
 * The spy does nothing by itself, so a search stays open until answer is called.
 */
async function openWithService() {
  const search = jest.spyOn(VisenzeBridge, 'searchByUri').mockImplementation(() => undefined);
  const page = await open();
  const getList = () => screen.UNSAFE_getByType(ProductListView).props;
  return {
    ...page,
    // Type and page number are the third and fourth arguments of a search.
    getSearches: () => search.mock.calls.map(([, , type, number]) => `${type} ${number}`),
    getProducts: () => getList().getProductViewData().products,
    reachEnd: () => act(async () => getList().onEndReached()),
    // Calls back the latest search, so an earlier one that is still open can't be answered with
    // it.
    answer: async (...result: VisualSearchResult) => {
      await act(async () => search.mock.calls.at(-1)?.[1](result));
      await settle();
    },
  };
}

// Takes the spy away again; the last test relies on the real search function.
afterEach(() => jest.restoreAllMocks());

// The second reachEnd comes while page 2 is awaited and sends nothing. Page 2 repeats product 1,
// which is kept once. Page 3 holds only the known product 2, so the last reachEnd asks for no page
// 4.
test('pages are searched one at a time, until one brings nothing new', async () => {
  const { answer, reachEnd, getSearches, getProducts } = await openWithService();
  await answer([buildMatch(1)], []);
  await reachEnd();
  await reachEnd();
  await answer([buildMatch(1), buildMatch(2, 1200)], []);
  await reachEnd();
  await answer([buildMatch(2)], []);
  await reachEnd();
  expect(getSearches()).toEqual(['all 1', 'all 2', 'all 3']);
  expect(getProducts()).toMatchObject([
    { Id: '1', Price: 900, StrikethroughPrice: 0 },
    { Id: '2', Price: 900, StrikethroughPrice: 1200 },
  ]);
});

// The types arrive with an empty list and can still be pressed. The later answer names Pumps,
// which must not replace them.
test("the first answer's types stay, also over a list without matches", async () => {
  const { answer, getSearches } = await openWithService();
  await answer([], ['Bags', 'Shoes'], 0);
  fireEvent.press(screen.getByText('Shoes'));
  await answer([], ['Pumps']);
  expect(getSearches()).toEqual(['all 1', 'Shoes 1']);
  expect(screen.getByRole('radio', { name: 'Shoes', checked: true })).toBeTruthy();
  expect(screen.queryByText('Pumps')).toBeNull();
});

test('a search that fails ends on the not-found view', async () => {
  fakeServer({});
  await open();
  expect(await screen.findByText('IT’S A MISMATCH!')).toBeTruthy();
});
