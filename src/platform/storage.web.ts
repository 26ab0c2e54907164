import { withMemory } from './withMemory';

/** Begins the names of what signing out leaves in place. */
const LASTING = 'lasting:';

async function removeAll(isMeant: (name: string) => boolean) {
  for (const name of Object.keys(localStorage).filter(isMeant)) localStorage.removeItem(name);
}

/** Texts that outlive the page, until somebody signs out. */
export const storage = withMemory({
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  clear: () => removeAll((name) => !name.startsWith(LASTING)),
});

/** Texts that outlive signing out as well. */
export const deviceStorage = withMemory({
  getItem: async (key) => localStorage.getItem(LASTING + key),
  setItem: async (key, value) => localStorage.setItem(LASTING + key, value),
  removeItem: async (key) => localStorage.removeItem(LASTING + key),
  clear: () => removeAll((name) => name.startsWith(LASTING)),
});
