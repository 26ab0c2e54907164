import { withMemory } from './withMemory';

/** Texts that outlive the page. */
export const storage = withMemory({
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  clear: async () => localStorage.clear(),
});
