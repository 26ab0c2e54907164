import { withMemory } from './withMemory';

/** Prefix for the names of values that remain after sign-out. */
const LASTING = 'lasting:';

async function removeAll(isMeant: (name: string) => boolean) {
  for (const name of Object.keys(localStorage).filter(isMeant)) localStorage.removeItem(name);
}

export const storage = withMemory({
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  clear: () => removeAll((name) => !name.startsWith(LASTING)),
});

export const deviceStorage = withMemory({
  getItem: async (key) => localStorage.getItem(LASTING + key),
  setItem: async (key, value) => localStorage.setItem(LASTING + key, value),
  removeItem: async (key) => localStorage.removeItem(LASTING + key),
  clear: () => removeAll((name) => name.startsWith(LASTING)),
});
