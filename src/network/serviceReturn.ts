const listeners = new Set<() => void>();

/** Runs when the service answers again after it couldn't be reached. Gives what ends the listening. */
export function onServiceReturn(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function noteServiceReturn(): void {
  for (const listener of [...listeners]) listener();
}
