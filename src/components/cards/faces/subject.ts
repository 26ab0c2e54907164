import type { CardTemplate } from '@/data/records';

/** Returns the name of the player, streamer, insert or team on a card. */
export function subjectName({ player, streamer, insert, team, title }: CardTemplate): string {
  return player?.handle || streamer?.handle || insert?.name || team?.name || title || '';
}
