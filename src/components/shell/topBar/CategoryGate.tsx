import { type ReactNode, useEffect, useState } from 'react';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { setCategory } from '@/core/app/operations';
import { refetchAfterOutage } from '@/core/liveEvents/refetchAfterOutage';
import { changeTabs } from '@/core/roots';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useCategories } from '@/data/queryHooks';
import { useIsShown } from '@/navigation/navigator';

/** Shows its content once the service has told of the current category. */
export function CategoryGate({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);
  const isShown = useIsShown();
  const current = useCategoryId();
  const { data, error, refetch } = useCategories();

  // A new token asks for the categories again. Until they are there, the known ones keep the tab as it is.
  const [known, setKnown] = useState(data);
  if (data && data !== known) setKnown(data);
  const categories = data ?? known;

  const isListed = categories?.some(({ id }) => id === current) === true;
  // The phone may have kept one that the service has given up since: that leads to the first one there is.
  const successor = isListed ? undefined : categories?.[0]?.id;
  useEffect(() => {
    if (!isShown || !user || successor === undefined) return;
    dispatch(setCategory(successor));
    changeTabs(user, { categoryId: successor });
  }, [isShown, user, successor, dispatch]);

  const tryAgain = () => {
    // What failed with them, such as the balance above, is nobody else's to ask for.
    dispatch(refetchAfterOutage());
    void refetch({ cancelRefetch: false });
  };

  if (isListed) return children;
  return error || categories?.length === 0 ? <LoadFailure onRetry={tryAgain} /> : <Loader />;
}
