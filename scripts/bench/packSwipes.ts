import type { Page } from 'playwright-core';
import { measureFrameTime } from './helpers/measureFrameTime';
import { type Measurement, onlyInNuvra } from './helpers/measurement';
import { swipeCards } from './helpers/swipeCards';

const PACK = 'Season 2022 Pack';

const GRANT_PACK = `fetch(NUVRA_SERVICE + '/dev/grant-packs', {
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify({ user: 'collector', pack: '${PACK}', amount: 1 }),
}).then((response) => response.ok)`;

/** Resets the service. Otherwise, opening several packs completes a quest, and its reward hides the next pack. */
const RESET_SERVICE = `fetch(NUVRA_SERVICE + '/dev/restart', {
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: '{}',
}).then((response) => response.ok)`;

async function openPack(page: Page) {
  await page.evaluate(GRANT_PACK);
  const tap = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().tap({ timeout: 60_000 });
  await page.getByRole('tab', { name: 'Packs' }).tap({ timeout: 60_000 });
  await tap(/^PACKS/);
  await page.getByRole('heading', { name: 'My Packs' }).waitFor();
  await tap(new RegExp(`${PACK}\\b`));
  await tap('OPEN PACK');
  await tap('SKIP ANIMATION');
  await page.getByText('SKIP TO SUMMARY').waitFor();
  await page.waitForTimeout(2500);
}

const measurement: Measurement = {
  title: 'Frame time while swiping a pack’s cards',
  unit: 'ms',
  measure: onlyInNuvra(async (page) => {
    await openPack(page);
    const frameTime = await measureFrameTime(page, 0.5, () =>
      swipeCards(page, { y: 460, sway: 40, pause: 1300 }),
    );
    await page.evaluate(RESET_SERVICE);
    return frameTime;
  }),
};

export default measurement;
