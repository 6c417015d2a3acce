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

/** For files that open the app hundreds of times and look at no picture or typeface. */
export function expectManyStarts() {
  browserArguments.push('--blink-settings=imagesEnabled=false', '--disable-remote-fonts');
}

/**
 * Starting a process and compiling the app cost more than a short journey does. So one profile
 * serves journey after journey, emptied between them, and a blank page of the app's origin, its
 * keeper, holds on to its process.
 */
let idleKeepers: Page[] | undefined = [];

/** For files that set the clock, which belongs to the profile, or step back out of the app. */
export function openNewProfiles() {
  idleKeepers = undefined;
}

async function createKeeper() {
  const keeper = await (await createProfile()).newPage();
  await keeper.goto(APP + '/fonts/OFL.txt');
  return keeper;
}

async function forgetVisitor(keeper: Page) {
  await keeper.evaluate('localStorage.clear()');
  await keeper.context().clearPermissions();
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
    // Given back twice, a profile would serve two journeys at once.
    if (page.isClosed()) {
      return;
    }
    await Promise.race([page.close(), setTimeout(5000, undefined, { ref: false })]);
    // The app may have opened a page, and one that is just loading can miss the order to close.
    if (keeper.context().pages().length > 1) {
      return keeper.context().close();
    }
    await forgetVisitor(keeper);
    idleKeepers?.push(keeper);
  };
  return { page, close };
}
