import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { APP_PORT, MARKETPLACE, MARKETPLACE_PORT } from '../../journeys/ports.js';
import { readTestRun } from './readTestRun.js';
import { root, run, serve, waitFor } from './run.mjs';

/** The journeys of iOS and Android, which run in jest and not in a browser. */
const PHONES = join('journeys', 'phones');

/** Runs the journeys through the web build in dist/web; `files` narrows them down. */
export async function runJourneys(browser, files = findJourneys()) {
  const server = serve('tsx', ['journeys/serve.ts', 'dist/web', String(APP_PORT)], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  await waitFor(MARKETPLACE + '/remote-config.json');
  const result = await runFiles(browser, files);
  await server.stop();
  return result;
}

/**
 * Starts what `npm start` starts, on ports of its own, and buys something there. The development
 * build loads its modules one by one and strictly, so it can break where the built app works.
 */
export async function runDevelopmentJourney(browser) {
  const marketplacePort = MARKETPLACE_PORT + 2;
  const appPort = marketplacePort + 1;
  const start = serve('node', ['scripts/start.mjs'], {
    env: {
      APP_PORT: String(appPort),
      MARKETPLACE_PORT: String(marketplacePort),
      SETTINGS_FILE: 'settings.example.json',
    },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  await waitFor(`http://localhost:${appPort}/`, 300);
  const files = [join('journeys', 'development', 'purchase.test.ts')];
  const result = await runFiles(browser, files, { TEST_PORT: String(marketplacePort) });
  await start.stop();
  return result;
}

/**
 * Runs files of journeys against the servers that are up. On a busy machine a browser can be too
 * slow once: journeys that timed out run once more, alone, and are named in `repeated`. Nothing else
 * is forgiven, since a fault of timing shows only sometimes.
 */
async function runFiles(browser, files, env = {}) {
  const started = Date.now();
  const waiting = [...files];
  const results = [];
  const work = async () => {
    for (let file = waiting.shift(); file; file = waiting.shift()) {
      results.push(await runFile(file, browser, env));
    }
  };
  await Promise.all(Array.from({ length: Math.ceil(availableParallelism() / 2) }, work));

  const total = { code: 0, output: '', passed: 0, failed: 0, repeated: [] };
  const add = ({ file, code, hasEnded = true, complaints, passed, failed }) => {
    total.passed += passed;
    if (code !== 0) {
      total.code = code;
      // A file may also fail as a whole.
      total.failed += Math.max(1, failed.length);
      total.output += `${file} ${hasEnded ? 'failed' : 'broke off'}:\n${complaints}\n`;
    }
  };
  for (const first of results) {
    if (first.onlyTimedOut) {
      total.repeated.push(...first.failed.map((name) => `${first.file}: ${name}`));
      total.passed += first.passed;
      total.output += `${first.file} timed out:\n${first.complaints}\n`;
      add(await runFile(first.file, browser, env, first.failed));
    } else {
      add(first);
    }
  }
  return { ...total, seconds: Math.round((Date.now() - started) / 1000) };
}

/** Runs the named journeys of a file, or all. */
async function runFile(file, browser, env, names = []) {
  if (file === PHONES) {
    const { code, output } = await run('jest', [
      '--ci',
      '--config',
      join(PHONES, 'jest.config.js'),
    ]);
    const passed = Number(/^Tests:.* (\d+) passed/m.exec(output)?.[1] ?? 0);
    return { file, code, complaints: output, passed, failed: [] };
  }
  const only = names.map((name) => `--test-name-pattern=^${name.replace(/[^\w\s]/g, '.')}$`);
  // Not under `node --test`, which keeps quiet about a file that breaks off after a failure.
  const { code, output } = await run(
    'node',
    ['--import', 'tsx', '--test-reporter=tap', ...only, file],
    { env: { ...env, ...(browser && { CHROMIUM: browser }) } },
  );
  const result = readTestRun(output);
  // A name that picks no journey must not pass for one that has been mended.
  const isWhole = result.passed >= Math.max(1, names.length);
  return { ...result, file, code: code || (isWhole ? 0 : 1) };
}

function findJourneys() {
  const inBrowser = readdirSync(join(root, 'journeys')).filter((name) => name.endsWith('.test.ts'));
  // The longest run begins first.
  const names = new Set(['faults.test.ts', ...inBrowser]);
  return [PHONES, ...[...names].map((name) => join('journeys', name))];
}
