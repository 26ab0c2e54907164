import type { Page } from 'playwright-core';
import { countFrames } from './frame/countFrames';
import { inOwnApp, type Measurement } from './frame/measurement';
import { throwAside } from './frame/throwAside';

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
  await tap(new RegExp(`${PACK}\\b`));
  await tap('OPEN PACK');
  await tap('SKIP ANIMATION');
  await page.getByText('SKIP TO SUMMARY').waitFor();
  await page.waitForTimeout(2500);
}

const measurement: Measurement = {
  title: 'A frame while a pack is swiped through',
  unit: 'ms',
  measure: inOwnApp(async (page) => {
    await openPack(page);
    const frame = await countFrames(page, 0.5, () => throwAside(page, { y: 460, sway: 40, pause: 1300 }));
    await page.evaluate(START_AGAIN);
    return frame;
  }),
};

export default measurement;
