import type { Page } from 'playwright-core';

interface Options {
  /** Where the finger touches the card, in points from the top of the screen. */
  y: number;
  /** How far the finger moves the card back and forth before each swipe, in points. */
  sway: number;
  /** Milliseconds between two swipes. */
  pause: number;
}

/** Four times, drags the card in the middle of the screen back and forth, then swipes it. */
export async function swipeCards(page: Page, { y, sway, pause }: Options) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (const side of [1, -1, 1, -1]) {
    await touch('touchStart', { x: 195, y });
    for (let step = 1; step <= 30; step += 1) {
      const offset = step < 20 ? Math.sin(step / 3) * sway : (step - 18) * 15;
      await touch('touchMove', { x: 195 + side * offset, y });
      await page.waitForTimeout(14);
    }
    await touch('touchEnd');
    await page.waitForTimeout(pause);
  }
}
