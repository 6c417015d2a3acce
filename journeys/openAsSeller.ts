/*
 * Opens the app as a new member with sales and gathers the moves and checks that selling journeys
 * share. It records what the app posts to the seller's address, so that a journey can check the
 * bodies as well as the screen.
 */
import assert from 'node:assert/strict';
import { createMember, openApp, PHONE, TABLET } from './openApp';
import { findButtons, findText, press } from './steps';

/**
 * Pairs of a name and a size, for running a journey once per device.
 */
export const DEVICES = Object.entries({ phone: PHONE, tablet: TABLET });

/** Opens the app for a member who has a consigned piece in every state. */
export async function openAsSeller(size: typeof PHONE, path: string) {
  const app = await openApp({ member: await createMember(), size, path });
  const { page } = app;
  // Recording starts once the app is open, so a post sent during its start is not among these.
  const bodies: Record<string, unknown>[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('account/sell') && request.method() === 'POST') {
      bodies.push(request.postDataJSON());
    }
  });
  const find = (text: string | RegExp) => findText(page, text);
  const button = (name: string | RegExp) => findButtons(page, name);
  return {
    ...app,
    find,
    button,
    press: (name: string | RegExp) => press(page, name),
    // Different calls go to one address and are told apart by `endpoint` in the body:
    // `getBodies('x')` gives those for '/api/x.json'.
    getBodies: (method: string) =>
      bodies.filter(({ endpoint }) => endpoint === `/api/${method}.json`),
    chooseAddress: async () => {
      await find('Select or add a new address').click();
      await find(/5 Battery Walk/).click();
      await button(/^USE /).click();
    },
    finish: async () => {
      assert.deepEqual(app.errors, []);
      await app.close();
    },
  };
}
