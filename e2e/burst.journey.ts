import type { Card } from '@service/records';
import { journey } from './frame/journey';
import type { LocalService } from './frame/LocalService';
import { wealthOf } from './frame/wealth';

/** Milliseconds after the first tap. */
const ONCE_MORE = [250, 1060];
const MANY = [500, 1000, 1500, 2000, 2500, 3000, 3500, 4000];

async function cardToLevelUp(service: LocalService): Promise<number> {
  const { id } = await service.reads<{ id: number }>('user/info');
  const path = `cards/owned/users/${id}/?categoryId=1&season=2022&page=1`;
  const { cards } = await service.reads<{ cards: Card[] }>(path);
  const card = cards.find(({ level, status }) => level === 1 && status === 'available');
  if (!card) throw new Error('No card to level up');
  return card.id;
}

export default journey(
  'A collector taps on and on, and only what was asked and confirmed happens',
  async (player) => {
    const { service } = player;
    const cardId = await cardToLevelUp(service);
    await service.do('rival-offers-trade', { user: 'collector' });
    await player.opensSignedIn();
    const start = await wealthOf(service);

    // The question's own button comes beneath the finger.
    await player.taps('Packs');
    await player.taps(/Diamond Pack 2022/);
    await player.tapsImpatiently(/^Buy Now/, ...ONCE_MORE);
    await player.taps('CANCEL');
    await player.taps('Close');

    await player.taps('Trading');
    await player.taps('INCOMING');
    await player.taps(/has sent an offer a few seconds ago/);
    await player.tapsImpatiently('ACCEPT OFFER', ...ONCE_MORE);
    await player.taps('CANCEL');
    await player.taps('Close');

    await player.opensScreen('nuvra.collection.screens.ViewCard', { cardId }, 'bare');
    await player.tapsImpatiently(/LEVEL/i, ...MANY);
    await player.sees('LEVEL CARD');
    await player.shows('question');
    await player.taps('CANCEL');
    await player.taps('Close');

    const before = await wealthOf(service);
    if (JSON.stringify(before) !== JSON.stringify(start)) throw new Error('Something happened unasked');

    // An answer is slow, and what it brings comes beneath the finger too.
    await service.fault({ path: 'market/counter-offers/accept', kind: 'slow', seconds: 2 });
    await player.taps('Home');
    await player.taps('Market');
    await player.taps('BUY OFFERS, 4');
    await player.tapsImpatiently('ACCEPT OFFER', ...MANY);
    await player.shows('one card sold');
    await player.taps('Close');
    await player.finds('BUY OFFERS, 3').waitFor();
    await player.taps('Back');

    await service.fault({ path: 'crafting/plans/1', kind: 'slow', seconds: 2 });
    await player.taps('Crafting');
    await player.taps(/^Uncommon Player/);
    await player.taps('START');
    await player.taps('AUTOFILL');
    await player.sees('5/5');
    await player.tapsImpatiently(/^BEGIN CRAFT/, ...MANY);
    await player.tapsImpatiently('CRAFT NOW', ...MANY);
    await player.sees('Confirm Skip');
    await player.shows('price of the opening');
    const { craftingcoins } = await wealthOf(service);
    if (craftingcoins !== start.craftingcoins) throw new Error('The opening was paid for unasked');
  },
  { isLean: true },
);
