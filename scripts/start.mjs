// Starts everything that developing needs: the local marketplace and the app.
import { networkInterfaces } from 'node:os';
import { installPackages } from './lib/install.mjs';
import { serve, waitFor } from './lib/run.mjs';

const appPort = process.env.APP_PORT ?? '8081';
const marketplacePort = process.env.MARKETPLACE_PORT ?? '4000';

installPackages();
process.on('SIGINT', () => process.exit(0));
process.on('SIGTERM', () => process.exit(0));

serve('tsx', ['marketplace/main.ts'], { env: { PORT: marketplacePort } });
serve('expo', ['start', '--port', appPort]);

await waitFor(`http://localhost:${marketplacePort}/remote-config.json`);
const page = await waitFor(`http://localhost:${appPort}/`, 300);

// The first visitor would wait for the bundle: ask for it now.
const script = (await page.text()).match(/<script src="([^"]+)"/)?.[1];
if (script) {
  await waitFor(new URL(script.replaceAll('&amp;', '&'), `http://localhost:${appPort}/`).href, 300);
}

const address = Object.values(networkInterfaces())
  .flat()
  .find((entry) => entry?.family === 'IPv4' && !entry.internal)?.address;

console.log(`
The app is ready.
  In a browser:  http://localhost:${appPort}
  On a phone:    npx expo run:android or npx expo run:ios, in a second terminal (see the README)
  In Expo Go:    exp://${address ?? 'this-computer'}:${appPort}
  Marketplace:   http://localhost:${marketplacePort} (sign in as demo@corvane.test, password corvane)
`);
