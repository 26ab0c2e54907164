/*
 * Shows the physical leaderboard of the current category and season, with the user's own row apart
 * from the list. The list comes page by page from the store's slice, the own row from a separate
 * query.
 */
import { figuresOf } from '@/components/leaderboards/figures';
import { LeaderboardPage } from '@/components/leaderboards/LeaderboardPage';
import { LeaderboardRow } from '@/components/leaderboards/LeaderboardRow';
import { useSliceList } from '@/core/slices/useSliceList';
import { useAppSelector } from '@/core/store';
import type { LeaderboardListEntry } from '@/data/records';
import { currentBoard, physicalLeaderboard } from './slice';
import { usePhysicalStanding } from './usePhysicalStanding';

export default function PhysicalLeaderboard() {
  // Each category and season has its own leaderboard. The key makes a new one load from its first page.
  return <Board key={useAppSelector(currentBoard)} />;
}

function Board() {
  const entries = useSliceList(physicalLeaderboard);
  const { own, refetch } = usePhysicalStanding();
  // List and own row load independently, so a retry has to restart both.
  const reload = () => {
    entries.reload();
    void refetch();
  };
  // `reload` must follow the spread, or the list's own `reload` would replace it. The own row is
  // rendered without an index.
  return <LeaderboardPage {...entries} reload={reload} own={own && renderRow(own)} renderRow={renderRow} />;
}

function renderRow(entry: LeaderboardListEntry, index?: number) {
  const { share, items, score } = figuresOf(entry);
  return <LeaderboardRow entry={entry} index={index} share={share} figures={[`${share}%`, items, score]} />;
}
