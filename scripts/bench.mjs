// Measures the app's production build in a browser against the least that the same tools can do:
// an empty app, and a bare list. The ratios mean the same on every machine, though all figures of
// time want a quiet one.
import { chromium } from 'playwright-core';
import { measureScrolling } from '../bench/measureScrolling.mjs';
import { measureStart } from '../bench/measureStart.mjs';
import { measureVisit } from '../bench/measureVisit.mjs';
import { openProducts } from '../bench/openProducts.mjs';
import { APP_PORT, MARKETPLACE } from '../journeys/ports.js';
import { writeSettings } from './lib/build.mjs';
import { findOrInstallBrowser, installPackages } from './lib/install.mjs';
import { root, run, serve, waitFor } from './lib/run.mjs';

const ROUNDS = 9;
const PRODUCTS = 5000;
const TRANSITION_MS = 280;
const APP = { folder: '.', build: 'dist/bench/app', port: APP_PORT };
const EMPTY = { folder: 'bench/empty', build: 'dist/bench/empty', port: APP_PORT + 1 };
const LIST = { folder: 'bench/list', build: 'dist/bench/list', port: APP_PORT + 2 };

const getAddress = ({ port }) => `http://localhost:${port}/`;

async function runOrFail(...command) {
  const { code, output } = await run(...command);
  if (code !== 0) {
    throw new Error(output);
  }
}

function build({ folder, build: output }) {
  return runOrFail('expo', ['export', '-p', 'web', '--output-dir', `${root}/${output}`], {
    cwd: `${root}/${folder}`,
    env: { SETTINGS_FILE: writeSettings() },
  });
}

function getMedian(numbers) {
  return numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];
}

/** The home page stands when its first banner does: its texts are drawn together with the picture. */
const isHomeVisible = () =>
  [...document.images].some(
    ({ src, complete, naturalWidth }) =>
      src.includes('/images/banners/') && complete && naturalWidth,
  );
const isProductVisible = () => document.body.textContent.includes('ADD TO BAG');
const isTextVisible = () => Boolean(document.getElementById('root')?.textContent);

/** Gives a way to pick a figure of the starts: its medians for the app and for the empty one. */
async function measureStarts(browser, isSlowPhone) {
  const starts = { app: [], empty: [] };
  // The first round warms up the servers. Taking turns, both see the same weather.
  for (let round = 0; round <= ROUNDS; round++) {
    const app = await measureStart(browser, getAddress(APP), isHomeVisible, isSlowPhone);
    const empty = await measureStart(browser, getAddress(EMPTY), isTextVisible, isSlowPhone);
    if (round > 0) {
      starts.app.push(app);
      starts.empty.push(empty);
    }
  }
  return (name) =>
    Object.values(starts).map((results) => getMedian(results.map((result) => result[name])));
}

async function compareStarts(browser) {
  const pick = await measureStarts(browser, false);
  const pickSlow = await measureStarts(browser, true);
  printTable(
    'First page',
    ['app', 'empty app'],
    [
      ['script, KB', pick('bytes').map(toKilobytes), 'app at most 1,200'],
      ['time until it stands, ms', pick('time'), 'at most 1.5'],
      ['longest block, ms', pick('longestBlock')],
      ['slow phone: it stands, ms', pickSlow('time'), 'at most 1.5'],
      ['slow phone: block, ms', pickSlow('longestBlock')],
    ],
  );
  return pick('bytes')[0];
}

async function reportVisit(browser, firstPageBytes) {
  const link = await measureStart(browser, getAddress(APP) + 'productId/1200196', isProductVisible);
  const { fetchingAhead, typing, tabs, products, memory } = await measureVisit(
    browser,
    getAddress(APP),
  );
  const quick = 1.5 * TRANSITION_MS;
  printTable(
    'A visit',
    ['app', 'limit'],
    [
      ['product link, more KB', [toKilobytes(link.bytes - firstPageBytes), 300]],
      ['block fetching ahead, ms', [fetchingAhead, 50]],
      ['block typing a card, ms', [typing, 50]],
      ['first product, ms', [products[0], quick]],
      ['a product, ms', [getMedian(products), quick]],
      ...Object.entries(tabs).map(([name, time]) => [`first ${name} tab, ms`, [time, quick]]),
      ['KB after 30 and 10 products', [memory[2], memory[0]].map(toKilobytes), 'level'],
    ],
  );
}

async function compareScrolling(browser) {
  const app = await measureScrolling(await openProducts(browser, getAddress(APP), PRODUCTS));
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(getAddress(LIST));
  await page.getByText('Product 1', { exact: true }).waitFor();
  const list = await measureScrolling(page);

  const pick = (choose) => [choose(app), choose(list)];
  printTable(
    `${PRODUCTS} products`,
    ['app', 'bare list'],
    [
      ['elements on the page', pick(({ elements }) => elements), 'app under 400'],
      ['memory after a pass, KB', pick(({ memory }) => toKilobytes(memory[0]))],
      ['memory after another, KB', pick(({ memory }) => toKilobytes(memory[1])), 'as before'],
      ['frames in a fling', pick(({ frames }) => frames)],
      ['… with missing rows', pick(({ blankFrames }) => blankFrames), '0'],
      ['longest block, ms', pick(({ longestFrame }) => longestFrame), 'none over 50'],
    ],
  );
}

const toKilobytes = (bytes) => bytes / 1000;

/** A block of 0 ms was shorter than browsers report. */
function printTable(title, columns, rows) {
  const print = (name, cells, goal = '') =>
    console.log(name.padEnd(28) + cells.map((cell) => cell.padStart(11)).join('') + '   ' + goal);
  print(`\n${title}`.padEnd(29), [...columns, 'ratio'], 'goal');
  for (const [name, [own, other], goal] of rows) {
    const ratio = other > 0 ? (own / other).toFixed(2) : '';
    print(name, [own.toFixed(), other.toFixed(), ratio], goal);
  }
}

installPackages();
// Only the empty app has a navigation library: it stays out of the app's own packages.
await runOrFail('npm', ['install', '--legacy-peer-deps', '--no-package-lock', '--no-audit'], {
  cwd: `${root}/${EMPTY.folder}`,
});
const executablePath = findOrInstallBrowser();
for (const app of [APP, EMPTY, LIST]) {
  await build(app);
}
const builds = [APP, EMPTY, LIST].flatMap(({ build: folder, port }) => [folder, String(port)]);
serve('tsx', ['journeys/serve.ts', ...builds]);
await waitFor(MARKETPLACE + '/remote-config.json');

const browser = await chromium.launch({ executablePath });
await reportVisit(browser, await compareStarts(browser));
await compareScrolling(browser);
await browser.close();
process.exit(0);
