import { type ReactNode, useEffect } from 'react';
import { ErrorBoundary } from '@/platform/crashReports';
import { onForeground } from '@/platform/foreground';

/**
 * For one of several things on a page, such as a row or a block: what cannot be drawn leaves its own place empty,
 * and the others stay.
 */
export const ItemErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary fallback={(retry) => <Emptiness retry={retry} />}>{children}</ErrorBoundary>
);

/** What is shown is read again when the app comes back, and may be sound by then. */
function Emptiness({ retry }: { retry: () => void }) {
  useEffect(() => onForeground(retry), [retry]);
  return null;
}

/** A list's `renderItem` that gives each entry its own place, also when the function itself fails at one. */
export const withItemErrorBoundary =
  <Entry,>(renderItem: (entry: Entry) => ReactNode) =>
  (entry: Entry) => (
    <ItemErrorBoundary>
      <Drawn entry={entry} draw={renderItem} />
    </ItemErrorBoundary>
  );

const Drawn = <Entry,>({ entry, draw }: { entry: Entry; draw: (entry: Entry) => ReactNode }) => draw(entry);
