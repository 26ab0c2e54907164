import type { Page } from 'playwright-core';
import { countFrames } from './frame/countFrames';
import type { Measurement } from './frame/measurement';

/** The best card of the user's shelf, whose front is a page of its own. */
const OPEN_CARD = `(async () => {
  const { id } = JSON.parse(localStorage.getItem('new:user'));
  const headers = { 'X-User-JWT': localStorage.getItem('new:jwt:token') };
  const answer = await fetch(NUVRA_SERVICE + '/api/v1/showcase/' + id + '/main', { headers });
  const { cards } = (await answer.json()).data;
  openScreen('nuvra.collection.screens.ViewCard', { cardId: cards[0].id }, 'bare');
})()`;

/** Turns it to and fro and over, as a thumb does. */
async function turnOver(page: Page) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (const side of [1, -1, 1, -1]) {
    await touch('touchStart', { x: 195, y: 420 });
    for (let step = 1; step <= 30; step += 1) {
      const away = step < 20 ? Math.sin(step / 3) * 60 : (step - 18) * 14;
      await touch('touchMove', { x: 195 + side * away, y: 420 });
      await page.waitForTimeout(14);
    }
    await touch('touchEnd');
    await page.waitForTimeout(900);
  }
}

const measurement: Measurement = {
  title: 'A frame while a card is turned over',
  unit: 'ms',
  measure: (app) =>
    app.name === 'empty'
      ? Promise.resolve(undefined)
      : app.load({ signedIn: true }, async (page) => {
          await page.getByRole('tab', { name: 'Home' }).waitFor({ timeout: 60_000 });
          await page.evaluate(OPEN_CARD);
          await page.getByText('LEVEL UP').waitFor({ timeout: 60_000 });
          // Until its page has settled.
          await page.waitForTimeout(5000);
          return countFrames(page, 0.5, () => turnOver(page));
        }),
};

export default measurement;
