import type { Card } from '@service/records';
import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

export default journey(
  'A collector levels cards up and pays for each level once',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    const { silvercoins } = await wealthOf(service);
    const { id: userId } = await service.reads<{ id: number }>('user/info');
    const { cards } = await service.reads<{ cards: Card[] }>(
      `cards/owned/users/${userId}/?categoryId=1&season=2022&page=1`,
    );
    const [first, second] = cards.filter(({ level, status }) => level === 1 && status === 'available');
    if (!first || !second) throw new Error('No cards to level up');

    const expectLevel = async ({ id }: Card, level: number, paid: number) => {
      const card = await service.reads<Card>(`cards/${id}`);
      const left = (await wealthOf(service)).silvercoins;
      if (card.level !== level || silvercoins - left !== paid) {
        throw new Error(`Level ${card.level} for ${silvercoins - left} instead of ${level} for ${paid}`);
      }
    };

    await player.opensScreen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId: first.id }, 'overlay');
    await player.sees('160.00');
    await player.shows('price');
    await player.taps('UPGRADE');
    await player.seesNoMore('LEVEL CARD');
    await expectLevel(first, 2, 160);

    // The service has raised the level, but its answer doesn't arrive.
    await service.fault({ path: 'cards/upgrade-level', kind: 'lose', times: 1 });
    await player.opensScreen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId: second.id }, 'overlay');
    await player.taps('UPGRADE');
    await player.seesNoMore('LEVEL CARD');
    await expectLevel(second, 2, 320);

    // Asked again at once, there is nothing to pay for.
    await player.opensScreen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId: second.id }, 'overlay');
    await player.sees(/still under way/);
    await player.shows('under way');
    await player.taps('CANCEL');
  },
  { isLean: true },
);
