/*
 * Runs each row of one table through the three functions of sellProgress, so that the current
 * step, the latest result and the shown steps are checked against the same sell.
 */
import { getCurrentStep, getLatestResult, getShownSteps, type StepResults } from './sellProgress';

const [BUSY, DONE, FAILED] = ['in_progress', 'success', 'failed'];

// prettier-ignore
test.each<[StepResults, number | null, string, string]>([
  [{ Collection: DONE, Verification: BUSY, Payment: '' }, 2, BUSY, 'Collection Verification (Payment)'],
  [{ Collection: DONE, Verification: FAILED, Return: BUSY }, 3, BUSY, 'Collection Verification Return'],
  [{ Collection: DONE, Verification: DONE, Payment: DONE }, 3, DONE, 'Collection Verification Payment'],
  [{ Collection: FAILED, Verification: '' }, 1, FAILED, 'Collection (Verification)'],
  [{ Payment: BUSY, Return: '', Verification: DONE }, 3, BUSY, 'Collection Verification (Return) Payment'],
  [{ Collection: '', Verification: '' }, null, '', 'Collection (Verification)'],
])('%j is at step %s, last "%s", and lights %s', (results, step, latest, shown) => {
  expect(getCurrentStep(results)).toBe(step);
  expect(getLatestResult(results)).toBe(latest);
  // Unlit steps go in brackets, which puts order and light into one string: a failed Collection
  // with an empty Verification reads 'Collection (Verification)'.
  const names = getShownSteps(results).map((each) => (each.isLit ? each.step : `(${each.step})`));
  expect(names.join(' ')).toBe(shown);
});
