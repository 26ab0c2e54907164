import type { OpenScreen } from '@/screens/Dev/openScreen';
import { fling } from './helpers/fling';
import type { Measurement } from './helpers/measurement';
import { renderCards } from './helpers/renderCards';
import { countRounds, ROUNDS, scrollGrid } from './helpers/scrollGrid';

const roundOf = countRounds();

async function publishCollection(service: string): Promise<number> {
  const response = await fetch(`${service}/dev/publish-collection`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ user: 'collector', cards: 3000 }),
  });
  const { data } = await response.json();
  await renderCards(service, ['201x335']);
  return data.id;
}

let published: Promise<number> | undefined;

const measurement: Measurement = {
  title: 'Scrolling a collection (empty app: boxes)',
  unit: 'fps',
  measure: async (app) => {
    const round = roundOf(app);
    if (app.name === 'empty') return (await scrollGrid(app, round))?.framesPerSecond;
    if (round >= ROUNDS) return undefined;
    published ??= publishCollection(app.service);
    const collectionId = await published;
    return app.load({ isSignedIn: true }, async (page) => {
      await page.getByRole('tab', { name: 'Library' }).tap({ timeout: 60_000 });
      await page.evaluate((id) => {
        const { openScreen } = globalThis as unknown as { openScreen: OpenScreen };
        openScreen('nuvra.collection.screens.ViewCollection', { collectionId: id }, 'push');
      }, collectionId);
      const grid = page.getByTestId('COLLECTION_GRID');
      // Wait until the cards have replaced their placeholders.
      await grid.getByRole('button', { name: /, / }).first().waitFor({ timeout: 60_000 });
      await page.waitForTimeout(3000);
      return fling(grid);
    });
  },
};

export default measurement;
