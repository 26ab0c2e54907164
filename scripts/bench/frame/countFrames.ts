import type { Page } from 'playwright-core';

/* As text, because the browser lacks what the compiler adds to functions. */
const COUNT = `{
  let last = performance.now();
  globalThis.frameTimes = [];
  const next = (now) => {
    frameTimes.push(now - last);
    last = now;
    requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
}`;

/** The time that this share of the frames stays under while something moves. */
export async function countFrames(page: Page, share: number, move: () => Promise<void>): Promise<number> {
  await page.evaluate(COUNT);
  await move();
  const frames = await page.evaluate<number[]>('frameTimes');
  frames.sort((one, other) => one - other);
  return frames[Math.floor(frames.length * share)] ?? Number.NaN;
}
