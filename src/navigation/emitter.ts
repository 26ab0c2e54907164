import { useSyncExternalStore } from 'react';

/** Something that happens again and again. */
interface Signal<News> {
  tell: (news: News) => void;
  /** Returns the function that ends the listening. */
  listen: (listener: (news: News) => void) => () => void;
}

export function createEmitter<News>(): Signal<News> {
  const listeners = new Set<(news: News) => void>();
  return {
    tell: (news) => {
      for (const listener of [...listeners]) listener(news);
    },
    listen: (listener) => {
      // Wrapped, so that one function listening twice is told twice and ends each listening by itself.
      const own = (news: News) => listener(news);
      listeners.add(own);
      return () => {
        listeners.delete(own);
      };
    },
  };
}

/** Something that has a value at any time and tells when it changes. */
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
