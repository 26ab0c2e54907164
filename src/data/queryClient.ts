import { onlineManager, QueryClient } from '@tanstack/react-query';
import { onConnectionChange } from '@/platform/network';

/** The one cache of what the service answered. It belongs to the signed-in session and is cleared with it. */
export const queryClient = new QueryClient({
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
  void queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });
}
