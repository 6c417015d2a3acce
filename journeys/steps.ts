import type { Page } from 'playwright-core';

type Words = string | RegExp;

/** What the local marketplace puts into every text message. */
export const ONE_TIME_CODE = '123456';

/** For so long a call-to-action button takes no second press, and nothing shows when that ends. */
export const BUTTON_LOCK_MS = 2000;

export const findButtons = (page: Page, name: Words) =>
  page.getByRole('button', { name, exact: true });

// A page that slides in lies above, and after, the one that is still to be seen: so the last.

export const findText = (page: Page, text: Words) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

export const see = (page: Page, text: Words) => findText(page, text).waitFor();

/** Not only on the page, but where it is scrolled to. */
export const seeInView = (page: Page, text: Words) =>
  findText(page, text).evaluate(
    (element) =>
      new Promise((resolve, reject) => {
        setTimeout(reject, 20000, new Error('Out of sight'));
        new IntersectionObserver(([{ isIntersecting }]) => isIntersecting && resolve(null)).observe(
          element,
        );
      }),
  );

export const press = (page: Page, name: Words) => findButtons(page, name).last().click();

/** For a list whose rows all have the button. */
export const pressFirst = (page: Page, name: Words) => findButtons(page, name).first().click();

const fill = (page: Page, name: string, text: string) =>
  page.getByRole('textbox', { name, exact: true }).last().fill(text);

/** The steps for one page, and the moves that many journeys make of them. */
export function buildSteps(page: Page) {
  return {
    getButton: (name: Words) => findButtons(page, name).last(),
    press: (name: Words) => press(page, name),
    fill: (name: string, text: string) => fill(page, name, text),
    see: (text: Words) => see(page, text),
    async choose(entry: string) {
      await page.getByRole('option', { name: entry }).click();
      await press(page, /^done$/i);
    },
    async enterCode() {
      await fill(page, 'Enter Code', ONE_TIME_CODE);
      await press(page, 'VERIFY');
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
