/*
 * Checks how size guide content becomes tables: the choice of notes, the merging of headings, and
 * the null for content of another shape.
 */
import { readSizeGuide } from './readSizeGuide';

test('notes depend on the table and its tab', () => {
  const types = ['clothing', 'top', 'shirt', 'shoes'].map((name) => ({ name }));
  const tabs = readSizeGuide({ category: [{ types }, { types }] });
  expect(tabs?.map((tables) => tables.map(({ notes }) => notes))).toEqual([
    ['womenClothing', 'top', null, null],
    [null, 'top', 'shirt', null],
  ]);
});

// The rows come from the first size, so JP, listed only by the second, gets none. The first UK
// value wins over the repeated one, a null size makes no column, and M without countries leaves
// blanks.
test('headings span their groups, and values stay in their rows whatever a size lists', () => {
  const uk = (value: string) => ({ display: 'UK', value });
  const eu = (value: string) => ({ display: 'EU', value });
  const sizes = [
    { display: 'S', countries: [uk('6'), eu('34'), uk('7')] },
    { display: 'S', countries: [eu('36'), { display: 'JP', value: '7' }, uk('8')] },
    null,
    { display: 'M' },
  ];
  const [[table], men] = readSizeGuide({ category: [{ types: [{ sizes }] }] })!;
  expect(table.headings).toEqual([
    { text: 'S', span: 2 },
    { text: 'M', span: 1 },
  ]);
  expect(table.rows).toEqual([
    { name: 'UK', values: ['6', '8', ''] },
    { name: 'EU', values: ['34', '36', ''] },
  ]);
  expect(men).toEqual([]);
});

test.each([null, { status: 503 }, { category: 'women' }])('%j is no size guide', (content) => {
  expect(readSizeGuide(content)).toBeNull();
});
