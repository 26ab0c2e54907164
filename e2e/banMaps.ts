import { fetchRoster } from './fillSlot';
import type { User } from './helpers/User';

const ROSTER = 'First Five';

/** Prepares a match against the team of the week: picks a roster and bans two maps. LOCK IN BANS starts the match. */
export async function banMaps(user: Pick<User, 'taps'>) {
  await user.taps('Play');
  await user.taps(/PVE Battles/);
  await user.taps(/^Team Of The Week/);
  await user.taps(new RegExp(`^${ROSTER}`));
  await user.taps('CONTINUE TO MAP BANS');
  await user.taps('Quarry');
  await user.taps('Relay');
}

/** The ids of the latest PVE matches of the roster that `banMaps` picks, newest first. */
export async function fetchMatchIds({ service }: User): Promise<number[]> {
  const { id } = await fetchRoster(service, ROSTER);
  const path = `ultimate-team/pve/games?categoryId=1&rosterId=${id}`;
  const { games } = await service.get<{ games: { id: number }[] }>(path);
  return games.map((game) => game.id);
}
