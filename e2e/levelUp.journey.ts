import type { Card } from '@service/records';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

export default journey(
  'Users can level up cards and pay for each level only once',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    const { silvercoins } = await fetchInventory(service);
    const { id: userId } = await service.get<{ id: number }>('user/info');
    const { cards } = await service.get<{ cards: Card[] }>(
      `cards/owned/users/${userId}/?categoryId=1&season=2022&page=1`,
    );
    const [first, second] = cards.filter(({ level, status }) => level === 1 && status === 'available');
    if (!first || !second) throw new Error('No cards to level up');

    const expectLevel = async ({ id }: Card, level: number, paid: number) => {
      const card = await service.get<Card>(`cards/${id}`);
      const left = (await fetchInventory(service)).silvercoins;
      if (card.level !== level || silvercoins - left !== paid) {
        throw new Error(`Level ${card.level} for ${silvercoins - left} instead of ${level} for ${paid}`);
      }
    };

    await user.opensScreen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId: first.id }, 'overlay');
    await user.sees('160.00');
    await user.takesScreenshot('price');
    await user.taps('UPGRADE');
    await user.noLongerSees('LEVEL CARD');
    await expectLevel(first, 2, 160);

    await service.injectFault({ path: 'cards/upgrade-level', kind: 'lose', times: 1 });
    await user.opensScreen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId: second.id }, 'overlay');
    await user.taps('UPGRADE');
    await user.noLongerSees('LEVEL CARD');
    await expectLevel(second, 2, 320);

    await user.opensScreen('nuvra.screens.collection.ConfirmUpgradeCard', { cardId: second.id }, 'overlay');
    await user.sees(/still leveling up/);
    await user.takesScreenshot('still leveling up');
    await user.taps('CANCEL');
  },
  { isLean: true },
);
