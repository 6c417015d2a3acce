/*
 * Checks readTestRun against what Node's runner really prints. Each case becomes a small test file
 * in a shared temporary folder and runs in a process of its own; its TAP output is then parsed and
 * compared with the expected fields and complaints. A passing journey stands at the start of each
 * file, and its report must be gone from the complaints.
 */
import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readTestRun } from './readTestRun';

const folder = mkdtempSync(join(tmpdir(), 'test-run-'));
afterAll(() => rmSync(folder, { recursive: true }));

const TIME_OUT = `Object.assign(new Error('Timeout 500ms'), { name: 'TimeoutError' })`;

/** Runs journeys for real, so that a new version of the runner can't say things in other words. */
async function runProbe(name: string, journeys: string) {
  const file = join(folder, name + '.mjs');
  writeFileSync(
    file,
    `import assert from 'node:assert/strict';
    import { describe, test } from 'node:test';
    test('fine', () => {});
    ${journeys}`,
  );
  const output = await new Promise<string>((resolve) => {
    // Node exits with an error when a journey fails, so the error is ignored and only the printed
    // text counts.
    execFile('node', ['--test-reporter=tap', file], (_error, text) => resolve(text));
  });
  return readTestRun(output);
}

// In 'wrong' the compared data itself holds the name TimeoutError, which must not pass for a
// time-out. In 'late' the only reported failure is a time-out, yet the error after a finished
// journey keeps onlyTimedOut false.
test.each([
  ['passed', `describe('group', () => { test('b', () => {}); });`, { failed: [] }, /^$/],
  [
    'timed-out',
    `describe('group', () => {
      test('page: "{}" #1', () => { throw ${TIME_OUT}; });
      test('slow', { timeout: 50 }, () => new Promise((end) => setTimeout(end, 500)));
    });`,
    { failed: ['page: "{}" #1', 'slow'], onlyTimedOut: true },
    /Timeout 500ms[^]*timed out after 50ms/,
  ],
  [
    'wrong',
    `test('waits', () => { throw ${TIME_OUT}; });
    test('sends once', () => assert.deepEqual({ name: 'TimeoutError' }, {}, 'Sent twice'));`,
    { failed: ['waits', 'sends once'] },
    /Sent twice/,
  ],
  [
    'broken-off',
    `test('waits', () => { throw ${TIME_OUT}; });
    test('dies', () => new Promise(() => setTimeout(() => process.exit(), 200)));
    test('lost', () => {});`,
    { failed: ['waits'], hasEnded: false },
    /Timeout 500ms/,
  ],
  [
    'late',
    `test('waits', () => { throw ${TIME_OUT}; });
    test('ends early', () => { setTimeout(() => assert.fail('Too late'), 20); });
    test('goes on', () => new Promise((end) => setTimeout(end, 200)));`,
    { failed: ['waits'] },
    /Too late/,
  ],
])('tells what a run came to: %s', async (name, journeys, expected, complaints) => {
  const run = await runProbe(name, journeys);
  // A case states only what differs from these defaults, as its fields are spread over them.
  expect(run).toMatchObject({ hasEnded: true, onlyTimedOut: false, ...expected });
  expect(run.complaints).toMatch(complaints);
  expect(run.complaints).not.toMatch(/ok \d+ - fine|# Subtest|^# pass/m);
});
