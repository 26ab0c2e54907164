/*
 * Shows a leaderboard for a collection, or for the current category with an optional season and
 * country. The outer component turns the screen's props into a choice, and `Board` creates the
 * matching list and thunk from it once. Two requests then run side by side: the pages of the list
 * and the rows around the user, from which the user's own row is taken. Both end up in the store
 * under the board's name.
 */
import { useEffect, useState } from 'react';
import { figuresOf } from '@/components/leaderboards/figures';
import { LeaderboardPage } from '@/components/leaderboards/LeaderboardPage';
import { LeaderboardRow } from '@/components/leaderboards/LeaderboardRow';
import { useSliceList } from '@/core/slices/useSliceList';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import type { LeaderboardListEntry } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { type BoardChoice, createBoard } from './slice';

export default function Leaderboard({
  type,
  season,
  collection,
}: ShownScreenProps<'nuvra.screens.leaderboard.home'>) {
  const category = useCategoryId();
  const country = useAppSelector(({ auth }) => auth.user?.country);
  if (collection !== undefined) return <Board choice={{ collection }} />;
  // Without the key, the old category's leaderboard would stay after the category has changed.
  return (
    <Board key={category} choice={{ category, season, country: type === 'regional' ? country : undefined }} />
  );
}

function Board({ choice }: { choice: BoardChoice }) {
  const dispatch = useAppDispatch();
  // The initialiser runs once per mount, so `list` and `fetchAroundUser` keep their identity
  // between renders. New ones on each render would load the list and run the effect below again
  // and again. It also means that a changed `choice` has no effect until `Board` is mounted anew.
  const [{ list, readOwn, fetchAroundUser }] = useState(() => createBoard(choice));
  const entries = useSliceList(list);
  const own = useAppSelector(readOwn);
  // The game, and with it the circuit ranks, exists only in the main category.
  const hidesCircuit = useCategoryId() !== 1;

  useEffect(() => {
    dispatch(fetchAroundUser());
  }, [dispatch, fetchAroundUser]);
  // Applies while the user's own row is missing; a row that has loaded isn't requested again on
  // recovery.
  useRetryOnRecovery(own === undefined, () => void dispatch(fetchAroundUser()));

  // Both parts can fail separately, so a retry has to request both.
  const reload = () => {
    entries.reload();
    dispatch(fetchAroundUser());
  };
  const renderRow = (entry: LeaderboardListEntry, index?: number) => {
    const { score, share } = figuresOf(entry);
    return (
      <LeaderboardRow
        entry={entry}
        index={index}
        figures={[score]}
        // Only users who own everything get a bar behind their row.
        share={share === 100 ? share : 0}
        hidesCircuit={hidesCircuit}
      />
    );
  };
  return <LeaderboardPage {...entries} reload={reload} own={own && renderRow(own)} renderRow={renderRow} />;
}
