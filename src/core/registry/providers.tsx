import { QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, Suspense } from 'react';
import { Provider } from 'react-redux';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import { ErrorBoundary } from '@/platform/crashReports';

/** Wraps every screen. Shows a loader while the translations are loading. */
export const providers = (store: AppStore) => (screen: ReactNode, onLeave?: () => void) => (
  <ErrorBoundary fallback={(retry) => <LoadFailure onRetry={retry} onLeave={onLeave} />}>
    <Suspense fallback={<Loader />}>
      <QueryClientProvider client={queryClient}>
        <Provider store={store}>{screen}</Provider>
      </QueryClientProvider>
    </Suspense>
  </ErrorBoundary>
);
