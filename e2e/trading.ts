import type { LeaderboardListEntry, OwnUser } from '@service/records';
import type { Account, LocalService } from './frame/LocalService';
import type { Player } from './frame/Player';

/** The builder with the second player, from the Trading tab. */
export async function startsTrade(player: Player) {
  await player.taps('Trading');
  await player.taps('FIND USERS');
  await player.types('Who are you looking for?', 'rival');
  await player.taps('rival');
  await player.sees('You are offering a trade to');
}

/** Puts the first copy of a collection's first card into the trade. */
export async function picksCard(player: Player, add: string, collection: RegExp) {
  await player.taps(add);
  await player.taps(/^Core/i);
  await player.taps(collection);
  // At first only what the other one lacks is listed.
  await player.taps('NEED ONLY');
  const tiles = player.page.getByTestId('COLLECTION_GRID').getByRole('button').filter({ visible: true });
  await player.touches(tiles.first());
  await player.taps(/, [A-F]\d+$/);
  await player.taps('DONE');
}

/** What the trade on the screen does to the user's score and to the other one's. */
export async function promisedChange({ page }: Player): Promise<number[]> {
  const bar = page
    .getByLabel(/Delta$/)
    .filter({ visible: true })
    .last();
  return (await bar.innerText()).match(/[+-]?\d+$/gm)?.map(Number) ?? [];
}

/** Somebody's score as the service counts it. */
export async function scoreOf(service: LocalService, account?: Account): Promise<number> {
  const { id } = await service.reads<OwnUser>('user/info', account);
  const rows = await service.reads<LeaderboardListEntry[]>(`leaderboards/categories/1/users/${id}`);
  return Math.round(10 * (rows.find(({ user }) => user.id === id)?.score ?? 0));
}
