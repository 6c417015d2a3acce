import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { MARKETPLACE_PORT } from '../../journeys/ports.js';
import { root } from './run.mjs';

/**
 * Settings for builds that the journeys and the benchmark open: the marketplace has a port of its
 * own there, so that they run beside `npm start`.
 */
export function writeTestSettings(port = MARKETPLACE_PORT) {
  const file = join(root, 'dist', `test-settings-${port}.json`);
  const example = readFileSync(join(root, 'settings.example.json'), 'utf8');
  mkdirSync(join(root, 'dist'), { recursive: true });
  writeFileSync(file, example.replaceAll('localhost:4000', `localhost:${port}`));
  return file;
}
