import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { queryClient } from '@/data/queryClient';
import { deviceStorage, storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { startService } from './startService';

/** A fresh service and a fresh store; nothing is left of earlier tests. */
export async function startSignedOut(...options: Parameters<typeof startService>) {
  await storage.clear();
  await deviceStorage.clear();
  queryClient.clear();
  const connection = startService(...options);
  const store = buildScreenRegistry(sections);
  return {
    connection,
    store,
    /** What the user is told: 'Sold: You got $5.00'. */
    toasts: () => store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`),
  };
}
