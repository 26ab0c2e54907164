import { useState } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useEventPacks } from '@/data/queryHooks';
import { leavesAt, packIdsOf, selectEvents, shownEvents } from './selectEvents';

/** The events to show now, and the packs that they or the rewards beside them offer. */
export function useEvents() {
  const categoryId = useCategoryId();
  const { events, asked, loading } = useAppSelector(({ screens }) => screens.home.ContentCalendar);

  const select = () => ({ events, selected: selectEvents(events, Date.now()) });
  const [latest, setLatest] = useState(select);
  if (latest.events !== events) setLatest(select());
  useRunAt(events.map(leavesAt), () => setLatest(select()));

  const ids = packIdsOf(latest.selected);
  const { data = [], isPending } = useEventPacks(ids);
  const isFirstMonth = events.length === 0 && (!asked || loading > 0);
  return {
    shown: shownEvents(latest.selected),
    packs: data.filter((pack) => pack.categoryId === categoryId),
    /** Nothing can be shown yet. */
    isLoading: isFirstMonth || (ids.length > 0 && isPending),
  };
}
