import type { GameMap } from '@/data/records';

export const BAN_COUNT = 2;

export function addRandomBans(maps: readonly Pick<GameMap, 'id'>[], bans: readonly number[]): number[] {
  const free = maps.map(({ id }) => id).filter((id) => !bans.includes(id));
  const allBans = [...bans];
  while (allBans.length < BAN_COUNT && free.length > 0) {
    allBans.push(...free.splice(Math.floor(Math.random() * free.length), 1));
  }
  return allBans;
}
