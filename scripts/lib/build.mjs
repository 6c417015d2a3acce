import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { MARKETPLACE_PORT } from '../../journeys/ports.js';
import { root } from './run.mjs';

/** Where the settings expect the local marketplace. */
export const USUAL_PORT = '4000';

/**
 * Writes settings whose local marketplace has another port, and gives the file's name. That of the
 * journeys and the benchmark has one of its own, so that they run beside `npm start`.
 */
export function writeSettings(port = MARKETPLACE_PORT, source = 'settings.example.json') {
  const file = join(root, 'dist', `settings-${port}.json`);
  const settings = readFileSync(resolve(root, source), 'utf8');
  mkdirSync(join(root, 'dist'), { recursive: true });
  writeFileSync(file, settings.replaceAll('localhost:' + USUAL_PORT, 'localhost:' + port));
  return file;
}
