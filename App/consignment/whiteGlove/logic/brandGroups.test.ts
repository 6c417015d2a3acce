/*
 * Checks how a search narrows the brand list, on phones and on tablets, with one set of categories
 * read in Japanese. Two categories share the title Bags and one has no English name, which are the
 * cases where both lists differ.
 */
import {
  type BrandGroup,
  buildBrandSections,
  filterBrands,
  readBrandCategories,
} from './brandGroups';

const category = (en: string, ja: string, ...brands: string[]) => ({
  labels: { en: { name: en }, ja: { name: ja } },
  brands: brands.map((brand_name) => ({ brand_name })),
});

/**
 * With no Japanese name, the two Bags categories are expected to fall back to their English one.
 */
const CATEGORIES = readBrandCategories(
  {
    categories: [
      category('Bags', '', 'Ostrelle', 'Merisier'),
      category('', '靴', 'Estrella'),
      category('Bags', '', 'Trellis'),
    ],
  },
  'ja',
);

const show = (groups: BrandGroup[]) =>
  groups.map(({ title, brands }) => `${title}: ${brands.join()}`);

test.each([
  [
    '',
    ['Bags: Trellis', '靴: Estrella'],
    ['Bags: Ostrelle,Merisier', '靴: Estrella', 'Bags: Trellis'],
  ],
  ['STRELL', ['Bags: Ostrelle'], ['Bags: Ostrelle', '靴: Estrella']],
  ['x', [], []],
])('searching "%s" on phones and on tablets', (search, phone, tablet) => {
  // Spreading the Map gives its pairs in insertion order, so the order of the sections is tested
  // too.
  const sections = [...buildBrandSections(CATEGORIES, search)];
  expect(show(sections.map(([title, brands]) => ({ title, brands })))).toEqual(phone);
  expect(show(filterBrands(CATEGORIES, search))).toEqual(tablet);
});
