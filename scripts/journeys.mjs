// Runs the browser journeys alone: npm run journeys -- [--built] [files]. With --built the last web
// build is taken as it is.
import { writeSettings } from './lib/build.mjs';
import { findOrInstallBrowser, installPackages } from './lib/install.mjs';
import { runJourneys } from './lib/journeys.mjs';
import { run } from './lib/run.mjs';

const files = process.argv.slice(2).filter((name) => name !== '--built');

installPackages();
if (!process.argv.includes('--built')) {
  const build = await run('expo', ['export', '-p', 'web', '--output-dir', 'dist/web'], {
    env: { SETTINGS_FILE: writeSettings() },
  });
  if (build.code !== 0) {
    console.error(build.output);
    process.exit(1);
  }
}
const { code, output, passed, failed, repeated } = await runJourneys(
  findOrInstallBrowser(),
  files.length ? files : undefined,
);
console.log(output);
repeated.forEach((name) => console.log('Timed out and ran again: ' + name));
console.log(`${passed} passed, ${failed} failed`);
process.exit(code);
