import { useState } from 'react';
import { useUserCollection } from '@/data/queryHooks';

export function useCollectionProgress(params: Parameters<typeof useUserCollection>[0]) {
  // Keep the seasons that were selected when the collection was opened. If the user selects another one later, the
  // collection may not be part of it.
  const [seasons, setSeasons] = useState(params.seasons);
  const progress = useUserCollection({ ...params, seasons });
  // If the collection isn't in these seasons, search all seasons: a link may open a collection of another season.
  if (seasons && progress.isSuccess && !progress.data) setSeasons(undefined);
  return progress;
}
