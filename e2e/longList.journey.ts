import type { OwnedCardIds } from '@service/records';
import { journey } from './frame/journey';

export default journey('A long list keeps its place while a card lies above it', async (player) => {
  const { service, page } = player;
  await player.opensSignedIn();
  const { id } = await service.reads<{ id: number }>('user/info');
  const owned = await service.reads<OwnedCardIds[]>(`collections/users/${id}/cardids?categoryId=1`);
  const [hoard] = owned.sort((one, other) => other.cardIds.length - one.cardIds.length);
  if (!hoard) throw new Error('No cards');
  const props = { type: 'card', templateId: hoard.cardTemplateId };
  await player.opensScreen('nuvra.collection.screens.CardStack', props, 'push');

  const cards = page.locator('[aria-label*=", Common, "]');
  await cards.first().waitFor();
  await player.swipes([195, 700], [195, 100], { steps: 4 });
  await player.swipes([195, 700], [195, 100], { steps: 4 });
  const inTheMiddle = () =>
    page.evaluate(() => {
      const card = document.elementFromPoint(195, 450)?.closest('[aria-label]');
      return { name: card?.getAttribute('aria-label'), y: card?.getBoundingClientRect().y };
    });
  // Until it lies still.
  let { name, y } = await inTheMiddle();
  for (let before: number | undefined; before !== y; { name, y } = await inTheMiddle()) {
    before = y;
    await page.waitForTimeout(500);
  }
  const drawn = await cards.count();
  if (!name || drawn >= hoard.cardIds.length) throw new Error(`${drawn} cards are drawn`);
  const place = () => page.getByLabel(name, { exact: true }).boundingBox();
  const before = await place();

  await player.taps(name);
  await player.sees('CARD LEVEL');
  await player.shows('above');
  const covered = await cards.count();
  if (covered > 2 * drawn) throw new Error(`${covered} cards are drawn out of sight, ${drawn} in sight`);
  await player.taps('Close');
  await player.seesNoMore('CARD LEVEL');
  const after = await place();
  if (before?.y !== after?.y) throw new Error(`${name} was at ${before?.y} and is at ${after?.y}`);
});
