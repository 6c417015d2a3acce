// Starts everything that developing needs: the local marketplace and the app. APP_PORT and
// MARKETPLACE_PORT choose their ports.
import { connect } from 'node:net';
import { networkInterfaces } from 'node:os';
import { USUAL_PORT, writeSettings } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';
import { serve, waitFor } from './lib/run.mjs';
import { settingsFile } from './lib/settings.js';

const EXPO_PORT = '8081';
/**
 * Ports stay strings throughout, as environment variables are, so that the comparisons with !==
 * below hold.
 */
const { APP_PORT = EXPO_PORT, MARKETPLACE_PORT = USUAL_PORT } = process.env;

const isAnswered = (port) =>
  new Promise((resolve) => {
    // A connection that opens proves that a program listens there; it is closed at once. An error,
    // such as a refused connection, counts as a free port.
    const socket = connect({ port, host: 'localhost' }, () => {
      socket.destroy();
      resolve(true);
    });
    socket.on('error', () => resolve(false));
  });

/** The first port from this one on that nobody uses: another program would pass for ours. */
async function findFreePort(port, otherPort) {
  // The marketplace does not listen yet when the app's port is sought, so asking the port would
  // not show that it is already given away. With 8081 given to the marketplace, the app gets 8082.
  const isTaken = port === otherPort || (await isAnswered(port));
  return isTaken ? findFreePort(String(Number(port) + 1), otherPort) : port;
}

const marketplacePort = await findFreePort(MARKETPLACE_PORT);
const appPort = await findFreePort(APP_PORT, marketplacePort);
const taken = [
  appPort !== APP_PORT && APP_PORT,
  marketplacePort !== MARKETPLACE_PORT && MARKETPLACE_PORT,
].filter(Boolean);
// The free ports are only proposed, not taken: the developer has to choose them by running the
// printed command.
if (taken.length > 0) {
  console.error(`Another program uses port ${taken.join(' and port ')}. End it, or take free ports:
  APP_PORT=${appPort} MARKETPLACE_PORT=${marketplacePort} npm start`);
  process.exit(1);
}

installPackages();
process.on('SIGINT', () => process.exit(0));
process.on('SIGTERM', () => process.exit(0));

serve('tsx', ['marketplace/main.ts'], { env: { PORT: marketplacePort } });
// At the usual port no settings are written; any other port needs a settings file made for it,
// which Expo is given by its path.
serve('expo', ['start', '--port', appPort], {
  env: marketplacePort !== USUAL_PORT && {
    SETTINGS_FILE: writeSettings(marketplacePort, settingsFile),
  },
});

await waitFor(`http://localhost:${marketplacePort}/remote-config.json`);
const page = await waitFor(`http://localhost:${appPort}/`, 300);

// The first visitor would wait for the bundle: ask for it now.
const script = (await page.text()).match(/<script src="([^"]+)"/)?.[1];
// The address stands in HTML, where & is written as &amp;, and may lack the host, so it is decoded
// and then resolved against the app's own.
if (script) {
  await waitFor(new URL(script.replaceAll('&amp;', '&'), `http://localhost:${appPort}/`).href, 300);
}

/**
 * A phone cannot reach this computer as localhost, so the first IPv4 address that is not internal
 * is shown.
 */
const address = Object.values(networkInterfaces())
  .flat()
  .find((entry) => entry?.family === 'IPv4' && !entry.internal)?.address;

const option = appPort === EXPO_PORT ? '' : ' --port ' + appPort;

console.log(`
The app is ready.
  In a browser:  http://localhost:${appPort}
  On a phone:    npx expo run:android${option} or npx expo run:ios${option}, in a second terminal (see the README)
  In Expo Go:    exp://${address ?? 'this-computer'}:${appPort}
  Marketplace:   http://localhost:${marketplacePort} (sign in as demo@corvane.test, password corvane)
`);
