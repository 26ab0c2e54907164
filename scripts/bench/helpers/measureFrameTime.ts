import type { Page } from 'playwright-core';

/*
 * Code for the browser is a string here, because it contains a named function: tsx adds a call of its own helper to
 * those, which the browser doesn't have.
 */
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

/**
 * Measures the time between frames during `run`, in milliseconds. Returns the value that this share of the frames stays
 * under: 0.5 returns the median.
 */
export async function measureFrameTime(page: Page, share: number, run: () => Promise<void>): Promise<number> {
  await page.evaluate(RECORD_FRAMES);
  await run();
  const frames = await page.evaluate<number[]>('frameTimes');
  frames.sort((one, other) => one - other);
  return frames[Math.floor(frames.length * share)] ?? Number.NaN;
}
