import type { GameMap } from '@/data/records';

export const BAN_COUNT = 2;

/** Fills up a user's bans with free maps, drawn at random; fewer when there aren't enough. */
export function drawBans(maps: readonly Pick<GameMap, 'id'>[], bans: readonly number[]): number[] {
  const free = maps.map(({ id }) => id).filter((id) => !bans.includes(id));
  const drawn = [...bans];
  while (drawn.length < BAN_COUNT && free.length > 0) {
    drawn.push(...free.splice(Math.floor(Math.random() * free.length), 1));
  }
  return drawn;
}
