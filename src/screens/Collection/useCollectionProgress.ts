import { useState } from 'react';
import { useUserCollection } from '@/data/queryHooks';

/** How far a user is with a collection that probably belongs to these seasons; without any it may be of all. */
export function useCollectionProgress(asked: Parameters<typeof useUserCollection>[0]) {
  // As of the opening: a season that is chosen meanwhile has other collections.
  const [seasons, setSeasons] = useState(asked.seasons);
  const progress = useUserCollection({ ...asked, seasons });
  // A link may lead to a collection of another season.
  if (seasons && progress.isSuccess && !progress.data) setSeasons(undefined);
  return progress;
}
