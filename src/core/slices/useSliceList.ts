import { useEffect } from 'react';
import type { ListSource } from '@/components/ui/PagedList';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { useAppDispatch, useAppSelector } from '../store';
import type { SliceList } from './pagedList';

export function useSliceList<Item>(list: SliceList<Item>): ListSource<Item> {
  const dispatch = useAppDispatch();
  const { load } = list;

  useEffect(() => {
    dispatch(load());
  }, [dispatch, load]);

  return useLoadedList(list);
}

/**
 * Like `useSliceList`, for a list that is loaded elsewhere: in the screen's `onScreenVisibility` or the section's
 * `preload`.
 */
export function useLoadedList<Item>({ read, load, loadMore }: SliceList<Item>): ListSource<Item> {
  const dispatch = useAppDispatch();
  const { items, hasMore, asked, failed, reason } = useAppSelector(read);

  useRetryOnRecovery(Boolean(failed), () => void dispatch(failed === 'more' ? loadMore() : load()));

  return {
    items,
    hasMore,
    // Also true before the first request, which is about to start.
    isLoading: asked?.isFromStart || (!items && !failed),
    failed,
    reason,
    reload: () => void dispatch(load()),
    loadMore: () => void dispatch(loadMore()),
  };
}
