import type { Page } from 'playwright-core';
import { openApp } from './openApp';

/** What the local marketplace puts into every text message. */
const ONE_TIME_CODE = '123456';

/** The app on its me tab, and the moves that the account's journeys are made of. */
export async function openMeTab(options?: Parameters<typeof openApp>[0]) {
  const app = await openApp(options);
  await app.openTab('Me');
  return {
    ...app,
    ...buildSteps(app.page),
    getBody: (path: string) => app.findRequest(path)?.postDataJSON(),
  };
}

export function buildSteps(page: Page) {
  // A page that slides in lies above, and after, the one that is still to be seen.
  const getButton = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).last();
  const press = (name: string | RegExp) => getButton(name).click();
  const fill = (name: string, text: string) =>
    page.getByRole('textbox', { name, exact: true }).last().fill(text);
  const see = (text: string | RegExp) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).last().waitFor();
  return {
    getButton,
    press,
    fill,
    see,
    async choose(entry: string) {
      await page.getByRole('option', { name: entry }).click();
      await press(/^done$/i);
    },
    async enterCode() {
      await fill('Enter Code', ONE_TIME_CODE);
      await press('VERIFY');
    },
    async slidePuzzlePiece(toX = 210) {
      const slider = page.getByRole('slider');
      await slider.hover({ position: { x: 60, y: 38 } });
      await page.mouse.down();
      await slider.hover({ position: { x: toX, y: 38 } });
      await page.mouse.up();
    },
  };
}
