import { StandingRow } from '@/components/leaderboards/StandingRow';
import type { UserCollection } from '@/data/records';
import { openCollectionLeaderboard } from '@/routes/leaderboard';

/** A hyphen stands for nothing. */
const shown = (figure: number) => (figure > 0 ? String(figure) : '-');

export const rankingFigures = ({ rank = 0, count = 0, score = 0 }: Partial<UserCollection>) => ({
  rank: shown(rank),
  items: shown(count),
  score: shown(Math.round(10 * score)),
});

/** Where the user stands on the collection's leaderboard. */
export const CollectionRanking = ({ collection, ...standing }: UserCollection) => (
  <StandingRow figures={rankingFigures(standing)} onPress={() => openCollectionLeaderboard(collection.id)} />
);
