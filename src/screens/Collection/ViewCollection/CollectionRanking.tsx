/*
 * Shows the user's standing in a collection as a row that opens its leaderboard. Absent and zero
 * figures both become a dash.
 */
import { StandingRow } from '@/components/leaderboards/StandingRow';
import type { UserCollection } from '@/data/records';
import { openCollectionLeaderboard } from '@/routes/leaderboard';

const format = (figure: number) => (figure > 0 ? String(figure) : '-');

/**
 * The score is multiplied before rounding to keep one decimal's worth: 4.26 becomes 43.
 */
export const rankingFigures = ({ rank = 0, count = 0, score = 0 }: Partial<UserCollection>) => ({
  rank: format(rank),
  items: format(count),
  score: format(Math.round(10 * score)),
});

export const CollectionRanking = ({ collection, ...standing }: UserCollection) => (
  <StandingRow figures={rankingFigures(standing)} onPress={() => openCollectionLeaderboard(collection.id)} />
);
