/*
 * Checks the text that the refine bar gets for a facet or the categories: null when nothing is
 * selected, the name for a single choice, a count for several. `on` and `off` build selected and
 * unselected entries.
 */
import type { Category, Facet } from '../../core/common/types/Listing';
import { buildRefineTerms } from './buildRefineTerms';

const on = (Name: string) => ({ Name, Selected: true });
const off = (Name: string) => ({ Name, Selected: false });

// `undefined` stands for no term at all: a hidden facet appears only once something in it is
// selected.
test.each<[Facet, string | null | undefined]>([
  [{ Name: 'Color', Terms: [off('Red'), off('Blue')] }, null],
  [{ Name: 'Color', Terms: [off('Red'), on('Blue')] }, 'Blue'],
  [{ Name: 'Designer', Terms: [on('Valmorane'), on('Kestrelle')] }, '2 Designers'],
  [{ Name: 'Heel', DisplayName: 'Heels', Terms: [on('Low'), on('High')] }, '2 Heels'],
  [{ Name: 'StrapType', Hidden: true, Terms: [off('Chain')] }, undefined],
  [{ Name: 'StrapType', Hidden: true, Terms: [on('Chain')] }, 'Chain'],
])('the facet %j shows %s', (facet, value) => {
  const terms = buildRefineTerms({ Facets: [facet] });
  expect(terms[0].name).toBe('Sort by');
  expect(terms[1]?.value).toBe(value);
});

// A selected child is named in place of its parent: Bags with Totes shows "Totes". The last row
// expects 2, though four entries are selected.
test.each<[Category[], string | null]>([
  [[{ ...off('Bags'), Children: [off('Totes')] }], null],
  [[off('Shoes'), { ...on('Bags'), Children: [off('Totes')] }], 'Bags'],
  [[{ ...on('Bags'), Children: [on('Totes'), off('Clutches')] }], 'Totes'],
  [[{ ...on('Bags'), Children: [on('Totes'), on('Clutches')] }, on('Shoes')], '2 Categories'],
])('the categories %j show %s', (Categories, value) => {
  const terms = buildRefineTerms({ CategoryFacet: { Name: 'Categories', Categories } });
  expect(terms[1].value).toBe(value);
});
