/*
 * Runs fetchFacets against a fake server and checks that it joins two answers: the siblings from
 * one, the chosen category and the other facets from the other.
 */
import { createTestStore } from '../../core/testing/createTestStore';
import { fakeServer } from '../../core/testing/fakeServer';
import { ProductListActions } from './ProductListActions';

test('the filter screen offers the siblings of a chosen category', async () => {
  const bags = { Name: 'Bags', Hits: 12 };
  const shoes = { Name: 'Shoes', Hits: 9 };
  const chosenBags = { Name: 'Bags', Hits: 5, Selected: true };
  const Facets = [{ Name: 'Color' }];
  // The two addresses differ only in the category parts; the color filter has to stay in both.
  const requests = fakeServer({
    'GET sg/browse?path=/women&f:Color=2': { CategoryFacet: { Categories: [shoes, bags] } },
    'GET sg/browse?path=/women&parentcategory=3&f:Categories=7;8&f:Color=2': {
      CategoryFacet: { Name: 'Categories', Categories: [chosenBags] },
      Facets,
    },
  });
  const { data } = await createTestStore().dispatch(
    ProductListActions.ActionCreator.fetchFacets({
      path: '/women',
      rawQuery: '&parentcategory=3&f:Categories=7;8&f:Color=2',
    }),
  );
  expect(requests).toHaveLength(2);
  // The order is that of the answer without the choice. "Bags" comes from the other one, with 5
  // hits and its selection instead of 12 hits.
  expect(data).toMatchObject({
    CategoryFacet: { Name: 'Categories', Categories: [shoes, chosenBags] },
    Facets,
  });
});
