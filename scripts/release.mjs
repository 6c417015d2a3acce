// Makes what a release is built from: the native projects in android/ and ios/, and in
// dist/release the browser's app and the update for installed apps.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages } from './lib/install.mjs';
import { root, run } from './lib/run.mjs';
import { refuseExampleSettings, services, settings } from './lib/settings.js';

function fail(message) {
  console.error(message);
  process.exit(1);
}

async function runExpo(...args) {
  const { code, output } = await run('expo', args, { env: { RELEASE: '1' } });
  if (code !== 0) {
    fail(output);
  }
}

try {
  refuseExampleSettings(['prod']);
} catch (error) {
  fail(error.message);
}
installPackages();

// Generating the projects adds commands to package.json.
const packageFile = join(root, 'package.json');
const packageText = readFileSync(packageFile);
process.on('exit', () => writeFileSync(packageFile, packageText));

await runExpo('prebuild', '--clean', '--no-install');
await runExpo('export', '--output-dir', 'dist/release');

console.log(`Made android/, ios/ and dist/release.
  Outside services:     ${services.join(', ') || 'none'}
  Updates over the air: ${settings.updates?.url || 'off'}`);
