import { rosterNamed } from './fillSlot';
import type { Player } from './frame/Player';

const ROSTER = 'First Five';

/** Leads from the Home tab to a match against the team of the week, up to the last word. */
export async function banMaps(player: Pick<Player, 'taps'>) {
  await player.taps('Play');
  await player.taps(/PVE Battles/);
  await player.taps(/^Team Of The Week/);
  await player.taps(new RegExp(`^${ROSTER}`));
  await player.taps('CONTINUE TO MAP BANS');
  await player.taps('Quarry');
  await player.taps('Relay');
}

/** How many matches the roster has played against the service's own, newest first, a page of them. */
export async function matchIds({ service }: Player): Promise<number[]> {
  const { id } = await rosterNamed(service, ROSTER);
  const path = `ultimate-team/pve/games?categoryId=1&rosterId=${id}`;
  const { games } = await service.reads<{ games: { id: number }[] }>(path);
  return games.map((game) => game.id);
}
