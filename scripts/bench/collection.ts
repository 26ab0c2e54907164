import type { OpenScreen } from '@/screens/Dev/openScreen';
import { drawCards } from './frame/drawCards';
import { fling } from './frame/fling';
import type { Measurement } from './frame/measurement';
import { countRounds, ROUNDS, scrollGrid } from './frame/scrollGrid';

const roundOf = countRounds();

/** A collection of 3,000 cards. Gives its id. */
async function publish(service: string): Promise<number> {
  const answer = await fetch(`${service}/dev/publish-collection`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ user: 'collector', cards: 3000 }),
  });
  const { data } = await answer.json();
  await drawCards(service, ['201x335']);
  return data.id;
}

let published: Promise<number> | undefined;

const measurement: Measurement = {
  title: 'A collection of 3,000, beside plain boxes',
  unit: 'fps',
  measure: async (app) => {
    const round = roundOf(app);
    if (app.name === 'empty') return (await scrollGrid(app, round))?.framesPerSecond;
    if (round >= ROUNDS) return undefined;
    published ??= publish(app.service);
    const collectionId = await published;
    return app.load({ signedIn: true }, async (page) => {
      await page.getByRole('tab', { name: 'Library' }).tap({ timeout: 60_000 });
      await page.evaluate((id) => {
        const { openScreen } = globalThis as unknown as { openScreen: OpenScreen };
        openScreen('nuvra.collection.screens.ViewCollection', { collectionId: id }, 'push');
      }, collectionId);
      const grid = page.getByTestId('COLLECTION_GRID');
      // Until then frames stand for the cards.
      await grid.getByRole('button', { name: /, / }).first().waitFor({ timeout: 60_000 });
      await page.waitForTimeout(3000);
      return fling(grid);
    });
  },
};

export default measurement;
