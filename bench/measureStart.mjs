/** Runs in the page, before anything else: notes when its content can be seen. */
function watchStart() {
  const blocks = [];
  new PerformanceObserver((list) => blocks.push(...list.getEntries())).observe({
    type: 'longtask',
    buffered: true,
  });
  const look = () => {
    if (!window.isContentVisible()) {
      requestAnimationFrame(look);
      return;
    }
    // This frame is shown before the next task runs, and the last block is known after that.
    setTimeout(() => {
      const time = performance.now();
      setTimeout(() => {
        const longestBlock = Math.max(0, ...blocks.map(({ duration }) => duration));
        window.start = { time, longestBlock };
      }, 100);
    });
  };
  requestAnimationFrame(look);
}

/** A phone of some years ago on a mobile network. */
async function slowDown(page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const bytesPerSecond = 9e6 / 8;
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 60,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  });
}

/**
 * Opens an address as a new visitor. Gives the milliseconds until `isContentVisible` holds in the
 * page, the longest block of its main thread on the way (0 when none took 50 ms), and the bytes of
 * the scripts that it asked for until then, before compression.
 */
export async function measureStart(browser, address, isContentVisible, isSlowPhone = false) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: isSlowPhone ? 2 : 1,
  });
  const page = await context.newPage();
  if (isSlowPhone) {
    await slowDown(page);
  }
  const scripts = [];
  const keepScript = (response) => {
    if (response.request().resourceType() === 'script') {
      scripts.push(response.body());
    }
  };
  page.on('response', keepScript);
  await page.addInitScript({ content: `window.isContentVisible = ${isContentVisible}` });
  await page.addInitScript(watchStart);
  await page.goto(address);
  const result = await page.waitForFunction(() => window.start);
  page.off('response', keepScript);
  const { time, longestBlock } = await result.jsonValue();
  const bytes = (await Promise.all(scripts)).reduce((sum, { length }) => sum + length, 0);
  await context.close();
  return { time, longestBlock, bytes };
}
