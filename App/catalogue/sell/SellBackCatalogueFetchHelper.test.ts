/*
 * Checks which parts of a link reach the sell catalogue's fetch options, and which tiles close its
 * list for a given page, total, device and configuration.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { getSellBackCatalogMessage } from '../../core/store/StoreAccessors';
import { SellBackCatalogueFetchHelper } from './SellBackCatalogueFetchHelper';

// Only the message is replaced; the other accessors stay real for the code that the helper pulls
// in.
jest.mock('../../core/store/StoreAccessors', () => ({
  ...jest.requireActual('../../core/store/StoreAccessors'),
  getSellBackCatalogMessage: jest.fn(),
}));

const create = (path: string) =>
  new SellBackCatalogueFetchHelper({ path }, jest.fn(), jest.fn(), jest.fn());

test("a link's filters count, its order doesn't", () => {
  expect(create('/sell&f:Color=black&pagesize=48&sortBy=Created').getFetchOptions()).toEqual({
    path: '/sell',
    pageSize: 48,
    rawQuery: '&f:Color=black',
  });
});

// With 49 items in three columns the last row holds one product, so a tablet needs contact and
// blank. With 50 it holds two, and the contact tile fills it. Page 2 of 3 gets neither.
test.each([
  { page: 2, total: 49, isTablet: true, hasMessage: true, tiles: [] },
  { page: 3, total: 49, isTablet: false, hasMessage: true, tiles: ['contact'] },
  { page: 3, total: 49, isTablet: true, hasMessage: true, tiles: ['contact', 'blank'] },
  { page: 3, total: 50, isTablet: true, hasMessage: true, tiles: ['contact'] },
  { page: 3, total: 49, isTablet: true, hasMessage: false, tiles: [] },
])('the end of the list: %j', ({ page, total, isTablet, hasMessage, tiles }) => {
  GridLayout.isTablet = isTablet;
  jest.mocked(getSellBackCatalogMessage).mockReturnValue(hasMessage ? { ProductListing: {} } : {});
  const helper = create('/sell');
  const { products } = helper.mapToViewData({}, helper.createEmptyViewData(), {
    Products: [{ Id: 1 }],
    Context: { Paging: { PageNumber: page, TotalPages: 3, TotalItems: total } },
  });
  const closing = products.filter(({ IsDummyLastItem }) => IsDummyLastItem);
  // The blank tile is known by its empty title.
  expect(closing.map(({ Title }) => (Title ? 'contact' : 'blank'))).toEqual(tiles);
});
