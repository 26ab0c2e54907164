import { useSyncExternalStore } from 'react';

interface Emitter<News> {
  tell: (news: News) => void;
  /** Returns a function that removes the listener. */
  listen: (listener: (news: News) => void) => () => void;
}

export function createEmitter<News>(): Emitter<News> {
  const listeners = new Set<(news: News) => void>();
  return {
    tell: (news) => {
      for (const listener of [...listeners]) listener(news);
    },
    listen: (listener) => {
      // Wrap the listener, so that the same function can be added twice and removed separately.
      const own = (news: News) => listener(news);
      listeners.add(own);
      return () => {
        listeners.delete(own);
      };
    },
  };
}

export interface Value<T> {
  get: () => T;
  set: (next: T) => void;
  listen: (listener: () => void) => () => void;
}

export function createValue<T>(initial: T): Value<T> {
  const changed = createEmitter<void>();
  let current = initial;
  return {
    get: () => current,
    set: (next) => {
      if (Object.is(next, current)) return;
      current = next;
      changed.tell();
    },
    listen: changed.listen,
  };
}

export function useValue<T>(value: Value<T>): T {
  return useSyncExternalStore(value.listen, value.get, value.get);
}
