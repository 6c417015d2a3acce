// Takes the README's pictures of the home page from the last web build (npm run journeys makes one).
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { APP, APP_PORT, MARKETPLACE } from '../journeys/ports.js';
import { findOrInstallBrowser } from './lib/install.mjs';
import { root, serve, waitFor } from './lib/run.mjs';

const PICTURES = [
  { name: 'home-phone', width: 390, height: 844 },
  { name: 'home-tablet', width: 1024, height: 768 },
];

const server = serve('tsx', ['journeys/serve.ts', 'dist/web', String(APP_PORT)]);
await waitFor(MARKETPLACE + '/remote-config.json');
mkdirSync(join(root, 'docs'), { recursive: true });

const browser = await chromium.launch({ executablePath: findOrInstallBrowser() });
for (const { name, width, height } of PICTURES) {
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2 });
  await page.goto(APP);
  await page.getByRole('tab').first().waitFor();
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(1500); // pictures fade in
  const picture = await page.screenshot();
  await sharp(picture)
    .png({ palette: true })
    .toFile(join(root, 'docs', name + '.png'));
  await page.close();
}
await browser.close();
await server.stop();
