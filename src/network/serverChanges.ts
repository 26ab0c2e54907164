let changes = 0;

/**
 * Call when data on the service has changed, before refetching any of it. Redux GET requests that are still running are
 * then sent again, because their responses may be outdated.
 */
export function recordServerChange(): void {
  changes += 1;
}

/** Returns a function that says whether `recordServerChange` has been called since. */
export function trackServerChanges(): () => boolean {
  const before = changes;
  return () => changes !== before;
}
