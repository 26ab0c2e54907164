import type { ReactNode } from 'react';
import { EmptyMessage } from './EmptyMessage';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';

interface Props<Data> {
  /** Once loaded, the data stays visible if reloading it fails, unless there is a `refusal`. */
  data: Data | null | undefined;
  error: unknown;
  /**
   * Why the data is no longer available, from `useRefusal`. Shown instead of the content, without a button to try
   * again.
   */
  refusal?: string;
  /** Whether a request is running: a query's `isLoading`, or `loading > 0` for a slice. */
  isLoading: boolean;
  onRetry: () => void;
  /** Shown instead of an empty list, and if nothing was requested, for example because a query has no id yet. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

export function LoadedContent<Data>({
  data,
  error,
  refusal,
  isLoading,
  onRetry,
  empty,
  children,
}: Props<Data>) {
  if (refusal) return <EmptyMessage message={refusal} />;
  const hasData = data != null;
  // Slices start with empty lists, so an empty list may not have loaded yet.
  const isEmpty = !hasData || (Array.isArray(data) && data.length === 0);
  if (isEmpty && isLoading) return <Loader />;
  if (isEmpty && error) return <LoadFailure reason={error} onRetry={onRetry} />;
  if (isEmpty && empty) return empty;
  return hasData && children(data);
}
