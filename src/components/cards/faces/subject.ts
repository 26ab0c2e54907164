import type { CardTemplate } from '@/data/records';

/** The name of whoever or whatever a card shows. */
export function subjectName({ player, streamer, insert, team, title }: CardTemplate): string {
  return player?.handle || streamer?.handle || insert?.name || team?.name || title || '';
}
