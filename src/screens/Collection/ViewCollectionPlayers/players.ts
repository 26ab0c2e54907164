/*
 * Groups card templates by player in a single pass and sets aside the first one without a player
 * as the team card.
 */
import { percentageOf } from '@/data/format/percentageOf';
import type { OwnedIds } from '@/data/queryHooks';
import type { CardTemplate, PlayerFrame } from '@/data/records';

export interface CollectedPlayer {
  player: PlayerFrame;
  percentage: number;
}

export function playersOf(templates: readonly CardTemplate[], owned: OwnedIds) {
  const groups = new Map<number, { player: PlayerFrame; count: number; total: number }>();
  for (const { id, player } of templates) {
    if (!player) continue;
    const group = groups.get(player.id) ?? { player, count: 0, total: 0 };
    groups.set(player.id, group);
    // Templates are counted, not copies: four templates with one of them owned, even twice, give
    // 25 percent. Players keep the order of their first card.
    group.total += 1;
    if (owned[id]) group.count += 1;
  }
  return {
    players: [...groups.values()].map(
      ({ player, count, total }): CollectedPlayer => ({ player, percentage: percentageOf(count, total) }),
    ),
    teamCard: templates.find(({ player }) => !player),
  };
}
