/*
 * Checks which products are reported as seen. `view(2, 6)` stands for six products on screen from
 * index 2 on, and each report is logged as its first index and its length.
 */
import { ImpressionReporter, type ViewedProduct } from './ImpressionReporter';

const view = (first: number, count: number): ViewedProduct[] =>
  Array.from({ length: count }, (_, place) => ({ item: {}, index: first + place }));

test('products count as seen at the first showing, and where the list comes to rest', () => {
  const seen: [number, number][] = [];
  const reporter = new ImpressionReporter((products) =>
    seen.push([products[0].index, products.length]),
  );
  reporter.update([]);
  reporter.update(view(0, 4));
  reporter.update(view(2, 6));
  reporter.update(view(8, 4));
  expect(seen).toEqual([[0, 4]]);
  // Only the first of these two rests reports, as the second finds the same products.
  reporter.comeToRest();
  reporter.comeToRest();
  reporter.update(view(8, 6));
  reporter.comeToRest();
  reporter.update([]);
  reporter.comeToRest();
  expect(seen).toEqual([
    [0, 4],
    [8, 4],
    [8, 6],
  ]);
});
