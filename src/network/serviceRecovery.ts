const listeners = new Set<() => void>();

export function onServiceRecovered(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function notifyServiceRecovered(): void {
  for (const listener of [...listeners]) listener();
}
