import { after } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import { APP } from './ports';

interface Size {
  width: number;
  height: number;
}

/** A page lives for seconds: too short to earn back what optimising its code would cost. */
const browserArguments = ['--disable-gpu', '--js-flags=--no-opt --no-maglev --no-flush-bytecode'];
let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

async function createProfile(viewport?: Size) {
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM, args: browserArguments });
  return (await browser).newContext({ viewport });
}

/** Blank pages of the app's origin, each holding on to a profile and its process. */
let idleKeepers: Page[] | undefined;

/**
 * For files that open the app hundreds of times, look at no picture or typeface and leave the clock alone.
 * Starting a process and compiling the app cost more than a short visit does, so one profile then
 * serves visit after visit, and is emptied between them.
 */
export function expectManyStarts() {
  browserArguments.push('--blink-settings=imagesEnabled=false', '--disable-remote-fonts');
  idleKeepers = [];
}

async function createKeeper() {
  const keeper = await (await createProfile()).newPage();
  await keeper.goto(APP + '/fonts/OFL.txt');
  return keeper;
}

async function forgetVisitor(keeper: Page) {
  await keeper.evaluate('localStorage.clear()');
  const session = await keeper.context().newCDPSession(keeper);
  await session.send('Storage.clearDataForOrigin', { origin: APP, storageTypes: 'indexeddb' });
  await session.detach();
}

/** A page on a device that knows nothing of any visitor, and that no other journey uses. */
export async function openPage(size: Size) {
  if (!idleKeepers) {
    const profile = await createProfile(size);
    return { page: await profile.newPage(), close: () => profile.close() };
  }
  const keeper = idleKeepers.pop() ?? (await createKeeper());
  // A page that another one opens shares its process.
  const [page] = await Promise.all([keeper.waitForEvent('popup'), keeper.evaluate('void open()')]);
  await page.setViewportSize(size);
  const close = async () => {
    await Promise.race([page.close(), setTimeout(5000, undefined, { ref: false })]);
    // A page that is just loading anew can miss the order to close: its profile goes with it.
    if (!page.isClosed()) {
      return keeper.context().close();
    }
    await forgetVisitor(keeper);
    idleKeepers?.push(keeper);
  };
  return { page, close };
}
