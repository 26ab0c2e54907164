import { useState } from 'react';
import { useUserCollection } from '@/data/queryHooks';

/** Loads a user's progress in a collection. Looks for it in the given seasons first, then in all others. */
export function useCollectionProgress(params: Parameters<typeof useUserCollection>[0]) {
  // Keep the seasons from when the collection was opened. It isn't part of another season that the user selects later.
  const [seasons, setSeasons] = useState(params.seasons);
  const progress = useUserCollection({ ...params, seasons });
  // A link may open a collection of another season.
  if (seasons && progress.isSuccess && !progress.data) setSeasons(undefined);
  return progress;
}
