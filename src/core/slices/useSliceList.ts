import { useEffect } from 'react';
import type { ListSource } from '@/components/ui/PagedList';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { useAppDispatch, useAppSelector } from '../store';
import type { SliceList } from './pagedList';

/** A slice's list for `PagedList`. It is read anew whenever a screen that shows it opens. */
export function useSliceList<Item>(list: SliceList<Item>): ListSource<Item> {
  const dispatch = useAppDispatch();
  const { load } = list;

  useEffect(() => {
    dispatch(load());
  }, [dispatch, load]);

  return useReadList(list);
}

/** The same for a list that somebody else reads: the screen's `onScreenVisibility`, or the section's `preload`. */
export function useReadList<Item>({ read, load, loadMore }: SliceList<Item>): ListSource<Item> {
  const dispatch = useAppDispatch();
  const { items, hasMore, asked, failed, reason } = useAppSelector(read);

  // What failed is asked for again when the service is back, as queries are.
  useRetryOnRecovery(Boolean(failed), () => void dispatch(failed === 'more' ? loadMore() : load()));

  return {
    items,
    hasMore,
    // Also before it has been asked for, which comes next.
    isLoading: asked?.isAnew || (!items && !failed),
    failed,
    reason,
    reload: () => void dispatch(load()),
    loadMore: () => void dispatch(loadMore()),
  };
}
