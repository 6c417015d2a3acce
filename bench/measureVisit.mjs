/*
 * Plays one member's visit in a phone-sized page and times it from inside that page. A script
 * installed before loading signs the member in, collects long tasks in `window.blocks` and offers
 * `window.timeUntil`, which the visit arms before each timed tap and reads back through
 * `window.taken`. The steps depend on each other: the tabs end on the shop, products open from
 * there, and the bag must hold a piece for checkout to be reached.
 */
import { MARKETPLACE } from '../journeys/ports.js';

const PHONE = { width: 390, height: 844 };
/** The app fetches its other screens from 3 s after its start. */
const FETCHED_AHEAD_MS = 9000;
const PRODUCTS_OPENED = 30;
const TAB_TEXTS = { Shop: '6,000 Items', Bag: 'CHECKOUT', Sell: 'GET AN OFFER', Me: 'Hi, ' };

/** Runs in the page, before anything else. */
function prepare(user) {
  // Init scripts run in embedded frames too; those need neither the sign-in nor the timers.
  if (window !== window.top) {
    return;
  }
  localStorage.setItem('saved-user-data', user);
  window.blocks = [];
  new PerformanceObserver((list) => window.blocks.push(...list.getEntries())).observe({
    type: 'longtask',
  });
  /** Milliseconds from the next tap until one more element shows the text, in its final place. */
  window.timeUntil = (text) => {
    const findPlaces = () =>
      [...document.querySelectorAll('[dir=auto]')]
        .filter((element) => element.textContent.includes(text))
        .filter((element) => !element.closest('[aria-hidden=true]'));
    // Elements that already show the text don't count, so 'SGD' on the list's own cells can't end
    // the timing of a product.
    const known = new Set(findPlaces());
    window.taken = new Promise((resolve, reject) => {
      const look = (start) => {
        const found = findPlaces().find((element) => !known.has(element));
        // A screen sliding in from the right has its text early, but counts once its right edge is
        // within the window.
        if (found && found.getBoundingClientRect().right <= window.innerWidth) {
          resolve(performance.now() - start);
        } else if (performance.now() - start > 10000) {
          reject(new Error(text + ' never stood on the page'));
        } else {
          requestAnimationFrame(() => look(start));
        }
      };
      // The clock starts at the tap's own time stamp, so a wait before this listener runs is
      // included.
      window.addEventListener('click', ({ timeStamp }) => look(timeStamp), {
        once: true,
        capture: true,
      });
    });
  };
}

/** A member with a piece in the bag, as the app keeps one on the device. */
export async function createBuyer() {
  const member = await (await fetch(MARKETPLACE + '/trial-members', { method: 'POST' })).json();
  await fetch(MARKETPLACE + '/api/sg/basket', {
    method: 'POST',
    headers: { authorization: 'Bearer ' + member.token, 'content-type': 'application/json' },
    body: JSON.stringify({ ProductId: 1200209 }),
  });
  return JSON.stringify({ ApiToken: member.token, Locale: 'sg' });
}

/** One member's visit, from the home page over the tabs and products to the card form. */
export async function measureVisit(browser, address) {
  const page = await browser.newPage({ viewport: PHONE });
  const devTools = await page.context().newCDPSession(page);
  const press = (name) => page.getByRole('button', { name, exact: true }).last().click();
  const getTab = (name) => page.getByRole('tab', { name: new RegExp('^' + name) });
  const time = async (target, text) => {
    // Arms the timer before the tap. The promise stays in `window.taken`; returned from here, it
    // would be awaited before any click.
    await page.evaluate((wanted) => window.timeUntil(wanted), text);
    await target.click();
    return page.evaluate(() => window.taken);
  };
  const findLongestBlock = async (work) => {
    await page.evaluate(() => (window.blocks = []));
    await work();
    return page.evaluate(() => Math.max(0, ...window.blocks.map(({ duration }) => duration)));
  };

  await page.addInitScript(prepare, await createBuyer());
  await page.goto(address);
  await getTab('Home').waitFor();
  await page.waitForTimeout(2000);
  const fetchingAhead = await findLongestBlock(() => page.waitForTimeout(FETCHED_AHEAD_MS));

  const tabs = {};
  // Shop comes last because the products are opened from it.
  for (const name of ['Bag', 'Sell', 'Me', 'Shop']) {
    tabs[name] = await time(getTab(name), TAB_TEXTS[name]);
  }
  await page.getByRole('button', { name: /^TAP HERE/ }).click();

  const products = [];
  const memory = [];
  for (let count = 1; count <= PRODUCTS_OPENED; count++) {
    // Goes through cells 1, 2, 3, 0 and round again, so 30 visits reopen the same four places.
    const cell = page.getByRole('link', { name: /SGD/ }).nth(count % 4);
    products.push(await time(cell, 'SGD'));
    await page.waitForTimeout(300);
    await press('Back');
    await getTab('Shop').waitFor();
    // Collecting garbage first leaves the memory still held; 30 products give three readings,
    // after 10, 20 and 30.
    if (count % 10 === 0) {
      await devTools.send('HeapProfiler.collectGarbage');
      memory.push((await devTools.send('Runtime.getHeapUsage')).usedSize);
    }
  }

  await getTab('Bag').click();
  await press(/^CHECKOUT/);
  await press('NEXT');
  await page.getByRole('radio', { name: 'Credit or debit card' }).click();
  const number = page.getByLabel('Card Number');
  await number.click();
  const typing = await findLongestBlock(() =>
    number.pressSequentially('4111111111111111', { delay: 60 }),
  );
  await page.close();
  return { fetchingAhead, tabs, products, memory, typing };
}
