import type { Page } from 'playwright-core';

/**
 * For a page to which no link leads: hands its route to the navigator of the page in front, which
 * is found among the props of the components around that page's buttons.
 */
export function openRoute(page: Page, route: { name: string; [parameter: string]: unknown }) {
  return page.waitForFunction(`[...document.querySelectorAll('[role=button]')].some((button) => {
    const key = Object.keys(button).find((name) => name.startsWith('__reactFiber'));
    let fiber = button.closest('[aria-hidden=true]') ? null : button[key];
    while (fiber && !fiber.memoizedProps?.navigator) {
      fiber = fiber.return;
    }
    fiber?.memoizedProps.navigator.goWhenSettled(${JSON.stringify(route)});
    return fiber;
  })`);
}
