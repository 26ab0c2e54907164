import type { Page } from 'playwright-core';
import type { Measurement } from './helpers/measurement';
import { renderCards } from './helpers/renderCards';

const RECORD_TAP = `addEventListener('touchstart', () => { globalThis.tappedAt = performance.now(); }, true)`;

/** Milliseconds from the tap until the images of all visible cards have loaded. False until then. */
const TIME_SINCE_TAP = `(() => {
  const cards = [...document.querySelectorAll('[data-testid="COLLECTION_GRID"] img')].filter((image) => {
    const { top, bottom, width } = image.getBoundingClientRect();
    return width > 100 && width < 200 && bottom > 0 && top < innerHeight;
  });
  return cards.length > 9 && cards.every((image) => image.complete && image.naturalWidth > 1) &&
    performance.now() - tappedAt;
})()`;

async function openCommonCards(page: Page): Promise<number> {
  const tap = (name: string | RegExp) =>
    page.getByRole('button', { name }).filter({ visible: true }).last().tap({ timeout: 60_000 });
  await page.getByRole('tab', { name: 'Library' }).tap({ timeout: 60_000 });
  await tap(/^Core/);
  await page.waitForTimeout(3000);
  await page.evaluate(RECORD_TAP);
  await tap(/\bCommon/);
  const time = await page.waitForFunction(TIME_SINCE_TAP, undefined, { polling: 'raf', timeout: 60_000 });
  return Number(await time.jsonValue());
}

let rendered: Promise<void> | undefined;

const measurement: Measurement = {
  title: 'Time to open a collection',
  unit: 'ms',
  measure: async (app) => {
    if (app.name === 'empty') return undefined;
    rendered ??= renderCards(app.service, ['201x335']);
    await rendered;
    return app.load({ isSignedIn: true }, openCommonCards);
  },
};

export default measurement;
