import type { Page } from 'playwright-core';

// A string, because tsx would make the function `next` call a helper that the browser doesn't have.
const RECORD_FRAMES = `{
  let last = performance.now();
  globalThis.frameTimes = [];
  const next = (now) => {
    frameTimes.push(now - last);
    last = now;
    requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
}`;

/** The time between frames during `run`, in milliseconds. A `share` of 0.5 returns the median. */
export async function measureFrameTime(page: Page, share: number, run: () => Promise<void>): Promise<number> {
  await page.evaluate(RECORD_FRAMES);
  await run();
  const frames = await page.evaluate<number[]>('frameTimes');
  frames.sort((one, other) => one - other);
  return frames[Math.floor(frames.length * share)] ?? Number.NaN;
}
