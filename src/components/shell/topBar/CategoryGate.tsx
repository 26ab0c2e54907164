import { type ReactNode, useState } from 'react';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useCategoryId } from '@/core/store';
import { useCategories } from '@/data/queryHooks';

/** Shows its content once the service has told of the current category. */
export function CategoryGate({ children }: { children: ReactNode }) {
  const current = useCategoryId();
  const { data, error, refetch } = useCategories();

  // A new token asks for the categories again. Until they are there, the known ones keep the tab as it is.
  const [known, setKnown] = useState(data);
  if (data && data !== known) setKnown(data);
  const categories = data ?? known;

  if (categories) return categories.some(({ id }) => id === current) ? children : null;
  return error ? <LoadFailure onRetry={refetch} /> : <Loader />;
}
