/*
 * Taps buttons again and again while dialogs open or responses are slow, and compares the user's
 * inventory to prove that nothing unconfirmed has happened. The first half only opens and cancels
 * dialogs, so the whole inventory must stay the same. The second half does sell a card and start
 * crafting, so there only the number of offers and the crafting coins are compared.
 */
import type { Card } from '@service/records';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';
import type { LocalService } from './helpers/LocalService';

/** When to tap again, in milliseconds after the first tap. */
const TWICE_MORE = [250, 1060];
const MANY_TIMES = [500, 1000, 1500, 2000, 2500, 3000, 3500, 4000];

/**
 * Finds a card for which LEVEL UP can be offered: level 1 and available. Only the first page of
 * the user's cards is searched, and the journey stops if it has none.
 */
async function cardToLevelUp(service: LocalService): Promise<number> {
  const { id } = await service.get<{ id: number }>('user/info');
  const path = `cards/owned/users/${id}/?categoryId=1&season=2022&page=1`;
  const { cards } = await service.get<{ cards: Card[] }>(path);
  const card = cards.find(({ level, status }) => level === 1 && status === 'available');
  if (!card) throw new Error('No card to level up');
  return card.id;
}

export default journey(
  'Tapping a button many times does nothing that the user has not confirmed',
  async (user) => {
    const { service } = user;
    const cardId = await cardToLevelUp(service);
    await service.do('rival-offers-trade', { user: 'collector' });
    await user.opensAppSignedIn();
    // Taken after the rival's offer was set up, so that only the taps can cause a difference.
    const start = await fetchInventory(service);

    // Buy Now, ACCEPT OFFER and LEVEL UP open dialogs. Repeated taps must not press the buttons of these dialogs.
    await user.taps('Packs');
    await user.taps(/Diamond Pack 2022/);
    await user.tapsRepeatedly(/^Buy Now/, ...TWICE_MORE);
    await user.taps('CANCEL');
    await user.taps('Close');

    await user.taps('Trading');
    await user.taps('INCOMING');
    await user.taps(/has sent an offer a few seconds ago/);
    await user.tapsRepeatedly('ACCEPT OFFER', ...TWICE_MORE);
    await user.taps('CANCEL');
    await user.taps('Close');

    await user.opensScreen('nuvra.collection.screens.ViewCard', { cardId }, 'bare');
    // Tap the bottom edge of LEVEL UP, because the UPGRADE button appears there.
    await user.tapsRepeatedlyOffCenter(/LEVEL/i, [0, 14], ...MANY_TIMES);
    await user.sees('LEVEL CARD');
    await user.takesScreenshot('confirmation');
    await user.taps('CANCEL');
    await user.taps('Close');

    // Must stay before the sale below, which changes the inventory on purpose.
    const before = await fetchInventory(service);
    if (JSON.stringify(before) !== JSON.stringify(start))
      throw new Error('Something happened without being confirmed');

    // With a slow response, new buttons appear under the finger only after several taps.
    await service.injectFault({ path: 'market/counter-offers/accept', kind: 'slow', seconds: 2 });
    await user.taps('Home');
    await user.taps('Market');
    await user.taps('BUY OFFERS, 4');
    // The response takes 2 seconds, so the taps at 500 to 1500 ms come during the wait and the
    // later ones after it. All of them together may accept one offer: 4 become 3.
    await user.tapsRepeatedly('ACCEPT OFFER', ...MANY_TIMES);
    await user.takesScreenshot('one card sold');
    await user.taps('Close');
    await user.finds('BUY OFFERS, 3').waitFor();
    await user.taps('Back');

    await service.injectFault({ path: 'crafting/plans/1', kind: 'slow', seconds: 2 });
    await user.taps('Crafting');
    await user.taps(/^Uncommon Player/);
    await user.taps('START');
    await user.taps('AUTOFILL');
    await user.sees('5/5');
    await user.tapsRepeatedly(/^BEGIN CRAFT/, ...MANY_TIMES);
    await user.tapsRepeatedly('CRAFT NOW', ...MANY_TIMES);
    await user.sees('Confirm Skip');
    await user.takesScreenshot('price of skipping');
    // `start` still applies, because neither the sale nor the crafting may cost crafting coins.
    // Only confirming the skip would.
    const { craftingcoins } = await fetchInventory(service);
    if (craftingcoins !== start.craftingcoins)
      throw new Error('Skipping the wait was paid for without being confirmed');
  },
  { isLean: true },
);
