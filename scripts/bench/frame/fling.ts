import type { Locator } from 'playwright-core';

/** From the first of thousands of tiles to the last: as fast as a thumb makes a list fly. */
const DURATION = 30_000;

/** Frames per second while a list flies by. */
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
