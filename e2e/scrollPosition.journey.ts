/*
 * Scrolls through the user's largest stack of cards, opens the card in the middle of the screen
 * and closes it again. The card must then be at exactly the same height as before. The journey
 * also limits how many cards the list renders while it is covered.
 */
import type { OwnedCardIds } from '@service/records';
import { journey } from './helpers/journey';

export default journey('A long list keeps its scroll position while a card is open', async (user) => {
  const { service, page } = user;
  await user.opensAppSignedIn();
  const { id } = await service.get<{ id: number }>('user/info');
  const owned = await service.get<OwnedCardIds[]>(`collections/users/${id}/cardids?categoryId=1`);
  // Sorting by falling number of cards puts the largest stack first, which gives the list the most
  // room to scroll.
  const [stack] = owned.sort((one, other) => other.cardIds.length - one.cardIds.length);
  if (!stack) throw new Error('No cards');
  const props = { type: 'card', templateId: stack.cardTemplateId };
  await user.opensScreen('nuvra.collection.screens.CardStack', props, 'push');

  const cards = page.locator('[aria-label*=", Common, "]');
  await cards.first().waitFor();
  await user.swipes([195, 700], [195, 100], { steps: 4 });
  await user.swipes([195, 700], [195, 100], { steps: 4 });
  const findMiddleCard = () =>
    page.evaluate(() => {
      // The element at this point may be a part of a card, so go up to the nearest labelled
      // ancestor.
      const card = document.elementFromPoint(195, 450)?.closest('[aria-label]');
      return { name: card?.getAttribute('aria-label'), y: card?.getBoundingClientRect().y };
    });
  // Wait until the list has stopped scrolling.
  let { name, y } = await findMiddleCard();
  for (let before: number | undefined; before !== y; { name, y } = await findMiddleCard()) {
    // The loop ends when two readings half a second apart agree. With heights 300, 120 and 120 it
    // pauses twice, then stops.
    before = y;
    await page.waitForTimeout(500);
  }
  const rendered = await cards.count();
  // The list must render only some of its cards. If all of them were rendered, keeping the
  // position would prove little.
  if (!name || rendered >= stack.cardIds.length) throw new Error(`${rendered} cards are rendered`);
  const findPosition = () => page.getByLabel(name, { exact: true }).boundingBox();
  const before = await findPosition();

  await user.taps(name);
  await user.sees('CARD LEVEL');
  await user.takesScreenshot('open card');
  // The covered list may render more cards than before, but at most twice as many: with 20 before,
  // 40 pass and 41 fail.
  const covered = await cards.count();
  if (covered > 2 * rendered)
    throw new Error(`${covered} cards are rendered while covered, ${rendered} before`);
  await user.taps('Close');
  await user.noLongerSees('CARD LEVEL');
  const after = await findPosition();
  if (before?.y !== after?.y) throw new Error(`${name} was at ${before?.y} and is at ${after?.y}`);
});
