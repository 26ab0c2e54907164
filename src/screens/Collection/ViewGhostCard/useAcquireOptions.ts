import { useEffect } from 'react';
import { useNow } from '@/components/ui/useNow';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { usePackTemplate } from '@/data/queryHooks';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import type { ItemType } from '@/routes/collection';
import { loadOffers, showOffers } from './slice';

export function useAcquireOptions(type: ItemType, templateId: number) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(showOffers({ type, templateId }));
  }, [dispatch, type, templateId]);

  const state = useAppSelector(({ screens }) => screens.collection.ViewGhostCard);
  // Until `showOffers` has run, the Redux store has the data of the item that this screen showed last.
  const isCurrent = state.shown?.templateId === templateId && state.shown.type === type;
  const { marketListings, packIds, validationMessage: error } = isCurrent ? state : {};
  const isLoading = !isCurrent || state.loading > 0;
  const reload = () => void dispatch(loadOffers());
  // Queries retry by themselves when the service is back. These requests don't.
  useRetryOnRecovery(Boolean(error), reload);

  const packs = usePackTemplate(packIds ?? []);
  const sales = packs.data?.flatMap(({ purchaseStart, purchaseEnd }) => [purchaseStart, purchaseEnd]) ?? [];
  useRunAt(sales, packs.refetch);
  const now = useNow(sales);

  return {
    listings: marketListings,
    // State of the request for the listings, as props for `PagedList`.
    hasMore: false,
    isLoading,
    failed: !isLoading && !marketListings && error ? ('list' as const) : undefined,
    reload,
    loadMore: reload,
    /** State of the request for the packs, as props for `LoadedContent`. */
    packs: packIds
      ? { data: packs.data, error: packs.error, isLoading: packs.isLoading, onRetry: packs.refetch }
      : { data: undefined, error, isLoading, onRetry: reload },
    /** Updates whenever the sale of one of the packs starts or ends. */
    now,
  };
}
