import type { Page } from 'playwright-core';
import { measureFrameTime } from './helpers/measureFrameTime';
import type { Measurement } from './helpers/measurement';

/** A long page without content, which scrolls as smoothly as this computer allows. */
const EMPTY_PAGE = `document.body.innerHTML =
  '<div style="position:fixed;inset:0;overflow:auto"><div style="height:3000px;background:linear-gradient(red,blue)"></div></div>'`;

async function measureScrolling(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  return measureFrameTime(page, 0.95, async () => {
    for (const yDistance of [-900, 900, -900, 900]) {
      await devTools.send('Input.synthesizeScrollGesture', { x: 195, y: 500, yDistance, speed: 1200 });
    }
  });
}

const measurement: Measurement = {
  title: 'Frame time while scrolling Home (95%)',
  unit: 'ms',
  measure: (app) =>
    app.load({ isSignedIn: true }, async (page) => {
      if (app.name === 'empty') {
        await app.timeUntil(page, '[role="tab"]');
        await page.evaluate(EMPTY_PAGE);
      } else {
        await app.timeUntil(page, '[data-testid="WHEEL_BUTTON"]');
      }
      // Wait for entrance animations and the first images.
      await page.waitForTimeout(3000);
      return measureScrolling(page);
    }),
};

export default measurement;
