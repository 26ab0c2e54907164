import type { Page } from 'playwright-core';
import { countFrames } from './frame/countFrames';
import type { Measurement } from './frame/measurement';

const PACK = 'Season 2022 Pack';

const GIVE_PACK = `fetch(NUVRA_SERVICE + '/dev/grant-packs', {
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify({ user: 'collector', pack: '${PACK}', amount: 1 }),
}).then((answer) => answer.ok)`;

/** In a fresh world no quest is finished by the opened packs, and none lies over the next round's. */
const START_AGAIN = `fetch(NUVRA_SERVICE + '/dev/restart', {
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: '{}',
}).then((answer) => answer.ok)`;

/** Leads from the tabs to the first card of a pack. */
async function openPack(page: Page) {
  await page.evaluate(GIVE_PACK);
  const tap = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().tap({ timeout: 60_000 });
  await page.getByRole('tab', { name: 'Packs' }).tap({ timeout: 60_000 });
  await tap(/^PACKS/);
  await page.getByRole('heading', { name: 'My Packs' }).waitFor();
  await tap(PACK);
  await tap('OPEN PACK');
  await tap('SKIP ANIMATION');
  await page.getByText('SKIP TO SUMMARY').waitFor();
  await page.waitForTimeout(2500);
}

/** Takes each card, moves it about and throws it away, as a thumb does. */
async function swipeThrough(page: Page) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (const side of [1, -1, 1, -1]) {
    await touch('touchStart', { x: 195, y: 460 });
    for (let step = 1; step <= 30; step += 1) {
      const away = step < 20 ? Math.sin(step / 3) * 40 : (step - 18) * 15;
      await touch('touchMove', { x: 195 + side * away, y: 460 - step });
      await page.waitForTimeout(14);
    }
    await touch('touchEnd');
    await page.waitForTimeout(1300);
  }
}

const measurement: Measurement = {
  title: 'A frame while a pack is swiped through',
  unit: 'ms',
  measure: (app) =>
    app.name === 'empty'
      ? Promise.resolve(undefined)
      : app.load({ signedIn: true }, async (page) => {
          await openPack(page);
          const frame = await countFrames(page, 0.5, () => swipeThrough(page));
          await page.evaluate(START_AGAIN);
          return frame;
        }),
};

export default measurement;
