// Takes the README's pictures from the last web build (npm run journeys makes one).
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { createBuyer } from '../bench/measureVisit.mjs';
import { APP, APP_PORT, MARKETPLACE } from '../journeys/ports.js';
import { findOrInstallBrowser } from './lib/install.mjs';
import { root, serve, waitFor } from './lib/run.mjs';

const PHONE = { width: 390, height: 844 };
const TABLET = { width: 1024, height: 768 };

/**
 * At a scale factor of 2 the files have twice these measures: a phone picture of 390 by 844
 * becomes 780 by 1688 pixels.
 */
const PICTURES = [
  { name: 'home-phone', path: '/', viewport: PHONE },
  { name: 'product-phone', path: '/productId/1200209', viewport: PHONE },
  { name: 'bag-phone', path: '/cart', viewport: PHONE },
  { name: 'sell-phone', path: '/sell-services', viewport: PHONE },
  { name: 'home-tablet', path: '/', viewport: TABLET },
  { name: 'product-tablet', path: '/productId/1200196', viewport: TABLET },
];

const server = serve('tsx', ['journeys/serve.ts', 'dist/web', String(APP_PORT)]);
// The browser may only come once the server answers, or the first page would fail to load.
await waitFor(MARKETPLACE + '/remote-config.json');
mkdirSync(join(root, 'docs'), { recursive: true });

const browser = await chromium.launch({ executablePath: findOrInstallBrowser() });
const buyer = await createBuyer();
for (const { name, path, viewport } of PICTURES) {
  const page = await browser.newPage({ viewport, deviceScaleFactor: 2 });
  // Each page from newPage has a storage of its own, so the buyer is put in anew every time. An
  // init script runs before the page's scripts, which therefore find the user already saved when
  // they start.
  await page.addInitScript((user) => localStorage.setItem('saved-user-data', user), buyer);
  await page.goto(APP + path);
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(2500); // the link opens, and pictures fade in
  const picture = await page.screenshot();
  // A palette holds at most 256 colours, which makes the files much smaller.
  await sharp(picture)
    .png({ palette: true })
    .toFile(join(root, 'docs', name + '.png'));
  await page.close();
}
await browser.close();
await server.stop();
