import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { queryClient } from '@/data/queryClient';
import { deviceStorage, storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { startService } from './startService';

export async function startSignedOut(...options: Parameters<typeof startService>) {
  await storage.clear();
  await deviceStorage.clear();
  queryClient.clear();
  const connection = startService(...options);
  const store = buildScreenRegistry(sections);
  return {
    connection,
    store,
    toasts: () => store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`),
  };
}
