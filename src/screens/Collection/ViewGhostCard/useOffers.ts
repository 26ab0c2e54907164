import { useEffect } from 'react';
import { useNow } from '@/components/ui/useNow';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { usePackTemplate } from '@/data/queryHooks';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import type { ItemType } from '@/routes/collection';
import { loadOffers, showOffers } from './slice';

/** Where an item can be had: its market listings and the packs that may contain it. */
export function useOffers(type: ItemType, templateId: number) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(showOffers({ type, templateId }));
  }, [dispatch, type, templateId]);

  const state = useAppSelector(({ screens }) => screens.collection.ViewGhostCard);
  // At first the store still holds what the last page was about.
  const isOurs = state.shown?.templateId === templateId && state.shown.type === type;
  const { marketListings, packIds, validationMessage: error } = isOurs ? state : {};
  const isLoading = !isOurs || state.loading > 0;
  const reload = () => void dispatch(loadOffers());
  // As queries are.
  useRetryOnRecovery(Boolean(error), reload);

  const packs = usePackTemplate(packIds ?? []);
  const sales = packs.data?.flatMap(({ purchaseStart, purchaseEnd }) => [purchaseStart, purchaseEnd]) ?? [];
  useRunAt(sales, packs.refetch);
  const now = useNow(sales);

  return {
    listings: marketListings,
    // What a `PagedList` wants to know of them.
    hasMore: false,
    isLoading,
    failed: !isLoading && !marketListings && error ? ('list' as const) : undefined,
    reload,
    loadMore: reload,
    /** For a `LoadedContent`. */
    packs: packIds
      ? { data: packs.data, error: packs.error, isLoading: packs.isLoading, onRetry: packs.refetch }
      : { data: undefined, error, isLoading, onRetry: reload },
    /** For the packs' sales. */
    now,
  };
}
