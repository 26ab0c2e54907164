/*
 * Supplies the events to show, their packs in the current category and a loading flag. The
 * selection depends on the clock as well as the store, so it is kept in state and redone when the
 * list changes or an event is due to disappear.
 */
import { useState } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useEventPacks } from '@/data/queryHooks';
import { disappearsAt, packIdsOf, selectEvents, shownEvents } from './selectEvents';

export function useEvents() {
  const categoryId = useCategoryId();
  const { events, lastRequest, loading } = useAppSelector(({ screens }) => screens.home.ContentCalendar);

  const select = () => ({ events, selected: selectEvents(events, Date.now()) });
  const [latest, setLatest] = useState(select);
  // Setting state while rendering makes React render again at once. `select` stores the same
  // `events` it compares with, which ends the loop.
  if (latest.events !== events) setLatest(select());
  useRunAt(events.map(disappearsAt), () => setLatest(select()));

  // Taken before rewards are left out, so their packs load too.
  const ids = packIdsOf(latest.selected);
  const { data = [], isPending } = useEventPacks(ids);
  const isFirstMonth = events.length === 0 && (!lastRequest || loading > 0);
  return {
    shown: shownEvents(latest.selected),
    packs: data.filter((pack) => pack.categoryId === categoryId),
    isLoading: isFirstMonth || (ids.length > 0 && isPending),
  };
}
