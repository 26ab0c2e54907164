import type { Locator } from 'playwright-core';

/** How long scrolling from the first to the last of thousands of cards takes, in milliseconds. As fast as by hand. */
const DURATION = 30_000;

/** Returns the frames per second. */
export const fling = (list: Locator): Promise<number> =>
  list.evaluate(async (element, duration) => {
    const start = performance.now();
    let frames = 0;
    for (let share = 0; share < 1; frames += 1) {
      const now = await new Promise(requestAnimationFrame);
      share = Math.min(1, (now - start) / duration);
      element.scrollTop = share * (element.scrollHeight - element.clientHeight);
    }
    return (frames * 1000) / (performance.now() - start);
  }, DURATION);
