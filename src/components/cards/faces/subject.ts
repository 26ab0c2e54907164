import type { CardTemplate } from '@/data/records';

/**
 * Returns the name of what a card shows: a player, a streamer, a team, or the item on an insert card, such as a reward.
 */
export function subjectName({ player, streamer, insert, team, title }: CardTemplate): string {
  return player?.handle || streamer?.handle || insert?.name || team?.name || title || '';
}
