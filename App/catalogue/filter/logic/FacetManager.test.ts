/*
 * Checks how FacetManager turns one fixed answer into rows, queries and counts, and what
 * normaliseQuery keeps of a query. Most cases go through open, which loads the answer and returns
 * a tap function that finds rows by name.
 */
import type { BrowseResult } from '../../../core/common/types/Product';
import { FacetManager } from './FacetManager';
import { normaliseQuery } from './normaliseQuery';

/**
 * Bags is chosen with one of its two children ticked, so taps can both add and remove. Color sits
 * in the categories' ClearUrl, which shows whether other filters survive a tap.
 */
const answer: BrowseResult = {
  CategoryFacet: {
    Name: 'Categories',
    DisplayName: 'Categories',
    Selected: true,
    ClearUrl: '/women?f:Color=2',
    Categories: [
      {
        Id: 7,
        Name: 'Bags',
        Selected: true,
        Url: '/women?bags',
        Children: [
          { Id: 71, ParentId: 7, Name: 'Totes', Selected: true },
          { Id: 72, ParentId: 7, Name: 'Clutches' },
        ],
      },
      { Id: 8, Name: 'Shoes', Url: '/women?shoes', Children: [{ Id: 81, Name: 'Pumps' }] },
    ],
  },
  Facets: [
    {
      Name: 'Designer',
      DisplayName: 'Designers',
      ClearUrl: '/women',
      Terms: [
        { Id: 12, Name: 'Bassi' },
        { Id: 40, Name: 'Sasso' },
      ],
    },
    { Name: 'Gender', Hidden: true },
    { Name: 'Color', Hidden: true, Selected: true },
  ],
};

/**
 * Passing a manager loads the answer into it a second time, with its memory of earlier taps. The
 * name given to tap must belong to an existing row.
 */
function open(Name: string, manager = new FacetManager()) {
  const facet = manager.onFetchSuccess(answer, { Name, filterString: '' });
  const tap = (name: string) =>
    manager.toggleTerm(
      facet,
      facet.Terms.find((row) => row.Name === name)!,
    );
  return { manager, facet, tap };
}

// Gender is hidden and unused, so asking for it falls back to the categories. Color is hidden too
// but selected, and stays listed. Shoes isn't chosen, so Pumps gets no row.
test('a hidden facet is listed only while in use, and only a chosen category is open', () => {
  const { manager, facet } = open('Gender');
  expect(manager.facets.map(({ Name }) => Name)).toEqual(['Categories', 'Designer', 'Color']);
  expect(facet.Terms.map(({ Name }) => Name).join()).toBe(
    'All Categories,Bags,All Bags,Totes,Clutches,Shoes',
  );
});

// Ids follow the order of the rows, not of the taps: Sasso then Bassi gives 12;40. Clutches joins
// Totes, which was ticked already. Unticking Totes leaves no subcategory, yet the count is 1
// because the category itself is still chosen.
test.each([
  ['Designer', ['Sasso', 'Bassi'], '/women&f:Designer=12;40', 2],
  ['Designer', ['Sasso', 'Sasso'], '/women', 0],
  ['Designer', ['All Designers'], '/women', 0],
  ['Categories', ['Clutches'], '/women?f:Color=2&parentcategory=7&f:Categories=71;72', 2],
  ['Categories', ['Totes'], '/women?f:Color=2', 1],
  ['Categories', ['Shoes'], '/women?shoes', 1],
  ['Categories', ['All Categories'], '/women?f:Color=2', 1],
  ['Categories', ['All Bags'], '/women?f:Color=2&f:Categories=7', 1],
])('%s: tapping %j asks for %s and counts %i', (name, rows, query, count) => {
  const { manager, facet, tap } = open(name);
  // The taps build on each other, and only the query of the last one is compared.
  expect(rows.map(tap).at(-1)).toBe(query);
  expect(manager.getSelectedTermsCount(facet)).toBe(count);
});

// The second open rebuilds the rows, yet the manager still knows '/women?bags'. Without that tap
// the row would send '/women?f:Color=2&f:Categories=7'.
test("a category's All row repeats the query of the tap that opened it", () => {
  const { manager, tap } = open('Categories');
  tap('Bags');
  expect(open('Categories', manager).tap('All Bags')).toBe('/women?bags');
});

// Neither Totes (71) nor Color appears: reset unticks the rows and empties ClearUrl, while the
// rows themselves remain tappable.
test('a tap right after clearing brings no former filter back', () => {
  const { manager, tap } = open('Categories');
  manager.reset();
  expect(tap('Clutches')).toBe('&parentcategory=7&f:Categories=72');
});

// Case is ignored, so 'SAS' finds Sasso; Bassi doesn't contain those letters in that order.
test("the shown facet's search text outlasts an answer", () => {
  const manager = new FacetManager();
  const facet = manager.onFetchSuccess(answer, { Name: 'Designer', filterString: 'SAS' });
  expect(manager.filterTerms(facet).map(({ Name }) => Name)).toEqual(['Sasso']);
});

// Everything before the first filter goes, everything after it stays, even x=1.
test.each([
  [null, ''],
  ['/women?sortBy=Prices', ''],
  ['/women?page=2&f:Color=2&x=1', '&f:Color=2&x=1'],
  ['/women&parentcategory=7&f:Categories=71', '&parentcategory=7&f:Categories=71'],
])('of the query %s, "%s" is kept', (query, kept) => {
  expect(normaliseQuery(query)).toBe(kept);
});
