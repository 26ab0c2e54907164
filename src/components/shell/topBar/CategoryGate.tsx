import { type ReactNode, useEffect, useState } from 'react';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { setCategory } from '@/core/app/operations';
import { refetchAfterOutage } from '@/core/liveEvents/refetchAfterOutage';
import { changeTabs } from '@/core/roots';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useCategories } from '@/data/queryHooks';
import { useIsShown } from '@/navigation/navigator';

export function CategoryGate({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);
  const isShown = useIsShown();
  const current = useCategoryId();
  const { data, error, refetch } = useCategories();

  // When the session token is renewed, the categories load again. If that fails, keep using the previous ones, or
  // the content would be unmounted.
  const [previous, setPrevious] = useState(data);
  if (data && data !== previous) setPrevious(data);
  const categories = data ?? previous;

  const isListed = categories?.some(({ id }) => id === current) === true;
  // The service may have removed the category that was saved on the phone. If so, switch to the first one.
  const replacement = isListed ? undefined : categories?.[0]?.id;
  useEffect(() => {
    if (!isShown || !user || replacement === undefined) return;
    dispatch(setCategory(replacement));
    changeTabs(user, { categoryId: replacement });
  }, [isShown, user, replacement, dispatch]);

  const tryAgain = () => {
    // Other data may have failed to load too, such as the balance in the bar, and has no button to try again.
    dispatch(refetchAfterOutage());
    void refetch({ cancelRefetch: false });
  };

  if (isListed) return children;
  return error || categories?.length === 0 ? <LoadFailure onRetry={tryAgain} /> : <Loader />;
}
