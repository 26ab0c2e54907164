const listeners = new Set<() => void>();

/** Calls `listener` whenever the service is back after an outage. Returns a function that removes the listener. */
export function onServiceRecovered(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function notifyServiceRecovered(): void {
  for (const listener of [...listeners]) listener();
}
