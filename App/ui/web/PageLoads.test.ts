/*
 * Feeds `PageLoads` the calls that platforms make in their differing orders and compares the whole
 * list of reports, so that a missing, doubled or misplaced one fails.
 */
import { PageLoads } from './PageLoads';

const A = 'https://shop.example/affiliate';
const B = 'https://shop.example/home';

it.each<[string, (loads: PageLoads) => void, string[]]>([
  [
    'a redirect',
    (loads) => {
      loads.start(A);
      loads.start(B);
      loads.end(B);
    },
    [`start ${A}`, `end ${A}`, `start ${B}`, `end ${B}`],
  ],
  [
    'a page that was told of twice, and ends while the next is on its way',
    (loads) => {
      loads.start(A);
      loads.start(A);
      loads.start(B);
      // The address is B by now and the next page is loading, so this end is ignored and B stays
      // open.
      loads.end(A, '', true);
    },
    [`start ${A}`, `end ${A}`, `start ${B}`],
  ],
  ['an end that nothing announced', (loads) => loads.end(A), [`start ${A}`, `end ${A}`]],
])('gives every start its end, in order: %s', (_name, load, expected) => {
  const reports: string[] = [];
  const loads = new PageLoads(
    () => ({
      onLoadStart: (address) => reports.push('start ' + address),
      onLoadEnd: (address) => reports.push('end ' + address),
    }),
    () => undefined,
  );
  load(loads);
  // Clears the timer of a load still open, as in the second case, without reporting an end.
  loads.stop();
  expect(reports).toEqual(expected);
});
