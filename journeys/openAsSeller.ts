import assert from 'node:assert/strict';
import { createMember, openApp, PHONE, TABLET } from './openApp';

export const DEVICES = Object.entries({ phone: PHONE, tablet: TABLET });

/** Opens the app for a member who has a consigned piece in every state. */
export async function openAsSeller(size: typeof PHONE, path: string) {
  const app = await openApp({ member: await createMember(), size, path });
  const { page } = app;
  const bodies: Record<string, unknown>[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('account/sell') && request.method() === 'POST') {
      bodies.push(request.postDataJSON());
    }
  });
  const find = (text: string | RegExp) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).last();
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  return {
    ...app,
    find,
    button,
    press: (name: string | RegExp) => button(name).last().click(),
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
