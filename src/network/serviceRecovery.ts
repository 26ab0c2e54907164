const listeners = new Set<() => void>();

/** Runs when the service answers again after it couldn't be reached. Gives what ends the listening. */
export function onServiceRecovered(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function notifyServiceRecovered(): void {
  for (const listener of [...listeners]) listener();
}
