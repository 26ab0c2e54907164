import {
  type InvalidateOptions,
  type InvalidateQueryFilters,
  onlineManager,
  QueryClient,
  type QueryKey,
} from '@tanstack/react-query';
import { onConnectionChange } from '@/platform/network';

class Cache extends QueryClient {
  /**
   * TanStack Query doesn't restart a query's first request, or a request that no open screen needs. The response may be
   * outdated, so this invalidates the query again when the response arrives.
   */
  override invalidateQueries<Key extends QueryKey = QueryKey>(
    filters?: InvalidateQueryFilters<Key>,
    options?: InvalidateOptions,
  ): Promise<void> {
    const restartsRunning = filters?.refetchType !== 'none' && options?.cancelRefetch !== false;
    const running = restartsRunning
      ? this.getQueryCache().findAll({ ...filters, fetchStatus: 'fetching' })
      : [];
    for (const query of running.filter((one) => one.state.data === undefined || !one.isActive())) {
      const invalidateAgain = () =>
        super.invalidateQueries({ predicate: (one) => one === query }, { cancelRefetch: false });
      // This doesn't start a request, but returns the promise of the running one. If it fails, the screen can retry.
      query.fetch().then(invalidateAgain, () => undefined);
    }
    return super.invalidateQueries(filters, options);
  }
}

/** Cleared on every sign-in and sign-out. */
export const queryClient = new Cache({
  defaultOptions: {
    queries: {
      // Without a connection, fail and show an error. By default, queries would wait until there is one.
      networkMode: 'always',
      refetchOnReconnect: true,
      refetchOnWindowFocus: false,
      retry: 1,
    },
    mutations: { networkMode: 'always' },
  },
});

onlineManager.setEventListener((setOnline) => onConnectionChange(setOnline));

/** Retries the failed queries of all open screens, including those that are covered by others. */
export function refetchFailed(): void {
  void queryClient.refetchQueries(
    { type: 'active', predicate: ({ state }) => state.status === 'error' },
    // Don't restart queries that are already being retried.
    { cancelRefetch: false },
  );
}
