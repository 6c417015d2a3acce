/** How much of a screenful each frame moves on when the whole list is passed. */
const STEP = 0.75;
/** A strong, steady fling of the thumb, in points per second. */
const FLING_SPEED = 4000;
const FLING_SECONDS = 4;

/** Runs in the page: the one long list that stands on it. */
function findList() {
  const getHidden = ({ scrollHeight, clientHeight }) => scrollHeight - clientHeight;
  return [...document.querySelectorAll('*')].reduce((longest, element) =>
    getHidden(element) > getHidden(longest) ? element : longest,
  );
}

/** Runs in the page: passes the whole list and gives the most elements that the page ever had. */
async function passThrough(list, step) {
  const nextFrame = () => new Promise(requestAnimationFrame);
  let most = 0;
  for (let top = 0; top < list.scrollHeight; top += list.clientHeight * step) {
    list.scrollTop = top;
    await nextFrame();
    // What the app keeps covered in its other tabs is no part of this page.
    const covered = document.querySelectorAll('[aria-hidden=true] *').length;
    most = Math.max(most, document.querySelectorAll('*').length - covered);
  }
  list.scrollTop = 0;
  await nextFrame();
  return most;
}

/** Runs in the page: looks at every frame about to be shown for a place where a row is missing. */
function watchFrames(list) {
  const LARGEST_GAP = 60;
  const STRIDE = 10;
  const result = { frames: 0, blankFrames: 0, longestFrame: 0 };
  new PerformanceObserver((entries) => {
    const durations = entries.getEntries().map(({ duration }) => duration);
    result.longestFrame = Math.max(result.longestFrame, ...durations);
  }).observe({ type: 'longtask' });

  const { left, top, bottom, width } = list.getBoundingClientRect();
  const look = () => {
    let gap = 0;
    let largestGap = 0;
    for (let y = top + 1; y < bottom; y += STRIDE) {
      const element = document.elementFromPoint(left + width / 4, y);
      const isInRow = list.contains(element) && element.offsetHeight < list.clientHeight;
      gap = isInRow ? 0 : gap + STRIDE;
      largestGap = Math.max(largestGap, gap);
    }
    result.frames += 1;
    result.blankFrames += largestGap > LARGEST_GAP ? 1 : 0;
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
  return result;
}

/**
 * Scrolls through the long list on a page. Gives the most elements that the page had, the memory in
 * use after the first and the second pass, and for a steady fling the number of frames, of those
 * with missing rows, and the longest block of the main thread (0 when none took 50 ms).
 */
export async function measureScrolling(page) {
  const protocol = await page.context().newCDPSession(page);
  const list = await page.evaluateHandle(findList);

  const elements = [];
  const memory = [];
  for (let pass = 1; pass <= 2; pass++) {
    elements.push(await list.evaluate(passThrough, STEP));
    await page.waitForTimeout(1000);
    await protocol.send('HeapProfiler.collectGarbage');
    memory.push((await protocol.send('Runtime.getHeapUsage')).usedSize);
  }

  const frames = await list.evaluateHandle(watchFrames);
  const { x, y, width, height } = await list.boundingBox();
  await protocol.send('Input.synthesizeScrollGesture', {
    x: x + width / 2,
    y: y + height / 2,
    yDistance: -FLING_SPEED * FLING_SECONDS,
    speed: FLING_SPEED,
    gestureSourceType: 'mouse',
  });
  if ((await list.evaluate(({ scrollTop }) => scrollTop)) === 0) {
    throw new Error('The list did not move.');
  }
  return { elements: Math.max(...elements), memory, ...(await frames.jsonValue()) };
}
