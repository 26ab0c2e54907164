import type { ReactNode } from 'react';
import { EmptyMessage } from './EmptyMessage';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';

interface Props<Data> {
  /** Absent until it has been loaded. Once there, it stays shown, whatever a later reload brings. */
  data: Data | null | undefined;
  /** Anything but nothing: the last attempt failed. */
  error: unknown;
  /** What was asked for has ended. Why stands in the place of it, without another try: see `useRefusal`. */
  refusal?: string;
  /** Whether an answer is on its way: a query's `isLoading`, a slice's `loading > 0`. */
  isLoading: boolean;
  onRetry: () => void;
  /** Stands for an empty list, and where nothing was asked for, as by a query without its id. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

/** The loader, then the content, or a message with a button that tries again. */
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
  const isThere = data != null;
  // Slices begin with empty lists, which say nothing yet.
  const isEmpty = !isThere || (Array.isArray(data) && data.length === 0);
  if (isEmpty && isLoading) return <Loader />;
  if (isEmpty && error) return <LoadFailure reason={error} onRetry={onRetry} />;
  if (isEmpty && empty) return empty;
  return isThere && children(data);
}
