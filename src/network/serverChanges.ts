let changes = 0;

/** Something has changed at the service: to be called as soon as that is known, and before any of it is read anew. */
export function recordServerChange(): void {
  changes += 1;
}

/** Gives what tells whether anything has changed since. */
export function trackServerChanges(): () => boolean {
  const before = changes;
  return () => changes !== before;
}
