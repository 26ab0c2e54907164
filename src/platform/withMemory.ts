import { logError } from './log';

interface StringStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): Promise<void>;
}

/**
 * Wraps a store that may fail, for example because the disk is full or the browser blocks it. The result never rejects:
 * it also keeps all values in memory, where they last until the app is closed. A value that can't be read counts as
 * missing.
 */
export function withMemory(store: StringStore): StringStore {
  /** Null means that the value was removed. */
  const memory = new Map<string, string | null>();
  /** After `clear`, nothing is read from the store anymore: deleting its values may have failed. */
  let isCleared = false;

  const attempt = (work: Promise<void>) =>
    work.catch((error) => logError('The change lasts only until the app ends', error));

  return {
    async getItem(key) {
      if (!memory.has(key) && !isCleared) {
        const read = await store.getItem(key).catch((error) => {
          logError(`${key} can’t be read`, error);
          return null;
        });
        // The value may have been changed or cleared while it was being read.
        if (read !== null && !memory.has(key) && !isCleared) memory.set(key, read);
      }
      return memory.get(key) ?? null;
    },
    async setItem(key, value) {
      memory.set(key, value);
      await attempt(store.setItem(key, value));
    },
    async removeItem(key) {
      memory.set(key, null);
      await attempt(store.removeItem(key));
    },
    async clear() {
      memory.clear();
      isCleared = true;
      await attempt(store.clear());
    },
  };
}
