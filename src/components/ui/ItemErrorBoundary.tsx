import { type ReactNode, useEffect } from 'react';
import { ErrorBoundary } from '@/platform/crashReports';
import { onForeground } from '@/platform/foreground';

/**
 * An error boundary for one of several items on a page, such as a row or a block. If it can't be rendered, the item is
 * left out, and the others still show.
 */
export const ItemErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary fallback={(retry) => <RetryOnForeground retry={retry} />}>{children}</ErrorBoundary>
);

function RetryOnForeground({ retry }: { retry: () => void }) {
  useEffect(() => onForeground(retry), [retry]);
  return null;
}

/**
 * Wraps a list's `renderItem`, so that each item has its own error boundary. Also catches errors in `renderItem`
 * itself.
 */
export const withItemErrorBoundary =
  <Entry,>(renderItem: (entry: Entry) => ReactNode) =>
  (entry: Entry) => (
    <ItemErrorBoundary>
      <Item entry={entry} render={renderItem} />
    </ItemErrorBoundary>
  );

const Item = <Entry,>({ entry, render }: { entry: Entry; render: (entry: Entry) => ReactNode }) =>
  render(entry);
