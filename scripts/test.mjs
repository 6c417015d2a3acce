// Checks everything: lint, types, unit tests, the bundles of the three platforms, the generation
// of the native projects, also as a release with every outside service, and the journeys through
// the running app in a browser, as it is released and as `npm start` shows it.
import { writeSettings } from './lib/build.mjs';
import { findOrInstallBrowser, installPackages } from './lib/install.mjs';
import { runDevelopmentJourney, runJourneys } from './lib/journeys.mjs';
import { run } from './lib/run.mjs';

installPackages();
const browser = findOrInstallBrowser();

let failed = 0;
const counts = { passed: 0, failed: 0 };

async function check(name, work) {
  const result = await work;
  const passed = result.code === 0;
  console.log(`${passed ? 'ok    ' : 'FAILED'} ${name} (${result.seconds} s)`);
  if (!passed) {
    failed += 1;
    console.log(result.output.slice(-20000));
  }
  return result;
}

/** Jest says "Tests: 2 failed, 40 passed, 42 total". */
function count({ output }) {
  const summary = output.match(/^Tests:.*$/m)?.[0] ?? '';
  for (const [, number, kind] of summary.matchAll(/(\d+) (passed|failed)/g)) {
    counts[kind] += Number(number);
  }
}

await Promise.all([
  (async () => {
    await check('lint', run('eslint', ['.']));
    await check(
      'import rules',
      run('depcruise', ['--config', '.dependency-cruiser.cjs', 'App', 'index.js', 'marketplace']),
    );
    await check('formatting', run('prettier', ['--check', '--log-level', 'warn', '.']));
  })(),
  (async () => {
    await check('types', run('tsc', ['--noEmit', '--pretty', 'false']));
    count(await check('unit tests', run('jest', ['--ci', '--maxWorkers=3'])));
  })(),
  (async () => {
    await check(
      'web bundle',
      run('expo', ['export', '-p', 'web', '--output-dir', 'dist/web'], {
        env: { SETTINGS_FILE: writeSettings() },
      }),
    );
    await check(
      'release bundles for Android, iOS and web',
      run('node', ['scripts/bundle-release.mjs']),
    );
  })(),
  check('native projects', run('node', ['scripts/generate-native.mjs'])),
]);

async function checkJourneys(name, work) {
  const { code, output, passed, failed, repeated } = await check(name, work);
  counts.passed += passed;
  counts.failed += failed;
  if (code === 0 && output) {
    console.log(output.slice(-20000));
  }
  repeated.forEach((journey) => console.log('Timed out and ran again: ' + journey));
}

if (failed === 0) {
  await Promise.all([
    checkJourneys('npm start', runDevelopmentJourney(browser)),
    checkJourneys('journeys', runJourneys(browser)),
  ]);
}

console.log(`${counts.passed} passed, ${counts.failed + (counts.failed ? 0 : failed)} failed`);
process.exit(failed === 0 ? 0 : 1);
