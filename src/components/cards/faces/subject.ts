/*
 * Picks the first name that isn't empty, or returns an empty string.
 */
import type { CardTemplate } from '@/data/records';

export function subjectName({ player, streamer, insert, team, title }: CardTemplate): string {
  return player?.handle || streamer?.handle || insert?.name || team?.name || title || '';
}
