import type { ReactNode } from 'react';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';

interface Props<Data> {
  /** Absent until it has been loaded. Once there, it stays shown, whatever a later reload brings. */
  data: Data | null | undefined;
  /** Anything but nothing: the last attempt failed. */
  error: unknown;
  onRetry: () => void;
  children: (data: Data) => ReactNode;
}

/**
 * The loader, then the content, or a message with a button that tries again. With a query:
 * `<LoadedContent data={query.data} error={query.error} onRetry={query.refetch}>`.
 */
export function LoadedContent<Data>({ data, error, onRetry, children }: Props<Data>) {
  if (data != null) return children(data);
  return error ? <LoadFailure onRetry={onRetry} /> : <Loader />;
}
