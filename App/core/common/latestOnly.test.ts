/*
 * Checks that an overtaken call never settles and learns that it is stale, while the newest passes
 * on its value or its failure.
 */
import { Deferred } from './Deferred';
import { createLatestOnly } from './latestOnly';

test('only the latest of a kind settles, and work knows whether it still is', async () => {
  const latestOnly = createLatestOnly();
  const [first, second] = [new Deferred<string>(), new Deferred<string>()];
  const settled: string[] = [];
  const effects: boolean[] = [];

  latestOnly(async (isLatest) => {
    const value = await first.promise;
    effects.push(isLatest());
    return value;
  }).then((value) => settled.push(value));
  const latest = latestOnly(second.promise);

  second.resolve('second');
  first.resolve('first');
  expect(await latest).toBe('second');
  // A timer fires after the pending promise callbacks, so a first call that settled by mistake
  // would be in `settled` by now.
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(settled).toEqual([]);
  expect(effects).toEqual([false]);

  const failing = latestOnly(Promise.reject(new Error('no answer')));
  await expect(failing).rejects.toThrow('no answer');
});
