import type { Page } from 'playwright-core';
import { drawCards } from './frame/drawCards';
import type { Measurement } from './frame/measurement';

/* As text, because the browser lacks what the compiler adds to functions. */
const NOTE_TAP = `addEventListener('touchstart', () => { globalThis.tappedAt = performance.now(); }, true)`;

/** Milliseconds from the tap to the first frame in which every card in sight has its picture. */
const SINCE_TAP = `(() => {
  const cards = [...document.querySelectorAll('[data-testid="COLLECTION_GRID"] img')].filter((picture) => {
    const { top, bottom, width } = picture.getBoundingClientRect();
    return width > 100 && width < 200 && bottom > 0 && top < innerHeight;
  });
  return cards.length > 9 && cards.every((picture) => picture.complete && picture.naturalWidth > 1) &&
    performance.now() - tappedAt;
})()`;

async function openCommon(page: Page): Promise<number> {
  const tap = (name: string | RegExp) =>
    page.getByRole('button', { name }).filter({ visible: true }).last().tap({ timeout: 60_000 });
  await page.getByRole('tab', { name: 'Library' }).tap({ timeout: 60_000 });
  await tap(/^Core/);
  await page.waitForTimeout(3000);
  await page.evaluate(NOTE_TAP);
  await tap(/\bCommon/);
  const time = await page.waitForFunction(SINCE_TAP, undefined, { polling: 'raf', timeout: 60_000 });
  return Number(await time.jsonValue());
}

let drawn: Promise<void> | undefined;

const measurement: Measurement = {
  title: 'From a tap to the cards of a collection',
  unit: 'ms',
  measure: async (app) => {
    if (app.name === 'empty') return undefined;
    drawn ??= drawCards(app.service, ['201x335']);
    await drawn;
    return app.load({ signedIn: true }, openCommon);
  },
};

export default measurement;
