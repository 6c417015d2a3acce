import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { APP_PORT, MARKETPLACE } from '../../journeys/ports.js';
import { root, run, serve, waitFor } from './run.mjs';

/** The journeys of iOS and Android, which run in jest and not in a browser. */
const PHONES = join('journeys', 'phones');

/**
 * Runs the journeys through the web build in dist/web; `files` narrows them down. A browser on a
 * busy machine can be too slow once, while a fault of the app shows twice: a journey that failed
 * runs once more, alone, and is named in `repeated`.
 */
export async function runJourneys(browser, files = findJourneys()) {
  const started = Date.now();
  const server = serve('tsx', ['journeys/serve.ts', 'dist/web', String(APP_PORT)], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  await waitFor(MARKETPLACE + '/remote-config.json');

  const waiting = [...files];
  const results = [];
  const work = async () => {
    for (let file = waiting.shift(); file; file = waiting.shift()) {
      results.push(await runFile(file, browser));
    }
  };
  await Promise.all(Array.from({ length: Math.ceil(availableParallelism() / 2) }, work));

  const total = { code: 0, output: '', passed: 0, failed: 0, repeated: [] };
  for (const first of results) {
    let last = first;
    total.passed += first.passed;
    if (first.failed.length > 0) {
      total.repeated.push(...first.failed.map((name) => `${first.file}: ${name}`));
      last = await runFile(first.file, browser, first.failed);
      total.passed += last.passed;
      total.failed += last.failed.length;
    }
    if (first.code !== 0) {
      total.output += pickFailures(last.code === 0 ? first.output : last.output);
      total.code ||= last.code;
    }
  }
  await server.stop();
  return { ...total, seconds: Math.round((Date.now() - started) / 1000) };
}

/** Runs the named journeys of a file, or all; gives how many passed and the names of the others. */
async function runFile(file, browser, names = []) {
  if (file === PHONES) {
    const result = await run('jest', ['--ci', '--config', join(PHONES, 'jest.config.js')]);
    const passed = result.code === 0 ? Number(/^Tests:.* (\d+) passed/m.exec(result.output)[1]) : 0;
    return { ...result, file, passed, failed: result.code === 0 ? [] : ['iOS and Android'] };
  }
  // A file that breaks as a whole is reported under its own path, and runs again as a whole.
  const only = names
    .filter((name) => !name.endsWith(file))
    .map((name) => `--test-name-pattern=^${name.replace(/[^\w\s]/g, '.')}$`);
  const result = await run(
    'node',
    ['--import', 'tsx', '--test', '--test-reporter=tap', ...only, file],
    { env: browser ? { CHROMIUM: browser } : {} },
  );
  // Of a group only its members count: they are what can be picked by name.
  const reports = result.output.matchAll(/^ *not ok \d+ - (.*)\n.*\n.*\n(?! *type: 'suite')/gm);
  const failed = [...reports].map(([, name]) => name.replace(/\\(.)/g, '$1'));
  const passed = Number(/^# pass (\d+)$/m.exec(result.output)?.[1] ?? 0);
  // A name that picks no journey must not pass for one that has been mended.
  return { ...result, file, passed, failed, code: result.code || (passed > 0 ? 0 : 1) };
}

/** The runner's reports of what failed, without the thousand that passed. */
function pickFailures(output) {
  return output.match(/^ *not ok [^]*?^ *\.\.\.\n/gm)?.join('') ?? output;
}

function findJourneys() {
  const inBrowser = readdirSync(join(root, 'journeys')).filter((name) => name.endsWith('.test.ts'));
  // The longest run begins first.
  const names = new Set(['faults.test.ts', ...inBrowser]);
  return [PHONES, ...[...names].map((name) => join('journeys', name))];
}
