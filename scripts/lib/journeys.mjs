import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { APP_PORT, MARKETPLACE } from '../../journeys/ports.js';
import { root, run, serve, waitFor } from './run.mjs';

/** Runs the journeys through the web build in dist/web; `files` narrows them down. */
export async function runJourneys(browser, files = findJourneys()) {
  const server = serve('tsx', ['journeys/serve.ts', 'dist/web', String(APP_PORT)]);
  await waitFor(MARKETPLACE + '/remote-config.json');
  const result = await run('node', ['--import', 'tsx', '--test', ...files], {
    env: browser ? { CHROMIUM: browser } : {},
  });
  await server.stop();
  return result;
}

function findJourneys() {
  return readdirSync(join(root, 'journeys'))
    .filter((name) => name.endsWith('.test.ts'))
    .map((name) => join('journeys', name));
}
