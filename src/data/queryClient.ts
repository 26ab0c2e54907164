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
   * Reads that run already are begun anew, unless it is the first read or nobody looks at it any more: such an
   * answer may not know of the change yet, so it is out of date when it comes.
   */
  override invalidateQueries<Key extends QueryKey = QueryKey>(
    filters?: InvalidateQueryFilters<Key>,
    options?: InvalidateOptions,
  ): Promise<void> {
    const beginsAnew = filters?.refetchType !== 'none' && options?.cancelRefetch !== false;
    const running = beginsAnew ? this.getQueryCache().findAll({ ...filters, fetchStatus: 'fetching' }) : [];
    for (const query of running.filter((one) => one.state.data === undefined || !one.isActive())) {
      const setOutdated = () =>
        super.invalidateQueries({ predicate: (one) => one === query }, { cancelRefetch: false });
      // Gives the answer that is on its way. After a failure it is for the screen to ask again.
      query.fetch().then(setOutdated, () => undefined);
    }
    return super.invalidateQueries(filters, options);
  }
}

/** The one cache of what the service answered. It belongs to the signed-in session and is cleared with it. */
export const queryClient = new Cache({
  defaultOptions: {
    queries: {
      // Without a connection a read fails, and its screen says so, instead of loading until there is one.
      networkMode: 'always',
      refetchOnReconnect: true,
      refetchOnWindowFocus: false,
      retry: 1,
    },
    mutations: { networkMode: 'always' },
  },
});

onlineManager.setEventListener((setOnline) => onConnectionChange(setOnline));

/** Asks again for what is in sight and failed. */
export function refetchFailed(): void {
  void queryClient.refetchQueries(
    { type: 'active', predicate: ({ state }) => state.status === 'error' },
    // What is being asked for again already isn't asked for twice.
    { cancelRefetch: false },
  );
}
