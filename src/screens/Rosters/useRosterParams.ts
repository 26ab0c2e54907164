import { useAppSelector, useCategoryId } from '@/core/store';

/** Returns the parameters of queries for the signed-in user's rosters. */
export function useRosterParams() {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  return { categoryId, userId };
}
