import type { OwnedCardIds, OwnUser } from '@service/records';
import { journey } from './frame/journey';
import type { LocalService } from './frame/LocalService';
import { wealthOf } from './frame/wealth';

async function ownedCards(service: LocalService): Promise<number[]> {
  const { id } = await service.reads<OwnUser>('user/info');
  const owned = await service.reads<OwnedCardIds[]>(`collections/users/${id}/cardids?categoryId=1`);
  return owned.flatMap(({ cardIds }) => cardIds);
}

export default journey(
  'A collector gives five doubles for a better card',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    const start = await wealthOf(service);
    const before = await ownedCards(service);

    await player.taps('Crafting');
    await player.sees('Uncommon Player');
    await player.shows('plans');
    await player.taps(/^Uncommon Player/);
    await player.sees('POSSIBLE REWARDS');
    const commons = Number(await player.page.getByText(/^\d+$/).last().textContent());
    await player.shows('recipe');
    await player.taps('START');
    await player.sees('0/5');
    await player.shows('nothing chosen');
    await player.taps('AUTOFILL');
    await player.sees('5/5');
    await player.shows('filled');
    await player.taps(/^BEGIN CRAFT/);
    await player.shows('question');
    await player.taps('CRAFT NOW');
    await player.sees('Confirm Skip');
    await player.shows('price of the opening');
    await player.taps('SKIP');
    await player.skipsFilm();
    await player.sees('Swipe To View Next Item');
    await player.shows('prize');
    await player.skipsCards();
    await player.sees('Crafting Summary');
    await player.shows('summary');

    const after = await ownedCards(service);
    const gone = before.filter((id) => !after.includes(id));
    const made = after.filter((id) => !before.includes(id));
    const { silvercoins, craftingcoins } = await wealthOf(service);
    const paid = [start.silvercoins - silvercoins, start.craftingcoins - craftingcoins];
    if (gone.length !== 5 || made.length !== 1 || String(paid) !== '100,20') {
      throw new Error(`${gone.length} cards and ${paid} coins for ${made.length}`);
    }

    await player.taps('CLOSE');
    await player.taps('Crafting');
    await player.taps(/^Uncommon Player/);
    await player.sees(String(commons - 5));
  },
  { isLean: true },
);
