import { logError } from './log';

/** Texts that outlive the app's run. */
interface TextStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): Promise<void>;
}

/**
 * Makes of a store that may fail (a full disk, a broken keystore, a browser that forbids it) one that never
 * does: until the app ends, what was written or read once holds in memory. What can't be read counts as absent.
 */
export function withMemory(store: TextStore): TextStore {
  /** Null stands for what has been removed. */
  const memory = new Map<string, string | null>();
  /** From then on the store itself has nothing more to say. */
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
        // Meanwhile somebody may have written, or signed out.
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
