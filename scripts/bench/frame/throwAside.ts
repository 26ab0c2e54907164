import type { Page } from 'playwright-core';

interface Throw {
  /** Where the thumb takes hold, from the top of the screen. */
  y: number;
  /** How far it moves to and fro before it throws. */
  sway: number;
  /** Milliseconds until it takes hold again. */
  pause: number;
}

/** Takes what lies in the middle, moves it about and throws it aside: to the right, to the left, and both again. */
export async function throwAside(page: Page, { y, sway, pause }: Throw) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (const side of [1, -1, 1, -1]) {
    await touch('touchStart', { x: 195, y });
    for (let step = 1; step <= 30; step += 1) {
      const away = step < 20 ? Math.sin(step / 3) * sway : (step - 18) * 15;
      await touch('touchMove', { x: 195 + side * away, y });
      await page.waitForTimeout(14);
    }
    await touch('touchEnd');
    await page.waitForTimeout(pause);
  }
}
