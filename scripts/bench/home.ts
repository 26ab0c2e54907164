import type { Page } from 'playwright-core';
import { countFrames } from './frame/countFrames';
import type { Measurement } from './frame/measurement';

/** One long page of nothing: as smooth as scrolling can be here. */
const EMPTY_PAGE = `document.body.innerHTML =
  '<div style="position:fixed;inset:0;overflow:auto"><div style="height:3000px;background:linear-gradient(red,blue)"></div></div>'`;

/** Swipes up and down again, and gives the time that 95 of 100 frames stay under. */
async function scroll(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  return countFrames(page, 0.95, async () => {
    for (const yDistance of [-900, 900, -900, 900]) {
      await devTools.send('Input.synthesizeScrollGesture', { x: 195, y: 500, yDistance, speed: 1200 });
    }
  });
}

const measurement: Measurement = {
  title: 'Slow frames while the Home tab scrolls',
  unit: 'ms',
  measure: (app) =>
    app.load({ signedIn: true }, async (page) => {
      if (app.name === 'empty') {
        await app.timeUntil(page, '[role="tab"]');
        await page.evaluate(EMPTY_PAGE);
      } else {
        await app.timeUntil(page, '[data-testid="WHEEL_BUTTON"]');
      }
      // Entrances and the first pictures.
      await page.waitForTimeout(3000);
      return scroll(page);
    }),
};

export default measurement;
