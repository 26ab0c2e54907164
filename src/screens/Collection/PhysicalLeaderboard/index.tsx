import { useEffect } from 'react';
import { figuresOf } from '@/components/leaderboards/figures';
import { LeaderboardPage } from '@/components/leaderboards/LeaderboardPage';
import { LeaderboardRow } from '@/components/leaderboards/LeaderboardRow';
import { useSliceList } from '@/core/slices/useSliceList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { LeaderboardListEntry } from '@/data/records';
import { currentBoard, fetchPhysicalUserLeaderboard, physicalLeaderboard, readBoard } from './slice';

/** Who holds the most of the physical collections. */
export default function PhysicalLeaderboard() {
  // Another category or season has another board, which is read from its beginning.
  return <Board key={useAppSelector(currentBoard)} />;
}

function Board() {
  const dispatch = useAppDispatch();
  const entries = useSliceList(physicalLeaderboard);
  const { own } = useAppSelector(readBoard);

  useEffect(() => {
    dispatch(fetchPhysicalUserLeaderboard());
  }, [dispatch]);

  const reload = () => {
    entries.reload();
    dispatch(fetchPhysicalUserLeaderboard());
  };
  return <LeaderboardPage {...entries} reload={reload} own={own && renderRow(own)} renderRow={renderRow} />;
}

function renderRow(entry: LeaderboardListEntry, index?: number) {
  const { share, items, score } = figuresOf(entry);
  return <LeaderboardRow entry={entry} index={index} share={share} figures={[`${share}%`, items, score]} />;
}
